/*
 * Frames a list of courses with a title, a back button, an optional error above the list and
 * pulling down to refresh. The screens pass in their state and a function that loads again;
 * nothing is read from the store here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAlert } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { useRefresh } from 'app/components/frame/use-refresh';

interface TrainingScreenProps {
  id: string;
  title: string;
  /** The message about what couldn't be read. */
  error?: string;
  loading: boolean;
  /**
   * Goes to the layout as its loading flag, apart from the indicator of the list.
   */
  isOpening?: boolean;
  onRefresh: () => Promise<unknown>;
  children: ReactNode;
}

/** The common layout of the lists of courses. */
export const TrainingScreen = ({ id, title, error, loading, isOpening, onRefresh, children }: TrainingScreenProps) => {
  const { refreshing, refresh } = useRefresh(onRefresh);
  // The list shows as refreshing during a pull or while the caller reports a load. The alert is
  // keyed by its message, so a different error mounts a new alert.
  return (
    <Layout id={id} leftAction={<GoBackBtn />} loading={isOpening} title={title}>
      {error ? (
        <View style={styles.alert}>
          <TvAlert key={error} message={error} variant="error" />
        </View>
      ) : null}
      <ScrollViewRefresh contentContainerStyle={styles.content} onRefresh={refresh} refreshing={refreshing || loading}>
        {children}
      </ScrollViewRefresh>
    </Layout>
  );
};

const styles = StyleSheet.create({
  alert: { marginHorizontal: 16 },
  content: { paddingVertical: 16 },
});
