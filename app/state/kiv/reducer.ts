import { digestReducerObject } from '../reducer-tables';
import type { KivState } from './types';

export const initialState: KivState = {
  fundraisers: [],
  fundraiser: null,
  products: {},
  orderDetails: {
    items: {},
    roundUp: false,
    roundedTotal: 0,
    includesFees: false,
    processingFee: 0.03,
    receiptInfo: { email: '', firstName: '', lastName: '', phone: '' },
  },
  loading: false,
  loadingSuccess: false,
  squareSettings: {
    authInfo: {
      AuthorizationCode: '',
      token: '',
      AuthorizationCodeExpires_at: '',
      councilNumber: '',
      YouthFullName: '',
    },
    canDeauthorize: false,
    locations: [],
    isAuthorized: false,
  },
};

export const kivReducer = digestReducerObject<KivState>({}, initialState);
