/*
 * Shows the application's content components inside AppFrame: panels, advancement tiles, merit
 * badges, activity logs, lists, cards, choosers and empty states. The data is constant and built
 * at module load, often with partly filled or empty entries so that components are seen with
 * little to go on. Callbacks and navigation do nothing, except for the bottom sheet, whose open
 * flag is the section's one piece of state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionCard } from 'app/components/library/action-card';
import { ActivityLogSummaryCard } from 'app/components/library/activity-log-summary-card';
import { AdvancementItem } from 'app/components/library/advancement-item';
import { AdventuresGrid } from 'app/components/library/adventures-grid';
import { AnimatedLoader } from 'app/components/library/animated-loader';
import { AppText } from 'app/components/library/app-text';
import type { AdvancementStatus } from 'app/state/advancements/types';
import type { MeritBadgeEntry } from 'app/state/merit-badges/types';
import { Badge } from 'app/components/library/badge';
import { BadgeRow } from 'app/components/library/badge-row';
import { BottomModal } from 'app/components/dialogs/bottom-modal';
import { Button } from 'app/components/library/button';
import { Card } from 'app/components/library/card';
import { CardLink } from 'app/components/library/card-link';
import { Carousel } from 'app/components/library/carousel';
import { CommunityPost } from 'app/components/library/community-post';
import { EmptyStateAlert } from 'app/components/library/empty-state-alert';
import { ErrorMessage } from 'app/components/library/error-message';
import { Feeling } from 'app/components/library/feeling';
import { FiltersList } from 'app/components/inputs/filters-list';
import { generalImages } from 'app/components/library/general-images';
import { List } from 'app/components/library/list';
import { LogLevels } from 'app/components/library/log-levels';
import { LogTotals } from 'app/components/library/log-totals';
import { MeritBadgesGrid } from 'app/components/library/merit-badges-grid';
import type { MeritBadgesGridProps } from 'app/components/library/merit-badges-grid';
import { Milestones } from 'app/components/library/milestones';
import { Panel } from 'app/components/library/panel';
import { ProgressBar } from 'app/components/library/progress-bar';
import { AppFrame } from '../app-frame';
import { Sample } from '../parts';

/**
 * Shared by the handlers and by the navigation object, so a press on these samples has no effect
 * outside the component itself.
 */
const noAction = () => undefined;
/**
 * Replaces real navigation with an object that has navigate and nothing else. The grids can call
 * it with any arguments without leaving the page, but a component that used another navigation
 * method would need it added here.
 */
const navigation = { navigate: noAction };
/**
 * Builds an entry from the few fields the samples use. The type assertion means the compiler does
 * not insist on any further fields of MeritBadgeEntry, so a component that starts to read one gets
 * undefined here. Without a date argument, dateCompleted is undefined, as for the badge in
 * progress.
 */
const meritBadge = (id: number, name: string, status: AdvancementStatus, progress: number, dateCompleted?: string) =>
  ({ id, name, status, progress, dateCompleted }) as MeritBadgeEntry;
/**
 * Mixes the three shapes the grid has to accept: single badges, a group marked by multiple with a
 * label and its own badges, and an empty object. The singles run through four statuses; the first
 * three have progress 100 and a date, while Hiking stops at 60 without one.
 */
const MERIT_BADGES: MeritBadgesGridProps['meritBadges'] = [
  meritBadge(51, 'First Aid', 'AWARDED', 100, '2025-05-12'),
  meritBadge(20, 'Camping', 'LEADER_APPROVED', 100, '2026-04-02'),
  meritBadge(33, 'Cooking', 'COMPLETED', 100, '2026-05-20'),
  meritBadge(62, 'Hiking', 'STARTED', 60),
  { multiple: true, label: 'J', meritBadges: [meritBadge(9, 'Archery', 'NOT_STARTED', 0), meritBadge(11, 'Art', 'NOT_STARTED', 0)] },
  {},
];
/**
 * Passed to the grid separately from the badges above; the entries carry just the one flag, with
 * no id or name.
 */
const NOT_STARTED = [{ zenithRequired: true }, { zenithRequired: true }];
/**
 * Covers a partial, a full and an untouched entry with progress 40, 100 and 0. The completion date
 * is written with slashes here, whereas the badges use hyphenated dates, so the two are not
 * interchangeable samples. The third has a long name, which tests the label in a row of three
 * tiles.
 */
const ENTRIES = [
  { id: 1, name: 'Forest Skills', status: 'STARTED', progress: 40 },
  { id: 2, name: 'First Aid', status: 'COMPLETED', progress: 100, dateCompleted: '05/12/2026' },
  { id: 3, name: 'Stargazing and the Night Sky', status: 'NOT_STARTED', progress: 0 },
];
/**
 * Two filter types are mixed, and only the first entry sets selected; the others leave it
 * undefined. As the change handler does nothing, choices made in the list are never written back
 * to this constant.
 */
const FILTERS = [
  { type: 'status', name: 'inProgress', selected: true },
  { type: 'status', name: 'notStarted' },
  { type: 'category', name: 'elective' },
];
/**
 * Used by three lists that differ only in type, so their looks can be compared on equal data; a
 * fourth list gets an empty array to show its empty state.
 */
const PEOPLE = [
  { id: 1, name: 'Robin' },
  { id: 2, name: 'Sam' },
];
/**
 * Reads name straight from its argument, so List has to pass the item itself. The carousel further
 * down instead hands its renderer an object with an item property, so the two kinds of renderer
 * cannot be swapped.
 */
const person = ({ name }: { name: string }) => <AppText size="large">{name}</AppText>;

export const LibraryContentSection = () => {
  // The button sets this to true and the sheet's onClose sets it back to false. The sheet does not
  // close by itself: without that handler, visible would stay true.
  const [isSheetOpen, setSheetOpen] = useState(false);
  // Samples are chosen to sit on either side of a boundary. The milestones 4, 8 and 12 with a
  // total of 9 show two passed and one still ahead, and the log cards go from progress 0 to 46 and
  // 80. The lists turn their own scrolling off. The carousel's slides are 300 wide, the same as
  // their container, so one slide fills it; changing one width means changing the other.
  return (
    <AppFrame>
      <Sample title="Panels">
        <Panel action={noAction} actionTitle="see more" title="Eligible ranks">
          <AppText>Two ranks are within reach.</AppText>
        </Panel>
        <Panel loading subtitle="loading the latest" title="service" />
        <Panel errorMessage="The list could not be loaded." title="details" type="gray">
          <AppText>Grey panel</AppText>
        </Panel>
        <Panel title="plain" type="transparent">
          <AppText>Transparent panel</AppText>
        </Panel>
        <ActionCard
          onPrimaryAction={noAction}
          onSecondaryAction={noAction}
          primaryActionLabel="connect"
          secondaryActionLabel="This is not my Scout"
        >
          <AppText style={{ padding: 16 }}>Robin Reed</AppText>
        </ActionCard>
      </Sample>
      <Sample title="Advancement tiles">
        <View style={{ flexDirection: 'row' }}>
          {ENTRIES.map((entry) => (
            <AdvancementItem advancement={entry} key={entry.id} />
          ))}
        </View>
        <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
          <Badge dateCompleted="2026-05-12" imageStyle={{ width: 70, height: 70 }} name="Camp Cook" progressColor="#039B03" />
          <Badge imageStyle={{ width: 70, height: 70 }} name="Knots" progress={30} progressColor="#FF6200" />
          <Badge enableLabel imageStyle={{ width: 70, height: 70 }} name="Maps" status="NOT_STARTED" />
        </View>
        <BadgeRow bookmark name="Woodland" onPress={noAction} progress={60} subLabel="Elective" />
        <ProgressBar completeLabel="Level 1" label="Level 2" marker progress={45} showProgressLabel />
        <AdventuresGrid
          adventures={[{ id: 1, name: 'Tracks', status: 'completed', dateCompleted: '2026-05-12' }, {}]}
          navigation={navigation}
          rankName="Heron"
        />
      </Sample>
      <Sample title="Merit badges">
        <MeritBadgesGrid
          includeAddStartNew
          isTablet={false}
          meritBadges={MERIT_BADGES}
          navigation={navigation}
          notStartedMeritBadges={NOT_STARTED}
        />
      </Sample>
      <Sample title="Activity logs">
        <ActivityLogSummaryCard
          details={{ progress: 46, total: { amount: 7, unit: 'Nights' } }}
          onPress={noAction}
          programCode="scoutsTRV"
          title="Camping"
          type="campingLogs"
        />
        <ActivityLogSummaryCard
          details={{ progress: 0, total: { amount: 0, unit: 'Miles' } }}
          programCode="sprigTrevana"
          title="Hiking"
          type="hikingLogs"
        />
        <ActivityLogSummaryCard
          details={{ progress: 80, total: { amount: 20, unit: 'Days' } }}
          programCode="mosselTrevana"
          title="Long Cruise"
          type="longCruiseLogs"
        />
        <Milestones includeCurrentValue milestones={[4, 8, 12]} programCode="ascenda" size={16} total={9} width={3} />
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <LogTotals
            total={[
              { unit: 'days', amount: 9 },
              { unit: 'nights', amount: 8 },
            ]}
          />
          <LogLevels summary={{ progress: 50 }} type="camping" />
        </View>
      </Sample>
      <Sample title="Lists">
        <List data={PEOPLE} renderItem={person} scrollEnabled={false} />
        <List data={PEOPLE} renderItem={person} scrollEnabled={false} type="gray" />
        <List data={PEOPLE} renderItem={person} scrollEnabled={false} type="card" />
        <List data={[]} renderItem={person} scrollEnabled={false} />
        <ErrorMessage inline message="You are offline." />
        <ErrorMessage message="The log could not be saved." />
      </Sample>
      <Sample title="Cards">
        <CardLink left={<AppText>1 </AppText>} onPress={noAction} title="Merit badges" />
        <Card
          icon="event"
          leftRender={() => <AppText>left</AppText>}
          onPress={noAction}
          subtitle="Subtitle"
          title="Summer camp"
          titleDesc="12 July"
        />
        <CommunityPost
          comments={2}
          content="We walked nine miles along the river and saw a heron."
          date="2026-05-12"
          name="Robin"
          saved
          summary="River hike"
        />
        <CommunityPost date="2026-05-12" name="Robin" summary="River hike" type="short" />
        <View style={{ height: 200 }}>
          <Button label="open the sheet" onPress={() => setSheetOpen(true)} />
          <BottomModal onClose={() => setSheetOpen(false)} visible={isSheetOpen}>
            <AppText style={{ paddingBottom: 24 }}>Status and date</AppText>
          </BottomModal>
        </View>
      </Sample>
      <Sample title="Choosers">
        <Feeling onChange={noAction} selected="proud" />
        <FiltersList filterImmediately={false} filters={FILTERS} onFiltersChange={noAction} />
        <View style={{ height: 120, width: 300, backgroundColor: '#003F87' }}>
          <Carousel
            data={['One', 'Two', 'Three']}
            renderItem={({ item }) => <AppText style={{ width: 300, color: 'white', textAlign: 'center' }}>{item}</AppText>}
          />
        </View>
      </Sample>
      <Sample title="Nothing here">
        <EmptyStateAlert
          description="Ask your leader to check the den of this scout."
          onPrimaryAction={noAction}
          onSecondaryAction={noAction}
          primaryActionLabel="try again"
          secondaryActionLabel="go back"
          title="den not found"
        />
        <AnimatedLoader />
        <Card image={generalImages.unitZenith} renderImage title="Zenith" />
      </Sample>
    </AppFrame>
  );
};
