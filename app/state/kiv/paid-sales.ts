import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { isOfUser } from './selectors';
import type { PaidSale, SaleRequest } from './types';

const { key } = StorageKey.keptSales;

type StoredSale = SaleRequest & Partial<Pick<PaidSale, 'status'>>;

/** Each payment makes an order of its own. The owner in front keeps it from everybody else. */
export const toPaidSale = (owner: string, sale: SaleRequest): PaidSale => ({
  id: `${owner}-${sale.paymentReference}`,
  sale,
  status: 'waiting',
});

/** Written before the service hears of a sale: the money has moved, and must not be asked for again. */
export const keepSale = async ({ id, sale, status }: PaidSale): Promise<void> => {
  const { paymentsToken: _, ...order } = sale;
  await storage.saveRecord({ key, id, data: { ...order, status } });
};

export const forgetSale = ({ id }: PaidSale): Promise<void> => storage.removeRecord({ key, id });

/** What the user sold, for whichever scout, and the service may not know. */
export const loadPaidSales = async (userId: unknown): Promise<PaidSale[]> => {
  const ids = (await storage.listIds(key)).filter((id) => isOfUser(id, userId));
  const reads = await Promise.allSettled(ids.map((id) => storage.loadRecord<StoredSale>({ key, id })));
  return reads.flatMap((read, place) => {
    if (read.status === 'rejected') return [];
    const { status = 'waiting', ...sale } = read.value;
    return [{ id: ids[place] ?? '', sale, status }];
  });
};
