/*
 * Lists commission statements as rows with their number, period, amounts and status. Amounts and
 * periods are formatted here, so callers pass the statements as the server gave them.
 */
import type { CommissionStatement } from '@/core/api/broker';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { RecordRow } from '@/ui/kit/RecordRow';
import { ListRows } from '@/ui/list/ListRows';
import { joined } from '../joined';
import { usePeriod } from '../usePeriod';

/** The statements that finance has approved; each leads to its own screen. */
export function StatementRows({
  statements,
  withEarned,
}: {
  statements: readonly CommissionStatement[];
  /**
   * Adds the earned amount to the subtitle. It is off unless asked for, while the closing balance
   * is shown either way.
   */
  withEarned?: boolean;
}) {
  const { t, td } = useTranslation();
  const period = usePeriod();
  // Statements share their route with single commission lines. `kind` tells the two apart there,
  // since the id alone does not say which of them it belongs to.
  return (
    <ListRows
      apart={false}
      rows={statements}
      keyOf={({ id }) => id}
      draw={(statement) => (
        <RecordRow
          icon="file-text"
          title={statement.statement_number ?? ''}
          subtitle={joined(
            period(statement.period_start, statement.period_end),
            withEarned && `${t('bkEarned')} ${fcfa(statement.earned_minor)}`,
            `${t('bkClosingBalance')} ${fcfa(statement.closing_balance_minor)}`,
          )}
          status={td(`statementStatus_${statement.status}`, statement.status)}
          to={{ pathname: '/broker/commissions/[id]', params: { id: statement.id, kind: 'statement' } }}
        />
      )}
    />
  );
}
