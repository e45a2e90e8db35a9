import { useLocalSearchParams } from 'expo-router';
import type { ClaimEvidenceItem, EvidenceRequirement } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { InSight } from '@/ui/kit/InSight';
import { SpokenView } from '@/ui/kit/SpokenView';
import { evidenceName } from './evidenceName';

interface Props {
  files: readonly ClaimEvidenceItem[];
  requirements: readonly EvidenceRequirement[];
}

/** Tells whoever comes back from writing to the insurer what has gone there. */
export function SentToInsurer({ files, requirements }: Props) {
  const { sent, at } = useLocalSearchParams<{
    /** A comment goes with information. */
    sent?: 'appeal' | 'information' | 'comment';
    /** When: what is sent later comes in sight again. */
    at?: string;
  }>();
  const { t, td } = useTranslation();
  const names = files
    .filter(({ status }) => status !== 'REJECTED')
    .map(({ evidence_type }) => evidenceName(evidence_type, requirements, td));
  const parts = [...new Set(names), ...(sent === 'comment' ? [t('infoReqYourMessage')] : [])];
  const body = sent === 'appeal' ? t('claimStatusMsg_DISPUTED') : parts.join(' · ');
  if (!sent || !body) return null;
  return (
    <InSight key={at}>
      <SpokenView role="alert">
        <Banner
          icon="circle-check"
          tint="green"
          title={t(sent === 'appeal' ? 'appealSent' : 'infoReqSent')}
          body={body}
        />
      </SpokenView>
    </InSight>
  );
}
