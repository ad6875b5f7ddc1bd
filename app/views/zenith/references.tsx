/*
 * Shows one form per slot in referenceSlots, spread over tabs, and saves each person's data on its
 * own. References takes the stored section once when it mounts and hands each form its slot's
 * part. A submitted form goes back up through onSave, which puts the new person into the section
 * that save supplies. SectionScreen mounts References once the application is known, so the
 * snapshot is never taken before there is data to copy.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvButton, TvCaption, TvFieldConfig, TvForm, TvTabs } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import type { TextValues } from 'app/i18n/formatter';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getReference, referenceSlots, withReference } from 'app/state/path-to-zenith/references';
import { getApplication } from 'app/state/path-to-zenith/selectors';
import type { Reference } from 'app/state/path-to-zenith/types';
import { createReferenceForm, trimmed } from './reference-form';
import { SectionScreen } from './section-screen';
import { useSectionSave } from './use-section-save';

/**
 * Spread into the save button, which has no onPress of its own. The save runs through the form's
 * onSubmit.
 */
const submitRole = { formRole: 'submit' };

interface InformationProps {
  /**
   * Read once to create the form. A later change of this prop doesn't reach the fields.
   */
  reference: Reference;
  /**
   * Receives the trimmed values with completed set to true.
   */
  onSave: (reference: Reference) => void;
}

const Information = ({ reference, onSave }: InformationProps) => {
  const translate = useTranslate();
  // The initializer runs on the first render only, so what the user has typed survives later
  // renders. Calling createReferenceForm directly in the body would build a new form each time.
  const [form] = useState(() => createReferenceForm(reference));
  // Repeated on every render so that the form uses the current translate function, although the
  // form itself is created once. The casts satisfy the compiler and check nothing at run time.
  form.setTranslator((key, values) => translate(key as TextKey, values as TextValues));
  return (
    <View style={styles.person}>
      <TvCaption style={styles.mandatory}>{translate('zenithPath.recommendation.form.mandatory')}</TvCaption>
      <TvForm config={form} containerStyle={styles.form} onSubmit={(values) => onSave({ ...trimmed(values), completed: true })}>
        <TvFieldConfig autoComplete="off" name="fullName" />
        <TvFieldConfig autoCapitalize="characters" name="state" />
        <TvFieldConfig keyboardType="numbers-and-punctuation" name="zip5" />
        <TvFieldConfig inputMode="tel" name="phone" />
        <TvFieldConfig autoCapitalize="none" autoCorrect={false} inputMode="email" name="email" />
        <TvButton label={translate('global.save')} size="spread" style={styles.save} {...submitRole} />
      </TvForm>
    </View>
  );
};

const References = () => {
  const translate = useTranslate();
  // Without an index in the route, the first tab opens.
  const { index = 0 } = useRouteParams('Recommendation');
  const { isSaving, save } = useSectionSave();
  const stored = useAppSelector((state) => getApplication(state).scoutSpirit);
  // Data that arrives while the user types must not replace their input.
  const [section] = useState(stored);
  // Tab contents are looked up by slot.ref, the same value that the titles below carry, so both
  // must come from referenceSlots. The save callback works on the section it is given and not on
  // the snapshot above. Otherwise saving the second person could write back an old copy of the
  // first.
  const contents = Object.fromEntries(
    referenceSlots.map((slot) => [
      slot.ref,
      <Information
        key={slot.ref}
        onSave={(reference) => void save('scoutSpirit', (saved) => withReference(saved, slot.ref, reference))}
        reference={getReference(section, slot)}
      />,
    ]),
  );
  return (
    <Layout
      id="recommendation"
      isScoutScreen
      leftAction={<GoBackBtn />}
      loading={isSaving}
      title={translate('zenithPath.recommendation.sceneTitle')}
    >
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <TvTabs
          contents={contents}
          initialTab={index}
          titles={referenceSlots.map(({ ref, label }) => ({ ref, label: translate(`zenithPath.recommendation.tabTitles.${label}`) }))}
        />
      </ScrollView>
    </Layout>
  );
};

/** The people who recommend the scout. Each has their own form, which is saved separately. */
export const Recommendation = () => {
  // The title is needed here as well, because SectionScreen shows it while the application is
  // still being read.
  const translate = useTranslate();
  return (
    <SectionScreen id="recommendation" title={translate('zenithPath.recommendation.sceneTitle')}>
      {() => <References />}
    </SectionScreen>
  );
};

/**
 * Properties written after the contentColumn spread win over properties of the same name inside
 * it.
 */
const styles = StyleSheet.create({
  content: { ...contentColumn, paddingBottom: 24 },
  person: { padding: 12 },
  mandatory: { margin: 8 },
  form: { borderWidth: 0 },
  save: { width: 'auto', alignSelf: 'stretch', marginHorizontal: 4, marginTop: 24 },
});
