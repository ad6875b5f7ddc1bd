import { useState } from 'react';
import { Pressable } from 'react-native';
import { PopupWindow } from 'kit/components/popup-window';
import { Icon } from '../library/icon';
import { useTranslate } from 'app/i18n/utils-provider';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';
import { AddToFavoriteModal } from './add-to-favorite-modal';

export interface SaveToFavoritesProps {
  favorite?: boolean;
  onPress?: () => void;
  /** Takes the colours of this programme's header. */
  programCode?: string;
  /** Readable on a header with a colour of its own. */
  color?: string;
  name: string;
  /** The title of the advancement's kind. */
  advancement: string;
}

const doNothing = () => undefined;

/** The bookmark in a detail screen's header. Whoever marks something is told what that does. */
export const SaveToFavorites = ({
  favorite = false,
  onPress = doNothing,
  programCode,
  color: ownColor,
  name,
  advancement,
}: SaveToFavoritesProps) => {
  const { FAVORITE, TEXT_NEGATIVE, PROGRAM_TEXT_NEGATIVE } = useAppTheme(true, programCode);
  const translate = useTranslate();
  const [isHintOpen, setIsHintOpen] = useState(false);
  const closeHint = () => setIsHintOpen(false);
  const color = ownColor ?? (favorite ? FAVORITE : programCode ? PROGRAM_TEXT_NEGATIVE : TEXT_NEGATIVE);
  const press = () => {
    setIsHintOpen(!favorite);
    onPress();
  };
  return (
    <>
      <Pressable
        accessibilityLabel={translate('filters.filter.favorites')}
        accessibilityRole="button"
        aria-pressed={favorite}
        hitSlop={10}
        onPress={press}
        {...getElementIds(favorite ? 'removeFromFavorites' : 'saveToFavorites')}
      >
        <Icon name={favorite ? 'bookmark' : 'bookmark-border'} size={24} style={{ color }} />
      </Pressable>
      <PopupWindow
        accessibilityLabel={translate('favorites.title', { name })}
        animationType="fade"
        onRequestClose={closeHint}
        visible={isHintOpen}
      >
        <AddToFavoriteModal advancement={advancement} name={name} onClose={closeHint} />
      </PopupWindow>
    </>
  );
};
