/*
 * Lists the account's devices, each as a card that opens its detail page and, unless it is the
 * current device, can be revoked. The screen owns the load and hands its reload down to the cards.
 * Each card owns its action state, so a spinner or an error on one card leaves the others alone.
 */
import { DeviceSummary } from '@/auth/DeviceSummary';
import { methodWords } from '@/auth/useLoginEventLabel';
import { AccountApi, type DeviceRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { type LoadState, useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Press } from '@/ui/kit/Press';
import { ListScreen } from '@/ui/list/ListScreen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Devices() {
  const { t } = useTranslation();
  const devices = useLoad(AccountApi.devices, [], 'devices');
  return (
    <ListScreen
      list="account.devices"
      title={t('devTitle')}
      records={devices}
      loadingLabel={t('devLoading')}
      noneTitle={t('devEmpty')}
      noneMessage={t('devEmptyBody')}
      render={(device) => <DeviceCard key={device.id} device={device} reload={devices.reload} />}
    />
  );
}

/**
 * The reload type is taken from LoadState<unknown> because the card needs just the function,
 * whatever data the load holds.
 */
function DeviceCard({ device, reload }: { device: DeviceRecord; reload: LoadState<unknown>['reload'] }) {
  const translator = useTranslation();
  const { t, date } = translator;
  const revocation = useAction();
  const { id, name, model, os_version, app_version, approx_location, first_seen_at, last_auth_method } =
    device;
  // Absent facts drop out in two places: the first entry filters its own parts, and the render
  // filters whole lines. With model "X1", no os_version and app_version "2.0" the first line is
  // "X1 · v2.0"; with none of the three, the join gives an empty string and the line is left out.
  const lines = [
    [model, os_version, app_version && `v${app_version}`].filter(Boolean).join(' · '),
    approx_location && t('devApproxLocation', { place: approx_location }),
    first_seen_at && t('devFirstSeen', { date: date(first_seen_at, true) }),
    last_auth_method && t('devLastAuth', { method: methodWords(last_auth_method, translator) }),
  ];

  // The revoke button stands outside Press, so pressing it does not also open the detail page.
  // After a revocation the reload fetches the list again.
  return (
    <Card>
      <Press label={t('devOpenDetail', { name })} to={{ pathname: '/account/device/[id]', params: { id } }}>
        <DeviceSummary device={device}>
          {lines.filter(Boolean).map((line) => (
            <Text key={line} type="meta" color={colors.neutral600}>
              {line}
            </Text>
          ))}
        </DeviceSummary>
      </Press>
      <ActionError error={revocation.error} />
      {!device.current && (
        <Button
          variant="danger"
          label={t('devRevoke')}
          loading={revocation.running}
          onPress={() => void revocation.run(() => AccountApi.revokeDevice(id), { after: reload })}
        />
      )}
    </Card>
  );
}
