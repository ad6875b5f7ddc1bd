/*
 * Puts together the profile page of the selected scout. One selector supplies the scout's data,
 * and the tab passes it down to the ribbon, the info card and the parents list. The programme, the
 * feature flags and whether a leader is viewing a youth decide which further sections appear. A
 * pull fetches the scout again, and a new picture is handled by a sheet beside the scroll view.
 */
import { StyleSheet, View } from 'react-native';
import { TvFlatCard, TvIcon, TvSubtitle2 } from 'kit';
import { Flag } from 'app/components/flags';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { RibbonProfile } from 'app/components/persons/ribbon-profile';
import { LEADERSHIP } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { programAdvancement } from 'app/state/advancements/program-rules';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getScoutData } from 'app/state/user/thunks';
import { MyLeadershipPanel } from '../leadership/my-leadership-panel';
import { usePictureChange } from '../profile/use-picture-change';
import { useRefresh } from 'app/components/frame/use-refresh';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { ForumFormField } from '../units/forum-form-field';
import { Fundraising } from '../storefront/fundraising';
import { AdditionalInfo } from './additional-info';
import { BasicInfo } from './basic-info';
import { Parents } from './parents';
import { getGroupLabel, scoutProfileTabSelector } from './scout-profile-selector';

/**
 * The flag paths are constants outside the component, so Flag receives the same array on each
 * render.
 */
const LEADERSHIP_PANEL = ['advancements', 'leadership', 'panel'] as const;
const FUNDRAISING = ['kiv', 'manageFundraisers'] as const;
const PASSBOOK = ['profile', 'passbook'] as const;

export const ProfileTab = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  // The remaining fields are read from scout where they are needed; the three taken out below are
  // used in several places.
  const scout = useAppSelector(scoutProfileTabSelector);
  const { selectedUserId, program, viewYouthAsLeader } = scout;
  // The hook supplies the sheet to render, the function that opens it and a picture. That picture
  // takes precedence over the stored one below, which is the fallback while it is empty.
  const { sheet, openSheet, picture } = usePictureChange(selectedUserId);
  // Passes true for two further arguments, unlike the plain call that ScoutMain makes when the
  // screen gets focus.
  const { refreshing, refresh } = useRefresh(() => dispatch(getScoutData(selectedUserId, true, true)));
  // The spinner also turns for loads that weren't started by a pull, through scout.loading.
  // Fundraising and the passbook are left out when a leader views a youth, even if their flags are
  // on. The leadership panel needs both a programme that has leadership and its flag. The sheet
  // stands outside the scroll view, so it doesn't scroll away and isn't remounted when the key
  // changes with the scout.
  return (
    <View style={styles.fill}>
      <ScrollViewRefresh
        contentContainerStyle={styles.content}
        // The key scrolls back to the top for another scout.
        key={selectedUserId}
        onRefresh={refresh}
        refreshing={refreshing || scout.loading}
      >
        <RibbonProfile
          editable
          gender={scout.gender}
          isScout
          onEdit={openSheet}
          picture={picture || scout.picture}
          programCode={program.code}
          rank={scout.rank}
          userId={selectedUserId}
        >
          <BasicInfo
            cfMember={scout.cfMember}
            fullName={scout.fullName}
            isZenithExtension={scout.isZenithExtension}
            onEditPress={() => navigate('UpdateProfile', { parent: false })}
            programs={scout.programs}
            viewYouthAsLeader={viewYouthAsLeader}
            zenithExtExpiryDt={scout.zenithExtExpiryDt}
          />
        </RibbonProfile>
        <AdditionalInfo
          councilName={scout.councilName}
          group={getGroupLabel({ ...scout, programCode: program.code }, translate)}
          isUserParent={scout.isUserParent}
          unitName={scout.unitName}
          unitSubscription={scout.unitSubscription}
        />
        {viewYouthAsLeader ? null : (
          <Flag name={FUNDRAISING}>
            <TvSubtitle2 style={styles.heading}>{translate('kiv.fundraising')}</TvSubtitle2>
            <Fundraising />
          </Flag>
        )}
        {viewYouthAsLeader ? null : (
          <Flag name={PASSBOOK}>
            <TvFlatCard
              left={<TvIcon name="card-membership" />}
              onPress={() => navigate('Passbook')}
              right={<TvIcon name="chevron-right" />}
              style={styles.link}
              testID="open-passbook"
              title={capitalizeFirstLetter(translate('passbook.sceneTitle'))}
            />
          </Flag>
        )}
        <ForumFormField />
        <Parents parents={scout.parents} />
        {programAdvancement(LEADERSHIP, program.code) ? (
          <Flag name={LEADERSHIP_PANEL}>
            <MyLeadershipPanel />
          </Flag>
        ) : null}
      </ScrollViewRefresh>
      {sheet}
    </View>
  );
};

/**
 * The gap in content separates the sections, which is why the heading sets its own bottom margin
 * to 0.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: 32, gap: 12 },
  heading: { marginHorizontal: 16, marginBottom: 0 },
  link: { marginHorizontal: 16, borderRadius: 12, paddingHorizontal: 8 },
});
