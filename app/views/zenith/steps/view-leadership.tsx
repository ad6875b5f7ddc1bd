/*
 * Lets the user choose which leadership positions go into the application. The saved section is
 * copied into local state, ticking a box changes only that copy, and the save button hands the
 * copy to the section's save. Approved and manual positions are derived from the copy and the
 * offered positions, and appear in two lists. If the saved section changes while the screen is
 * open, the copy is rebuilt during rendering. Adding or viewing a manual position happens on
 * another screen.
 */
import { useCallback, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvButton, TvCaption, TvCard, TvCheckbox, TvSubtitle2, TvText } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { PROGRAM_NAMES } from 'app/config/programs';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getApplication } from 'app/state/path-to-zenith/selectors';
import type { ZenithPosition } from 'app/state/path-to-zenith/types';
import { getKeystoneScoutDateEarned } from 'app/state/ranks/selectors';
import { SectionScreen } from '../section-screen';
import { useSectionSave } from '../use-section-save';
import { PositionPicture, useDateTexts } from './leadership-step';
import { getOfferedPositions, getPositionChoices, repeatSelection, togglePosition, withSelection, type PositionChoice } from './positions';

/**
 * One shared array, because Positions compares sections by identity. A new [] on each render would
 * always differ from the one seen before, and setting state during rendering would then never end.
 */
const NO_POSITIONS: ZenithPosition[] = [];

interface PositionItemProps {
  choice: PositionChoice;
  onSelect: (choice: PositionChoice) => void;
  onEdit: (choice: PositionChoice) => void;
}

/**
 * One position with its dates and a checkbox. Positions with userInput also show their program and
 * unit, and get a button that opens them.
 */
const PositionItem = ({ choice, onSelect, onEdit }: PositionItemProps) => {
  const translate = useTranslate();
  const { position, positionId, positionImageUrl200, programCode, unitLong, userInput, selected, disabled } = choice;
  const { from, to } = useDateTexts()(choice);
  // An empty name falls back to the text as well, not just a missing one. The checkbox is
  // announced by the same name.
  const name = position || translate('zenithPath.leadership.emptyPosition');
  // An unknown program code gives '', so the caption never shows the word undefined.
  const program = PROGRAM_NAMES[programCode as keyof typeof PROGRAM_NAMES] ?? '';
  return (
    <TvCard style={styles.card}>
      <View style={styles.row}>
        <PositionPicture image={positionImageUrl200} positionId={positionId} size={40} />
        <View style={styles.texts}>
          <TvText>{name}</TvText>
          <TvCaption>{from}</TvCaption>
          <TvCaption>{to}</TvCaption>
          {userInput ? <TvCaption>{`${program}: ${unitLong ?? ''}`}</TvCaption> : null}
        </View>
        <View style={styles.actions}>
          <TvCheckbox accessibilityLabel={name} disabled={disabled} onSelect={() => onSelect(choice)} selected={selected} />
          {userInput ? (
            <TvButton label={translate('global.view')} mode="text" onPress={() => onEdit(choice)} size="small" style={styles.view} />
          ) : null}
        </View>
      </View>
    </TvCard>
  );
};

/**
 * Holds the unsaved selection. Its state starts from the store when it mounts, so the application
 * should be known by then.
 */
const Positions = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { isSaving, save } = useSectionSave();
  const section = useAppSelector((state) => getApplication(state).leadershipPositionsAfterKeystoneBoardReview) ?? NO_POSITIONS;
  const history = useAppSelector(({ leadership }) => leadership.history);
  const review = useAppSelector(getKeystoneScoutDateEarned);
  // Worked out once, on mounting. Later changes to the history or the review date don't alter the
  // offered positions while the screen stays open.
  const [offered] = useState(() => getOfferedPositions(history, review));
  const [chosen, setChosen] = useState(section);
  // The section from which the current selection was last built, kept to notice when the store
  // delivers another one.
  const [seen, setSeen] = useState(section);
  // React renders again at once after state is set here, and by then seen equals section, so this
  // runs once for each change. In this pass seen still holds the old section, although setSeen
  // comes first, so repeatSelection gets the new section, the old one and the user's choice. An
  // effect would first show the outdated selection.
  if (seen !== section) {
    setSeen(section);
    setChosen(repeatSelection(section, seen, chosen));
  }
  const { approved, manual } = useMemo(() => getPositionChoices(chosen, offered), [chosen, offered]);
  // Works on the current state instead of a captured one, so quick taps build on each other and
  // the callback never changes.
  const select = useCallback((choice: PositionChoice) => setChosen((current) => togglePosition(current, choice)), []);
  // With a positionId, the target screen is opened for that position. The button below the lists
  // opens it without one.
  const edit = useCallback(({ positionId }: PositionChoice) => navigate('AddLeadership', { positionId }), [navigate]);

  // The key includes the place, so two entries with the same positionId stay distinct: 5-0 and
  // 5-1.
  const renderList = (title: TextKey, choices: PositionChoice[]) => (
    <View style={styles.list}>
      <TvSubtitle2 aria-level={2} role="heading" style={styles.heading}>
        {translate(title)}
      </TvSubtitle2>
      {choices.length === 0 ? <ListEmptyItem label={translate('global.defaultNoItems')} /> : null}
      {choices.map((choice, place) => (
        <PositionItem choice={choice} key={`${choice.positionId}-${place}`} onEdit={edit} onSelect={select} />
      ))}
    </View>
  );
  // Save gets a function, not a finished list: withSelection receives the saved positions, or []
  // if there are none, together with the chosen ones.
  return (
    <Layout id="viewLeadership" isScoutScreen leftAction={<GoBackBtn />} loading={isSaving} title={translate('zenithPath.sceneTitle')}>
      <ScrollView contentContainerStyle={styles.content}>
        {renderList('zenithPath.leadership.allPositions', approved)}
        {renderList('zenithPath.leadership.addedManually', manual)}
        <TvButton
          iconName="plus-circle-outline"
          label={capitalizeFirstLetter(translate('zenithPath.leadership.addPositionManually'))}
          mode="text"
          onPress={() => navigate('AddLeadership')}
        />
        <TvButton
          label={translate('global.save')}
          onPress={() => void save('leadershipPositionsAfterKeystoneBoardReview', (saved = []) => withSelection(saved, chosen))}
          size="spread"
          style={styles.save}
        />
      </ScrollView>
    </Layout>
  );
};

/** Selects the positions for the application. */
export const ViewLeadership = () => {
  // Positions is wrapped in a function, so SectionScreen decides when it mounts and its initial
  // state is read.
  const translate = useTranslate();
  return (
    <SectionScreen id="viewLeadership" title={translate('zenithPath.sceneTitle')}>
      {() => <Positions />}
    </SectionScreen>
  );
};

const styles = StyleSheet.create({
  content: { ...contentColumn, padding: 16, paddingBottom: 32, gap: 16 },
  list: { gap: 8 },
  heading: { textTransform: 'uppercase' },
  card: { padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  actions: { alignItems: 'center', gap: 4 },
  view: { marginHorizontal: 0, marginVertical: 0 },
  save: { marginHorizontal: 0 },
});
