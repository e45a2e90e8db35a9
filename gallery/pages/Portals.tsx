/*
 * Shows the building blocks of the agent, broker and insurer portals with fixed data, from headers
 * and figures down to tab bars. Labels come partly from the translations and partly from constants
 * above the component, and those constants also pair figures with routes. Presses end in one empty
 * handler, so pressing a sample's button changes nothing here. The load gate is drawn in several
 * situations that differ only in its loading, error and row props.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { KpiGrid } from '@/partner/KpiGrid';
import { AgentAvatar } from '@/runtime/portal/AgentAvatar';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentEmptyState } from '@/runtime/portal/AgentEmptyState';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentStatusChip } from '@/runtime/portal/AgentStatusChip';
import { DrillHeader } from '@/runtime/portal/DrillHeader';
import { HeritageAccent } from '@/runtime/portal/HeritageAccent';
import { PortalHeader } from '@/runtime/portal/PortalHeader';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { agentTabs, brokerTabs, carrierTabs } from '@/runtime/portal/portalTabs';
import { WorkspaceMenu } from '@/runtime/portal/WorkspaceMenu';
import { ModuleCard } from '@/runtime/workspace/ModuleCard';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Text } from '@/ui/Text';
import { agentType } from '@/ui/theme';
import { Sample, Samples } from '../Samples';

/**
 * One shared handler for the samples that need one. It does nothing, so loading, disabled and busy
 * variants can be given the same callback as the ordinary ones without a press altering the page.
 */
const press = () => {};
/**
 * Each word is handed to AgentStatusChip as its status and also serves as the React key, so the
 * entries must stay distinct. They carry no tone or icon here, unlike the last chip of that
 * sample, which receives a label, a tone and an icon of its own.
 */
const WORDS = ['Paid', 'Accrued', 'Pending Verification', 'Suspicious', 'Signed Out'];

/**
 * The figures vary on purpose in what they carry: Clients has no tone, and the last value is the
 * number 0 where the others are strings. Zero is falsy, so code that tests a value for truth
 * instead of for presence would treat this figure as missing.
 */
const FIGURES = [
  { label: 'Renewals due', value: '3', tone: 'warning' },
  { label: 'Clients', value: '42' },
  { label: 'Commission available', value: '1 250 000 FCFA', tone: 'info' },
  { label: 'Unknown figure', value: 0, tone: 'danger' },
];
/**
 * Keys repeat the label of a figure letter for letter, because the label is the only thing the two
 * tables share. 'Renewals due' and 'Clients' therefore have an entry, while 'Commission available'
 * and 'Unknown figure' have none and show the grid without a route. Renaming a label above means
 * renaming its key here too. The constant assertion keeps the label names and paths as literal
 * types instead of plain strings.
 */
const ROUTES = {
  'Renewals due': { label: 'kpiRenewalsDue', href: '/agent/renewals' },
  Clients: { label: 'kpiClients', href: '/agent/clients' },
} as const;

/** What the portals of agents, brokers and insurers are made of. */
export function Portals() {
  // The translator comes from a hook, so the translated texts are looked up inside the component,
  // while the constants above are built once, when the module loads.
  const { t } = useTranslation();
  // The three load gates all have null data: the first is loading with two rows, the second has
  // the error 'gone', the third is neither loading nor failed. Their child is a function, so
  // content is built by the gate when it calls it; here it returns null, which leaves nothing but
  // the gate's own states to see. In the card of rows, the first has its divider switched off, and
  // the others show a row without a chevron, a dangerous one and a busy one.
  return (
    <Samples title="Portals">
      <Sample name="the agents' headers">
        <DrillHeader title={t('secSessionsTitle')} />
      </Sample>
      <Sample name="the header of a home">
        <PortalHeader portal="broker" title={t('role_broker_admin')} subtitle={t('role_broker_admin_sub')} />
      </Sample>
      <Sample name="figures that wait for the person, and others">
        <KpiGrid metrics={FIGURES} routes={ROUTES} />
      </Sample>
      <Sample name="the ways into the modules">
        <WorkspaceMenu
          items={[
            {
              href: '/agent/quotes',
              icon: 'signature',
              label: t('agQuotes'),
              subtitle: t('agQuotesPrepared'),
            },
            { href: '/agent/catalogue', icon: 'store', label: t('catTitle'), subtitle: t('catMenuSubtitle') },
          ]}
        />
      </Sample>
      <Sample name="a module, open and closed to the person">
        <ModuleCard title={t('caSettlements')} subtitle={t('role_finance_sub')} onPress={press} />
        <ModuleCard restricted title={t('caBordereaux')} subtitle={t('role_finance_sub')} onPress={press} />
      </Sample>
      <Sample name="an agent's states">
        <ChipRow>
          {WORDS.map((word) => (
            <AgentStatusChip key={word} status={word} />
          ))}
          <AgentStatusChip label={t('secCurrentSession')} tone="info" icon="smartphone" />
        </ChipRow>
      </Sample>
      <Sample name="an agent's buttons">
        <AgentButton label={t('agentSaveChanges')} icon="save" onPress={press} />
        <AgentButton label={t('agentSaveChanges')} loading onPress={press} />
        <AgentButton label={t('retry')} variant="secondary" onPress={press} />
        <AgentButton label={t('signOutAll')} variant="danger" icon="log-out" disabled onPress={press} />
      </Sample>
      <AgentSection title={t('secActiveSessions')} action={<AgentAvatar name="Estelle Marie Mbarga" />}>
        <AgentCard padded={false}>
          <AgentNavRow
            divider={false}
            icon="smartphone"
            title="Tecno Spark"
            subtitle="Android · Douala"
            status="Current"
            onPress={press}
          />
          <AgentNavRow icon="key" title={t('secPassword')} subtitle={t('secPasswordOtp')} chevron={false} />
          <AgentNavRow danger icon="trash-2" title={t('deleteAccount')} onPress={press} />
          <AgentNavRow busy icon="download" title={t('agentDownloadData')} onPress={press} />
        </AgentCard>
        <AgentCard tone="danger">
          <HeritageAccent opacity={1} />
          <Text style={agentType.body}>{t('agentDeleteConfirmBody')}</Text>
        </AgentCard>
      </AgentSection>
      <Sample name="nothing yet, still loading, failed, not there">
        <AgentEmptyState
          icon="history"
          title={t('laEmpty')}
          body={t('laEmptyBody')}
          actionLabel={t('refresh')}
          onAction={press}
        />
        <AgentLoadGate loading data={null} reload={press} rows={2}>
          {() => null}
        </AgentLoadGate>
        <AgentLoadGate loading={false} error="gone" data={null} reload={press}>
          {() => null}
        </AgentLoadGate>
        <AgentLoadGate loading={false} data={null} reload={press}>
          {() => null}
        </AgentLoadGate>
      </Sample>
      <Sample name="the tabs of agents, brokers and insurers">
        <PortalTabBar tabs={agentTabs} />
        <PortalTabBar tabs={brokerTabs} />
        <PortalTabBar tabs={carrierTabs} />
      </Sample>
    </Samples>
  );
}
