/*
 * Shows one client of the broker: a summary card, the next actions, related records, a customer
 * panel and documents. The client and the related records load separately and are merged into one
 * record for the detail screen, which hands the loaded client to the render function below.
 * Actions are links that carry the client's id or name where the target needs it. Whether a claim
 * can be started depends on both the loaded record and the permission hook.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { placeName } from '@/core/domain/text';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useMayFileClaims } from '@/partner/broker/useMayFileClaims';
import { ClientDocumentsCard } from '@/partner/clients/ClientDocumentsCard';
import { ClientRelatedRecords, useClientRecords } from '@/partner/clients/ClientRelatedRecords';
import { Customer360Panel } from '@/partner/clients/Customer360Panel';
import { joined } from '@/partner/joined';
import { together } from '@/partner/together';
import { allowedAction } from '@/runtime/capabilityRules';
import { WorkspaceMenu } from '@/runtime/portal/WorkspaceMenu';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { Card } from '@/ui/kit/Card';
import { Section } from '@/ui/kit/Section';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function BrokerClientDetail() {
  // The party id in the route is a fallback: the customer panel takes the one from the record
  // first and uses this when that is null or undefined.
  const { id, partyId } = useLocalSearchParams<{ id: string; partyId?: string }>();
  const { t, date } = useTranslation();
  const mayFile = useMayFileClaims();
  // The id is listed as a dependency because the loader closes over it; another client in the same
  // mounted screen needs another request.
  const client = useLoad(() => BrokerApi.client(id), [id], ['clients', 'policies']);
  // An object of loads, kept as it is for the related records section and spread by its values
  // into the merged record.
  const records = useClientRecords('broker', id);

  // An empty name falls back to the generic title as well, since the test is for truth and not
  // only for null.
  return (
    <DetailScreen
      title={client.data?.full_name || t('agClient')}
      record={together(client, ...Object.values(records))}
    >
      {(record) => {
        // Here policies is a count, not a list: it goes into the count text, with 0 standing in
        // for a missing value. A missing renewal date shows the word for none instead of a
        // formatted date.
        const { full_name, phone_e164, city, policies, outstanding_minor, renewal_due_at, origin_locked } =
          record;
        // Built apart from the menu because it is added conditionally, by spreading either a list
        // of one or an empty list between the fixed items. The const assertion keeps the icon a
        // literal type instead of a general string.
        const claim = {
          href: `/broker/claims/new?customerId=${encodeURIComponent(id)}`,
          icon: 'file-plus',
          label: t('brReportClaim'),
          subtitle: t('pdFileClaimHint'),
        } as const;
        // Values placed in a query string are encoded first. For the claims link, a client called
        // "Ada & Co" becomes Ada%20%26%20Co; left raw, the ampersand would end the search text
        // after "Ada ".
        return (
          <>
            <Card feature>
              <StatusChip
                label={t(origin_locked ? 'brOriginLockedBroker' : 'fltOriginOpen')}
                tone={origin_locked ? 'success' : 'neutral'}
              />
              <Text>{joined(phone_e164, placeName(city))}</Text>
              <Text>{t('bkPolicyCount', { count: policies ?? 0 })}</Text>
              <Text type="meta" color={colors.neutral600}>
                {t('brOutstandingBalance')}
              </Text>
              <Text type="pageTitle">{fcfa(outstanding_minor)}</Text>
              <Text>{t('bkNextRenewal', { date: renewal_due_at ? date(renewal_due_at) : t('agNone') })}</Text>
            </Card>
            <Section title={t('bkNextActions')}>
              <WorkspaceMenu
                items={[
                  {
                    href: '/broker/leads/new',
                    icon: 'user-plus',
                    label: t('leadNewTitle'),
                    subtitle: t('brLeadsSubtitle'),
                  },
                  {
                    href: `/broker/claims?q=${encodeURIComponent(full_name ?? '')}`,
                    icon: 'shield-alert',
                    label: t('claims'),
                    subtitle: t('brClaimsOnBook'),
                  },
                  ...(allowedAction(record, 'file_for_client', mayFile) ? [claim] : []),
                  {
                    href: '/broker/renewals',
                    icon: 'refresh-cw',
                    label: t('brRenewals'),
                    subtitle: t('agPoliciesDueSoon'),
                  },
                  {
                    href: '/broker/receivables',
                    icon: 'receipt-text',
                    label: t('brReceivables'),
                    subtitle: t('brAmountsDue'),
                  },
                ]}
              />
            </Section>
            <UnavailableSection title={t('bkNewQuote')} message={t('bkAssistedQuotePending')} />
            <ClientRelatedRecords portal="broker" records={records} />
            <Customer360Panel partyId={record.party_id ?? partyId} />
            <ClientDocumentsCard portal="broker" customerId={id} />
          </>
        );
      }}
    </DetailScreen>
  );
}
