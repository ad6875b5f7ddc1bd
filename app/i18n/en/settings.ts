/*
 * The English texts for the access PIN and biometric sign-in.
 */
import type { Texts } from '../texts';

/**
 * A method's name fills `{signInType}`: "Touch ID" gives "Set Touch ID". "biometrics" and
 * "multiple" both read "Biometrics".
 */
export const settings: Texts = {
  'settings.accessPin': 'access pin',
  'settings.setBiometricAuthentication': 'Set {signInType}',
  'settings.touchId': 'Touch ID',
  'settings.faceId': 'Face ID',
  'settings.iris': 'Iris',
  'settings.fingerprint': 'Fingerprint',
  'settings.facialRecognition': 'Facial Recognition',
  'settings.biometrics': 'Biometrics',
  'settings.multiple': 'Biometrics',
};
