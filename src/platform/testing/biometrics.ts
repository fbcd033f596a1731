import { createCipheriv, createDecipheriv } from 'node:crypto';
import type { BiometricSensors, DeviceBiometrics } from '../biometricsContract';

/** A phone with a good fingerprint sensor, and the person before it. */
export const testBiometrics = {
  sensors: {
    platform: 'android',
    hardware: true,
    enrolled: true,
    strong: true,
    denied: false,
    lockedOut: false,
    facialRecognition: false,
    fingerprint: true,
  } as BiometricSensors,
  /** What a prompt fails with; nothing while the person agrees. */
  refusal: undefined as string | undefined,
  /** Every prompt that was shown. */
  prompts: [] as string[],
  /** Called when a prompt shows. */
  onPrompt: undefined as (() => void) | undefined,
};

export const readBiometricSensors: DeviceBiometrics['readBiometricSensors'] = async () => testBiometrics.sensors;

export const openBiometricEnrollment: DeviceBiometrics['openBiometricEnrollment'] = async () => undefined;

const MARK = 'guarded:';
/** Stands for the one in the phone's hardware, which no copy of its disk contains. */
const hardwareKey = Buffer.alloc(32, 7);

export const isGuarded = (stored: string): boolean => stored.startsWith(MARK);

export function guard(value: string, prompt: string): string {
  show(prompt);
  const cipher = createCipheriv('aes-256-ctr', hardwareKey, Buffer.alloc(16));
  return MARK + cipher.update(value, 'utf8', 'hex');
}

export function release(stored: string, prompt: string): string {
  show(prompt);
  const cipher = createDecipheriv('aes-256-ctr', hardwareKey, Buffer.alloc(16));
  return cipher.update(stored.slice(MARK.length), 'hex', 'utf8');
}

function show(prompt: string): void {
  testBiometrics.prompts.push(prompt);
  testBiometrics.onPrompt?.();
  if (testBiometrics.refusal) throw new Error(testBiometrics.refusal);
}
