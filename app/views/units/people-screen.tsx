/*
 * Gives lists of people a common frame: it finds the unit, asks the caller to load it, shows a
 * banner on failure and draws the rows. The caller owns the data. Its load function returns
 * nothing, and the results arrive as new people, loading and errorKey props. Trying again runs the
 * same load function.
 */
import { useEffect } from 'react';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { TvBannerAlert } from 'kit';
import { capitalize } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import type { RootState } from 'app/state/types';
import { getUserUnit } from 'app/state/user/selectors';

/** The user's own address, which gets a copy of emails to leaders and parents. */
export const getOwnEmail = ({ profiles, user }: RootState): string => profiles[user.id ?? '']?.emails?.[0]?.email ?? '';

/**
 * The screen touches a person only through keyOf and renderPerson, so the type stays open. The
 * comma in PeopleScreen's <Person,> is needed, because a .tsx file would otherwise read it as a
 * JSX tag.
 */
interface PeopleScreenProps<Person> {
  id: string;
  titleKey: TextKey;
  loading: boolean;
  /** The error message for a list that couldn't be read. */
  errorKey?: TextKey;
  people: readonly Person[];
  /**
   * Must differ for each row, because React uses it to tell the rows apart.
   */
  keyOf: (person: Person) => string;
  renderPerson: (person: Person) => ReactElement;
  /** Must be the same function on each render, because a new one is called again. */
  load: (unitGuid: string) => void;
}

/** People of the viewed scout's unit. */
export const PeopleScreen = <Person,>(props: PeopleScreenProps<Person>) => {
  const { id, titleKey, loading, errorKey, people, keyOf, renderPerson, load } = props;
  const translate = useTranslate();
  const unitGuid = useAppSelector((state) => getUserUnit(state)?.organizationGuid);
  useEffect(() => {
    // Without a guid nothing is requested, and the message below explains why the list is empty.
    if (unitGuid) load(unitGuid);
  }, [load, unitGuid]);
  // The caller's error wins over the missing unit. When the guid is missing, the banner also gets
  // no onAction, since there is nothing to load again.
  const messageKey = errorKey ?? (unitGuid ? undefined : 'dashboard.unitLeaders.noGuidError');
  // The banner's key includes the message and the loading flag, so a failed retry mounts a new
  // banner even when the message is the same.
  return (
    <Layout id={id} isScoutScreen leftAction={<GoBackBtn />} loading={loading} title={capitalize(translate(titleKey))}>
      {messageKey ? (
        <TvBannerAlert
          actionLabel={translate('global.tryAgain')}
          key={`${messageKey}-${String(loading)}`}
          message={translate(messageKey)}
          onAction={unitGuid ? () => load(unitGuid) : undefined}
          secondaryActionLabel={translate('global.dismiss')}
          variant="error"
        />
      ) : null}
      <FlatList
        contentContainerStyle={[contentColumn, styles.content]}
        data={people}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderPerson(item)}
      />
    </Layout>
  );
};

const styles = StyleSheet.create({ content: { paddingVertical: 8 } });
