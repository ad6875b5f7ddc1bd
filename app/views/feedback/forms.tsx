/*
 * Holds the feedback forms that open from the start page, plus the one for rating the application.
 * The screens keep no state of their own: fields report a value and a name through
 * screenProps.onFeedback, and the wrapper stores the answers and sends them when the user presses
 * the button in the header. The comment box is on all of these forms, because the wrapper refuses
 * to send without a comment.
 */
import { StyleSheet } from 'react-native';
import { RadioGroup } from 'app/components/inputs/radio-group';
import { Rating } from 'app/components/inputs/rating';
import { Panel } from 'app/components/library/panel';
import { toEnglish } from 'app/i18n/formatter';
import { useTranslate } from 'app/i18n/utils-provider';
import { CommentBox, FeedbackHeader, FeedbackPage, RatingHeader, Ratings } from './feedback-parts';
import { withFeedbackLayout } from './with-feedback-layout';

/**
 * The order matters. The wrapper starts the Issue route with the English text of 'user' as its
 * answer, and the radio group preselects the first option, so 'user' has to stay first for the two
 * to agree.
 */
const areas = ['user', 'advancement', 'calendar', 'community', 'logs', 'other'] as const;
/**
 * Label and value start as the same key and part ways in Issue, where one is translated and the
 * other is put into English.
 */
export const issueRadioLabels = areas.map((area) => {
  const key = `feedback.issue.radioLabels.${area}` as const;
  return { label: key, value: key };
});

export const Issue = withFeedbackLayout(function Issue({ screenProps }) {
  const translate = useTranslate();
  // The user reads the label in their own language, while the stored value is English, so the mail
  // reads the same whatever language the user has chosen.
  const options = issueRadioLabels.map(({ label, value }) => ({
    keyName: label,
    label: translate(label),
    value: toEnglish(value),
  }));
  return (
    <FeedbackPage>
      <FeedbackHeader icon="warning" title={translate('feedback.issue.headerTitle')} />
      <Panel style={styles.panel} title={translate('feedback.issue.contentTitle')}>
        <RadioGroup
          defaultValue={options[0]?.value}
          onChange={(issue) => screenProps.onFeedback(issue, 'issue')}
          options={options}
          radioGroupContainerStyle={styles.oneBelowTheOther}
        />
      </Panel>
      <CommentBox form="issue" screenProps={screenProps} />
    </FeedbackPage>
  );
});

/**
 * The three names tell the ratings apart, since onFeedback files an answer under its name and a
 * repeated name would overwrite the earlier one.
 */
export const Accessibility = withFeedbackLayout(function Accessibility({ screenProps }) {
  const translate = useTranslate();
  return (
    <FeedbackPage>
      <FeedbackHeader icon="accessibility" title={translate('feedback.accessibility.headerTitle')} />
      <Panel style={styles.panel} title={translate('feedback.submitYour')}>
        <RatingHeader labelSpace />
        <Ratings form="accessibility" names={['usability', 'interface', 'content']} screenProps={screenProps} />
      </Panel>
      <CommentBox form="accessibility" screenProps={screenProps} />
    </FeedbackPage>
  );
});

export const Feature = withFeedbackLayout(function Feature({ screenProps }) {
  const translate = useTranslate();
  return (
    <FeedbackPage>
      <FeedbackHeader icon="new-releases" title={translate('feedback.feature.headerTitle')} />
      <CommentBox form="feature" screenProps={screenProps} />
    </FeedbackPage>
  );
});

/**
 * The rating is kept under the name 'rate' and read back from there. Until the user has picked
 * one, the answer is missing and the rating starts at 0.
 */
export const Review = withFeedbackLayout(function Review({ screenProps }) {
  const translate = useTranslate();
  return (
    <FeedbackPage>
      <FeedbackHeader icon="phone-android" title={translate('feedback.review.headerTitle')} />
      <Panel style={styles.panel} title={translate('feedback.review.contentTitle')}>
        <RatingHeader />
        <Rating initialRate={Number(screenProps.feedback.rate ?? 0)} name="rate" onSelect={screenProps.onFeedback} />
      </Panel>
      <CommentBox form="review" screenProps={screenProps} />
    </FeedbackPage>
  );
});

export const Safety = withFeedbackLayout(function Safety({ screenProps }) {
  const translate = useTranslate();
  return (
    <FeedbackPage>
      <FeedbackHeader icon="security" title={translate('feedback.safety.headerTitle')} />
      <Panel style={styles.panel} title={translate('feedback.safety.contentTitle')}>
        <Ratings form="safety" names={['level', 'unit', 'leaderTrust']} screenProps={screenProps} />
      </Panel>
      <CommentBox form="safety" screenProps={screenProps} />
    </FeedbackPage>
  );
});

/**
 * Serves the feedback that fits no other kind, so its texts and its form name use 'other' and not
 * the name of the component.
 */
export const More = withFeedbackLayout(function More({ screenProps }) {
  const translate = useTranslate();
  return (
    <FeedbackPage>
      <FeedbackHeader icon="more-horiz" title={translate('feedback.other.headerTitle')} />
      <CommentBox form="other" screenProps={screenProps} />
    </FeedbackPage>
  );
});

const styles = StyleSheet.create({
  panel: { borderRadius: 12, overflow: 'hidden', paddingBottom: 8 },
  oneBelowTheOther: { flexDirection: 'column', gap: 8 },
});
