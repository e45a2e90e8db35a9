/*
 * Lists the broker's clients, with buttons above for registering a client and, where the
 * capability gate allows, a new lead. Two loads work together here: the clients become the rows,
 * while the policies feed the filter sections and matchers. A search text in the route sets the
 * starting filters, and each row leads to the detail of that client.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { BrokerApi } from '@/core/api/broker';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { placeName } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { portfolioHaystack, portfolioMatchers, portfolioSections } from '@/partner/clients/portfolio';
import { joined } from '@/partner/joined';
import { together } from '@/partner/together';
import { useCapabilityGate } from '@/runtime/capabilities';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { filtersFromParams } from '@/ui/filters/selection';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';
import { space } from '@/ui/theme';

export default function BrokerClients() {
  const { q } = useLocalSearchParams<{ q?: string }>();
  const { t, td } = useTranslation();
  // Decides only whether the lead button is drawn; registering a client does not depend on it.
  const seesLeads = useCapabilityGate(true, 'leads');
  const clients = useLoad(BrokerApi.clients, [], 'clients');
  // The policies only serve the filters: without them the clients are there all the same.
  const policies = useLoad(BrokerWorkspaceApi.policies, [], 'policies');
  // The search text is also the React key: arriving with another one, say from ?q=Ada to ?q=Ben,
  // mounts a fresh list that starts from the new filters. Without the key, the mounted list would
  // merely get a changed initial value. Missing clients or policies become empty arrays for the
  // sections.
  return (
    <ListScreen
      key={q}
      list="broker.clients"
      initial={filtersFromParams({ q })}
      title={t('brClientLedger')}
      subtitle={t('brAccessScoped')}
      back={false}
      bar={<PortalTabBar tabs={brokerTabs} />}
      records={together(clients, policies)}
      noneTitle={t('agNoClients')}
      noneMessage={t('agNoClientsBody')}
      above={
        <View style={styles.buttons}>
          <Button
            icon="user-plus"
            label={t('agRegisterClient')}
            onPress={() => router.push('/broker/clients/new')}
          />
          {seesLeads && (
            <Button
              variant="secondary"
              label={t('leadNewTitle')}
              onPress={() => router.push('/broker/leads/new')}
            />
          )}
        </View>
      }
      placeholder={t('fltSearchClients')}
      sections={portfolioSections(clients.data ?? [], policies.data ?? [], { t, td })}
      matchers={portfolioMatchers(policies.data)}
      search={portfolioHaystack}
      row={({ id, full_name, city, policies: count, origin_locked }) => ({
        icon: 'contact',
        title: full_name ?? '',
        subtitle: joined(placeName(city), t('bkPolicyCount', { count: count ?? 0 })),
        status: t(origin_locked ? 'brOriginLocked' : 'fltOriginOpen'),
        to: { pathname: '/broker/clients/[id]', params: { id } },
      })}
    />
  );
}

const styles = StyleSheet.create({ buttons: { gap: space.x2 } });
