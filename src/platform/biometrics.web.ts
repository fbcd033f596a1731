import type { DeviceBiometrics } from './biometricsContract';

/** A browser has no store that releases an item only to its owner's face or finger. */
export const readBiometricSensors: DeviceBiometrics['readBiometricSensors'] = async () => ({
  platform: 'web',
  hardware: false,
  enrolled: false,
  strong: false,
  denied: false,
  lockedOut: false,
  facialRecognition: false,
  fingerprint: false,
});

export const openBiometricEnrollment: DeviceBiometrics['openBiometricEnrollment'] = async () => {
  throw new Error('a browser has no biometric settings');
};
