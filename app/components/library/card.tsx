/*
 * Draws a box with a centred body and optional areas to its left and right. Card decides whether
 * the box can be pressed and calls the side renderers, while CardBody receives the same props and
 * stacks the title block, texts and children. Parts without content are left out together with
 * their wrappers, so they take up no space.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { isNilOrEmpty } from 'kit/utils/records';
import { AppText } from './app-text';
import type { AppTextSize } from './app-text';
import { Icon } from './icon';
import { ImageLoad } from './image-load';
import { getElementIds } from './test-ids';
import { useAppTheme } from './use-app-theme';

/**
 * The title size selects the subtitle size, for example "big" gives "medium". The keys also limit
 * `titleSize`, so "tiny" and "large" aren't accepted there.
 */
const SUBTITLE_SIZES = { big: 'medium', medium: 'small', huge: 'large', xHuge: 'large', small: 'medium' } as const satisfies Partial<
  Record<AppTextSize, AppTextSize>
>;

export interface CardProps {
  title?: string | number;
  titleSize?: keyof typeof SUBTITLE_SIZES;
  titleDesc?: string;
  subtitle?: string;
  icon?: string;
  iconColor?: string;
  /** Shows the picture, or a grey circle if there is none. */
  renderImage?: boolean;
  /**
   * Ignored unless `renderImage` is set.
   */
  image?: ImageSourcePropType;
  children?: ReactNode;
  /**
   * Called as a plain function during the render of Card. It must not use hooks, because they
   * would belong to Card and run only when this prop is present.
   */
  leftRender?: () => ReactNode;
  rightRender?: () => ReactNode;
  onPress?: () => void;
  /**
   * Dims the card even if there is no `onPress`.
   */
  disabled?: boolean;
  /**
   * Only used for cards with `onPress`. A plain card gets no element ids.
   */
  id?: string | readonly string[];
  style?: StyleProp<ViewStyle>;
  containerTitleStyle?: StyleProp<ViewStyle>;
  titleDescStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
  leftSideStyle?: StyleProp<ViewStyle>;
  rightSideStyle?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
}

const CardBody = (props: CardProps) => {
  const { title = '', titleSize = 'big', titleDesc, subtitle, icon, iconColor, renderImage, image, children } = props;
  const theme = useAppTheme();
  // The title block appears if there is a title, an icon or a requested picture. Children are
  // tested for truthiness, so the number 0 as the only child draws nothing.
  return (
    <View style={[styles.main, props.mainContainerStyle]}>
      {!isNilOrEmpty(title) || icon || renderImage ? (
        <View style={[styles.titles, props.containerTitleStyle]}>
          {icon ? <Icon color={iconColor ?? theme.CARD_ICON} name={icon} size={18} /> : null}
          {renderImage && image ? <ImageLoad resizeMode="contain" source={image} style={[styles.picture, props.imageStyle]} /> : null}
          {renderImage && !image ? <View style={[styles.noPicture, { backgroundColor: theme.LIGHT_GRAY }]} /> : null}
          {isNilOrEmpty(title) ? null : (
            <AppText bold size={titleSize}>
              {title}
            </AppText>
          )}
        </View>
      ) : null}
      {titleDesc ? <AppText style={props.titleDescStyle}>{titleDesc}</AppText> : null}
      {subtitle ? (
        <AppText size={SUBTITLE_SIZES[titleSize]} style={props.subtitleStyle}>
          {subtitle}
        </AppText>
      ) : null}
      {children ? <View style={[styles.children, props.childrenStyle]}>{children}</View> : null}
    </View>
  );
};

/** A card with a title block, texts, content and optionally an area on each side. */
export const Card = memo(function Card(props: CardProps) {
  const { leftRender, rightRender, onPress, disabled = false, id = '', style } = props;
  const { CARD_BACKGROUND } = useAppTheme();
  // The disabled style comes last, so its opacity wins over one in `style`. If the card isn't
  // disabled, the entry is `false`, which React Native ignores.
  const boxStyle = [styles.card, { backgroundColor: CARD_BACKGROUND }, style, disabled && styles.disabled];
  const content = (
    <>
      {leftRender ? <View style={[styles.left, props.leftSideStyle]}>{leftRender()}</View> : null}
      <CardBody {...props} />
      {rightRender ? <View style={[styles.right, props.rightSideStyle]}>{rightRender()}</View> : null}
    </>
  );
  // Adding or removing `onPress` later changes the outer element type. React then mounts the
  // content anew, and state inside the children is lost.
  if (!onPress) return <View style={boxStyle}>{content}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={boxStyle}
      {...getElementIds(id, 'link')}
    >
      {content}
    </TouchableOpacity>
  );
});

/**
 * The body has three shares and each side area one. With both sides, a width of 500 is split into
 * 100, 300 and 100, and with one side the body gets three quarters.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', borderRadius: 8, overflow: 'hidden', boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.2)' },
  disabled: { opacity: 0.75 },
  left: { flex: 1, justifyContent: 'center' },
  right: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  main: { flex: 3, alignItems: 'center', justifyContent: 'center', padding: 8 },
  titles: { alignItems: 'center' },
  picture: { width: 100, height: 70 },
  noPicture: { width: 50, height: 50, borderRadius: 25 },
  children: { alignSelf: 'stretch' },
});
