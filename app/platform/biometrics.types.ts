export type BiometricKind = 'fingerprint' | 'facialRecognition' | 'iris';

/** Why authentication failed. Callers check this name. */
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
  /** Resolves if the user is recognised, and otherwise rejects with a `BiometricError`. */
  authenticate: (prompt: string) => Promise<void>;
}
