/*
 * Draws a bordered one-row input that runs typed text through `mask` and then reports it with
 * `fieldName` to `onChangeText`. The text is not stored here: a `value` passes through with the
 * other native properties, and the only state is whether the password is hidden. A password toggle
 * and a caller-defined action can follow the input inside the box, and one message can appear
 * below it. Parents move the focus through `ref`, which exposes just that method, not the native
 * input.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { onGround } from '../library/on-ground';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface TextFieldHandle {
  focus: () => void;
}

/**
 * `onChangeText` and `id` are taken out of the native properties because their types differ here:
 * the callback gets a second argument, and the id may be a list.
 */
export interface TextFieldProps extends Omit<TextInputProps, 'onChangeText' | 'id'> {
  onChangeText?: (text: string, fieldName: string) => void;
  /** Formats the typed text before it is reported. */
  mask?: (text: string) => string;
  fieldName?: string;
  visibilityToggle?: boolean;
  icon?: string;
  iconSize?: number;
  /**
   * An empty name draws no action button, even if there is a handler.
   */
  actionIcon?: string;
  actionIconHandler?: () => void;
  actionDisabled?: boolean;
  disabled?: boolean;
  showRequiredLabel?: boolean;
  isInvalid?: boolean;
  /**
   * Goes into the message below the box and is not passed to the native input.
   */
  name?: string;
  containerStyle?: StyleProp<ViewStyle>;
  id?: string | string[];
  ref?: Ref<TextFieldHandle>;
}

const noAction = () => undefined;
const unchanged = (text: string) => text;

/** A compact bordered input with mask, password toggle, action and messages. */
export const TextField = ({
  onChangeText = noAction,
  mask = unchanged,
  fieldName = '',
  secureTextEntry = false,
  visibilityToggle = false,
  icon,
  iconSize = 20,
  actionIcon = '',
  actionIconHandler,
  actionDisabled = false,
  disabled = false,
  showRequiredLabel = false,
  isInvalid = false,
  name = '',
  style,
  containerStyle,
  id = '',
  ref,
  ...inputProps
}: TextFieldProps) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  // `secureTextEntry` only sets the starting value. After that, the toggle alone changes it.
  const [hidePassword, setHidePassword] = useState(secureTextEntry);
  const input = useRef<TextInput>(null);
  // The empty dependency list is enough, because `input.current` is read at the time of the call.
  // Before the input is mounted, `focus` does nothing.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  const glyph = <Name extends string>(glyphName: Name) => (
    <Icon name={glyphName} size={20} style={{ color: theme.WHITE, opacity: actionDisabled ? 0.5 : 1 }} />
  );
  const slot = [styles.slot, { backgroundColor: theme.NAV }];
  // The required message wins if both flags are set. With neither flag, this is `false` and no
  // text is drawn.
  const message = showRequiredLabel ? `${name} ${translate('global.isRequired')}` : isInvalid && `${translate('global.invalid')} ${name}`;

  // The order of the properties on the input matters: `inputProps` can replace the defaults above
  // it, such as the placeholder colour, but not what follows, so `disabled` decides over a passed
  // `editable`.
  return (
    <View>
      <View
        style={[
          styles.box,
          {
            borderColor: theme.FORM_FIELD_BORDER,
            backgroundColor: disabled ? theme.FORM_FIELD_BACKGROUND_DISABLED : theme.FORM_FIELD_BACKGROUND,
          },
          containerStyle,
        ]}
      >
        {icon ? <Icon name={icon} size={iconSize} style={[styles.icon, { color: theme.FORM_FIELD_ICON }]} /> : null}
        <TextInput
          accessible
          allowFontScaling={false}
          placeholderTextColor={onGround(theme.FORM_FIELD_PLACEHOLDER, theme)}
          underlineColorAndroid="transparent"
          {...inputProps}
          {...getElementIds(id, 'input')}
          editable={!disabled}
          onChangeText={(text) => onChangeText(mask(text), fieldName)}
          ref={input}
          secureTextEntry={hidePassword}
          style={[
            styles.input,
            { fontSize: Math.floor(theme.FONT_MEDIUM_SIZE * theme.FONT_SIZE_SCALE), color: theme.FORM_FIELD_TEXT },
            style,
          ]}
        />
        {secureTextEntry && visibilityToggle ? (
          <TouchableOpacity
            accessibilityRole="button"
            disabled={disabled}
            onPress={() => setHidePassword((hidden) => !hidden)}
            style={slot}
            {...getElementIds(id, 'input', 'toggleVisibility')}
          >
            {glyph(hidePassword ? 'visibility' : 'visibility-off')}
          </TouchableOpacity>
        ) : null}
        {actionIcon ? (
          <TouchableOpacity
            accessibilityRole="button"
            disabled={actionDisabled}
            onPress={actionIconHandler}
            style={slot}
            {...getElementIds(actionIcon, 'action')}
          >
            {glyph(actionIcon)}
          </TouchableOpacity>
        ) : null}
      </View>
      {message ? <AppText style={{ color: theme.FORM_FIELD_ERROR_TEXT }}>{message}</AppText> : null}
    </View>
  );
};

/**
 * The input is 28 high because the box of 30 loses 1 to the border at the top and at the bottom.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', height: 30, borderWidth: 1, borderRadius: 3, overflow: 'hidden' },
  icon: { marginLeft: 6 },
  input: { flex: 1, height: 28, paddingHorizontal: 8, paddingVertical: 0, borderWidth: 0, outlineColor: 'transparent' },
  slot: { width: 36, height: 30, alignItems: 'center', justifyContent: 'center' },
});
