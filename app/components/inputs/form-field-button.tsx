import { TouchableOpacity, View } from 'react-native';
import { AppText } from '../library/app-text';
import { FormIcon, FormLabel, FormTag } from './form-parts';
import type { ButtonFieldConfig, StyledRow } from './form-field.types';

export const FormFieldButton = (row: ButtonFieldConfig & StyledRow) => {
  const { onPress, note, numberOfLines, titleStyle, noteStyle, containerStyle, children, testId = '', disabled, styles } = row;
  const id = `${testId}-btn`;
  return (
    <TouchableOpacity
      accessibilityLabel={id}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      accessible
      disabled={disabled}
      onPress={onPress}
      style={[styles.btnContainer, containerStyle]}
      testID={id}
    >
      <View style={[styles.line, titleStyle]}>
        {children ?? (
          <>
            <FormIcon {...row} />
            <FormLabel {...row} />
            <FormTag {...row} />
          </>
        )}
      </View>
      {note ? (
        <AppText numberOfLines={numberOfLines} size="small" style={[row.icon && !children ? styles.underIcon : undefined, noteStyle]}>
          {note}
        </AppText>
      ) : null}
    </TouchableOpacity>
  );
};
