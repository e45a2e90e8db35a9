/*
 * Shows one lead to a broker, who can move its stage, assign it to a colleague and log activity on
 * it. The lead is loaded by the route's id, and what a stage move or an assignment returns passes
 * through one merge step into that loaded record, so the head, the stage mover and the assignment
 * all redraw from the same copy. The staff roster is a second load that serves both the assignee's
 * name and the choice of colleagues.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { LeadDirectoryApi } from '@/core/api/leads';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { AssignLead } from '@/partner/broker/AssignLead';
import { LeadActivityLog } from '@/partner/leads/LeadActivityLog';
import { LeadHead } from '@/partner/leads/LeadHead';
import { LeadStageMover } from '@/partner/leads/LeadStageMover';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Section } from '@/ui/kit/Section';

/**
 * Asks for the whole lead again and keeps just its activities, so the log has its own request,
 * apart from the record drawn above it.
 */
const activitiesOf = async (id: string) => listOf((await LeadDirectoryApi.show(id)).activities);

export default function BrokerLeadDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const lead = useLoad(() => LeadDirectoryApi.show(id), [id]);
  const roster = useLoad(BrokerWorkspaceApi.staff, [], 'staff');
  // A member without a status counts as active; one with any status but ACTIVE is left out. The
  // rest of the load passes through unchanged, so AssignLead still sees its state.
  const colleagues = {
    ...roster,
    data: roster.data && listOf(roster.data.members).filter(({ status }) => !status || status === 'ACTIVE'),
  };

  return (
    <DetailScreen
      title={t('agLead')}
      subtitle={t('brLeadsSubtitle')}
      record={lead}
      loadingLabel={t('agLoadingLead')}
    >
      {(record) => {
        const { status, assigned_user_id } = record;
        // Finds nobody while the roster is absent or when the assignee was filtered out above; the
        // head then says the lead is assigned, with a dash for the name.
        const assignee = colleagues.data?.find(({ user_id }) => user_id === assigned_user_id);
        // Lays the changed fields over the shown ones, so fields the answer leaves out survive. A
        // null answer has nothing to lay over, so the lead is loaded again instead.
        const merge = (changed: typeof record | null) =>
          changed ? lead.setData((shown) => ({ ...shown, ...changed })) : void lead.reload();
        return (
          <>
            <LeadHead
              lead={record}
              assignee={
                assigned_user_id ? t('brAssignedTo', { name: assignee?.full_name ?? '—' }) : t('brUnassigned')
              }
            />
            <Section title={t('agLeadStatus')}>
              <LeadStageMover
                status={status}
                nextStatuses={listOf(record.next_statuses)}
                lostReason={record.lost_reason}
                onMove={async (next, reason) => merge(await LeadDirectoryApi.transition(id, next, reason))}
              />
            </Section>
            <AssignLead lead={record} colleagues={colleagues} onAssigned={merge} />
            <LeadActivityLog leadId={id} load={activitiesOf} add={LeadDirectoryApi.addActivity} />
          </>
        );
      }}
    </DetailScreen>
  );
}
