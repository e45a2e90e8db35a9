/*
 * Shows one client to the agent: identity and cover summary, open sales, related records, the
 * customer panel and documents. The client, the related records and the open sales are loaded by
 * hooks keyed on the route's id. The first two are combined into the record that the detail screen
 * waits on, while the sales are handed straight to their own rows.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { AgentApi } from '@/core/api/agent';
import { placeName } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { OpenSaleRows, useOpenSales } from '@/partner/agent/OpenSaleRows';
import { ClientDocumentsCard } from '@/partner/clients/ClientDocumentsCard';
import { ClientRelatedRecords, useClientRecords } from '@/partner/clients/ClientRelatedRecords';
import { Customer360Panel } from '@/partner/clients/Customer360Panel';
import { together } from '@/partner/together';
import { allowedAction } from '@/runtime/capabilityRules';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

export default function AgentClientDetail() {
  // partyId is optional and serves only as a fallback when the loaded client carries no party_id.
  const { id, partyId } = useLocalSearchParams<{ id: string; partyId?: string }>();
  const { t, td, date } = useTranslation();
  const client = useLoad(() => AgentApi.client(id), [id], ['clients', 'policies']);
  const records = useClientRecords('agent', id);
  const sales = useOpenSales(id);
  // The title reads client.data directly instead of the combined record, so it depends on that
  // load alone and shows a generic word while the name is missing or empty.
  return (
    <DetailScreen
      title={client.data?.full_name || t('agClient')}
      record={together(client, ...Object.values(records))}
    >
      {(record) => {
        // Each missing value gets its own wording: no KYC status reads as identity loading, a null
        // active_policies counts as 0, and no renewal date reads as none. The sale button at the
        // end appears only if allowedAction grants create_quote on this record.
        const { kyc_status, phone_e164, city, origin_locked, active_policies, renewal_due_at } = record;
        return (
          <>
            <Card feature>
              <StatusChip
                tone="info"
                label={kyc_status ? td(`kycStatus_${kyc_status}`, kyc_status) : t('agIdentityLoading')}
              />
              <Text>{phone_e164}</Text>
              <Text>{placeName(city)}</Text>
              <Text>{t(origin_locked ? 'agOriginProtectedClient' : 'agOwnershipAwaiting')}</Text>
              <Text>{t('agActiveCovers', { count: active_policies ?? 0 })}</Text>
              <Text>
                {t('agRenewalDueOn', { date: renewal_due_at ? date(renewal_due_at) : t('agNone') })}
              </Text>
            </Card>
            <OpenSaleRows sales={sales} />
            <ClientRelatedRecords portal="agent" records={records} />
            <Customer360Panel partyId={record.party_id ?? partyId} />
            <ClientDocumentsCard portal="agent" customerId={id} />
            {allowedAction(record, 'create_quote', true) && (
              <Button
                label={t('agStartAssistedSale')}
                onPress={() => router.push({ pathname: '/agent/sales/new', params: { customerId: id } })}
              />
            )}
          </>
        );
      }}
    </DetailScreen>
  );
}
