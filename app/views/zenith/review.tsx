/*
 * Shows the date of the generated application and a list of actions for its files. The document
 * paths in the store decide which rows exist and whether sharing is possible, and feature flags
 * can then remove single rows or the entire section. The screen renders the remaining rows as
 * links. Its busy state comes from the store, so loading or downloading started elsewhere shows
 * here too.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { TvH3 } from 'kit';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { SectionList } from 'app/components/library/section-list';
import { isEnabled } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getDocuments } from 'app/state/path-to-zenith/selectors';
import { formatDate } from 'app/utils/dates';
import { share } from 'app/utils/share';
import { zenithPathImages } from './zenith-path-images';

/**
 * These names are also the last part of the feature flag keys, so renaming one here changes which
 * flag controls its row.
 */
type RowName = 'view' | 'shareZenithApplication' | 'edit' | 'shareLifeStatement';

interface ReviewRow {
  name: RowName;
  icon: string;
  label: string;
  /**
   * True for rows that open another screen. They show the arrow on the right, while share rows
   * hide it.
   */
  leads?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Turns a file path into a URL. URLs stay unchanged. */
const toUrl = (path: string): string => (/^[a-z]+:/i.test(path) ? path : `file://${path}`);

/**
 * Builds the rows in display order. A row that needs a missing file is left out, except for
 * sharing the application, which stays visible but disabled.
 */
const useReviewRows = (): ReviewRow[] => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { applicationPath, lifeStatementPath } = useAppSelector(getDocuments);
  // The rows are rebuilt when a path, navigate or translate changes. Flags aren't dependencies, so
  // a changed flag takes effect at the next rebuild.
  return useMemo(() => {
    const shareFiles = (title: string, ...paths: (string | null | undefined)[]) =>
      void share(
        title,
        '',
        paths.flatMap((path) => (path ? [toUrl(path)] : [])),
      );
    // Conditional rows evaluate to false when their file is missing. The filter at the end removes
    // them.
    const rows: (ReviewRow | false)[] = [
      Boolean(applicationPath) && {
        name: 'view',
        icon: 'visibility',
        label: translate('zenithPath.review.viewForm'),
        leads: true,
        // The row exists only when applicationPath is set, so the empty fallback just satisfies
        // the type.
        onPress: () =>
          navigate('PdfScreen', { title: translate('zenithPath.applicationPdf.zenithApplication'), url: applicationPath ?? '' }),
      },
      {
        name: 'shareZenithApplication',
        icon: 'share',
        label: translate('zenithPath.review.shareZenithApplication'),
        disabled: !applicationPath && !lifeStatementPath,
        // Shares both files if both exist, or the one that does. The disabled condition above
        // covers the case where neither is there.
        onPress: () => shareFiles(translate('zenithPath.application.applicationPdf'), applicationPath, lifeStatementPath),
      },
      {
        name: 'edit',
        icon: 'edit',
        label: translate('zenithPath.review.editForm'),
        leads: true,
        onPress: () => navigate('PathToZenith'),
      },
      Boolean(lifeStatementPath) && {
        name: 'shareLifeStatement',
        icon: 'share',
        label: translate('zenithPath.review.shareLifeStatement'),
        onPress: () => shareFiles(translate('zenithPath.application.lifeStatementPdf'), lifeStatementPath),
      },
    ];
    // Tests for false first, because the flag key needs the row's name. The type guard then gives
    // the result the type ReviewRow[].
    return rows.filter((row): row is ReviewRow => row !== false && Boolean(isEnabled(`zenithPath.review.${row.name}`)));
  }, [applicationPath, lifeStatementPath, navigate, translate]);
};

/**
 * Translates a row's data into the props of FormField. A row without leads counts as one that
 * doesn't navigate.
 */
const Row = ({ icon, label, leads = false, disabled, onPress }: ReviewRow) => (
  <FormField
    containerStyle={styles.row}
    disabled={disabled}
    hideRightArrow={!leads}
    icon={icon}
    label={label}
    onPress={onPress}
    type="link"
  />
);

/** The finished application, which the user can view, share or create again. */
export const ZenithApplicationReview = () => {
  const translate = useTranslate();
  const { zenithGenerationDate } = useAppSelector(getDocuments);
  // Boolean makes the selector return a plain true or false, so the screen doesn't render again
  // when the flags change but the result stays the same.
  const isBusy = useAppSelector(({ pathToZenith: { loading, downloading } }) => Boolean(loading || downloading));
  const rows = useReviewRows();
  // Without a generation date there is nothing to format, so a separate text takes the place of
  // the dated title.
  const title = zenithGenerationDate
    ? translate('zenithPath.review.title', { date: formatDate(zenithGenerationDate, 'MM/DD/YYYY') })
    : translate('zenithPath.review.notGenerated');
  // With the section's flag off, the list gets no sections at all and the empty view stands in for
  // them. The header with the title and picture is passed separately from the data.
  return (
    <Layout id="zenithReview" isScoutScreen leftAction={<GoBackBtn />} loading={isBusy} title={translate('zenithPath.review.sceneTitle')}>
      <SectionList
        data={isEnabled('zenithPath.review.section') ? [{ title: translate('zenithPath.review.formTitle'), data: rows }] : []}
        emptyComponent={<View />}
        header={
          <View style={styles.head}>
            <TvH3 style={styles.title}>{title}</TvH3>
            <Image aria-hidden resizeMode="contain" source={zenithPathImages.ptzPdf} style={styles.picture} />
          </View>
        }
        renderItem={({ item }) => <Row {...item} />}
      />
    </Layout>
  );
};

const styles = StyleSheet.create({
  head: { alignItems: 'center', padding: 16, gap: 16 },
  title: { textAlign: 'center' },
  picture: { width: 260, height: 328 },
  row: { minHeight: 48 },
});
