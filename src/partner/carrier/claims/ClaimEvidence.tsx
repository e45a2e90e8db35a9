/*
 * Lists the evidence on a claim and opens a file when its row is tapped. A tap on a file that is
 * ready asks the server for a link and hands it to the platform; a tap on any other only raises a
 * message. Both kinds of trouble end in one notice under the list.
 */
import { useState } from 'react';
import { type CarrierEvidenceItem, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { SpokenError } from '@/core/apiError';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import type { LoadState } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Notice } from '@/ui/kit/Notice';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { ListRows } from '@/ui/list/ListRows';
import { joined } from '../../joined';
import { useCode } from '../useCode';

interface Props {
  claimId: string;
  /**
   * Everything of the load state but setData, since this list only reads and never changes the
   * evidence.
   */
  evidence: Omit<LoadState<readonly CarrierEvidenceItem[]>, 'setData'>;
}

/** The customer's files. Each opens outside the app, over a link that lives for a moment. */
export function ClaimEvidence({ claimId, evidence }: Props) {
  const { t, td, date } = useTranslation();
  const code = useCode();
  const opening = useAction();
  // True when the last file tapped was not ready. A tap on a ready file clears it.
  const [isWaiting, setIsWaiting] = useState(false);

  const open = ({ document_id, downloadable }: CarrierEvidenceItem) => {
    setIsWaiting(!downloadable);
    // Leaves before the action starts, so no request is made for a file that cannot be downloaded
    // yet.
    if (!downloadable) return;
    void opening.run(async () => {
      const { url } = await CarrierWorkspaceApi.claimEvidenceAccess(claimId, document_id);
      // A link that would not open is turned into an error, so it reaches opening.error by the
      // same way as a failed request instead of passing in silence.
      if (!(await openLink(url))) throw new SpokenError(t('errGeneric'));
    });
  };
  // Shown only while isWaiting is false. The message about a file that is not ready takes the
  // place of an older failure.
  const failure = opening.error ? actionErrorText(opening.error, t('errGeneric')) : '';

  return (
    <Section title={t('cdEvidence')}>
      <StatePanel {...evidence} emptyTitle={t('cdNoEvidence')} emptyMessage={t('cdNoEvidenceBody')}>
        {(items) => (
          <ListRows
            apart={false}
            rows={items}
            keyOf={({ document_id }) => document_id}
            draw={(item) => (
              <RecordRow
                icon="paperclip"
                title={td(`evidence_${item.evidence_type}`, item.evidence_type)}
                subtitle={joined(
                  code(item.category),
                  item.submitted_at && date(item.submitted_at),
                  !item.downloadable && t('cdEvidenceNotReady'),
                )}
                status={td(`evidenceStatus_${item.status}`, item.status)}
                onPress={() => open(item)}
              />
            )}
          />
        )}
      </StatePanel>
      <Notice tone="error" text={isWaiting ? t('cdEvidenceNotReady') : failure} />
    </Section>
  );
}
