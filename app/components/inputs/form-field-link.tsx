import { TouchableOpacity, View } from 'react-native';
import { Icon } from '../library/icon';
import { getElementIds } from '../library/test-ids';
import { FormIcon, FormLabel, FormTag } from './form-parts';
import type { LinkFieldConfig, StyledRow } from './form-field.types';

const NO_QUERY = {};

export const FormFieldLink = (row: LinkFieldConfig & StyledRow) => {
  const { onPress, link = '', query = NO_QUERY, linkLabel, hideRightArrow, disabled, children, styles } = row;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      accessible
      disabled={disabled}
      onPress={() => onPress(link, query)}
      {...getElementIds(row.id ?? row.label ?? '', 'link')}
    >
      <View style={[styles.container, row.containerStyle]}>
        {children ?? (
          <>
            <FormIcon {...row} />
            <FormLabel {...row} />
            <FormTag {...row} />
          </>
        )}
        {linkLabel ? (
          <View>
            <FormLabel label={linkLabel} labelStyle={row.rightLabelStyle} styles={styles} />
          </View>
        ) : hideRightArrow || disabled ? null : (
          <View style={[styles.rightAction, row.rightActionStyle]}>
            <Icon name="navigate-next" style={styles.rightActionIcon} />
          </View>
        )}
      </View>
    </TouchableOpacity>
  );
};
