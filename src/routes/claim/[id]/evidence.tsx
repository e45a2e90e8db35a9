/*
 * Collects evidence for one claim, either as a step of the claim wizard or as a screen of its own.
 * Claim, evidence and requirements load separately, so each part of the screen has its own state,
 * while their joint reload is handed to the upload hook. Pressing a requirement row sets the key
 * under which the next file is sent and opens the sources. A file picked there, or found again by
 * `LostPicture`, goes through `add` to the upload. Uploads and the declaration share one notice,
 * and `declares` decides whose result it shows.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import { claimExtra, requirementMet } from '@/core/domain/claimRecords';
import { claimActionAllowed, claimActionClosed, isUnsentClaim } from '@/core/domain/claims';
import { ClaimWizardSteps } from '@/features/claims/ClaimWizardSteps';
import { DropZone } from '@/features/claims/DropZone';
import { EvidenceClosed } from '@/features/claims/EvidenceClosed';
import { EvidenceSources, MOST_SECONDS } from '@/features/claims/EvidenceSources';
import { evidenceName } from '@/features/claims/evidenceName';
import { RequirementRow } from '@/features/claims/RequirementRow';
import { UnsentEvidence } from '@/features/claims/UnsentEvidence';
import { UploadedFiles } from '@/features/claims/UploadedFiles';
import { useClaimPolicy } from '@/features/claims/useClaimPolicy';
import { evidenceScreen, useEvidenceUpload } from '@/features/claims/useEvidenceUpload';
import { PolicyChoiceCard } from '@/features/policies/PolicyChoiceCard';
import { unbroken } from '@/features/policies/policyNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { LostPicture } from '@/runtime/LostPicture';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { DetailRow } from '@/ui/brand/DetailRow';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { asOne } from '@/ui/data/asOne';
import { InlineState } from '@/ui/data/InlineState';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';

export default function Evidence() {
  const { id, wizard, edit, requirement } = useLocalSearchParams<{
    id: string;
    wizard?: string;
    /** Opened from the review, to come back to it. */
    edit?: string;
    requirement?: string;
  }>();
  const { t, td } = useTranslation();
  const claim = useLoad(() => ClaimsApi.show(id), [id]);
  const evidence = useLoad(() => ClaimsApi.evidence(id), [id]);
  const needed = useLoad(() => ClaimsApi.evidenceRequirements(id), [id]);
  // The joint record serves `reload` and `StaleNote`; the panels below still read the three loads
  // one by one, so a slow requirements list does not hold back the claim summary.
  const all = asOne(claim, evidence, needed);
  const upload = useEvidenceUpload(id, all.reload);
  const declaration = useAction();
  /** The screen speaks of the last thing done: a declaration, else a file. */
  const [declares, setDeclares] = useState(false);
  // `||` turns an empty route value into null as well, so "no requirement" has a single form. The
  // route only gives the starting value; later presses on the rows change it here.
  const [selected, setSelected] = useState(requirement || null);
  const [sourcesShown, setSourcesShown] = useState(false);

  // Shared by the footer and `declare`. The footer uses `dismissTo` when `edit` is set, which goes
  // back to the review already in the stack, and `push` when the wizard reaches the review going
  // forward.
  const review = { pathname: '/claim/new/review', params: { id } } as const;
  // Only the exact text "1" turns the wizard on; it brings the steps, the footer and the wizard
  // titles, and takes away the declaration button.
  const inWizard = wizard === '1';
  // Open and closed are two separate questions, so do not replace one with the negation of the
  // other. `isOpen` shows the controls for adding files, `isClosed` shows the closed message, and
  // unsent files go by `!isClosed`. Both are asked with an undefined status until the claim has
  // loaded.
  const isOpen = claimActionAllowed('evidence', claim.data?.status);
  const isClosed = claimActionClosed('evidence', claim.data?.status);
  // The empty list lets names be looked up before the load ends. The section further down tests
  // `needed.data` itself: undefined is not 0, so its heading stays while loading or after a
  // failure and goes only once a loaded list proves empty.
  const requirements = needed.data ?? [];
  // Clearing `declares` first hands the notice back to the upload. The file is sent under the
  // requirement selected at that moment, or under null when none is. Nothing awaits the promise,
  // as the outcome is read from `upload.error` and `upload.sent`.
  const add = (pick: Parameters<typeof upload.add>[0]) => {
    setDeclares(false);
    void upload.add(pick, selected);
  };
  // An unsent claim is led to the review and nothing is submitted. For any other status the
  // declaration is submitted first and the claim reloaded after it, within one action, so the
  // button and the notice follow both steps together. If the submission throws, the reload is not
  // reached.
  const declare = () => {
    // Nobody confirms a declaration whose words they have not seen.
    if (isUnsentClaim(claim.data?.status)) return router.push(review);
    setDeclares(true);
    void declaration.run(async () => {
      await ClaimsApi.submitDeclaration(id);
      await claim.reload();
    });
  };
  // One source at a time: an old upload error does not show under a declaration, nor the other way
  // round.
  const { error } = declares ? declaration : upload;
  // False when there is no error, otherwise the text to show. The fallback wording has to follow
  // `declares` just as `error` does, or a failed upload would be reported as a failed declaration.
  const problem =
    Boolean(error) &&
    actionErrorText(error, t(declares ? 'evidenceDeclarationFailed' : 'evidenceUploadFailed'));
  // `declares` turns true only in `declare`, right beside the start of the action, so "not
  // running" means that action has ended. It may have ended badly, which is why `problem` is
  // looked at first below.
  const isDone = declares ? !declaration.running : upload.sent;
  // An error wins over success, and null hides the notice. With `declares` true, no error and the
  // action ended, the text is `evidenceDeclared`; while it still runs there is none. The text is
  // also the key of `InSight`, so a different message mounts it anew.
  const news = problem || (isDone ? t(declares ? 'evidenceDeclared' : 'evidenceUploaded') : null);

  return (
    <Screen
      footer={
        inWizard && (
          <CtaBar>
            <Button
              icon={edit ? undefined : 'arrow-right'}
              label={t(edit ? 'claimEditSave' : 'continue')}
              onPress={() => (edit ? router.dismissTo(review) : router.push(review))}
            />
          </CtaBar>
        )
      }
    >
      <BrandHeader
        right="help"
        title={t(inWizard ? 'claimEvidenceTitle' : 'evidenceTitle')}
        subtitle={inWizard ? t('claimEvidenceSubtitle') : (claim.data?.claim_number ?? undefined)}
      />
      {inWizard && <ClaimWizardSteps current={2} />}
      <StatePanel {...claim}>
        {(record) => (
          <>
            <ClaimSummary claim={record} />
            {isClosed && <EvidenceClosed />}
            {isOpen && (
              <DropZone
                disabled={upload.running}
                expanded={sourcesShown}
                onPress={() => setSourcesShown(!sourcesShown)}
                wanted={selected && evidenceName(selected, requirements, td)}
              />
            )}
            {isOpen && sourcesShown && <EvidenceSources disabled={upload.running} onPick={add} />}
          </>
        )}
      </StatePanel>
      <LostPicture
        screen={evidenceScreen(id, requirement)}
        name={unbroken(claim.data?.claim_number ?? t('claimStepEvidence'))}
        onFound={add}
      />
      <UnsentEvidence uploads={upload.uploads} requirements={requirements} isOpen={!isClosed} />
      {news && (
        <InSight key={news}>
          <Notice tone={problem ? 'error' : 'ok'} text={news} />
        </InSight>
      )}
      {/* In sight of whoever has just sent a file, and misses it below. */}
      <StaleNote record={all} />

      {needed.data?.length !== 0 && (
        <HeadedSection title={t('claimRequiredEvidence')}>
          <InlineState record={needed} empty={t('checklistEmpty')}>
            {(wanted) =>
              wanted.map((each) => (
                <RequirementRow
                  key={each.key}
                  requirement={each}
                  met={requirementMet(each.status, each.key, evidence.data)}
                  selected={each.key === selected}
                  disabled={!isOpen}
                  onPress={() => {
                    // A second press on the same row takes the choice back: with "photo" selected,
                    // pressing "photo" gives null, and the next file is sent without a
                    // requirement.
                    setSelected(each.key === selected ? null : each.key);
                    // Set to true, not toggled as the drop zone does, so moving from one row to
                    // another keeps the sources open.
                    setSourcesShown(true);
                  }}
                />
              ))
            }
          </InlineState>
        </HeadedSection>
      )}

      <UploadedFiles evidence={evidence} requirements={requirements} />
      <Banner icon="info" body={t('claimEvidenceLimits', { seconds: MOST_SECONDS })} />
      {isOpen && !inWizard && (
        <Button
          variant="secondary"
          label={t('evidenceDeclare')}
          loading={declaration.running}
          disabled={upload.sending && !isUnsentClaim(claim.data?.status)}
          onPress={declare}
        />
      )}
    </Screen>
  );
}

/**
 * Shows what is already known of the claim. The policy comes from a lookup by `useClaimPolicy`, so
 * its card is left out for as long as there is none, while the incident date is shown regardless.
 */
function ClaimSummary({ claim }: { claim: ClaimRecord }) {
  const { t, td, date } = useTranslation();
  const { policy, insurer } = useClaimPolicy(claim);
  // Read through `claimExtra` instead of as a member of the record. Without a type the row is
  // dropped; with one, the type completes the translation key, so "THEFT" looks up
  // `incidentKind_THEFT`.
  const type = claimExtra(claim, 'incident_type');
  return (
    <>
      {policy && <PolicyChoiceCard plain policy={policy} insurer={insurer} />}
      <Card>
        <DetailRow
          compact
          icon="calendar"
          label={t('claimIncidentDate')}
          value={date(claim.incident_at, true)}
        />
        {type && (
          <DetailRow
            compact
            icon="triangle-alert"
            label={t('claimIncidentType')}
            value={td(`incidentKind_${type}`, type)}
          />
        )}
        {Boolean(claim.incident_location) && (
          <DetailRow
            compact
            icon="map-pin"
            label={t('claimIncidentLocation')}
            value={claim.incident_location}
          />
        )}
      </Card>
    </>
  );
}
