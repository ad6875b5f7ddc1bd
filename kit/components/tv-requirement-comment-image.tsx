/*
 * Shows a photo as a thumbnail that opens a larger view when pressed, with a badge to delete it
 * while it is editable. One state, isOpen, drives the modal, the popup focus and the press shield
 * together. A pending photo shows a loader instead and can be neither opened nor deleted.
 */
import { useCallback, useRef, useState } from 'react';
import { Image, Pressable, View } from 'react-native';
import { kitText } from '../texts';
import { usePopupFocus } from '../utils/use-popup-focus';
import { usePressShield } from './press-shield';
import { TouchArea } from './touch-area';
import { TvIcon } from './tv-icon';
import { TvLoaderIndicator } from './tv-loader-indicator';
import { TvModal, TvPortal } from './material';
import type { RequirementStyles } from './requirement-styles';

interface TvRequirementCommentImageProps {
  /**
   * Takes no arguments, so the caller binds whatever identifies the photo.
   */
  onDeletePhoto: () => void;
  imagePreviewUri?: string | null;
  imageUri?: string | null;
  editable?: boolean;
  pending?: boolean;
  styles: RequirementStyles;
}

export const TvRequirementCommentImage = ({
  onDeletePhoto,
  imagePreviewUri = null,
  imageUri = null,
  editable = false,
  pending = false,
  styles,
}: TvRequirementCommentImageProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const viewer = useRef<View>(null);
  // Memoized so that usePopupFocus gets the same function on each render.
  const close = useCallback(() => setIsOpen(false), []);
  usePopupFocus(isOpen, viewer, close);
  usePressShield(isOpen);
  // This return must stay below the hooks, because React needs the same hooks in the same order
  // when pending changes.
  if (pending) {
    return (
      <View style={styles.thumbnail}>
        <View style={styles.thumbnailPending} accessibilityLabel={kitText('photoPending')}>
          <TvLoaderIndicator containerStyle={styles.thumbnailLoader} />
        </View>
      </View>
    );
  }
  // The thumbnail loads the preview address and the viewer the full one. A null address becomes
  // undefined, because the image source has no place for null.
  return (
    <View style={styles.thumbnail}>
      <Pressable onPress={() => setIsOpen(true)} accessibilityRole="button" accessibilityLabel={kitText('openPhoto')}>
        <Image source={{ uri: imagePreviewUri ?? undefined }} style={styles.thumbnailImage} resizeMode="cover" />
      </Pressable>
      {editable ? (
        <Pressable
          onPress={onDeletePhoto}
          style={styles.deleteBadge}
          hitSlop={16}
          accessibilityRole="button"
          accessibilityLabel={kitText('removePhoto')}
        >
          <TvIcon name="close" size={14} color="#FFFFFF" />
          <TouchArea by={16} />
        </Pressable>
      ) : null}
      <TvPortal>
        <TvModal visible={isOpen} onDismiss={close} contentContainerStyle={styles.viewer}>
          <View ref={viewer} tabIndex={-1} style={styles.viewer}>
            <Pressable onPress={close} style={styles.viewer} accessibilityRole="button" accessibilityLabel={kitText('closePhoto')}>
              <Image source={{ uri: imageUri ?? undefined }} style={styles.viewerImage} resizeMode="contain" />
            </Pressable>
          </View>
        </TvModal>
      </TvPortal>
    </View>
  );
};
