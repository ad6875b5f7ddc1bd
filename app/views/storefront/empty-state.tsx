/*
 * Provides what the storefront shows in place of rows, and keeps three situations apart: still
 * loading, failed and really empty. `NothingListed` picks between them, `EmptyState` draws the
 * picture with its text, and `UnreadList` is placed separately by the screen, because it can also
 * stand above rows that are still there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { TvImage, TvText } from 'kit';
import { ReadFailure } from 'app/components/library/read-failure';
import { Spinner } from 'app/components/library/spinner';
import { storefrontPictures } from 'app/components/pictures/kiv';
import { useTranslate } from 'app/i18n/utils-provider';
import { fonts } from 'kit/theme/fonts';

export const EMPTY_FUNDRAISERS = storefrontPictures.fundManagementEmpty as ImageSourcePropType;
export const EMPTY_PRODUCTS = storefrontPictures.emptyProducts as ImageSourcePropType;

export const EmptyState = ({ picture, message }: { picture: ImageSourcePropType; message: string }) => (
  <View style={styles.empty}>
    <TvImage height={200} resizeMode="contain" source={picture} width={260} />
    <TvText style={styles.message}>{message}</TvText>
  </View>
);

/**
 * The default text applies only when `message` is left out; an empty string would be shown as it
 * is.
 */
export const EmptyProductsList = ({ message }: { message?: string }) => {
  const translate = useTranslate();
  return <EmptyState message={message ?? translate('kiv.checkout.emptyProducts')} picture={EMPTY_PRODUCTS} />;
};

/** Replaces a list that couldn't be read, which isn't an empty one, and offers a retry. */
export const UnreadList = ({ onRetry }: { onRetry: () => void }) => {
  const translate = useTranslate();
  return (
    <View style={styles.unread}>
      <ReadFailure message={translate('kiv.storeFront.unread')} onRetry={onRetry} />
    </View>
  );
};

interface NothingListedProps {
  refreshing: boolean;
  hasFailed: boolean;
  /**
   * What to show when the list was read and has no rows, usually an `EmptyState`.
   */
  children: ReactNode;
}

/** Shown instead of rows. Only a list that was read can be called empty. */
export const NothingListed = ({ refreshing, hasFailed, children }: NothingListedProps) => {
  // Comes before the check for a failure, so that a retry shows the spinner even while `hasFailed`
  // is still set from the attempt before.
  if (refreshing) return <Spinner style={styles.loading} />;
  // Renders nothing after a failure, since claiming an empty list would be wrong. The screen has
  // to show the failure itself, as `OnSiteSell` does with `UnreadList` in its header.
  return hasFailed ? null : children;
};

const styles = StyleSheet.create({
  loading: { paddingVertical: 48 },
  unread: { marginHorizontal: 16, marginVertical: 8 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  message: { textAlign: 'center', ...fonts.bold, fontWeight: 'bold' },
});
