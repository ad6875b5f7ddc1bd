/*
 * Holds the building blocks of the feedback forms: the scrolling page, the header, the comment
 * box, and the row of faces above the star ratings. The inputs report their values through
 * `onFeedback` from the screen props, and the ratings read their start values back from
 * `feedback`. Labels are translated with keys built from the name of the form.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { TvH3, TvIcon } from 'kit';
import { FormField } from 'app/components/inputs/form-field';
import { Rating } from 'app/components/inputs/rating';
import { contentColumn } from 'app/components/library/content-column';
import { Icon } from 'app/components/library/icon';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import type { FeedbackScreenProps } from './with-feedback-layout';

/** The content of a feedback screen. It scrolls as one page, on the darker background of the layout. */
export const FeedbackPage = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
    {children}
  </ScrollView>
);

interface FeedbackHeaderProps {
  icon: string;
  title: string;
  iconStyle?: StyleProp<TextStyle>;
}

export const FeedbackHeader = ({ icon, title, iconStyle }: FeedbackHeaderProps) => (
  <View style={styles.header}>
    <View style={iconStyle}>
      <TvIcon name={icon} size={56} />
    </View>
    <TvH3 style={styles.title}>{title}</TvH3>
  </View>
);

interface CommentBoxProps extends FeedbackScreenProps {
  /** The keys of the form's label and placeholder start with this. */
  form: string;
}

/**
 * The field name `comments` is the key under which `feedbackBody` looks for the text. The growing
 * styles on container, value container and value pass the free height of the box down to the
 * input, so the writing area fills it.
 */
export const CommentBox = ({ form, screenProps }: CommentBoxProps) => {
  const translate = useTranslate();
  const { BACKGROUND } = useAppTheme();
  return (
    <View style={[styles.comments, { backgroundColor: BACKGROUND }]}>
      <FormField
        containerStyle={styles.fill}
        label={translate(`feedback.${form}.commentTitle`)}
        name="comments"
        onChange={screenProps.onFeedback}
        placeholder={translate(`feedback.${form}.commentPlaceholder`)}
        type="multiline"
        valueContainerStyle={styles.fill}
        valueStyle={styles.text}
      />
    </View>
  );
};

/**
 * Ordered from lowest to highest, so the position of a face matches its number of stars. The names
 * are completed to icon names such as `sentiment-neutral`.
 */
const FACES = ['very-dissatisfied', 'dissatisfied', 'neutral', 'satisfied', 'very-satisfied'];

/** Faces for one to five stars, from very dissatisfied to very satisfied. */
export const RatingHeader = ({ labelSpace = false }: { labelSpace?: boolean }) => {
  const { GRAY } = useAppTheme();
  // The optional space has a flex of 1 and the faces have 2. In a row 300 wide, the space takes
  // 100 and the five faces share the other 200, which leaves room above the labels of the ratings.
  return (
    <View style={styles.row}>
      {labelSpace ? <View style={styles.labelSpace} /> : null}
      <View style={styles.faces}>
        {FACES.map((face) => (
          <Icon key={face} color={GRAY} name={`sentiment-${face}`} size={30} />
        ))}
      </View>
    </View>
  );
};

interface RatingsProps extends FeedbackScreenProps {
  form: string;
  /**
   * Each name serves as the key of the answer, the last part of the label's translation key and
   * the React key, so a name may occur once in the list.
   */
  names: readonly string[];
}

/**
 * A rating that was given before is shown again when the form is drawn anew. A missing answer
 * becomes 0, which is below the lowest of the five faces.
 */
export const Ratings = ({ form, names, screenProps: { feedback, onFeedback } }: RatingsProps) => {
  const translate = useTranslate();
  return names.map((name) => (
    <Rating
      containerStyle={styles.rating}
      initialRate={Number(feedback[name] ?? 0)}
      key={name}
      label={translate(`feedback.${form}.starLabels.${name}`)}
      name={name}
      onSelect={onFeedback}
    />
  ));
};

/**
 * The page grows to the full height when its content is short, and the comment box takes up the
 * rest. The minimum heights keep the box usable when the content is taller than the screen and has
 * to scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, ...contentColumn, paddingHorizontal: 12, paddingBottom: 16, gap: 12 },
  header: { alignItems: 'center', gap: 8, paddingTop: 24, paddingBottom: 12 },
  title: { marginBottom: 0 },
  comments: { flexGrow: 1, minHeight: 220, borderRadius: 12, overflow: 'hidden', paddingVertical: 8 },
  fill: { flexGrow: 1 },
  text: { flexGrow: 1, minHeight: 140, textAlignVertical: 'top' },
  row: { flexDirection: 'row', alignItems: 'center' },
  labelSpace: { flex: 1 },
  faces: { flex: 2, flexDirection: 'row', justifyContent: 'space-evenly' },
  rating: { minHeight: 48 },
});
