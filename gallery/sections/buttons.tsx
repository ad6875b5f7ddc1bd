/*
 * Renders samples of buttons, icons and badges, mostly by mapping a constant list so that one
 * value serves as key, prop and visible label. The pressable samples, apart from the "sections"
 * button, feed one counter, and the title of the third sample prints it, so a press in any row
 * shows up there.
 */
import { useState } from 'react';
import { TvBadge, TvButton, TvIcon, TvIconButton } from 'kit';
import { VARIANTS } from 'kit/constants';
import { Sample } from '../parts';

/**
 * The const assertion keeps the literal names instead of widening them to string, so the mode prop
 * receives exact values.
 */
const MODES = ['primary', 'accent', 'outlined', 'dashed', 'text'] as const;
const SIZES = ['small', 'medium', 'large', 'spread'] as const;

export const ButtonsSection = () => {
  // A handler writes the count of its own render plus one: a press at 3 re-renders the title as
  // "Pressed 4 times".
  const [count, setCount] = useState(0);
  // The waiting and disabled buttons carry the counting handler too, so a press that got through
  // would change the title.
  return (
    <>
      <Sample title="Modes" row>
        {MODES.map((mode) => (
          <TvButton key={mode} mode={mode} label={mode} onPress={() => setCount(count + 1)} />
        ))}
      </Sample>
      <Sample title="Sizes">
        {SIZES.map((size) => (
          <TvButton key={size} size={size} label={`${size} button`} onPress={() => setCount(count + 1)} />
        ))}
      </Sample>
      <Sample title={`Icon, wait, disabled, capitals. Pressed ${count} times`} row>
        <TvButton label="add photo" iconName="image-multiple" onPress={() => setCount(count + 1)} />
        <TvButton label="saving" loading onPress={() => setCount(count + 1)} />
        <TvButton label="disabled" disabled onPress={() => setCount(count + 1)} />
        <TvButton label="capitals" capitalize={false} mode="outlined" onPress={() => setCount(count + 1)} />
        <TvButton label="sections" mode="outlined" leftChildren={<TvIcon name="star" size={16} />} />
      </Sample>
      <Sample title="Icons" row>
        <TvIcon name="star" />
        <TvIcon name="event" label="Events" size={32} />
        <TvIconButton name="arrow-back" accessibilityLabel="Back" onPress={() => setCount(count + 1)} />
        <TvIconButton name="delete" color="#DD0000" accessibilityLabel="Delete" onPress={() => setCount(count + 1)} />
      </Sample>
      <Sample title="Badges" row>
        {Object.values(VARIANTS).map((variant) => (
          <TvBadge key={variant} variant={variant} label={variant} />
        ))}
        <TvBadge icon="add" />
        <TvBadge size={8} />
        <TvBadge label={12} borderWidth={2} />
      </Sample>
    </>
  );
};
