export interface Wallet {
  canAddPasses: () => Promise<boolean>;
  /** Shows the view that adds the pass of this address. */
  addPass: (url: string) => Promise<void>;
}

/** Passes are taken in by the system when their address is opened, so there is no view of our own to offer. */
export const wallet: Wallet = {
  canAddPasses: async () => false,
  addPass: async () => {
    throw new Error('Passes cannot be added from here');
  },
};
