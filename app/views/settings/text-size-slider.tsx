/*
 * Draws the slider for the text size and leaves storage to the parent, which passes in `factor`
 * and is told of changes. A reported value reaches `onChange` only after `toTextSizeFactor` has
 * converted it, while the limits and the step come from the same settings module.
 */
import { SliderField } from 'app/components/inputs/slider';
import type { SliderProps } from 'app/components/inputs/form-field.types';
import { useTranslate } from 'app/i18n/utils-provider';
import { FONT_SIZE_MAX, FONT_SIZE_MIN, FONT_SIZE_STEP, toTextSizeFactor } from 'app/state/settings/text-size';

interface TextSizeSliderProps extends Pick<SliderProps, 'iconLeft' | 'iconRight'> {
  factor: number;
  onChange: (factor: number) => void;
}

export const TextSizeSlider = ({ factor, onChange, ...icons }: TextSizeSliderProps) => {
  const translate = useTranslate();
  return (
    <SliderField
      {...icons}
      label={translate('textSizeSettings.textSize')}
      max={FONT_SIZE_MAX}
      min={FONT_SIZE_MIN}
      onChange={(reported) => onChange(toTextSizeFactor(reported))}
      step={FONT_SIZE_STEP}
      value={factor}
    />
  );
};
