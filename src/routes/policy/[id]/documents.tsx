/*
 * Shows the documents of one policy beneath a card for the policy itself. The two load apart: this
 * screen loads the policy, while the section is given the id and offers its reload through a ref.
 * The documents therefore do not wait for the policy, and stay on screen if it fails to load.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { WalletApi } from '@/core/api/wallet';
import { PolicyDocumentsSection, type Reloadable } from '@/features/policies/PolicyDocumentsSection';
import { PolicyLinkCard } from '@/features/policies/PolicyLinkCard';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Screen } from '@/ui/kit/Screen';

export default function PolicyDocuments() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const record = useLoad(() => WalletApi.policy(id), [id]);
  const { data: policy, loading, error, reload } = record;
  const documents = useRef<Reloadable>(null);

  // Pulling down reloads both and waits for both. Before the section has set the ref, the optional
  // call gives undefined, which Promise.all accepts as done. Loading and error cards appear only
  // without a policy, so a reload leaves the present content in place.
  return (
    <Screen onRefresh={() => Promise.all([reload(), documents.current?.reload()])}>
      <BrandHeader title={t('pdocTitle')} subtitle={t('pdocSubtitle')} right={null} />
      {!policy && loading && <LoadingState label={t('pdLoading')} />}
      {!policy && Boolean(error) && <ErrorCard error={error} fallback={t('pdLoadFailed')} onRetry={reload} />}
      <StaleNote record={record} />
      {policy && <PolicyLinkCard policy={policy} />}
      <PolicyDocumentsSection ref={documents} policyId={id} policy={policy} />
      <BrandArt name="tribal_divider" width={240} opacity={0.6} />
    </Screen>
  );
}
