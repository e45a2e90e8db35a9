/*
 * Loads one policy and decides what the screen shows: a loading note, a failure with the documents
 * kept on the device, or the full details. It also owns the scroll view, so the details ask it to
 * scroll, while it asks them to reload through a ref.
 */
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { WalletApi } from '@/core/api/wallet';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { useLoad } from '@/ui/data/useLoad';
import { Screen } from '@/ui/kit/Screen';
import { space } from '@/ui/theme';
import { KeptDocuments } from './KeptDocuments';
import { PolicyDetails } from './PolicyDetails';
import type { Reloadable } from './PolicyDocumentsSection';
import { useHeaderLabels } from './useHeaderLabels';

/** The customer's screen of one policy. */
export function PolicyDetailView({ id }: { id: string }) {
  const { t } = useTranslation();
  const record = useLoad(() => WalletApi.policy(id), [id], ['policies', 'deliveries']);
  // A policy already held takes precedence over `loading` and `error`, so a failed refresh leaves
  // the details on screen instead of the error card.
  const { data: policy, loading, error, reload } = record;
  const labels = useHeaderLabels();
  const column = useRef<ScrollView>(null);
  const details = useRef<Reloadable>(null);
  // Reloads the policy and what the details loaded beside it at the same time. Before the details
  // are mounted their ref is null, and just the policy is fetched.
  const refresh = () => Promise.all([reload(), details.current?.reload()]);
  // Stops a little above the target so that it does not touch the edge. The clamp keeps a target
  // near the top from giving a negative offset.
  const scrollTo = (top: number) =>
    column.current?.scrollTo({ y: Math.max(0, top - space.x3), animated: true });

  return (
    <Screen scrollRef={column} onRefresh={refresh}>
      <BrandHeader title={t('pdTitle')} subtitle={t('pdSubtitle')} right={null} />
      {!policy && loading && <LoadingState label={t('pdLoading')} />}
      {!policy && Boolean(error) && (
        <>
          <ErrorCard error={error} fallback={t('pdLoadFailed')} onRetry={() => void refresh()} />
          <KeptDocuments policyId={id} />
        </>
      )}
      {policy && (
        <PolicyDetails
          ref={details}
          routeId={id}
          record={record}
          policy={policy}
          labels={labels}
          scrollTo={scrollTo}
        />
      )}
    </Screen>
  );
}
