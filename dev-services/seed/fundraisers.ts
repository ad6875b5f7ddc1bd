/**
 * Supplies sample fundraisers, each tied to an organisation by its guid and carrying a list of
 * products. One factory fills in product defaults, a second function lists five products, and the
 * exported function combines them. Every call builds new objects and arrays, so changing one
 * result leaves the next call untouched.
 */
export interface Product {
  productId: number;
  productName: string;
  sku: string;
  price: number;
  youthSellingPrice: number;
  trvNationalCommission: number;
  thumbnail?: string;
  bulkShippable: boolean | string;
  is_drop_shippable: boolean;
}

export interface Fundraiser {
  id: string;
  organizationGuid: string;
  title: string;
  description: string;
  campaignName: string;
  goal: number;
  pictureUrl: string | null;
  processingFee?: number;
  order: Product[];
}

/**
 * The rest argument is spread last, so it beats the defaults: product 10 costs 12 but has a youth
 * price of 11.69. An explicit undefined wins too, so product 11 ends up without even the empty
 * thumbnail.
 */
const product = (productId: number, productName: string, price: number, rest: Partial<Product> = {}): Product => ({
  productId,
  productName,
  sku: `S-${productId}`,
  price,
  youthSellingPrice: price,
  trvNationalCommission: 0,
  thumbnail: '',
  bulkShippable: true,
  is_drop_shippable: false,
  ...rest,
});

/** Some products must not be sold at the door: those shipped to the buyer, including one whose flag is a string. */
const products = (): Product[] => [
  product(9, 'Sea salt nuts', 15),
  product(10, 'Caramel mix', 12, { youthSellingPrice: 11.69 }),
  product(11, 'Trail mix', 10, { thumbnail: undefined }),
  product(12, 'Gift tin', 30, { is_drop_shippable: true }),
  product(13, 'Dried apples', 8, { bulkShippable: 'true' }),
];

/**
 * The second entry takes just products 9 and 10 and sets no processingFee, so readers must cope
 * with that field being absent.
 */
export const fundraiserSeed = (): Fundraiser[] => [
  {
    id: 'f-1',
    organizationGuid: 'ORG-45',
    title: 'Winter sale',
    description: 'For the summer camp',
    campaignName: 'Winter',
    goal: 1500,
    pictureUrl: '',
    processingFee: 0.03,
    order: products(),
  },
  {
    id: 'f-2',
    organizationGuid: 'ORG-45',
    title: 'New tents',
    description: 'Four tents for the patrols',
    campaignName: 'Tents',
    goal: 800,
    pictureUrl: null,
    order: products().slice(0, 2),
  },
  {
    id: 'f-3',
    organizationGuid: 'ORG-12',
    title: 'Den library',
    description: 'Field guides for every den',
    campaignName: 'Books',
    goal: 300,
    pictureUrl: '',
    processingFee: 0.03,
    order: products(),
  },
];
