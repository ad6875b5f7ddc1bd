import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout, type LayoutProps } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { ReadFailure } from 'app/components/library/read-failure';
import { useTranslate } from 'app/i18n/utils-provider';
import { useMissingApplication } from './use-application';

interface SectionScreenProps extends Pick<LayoutProps, 'id' | 'title'> {
  /** Draws the form, including its layout, once the application has been read. */
  children: () => ReactNode;
}

/**
 * Opens the form of one section. The key resets it for another scout, so that one scout's input is never saved for the
 * other.
 */
export const SectionScreen = ({ id, title, children }: SectionScreenProps) => {
  const translate = useTranslate();
  const { scoutId, isKnown, loading, error, read } = useMissingApplication();
  if (isKnown) return <Fragment key={scoutId}>{children()}</Fragment>;
  return (
    <Layout id={id} isScoutScreen leftAction={<GoBackBtn />} loading={loading} title={title}>
      {loading ? null : (
        <View style={styles.notice}>
          <ReadFailure message={translate(`zenithPath.error.${String(error ?? 'loadZenithApplicationFailed')}`)} onRetry={read} />
        </View>
      )}
    </Layout>
  );
};

const styles = StyleSheet.create({ notice: { ...contentColumn, padding: 16 } });
