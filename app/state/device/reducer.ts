/*
 * Keeps the facts about the device, starting with just an orientation. Actions with several fields
 * are merged whole, and the others replace a single field through setField.
 */
import { digestReducerObject } from '../reducer-tables';
import { COLOR_SCHEME, DEVICE_INFO, DEVICE_ORIENTATION, SET_DEVICE_TOKEN, STORE_VERSION } from './actions';
import type { DeviceState } from './types';

/** Copies one field of the action. */
const setField =
  <Field extends keyof DeviceState>(field: Field) =>
  (state: DeviceState, action: { type: string } & Pick<DeviceState, Field>): DeviceState => ({
    ...state,
    [field]: action[field],
  });

export const deviceReducer = digestReducerObject<DeviceState>(
  {
    // Takes the type off first, so that it doesn't end up in the state.
    [DEVICE_INFO]: (state, { type, ...info }) => ({ ...state, ...info }),
    [STORE_VERSION]: (state, { type, ...details }) => ({ ...state, ...details }),
    [DEVICE_ORIENTATION]: setField('orientation'),
    [SET_DEVICE_TOKEN]: setField('token'),
    [COLOR_SCHEME]: setField('colorScheme'),
  },
  { orientation: 'PORTRAIT_UP' },
);
