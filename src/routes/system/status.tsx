/*
 * Shows the app's version and channel and how each service is doing. The rows come from the
 * runtime store, not from the load: the load only makes the store check again and reports whether
 * that worked. So services known from before can stand below an error.
 */
import { listOf } from '@/core/domain/json';
import type { StatusTone } from '@/core/domain/tones';
import { environmentConfig } from '@/core/environment';
import { useTranslation } from '@/i18n/useTranslation';
import { useRuntime } from '@/runtime/useRuntime';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { toneTint } from '@/ui/brand/toneTint';
import { ErrorState } from '@/ui/data/ErrorState';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';

/**
 * Any status not named here, a missing one included, is drawn as `danger`: DEGRADED gives
 * `warning`, while an unknown DOWN falls through to `danger`.
 */
const TONES: Readonly<Record<string, StatusTone>> = { OPERATIONAL: 'success', DEGRADED: 'warning' };

/** A failed check keeps the former document, which says nothing of how things stand now. */
async function checkServices(): Promise<null> {
  // The store is asked anew after the wait, since a state taken before it would still hold the old
  // `lastCheckedAt`. Null there becomes a thrown error, which is how `useLoad` learns of the
  // failure.
  await useRuntime.getState().check();
  if (useRuntime.getState().lastCheckedAt === null) throw new Error('The services could not be checked.');
  return null;
}

export default function SystemStatus() {
  const { t, td } = useTranslation();
  // The selector follows the store, so a finished check redraws the rows by itself. With no
  // services the card is left out.
  const services = listOf(useRuntime((state) => state.bootstrap?.services));
  const { loading, error, reload } = useLoad(checkServices);
  const { appVersion: version, releaseChannel: channel } = environmentConfig;

  return (
    <Screen>
      <BrandHeader title={t('statusTitle')} subtitle={t('statusSubtitle')} />
      <RecordRow
        card
        icon="activity"
        tint="blue"
        title="Velmora mobile"
        subtitle={t('statusVersion', { version, channel })}
      />
      {Boolean(error) && <ErrorState error={error} />}
      {services.length > 0 && (
        <Card>
          <Text type="cardTitle" role="heading" aria-level={2}>
            {t('statusTitle')}
          </Text>
          {services.map(({ key, status, message }) => {
            const tone = TONES[status ?? ''] ?? 'danger';
            return (
              <RecordRow
                key={key}
                icon="server"
                tint={toneTint[tone]}
                title={inTitleCase(key)}
                subtitle={message}
                status={td(`serviceStatus_${status}`, status)}
                tone={tone}
              />
            );
          })}
        </Card>
      )}
      <Button
        label={t('statusRefresh')}
        variant="secondary"
        icon="refresh-cw"
        loading={loading}
        onPress={reload}
      />
      <Banner icon="info" tint="neutral" body={t('statusDisclaimer')} />
    </Screen>
  );
}

/**
 * Underscores must turn into spaces first, because the pattern finds a word by the space before
 * it: `claim_files` becomes `claim files`, then `Claim Files`.
 */
const inTitleCase = (key: string) =>
  key.replaceAll('_', ' ').replace(/(^|\s)\S/g, (start) => start.toUpperCase());
