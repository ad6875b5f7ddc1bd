/*
 * Shows the application's smaller components in the gallery: single fields, a form built from
 * records, messages, medals, spinners, a keypad and lists. The samples use fixed data, and
 * `AppFrame` supplies the settings and texts that they need. A few values are kept in state so
 * that the form, the date picker and the list selector respond to input. The other callbacks do
 * nothing. The swipeable row has its own `GestureHandlerRootView`, because the gesture library
 * needs one above each gesture.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Form } from 'app/components/inputs/form';
import { InputDatePicker } from 'app/components/inputs/input-date-picker';
import { LastRefresh } from 'app/components/frame/last-refresh';
import { ListSelector } from 'app/components/inputs/list-selector';
import { MedalText } from 'app/components/library/medal-text';
import { Message } from 'app/components/library/message';
import { NumberDial } from 'app/components/inputs/number-dial';
import { ProgramSpinner } from 'app/components/library/program-spinner';
import { Search } from 'app/components/inputs/search';
import { SectionList } from 'app/components/library/section-list';
import { StatusIcon } from 'app/components/library/status-icon';
import { Swipeable } from 'app/components/library/swipeable';
import { TextBar } from 'app/components/library/text-bar';
import { TextField } from 'app/components/inputs/text-field';
import { Time } from 'app/components/inputs/time';
import { UserContentSummary } from 'app/components/library/user-content-summary';
import { AppText } from 'app/components/library/app-text';
import { generalImages } from 'app/components/library/general-images';
import { AppFrame } from '../app-frame';
import { Sample } from '../parts';

/**
 * For callbacks whose effect lies outside the component, such as the keypad's digits: the press
 * can be tried, but nothing on the page changes.
 */
const noAction = () => undefined;
/**
 * One bundled picture serves for avatars, messages and the list of languages, so this section
 * needs no picture from a service.
 */
const picture = generalImages.parentConnection;
/**
 * Passed to `Search` as its `ListComponent`, which hands it the names to show. The name itself is
 * the React key, so the sample names must differ from each other.
 */
const Names = ({ data }: { data: string[] }) => data.map((name) => <AppText key={name}>{name}</AppText>);

/**
 * The state lives here, above `AppFrame`. The frame remounts its children when the brightness or
 * the tablet layout changes, and values held here outlast that.
 */
export const AppPartsSection = () => {
  // Keyed by the field names of the form below. The nested fields 'city' and 'zip' sit at the same
  // level as 'place', because `onChange` reports a plain name. 'place' has no entry until
  // something is typed.
  const [values, setValues] = useState<Record<string, unknown>>({ city: '', zip: '' });
  // Undefined until a date is picked.
  const [date, setDate] = useState<Date>();
  // Holds the id of a list item, so it must match one of the `items`; 'a' selects the first at the
  // start.
  const [chosen, setChosen] = useState('a');
  return (
    <AppFrame>
      <Sample title="Fields outside form rows">
        <View style={{ gap: 12 }}>
          <TextField icon="lock" id="password" placeholder="New password" secureTextEntry visibilityToggle />
          <TextField isInvalid name="website" placeholder="https://" />
          <InputDatePicker icon="date-range" name="due" onChange={setDate} placeholder="Select date" value={date} />
          <TextBar buttonLabel="send" placeholder="Write a message" />
        </View>
      </Sample>
      <Sample title="Form from records">
        <Form
          formFields={[
            { key: 'place', name: 'place', type: 'text', label: 'Place', placeholder: 'Where?' },
            {
              nested: true,
              elements: [
                { key: 'city', name: 'city', type: 'text', label: 'City', placeholder: 'City' },
                {
                  key: 'zip',
                  name: 'zip',
                  type: 'text',
                  label: 'Zip code',
                  placeholder: '00000',
                  // Accepts exactly five digits: '90210' passes, while '9021', '90210-1234' and an
                  // empty string fail. `String` is needed because the form's values are untyped; a
                  // missing value becomes 'undefined' and fails as well.
                  validate: (value) => /^\d{5}$/.test(String(value)),
                  errorMessage: 'A zip code has five digits',
                },
              ],
            },
          ]}
          onChange={(value, name) => setValues((held) => ({ ...held, [name]: value }))}
          title="Address"
          values={values}
        />
      </Sample>
      <Sample title="Messages">
        <Message image={picture} type="avatar" unread={3} />
        <Message avatarSource={picture} text="See you at the trail head at nine." type="full" />
        <Message avatarSource={picture} position="right" text="We bring the tents." type="full" />
        <UserContentSummary
          description="Photos of the weekend"
          id={1}
          profilePicture={picture}
          publishedDate="2 days"
          showArrow
          title="Pine Lake"
        />
        <LastRefresh />
      </Sample>
      <Sample row title="Medals, spinners, time">
        <MedalText innerText={12} title="nights" />
        <MedalText innerText={7} theme="white" title="hikes" />
        <ProgramSpinner programCode="scoutsTRV" size="large" title="Loading ..." />
        <ProgramSpinner programCode="vocataLab" />
        <Time icon time={3661} />
        <StatusIcon color="#039B03" icon="dot" />
      </Sample>
      <Sample title="Keypad">
        <NumberDial onDelete={noAction} onPress={noAction} />
      </Sample>
      <Sample title="Lists">
        <SectionList
          data={[
            { title: 'to do', data: [<AppText key="a">Plan a menu</AppText>, <AppText key="b">Pack the tent</AppText>] },
            { title: 'done', data: [<AppText key="c">Choose a trail</AppText>] },
          ]}
          itemStyle={{ padding: 12 }}
        />
        <ListSelector
          handleSelect={setChosen}
          items={[
            { id: 'a', name: 'language.en', image: picture },
            { id: 'b', name: 'language.es', image: picture },
          ]}
          selected={chosen}
        />
        <View style={{ height: 140 }}>
          <Search ListComponent={Names} data={['Ada', 'Ben (leader)']} onCancel={noAction} onSelect={noAction} placeholder="Name" />
        </View>
        <GestureHandlerRootView>
          <Swipeable renderRightActions={() => <AppText style={{ padding: 12 }}>delete</AppText>}>
            <AppText style={{ padding: 12 }}>Swipe this row to the left</AppText>
          </Swipeable>
        </GestureHandlerRootView>
      </Sample>
    </AppFrame>
  );
};
