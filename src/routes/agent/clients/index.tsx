/*
 * Lists the agent's clients with a button to register another. Clients are the rows, and policies
 * are loaded beside them to build the filter sections and matchers. Both loads go through
 * together, so the list screen receives a single record source. Pressing a row leads to that
 * client's detail route.
 */
import { router } from 'expo-router';
import { AgentApi } from '@/core/api/agent';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { placeName } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { portfolioHaystack, portfolioMatchers, portfolioSections } from '@/partner/clients/portfolio';
import { joined } from '@/partner/joined';
import { together } from '@/partner/together';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { agentTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

export default function AgentClients() {
  const { t, td } = useTranslation();
  const clients = useLoad(AgentApi.clients, [], 'clients');
  // The policies only serve the filters: without them the clients are there all the same.
  const policies = useLoad(AgentWorkspaceApi.policies, [], 'policies');
  // The sections get empty arrays until the loads have data, so they can be built on the first
  // render. The matchers get policies.data as it is, so portfolioMatchers must accept undefined
  // and can tell it from a loaded empty list.
  return (
    <ListScreen
      list="agent.clients"
      title={t('agClientPortfolio')}
      subtitle={t('agOriginEnforced')}
      back={false}
      bar={<PortalTabBar tabs={agentTabs} />}
      records={together(clients, policies)}
      above={
        <Button
          icon="user-plus"
          label={t('agRegisterClient')}
          onPress={() => router.push('/agent/clients/new')}
        />
      }
      placeholder={t('fltSearchClients')}
      sections={portfolioSections(clients.data ?? [], policies.data ?? [], { t, td })}
      matchers={portfolioMatchers(policies.data)}
      search={portfolioHaystack}
      row={({ id, full_name, phone_e164, city, kyc_status }) => ({
        icon: 'contact',
        title: full_name ?? '',
        subtitle: joined(phone_e164, placeName(city)),
        status: kyc_status && td(`kycStatus_${kyc_status}`, kyc_status),
        to: { pathname: '/agent/clients/[id]', params: { id } },
      })}
    />
  );
}
