/*
 * Adds, changes or removes one leadership position in a section that holds a list of them. The
 * route's positionId decides the mode: with an id the form starts from the stored entry and offers
 * deletion, without one it starts blank. Inputs merge into a single entry object, which is checked
 * on submit and then written into the list. Save and remove both pass an updater to save, so they
 * work on the list it supplies and not on the one from rendering. SectionScreen delays the form
 * until the application is known, because the entry is initialized just once.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { TvButton, TvDatePicker, TvDropdown, TvDropdownItem, TvHelperText, TvIcon, TvInputText, TvText } from 'kit';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { PROGRAM_CODES_BY_ID } from 'app/config/programs';
import { useFormatFieldDate, useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getApplication } from 'app/state/path-to-zenith/selectors';
import type { ZenithPosition } from 'app/state/path-to-zenith/types';
import { getKeystoneScoutDateEarned } from 'app/state/ranks/selectors';
import { atNoon, toDate, type DateArgument } from 'app/utils/dates';
import { SectionScreen } from '../section-screen';
import { useSectionSave } from '../use-section-save';
import { PositionPicture } from './leadership-step';
import { isAlreadyAdded, isPosition, isReviewAfter, keystoneScoutPositions, keystoneScoutPrograms, leadershipByProgram } from './positions';

/**
 * Used both to read the list from the application and to save it, so the two can't drift apart.
 */
const SECTION = 'leadershipPositionsAfterKeystoneBoardReview';
/**
 * One shared array, so the fallback keeps the same identity on every render. It must not be
 * mutated.
 */
const NO_POSITIONS: ZenithPosition[] = [];
/**
 * Preselected for a new entry, and used for a stored entry that has no programId.
 */
const SENIOR_PROGRAM = 2;

/**
 * Each value is also the last part of a text key under zenithPath.leadership.error, so a new error
 * needs a text as well.
 */
type ErrorKey = 'emptyPosition' | 'positionAlreadyAddedManually' | 'startDateRequired' | 'finalDateBeforeKeystoneReview';

/**
 * Stored dates may be absent. They become undefined instead of being passed to toDate.
 */
const asDate = (date?: DateArgument | null): Date | undefined => (date ? toDate(date) : undefined);

/**
 * Keeps its 32 by 32 box even without a source, so names beside it stay aligned. Screen readers
 * skip it, since the name is given as text.
 */
const Logo = ({ source }: { source?: ImageSourcePropType }) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.logoBox}>
    {source ? <Image resizeMode="contain" source={source} style={styles.logo} /> : null}
  </View>
);

const PositionForm = () => {
  const translate = useTranslate();
  const formatFieldDate = useFormatFieldDate();
  const theme = useTvThemeMode();
  const { positionId: editedId } = useRouteParams('AddLeadership');
  // Compares with undefined and not by truthiness, so an id of 0 would still mean editing.
  const isEdited = editedId !== undefined;
  const { isSaving, save } = useSectionSave();
  const section = useAppSelector((state) => getApplication(state)[SECTION]) ?? NO_POSITIONS;
  const review = useAppSelector(getKeystoneScoutDateEarned);
  const [error, setError] = useState<ErrorKey>();
  // If the answer to a save is lost, the next attempt must not refuse its own entry as a duplicate.
  const [triedId, setTriedId] = useState<ZenithPosition['positionId']>();
  // Runs once, when the form mounts. Later changes of the section don't touch the entry, which
  // protects the user's input.
  const [entry, setEntry] = useState<ZenithPosition>(() => {
    // An id that matches nothing leaves known undefined. The form then starts with the values of a
    // new entry, although isEdited stays true.
    const known = isEdited ? section.find(isPosition(editedId, true)) : undefined;
    // The default for programId applies when the field is undefined, both for a new entry and for
    // a known one that lacks it. The remaining fields are kept as they are, so saving doesn't lose
    // properties the form doesn't show.
    const { programId = SENIOR_PROGRAM, ...fields } = known ?? { hiddenByUser: true, userInput: true };
    const dates = known ? { startDate: asDate(known.startDate), endDate: asDate(known.endDate) } : {};
    // The order matters: the converted dates replace the stored ones from fields, and programCode
    // is derived again from programId, so the two agree even if the stored code differs.
    return { ...fields, ...dates, programId, programCode: PROGRAM_CODES_BY_ID[programId] };
  });
  // Merges into the current entry, so two changes in a row both survive. A field passed as
  // undefined is cleared, which the program dropdown relies on.
  const change = (fields: Partial<ZenithPosition>) => setEntry((current) => ({ ...current, ...fields }));

  // Returns the first problem found, so the user sees one message at a time, in the order of the
  // fields. The position comes first because the duplicate check needs its id.
  const check = (): ErrorKey | undefined => {
    if (!entry.positionId) return 'emptyPosition';
    // The id of the previous attempt is exempt, so a repeated save gets through. Picking a
    // different position brings the check back.
    if (entry.positionId !== triedId && isAlreadyAdded(section, entry.positionId, editedId)) return 'positionAlreadyAddedManually';
    if (!entry.startDate) return 'startDateRequired';
    return isReviewAfter(review, entry.endDate) ? 'finalDateBeforeKeystoneReview' : undefined;
  };
  const submit = () => {
    const failure = check();
    // Also clears the message of an earlier attempt when the check now passes.
    setError(failure);
    if (failure) return;
    // Must be recorded before the save starts, since it is needed precisely when the outcome of
    // that save stays unknown.
    setTriedId(entry.positionId);
    void save(SECTION, (saved = []) => {
      // Chooses which entry to replace. Say 10 is edited into 12 and the list holds 10 and 11: 10
      // is found, so the result is 12 and 11. If that save went through but its answer was lost, a
      // retry finds no 10 and looks for 12 instead, so it replaces that entry and adds no second
      // one.
      const isSame = isPosition(isEdited && saved.some(isPosition(editedId, true)) ? editedId : entry.positionId, true);
      // Replacing keeps the entry's place in the list. When nothing matches, the entry goes to the
      // end, so adding 15 to a list with 10 gives 10 and 15.
      return saved.some(isSame) ? saved.map((one) => (isSame(one) ? entry : one)) : [...saved, entry];
    });
  };
  // Uses the id from the route and not the one in the form. After the user picks another position
  // without saving, the original entry is still the one removed.
  const remove = () => void save(SECTION, (saved = []) => saved.filter((one) => !isPosition(editedId, true)(one)));

  // Undefined when the code has no program in the table. The dropdown then shows no name and an
  // empty logo box.
  const program = keystoneScoutPrograms[entry.programCode ?? ''];
  return (
    <Layout id="addLeadership" isScoutScreen leftAction={<GoBackBtn />} loading={isSaving} title={translate('zenithPath.sceneTitle')}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <TvDropdown
          accessibilityLabel={`${translate('zenithPath.leadership.program')}: ${program?.name ?? ''}`}
          label={program?.name}
          left={<Logo source={program?.image} />}
          onChange={(code: string | null) => {
            // A null or unknown code finds no program, and the entry stays unchanged.
            const picked = keystoneScoutPrograms[code ?? ''];
            // The choice of positions depends on the program, so the old position is cleared with
            // the change. Submitting then reports emptyPosition until a new one is picked.
            if (picked) change({ programId: picked.programId, programCode: picked.code, position: undefined, positionId: undefined });
          }}
          value={entry.programCode}
        >
          {Object.values(keystoneScoutPrograms).map(({ code, name, image }) => (
            <TvDropdownItem key={code} label={name} value={code}>
              <View style={styles.choice}>
                <Logo source={image} />
                <TvText>{name}</TvText>
              </View>
            </TvDropdownItem>
          ))}
        </TvDropdown>
        <TvInputText
          label={translate('zenithPath.leadership.placeholder.unitNumber')}
          onChangeText={(unitLong) => change({ unitLong })}
          value={entry.unitLong ?? ''}
        />
        <TvDropdown
          accessibilityLabel={`${translate('zenithPath.leadership.placeholder.positionName')}: ${entry.position ?? ''}`}
          label={translate('zenithPath.leadership.placeholder.positionName')}
          left={entry.positionId ? <PositionPicture positionId={entry.positionId} /> : undefined}
          onChange={(id: number | null) => {
            // The list reports `null` when the user picks the current position again.
            if (id !== null) change({ positionId: id, position: keystoneScoutPositions[id]?.name });
          }}
          value={entry.positionId === undefined ? undefined : Number(entry.positionId)}
        >
          {(leadershipByProgram[entry.programCode ?? ''] ?? []).map((id) => (
            <TvDropdownItem key={id} label={keystoneScoutPositions[id]?.name} value={Number(id)}>
              <View style={styles.choice}>
                <PositionPicture positionId={id} />
                <TvText>{keystoneScoutPositions[id]?.name}</TvText>
              </View>
            </TvDropdownItem>
          ))}
        </TvDropdown>
        <View style={styles.dates}>
          <View style={styles.date}>
            <TvDatePicker
              formatter={formatFieldDate}
              label={translate('zenithPath.leadership.placeholder.startDate')}
              onChange={(startDate) => change({ startDate: atNoon(startDate) })}
              value={asDate(entry.startDate)}
            />
          </View>
          <View style={styles.date}>
            <TvDatePicker
              formatter={formatFieldDate}
              label={translate('zenithPath.leadership.placeholder.endDate')}
              onChange={(endDate) => change({ endDate: atNoon(endDate) })}
              value={asDate(entry.endDate)}
            />
          </View>
        </View>
        {error ? (
          <View style={styles.choice}>
            <TvIcon color={readableText(theme, theme.colors.error)} name="warning" />
            <TvHelperText style={styles.error} variant="error">
              {translate(`zenithPath.leadership.error.${error}`)}
            </TvHelperText>
          </View>
        ) : null}
        <TvButton label={translate('global.save')} onPress={submit} size="spread" style={styles.button} />
        {isEdited ? (
          <TvButton
            label={translate('zenithPath.leadership.deletePosition')}
            mode="text"
            onPress={remove}
            size="spread"
            style={styles.button}
          />
        ) : null}
      </ScrollView>
    </Layout>
  );
};

/** Adds a position that isn't in the leadership history. */
export const AddLeadership = () => {
  // Serves both adding and editing. PositionForm reads the mode from the route itself.
  const translate = useTranslate();
  return (
    <SectionScreen id="addLeadership" title={translate('zenithPath.sceneTitle')}>
      {() => <PositionForm />}
    </SectionScreen>
  );
};

/**
 * The box and the logo share the size 32, so change them together.
 */
const styles = StyleSheet.create({
  content: { ...contentColumn, padding: 16, paddingBottom: 32, gap: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logoBox: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  logo: { width: 32, height: 32 },
  dates: { flexDirection: 'row', gap: 12 },
  date: { flex: 1 },
  error: { flex: 1 },
  button: { marginHorizontal: 0, marginVertical: 0 },
});
