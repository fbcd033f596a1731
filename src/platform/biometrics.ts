import {
  AuthenticationType,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Linking, Platform } from 'react-native';
import type { DeviceBiometrics } from './biometricsContract';

const ENROLLMENT_PAGES = [
  'android.settings.BIOMETRIC_ENROLL',
  'android.settings.FINGERPRINT_ENROLL',
  'android.settings.SECURITY_SETTINGS',
];

export const readBiometricSensors: DeviceBiometrics['readBiometricSensors'] = async () => {
  const [hardware, enrolled, types, level] = await Promise.all([
    hasHardwareAsync(),
    isEnrolledAsync(),
    supportedAuthenticationTypesAsync(),
    getEnrolledLevelAsync(),
  ]);
  const strong = level === SecurityLevel.BIOMETRIC_STRONG;
  const ios = Platform.OS === 'ios';
  return {
    platform: ios ? 'ios' : 'android',
    hardware,
    enrolled,
    strong,
    // An iPhone still names its sensor when the app may not use it, and keeps calling it enrolled while it is locked.
    denied: ios && !hardware && types.length > 0,
    lockedOut: ios && enrolled && !strong,
    facialRecognition: types.includes(AuthenticationType.FACIAL_RECOGNITION),
    fingerprint: types.includes(AuthenticationType.FINGERPRINT),
  };
};

export const openBiometricEnrollment: DeviceBiometrics['openBiometricEnrollment'] = async () => {
  for (const page of ENROLLMENT_PAGES) {
    try {
      return await Linking.sendIntent(page);
    } catch {
      // Not every device has every page.
    }
  }
  await Linking.openSettings();
};
