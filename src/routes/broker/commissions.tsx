/*
 * Shows the broker's earnings: a commission ledger above and the statements below. The two parts
 * load independently and each has its own state panel, so each goes through loading and failure by
 * itself. A merged record of both serves the pull to refresh and the stale note. Route parameters
 * set the starting filters of the ledger.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { listOf } from '@/core/domain/json';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { CommissionLedger } from '@/partner/broker/CommissionLedger';
import { loadBrokerLedger } from '@/partner/broker/ledger';
import { StatementRows } from '@/partner/broker/StatementRows';
import { together } from '@/partner/together';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { filtersFromParams } from '@/ui/filters/selection';
import { Card } from '@/ui/kit/Card';
import { Section } from '@/ui/kit/Section';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * Keeps only the statements of the commissions response; the ledger above them has its own loader.
 */
const loadStatements = async () => listOf((await BrokerWorkspaceApi.commissions()).statements);

export default function BrokerCommissions() {
  const params = useLocalSearchParams();
  const { t } = useTranslation();
  // True when the role of the active workspace maps to the broker administrator. It switches the
  // producers option of the ledger; without an active workspace the role passed on is undefined.
  const isAdministrator = useSession(
    (state) => roleToPortal(state.activeWorkspace?.role_code) === 'broker_admin',
  );
  const ledger = useLoad(() => loadBrokerLedger(true), [], 'commissions');
  const statements = useLoad(loadStatements);
  const all = together(ledger, statements);

  // The statements panel is told that it is never empty, so an empty list still reaches the
  // function below, which then draws a card with an explanation. The ledger instead uses the
  // panel's own empty state when it has no rows.
  return (
    <PortalScreen tabs={brokerTabs} onRefresh={all.reload}>
      <BrandHeader back={false} title={t('portalTab_Earnings')} subtitle={t('brCommissionsSubtitle')} />
      <StaleNote record={all} />
      <StatePanel
        {...ledger}
        loadingLabel={t('brLoadingCommissions')}
        isEmpty={({ rows }) => rows.length === 0}
        emptyTitle={t('brNoCommission')}
        emptyMessage={t('brNoCommissionBody')}
      >
        {(loaded) => (
          <CommissionLedger {...loaded} producers={isAdministrator} initial={filtersFromParams(params)} />
        )}
      </StatePanel>
      <Section title={t('brStatements')}>
        <StatePanel {...statements} loadingLabel={t('brLoadingCommissions')} isEmpty={() => false}>
          {(list) =>
            list.length > 0 ? (
              <StatementRows withEarned statements={list} />
            ) : (
              <Card>
                <Text color={colors.neutral600}>{t('brStatementsAppear')}</Text>
              </Card>
            )
          }
        </StatePanel>
      </Section>
    </PortalScreen>
  );
}
