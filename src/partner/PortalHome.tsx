/*
 * Lays out the home screen that the agent, broker and carrier portals can share, from what the
 * caller hands in. The dashboard's load feeds the note on stale data and the panel with the
 * figures, and its reload runs on a pull and on coming back to the screen. The tiles become the
 * workspace menu, with their texts translated at each drawing.
 */
import type { ReactNode } from 'react';
import type { PartnerDashboard } from '@/core/api/agent';
import { listOf } from '@/core/domain/json';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { PortalHeader } from '@/runtime/portal/PortalHeader';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import type { PortalTab } from '@/runtime/portal/portalTabs';
import { WorkspaceMenu } from '@/runtime/portal/WorkspaceMenu';
import { StatePanel } from '@/ui/data/StatePanel';
import type { LoadState } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { StaleNote } from '@/ui/detail/StaleNote';
import type { IconName } from '@/ui/kit/iconPaths';
import { KpiGrid } from './KpiGrid';
import type { KpiRoutes } from './kpiCards';

/**
 * Read by position when the menu is built, so the order matters: label and subtitle are both copy
 * keys, and the compiler would not notice them swapped.
 */
export type HomeTile = readonly [href: string, icon: IconName, label: CopyKey, subtitle: CopyKey];

interface Props {
  portal: 'agent' | 'broker' | 'carrier';
  tabs: readonly PortalTab[];
  title: string;
  subtitle: string;
  dashboard: LoadState<PartnerDashboard>;
  /**
   * Goes to the grid untouched; it says where a figure leads.
   */
  figures: KpiRoutes;
  tiles: readonly HomeTile[];
  /** Between the header and the figures. */
  above?: ReactNode;
}

/** Where a partner's day begins: the figures, and the ways into every module. */
export function PortalHome({ portal, tabs, title, subtitle, dashboard, figures, tiles, above }: Props) {
  const { t } = useTranslation();
  // Clients pay and colleagues work meanwhile.
  useReturn(dashboard.reload);
  // Only the figures wait for the dashboard. Header, `above` and the menu stand outside the panel,
  // so the modules can be reached while it loads, fails or has no metrics. Metrics pass through
  // `listOf` both for the empty check and for the grid, so the two judge the same list.
  return (
    <PortalScreen tabs={tabs} onRefresh={dashboard.reload}>
      <PortalHeader portal={portal} title={title} subtitle={subtitle} />
      {above}
      <StaleNote record={dashboard} />
      <StatePanel
        {...dashboard}
        loadingLabel={t('agLoadingDashboard')}
        isEmpty={({ metrics }) => listOf(metrics).length === 0}
        emptyTitle={t('agNoActivity')}
        emptyMessage={t('agNoActivityBody')}
      >
        {({ metrics }) => <KpiGrid metrics={listOf(metrics)} routes={figures} />}
      </StatePanel>
      <WorkspaceMenu
        items={tiles.map(([href, icon, label, about]) => ({
          href,
          icon,
          label: t(label),
          subtitle: t(about),
        }))}
      />
    </PortalScreen>
  );
}
