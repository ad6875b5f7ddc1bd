import { BiometricError, type BiometricFailure, type Biometrics } from './biometrics.types';
import { testDevice } from './test-hook';

export { BiometricError } from './biometrics.types';

const isPresent = async (): Promise<boolean> => testDevice?.biometrics !== undefined;

/** The browser version has no biometrics, so the application offers the other ways to unlock. */
export const biometrics: Biometrics = {
  hasHardware: isPresent,
  isEnrolled: isPresent,
  supportedKinds: async () => ((await isPresent()) ? ['fingerprint'] : []),
  authenticate: async () => {
    const outcome = testDevice?.biometrics ?? 'FingerprintScannerNotSupported';
    if (outcome !== 'success') throw new BiometricError(outcome as BiometricFailure);
  },
};
