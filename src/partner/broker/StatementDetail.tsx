/*
 * Shows one commission statement: its main facts, a button for the PDF and whatever else the
 * server's record says. `loadStatement` fetches the list of statements and the single record
 * together, and `DetailScreen` hands the result to the function that draws the body. The facts
 * come from the list entry; `auditRows` adds only those fields of the record that the entry lacks.
 */
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { path } from '@/core/api/calls';
import { listOf } from '@/core/domain/json';
import { environmentConfig } from '@/core/environment';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Button } from '@/ui/kit/Button';
import { usePermission } from '../permissions';
import { usePeriod } from '../usePeriod';
import { auditRows } from './auditRows';

/**
 * The list entry is required, the record is not. If the record fails to load, an empty object
 * takes its place and the audit section has no rows; if the list fails, the whole load rejects. An
 * id that is not in the list gives null.
 */
async function loadStatement(id: string) {
  const [{ statements }, record] = await Promise.all([
    BrokerWorkspaceApi.commissions(),
    BrokerWorkspaceApi.statement(id).catch(() => ({})),
  ]);
  const statement = listOf(statements).find((each) => each.id === id);
  return statement ? { statement, record } : null;
}

/** One commission statement, with its PDF for whoever may read it. */
export function StatementDetail({ id }: { id: string }) {
  const translator = useTranslation();
  const { t, td } = translator;
  const period = usePeriod();
  // Decides only whether the PDF button is drawn; the facts do not depend on it.
  const mayRead = usePermission('statements.read');
  // The number also names the file: `REL-1` becomes `REL-1.pdf`. The button passes the id where a
  // statement has no number.
  const open = (number: string) =>
    openDocumentUrl(
      `${environmentConfig.apiBaseUrl}${path`/finance/partner-statements/${id}`}?format=pdf`,
      number,
      `${number}.pdf`,
    );

  return (
    <DetailScreen
      partner
      title={t('bkStatementSubtitle')}
      subtitle={({ statement }) => statement.statement_number ?? ''}
      record={useLoad(() => loadStatement(id), [id])}
    >
      {({ statement, record }) => (
        <>
          <DetailSection
            title={t('brStatements')}
            rows={[
              [t('bkStatementNumber'), statement.statement_number],
              [t('pcStatus'), td(`statementStatus_${statement.status}`, statement.status)],
              [t('bkPeriod'), period(statement.period_start, statement.period_end)],
              [t('bkEarned'), fcfa(statement.earned_minor)],
              [t('claimStatus_PAID'), fcfa(statement.paid_minor)],
              [t('bkClosingBalance'), fcfa(statement.closing_balance_minor)],
              [t('bkCurrency'), statement.currency],
            ]}
          />
          {mayRead && (
            <Button
              variant="secondary"
              icon="file-text"
              label={t('pcStatementPdf')}
              onPress={() => open(statement.statement_number ?? id)}
            />
          )}
          <DetailSection title={t('bkAuditDetail')} rows={auditRows(record, statement, translator)} />
        </>
      )}
    </DetailScreen>
  );
}
