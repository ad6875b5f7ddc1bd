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
  /** Uses the header colours of this programme. */
  programCode?: string;
  /** For headers with their own colour: a colour that is readable on them. */
  color?: string;
  name: string;
  /** The name of the advancement's kind, such as "rank". */
  advancement: string;
}

const doNothing = () => undefined;

/** The bookmark in the header of a detail screen. Adding a bookmark opens a hint that explains it. */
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
