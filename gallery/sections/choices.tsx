/*
 * Shows components that hold a choice or open something: dropdowns, popups, search, filter,
 * floating buttons, a form, tabs, calendar and carousel. Sections own the state that their
 * controlled components need, and several callbacks write into a sample title so that their effect
 * can be read on the page. State lives in the section or helper instance, so it starts afresh when
 * that is mounted again.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import {
  TvBodyText,
  TvButton,
  TvCalendar,
  TvCaption,
  TvCarousel,
  TvDropdown,
  TvDropdownItem,
  TvFAB,
  TvFABGroup,
  TvFieldConfig,
  TvFilter,
  TvForm,
  TvFormBuilder,
  TvH2,
  TvOverlay,
  TvPicker,
  TvProgramButton,
  TvSearchBar,
  TvSwitch,
  TvTabs,
} from 'kit';
import { PROGRAM_KEYS } from 'kit/constants';
import { toDayKey } from 'kit/utils/calendar-days';
import { Sample } from '../parts';

/**
 * Shared by the dropdown items, the search hints and the carousel slides. The names also serve as
 * React keys in the dropdown, so they must stay unique.
 */
const PATROLS = ['Badgers', 'Foxes', 'Herons', 'Otters', 'Owls'];

/**
 * One dropdown with its own value, so the three on the page do not affect each other. A typed
 * value such as 'Ravens' is not among the patrols and gets an extra invisible item, giving the
 * value an item that matches it; 'Owls' gets none, as that would duplicate an existing item. An
 * array from a multiple choice fails the string test and adds nothing.
 */
const Choice = ({ multiple = false, allowNewOption = false, label }: { multiple?: boolean; allowNewOption?: boolean; label?: string }) => {
  // Typed unknown because the value's shape depends on the mode, which is why it is narrowed with
  // typeof before the lookup.
  const [value, setValue] = useState<unknown>(null);
  return (
    <TvDropdown value={value} onChange={setValue} multiple={multiple} allowNewOption={allowNewOption} label={label}>
      {PATROLS.map((patrol) => (
        <TvDropdownItem key={patrol} value={patrol} />
      ))}
      {typeof value === 'string' && !PATROLS.includes(value) ? <TvDropdownItem value={value} visible={false} /> : null}
    </TvDropdown>
  );
};

/**
 * Used three times in a row spread to both edges, which puts anchors at the left, middle and right
 * to try the popup's placement.
 */
const Corner = ({ label }: { label: string }) => (
  <TvOverlay anchor={<TvButton size="small" mode="outlined" label={label} />}>
    <View style={{ padding: 16, maxWidth: 240 }}>
      <TvBodyText>This popup stays on the screen, wherever its anchor is.</TvBodyText>
    </View>
  </TvOverlay>
);

/**
 * The search bars, the filter and the floating actions all write to the same text, so the latest
 * of them wins, and it appears in the title of the search sample rather than beside the control
 * used.
 */
export const PopupsSection = () => {
  // Floating buttons are mounted only while this is true. The plus button sets it to false, which
  // removes itself and the group together; the Show/Hide button brings them back.
  const [areButtonsVisible, setAreButtonsVisible] = useState(false);
  // An empty query is stored as 'everything', and filters are joined by name: Started and Required
  // become "Started, Required".
  const [found, setFound] = useState('nothing yet');
  // The filter entries cover a group whose members are not adjacent, an entry without a group and
  // one with an empty group name.
  return (
    <>
      <Sample title="Popups: left, middle, right">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          {['Left', 'Middle', 'Right'].map((label) => (
            <Corner key={label} label={label} />
          ))}
        </View>
      </Sample>
      <Sample title="Dropdowns: one, several, or typed">
        <View style={{ gap: 12 }}>
          <Choice />
          <Choice multiple label="Choose patrols" />
          <Choice allowNewOption label="Choose or type" />
        </View>
      </Sample>
      <Sample title={`Search: ${found}`}>
        <View style={{ gap: 12 }}>
          <TvSearchBar onSearch={(query) => setFound(query || 'everything')} />
          <TvSearchBar onSearch={(query) => setFound(query || 'everything')} placeholder="Search with hints" showHints hints={PATROLS} />
        </View>
      </Sample>
      <Sample title="Filter" row>
        <TvFilter
          filters={[
            { name: 'Started', group: 'Status' },
            { name: 'Required' },
            { name: 'Completed', group: 'Status' },
            { name: 'Favorites', group: '' },
          ]}
          onFilter={(filters) => setFound(filters.map(({ name }) => name).join(', '))}
        />
      </Sample>
      <Sample title="Floating buttons">
        <TvButton label={areButtonsVisible ? 'Hide' : 'Show'} onPress={() => setAreButtonsVisible(!areButtonsVisible)} />
        {areButtonsVisible ? (
          <>
            <TvFAB icon="plus" accessibilityLabel="Add" handler={() => setAreButtonsVisible(false)} style={{ right: 72 }} />
            <TvFABGroup
              icon="dots-vertical"
              iconWhenOpen="close"
              actions={[
                { icon: 'tent', label: 'Camping', handler: () => setFound('camping') },
                { icon: 'hiking', label: 'Hiking', handler: () => setFound('hiking') },
              ]}
              fabStyle={{ marginBottom: 16 }}
            />
          </>
        ) : null}
      </Sample>
    </>
  );
};

/**
 * A factory rather than a shared constant, so each mounted section gets its own form
 * configuration. A validator returns a message to reject and null to accept: 'abc' has three
 * characters and is refused, 'abcd' passes. The address has nested fields in place of a type.
 */
const createContactForm = () =>
  TvFormBuilder.createForm({
    title: 'Reference',
    fields: {
      name: { type: 'text', label: 'Name', isRequired: true },
      password: {
        type: 'password',
        label: 'Password',
        isRequired: true,
        validators: [(value: string) => (value.length < 4 ? 'Use four characters or more' : null)],
      },
      address: {
        label: 'Address',
        inline: true,
        fields: { city: { type: 'text', label: 'City' }, zip: { type: 'text', label: 'Zip code' } },
      },
      days: { type: 'checkGroup', label: 'Free on', options: ['Saturday', 'Sunday'] },
      way: { type: 'radioGroup', label: 'Reach me by', options: ['Phone', 'E-mail'], isRequired: true },
      rules: { type: 'check', label: 'I know the rules', isRequired: true },
    },
  });

/**
 * The name given to TvFieldConfig has to match a key in the form's fields, here "password".
 */
export const FormsSection = () => {
  // The factory is passed, not called, so React runs it for the initial state and later renders
  // keep the same form object. Calling it in the body would build a new configuration on every
  // render.
  const [form] = useState(createContactForm);
  const [result, setResult] = useState('');
  // The formRole prop goes in through a spread, which TypeScript does not check for undeclared
  // props as it does a directly written attribute.
  return (
    <Sample title={`Form ${result}`}>
      <TvForm config={form} onSubmit={() => setResult('was submitted')}>
        <TvFieldConfig name="password" autoCapitalize="none" />
        <TvButton label="Submit" {...{ formRole: 'submit' }} />
      </TvForm>
    </Sample>
  );
};

/**
 * The ref links a title to its content, which is built below as an object keyed by ref. Refs must
 * be unique, since a repeated one would overwrite the earlier content.
 */
const TABS = [
  { ref: 'open', label: 'Outstanding' },
  { ref: 'done', label: 'History' },
  { ref: 'mine', label: 'My payments' },
  { ref: 'more', label: 'Everything else' },
];

/**
 * Programme buttons are highlighted at even indexes (0, 2, 4), so both looks alternate along the
 * row.
 */
export const ControlsSection = () => {
  const [isOn, setIsOn] = useState(true);
  // The calendar does not own its view: it asks for a toggle, and the flag is flipped here and
  // handed back.
  const [isMonth, setIsMonth] = useState(false);
  // Marks the 12th of the month in which the section was mounted; mounted in May, it marks 12 May.
  // The empty dependency list keeps one object across renders, so toggling the view does not hand
  // the calendar new marks.
  const marked = useMemo(() => {
    const today = new Date();
    return { [toDayKey(new Date(today.getFullYear(), today.getMonth(), 12))]: { marked: true } };
  }, []);
  return (
    <>
      <Sample title="Switches" row>
        <TvSwitch selected={isOn} onSelect={setIsOn} accessibilityLabel="Notifications" />
        <TvSwitch selected disabled accessibilityLabel="Locked on" />
        <TvSwitch disabled accessibilityLabel="Locked off" />
      </Sample>
      <Sample title="Programmes" row>
        {PROGRAM_KEYS.map((code, index) => (
          <TvProgramButton key={code} programCode={code} highlighted={index % 2 === 0} />
        ))}
      </Sample>
      <Sample title="Picker">
        <TvPicker options={['Week', 'Month', 'Year']} initialValue="Month" allowDeselect={false} onPick={() => undefined} />
      </Sample>
      <Sample title="Tabs">
        <TvTabs
          titles={TABS}
          contents={Object.fromEntries(TABS.map(({ ref, label }) => [ref, <TvCaption key={ref}>{label}</TvCaption>]))}
        />
      </Sample>
      <Sample title="Calendar">
        <TvCalendar showMonthView={isMonth} handleToggleView={() => setIsMonth(!isMonth)} markedDates={marked} />
      </Sample>
      <Sample title="Carousel">
        <View style={{ height: 200 }}>
          <TvCarousel data={PATROLS} showNavigation renderSlide={(patrol) => <TvH2>{patrol}</TvH2>} />
        </View>
      </Sample>
    </>
  );
};
