/*
 * Draws the start page of the feedback section, a panel with one pressable row per kind of
 * feedback. The rows come from a constant list that holds translation keys and route names, and
 * the keys are turned into text only while rendering. Pressing a row hands its route name to goTo,
 * which the layout wrapper supplies through screenProps.
 */
import { StyleSheet } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import { CircleIcon } from 'app/components/library/circle-icon';
import { List } from 'app/components/library/list';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { FeedbackHeader, FeedbackPage } from './feedback-parts';
import { withFeedbackLayout } from './with-feedback-layout';
import type { FeedbackRoute, FeedbackScreenProps } from './with-feedback-layout';

/**
 * The route name serves twice. Lowercased it completes the translation key, so 'Issue' gives
 * feedback.main.routeList.issue, and unchanged it is the navigation target. The layout builds the
 * mail subject from the same key, so a new route needs a text there. The cast is needed because
 * toLowerCase returns a plain string, which would lose the literal key type.
 */
const entry = (route: FeedbackRoute, icon: string) => ({
  type: 'link' as const,
  label: `feedback.main.routeList.${route.toLowerCase() as Lowercase<FeedbackRoute>}` as const,
  icon,
  link: route,
});

export const feedbackRouteList = [
  entry('Issue', 'warning'),
  entry('Accessibility', 'accessibility'),
  entry('Feature', 'new-releases'),
  entry('Safety', 'security'),
  entry('Other', 'more-horiz'),
];

const FeedbackList = ({ screenProps: { goTo } }: FeedbackScreenProps) => {
  const translate = useTranslate();
  const { LIGHT_BLUE, WHITE } = useAppTheme();
  return (
    <Panel childrenStyle={styles.list} style={styles.panel} title={translate('feedback.main.contentTitle')}>
      <List
        data={feedbackRouteList}
        renderItem={({ icon, label, link, type }) => (
          <FormField
            containerStyle={styles.row}
            icon={<CircleIcon backgroundColor={LIGHT_BLUE} color={WHITE} name={icon} size={36} />}
            label={translate(label)}
            labelNumberOfLines={4}
            onPress={() => goTo(link)}
            type={type}
          />
        )}
        itemStyle={styles.item}
        scrollEnabled={false}
      />
    </Panel>
  );
};

export const Feedback = withFeedbackLayout(function Feedback(props) {
  const translate = useTranslate();
  return (
    <FeedbackPage>
      <FeedbackHeader icon="announcement" title={translate('feedback.main.headerTitle')} />
      <FeedbackList {...props} />
    </FeedbackPage>
  );
});

const styles = StyleSheet.create({
  panel: { borderRadius: 12, overflow: 'hidden' },
  list: { paddingHorizontal: 0 },
  item: { paddingHorizontal: 0, paddingVertical: 0 },
  row: { minHeight: 68, paddingHorizontal: 16 },
});
