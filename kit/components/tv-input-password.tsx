/*
 * Adds to the text field a button that shows or hides what is typed. `secureTextEntry` is set
 * after the caller's props and follows the button alone, while the capitalization and correction
 * settings can be replaced.
 */
import { memo, useState } from 'react';
import { kitText } from '../texts';
import { TvIconButton } from './tv-icon-button';
import { TvInputText } from './tv-input-text';
import type { TvInputTextProps } from './tv-input-text';

export interface TvInputPasswordProps extends TvInputTextProps {
  /**
   * Without the icon the text stays hidden, as nothing else reveals it.
   */
  showVisibilityIcon?: boolean;
}

/** Aligns the icon, without its round background, with the icons of other fields. */
const IN_LINE = { marginHorizontal: -6.4 };

export const TvInputPassword = memo(function TvInputPassword({ showVisibilityIcon = true, rightChildren, ...props }: TvInputPasswordProps) {
  // Local to this field, so a newly mounted one starts hidden.
  const [isRevealed, setIsRevealed] = useState(false);
  return (
    <TvInputText
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      secureTextEntry={!isRevealed}
      rightChildren={
        showVisibilityIcon ? (
          <>
            {rightChildren}
            <TvIconButton
              name={isRevealed ? 'visibility-off' : 'visibility'}
              accessibilityLabel={isRevealed ? kitText('hidePassword') : kitText('showPassword')}
              onPress={() => setIsRevealed(!isRevealed)}
              style={IN_LINE}
            />
          </>
        ) : (
          rightChildren
        )
      }
    />
  );
});
