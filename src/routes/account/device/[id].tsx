/*
 * Shows one device, picked by the id in the route, and lets the user revoke it unless it is the
 * current one. The portal check chooses between the agent's screen and the standard one. The
 * standard one gets its record and the revoke action from useDevice, and DetailScreen passes the
 * device to the child function.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { deviceFields } from '@/auth/deviceFields';
import { ReportedFields } from '@/auth/ReportedFields';
import { useDevice } from '@/auth/useDevice';
import type { DeviceRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentDevice } from '@/partner/agentAccount/AgentDevice';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function DeviceDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // The portal hook runs on each render, before either branch is chosen, so the hook order stays
  // fixed. The device hook sits in Device, so it does not run for the agent portal.
  return useIsAgentPortal() ? <AgentDevice id={id} /> : <Device id={id} />;
}

function Device({ id }: { id: string }) {
  const { t } = useTranslation();
  // The record goes to DetailScreen as it is, and the device inside it is what the child function
  // gets. The running flag and the error both belong to revoke, so the button's loading state and
  // the message above it follow the same action.
  const { device: record, revocation, revoke } = useDevice(id);
  return (
    <DetailScreen
      title={t('devDetailTitle')}
      record={record}
      missingTitle={t('devDetailMissing')}
      missingMessage={t('devEmptyBody')}
    >
      {(device) => (
        <Card>
          <DeviceFacts device={device} />
          <ActionError error={revocation.error} />
          {device.current ? (
            <Text color={colors.neutral600}>{t('devCurrentHint')}</Text>
          ) : (
            <Button variant="danger" label={t('devRevoke')} loading={revocation.running} onPress={revoke} />
          )}
        </Card>
      )}
    </DetailScreen>
  );
}

/**
 * Keeps the whole translator and not just t, because deviceFields takes it to build the rows.
 */
function DeviceFacts({ device }: { device: DeviceRecord }) {
  const translator = useTranslation();
  return (
    <>
      <View style={styles.head}>
        <TintedIcon icon="smartphone" tint={device.current ? 'green' : 'neutral'} />
        <View style={styles.names}>
          <Text type="cardTitle">{device.name}</Text>
          {device.current && <StatusChip label={translator.t('devThis')} tone="success" />}
        </View>
      </View>
      <ReportedFields fields={deviceFields(device, translator)} />
    </>
  );
}

/**
 * The flex on names gives the name and chip the width left beside the icon.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  names: { flex: 1, gap: space.x1 },
});
