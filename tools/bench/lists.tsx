/*
 * Renders the application's list and search with generated rows, so that a browser can measure
 * scrolling and searching without real data. The address's hash picks a row builder, and the rows
 * then stay in state while the search text narrows them to what is shown. Badges are drawn as a
 * grid of tiles in three columns, the other kinds as a plain list.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TileGrid } from 'app/components/advancement/tile-grid';
import { SearchBar } from 'app/components/inputs/search-bar';
import { AppText } from 'app/components/library/app-text';
import { List } from 'app/components/library/list';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import { Scouts } from 'app/components/persons/scout-card';
import { RootProviders } from 'app/navigation/root-providers';
import { filter } from 'app/state/advancements/list-helpers';
import type { AdvancementEntry } from 'app/state/advancements/types';
import type { ProfileEntry } from 'app/state/profiles/types';

interface Row {
  id: number;
  name: string;
  status?: string;
  progress?: number;
  /** Only youth in a roster have one. */
  entry?: ProfileEntry;
}

/**
 * The cast covers a profile with only a few fields, so a component that reads further ones needs
 * them added here.
 */
const youth = (id: number): Row => {
  const name = `Youth Member ${id}`;
  const program = { programCode: 'seniorTrevana', programId: 2, program: 'Senior Trevana', unitId: 45 };
  return {
    id,
    name,
    entry: { profile: { userId: String(id), fullName: name, gender: 'F' }, programs: [program] } as unknown as ProfileEntry,
  };
};

/**
 * The keys include the "#", as `location.hash` does. Ids start at 1, while progress starts at 0:
 * "Badge 150" has 49.
 */
const rowsOf: Readonly<Record<string, () => Row[]>> = {
  '#rows': () => Array.from({ length: 1000 }, (_, id) => ({ id: id + 1, name: `Row ${id + 1}` })),
  '#badges': () => Array.from({ length: 150 }, (_, id) => ({ id: id + 1, name: `Badge ${id + 1}`, status: 'STARTED', progress: id % 100 })),
  '#roster': () => Array.from({ length: 500 }, (_, id) => youth(id + 1)),
};

const doNothing = () => undefined;
const renderRow = ({ entry, name }: Row) =>
  entry ? <Scouts disabled={false} entry={entry} onSelect={doNothing} selected={false} /> : <AppText>{name}</AppText>;

/** The application's own list and search, with the rows that the address asks for. */
export const Lists = () => {
  // Builds the rows once, on mounting, so typing filters the same array. An unknown hash gives an
  // empty list.
  const [rows] = useState(() => rowsOf[window.location.hash]?.() ?? []);
  const [query, setQuery] = useState('');
  const shown = useMemo(() => filter(rows, query), [query, rows]);
  return (
    <RootProviders theme={{}}>
      <View style={styles.page}>
        <SearchBar onQueryChange={setQuery} query={query} />
        {window.location.hash === '#badges' ? (
          <TileGrid
            columns={3}
            data={shown as unknown as AdvancementEntry[]}
            images={meritBadgeImages}
            onPress={doNothing}
            testID="bench-list-testId"
          />
        ) : (
          <List data={shown} renderItem={renderRow} testId="bench" />
        )}
      </View>
    </RootProviders>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
