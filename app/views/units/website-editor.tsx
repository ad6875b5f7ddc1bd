/*
 * Shows a form over the screen for changing a unit's website and sends the new address to the
 * server. The parent decides through `visible` and `updating` whether nothing, a loader or the
 * form is drawn. After a successful save the profile is requested again, so the new address
 * returns through the store and not from the typed text.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { TvButton, TvCard, TvHelperText, TvInputText, TvLoaderIndicator } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { contentColumn } from 'app/components/library/content-column';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ApiError } from 'app/services/http-errors';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getOrganizationProfile, putOrganizationProfile } from 'app/state/organizations/thunks';
import { isURL } from 'app/utils/validation';

interface EditWebsiteProps {
  unitGuid: string;
  website: string;
  /**
   * While true the loader takes the place of the form, so the text can't be changed or sent a
   * second time.
   */
  updating: boolean;
  visible: boolean;
  onClose: () => void;
}

/**
 * The sheet for editing a unit's website. It is part of the screen instead of a separate window, so that the dialog about a
 * refused address appears above it. It keeps the typed text while it is closed.
 */
export const EditWebsite = ({ unitGuid, website, updating, visible, onClose }: EditWebsiteProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  const { colors } = useTvThemeMode();
  const online = useAppSelector(({ app }) => app.online);
  // `website` is only the starting value, taken at mount. A later change of the prop doesn't
  // overwrite the typed text; it only affects the comparison that enables the save button.
  const [text, setText] = useState(website);
  // Must stay below the hooks: React needs the same hooks on each render, and the component has to
  // remain mounted for `text` to survive.
  if (!visible) return null;
  // Feeds both the field and the button. An empty field isn't marked as an error, and saving also
  // requires that the text differs from the current website.
  const isValid = isURL(text);
  // Doesn't call `onClose`, so closing the sheet remains with the parent and the user.
  const save = async () => {
    try {
      await dispatch(putOrganizationProfile(unitGuid, { unitWebSite: text }));
    } catch (error) {
      // Here the response sits directly on the error. If there is no response, body or
      // description, the time-out text is shown instead.
      const { errorDesc } = ((error as Partial<ApiError>).response?.body ?? {}) as { errorDesc?: string };
      openModal('StateDialog', {
        variant: 'error',
        actionLabel: translate('global.ok'),
        message: errorDesc || translate('myUnit.error.timeOut'),
      });
      // Skips the new profile request, as a refused address changed nothing. The typed text stays
      // for another try.
      return;
    }
    // Not awaited: `save` has nothing left to do with the result.
    void dispatch(getOrganizationProfile(unitGuid));
  };
  return (
    <KeyboardAvoidingView
      aria-label={translate('global.website')}
      aria-modal
      behavior="padding"
      role="dialog"
      style={[styles.cover, { backgroundColor: colors.backdrop }]}
    >
      <Pressable accessibilityLabel={translate('global.close')} accessibilityRole="button" onPress={onClose} style={styles.above} />
      {updating ? (
        <TvLoaderIndicator containerStyle={styles.loader} />
      ) : (
        <View style={contentColumn}>
          <TvCard style={styles.sheet}>
            <TvInputText
              autoCapitalize="none"
              hasError={text !== '' && !isValid}
              keyboardType="url"
              label={translate('myUnit.url')}
              onChangeText={setText}
              placeholder={translate('myUnit.placeholder')}
              returnKeyType="done"
              isValid={isValid}
              showInlineValidation
              value={text}
            />
            {online ? null : <TvHelperText>{translate('global.offlineFeatureDisabled')}</TvHelperText>}
            <TvButton
              disabled={!isValid || text === website}
              label={translate('global.save')}
              onPress={() => void save()}
              size="large"
              style={styles.save}
            />
          </TvCard>
        </View>
      )}
    </KeyboardAvoidingView>
  );
};

/**
 * `cover` lies over the whole parent and pushes its content to the bottom; `zIndex` and Android's
 * `elevation` raise it above its siblings. `above` takes all the height that the sheet leaves
 * free, so a press outside the sheet closes it. Only the top corners are round, because the sheet
 * sits on the bottom edge.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', zIndex: 20, elevation: 20 },
  above: { flex: 1 },
  loader: { alignSelf: 'center', marginBottom: 64 },
  sheet: { padding: 24, borderTopLeftRadius: 24, borderTopRightRadius: 24, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  save: { alignSelf: 'center', marginTop: 16 },
});
