export interface BiometricSensors {
  readonly platform: 'android' | 'ios' | 'web';
  readonly hardware: boolean;
  readonly enrolled: boolean;
  /** What is enrolled may guard a key. */
  readonly strong: boolean;
  /** The person does not let this app use them. */
  readonly denied: boolean;
  /** After too many attempts, until the device is unlocked in another way. */
  readonly lockedOut: boolean;
  readonly facialRecognition: boolean;
  readonly fingerprint: boolean;
}

export interface DeviceBiometrics {
  readBiometricSensors(): Promise<BiometricSensors>;
  /** Opens the page of the system's settings where biometrics are set up, or the closest to it. */
  openBiometricEnrollment(): Promise<void>;
}
