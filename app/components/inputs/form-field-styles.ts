/*
 * Turns the app theme and a few row flags into the styles that the rows draw with. The row
 * containers build on one base for padding and borders, and the inputs on another, so a change to
 * a base reaches the styles made from it. Sizes that follow the user's text scale go through one
 * helper. The values are computed when the function runs, so a new theme or flag takes effect only
 * after another call; `FormField` makes that call and hands the result to its row.
 */
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';
import { getAppTheme } from 'app/utils/theme/get-app-theme';
import { onGround } from '../library/on-ground';

/**
 * Used for the icon's font size and for the indent of `underIcon`, which must change together.
 * With a horizontal padding of 16, content below the icon starts at 20 + 16 = 36, in line with the
 * label beside the icon.
 */
const ICON_SIZE = 20;

/**
 * A flag that is left out counts as false, and so does the whole object.
 */
export interface RowFlags {
  underline?: boolean;
  overline?: boolean;
  /**
   * Only dims the row, to 0.6 or to 0.5 for `btnContainer`. Blocking input is up to the row's own
   * controls.
   */
  disabled?: boolean;
}

/** The styles that all rows of a form share, so that different kinds of rows are aligned. */
export const formFieldStyles = ({ underline = false, overline = false, disabled = false }: RowFlags = {}, theme = getAppTheme()) => {
  // Stays a plain colour outside the style sheet, because `placeholderTextColor` of a `TextInput`
  // takes a colour and not a style.
  const placeholder = onGround(theme.FORM_FIELD_PLACEHOLDER, theme);
  // Rounds down, so that sizes stay whole numbers: with a scale of 1.25, 68 becomes 85 and 14
  // becomes 17, not 17.5.
  const scaled = (size: number) => Math.floor(theme.FONT_SIZE_SCALE * size);
  // The base of the row containers. They spread it first, so keys that follow replace its values,
  // as `fieldContainer` does with the horizontal padding. The border widths are written out as 0
  // when a flag is off, so a row with only `underline` has 1 below and 0 above.
  const row: ViewStyle = {
    paddingHorizontal: theme.PADDING_HORIZONTAL,
    borderColor: theme.FORM_FIELD_BORDER,
    borderBottomWidth: underline ? 1 : 0,
    borderTopWidth: overline ? 1 : 0,
  };
  // Removes an input's own border, padding and visible focus outline, so that its text starts at
  // the same edge as the label above it.
  const input = { color: theme.FORM_FIELD_TEXT, borderWidth: 0, padding: 0, outlineColor: 'transparent' } as const;
  // The phone inputs share this and differ only in width. `as const` keeps 'center' a literal
  // type; a plain string wouldn't fit `textAlign`.
  const phonePart = { ...input, fontSize: scaled(theme.FONT_LARGE_SIZE), height: 24, textAlign: 'center' } as const;

  // List widths come from the theme's screen size: a screen 400 wide gives 400 * 0.8 = 320, and
  // one 800 wide gives 640, which `maxWidth` cuts to 520. The basis of `addressValueContainer`
  // grows with the text scale, so fewer parts share a line when text is large. `fieldContainer`
  // stops at 0, since a theme padding of 10 would otherwise give -6. `minWidth: 0` in
  // `valueZipCode` lets both inputs shrink to fit side by side. `readOnly` must come after
  // `container` in a style array, so that its 0.8 replaces the 0.6 of a disabled row.
  return {
    placeholder,
    ...StyleSheet.create({
      container: {
        ...row,
        flexDirection: 'row',
        flexWrap: 'nowrap',
        alignItems: 'center',
        minHeight: 60,
        opacity: disabled ? 0.6 : 1,
      },
      // Read-only text must stay readable.
      readOnly: { opacity: 0.8 },
      containerMultiline: { ...row, flexDirection: 'column', minHeight: 60, opacity: disabled ? 0.6 : 1 },
      btnContainer: {
        ...row,
        height: 60,
        alignItems: 'flex-start',
        justifyContent: 'center',
        opacity: disabled ? 0.5 : 1,
      },

      // The kit's fields already have a padding of 16. Subtracting it aligns their labels with those of the other rows.
      fieldContainer: { ...row, paddingHorizontal: Math.max(0, theme.PADDING_HORIZONTAL - 16), paddingVertical: 4 },

      iconContainer: { marginRight: theme.PADDING_HORIZONTAL, alignItems: 'center', justifyContent: 'center' },
      icon: { color: theme.FORM_FIELD_TEXT, fontSize: ICON_SIZE },
      underIcon: { marginLeft: ICON_SIZE + theme.PADDING_HORIZONTAL },
      // A check box or radio button on the left takes the place of the icon.
      leftCheckBox: { marginLeft: -15, marginRight: theme.PADDING_HORIZONTAL - 15 },
      leftRadio: { marginLeft: -6, marginRight: theme.PADDING_HORIZONTAL - 6 },
      labelTouch: { flex: 1, flexDirection: 'row', alignSelf: 'stretch', alignItems: 'center' },
      labelContainer: { flex: 1 },
      labelWithSubLabel: { paddingVertical: 8 },
      labelContainerSmall: { flexDirection: 'column' },
      label: { fontSize: scaled(theme.FONT_LARGE_SIZE), color: theme.FORM_FIELD_TEXT },
      labelBold: { fontSize: scaled(theme.FONT_LARGE_SIZE), color: theme.FORM_FIELD_TEXT, fontWeight: 'bold' },
      labelSmall: { fontSize: scaled(theme.FONT_MEDIUM_SIZE), color: theme.FORM_FIELD_TEXT, fontWeight: 'bold' },
      subLabel: { fontSize: theme.FONT_MEDIUM_SIZE, color: theme.FORM_FIELD_TEXT },
      labelMultiline: { fontSize: 11, fontWeight: 'bold', color: theme.FORM_FIELD_TEXT, marginTop: 12 },
      errorMessage: {
        backgroundColor: theme.FORM_FIELD_ERROR_BACKGROUND,
        color: theme.FORM_FIELD_ERROR_TEXT,
        fontSize: theme.FONT_MEDIUM_SIZE,
        textAlign: 'left',
      },

      value: { ...input, fontSize: scaled(theme.FONT_LARGE_SIZE), minHeight: 28 },
      // By day, the colour alone hardly distinguishes a placeholder from an answer.
      emptyValue: { fontStyle: 'italic' },
      valueZipCode: { ...input, fontSize: scaled(theme.FONT_LARGE_SIZE), minHeight: 28, flex: 1, minWidth: 0 },
      valuePhone: phonePart,
      valuePhoneArea: { minWidth: 36, width: scaled(40) },
      valuePhonePrefix: { minWidth: 36, width: scaled(48) },
      valuePhoneNumber: { minWidth: 48, width: scaled(60) },
      valuePhoneExt: { minWidth: 36, width: scaled(48) },
      valuePhoneSeparator: { fontSize: theme.FONT_LARGE_SIZE, color: theme.FORM_FIELD_TEXT, paddingHorizontal: 2 },
      areaCodeContainer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', maxWidth: '100%' },
      pickerContainer: { width: 125, height: 24 },
      phoneContainer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: 28 },
      valueMultiline: {
        ...input,
        fontSize: scaled(theme.FONT_MEDIUM_SIZE),
        fontStyle: 'italic',
        textAlignVertical: 'top',
        height: 100,
      },
      valueMultilineContainer: { paddingVertical: 8 },

      valueContainer: { flex: 1, flexDirection: 'column', justifyContent: 'center', paddingVertical: 8 },
      // With large text, parts that don't fit move to the next line.
      addressContainer: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
      addressValueContainer: { flexGrow: 1, flexBasis: scaled(68), paddingVertical: 8, marginRight: 8 },
      zipContainer: { flexDirection: 'row', alignItems: 'center' },
      line: { flexDirection: 'row', alignItems: 'center' },
      hyphen: { marginHorizontal: 8, color: theme.FORM_FIELD_TEXT },

      rightAction: { width: 50, alignItems: 'flex-end', justifyContent: 'center' },
      rightActionIcon: { fontSize: 24, textAlign: 'center', color: theme.FORM_FIELD_TEXT },
      tagContainer: {
        minWidth: 35,
        height: 20,
        borderRadius: 15,
        paddingHorizontal: 6,
        marginLeft: 8,
        backgroundColor: theme.PRIMARY,
        alignItems: 'center',
        justifyContent: 'center',
      },
      tagLabel: { fontWeight: 'bold', color: theme.TEXT_NEGATIVE },

      selectPlaceholder: { color: placeholder, fontSize: theme.FONT_MEDIUM_SIZE },
      listContainerStyle: {
        width: theme.SCREEN_WIDTH * 0.8,
        maxWidth: 520,
        maxHeight: theme.SCREEN_HEIGHT * 0.7,
        borderRadius: 8,
        overflow: 'hidden',
        backgroundColor: theme.FORM_FIELD_BACKGROUND,
      },
      listTitleStyle: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8, fontWeight: 'bold', color: theme.FORM_FIELD_TEXT },
      optionTextStyle: { fontSize: theme.FONT_BIG_SIZE, color: theme.FORM_FIELD_TEXT },
      selectedOptionTextStyle: { fontSize: theme.FONT_BIG_SIZE, color: onGround(theme.LIGHT_BLUE, theme), fontWeight: 'bold' },
      cancelContainerStyle: { width: theme.SCREEN_WIDTH * 0.8, maxWidth: 520, marginTop: 12 },
      cancelButtonStyle: {
        minHeight: 48,
        borderRadius: 8,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: theme.FORM_FIELD_BACKGROUND,
      },
      cancelButtonTextStyle: { fontSize: theme.FONT_BIG_SIZE, fontWeight: 'bold', color: onGround(theme.ERROR, theme) },
      overlayStyle: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000A6' },

      uploadImageItem: { width: theme.SCREEN_WIDTH, aspectRatio: 1.77 },
      uploadImagePagination: { position: 'absolute', bottom: 0, left: 0, right: 0 },
      uploadImageIconAdd: { color: theme.LIGHT_BLUE, fontSize: 20 },
      uploadImageIconDelete: { color: theme.FORM_FIELD_ERROR_TEXT, fontSize: 20 },
      uploadImageActionsContainer: {
        flexDirection: 'row',
        justifyContent: 'space-between',
        paddingHorizontal: theme.PADDING_HORIZONTAL,
      },
      uploadImageAction: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
      uploadImageActionRight: { marginLeft: 'auto' },
      uploadImageTextAdd: { color: onGround(theme.LIGHT_BLUE, theme), marginLeft: 8 },
      uploadImageTextDelete: { color: theme.FORM_FIELD_ERROR_TEXT, marginLeft: 8 },
    }),
  };
};

/**
 * Derived from the function, so a style added or removed there changes this type too, and rows
 * that use a missing style no longer compile.
 */
export type FormFieldStyles = ReturnType<typeof formFieldStyles>;
