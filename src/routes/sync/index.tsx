import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { useEvidenceUploads } from '@/core/evidenceUploads';
import type { OfflineOperation } from '@/core/offlineQueue';
import { UnsentEvidence } from '@/features/claims/UnsentEvidence';
import { apiErrorCopyKey } from '@/i18n/apiErrorCopy';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';
import { SyncStateChip, syncStateOf } from '@/runtime/SyncStateChip';
import { AppHeader } from '@/ui/brand/AppHeader';
import { Banner } from '@/ui/brand/Banner';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ErrorState } from '@/ui/data/ErrorState';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function SyncCentre() {
  const { t } = useTranslation();
  const hydrate = useResilience((state) => state.hydrate);
  const { error, reload } = useLoad(() =>
    Promise.all([hydrate(), useEvidenceUploads.getState().hydrate()]).then(() => null),
  );

  return (
    <Screen>
      <AppHeader back title={t('syncCentre')} subtitle={t('syncSubtitle')} />
      {error ? (
        <ErrorState error={error} onRetry={reload} />
      ) : (
        <>
          <Summary />
          <Queue />
        </>
      )}
      <Card>
        <SectionHeading icon="lock" title={t('secureDrafts')} />
        <Text color={colors.neutral700}>{t('secureDraftsBody')}</Text>
        <Banner icon="shield-check" tint="gold" body={t('transactionsPaused')} />
      </Card>
    </Screen>
  );
}

function Summary() {
  const { t, date, language } = useTranslation();
  const online = useResilience((state) => state.online);
  const syncing = useResilience((state) => state.syncing);
  const actions = useResilience((state) => state.queue.length);
  const files = useEvidenceUploads((state) => state.uploads.length);
  const waiting = actions + files;
  const lastSync = useResilience((state) => state.summary.last_synced_at);
  const syncNow = useResilience((state) => state.syncNow);

  return (
    <Card feature>
      <View style={styles.row}>
        <TintedIcon icon={online ? 'shield-check' : 'cloud-off'} tint={online ? 'green' : 'gold'} size={52} />
        <View style={styles.texts}>
          <Text type="cardTitle">{waiting === 0 ? t('allSynced') : `${waiting} ${t('pending')}`}</Text>
          <Text type="meta" color={colors.neutral600}>
            {t('lastSync') + colon(language) + (lastSync ? date(lastSync, true) : t('never'))}
          </Text>
        </View>
      </View>
      <Button
        icon="refresh-cw"
        label={t(syncing ? 'syncing' : 'syncNow')}
        loading={syncing}
        disabled={!online}
        onPress={syncNow}
      />
    </Card>
  );
}

function Queue() {
  const { t } = useTranslation();
  const queue = useResilience((state) => state.queue);
  const uploads = useEvidenceUploads((state) => state.uploads);
  if (queue.length + uploads.length === 0) {
    return <Banner icon="circle-check" tint="green" title={t('allSynced')} body={t('allSyncedBody')} />;
  }
  return (
    <View style={styles.list}>
      <SectionHeading title={t('syncQueueTitle')} />
      {queue.map((operation) => (
        <Waiting key={operation.id} operation={operation} />
      ))}
      <UnsentEvidence uploads={uploads} />
    </View>
  );
}

const TILES = {
  FAILED: { icon: 'triangle-alert', tint: 'red' },
  CONFLICT: { icon: 'triangle-alert', tint: 'gold' },
  PENDING: { icon: 'cloud-upload', tint: 'blue' },
  SYNCING: { icon: 'cloud-upload', tint: 'blue' },
} as const;

function Waiting({ operation }: { operation: OfflineOperation }) {
  const { t, td, date } = useTranslation();
  const syncing = useResilience((state) => state.syncing);
  const retry = useResilience((state) => state.retry);
  const discard = useResilience((state) => state.discard);

  const { payload, error_code, refusal } = operation;
  /** Of a client who is registered. */
  const name = payload.full_name;
  const known = apiErrorCopyKey(error_code);
  const [error, setError] = useState('');
  const orSay = (work: Promise<void>) => work.catch((failure) => setError(actionErrorText(failure)));

  const askAndDiscard = async () => {
    const sure = await ask({
      title: t('discard'),
      body: [operation.resource, name].filter(Boolean).join(' · '),
      confirm: t('discard'),
      cancel: t('back'),
      danger: true,
    });
    if (sure) await orSay(discard(operation.id));
  };

  return (
    <Card>
      <View style={styles.row}>
        <TintedIcon {...TILES[operation.state]} />
        <View style={styles.texts}>
          <Text type="label">{operation.resource}</Text>
          {typeof name === 'string' && <Text>{name}</Text>}
          <Text type="meta" color={colors.neutral600}>
            {`${td(`offlineKind_${operation.kind}`, operation.kind)} · ${date(operation.created_at, true)}`}
          </Text>
        </View>
      </View>
      <SyncStateChip state={syncStateOf(operation, syncing)} />
      {Boolean(error_code) && (
        <Text type="meta" color={colors.dangerText}>
          {known ? t(known) : refusal || t('errGeneric')}
        </Text>
      )}
      <Notice tone="error" text={error} />
      <View style={styles.buttons}>
        <Button
          size="small"
          variant="secondary"
          label={t('retry')}
          onPress={() => void orSay(retry(operation.id))}
          style={styles.button}
        />
        <Button
          size="small"
          variant="danger"
          label={t('discard')}
          onPress={askAndDiscard}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  list: { gap: space.x3 },
  buttons: { flexDirection: 'row', gap: space.x3 },
  button: { flexGrow: 1, flexBasis: 0 },
});
