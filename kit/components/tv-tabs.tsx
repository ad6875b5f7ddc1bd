/*
 * Shows a scrolling strip of tab titles above the content of the selected tab. The selection lives
 * in state: it starts from `forceSelectedIndex` or else `initialTab`, and changes on a press or
 * when the forced index changes. Once the strip has been laid out, a change of selection scrolls
 * its title towards the centre.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { FlatList, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TabTitle, createTabStyles } from './tab-title';

export interface TabTitleRecord {
  /**
   * Identifies the title in the list and in `contents`, so it must be unique among the titles.
   */
  ref: string;
  label: string;
}

interface TvTabsProps<T extends TabTitleRecord> {
  titles: readonly T[];
  contents?: Readonly<Record<string, ReactNode>>;
  /** Shown for every tab instead of `contents`. */
  children?: ReactNode;
  initialTab?: number | string;
  /** Used only to scroll the tab strip; 0 turns scrolling off. */
  titleWidth?: number;
  /**
   * Selects a tab when this value changes. It doesn't lock the choice, so a press still moves to
   * another tab.
   */
  forceSelectedIndex?: number | null;
  onSelection?: (index: number, title: T) => void;
  leftAdornment?: ReactNode;
  rightAdornment?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

const STRIP: ViewStyle = { flexDirection: 'row', alignItems: 'center' };
const LIST: ViewStyle = { flexGrow: 1, flexShrink: 1 };

export const TvTabs = <T extends TabTitleRecord>({
  titles,
  contents,
  children,
  initialTab = 0,
  titleWidth = 90,
  forceSelectedIndex,
  onSelection,
  leftAdornment,
  rightAdornment,
  headerStyle,
  titleContainerStyle,
  titleStyle,
}: TvTabsProps<T>) => {
  const styles = useStyleSheet(useTvThemeMode(), createTabStyles);
  // A `ref` that no title has gives -1 from `findIndex`, which becomes 0, the first tab. A number
  // is used as it is.
  const initialIndex = useMemo(
    () =>
      typeof initialTab === 'number'
        ? initialTab
        : Math.max(
            0,
            titles.findIndex(({ ref }) => ref === initialTab),
          ),
    // Changing the titles later doesn't change the initial tab.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [initialTab],
  );
  const [selected, setSelected] = useState(forceSelectedIndex ?? initialIndex);
  const [forced, setForced] = useState(forceSelectedIndex);
  // Setting state during rendering makes React render again before the old tab is shown. `forced`
  // remembers the last prop: with 2 passed and tab 0 pressed, later renders leave 0 selected until
  // the prop changes. Null or undefined keeps the present selection.
  if (forceSelectedIndex !== forced) {
    setForced(forceSelectedIndex);
    if (forceSelectedIndex !== null && forceSelectedIndex !== undefined) setSelected(forceSelectedIndex);
  }

  const strip = useRef<FlatList<T>>(null);
  const hasLaidOut = useRef(false);
  const scrollTo = useCallback(
    (index: number, animated: boolean) => {
      // `scrollToIndex` throws for an index outside the data. To reach titles not yet rendered it
      // also needs `getItemLayout`, which is left out when the width is 0.
      if (titleWidth === 0 || index < 0 || index >= titles.length) return;
      strip.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
    },
    [titleWidth, titles.length],
  );
  useEffect(() => {
    // The first scroll belongs to `onLayout`, which does it without animation.
    if (!hasLaidOut.current) return undefined;
    const frame = requestAnimationFrame(() => scrollTo(selected, true));
    return () => cancelAnimationFrame(frame);
  }, [scrollTo, selected]);

  const press = (index: number) => {
    setSelected(index);
    const title = titles[index];
    if (title) onSelection?.(index, title);
  };
  const content = children ?? contents?.[titles[selected]?.ref ?? ''];

  return (
    <>
      <View
        style={[STRIP, headerStyle]}
        onLayout={() => {
          if (hasLaidOut.current) return;
          hasLaidOut.current = true;
          scrollTo(selected, false);
        }}
      >
        {leftAdornment}
        <FlatList
          ref={strip}
          role="tablist"
          style={LIST}
          horizontal
          data={titles}
          extraData={selected}
          keyExtractor={({ ref }) => ref}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          getItemLayout={titleWidth === 0 ? undefined : (_data, index) => ({ length: titleWidth, offset: titleWidth * index, index })}
          renderItem={({ item, index }) => (
            <TabTitle
              label={item.label}
              index={index}
              selected={index === selected}
              styles={styles}
              onPress={press}
              containerStyle={titleContainerStyle}
              style={titleStyle}
            />
          )}
        />
        {rightAdornment}
      </View>
      {content}
    </>
  );
};
