import { digestReducerObject } from '../reducer-tables';
import type { OrganizationsState } from './types';

export const initialState: OrganizationsState = {
  council: {},
  unitLeaders: { byOrganization: {}, loading: false, error: null },
  unitParents: { byOrganization: {}, loading: false, error: null },
};

export const organizationsReducer = digestReducerObject<OrganizationsState>({}, initialState);
