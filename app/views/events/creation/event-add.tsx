/*
 * Shows the form of a new event: fields built from a table of rows, a link to the invitee screen,
 * and buttons to cancel and save. The values aren't kept here but read from `useCreation` and
 * reported back to it, so they outlast a visit to the invitee screen.
 */
import { ScrollView } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import type { FormFieldConfig } from 'app/components/inputs/form-field.types';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { List } from 'app/components/library/list';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useCreation } from './creation-context';

/**
 * The text shown is also the value stored, so rewording a choice changes what ends up in the
 * event.
 */
const asChoices = (values: readonly string[]) => values.map((value) => ({ label: value, value }));

/**
 * A row's `name` has several uses: it is the field in the draft, the key of the row and the end of
 * the label's text key, as in `events.eventInfo.startDate`. Renaming one means changing the texts
 * and the event's type as well.
 */
const ROWS = [
  { name: 'name', type: 'text', placeholder: 'Add Event Name', height: 40 },
  { name: 'details', type: 'text', placeholder: 'Add Event Details', height: 90 },
  { name: 'location', type: 'text', placeholder: 'Add Event Location', height: 40 },
  { name: 'startDate', type: 'date', mode: 'datetime', height: 40 },
  { name: 'endDate', type: 'date', mode: 'datetime', height: 40 },
  {
    name: 'type',
    type: 'select',
    value: 'Camp Out',
    values: asChoices(['Meeting', 'Camp Out', 'Outdoor Activity', 'Service Project']),
    height: 40,
  },
].map((row) => ({ ...row, key: row.name }));

const Information = () => {
  const translate = useTranslate();
  const { BACKGROUND } = useAppTheme();
  const { details, onDetailChange } = useCreation();
  // `ROWS` is a constant and gives no sign that a value has changed, so `extraData` passes the
  // values along to have the rows drawn again.
  return (
    <List
      data={ROWS}
      extraData={details}
      renderItem={({ height, key, ...row }) => (
        <FormField
          {...({
            value: details[key],
            ...row,
            label: translate(`events.eventInfo.${key}`),
            containerStyle: { minHeight: height },
            onChange: onDetailChange,
          } as FormFieldConfig)}
        />
      )}
      scrollEnabled={false}
      style={{ backgroundColor: BACKGROUND }}
    />
  );
};

/** The form of a new event. */
export const EventAdd = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { attendance, goBack, onSubmit } = useCreation();
  // The link's tag is the number of invitations. With none, `0 || undefined` gives `undefined`, so
  // no zero is passed as a tag; with 3 it is 3.
  return (
    <Layout
      leftAction={<HeaderButton label={translate('global.cancel')} onPress={goBack} />}
      rightAction={<HeaderButton label={translate('global.save')} onPress={onSubmit} />}
      title={translate('events.create.sceneTitle')}
    >
      <ScrollView contentContainerStyle={contentColumn} keyboardShouldPersistTaps="handled">
        <Information />
        <FormField
          label={translate('events.create.addInvitees')}
          onPress={() => navigate('AddInvitees')}
          tag={attendance.length || undefined}
          type="link"
        />
      </ScrollView>
    </Layout>
  );
};
