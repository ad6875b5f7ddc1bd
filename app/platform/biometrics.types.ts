export type BiometricKind = 'fingerprint' | 'facialRecognition' | 'iris';

/** Why the user was not recognised; callers decide by this name. */
export type BiometricFailure = 'UserCancel' | 'UserFallback' | 'SystemCancel' | 'FingerprintScannerNotSupported' | 'AuthenticationFailed';

export class BiometricError extends Error {
  constructor(
    readonly name: BiometricFailure,
    message: string = name,
  ) {
    super(message);
  }
}

export interface Biometrics {
  hasHardware: () => Promise<boolean>;
  isEnrolled: () => Promise<boolean>;
  supportedKinds: () => Promise<BiometricKind[]>;
  /** Resolves when the user was recognised, fails with a `BiometricError`. */
  authenticate: (prompt: string) => Promise<void>;
}
