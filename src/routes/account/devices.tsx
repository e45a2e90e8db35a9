import { router } from 'expo-router';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { DeviceSummary } from '@/auth/DeviceSummary';
import { methodWords } from '@/auth/useLoginEventLabel';
import { AccountApi, type DeviceRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Devices() {
  const { t } = useTranslation();
  const devices = useLoad(AccountApi.devices);
  const [revoking, setRevoking] = useState<string | null>(null);
  const [error, setError] = useState<unknown>(null);

  const revoke = async (id: string) => {
    setRevoking(id);
    setError(null);
    try {
      await AccountApi.revokeDevice(id);
      await devices.reload();
    } catch (failure) {
      setError(failure ?? {});
    } finally {
      // Another one may have been pressed meanwhile.
      setRevoking((marked) => (marked === id ? null : marked));
    }
  };

  return (
    <Screen>
      <BrandHeader title={t('devTitle')} />
      {Boolean(error) && <ErrorCard error={error} fallback={t('errGeneric')} />}
      <StatePanel
        {...devices}
        loadingLabel={t('devLoading')}
        emptyTitle={t('devEmpty')}
        emptyMessage={t('devEmptyBody')}
      >
        {(list) =>
          list.map((device) => (
            <DeviceCard
              key={device.id}
              device={device}
              revoking={revoking === device.id}
              onRevoke={() => revoke(device.id)}
            />
          ))
        }
      </StatePanel>
    </Screen>
  );
}

interface CardProps {
  device: DeviceRecord;
  revoking: boolean;
  onRevoke: () => void;
}

function DeviceCard({ device, revoking, onRevoke }: CardProps) {
  const { t, date } = useTranslation();
  const { model, os_version, app_version, approx_location, first_seen_at, last_auth_method } = device;
  const lines = [
    [model, os_version, app_version && `v${app_version}`].filter(Boolean).join(' · '),
    approx_location && t('devApproxLocation', { place: approx_location }),
    first_seen_at && t('devFirstSeen', { date: date(first_seen_at, true) }),
    last_auth_method && t('devLastAuth', { method: methodWords(last_auth_method) }),
  ];

  return (
    <Card>
      <Pressable
        role="button"
        aria-label={t('devOpenDetail', { name: device.name })}
        onPress={() => router.push({ pathname: '/account/device/[id]', params: { id: device.id } })}
      >
        <DeviceSummary device={device}>
          {lines.filter(Boolean).map((line) => (
            <Text key={line} type="meta" color={colors.neutral600}>
              {line}
            </Text>
          ))}
        </DeviceSummary>
      </Pressable>
      {!device.current && (
        <Button variant="danger" label={t('devRevoke')} loading={revoking} onPress={onRevoke} />
      )}
    </Card>
  );
}
