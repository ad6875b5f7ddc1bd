export interface Wallet {
  canAddPasses: () => Promise<boolean>;
  /** Opens the dialog that adds the pass with this URL. */
  addPass: (url: string) => Promise<void>;
}

/** Not available: the system adds a pass itself when the user opens its URL. */
export const wallet: Wallet = {
  canAddPasses: async () => false,
  addPass: async () => {
    throw new Error('Passes cannot be added from here');
  },
};
