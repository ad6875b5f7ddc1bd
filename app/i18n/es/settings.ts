/*
 * Spanish labels for the access PIN and biometric sign-in. The caller's value replaces
 * {signInType} in the activation label.
 */
import type { Texts } from '../texts';

export const settings: Texts = {
  'settings.accessPin': 'PIN de acceso',
  'settings.setBiometricAuthentication': 'Activar {signInType}',
  'settings.touchId': 'Touch ID',
  'settings.faceId': 'Face ID',
  'settings.iris': 'reconocimiento del iris',
  'settings.fingerprint': 'huella digital',
  'settings.facialRecognition': 'reconocimiento facial',
  'settings.biometrics': 'biometría',
  'settings.multiple': 'biometría',
};
