/*
 * Combines an anchor that shows the current selection with an overlay that holds the rows and, in
 * single-choice mode, a field for a new option. The parent owns the selection, and the anchor's
 * text is worked out from `children` and `value` at each render. A chosen row is reported at once,
 * typed text only after a pause. Both end in the same `onChange`, so the order matters: a choice
 * first cancels the pending text.
 */
import { Children, isValidElement, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { isEqual } from '../utils/is-equal';
import { useInteractions } from '../utils/interactions';
import { useDebounced } from '../utils/use-debounced';
import { TvDropdownAnchor } from './tv-dropdown-anchor';
import { getOptionText } from './tv-dropdown-item';
import { NewOption } from './new-option';
import type { NewOptionProps } from './new-option';
import { TvOverlay } from './tv-overlay';
import type { OverlayHandle } from './tv-overlay';
import { TvSelectionList } from './tv-selection-list';

// Rows may have values of any type. The caller knows which type it gets back.
type AnyValue = ReturnType<typeof JSON.parse>;

interface TvDropdownProps {
  /** Rows with `value` and `label`, such as `TvDropdownItem`. */
  children: ReactNode;
  /** In a single-choice dropdown, tapping the selected row reports null. */
  onChange: (value: AnyValue) => void;
  /**
   * Expected to be an array if `multiple` is set; anything else then counts as no selection. The
   * anchor's text compares a single value by content but looks up several with `includes`, so
   * objects must then be the same references as in the rows.
   */
  value?: unknown;
  multiple?: boolean;
  label?: string;
  /** Names the anchor for screen readers when its content isn't clear enough. */
  accessibilityLabel?: string;
  /**
   * Shown in the anchor, whereas `helper` appears above the rows in the open overlay.
   */
  header?: ReactNode;
  left?: ReactNode;
  helper?: ReactNode;
  disabled?: boolean;
  indicatorIconName?: string;
  anchorStyle?: StyleProp<ViewStyle>;
  overlayStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  separation?: number;
  onDismiss?: (closedByHandle: boolean) => void;
  allowNewOption?: boolean;
  /**
   * May override `visible` and `maxLength`, but not `value`, `selected` or `onChangeText`, which
   * are set after it.
   */
  newOptionProps?: Partial<NewOptionProps>;
  maxLength?: number | null;
}

interface RowProps {
  value?: unknown;
  label?: string | null;
}

/**
 * In milliseconds. Three letters typed 100 ms apart give one report, 250 ms after the last.
 */
const FREE_TEXT_QUIET_TIME = 250;
const NOTHING: unknown[] = [];
/**
 * React Native views don't shrink by default, so each nested container has to allow it for a long
 * list to fit a limited height.
 */
const SHRINKING: ViewStyle = { flexShrink: 1 };

/** Includes hidden rows, so that their values still have a text. */
export const getSelectedText = (children: ReactNode, value: unknown, multiple: boolean): string =>
  Children.toArray(children)
    .filter((child): child is ReactElement<RowProps> => isValidElement(child))
    .filter(({ props }) =>
      multiple ? Array.isArray(value) && value.includes(props.value) : value !== undefined && isEqual(props.value, value),
    )
    .map(({ props }) => getOptionText(props))
    .join(', ');

export const TvDropdown = ({
  children,
  onChange,
  value = null,
  multiple = false,
  label = kitText('makeSelection'),
  accessibilityLabel,
  header,
  left,
  helper,
  disabled = false,
  indicatorIconName,
  anchorStyle,
  overlayStyle,
  style,
  separation = 8,
  onDismiss,
  allowNewOption = false,
  newOptionProps,
  maxLength = null,
}: TvDropdownProps) => {
  const [overlay, interactionsRef] = useInteractions<OverlayHandle>();
  const [newOption, setNewOption] = useState('');
  const freeText = useDebounced(onChange, FREE_TEXT_QUIET_TIME);

  const pick = (picked: unknown) => {
    // Text typed just before must not replace the chosen option.
    freeText.cancel();
    // The list's result in either mode comes through here, so a report with `multiple` closes the
    // overlay as well.
    onChange(picked);
    setNewOption('');
    overlay.close?.();
  };
  // The field must follow each keystroke at once; only the report waits.
  const type = (text: string) => {
    setNewOption(text);
    freeText.call(text);
  };
  const values = Array.isArray(value) ? (value as unknown[]) : NOTHING;
  const selection = multiple ? { values, initialValues: values } : { value, initialValue: value };

  return (
    <TvOverlay
      anchorLabel={accessibilityLabel}
      disabled={disabled}
      style={style}
      overlayStyle={overlayStyle}
      separation={separation}
      onDismiss={onDismiss}
      interactionsRef={interactionsRef}
      anchor={
        <TvDropdownAnchor
          left={left}
          indicatorIconName={indicatorIconName}
          containerStyle={anchorStyle}
          label={getSelectedText(children, value, multiple) || label}
        >
          {header}
        </TvDropdownAnchor>
      }
    >
      <View style={SHRINKING}>
        {helper}
        {multiple ? null : (
          <NewOption
            visible={allowNewOption}
            maxLength={maxLength}
            {...newOptionProps}
            value={newOption}
            selected={newOption !== ''}
            onChangeText={type}
          />
        )}
        <View role="menu" style={SHRINKING}>
          <TvSelectionList multiple={multiple} {...selection} onChange={pick} containerStyle={SHRINKING}>
            {children}
          </TvSelectionList>
        </View>
      </View>
    </TvOverlay>
  );
};
