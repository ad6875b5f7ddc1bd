/** Stores short secrets by name, separately from all other data. */
export interface CredentialStore {
  get: (name: string) => Promise<string | null>;
  set: (name: string, value: string) => Promise<void>;
  remove: (name: string) => Promise<void>;
}
