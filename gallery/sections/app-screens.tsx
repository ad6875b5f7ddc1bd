/*
 * Shows the parts that make up whole screens, in two gallery sections. `AppScreensSection` places
 * the screen frame in boxes of phone height, once with content to refresh and once with a long
 * list that can be searched and reversed. `AppControlsSection` shows dialogs, tabs, the service
 * panel and inputs for numbers and choices. No service is called: data is fixed, and refreshing is
 * a timer. `AppFrame` must surround both, because it binds the store that `Connected` passes on.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { Button } from 'app/components/library/button';
import { CardLink } from 'app/components/library/card-link';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { HtmlText } from 'app/components/library/html-text';
import { Layout } from 'app/components/frame/layout';
import { ListRefresh } from 'app/components/frame/list-refresh';
import { Modal } from 'app/components/dialogs/modal';
import type { ModalProps } from 'app/components/dialogs/modal';
import { NumberPicker } from 'app/components/inputs/number-picker';
import { PanelAdvancements } from 'app/components/library/panel-advancements';
import { PanelTab } from 'app/components/frame/panel-tab';
import { RadioGroup } from 'app/components/inputs/radio-group';
import { Rating } from 'app/components/inputs/rating';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { SearchBar } from 'app/components/inputs/search-bar';
import type { SelectedSort } from 'app/components/inputs/sort-order-list';
import { TabNavigator } from 'app/components/frame/tab-navigator';
import { SegmentedControl } from 'app/components/inputs/segmented-control';
import { AppText } from 'app/components/library/app-text';
import { ServicePanel } from 'app/views/logs/service-panel';
import { getBoundStore } from 'app/config/store-access';
import { AppFrame } from '../app-frame';
import { Sample } from '../parts';

const noAction = () => undefined;

/**
 * Must be rendered inside `AppFrame`, since the store is looked up during rendering and the frame
 * binds it just before its children render. That store has only `getState`, `dispatch` and
 * `subscribe`, hence the cast. Its dispatch does nothing and it never notifies, so connected
 * components see a fixed state.
 */
const Connected = ({ children }: { children: ReactNode }) => <Provider store={getBoundStore() as unknown as Store}>{children}</Provider>;

/**
 * Ids and names count from 1, so index 0 becomes 'Scout 1' and the last is 'Scout 1000'. Built
 * once, so the records stay the same objects across renders and searches.
 */
const NAMES = Array.from({ length: 1000 }, (_, index) => ({ id: index + 1, name: `Scout ${index + 1}` }));
const SORTS = [
  { orderBy: 'name', type: 'alphabetically' },
  { orderBy: 'date', type: 'date' },
];

/**
 * A component of its own, so that typing a query renders this list again and not the sample screen
 * above it. Its state lies below `AppFrame` and starts afresh when the frame remounts.
 */
const ListScreen = () => {
  const [query, setQuery] = useState('');
  // Empty until an order is chosen; without a direction the list keeps its original order.
  const [sort, setSort] = useState<Partial<SelectedSort>>({});
  // Feeds the filter controls of the search bar. The rows depend only on the query and the
  // direction.
  const [filters, setFilters] = useState([
    { type: 'status', name: 'inProgress', selected: false },
    { type: 'status', name: 'completed', selected: true },
  ]);
  // Matches any part of the name and ignores case: 'scout 99' finds 'Scout 99' and 'Scout 990' to
  // 'Scout 999', 11 rows.
  const shown = NAMES.filter(({ name }) => name.toLowerCase().includes(query.toLowerCase()));
  // Only the direction affects the rows, not `orderBy`; 'desc' puts 'Scout 1000' first. `reverse`
  // works in place, so it gets a copy and `shown` keeps its order.
  return (
    <Layout id="list" isScoutScreen leftAction={<GoBackBtn />} scoutSelector title="my unit">
      <SearchBar
        buttonCustomProps={null}
        filters={filters}
        onFiltersChange={setFilters}
        onQueryChange={setQuery}
        onSortSelected={setSort}
        query={query}
        resultsType="scouts"
        selectedSort={sort}
        sortOptions={SORTS}
      />
      <ListRefresh
        data={sort.direction === 'desc' ? [...shown].reverse() : shown}
        onRefresh={noAction}
        renderItem={({ name }) => <AppText size="large">{name}</AppText>}
      />
    </Layout>
  );
};

/** The whole screen frame in the height of a phone, as a user sees it. */
export const AppScreensSection = () => {
  // Shared by the frame and the scroll view, so both show the same refresh.
  const [loading, setLoading] = useState(false);
  return (
    <AppFrame>
      <Connected>
        <Sample title="A scout's screen">
          <View style={{ height: 620 }}>
            <Layout
              id="sample"
              isScoutScreen
              leftAction={<GoBackBtn />}
              loading={loading}
              rightAction={<HeaderButton icon="share" />}
              title="merit badge details"
            >
              <ScrollViewRefresh
                errorMessage="We cannot complete that task right now."
                onRefresh={() => {
                  setLoading(true);
                  // Takes the place of a request: the loading state ends after a second and a
                  // half.
                  setTimeout(() => setLoading(false), 1500);
                }}
                refreshing={loading}
                showRefreshMessage
              >
                <PanelAdvancements actionTitle="see all" title="camping" type="white">
                  <HtmlText text="<h2>Before the trip</h2>Plan a <b>menu</b> for two days.<ul><li>Breakfast</li><li>Dinner</li></ul>" />
                </PanelAdvancements>
                <CardLink onPress={noAction} title="requirements" />
              </ScrollViewRefresh>
            </Layout>
          </View>
        </Sample>
        <Sample title="A list of 1000">
          <View style={{ height: 620 }}>
            <ListScreen />
          </View>
        </Sample>
      </Connected>
    </AppFrame>
  );
};

/**
 * Created once, outside any component. A navigator created during rendering would be a new
 * component type each time, and React would remount the tabs and lose the selected one.
 */
const Tabs = createMaterialTopTabNavigator();
const TAB_SCREENS = ['Profile', 'Advancements', 'Activities', 'Payment logs'].map((name) => ({
  name,
  // Each screen keeps its own name through the closure. As the functions are made only once, the
  // navigator gets the same component on each render.
  component: () => <AppText style={{ padding: 24 }}>{name}</AppText>,
  scrollable: name !== 'Profile',
}));

/**
 * One record for each kind of dialog. The type serves as button label and React key, so it may
 * occur only once here. In the 'save' record the counts add up: 10 done and 2 failed make the
 * total of 12.
 */
const MODALS: ModalProps[] = [
  {
    type: 'confirm',
    title: 'Delete this log?',
    note: 'It cannot be brought back.',
    confirmLabel: 'delete',
    onPress: noAction,
    onClose: noAction,
  },
  { type: 'error', title: 'The log was not saved', onClose: noAction },
  { type: 'save', title: 'Saving', total: 12, done: 10, fail: 2 },
  { type: 'saveOffline', onClose: noAction },
  { type: 'success', title: 'Saved', onClose: noAction },
  { type: 'logout', title: 'Log out?', note: 'Your data stays on this device.', onPress: noAction, onClose: noAction },
];

export const AppControlsSection = () => {
  // Undefined means that no dialog is open.
  const [shown, setShown] = useState<ModalProps>();
  const [rate, setRate] = useState(3);
  const close = () => setShown(undefined);
  // The spread puts `close` after the record's own callbacks, so both closing and confirming
  // dismiss the dialog. It also adds callbacks to records that have none, such as 'save', which is
  // why the result is cast. The tabs and the service panel each have their own
  // `NavigationContainer`; they stand side by side, since React Navigation doesn't accept one
  // container nested in another without further measures.
  return (
    <AppFrame>
      <Sample row title="Dialogs">
        {MODALS.map((modal) => (
          <Button key={modal.type} label={modal.type} onPress={() => setShown(modal)} />
        ))}
        {shown ? <Modal {...({ ...shown, onClose: close, onPress: close } as ModalProps)} visible /> : null}
      </Sample>
      <Sample title="Tabs of a screen">
        <View style={{ height: 160 }}>
          <NavigationContainer>
            <TabNavigator TabsNavigator={Tabs} tabScreens={TAB_SCREENS} />
          </NavigationContainer>
        </View>
      </Sample>
      <Sample title="Service logs of the career programme">
        <NavigationContainer>
          <ServicePanel
            styles={{ LIGHT_GRAY: '#E0E0DB', PROGRAM_PRIMARY: '#221850', PROGRAM_SECONDARY: '#0C7CFF' }}
            summary={{ progress: 60 }}
            total={[{ unit: 'hours', amount: 9 }]}
          />
        </NavigationContainer>
      </Sample>
      <Sample title="Numbers, choices">
        <NumberPicker decimalPlaces={2} incrementValue={0.25} min={0.01} title="miles" />
        <Rating initialRate={rate} label="Ease of use" onSelect={setRate} />
        <RadioGroup
          defaultValue
          label="Counts toward the top rank"
          options={[
            { keyName: 'yes', label: 'yes', value: true },
            { keyName: 'no', label: 'no', value: false },
          ]}
        />
        <SegmentedControl
          values={[
            { key: 'day', label: 'Day' },
            { key: 'week', label: 'Week' },
            { key: 'month', label: 'Month' },
          ]}
        />
        <PanelTab
          contents={{ one: <AppText>First content</AppText>, two: <AppText>Second content</AppText> }}
          titles={[
            { label: 'First', ref: 'one' },
            { label: 'Second', ref: 'two' },
          ]}
        />
      </Sample>
    </AppFrame>
  );
};
