import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { SaleRequest } from './types';

const { key } = StorageKey.keptSales;

const save = async (id: string, { paymentsToken: _, ...sale }: SaleRequest): Promise<void> => {
  await storage.saveSecure({ key, id, data: sale });
};

/** Written before the service hears of a sale: the money has moved, and must not be asked for again. */
export const keepSale = save;

/** The owner's paid sale that is still to be registered. There is never more than one, since it goes out first. */
export const loadKeptSale = async (owner: string): Promise<SaleRequest | undefined> =>
  (await storage.listIds(key)).includes(owner) ? storage.loadSecure<SaleRequest>({ key, id: owner }) : undefined;

export const forgetSale = (owner: string): Promise<void> => storage.removeRecord({ key, id: owner });

/** A sale that the service will never take stays as a proof, and no longer stands in the way of the next one. */
export const setSaleAside = async (owner: string, sale: SaleRequest): Promise<void> => {
  await save(`${owner}-${sale.paymentReference}`, sale);
  await forgetSale(owner);
};
