/*
 * Wraps the link type of FormField, so that rows pass only an icon, a text key and an action.
 */
import { FormField } from 'app/components/inputs/form-field';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalize } from 'kit/utils/text';

interface LinkRowProps {
  icon: string;
  /**
   * A translation key, not finished text: LinkRow translates and capitalises it.
   */
  label: TextKey;
  onPress: () => void;
}

/** A row that opens a screen or runs an action. */
export const LinkRow = ({ icon, label, onPress }: LinkRowProps) => {
  const translate = useTranslate();
  return <FormField icon={icon} label={capitalize(translate(label))} onPress={onPress} type="link" />;
};
