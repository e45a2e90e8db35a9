import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { LeadDirectoryApi } from '@/core/api/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { LeadActivityLog } from '@/partner/agent/leads/LeadActivityLog';
import { LeadStageMover } from '@/partner/agent/leads/LeadStageMover';
import { productInterest } from '@/partner/agent/leads/productInterest';
import { AssignLead } from '@/partner/broker/AssignLead';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

const TONES: Readonly<Record<string, 'success' | 'danger'>> = { CONVERTED: 'success', LOST: 'danger' };

const activitiesOf = async (id: string) => (await LeadDirectoryApi.show(id)).activities ?? [];

export default function BrokerLeadDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  const lead = useLoad(() => LeadDirectoryApi.show(id), [id]);
  const roster = useLoad(BrokerWorkspaceApi.staff, [], 'staff');
  const colleagues = (roster.data?.members ?? []).filter(({ status }) => !status || status === 'ACTIVE');

  return (
    <DetailScreen
      title={t('agLead')}
      subtitle={t('brLeadsSubtitle')}
      record={lead}
      loadingLabel={t('agLoadingLead')}
    >
      {(record) => {
        const { status, assigned_user_id, full_name, phone_e164, city, product_interest, source } = record;
        const assignee = colleagues.find(({ user_id }) => user_id === assigned_user_id);
        const merge = (changed: typeof record) => lead.setData((shown) => ({ ...shown, ...changed }));
        return (
          <>
            <Card feature>
              <Text type="cardTitle">{full_name}</Text>
              <Text color={colors.neutral600}>
                {joined(
                  phone_e164,
                  city,
                  productInterest(td, product_interest),
                  source && td(`leadSource_${source}`, source),
                )}
              </Text>
              <Text type="meta" color={colors.neutral600}>
                {t('agLeadAdded', { date: date(record.created_at) })}
              </Text>
              <Text>
                {assigned_user_id
                  ? t('brAssignedTo', { name: assignee?.full_name ?? '—' })
                  : t('brUnassigned')}
              </Text>
              <StatusChip label={td(`leadStatus_${status}`, status)} tone={TONES[status ?? ''] ?? 'info'} />
            </Card>
            <View style={{ gap: space.x3 }}>
              <SectionTitle title={t('agLeadStatus')} />
              <LeadStageMover
                status={status}
                nextStatuses={record.next_statuses}
                lostReason={record.lost_reason}
                onMove={async (next, reason) => merge(await LeadDirectoryApi.transition(id, next, reason))}
              />
            </View>
            <AssignLead lead={record} colleagues={colleagues} loading={roster.loading} onAssigned={merge} />
            <LeadActivityLog leadId={id} load={activitiesOf} add={LeadDirectoryApi.addActivity} />
          </>
        );
      }}
    </DetailScreen>
  );
}
