/*
 * Shows a counselor's picture, name and ways of contact on one page. The route gives the ids of
 * the counselor and the badge, and a selector uses them to pick the details from the store. The
 * screen dispatches no request itself, so it can only show what the store holds. The banner's
 * ground follows the theme, and its text colour is derived from that ground.
 */
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { avatars } from 'app/components/library/default-avatars';
import { Layout } from 'app/components/frame/layout';
import { AppText } from 'app/components/library/app-text';
import { contentColumn } from 'app/components/library/content-column';
import { Communication } from 'app/components/library/communication';
import { ImageLoad } from 'app/components/library/image-load';
import { List } from 'app/components/library/list';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getCounselorDetails } from 'app/state/merit-badges/selectors';
import { shallowEqual } from 'react-redux';
import { readableColor } from 'kit/utils/colors';
import { capitalize, capitalizeWords } from 'kit/utils/text';
import { ScrollView } from 'react-native-gesture-handler';

/** The counselor whom the scout can contact about a merit badge. */
export const Counselor = () => {
  const translate = useTranslate();
  // The badge details screen passes both ids when its counselor avatar is pressed, and the
  // selector below takes both.
  const { counselorId, meritBadgeId } = useRouteParams('Counselor');
  // `shallowEqual` compares the result field by field, so a new object with the same values
  // doesn't cause a render. `name` needs a default because it goes through `capitalizeWords`; the
  // other fields may stay undefined.
  const {
    name = '',
    phone,
    email,
    picture,
  } = useAppSelector((state) => getCounselorDetails(state, counselorId, meritBadgeId), shallowEqual);
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  // The hook follows the window, so the banner adapts after a rotation. Its minimum height is 34%
  // of the window's: 272 for a height of 800.
  const { height } = useWindowDimensions();
  const { BACKGROUND_DARKEN, PROGRAM_PRIMARY, PRIMARY, nightMode } = useAppTheme(true);
  // Night mode takes precedence over the programme's colour. `PRIMARY` steps in only if the theme
  // has no `PROGRAM_PRIMARY`.
  const ground = nightMode ? BACKGROUND_DARKEN : (PROGRAM_PRIMARY ?? PRIMARY);
  // The ground differs by theme, so the text colour is computed from white and the current ground
  // instead of being fixed.
  const ink = { color: readableColor('#ffffff', ground) };
  // Each contact is an object with a single key, because it is spread into `Communication` as
  // props. Both entries are in the list even if just one value is known; the list is left out when
  // phone and email are both empty.
  const contacts = [
    { title: translate('global.phone'), contact: { phone } },
    { title: translate('global.email'), contact: { email } },
  ];

  return (
    <Layout id="counselor" isScoutScreen leftAction={<GoBackBtn />} title={translate('meritBadges.counselorTitle')}>
      <ScrollView>
        <View style={[styles.banner, { backgroundColor: ground, minHeight: height * 0.34 }]}>
          <ImageLoad
            fallback={avatars.defaultParentLeader}
            source={picture ? { uri: picture } : undefined}
            style={[styles.picture, isTablet && styles.largePicture]}
          />
          <AppText style={ink} textTransform="upperCase">
            {translate('meritBadges.counselorTitle')}
          </AppText>
          <AppText bold size="huge" style={[styles.name, ink]}>
            {capitalizeWords(name)}
          </AppText>
        </View>
        <View style={styles.column}>
          <Panel style={styles.panel} title={translate('meritBadges.contact')}>
            {phone || email ? (
              <List
                data={contacts}
                renderItem={({ title, contact }) => (
                  <View style={styles.contact}>
                    <AppText bold>{capitalize(title)}</AppText>
                    <Communication {...contact} containerStyle={styles.action} valueButton />
                  </View>
                )}
                scrollEnabled={false}
              />
            ) : null}
          </Panel>
        </View>
      </ScrollView>
    </Layout>
  );
};

/**
 * The negative margin of `column` pulls the panel 16 up over the banner. The banner's bottom
 * padding of 40 still leaves 24 between the name and the panel's column, so change the two
 * together. `largePicture` follows `picture` in the style array and thereby overrides its size on
 * tablets.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center', justifyContent: 'center', gap: 8, paddingTop: 24, paddingBottom: 40, paddingHorizontal: 16 },
  picture: { width: 120, height: 120, borderRadius: 38, boxShadow: '0px 4px 12px rgba(0, 0, 0, 0.3)' },
  largePicture: { width: 240, height: 240, borderRadius: 64 },
  name: { textAlign: 'center' },
  column: { ...contentColumn, marginTop: -16, paddingHorizontal: 16 },
  panel: { marginHorizontal: 0, borderRadius: 12 },
  contact: { gap: 4, paddingVertical: 4 },
  action: { justifyContent: 'flex-start' },
});
