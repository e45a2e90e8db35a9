/*
 * Lists the agent's leads with a button to add one. On top of the shared filters it has its own
 * single-choice pipeline section, whose options are checked by inPipeline. The wording of a status
 * comes from one helper, used in the filter, the search and the rows alike. Pressing a row leads
 * to the lead's detail route.
 */
import { router } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import type { LeadRecord } from '@/core/api/leads';
import { isOpenLead } from '@/core/domain/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { productInterest } from '@/partner/leads/productInterest';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { agentTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * OPEN stands for a group, so isOpenLead decides it; the other options are compared with the
 * status itself. A lead with status LOST passes for the option LOST and fails for CONVERTED.
 */
const inPipeline = ({ status }: LeadRecord, part: string) =>
  part === 'OPEN' ? isOpenLead(status) : status === part;

export default function AgentLeads() {
  const { t, td, date } = useTranslation();
  // Passes the raw status along with its key, and accepts a missing status because the list's
  // records may lack one.
  const stage = (status?: string | null) => td(`leadStatus_${status}`, status);
  return (
    <ListScreen
      list="agent.leads"
      title={t('portalTab_Leads')}
      subtitle={t('agLeadsSubtitle')}
      back={false}
      bar={<PortalTabBar tabs={agentTabs} />}
      records={useLoad(AgentWorkspaceApi.leads, [], 'leads')}
      loadingLabel={t('agLoadingLeads')}
      noneTitle={t('agNoLeads')}
      noneMessage={t('agNoLeadsBody')}
      above={
        <Button icon="user-plus" label={t('agAddLead')} onPress={() => router.push('/agent/leads/new')} />
      }
      placeholder={t('fltSearchQueue')}
      sections={[
        {
          key: 'pipeline',
          title: t('agFilterLeads'),
          single: true,
          options: [
            { value: 'OPEN', label: t('supportStatus_OPEN') },
            { value: 'CONVERTED', label: t('agLeadConverted') },
            { value: 'LOST', label: t('agLeadLost') },
          ],
        },
      ]}
      matchers={{ pipeline: inPipeline }}
      spec={{
        status: (lead) => lead.status,
        statusLabel: stage,
        dims: [
          {
            key: 'product_interest',
            title: t('fltProductLine'),
            // The filter compares the raw product code while the label shows its translated name,
            // so the selection does not depend on the language.
            get: ({ product_interest }) => ({
              value: product_interest,
              label: productInterest(td, product_interest),
            }),
          },
        ],
        date: (lead) => lead.created_at,
        dateTitle: t('fltCreated'),
        // The search below this includes the translated stage, so an agent can type the status
        // word seen on the row rather than its code.
        name: (lead) => lead.full_name,
      }}
      search={(lead) => [lead.full_name, lead.phone_e164, lead.product_interest, stage(lead.status)]}
      row={(lead) => ({
        icon: 'user-plus',
        title: lead.full_name ?? '',
        subtitle: joined(
          lead.phone_e164,
          productInterest(td, lead.product_interest),
          lead.created_at && t('agLeadAdded', { date: date(lead.created_at) }),
        ),
        status: stage(lead.status),
        to: { pathname: '/agent/leads/[id]', params: { id: lead.id } },
      })}
    />
  );
}
