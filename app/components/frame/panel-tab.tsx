/*
 * Shows a horizontal list of tab titles and, below it, the content of the selected one. The
 * selected index is state here; it starts from the props, changes on a press, and follows the
 * parent when the forced index changes. A change of selection redraws the titles and, if they have
 * a fixed width, scrolls the selected one to the middle. The content comes from the children or is
 * looked up by the key of the selected tab.
 */
import { useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { FlatList, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { List } from '../library/list';
import { useAppTheme } from '../library/use-app-theme';

export interface TabRecord {
  label: string;
  /** Key of the tab's content. */
  ref: string;
}

interface TitleStyles {
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleContainerSelectedStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleSelectedStyle?: StyleProp<TextStyle>;
}

export interface PanelTabProps extends TitleStyles {
  titles: TabRecord[];
  /** An index, or the key of a tab. */
  initialTab?: number | string;
  /**
   * Moves the selection only when its value changes. With 1 forced, a press on tab 2 still selects
   * 2, and passing 1 again doesn't bring the selection back.
   */
  forceSelectedIndex?: number;
  /**
   * Called on a press only, also when the tab is already selected; not for the initial or a forced
   * selection.
   */
  onSelection?: (index: number, tab: TabRecord) => void;
  /**
   * Content by tab key. It's ignored when there are children.
   */
  contents?: Record<string, ReactNode>;
  children?: ReactNode;
  /** A fixed width for all titles. It lets the selected title scroll to the middle. */
  titleWidth?: number;
  /**
   * Overrides the theme's night mode for the title colour; left out, the theme decides.
   */
  nightMode?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  tabsListContainerStyle?: StyleProp<ViewStyle>;
}

interface TabTitleProps extends TitleStyles {
  label: string;
  index: number;
  onPress: (index: number) => void;
  selected?: boolean;
  icon?: string;
  color: string;
}

/**
 * The remaining props are the four title styles. They come after the built-in ones, and the
 * selected variants last, so a caller's style wins.
 */
export const TabTitle = ({ label, index, onPress, selected = false, icon = '', color, ...own }: TabTitleProps) => {
  const { TEXT } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      aria-selected={selected}
      onPress={() => onPress(index)}
      style={[
        styles.title,
        selected ? { borderBottomWidth: 4, borderBottomColor: color } : styles.titleIdle,
        own.titleContainerStyle,
        selected && own.titleContainerSelectedStyle,
      ]}
    >
      {icon ? <Icon name={icon} size={18} style={{ color: selected ? color : TEXT, marginBottom: 8 }} /> : null}
      <AppText bold={selected} style={[selected && { color }, own.titleStyle, selected && own.titleSelectedStyle]}>
        {label}
      </AppText>
    </TouchableOpacity>
  );
};

/**
 * One shared object as the default, so no new one is made for each render.
 */
const NO_CONTENTS: Record<string, ReactNode> = {};

/**
 * A number is used as it stands. A string may match a key or a label, and the first match wins:
 * for the keys 'a' and 'b', 'b' gives 1. An unknown string gives -1 from findIndex, which is
 * raised to 0, the first tab.
 */
const startIndex = (titles: TabRecord[], tab: number | string): number =>
  typeof tab === 'number'
    ? tab
    : Math.max(
        0,
        titles.findIndex(({ label, ref }) => ref === tab || label === tab),
      );

/** A row of tab titles above the content of the selected tab. */
export const PanelTab = ({
  titles,
  initialTab = 0,
  forceSelectedIndex,
  onSelection,
  contents = NO_CONTENTS,
  children,
  titleWidth,
  nightMode,
  headerStyle,
  tabsListContainerStyle,
  ...titleStyles
}: PanelTabProps) => {
  const theme = useAppTheme();
  const { BACKGROUND, WHITE, PRIMARY } = theme;
  // Both props are read on the first render only for this value, and a forced index goes before
  // the initial tab.
  const [selected, setSelected] = useState(() => forceSelectedIndex ?? startIndex(titles, initialTab));
  const [forced, setForced] = useState(forceSelectedIndex);
  // Setting state while rendering makes React render again at once, before the old selection is
  // shown. The comparison with the stored value ends this after one extra pass; without it the
  // component would render forever. Going back to undefined is stored but leaves the selection
  // alone.
  if (forced !== forceSelectedIndex) {
    setForced(forceSelectedIndex);
    if (forceSelectedIndex !== undefined) setSelected(forceSelectedIndex);
  }

  const strip = useRef<FlatList>(null);
  // Does nothing without a fixed width, because the list can only work out the place of a title
  // that isn't drawn yet from getItemLayout: at a width of 100, title 3 starts at 300. The range
  // check matters since scrollToIndex throws for an index outside the list. Also runs when the
  // header is laid out, as its width decides where the middle is.
  const centre = () => {
    if (!titleWidth || selected < 0 || selected >= titles.length) return;
    strip.current?.scrollToIndex({ index: selected, viewPosition: 0.5 });
  };
  // Scrolls in the next frame. A newer selection or an unmount cancels the waiting frame, so only
  // the latest selection is scrolled to.
  useEffect(() => {
    const frame = requestAnimationFrame(centre);
    return () => cancelAnimationFrame(frame);
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [selected]);

  // The parent hears of the press before the state is set here.
  const press = (index: number) => {
    const tab = titles[index];
    if (tab) onSelection?.(index, tab);
    setSelected(index);
  };

  // Children win unless they are null or undefined. The optional access keeps an index without a
  // title from throwing.
  const content = children ?? contents[titles[selected]?.ref ?? ''];
  return (
    <View>
      <View onLayout={centre} style={[styles.header, { backgroundColor: BACKGROUND }, headerStyle]}>
        <List
          data={titles}
          extraData={selected}
          horizontal
          itemStyle={[styles.item, titleWidth ? { width: titleWidth } : undefined]}
          listProps={{
            ...({ ref: strip } as object),
            showsHorizontalScrollIndicator: false,
            ItemSeparatorComponent: undefined,
            getItemLayout: titleWidth
              ? (_data: unknown, index: number) => ({ length: titleWidth, offset: titleWidth * index, index })
              : undefined,
          }}
          renderItem={({ label }: TabRecord, index: number) => (
            <TabTitle
              color={(nightMode ?? theme.nightMode) ? WHITE : PRIMARY}
              index={index}
              label={label}
              onPress={press}
              selected={index === selected}
              {...titleStyles}
            />
          )}
          style={tabsListContainerStyle}
          type="white"
        />
      </View>
      {content ? <View>{content}</View> : null}
    </View>
  );
};

/**
 * The idle border is transparent rather than absent, so an unselected title still reserves 2 of
 * the 4 units that the selected border takes.
 */
const styles = StyleSheet.create({
  header: { minHeight: 20 },
  item: { marginHorizontal: 0, paddingVertical: 0 },
  title: { alignItems: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 10, width: '100%' },
  titleIdle: { borderBottomWidth: 2, borderBottomColor: 'transparent' },
});
