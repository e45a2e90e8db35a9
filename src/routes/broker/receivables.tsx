/*
 * Shows three broker ledgers on one page: receivables with filters and a total, then statements,
 * then commission accruals. Each has its own load and its own panel, so an empty or failing one
 * does not take the place of the other two. The three are also joined into one record, which the
 * page's refresh and the stale note work from. Receivable rows open their own page, accrual rows
 * the commission's.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi, BrokerFinanceApi } from '@/core/api/broker';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { StatementRows } from '@/partner/broker/StatementRows';
import { joined } from '@/partner/joined';
import { together } from '@/partner/together';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { FilteredList } from '@/ui/list/FilteredList';
import { ListRows } from '@/ui/list/ListRows';

export default function Receivables() {
  // Sets the starting filters of the receivables alone; statements and accruals are listed without
  // filters.
  const params = useLocalSearchParams();
  const { t, td, date } = useTranslation();
  const receivables = useLoad(BrokerApi.receivables, [], 'commissions');
  const statements = useLoad(BrokerFinanceApi.statements);
  const accruals = useLoad(BrokerFinanceApi.accruals, [], 'commissions');
  // Receivables and accruals share this wording. The name is also why the row functions below
  // leave status inside the rest object and read receivable.status or accrual.status: taking it
  // out by name would hide this function, and status(status) would then call a string.
  const status = (code?: string | null) => td(`commissionStatus_${code}`, code);
  // Joined for the refresh and the stale note only. The panels go on reading the separate loads,
  // since each needs its own rows and its own empty message.
  const all = together(receivables, statements, accruals);

  // Missing dates are handled in two ways below. A receivable without a due date leaves that part
  // out of its subtitle. An accrual shows when it vests if vests_at is set, and otherwise the day
  // it was created, so its subtitle holds a date in either case. The accrual's link adds kind
  // 'accrual' to the id, just as the production detail does.
  return (
    <PortalScreen tabs={brokerTabs} onRefresh={all.reload}>
      <BrandHeader title={t('brReceivables')} subtitle={t('brLedgerAuthoritative')} />
      <StaleNote record={all} />
      <StatePanel {...receivables} emptyTitle={t('brNoReceivables')} emptyMessage={t('brNoReceivablesBody')}>
        {(rows) => (
          <FilteredList
            inline
            list="broker.receivables"
            initial={filtersFromParams(params)}
            rows={rows}
            spec={{
              // The filter compares the raw code; statusLabel only words the choices.
              status: (receivable) => receivable.status,
              statusLabel: status,
              // Everything about dates here goes by the due date, not by when the entry was made.
              // The first order is ascending, so a receivable that fell due last week stands above
              // one due tomorrow. The amount order passes through num to compare numbers, while
              // the total is given the amount as it came.
              date: (receivable) => receivable.due_at,
              dateKey: 'due',
              dateTitle: t('brDue'),
              orders: [
                ['due', 'brSortDueSoonest', byDate((receivable) => receivable.due_at, 'asc')],
                ['amount', 'fltSortAmountHigh', byNumber((receivable) => num(receivable.amount_minor))],
                ['name', 'fltSortName', byText((receivable) => receivable.customer_name)],
              ],
            }}
            amount={(receivable) => receivable.amount_minor}
            totalLabel={(amount, count) => t('brReceivablesTotal', { count, amount })}
            search={({ customer_name, policy_number, label, ...receivable }) => [
              customer_name,
              policy_number,
              label,
              receivable.status,
            ]}
            row={({ id, customer_name, policy_number, amount_minor, due_at, ...receivable }) => ({
              icon: 'receipt-text',
              title: customer_name ?? '',
              subtitle: joined(
                policy_number,
                fcfa(amount_minor),
                due_at && t('brDueOn', { date: date(due_at) }),
              ),
              status: status(receivable.status),
              to: { pathname: '/broker/receivables/[id]', params: { id } },
            })}
          />
        )}
      </StatePanel>
      <Section title={t('brStatements')}>
        <StatePanel {...statements} emptyTitle={t('brNoStatements')} emptyMessage={t('brNoStatementsBody')}>
          {(rows) => <StatementRows statements={rows} />}
        </StatePanel>
      </Section>
      <Section title={t('brCommissionAccruals')}>
        <StatePanel {...accruals} emptyTitle={t('brNoAccrued')} emptyMessage={t('brNoAccruedBody')}>
          {(rows) => (
            <ListRows
              rows={rows}
              apart={false}
              keyOf={({ id }) => id}
              draw={({ id, amount_minor, vests_at, created_at, ...accrual }) => (
                <RecordRow
                  icon="coins"
                  title={fcfa(amount_minor)}
                  subtitle={
                    vests_at
                      ? t('brVestsOn', { date: date(vests_at) })
                      : t('brAccruedOn', { date: date(created_at) })
                  }
                  status={status(accrual.status)}
                  to={{ pathname: '/broker/commissions/[id]', params: { id, kind: 'accrual' } }}
                />
              )}
            />
          )}
        </StatePanel>
      </Section>
    </PortalScreen>
  );
}
