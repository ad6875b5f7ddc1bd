/*
 * Draws the two rows of buttons that choose the gallery's section, brightness, width and theme. It
 * keeps no state: the pressed look comes from `view`, and a press hands a new view to `onChange`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { SPRIG_DENS, PROGRAM_KEYS } from 'kit/constants';
import type { GalleryView } from './query';
import { sections } from './sections';

interface ChoiceProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * `aria-pressed` tells assistive technology and tests which choice is active, as the colours alone
 * would not.
 */
const Choice = ({ label, isChosen, onPress }: ChoiceProps) => (
  <Pressable role="button" aria-pressed={isChosen} onPress={onPress} style={[styles.choice, isChosen && styles.chosen]}>
    <TvText style={[styles.label, isChosen && styles.chosenLabel]}>{label}</TvText>
  </Pressable>
);

/**
 * The empty string stands for no programme and gets its own label. The values also serve as React
 * keys, so a name may occur only once.
 */
const THEMES = ['', ...PROGRAM_KEYS, ...Object.keys(SPRIG_DENS)];
/**
 * 0 means the full width, as in the view. `AppFrame` counts 700 and above as a tablet, so 360
 * shows the phone layout and 1024 the tablet layout.
 */
const WIDTHS = [0, 360, 1024];

export interface ControlsProps {
  view: GalleryView;
  onChange: (view: GalleryView) => void;
}

/**
 * Each press copies the whole view and replaces one field, so choosing a section keeps the theme,
 * width and brightness.
 */
export const Controls = ({ view, onChange }: ControlsProps) => (
  <View style={styles.controls}>
    <ScrollView horizontal testID="sections" contentContainerStyle={styles.row}>
      <Choice label="All" isChosen={!view.section} onPress={() => onChange({ ...view, section: '' })} />
      {sections.map(({ name, title }) => (
        <Choice key={name} label={title} isChosen={view.section === name} onPress={() => onChange({ ...view, section: name })} />
      ))}
    </ScrollView>
    <ScrollView horizontal contentContainerStyle={styles.row}>
      <Choice
        label={view.isNight ? 'Night' : 'Day'}
        isChosen={view.isNight}
        onPress={() => onChange({ ...view, isNight: !view.isNight })}
      />
      {WIDTHS.map((width) => (
        <Choice
          key={width}
          label={width ? `${width} px` : 'Full width'}
          isChosen={view.width === width}
          onPress={() => onChange({ ...view, width })}
        />
      ))}
      {THEMES.map((program) => (
        <Choice
          key={program}
          label={program || 'No programme'}
          isChosen={view.program === program}
          onPress={() => onChange({ ...view, program })}
        />
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  controls: { backgroundColor: '#232528', paddingVertical: 4, flexGrow: 0 },
  row: { gap: 6, paddingHorizontal: 12, paddingVertical: 4 },
  choice: { borderRadius: 14, paddingHorizontal: 12, paddingVertical: 6 },
  chosen: { backgroundColor: '#FFFFFF' },
  label: { color: '#FFFFFF', fontSize: 13 },
  chosenLabel: { color: '#232528' },
});
