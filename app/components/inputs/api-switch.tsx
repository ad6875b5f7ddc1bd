/*
 * Shows a picker with the known API types behind the `apiTypeSelect` flag. The current type comes
 * from the user settings in the store, and a choice goes back there through `updateUserSettings`.
 * The picker is blocked while the app is offline.
 */
import { memo } from 'react';
import { shallowEqual } from 'react-redux';
import { View } from 'react-native';
import { TvCaption, TvPicker } from 'kit';
import { Flag } from 'app/components/flags';
import { API_TYPES } from 'app/config/environments';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { updateUserSettings } from 'app/state/settings/thunks';
import type { RootState } from 'app/state/types';

interface ApiSwitchProps {
  selectorId?: string;
  /**
   * Adds to the offline rule: either one is enough to block the picker.
   */
  disabled?: boolean;
  /**
   * Hides the caption above the picker.
   */
  edit?: boolean;
}

export const apiSwitchSelector = ({ app, settings }: RootState) => ({
  apiType: settings.user.apiType,
  offline: !app.online,
});

/**
 * Built once, so the picker gets the same array on each render. A type `abc` would be labelled
 * `ABC` and keep `abc` as its value.
 */
const options = API_TYPES.map((value) => ({ label: value.toUpperCase(), value }));

/** Lets users of test builds choose the environment of the services. */
export const ApiSwitch = memo(function ApiSwitch({ selectorId = '', disabled = false, edit = false }: ApiSwitchProps) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  // The selector builds a new object on each call. Without `shallowEqual`, every store update
  // would count as a change and render the switch again.
  const { apiType, offline } = useAppSelector(apiSwitchSelector, shallowEqual);
  return (
    <Flag name={['apiTypeSelect']}>
      {edit ? null : <TvCaption style={{ textAlign: 'center' }}>{translate('login.selectApiType')}</TvCaption>}
      <View testID={selectorId ? `apiSelector-${selectorId}` : 'apiSelector'}>
        <TvPicker
          options={options}
          initialValue={apiType}
          allowDeselect={false}
          disabled={offline || disabled}
          onPick={(value: string) => void dispatch(updateUserSettings({ apiType: value }))}
        />
      </View>
    </Flag>
  );
});
