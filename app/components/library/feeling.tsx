/*
 * Shows the feelings as a horizontal list of pictures, of which at most one is selected. A press
 * puts the name into local state, which highlights its picture and dims the others, and reports it
 * through `onChange`.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { feelingPictures } from '../pictures/feeling';
import { AppText } from './app-text';
import { ImageLoad } from './image-load';
import { List } from './list';
import { Panel } from './panel';

/**
 * Each name is also the key of its picture and the last part of its translation key, so a new
 * feeling needs both.
 */
const FEELINGS = ['achiever', 'healthy', 'proud', 'tired', 'teamEffort', 'explorer', 'afraid', 'inShape', 'ouch'] as const;
export type FeelingName = (typeof FEELINGS)[number];

export interface FeelingProps {
  onChange: (feeling: FeelingName) => void;
  /**
   * Only sets the initial choice; a later change of this prop does not move the selection. A text
   * that matches no feeling leaves all of them unselected.
   */
  selected?: string;
}

/** Asks how it went, with nine feelings to choose from. The user can change the choice, but not clear it. */
export const Feeling = ({ onChange, selected = '' }: FeelingProps) => {
  const translate = useTranslate();
  const [value, setValue] = useState(selected);
  // `value` has to be among the dependencies, because the function compares each name with it; a
  // stale copy would keep the old picture highlighted.
  const renderFeeling = useCallback(
    (name: FeelingName) => (
      <TouchableOpacity
        accessibilityRole="radio"
        aria-checked={name === value}
        onPress={() => {
          // Pressing the selected feeling again keeps it and still calls `onChange`.
          setValue(name);
          onChange(name);
        }}
        style={styles.feeling}
      >
        <ImageLoad resizeMode="contain" source={feelingPictures[name]} style={[styles.picture, { opacity: name === value ? 1 : 0.55 }]} />
        <AppText bold style={styles.label} textTransform="capitalize">
          {translate(`feeling.${name}`)}
        </AppText>
      </TouchableOpacity>
    ),
    [onChange, translate, value],
  );
  return (
    <Panel childrenStyle={styles.flush} style={styles.flush} title={translate('feeling.title')}>
      <List data={FEELINGS} horizontal itemStyle={styles.item} renderItem={renderFeeling} />
    </Panel>
  );
};

const styles = StyleSheet.create({
  flush: { paddingBottom: 0, paddingHorizontal: 0 },
  item: { marginHorizontal: 12 },
  feeling: { height: 65, alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: 44, height: 44 },
  label: { fontSize: 12, textAlign: 'center' },
});
