/*
 * Lists the broker's compliance items with filters by status, severity and due date, and orders by
 * due date, severity or name. Route parameters set the starting filters. The two label helpers
 * translate codes for the filters and the rows alike, while filtering works on the raw codes.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi, type ComplianceItem } from '@/core/api/broker';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { ListScreen } from '@/ui/list/ListScreen';

const SEVERITIES = ['CRITICAL', 'HIGH', 'MEDIUM', 'LOW'];

/** Codes that nobody has ranked come last. */
const rankOf = ({ severity }: ComplianceItem) => {
  // HIGH gives 1 and LOW gives 3. An unknown or missing severity is not found, which yields -1 and
  // would sort ahead of CRITICAL; it gets 4 instead, the length of the list.
  const rank = SEVERITIES.indexOf(severity ?? '');
  return rank < 0 ? SEVERITIES.length : rank;
};

export default function BrokerCompliance() {
  const params = useLocalSearchParams();
  const { t, td, date } = useTranslation();
  const status = (code?: string | null) => td(`complianceStatus_${code}`, code);
  const severityWord = (code?: string | null) => td(`complianceSeverity_${code}`, code);
  return (
    <ListScreen
      list="broker.compliance"
      initial={filtersFromParams(params)}
      title={t('brCompliance')}
      subtitle={t('brComplianceSubtitle')}
      records={useLoad(BrokerApi.compliance)}
      noneTitle={t('brNoCompliance')}
      noneMessage={t('brNoComplianceBody')}
      spec={{
        // Status has its own entry with a label function, whereas severity is declared as a
        // dimension.
        status: (item) => item.status,
        statusLabel: status,
        dims: [
          {
            key: 'severity',
            title: t('brSeverity'),
            get: ({ severity }) => ({ value: severity, label: severityWord(severity) }),
          },
        ],
        // The date filter and the default-looking first order share the due date, sorted ascending
        // so the earliest comes first.
        date: (item) => item.due_at,
        dateKey: 'due',
        dateTitle: t('brDue'),
        orders: [
          ['due', 'brSortDueSoonest', byDate((item) => item.due_at, 'asc')],
          ['severity', 'brSortSeverity', byNumber(rankOf, 'asc')],
          ['name', 'fltSortName', byText((item) => item.label)],
        ],
      }}
      search={(item) => [item.label, item.status, item.severity]}
      row={({ id, label, due_at, severity, ...item }) => ({
        icon: 'badge-check',
        title: label ?? '',
        subtitle: joined(due_at && t('brDueOn', { date: date(due_at) }), severityWord(severity)),
        status: status(item.status),
        to: { pathname: '/broker/compliance/[id]', params: { id } },
      })}
    />
  );
}
