/*
 * Builds the two dashboards from one factory. Each asks for the panels that suit the view, keeps
 * those that have a component for its side, and wraps each in its feature flag. If none is left, a
 * note explains why.
 */
import { memo } from 'react';
import { Flag } from 'app/components/flags';
import { toFlagKeys } from 'app/config/feature-flags';
import { FriendlyNote } from 'app/components/library/friendly-note';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import type { AdvancementsView } from 'app/state/advancements/advancements-tab';
import { getDashboardStyles } from './dashboard-styles';
import { getShownPanels } from './panels';

const ids = new Map<string, string>();

const getId = (title: string, label: string): string => {
  const key = `${title}-${label}`;
  const id = ids.get(key) ?? title + label;
  ids.set(key, id);
  return id;
};

/**
 * Call this at module level only. A call during rendering would create a new component type each
 * time, and React would mount all panels anew.
 */
const createDashboard = (name: string, side: 'YouthPanel' | 'LeaderPanel') => {
  const Dashboard = (view: AdvancementsView) => {
    const navigation = useNavigate();
    const translate = useTranslate();
    const styles = getDashboardStyles(view.program.code, view.nightMode);
    const all = getShownPanels(view);
    const panels = all.filter((panel) => panel[side]);
    // While the user is still loading, an empty result draws nothing, so the note doesn't flash up
    // too early.
    if (panels.length === 0 && !view.loadingUser) {
      // Panels that exist only for the other side lead to a different text than no panels at all.
      // Without a program code, neither applies and the text says so.
      const ofProgram = all.length > 0 ? 'myAdvancements.notForLeaders' : 'myAdvancements.nothingHere';
      const text = translate(view.program.code ? ofProgram : 'myAdvancements.noProgram');
      return <FriendlyNote icon="emoji-events" text={text} />;
    }
    return panels.map((panel) => {
      // The filter above doesn't narrow the type, hence the second check before rendering.
      const Panel = panel[side];
      return Panel ? (
        <Flag key={panel.kind} name={toFlagKeys(`advancements.${panel.flag}`)}>
          <Panel {...view} getId={getId} navigation={navigation} styles={styles} />
        </Flag>
      ) : null;
    });
  };
  Dashboard.displayName = name;
  return memo(Dashboard);
};

/** The viewed scout's advancement, for the scout and their parents. */
export const Trevana = createDashboard('Trevana', 'YouthPanel');

/** A short version for leaders who opened the scout from the roster. */
export const LeaderAdvancements = createDashboard('LeaderAdvancements', 'LeaderPanel');
