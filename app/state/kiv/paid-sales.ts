import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { PaidSale, SaleRequest } from './types';

const { key } = StorageKey.keptSales;

/** Stands before the member's id in the ids of the storefront's stored copies. */
export const STORED_FOR = 'user-';

type StoredSale = SaleRequest & Partial<Pick<PaidSale, 'status' | 'sellerId'>>;

/** Each payment makes a separate order. The seller's id at the start of its id hides it from everybody else. */
export const toPaidSale = (sellerId: string, sale: SaleRequest): PaidSale => ({
  id: `${sellerId}-${sale.paymentReference}`,
  sellerId,
  sale,
  status: 'waiting',
});

/** Stored before the service hears of the sale: the buyer has paid, and must not be asked to pay again. */
export const keepSale = async ({ id, sellerId, sale, status }: PaidSale): Promise<void> => {
  const { paymentsToken: _, ...order } = sale;
  await storage.saveRecord({ key, id, data: { ...order, status, sellerId }, mayStayInMemory: true });
};

export const forgetSale = ({ id }: PaidSale): Promise<void> => storage.removeRecord({ key, id });

/**
 * Earlier versions stored a sale under the member whom its seller acted as, without the seller's id. The seller's own copies of
 * the storefront show as which members they sold.
 */
const listNamesOf = async (sellerId: string): Promise<string[]> => {
  const copies = await storage.listIds(StorageKey.kivData.key);
  return [sellerId, ...copies.map((id) => id.slice(STORED_FOR.length))];
};

/** Loads this person's sales for any scout that the service may not know. */
export const loadPaidSales = async (seller: string): Promise<PaidSale[]> => {
  const names = await listNamesOf(seller);
  const ids = (await storage.listIds(key)).filter((id) => names.some((name) => id.startsWith(`${name}-`)));
  const reads = await Promise.allSettled(ids.map((id) => storage.loadRecord<StoredSale>({ key, id })));
  return reads.flatMap((read, place) => {
    if (read.status === 'rejected') return [];
    const { status = 'waiting', sellerId = seller, ...sale } = read.value;
    return sellerId === seller ? [{ id: ids[place] ?? '', sellerId, sale, status }] : [];
  });
};
