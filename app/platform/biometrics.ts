/*
 * Puts Expo's local authentication behind the application's own names. Two lookup tables translate
 * the library's kinds and error codes, so callers can check a small, fixed set of names.
 */
import * as LocalAuthentication from 'expo-local-authentication';
import { BiometricError, type BiometricFailure, type BiometricKind, type Biometrics } from './biometrics.types';

export { BiometricError } from './biometrics.types';

const KINDS: Readonly<Record<LocalAuthentication.AuthenticationType, BiometricKind>> = {
  [LocalAuthentication.AuthenticationType.FINGERPRINT]: 'fingerprint',
  [LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION]: 'facialRecognition',
  [LocalAuthentication.AuthenticationType.IRIS]: 'iris',
};

const FAILURES: Readonly<Record<string, BiometricFailure>> = {
  user_cancel: 'UserCancel',
  app_cancel: 'SystemCancel',
  system_cancel: 'SystemCancel',
  user_fallback: 'UserFallback',
  not_available: 'FingerprintScannerNotSupported',
  not_enrolled: 'FingerprintScannerNotSupported',
  passcode_not_set: 'FingerprintScannerNotSupported',
};

export const biometrics: Biometrics = {
  hasHardware: LocalAuthentication.hasHardwareAsync,
  isEnrolled: LocalAuthentication.isEnrolledAsync,
  // A type that KINDS doesn't list becomes undefined, and the filter drops it.
  supportedKinds: async () => (await LocalAuthentication.supportedAuthenticationTypesAsync()).map((type) => KINDS[type]).filter(Boolean),
  authenticate: async (promptMessage) => {
    // If biometrics fail, the user enters the application's own access PIN. The device's passcode must not unlock it.
    const answer = await LocalAuthentication.authenticateAsync({ promptMessage, disableDeviceFallback: true });
    // A code that FAILURES doesn't list, such as "lockout", becomes AuthenticationFailed. The
    // library's own code survives as the error's message.
    if (!answer.success) throw new BiometricError(FAILURES[answer.error] ?? 'AuthenticationFailed', answer.error);
  },
};
