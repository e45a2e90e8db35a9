/*
 * Shows what still waits to be sent from this device, and lets the person send, retry or discard
 * it. Two stores are drawn on: one holds the queued operations, the other the evidence files of
 * claims. Both are filled before the closed claims are read, and each file is then marked by
 * whether its claim still takes files. The summary and the queue work from these same marked
 * files, so their counts agree. If the first load fails, an error with a retry takes the place of
 * both, while the card on drafts stays.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { type EvidenceUpload, useEvidenceUploads } from '@/core/evidenceUploads';
import type { OfflineOperation } from '@/core/offlineQueue';
import { closedClaims } from '@/features/claims/closedClaims';
import { mayGoNow } from '@/features/claims/mayGoNow';
import { UnsentEvidence } from '@/features/claims/UnsentEvidence';
import { useRefusedEvidence } from '@/features/claims/useRefusedEvidence';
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
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** Gives the claims that take no more files. */
async function readAll(): Promise<string[]> {
  // Both stores are filled side by side, and the claims are read only once both are done. If
  // either one fails, the whole load fails and the screen shows the error.
  await Promise.all([useResilience.getState().hydrate(), useEvidenceUploads.getState().hydrate()]);
  return closedClaims();
}

export default function SyncCentre() {
  const { t } = useTranslation();
  // Until the closed claims are known the list is empty, so every file counts as open for that
  // time.
  const { data: closed = [], error, reload } = useLoad(readAll, [], 'claims');
  useRefusedEvidence(reload);
  const uploads = useEvidenceUploads((state) => state.uploads);
  // With `c1` closed, a file of `c1` gets `isOpen: false` and a file of `c2` gets `isOpen: true`.
  // Files of closed claims stay in the list, so that the person still sees them.
  const files = uploads.map((upload) => ({ upload, isOpen: !closed.includes(upload.claimId) }));

  return (
    <Screen>
      <AppHeader back title={t('syncCentre')} subtitle={t('syncSubtitle')} />
      {error ? (
        <ErrorState error={error} onRetry={reload} />
      ) : (
        <>
          <Summary files={files} />
          <Queue files={files} />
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

interface Files {
  readonly files: readonly {
    readonly upload: EvidenceUpload;
    /** Whether the insurer still takes it. */
    readonly isOpen: boolean;
  }[];
}

/**
 * Sums up both stores in one card with a single button for everything. The button is disabled
 * while offline, and shows the busy look as long as any of the work it can start is still going
 * on.
 */
function Summary({ files }: Files) {
  const translator = useTranslation();
  const { t, date, language } = translator;
  const online = useResilience((state) => state.online);
  const syncing = useResilience((state) => state.syncing);
  const actions = useResilience((state) => state.queue.length);
  // Files of closed claims count too, though the button does not send them: two operations and
  // three files, one of them closed, make five. The queue below adds up the same two lengths, so
  // both say that all is synced at the same time.
  const waiting = actions + files.length;
  const lastSync = useResilience((state) => state.summary.last_synced_at);
  const syncNow = useResilience((state) => state.syncNow);
  const { running, run } = useAction();
  // `running` alone would end too early, because `sendAll` does not wait for the sending itself.
  // The store's `syncing` covers the operations, and a progress other than null covers a file
  // under way, even one started elsewhere.
  const isBusy = running || syncing || files.some(({ upload }) => upload.progress !== null);

  const sendAll = () =>
    run(async () => {
      // Not awaited, so the files need not wait until the queued operations are through.
      void syncNow();
      // An upload is kept and an empty array vanishes in the flattening, so one call both filters
      // and unwraps: an open file A and a closed file B give just A.
      const open = files.flatMap(({ upload, isOpen }) => (isOpen ? upload : []));
      // `mayGoNow` answers for all open files together before the first one starts. Each send is
      // then started without waiting for the one before it.
      for (const { id } of await mayGoNow(open, translator)) void useEvidenceUploads.getState().send(id);
    });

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
        label={t(isBusy ? 'syncing' : 'syncNow')}
        loading={isBusy}
        disabled={!online}
        onPress={sendAll}
      />
    </Card>
  );
}

/**
 * Operations come first and files after them, each in the order of its store. Every file gets a
 * `UnsentEvidence` of its own, which is why a single upload is wrapped in an array.
 */
function Queue({ files }: Files) {
  const { t } = useTranslation();
  const queue = useResilience((state) => state.queue);
  if (queue.length + files.length === 0) {
    return <Banner icon="circle-check" tint="green" title={t('allSynced')} body={t('allSyncedBody')} />;
  }
  return (
    <View style={styles.list}>
      <SectionHeading title={t('syncQueueTitle')} />
      {queue.map((operation) => (
        <Waiting key={operation.id} operation={operation} />
      ))}
      {files.map(({ upload, isOpen }) => (
        <UnsentEvidence key={upload.id} uploads={[upload]} isOpen={isOpen} />
      ))}
    </View>
  );
}

/**
 * `Waiting` looks its tile up by `operation.state` with no fallback, so a new state needs an entry
 * here.
 */
const TILES = {
  FAILED: { icon: 'triangle-alert', tint: 'red' },
  CONFLICT: { icon: 'triangle-alert', tint: 'gold' },
  PENDING: { icon: 'cloud-upload', tint: 'blue' },
  SYNCING: { icon: 'cloud-upload', tint: 'blue' },
} as const;

/**
 * One queued operation with its state, its last error and the two ways on. It follows the
 * `syncing` flag of the whole store, which decides together with the operation what the chip says.
 */
function Waiting({ operation }: { operation: OfflineOperation }) {
  const { t, td, date } = useTranslation();
  const syncing = useResilience((state) => state.syncing);
  const retry = useResilience((state) => state.retry);
  const discard = useResilience((state) => state.discard);

  const { payload, error_code, refusal } = operation;
  /** Of a client who is registered. */
  const name = payload.full_name;
  // A code with copy of its own is shown translated. Otherwise the text of the refusal is shown,
  // and the general message if there is none. Without an error code nothing is said, even if a
  // refusal is there.
  const known = apiErrorCopyKey(error_code);
  // Holds only what went wrong with a retry or discard pressed on this card. The error the
  // operation itself carries is shown apart from it.
  const [error, setError] = useState('');
  // Turns a rejection into text on the card, so the promise it returns does not reject for a
  // failed retry or discard, and the retry button can leave it unawaited.
  const orSay = (work: Promise<void>) => work.catch((failure) => setError(actionErrorText(failure)));

  // Nothing is removed before the person agrees. The question names the resource and, if there is
  // one, the client, joined by a dot; `filter(Boolean)` keeps a missing name from leaving a stray
  // dot behind.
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

/**
 * A basis of zero with equal growth gives retry and discard the same width, however long their
 * labels are in either language.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  list: { gap: space.x3 },
  buttons: { flexDirection: 'row', gap: space.x3 },
  button: { flexGrow: 1, flexBasis: 0 },
});
