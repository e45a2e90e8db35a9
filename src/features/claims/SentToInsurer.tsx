import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { EvidenceRequirement } from '@/core/api/claims';
import { type EvidenceUpload, useEvidenceUploads } from '@/core/evidenceUploads';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { InSight } from '@/ui/kit/InSight';
import { SpokenView } from '@/ui/kit/SpokenView';
import { space } from '@/ui/theme';
import { evidenceName } from './evidenceName';

interface Props {
  claimId: string;
  requirements: readonly EvidenceRequirement[];
  /** Those that the insurer still waits for. */
  missing: readonly EvidenceRequirement[];
  /** The claim's files that have not arrived. */
  uploads: readonly EvidenceUpload[];
}

/**
 * Tells whoever comes back from writing to the insurer what has gone there now. What has not gone stands there as long
 * as it waits: nobody should believe that the insurer has it.
 */
export function SentToInsurer({ claimId, requirements, missing, uploads }: Props) {
  const { sent, since, at } = useLocalSearchParams<{
    /** A comment goes with information. */
    sent?: 'claim' | 'appeal' | 'information' | 'comment';
    /** When the person began to write, in ms: what was sent before is no part of it. */
    since?: string;
    /** When: what is sent later comes in sight again. */
    at?: string;
  }>();
  const { t, td, language } = useTranslation();
  const arrivals = useEvidenceUploads((state) => state.arrivals[claimId]) ?? [];
  const named = (files: readonly { evidenceType: string }[]) => [
    ...new Set(files.map(({ evidenceType }) => evidenceName(evidenceType, requirements, td))),
  ];
  const unsent = uploads.length > 0 && (
    <Banner
      icon="cloud-upload"
      tint="gold"
      title={t('evidenceUnsent')}
      body={named(uploads).join(' · ')}
      onPress={() => router.push({ pathname: '/claim/[id]/evidence', params: { id: claimId } })}
    />
  );
  if (!sent) return unsent;

  const isAppeal = sent === 'appeal';
  const gone = named(arrivals.filter((arrival) => arrival.at >= Number(since)));
  if (sent === 'comment') gone.push(t('infoReqYourMessage'));
  if (sent === 'claim') gone.push(t('claimYourReport'));
  const body = isAppeal ? t('claimStatusMsg_DISPUTED') : gone.join(' · ');
  const needs = t('claimInsurerRequests', { count: missing.length }) + colon(language);
  return (
    <InSight key={at}>
      <SpokenView role="alert" style={styles.news}>
        {Boolean(body) && (
          <Banner
            icon="circle-check"
            tint="green"
            title={t(isAppeal ? 'appealSent' : 'infoReqSent')}
            body={body}
          />
        )}
        {unsent}
        {!body && !unsent && (
          <Banner
            icon="info"
            title={t('infoReqNothingNew')}
            body={missing.length > 0 ? needs + missing.map(({ label }) => label).join(' · ') : undefined}
            onPress={() => router.push({ pathname: '/claim/[id]/information', params: { id: claimId } })}
          />
        )}
      </SpokenView>
    </InSight>
  );
}

const styles = StyleSheet.create({ news: { gap: space.x3 } });
