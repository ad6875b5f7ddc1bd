import { createForm, onChangeField } from './create-form';
import { ALL_TOUCHED, LAST_TOUCHED } from './defaults';

export { createForm, initializeFields, onChangeField } from './create-form';
export { defaults } from './defaults';

/** Creates, changes and validates forms without rendering anything. */
export const TvFormBuilder = { createForm, onChangeField, LAST_TOUCHED, ALL_TOUCHED };
