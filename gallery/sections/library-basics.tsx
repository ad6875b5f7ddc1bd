/*
 * Shows the application's basic components inside AppFrame: text sizes, button colours and states,
 * icons, pictures, accordions, a selector and contact buttons. The long rows are mapped from
 * constant lists, and the rest is written out with fixed props. Only the check box and the
 * programme selector keep state, which flows back into them as props; the button handlers do
 * nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { en } from 'app/i18n/en';
import { Accordion } from 'app/components/library/accordion';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import type { ButtonColor } from 'app/components/library/button';
import { CheckBox } from 'app/components/inputs/check-box';
import { CircleIcon } from 'app/components/library/circle-icon';
import { CircleImage } from 'app/components/library/circle-image';
import { Communication } from 'app/components/library/communication';
import { Difficulty } from 'app/components/library/difficulty';
import { DropDownSelector } from 'app/components/inputs/drop-down-selector';
import { generalImages } from 'app/components/library/general-images';
import { Icon } from 'app/components/library/icon';
import { ImageLoad } from 'app/components/library/image-load';
import { Spinner } from 'app/components/library/spinner';
import { AppFrame } from '../app-frame';
import { Sample } from '../parts';

/**
 * Each size is also printed in its own line of text, so a sample can be matched to its name on the
 * page.
 */
const SIZES = ['tiny', 'small', 'medium', 'large', 'big', 'huge', 'xHuge'] as const;
/**
 * The ButtonColor type makes a misspelt or removed colour a compile error, but a colour newly
 * added to the type is not reported and has to be added here by hand. Entries serve as keys as
 * well, so none may repeat.
 */
const COLORS: ButtonColor[] = [
  'darkGray',
  'lightGray',
  'white',
  'whiteRed',
  'whiteLightBlue',
  'red',
  'green',
  'blue',
  'tan',
  'program',
  'clear',
  'clearLightBlue',
  'clearProgram',
  'transparent',
  'borderWhite',
  'whiteBorder',
  'borderGray',
  'borderLightGray',
  'borderGreen',
  'borderBlue',
  'borderRed',
  'borderProgram',
  'advancementPanel',
  'advancementPanelSecondary',
  'filter',
  'filterSelected',
  'filterResults',
  'custom',
];
/**
 * Gives the buttons a handler without any effect.
 */
const noAction = () => undefined;

/**
 * The colour buttons turn uppercase off so that a label reads exactly as the colour value is
 * spelled, for example whiteLightBlue.
 */
export const LibraryBasicsSection = () => {
  // Drives the first check box, which reports changes through setChecked. The second is disabled
  // with a fixed value and no handler, so it does not follow this state.
  const [checked, setChecked] = useState(true);
  // Holds the translated text, not the key: choosing 'program.ascenda' looks that key up in the
  // English texts and stores the result as the label. Item names must therefore be keys of that
  // table, or the label would become undefined.
  const [program, setProgram] = useState('');
  // One picture address uses the reserved .invalid domain, which never resolves, so the round
  // image is seen when its picture cannot load. The spinner sits in a box of 60 by 60 that gives
  // it a definite area. The two accordions differ on purpose in their props: one is passed
  // collapsed as false with an icon, the other leaves collapsed out and has a number in its
  // header.
  return (
    <AppFrame>
      <Sample title="Text">
        {SIZES.map((size) => (
          <AppText key={size} size={size}>{`${size}: every trail starts at the door`}</AppText>
        ))}
      </Sample>
      <Sample row title="Buttons">
        {COLORS.map((color) => (
          <Button color={color} key={color} label={color} onPress={noAction} uppercase={false} />
        ))}
      </Sample>
      <Sample row title="Button states">
        <Button color="red" icon="save" label="save" onPress={noAction} />
        <Button color="blue" iconRight="navigate-next" label="next" newBorderRadius onPress={noAction} size="big" />
        <Button color="green" disabled label="disabled" onPress={noAction} />
        <Button color="program" label="small" onPress={noAction} program="mosselTrevana" size="small" />
      </Sample>
      <Sample row title="Icons, pictures">
        <Icon label="Camp" name="tent" communityIcon size={32} />
        <CircleIcon borderWidth={3} name="star" size={40} />
        <CircleImage height={56} icon="star" source={generalImages.parentConnection} width={56} />
        <CircleImage height={56} uri="https://pictures.invalid/none.png" width={56} />
        <ImageLoad source={{ uri: '/missing.png' }} style={{ width: 56, height: 56 }} />
        <View style={{ width: 60, height: 60 }}>
          <Spinner />
        </View>
        <Difficulty current={3} />
        <CheckBox checked={checked} id="Accept terms" onChange={setChecked} />
        <CheckBox checked disabled />
      </Sample>
      <Sample title="Accordion and selector">
        <Accordion collapsed={false} icon="settings" label="Language">
          <AppText>English</AppText>
        </Accordion>
        <Accordion label="Attended" numberHeader={3} underline>
          <AppText>Three</AppText>
        </Accordion>
        <DropDownSelector
          handlePress={({ name }) => setProgram(en[name])}
          items={[{ name: 'program.scoutsTRV', image: generalImages.unitZenith }, { name: 'program.ascenda' }]}
          label={program}
          placeholder="Choose a programme"
        />
      </Sample>
      <Sample title="Contact">
        <View style={{ backgroundColor: '#99AABB', paddingVertical: 12 }}>
          <Communication email="leader@example.org" phone="5550101234" />
          <Communication email="leader@example.org" valueButton containerStyle={{ marginTop: 8 }} />
        </View>
      </Sample>
    </AppFrame>
  );
};
