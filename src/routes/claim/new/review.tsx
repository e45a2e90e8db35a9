/*
 * Shows a claim back to the customer as cards for policy, incident, evidence and contact, and
 * submits it once the declaration is ticked. The claim, the incident draft and the evidence load
 * separately under the same id; the claim decides whether the cards appear at all, and the other
 * two fill in their parts. Each card has its own way to change what it shows, by leading to
 * another route. Submitting and saving as a draft share one way out, and only submitting calls the
 * API first.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ClaimEvidenceItem, type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import { productIcon, productTint } from '@/core/domain/categories';
import { claimExtra } from '@/core/domain/claimRecords';
import { insuredLabel, policyLine, policyTitle } from '@/core/domain/policyDisplay';
import { useSession } from '@/core/session';
import { askForAnotherClaim } from '@/features/claims/askForAnotherClaim';
import { ClaimWizardSteps } from '@/features/claims/ClaimWizardSteps';
import { Declaration } from '@/features/claims/Declaration';
import { EvidenceMark } from '@/features/claims/EvidenceMark';
import { IncidentDraft } from '@/features/claims/incidentDraft';
import { forgetReport, tellAgain } from '@/features/claims/lossReport';
import { ReviewCard } from '@/features/claims/ReviewCard';
import { UnsentEvidence } from '@/features/claims/UnsentEvidence';
import { useClaimPolicy } from '@/features/claims/useClaimPolicy';
import { useEvidenceUpload } from '@/features/claims/useEvidenceUpload';
import { unbroken } from '@/features/policies/policyNumber';
import { dayKey, timeOf } from '@/i18n/dayAndTime';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { ActionError } from '@/ui/data/ActionError';
import { asOne } from '@/ui/data/asOne';
import { InlineState } from '@/ui/data/InlineState';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { type LoadState, useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { space } from '@/ui/theme';

/**
 * Caps the drawn marks, not the count: with 11 files the card says 11 and draws the first 8.
 */
const MOST_THUMBNAILS = 8;

export default function NewClaimReview() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // The whole load state is spread into the StatePanel, so the cards are built only from a loaded
  // record. The footer stands outside that panel, which is why submit has to check claim.data for
  // itself.
  const claim = useLoad(() => ClaimsApi.show(id), [id], 'claims');
  // Apart from the claim, which cannot be loaded again while this waits for a connection.
  const { data: draft } = useLoad(() => IncidentDraft.find(id), [id], 'claims');
  // Kept as a whole load state, not just its data: the upload hook takes its reload, the StaleNote
  // joins it with the claim, and the evidence card shows its state in place without holding up the
  // other cards.
  const evidence = useLoad(() => ClaimsApi.evidence(id), [id], 'claims');
  const { uploads } = useEvidenceUpload(id, evidence.reload);
  const [confirmed, setConfirmed] = useState(false);
  // Turns true at the first press of submit and stays so. An unticked declaration is therefore not
  // marked as missing on arrival, only after a try, and ticking it clears the mark because
  // confirmed is then true.
  const [tried, setTried] = useState(false);
  // Holds the running flag and the error of the submission. The retry under the error calls submit
  // again, so the declaration and the loaded claim are checked anew each time.
  const sending = useAction();

  // Nobody goes back into the steps of a report that is over, and tells the same loss again.
  const leave = (sent?: 'claim') => {
    // The order of the two calls matters: the first unwinds the stack to the claims tab, the
    // second puts the claim's page on top, so going back from there reaches the list. Swapped, the
    // return to the tab would take the claim's page away again.
    router.dismissTo('/(customer)/(tabs)/claims');
    router.push({ pathname: '/claim/[id]', params: { id, sent } });
  };
  const submit = () => {
    // Set before the check below, or a press with the box unticked would return with nothing to
    // show for it.
    setTried(true);
    if (!confirmed || !claim.data) return;
    const send = async () => {
      // The report is forgotten only after this call has succeeded. If it throws, the next line is
      // not reached and the report is still there for another try.
      await ClaimsApi.submitDeclaration(id);
      forgetReport(id);
    };
    void sending.run(send, { after: () => leave('claim') });
  };

  return (
    <Screen
      footer={
        <CtaBar>
          <SubmitButton
            icon="arrow-right"
            label={t('claimSubmitClaim')}
            loading={sending.running}
            onPress={submit}
          />
          <Button variant="tertiary" label={t('claimSaveDraft')} onPress={() => leave()} />
        </CtaBar>
      }
    >
      <BrandHeader right="help" title={t('claimReviewTitle')} subtitle={t('claimReviewSubtitle')} />
      <ClaimWizardSteps current={3} />
      <StatePanel {...claim}>
        {(record) => (
          <>
            <PolicyPart claim={record} />
            <IncidentPart claim={draft ? { ...record, incident_type: draft.incident_type } : record} />
            {/* In sight of whoever has just changed the facts, or misses a file that was on its way. */}
            <StaleNote record={asOne(claim, evidence)} />
            <EvidencePart id={id} evidence={evidence} />
            <UnsentEvidence uploads={uploads} />
            <ContactPart />
            <Declaration
              text={t('claimDeclaration')}
              checked={confirmed}
              onChange={setConfirmed}
              missing={tried && !confirmed}
            />
            <ActionError error={sending.error} fallback={t('actionFailed')} onRetry={submit} />
          </>
        )}
      </StatePanel>
    </Screen>
  );
}

/**
 * The policy of a claim is not changed in place. The edit button offers to begin another claim
 * instead, which is why it asks first, while the other cards open their step directly.
 */
function PolicyPart({ claim }: { claim: ClaimRecord }) {
  const { t, language } = useTranslation();
  const { policy, insurer } = useClaimPolicy(claim);
  const beginAnother = async () => {
    // A null policy_id becomes undefined, so the new claim then starts without a policy chosen
    // through the route.
    const policyId = claim.policy_id ?? undefined;
    // Anything but a yes ends here, before tellAgain and the change of route, so a refusal leaves
    // this claim and this screen as they were.
    if (!(await askForAnotherClaim({ t }))) return;
    tellAgain(claim);
    router.dismissTo({ pathname: '/claim/new', params: { policyId } });
  };
  // The title and the line feed both the icon and the tint, so the two are chosen from the same
  // words. The translated label is handed over for when the policy gives no title.
  const title = policyTitle(policy, t('claimPolicyLabel'), language);
  const line = policyLine(policy);
  const icon = productIcon(title, line);
  // Undefined while there is no policy. The line below then gets no text, instead of a policy
  // label with nothing after it.
  const number = policy?.policy_number;
  return (
    <ReviewCard
      icon={icon}
      tint={productTint(title, line)}
      title={t('claimPolicyInformation')}
      editLabel={t('claimStepSelectPolicy')}
      onEdit={() => void beginAnother()}
      lines={[
        ['shield-check', title],
        [icon, insuredLabel(policy)],
        ['file-text', number && t('claimPolicyNo', { number: unbroken(number) })],
      ]}
    >
      {insurer.name && <InstitutionLine {...insurer} name={insurer.name} />}
    </ReviewCard>
  );
}

/**
 * The record handed in may carry the draft's incident_type in place of the claim's own, so the
 * type shown here can be newer than the loaded claim. Day and time are both worked out from
 * incident_at in the same time zone, so they agree around midnight: 23:30 UTC, seen one hour
 * ahead, is 00:30 on the following day in both lines.
 */
function IncidentPart({ claim }: { claim: ClaimRecord }) {
  const { t, td, date, language, timeZone } = useTranslation();
  const { id, incident_at, incident_location, description } = claim;
  const type = claimExtra(claim, 'incident_type');
  return (
    <ReviewCard
      icon="file-text"
      tint="gold"
      title={t('claimIncidentDetails')}
      editLabel={t('claimStepIncident')}
      onEdit={() => router.push({ pathname: '/claim/[id]/incident', params: { id, edit: '1' } })}
      lines={[
        ['calendar', incident_at && date(dayKey(incident_at, timeZone))],
        ['clock', incident_at && timeOf(incident_at, timeZone, language)],
        ['map-pin', incident_location],
        ['triangle-alert', type && td(`incidentKind_${type}`, type)],
        ['message-square-text', description],
      ]}
    />
  );
}

function EvidencePart({ id, evidence }: { id: string; evidence: LoadState<ClaimEvidenceItem[]> }) {
  const { t, td } = useTranslation();
  // Undefined before the list has loaded and 0 when it is empty. Both count as false in the line
  // below, so no row says that 0 files were uploaded; the InlineState has its own text for an
  // empty list.
  const count = evidence.data?.length;
  return (
    <ReviewCard
      icon="image"
      tint="green"
      title={t('claimEvidenceSection')}
      editLabel={t('claimStepEvidence')}
      onEdit={() => router.push({ pathname: '/claim/[id]/evidence', params: { id, wizard: '1', edit: '1' } })}
      lines={[['paperclip', count ? t('claimFilesUploaded', { count }) : null]]}
    >
      <InlineState record={evidence} empty={t('claimNoFilesYet')}>
        {(items) => (
          <View style={styles.thumbnails}>
            {items.slice(0, MOST_THUMBNAILS).map((item) => (
              <View
                key={item.id}
                accessible
                role="img"
                aria-label={td(`evidence_${item.evidence_type}`, item.evidence_type)}
              >
                <EvidenceMark item={item} size={56} />
              </View>
            ))}
          </View>
        )}
      </InlineState>
    </ReviewCard>
  );
}

function ContactPart() {
  const { t } = useTranslation();
  // Read from the session, not from the claim, so the card follows the account and its edit button
  // opens the profile. Without a bootstrap or a user the three lines simply have no value.
  const user = useSession((state) => state.bootstrap?.user);
  return (
    <ReviewCard
      icon="user"
      tint="red"
      title={t('claimContactDetails')}
      editLabel={t('contactDetails')}
      onEdit={() => router.push('/account/profile')}
      lines={[
        ['user', user?.full_name],
        ['phone', user?.phone_e164],
        ['mail', user?.email],
      ]}
    />
  );
}

/**
 * Eight marks of 56 take 448 before any gap, wider than a usual phone, so the row has to wrap.
 */
const styles = StyleSheet.create({
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
});
