/*
 * Lets the user collect pictures as a list of URIs. While the list is empty, the whole row is one
 * add button; after that it is a carousel with actions below it. Adding and removing both end in
 * `change`, which updates the local list, the error message and the form together. The row's
 * `value` supplies the list at mount.
 */
import { useRef, useState } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import { capitalize } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { pickImage } from 'app/platform/image-picker';
import { AppText } from '../library/app-text';
import { Carousel } from '../library/carousel';
import type { CarouselHandle } from '../library/carousel';
import { Icon } from '../library/icon';
import { getElementIds } from '../library/test-ids';
import { FormErrorMessage, FormIcon, FormLabel } from './form-parts';
import type { StyledRow, UploadImageFieldConfig } from './form-field.types';

export const FormFieldUploadImage = (row: UploadImageFieldConfig & StyledRow) => {
  const { onChange, multiple = true, required = false, customValidation, disabled = false, name = '', id, styles } = row;
  const translate = useTranslate();
  const [pictures, setPictures] = useState(row.value ?? []);
  const [message, setMessage] = useState<string>();
  // Tells `remove` which picture is in view. It is null while the list is empty, because the
  // carousel isn't mounted then.
  const carousel = useRef<CarouselHandle>(null);
  const addPhoto = translate('global.addPhoto');

  const change = (next: string[]) => {
    setPictures(next);
    // An empty required list gets the standard message without reaching the custom check. `||
    // undefined` turns a `null` or empty answer of that check into no message.
    setMessage(required && next.length === 0 ? translate('validator.required') : customValidation?.(next) || undefined);
    onChange(next);
  };

  const add = async () => {
    const answer = await pickImage({ title: capitalize(addPhoto) });
    // An answer without a URI leaves the list as it is and reports nothing to the form.
    if (answer.uri) change([...pictures, answer.uri]);
  };

  const remove = () => {
    const position = carousel.current?.position ?? 0;
    // Compares positions and not URIs, so a picture that was added twice loses only the copy in
    // view. Position 2 in ['a', 'b', 'c'] leaves ['a', 'b'].
    change(pictures.filter((_, index) => index !== position));
  };

  // Deleting the last picture leads back to this branch, where the message for a required list
  // appears under the label.
  if (pictures.length === 0) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ disabled }}
        disabled={disabled}
        onPress={add}
        style={[styles.container, row.containerStyle]}
        {...getElementIds('formField', 'uploadImage', id ?? name, 'Add')}
      >
        <FormIcon icon="add-a-photo" iconStyle={{ icon: styles.uploadImageIconAdd }} styles={styles} {...definedIcon(row)} />
        <View style={styles.valueContainer}>
          <FormLabel {...row} label={row.label ?? capitalize(addPhoto)} size="big" />
          <FormErrorMessage message={message} styles={styles} />
        </View>
      </TouchableOpacity>
    );
  }

  // With `multiple` off, the add action is left out here, so the user has to delete the picture
  // before choosing another.
  return (
    <View>
      <Carousel
        data={pictures}
        paginationStyle={styles.uploadImagePagination}
        ref={carousel}
        renderItem={({ item: uri }) => <Image resizeMode="cover" source={{ uri }} style={styles.uploadImageItem} />}
      />
      <View style={styles.uploadImageActionsContainer}>
        {multiple ? (
          <TouchableOpacity
            accessibilityRole="button"
            onPress={add}
            style={styles.uploadImageAction}
            {...getElementIds('formField', 'uploadImage', id ?? name, 'Add')}
          >
            <Icon name="add-a-photo" style={styles.uploadImageIconAdd} />
            <AppText style={styles.uploadImageTextAdd} textTransform="upperCase">
              {addPhoto}
            </AppText>
          </TouchableOpacity>
        ) : null}
        <TouchableOpacity
          accessibilityRole="button"
          onPress={remove}
          style={[styles.uploadImageAction, styles.uploadImageActionRight]}
          {...getElementIds('formField', 'uploadImage', id ?? name, 'Delete')}
        >
          <Icon name="delete" style={styles.uploadImageIconDelete} />
          <AppText style={styles.uploadImageTextDelete} textTransform="capitalize">
            {translate('global.deletePhoto')}
          </AppText>
        </TouchableOpacity>
      </View>
    </View>
  );
};

// Overrides the default icon and its style only if the row has its own.
const definedIcon = ({ icon, iconStyle }: UploadImageFieldConfig) => ({
  ...(icon ? { icon } : undefined),
  ...(iconStyle ? { iconStyle } : undefined),
});
