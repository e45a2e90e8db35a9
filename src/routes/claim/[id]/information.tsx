/*
 * Answers a request for more information on a claim. From the requirements and the evidence it
 * works out what is still outstanding, and each outstanding card uploads files under its own
 * requirement key. Those uploads run apart from the final submit, which needs the confirmation
 * ticked, opens a support case only if a comment was written, and then returns to the claim. The
 * joint reload serves the pull to refresh, the return to this screen and the upload hook, so the
 * list of what is missing follows the files.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ClaimRecord, ClaimsApi, type EvidenceRequirement } from '@/core/api/claims';
import { SupportApi } from '@/core/api/support';
import { requirementMet } from '@/core/domain/claimRecords';
import { claimActionAllowed, claimActionClosed, claimStatusKey } from '@/core/domain/claims';
import { insurerName } from '@/core/domain/policyDisplay';
import { askClaimsTeam } from '@/features/claims/askClaimsTeam';
import { ClaimHeadline } from '@/features/claims/ClaimHeadline';
import { Declaration } from '@/features/claims/Declaration';
import { EvidenceClosed } from '@/features/claims/EvidenceClosed';
import { DOCUMENT_TYPES } from '@/features/claims/EvidenceSources';
import { UnsentEvidence } from '@/features/claims/UnsentEvidence';
import { UploadedFiles } from '@/features/claims/UploadedFiles';
import { useEvidenceUpload } from '@/features/claims/useEvidenceUpload';
import { useTranslation } from '@/i18n/useTranslation';
import { pickers } from '@/platform/pickers';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import type { MetaItem } from '@/ui/brand/MetaGrid';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { asOne } from '@/ui/data/asOne';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Longer input is cut, not refused: pasting 512 characters keeps the first 500, and the hint reads
 * "500/500".
 */
const LONGEST_COMMENT = 500;
/**
 * Passed as the limit for the uploaded files here; the action beside them opens the evidence
 * screen.
 */
const FILES_SHOWN = 4;

export default function ClaimInformationRequest() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const record = useLoad(() => ClaimsApi.show(id), [id]);
  const requirements = useLoad(() => ClaimsApi.evidenceRequirements(id), [id]);
  const evidence = useLoad(() => ClaimsApi.evidence(id), [id]);
  const all = asOne(record, requirements, evidence);
  // Files can also be added on the evidence screen, which opens from here, so the three loads are
  // fetched again on return.
  useReturn(() => void all.reload());

  // `upload.running` disables the add button on every card, not just the one that started the
  // upload.
  const upload = useEvidenceUpload(id, all.reload);
  const sending = useAction();
  // `Date.now` is passed uncalled, so React calls it once on the first render and the moment of
  // opening stays the same through later renders. `Date.now()` would be evaluated each time for
  // nothing.
  const [since] = useState(Date.now);
  const [comment, setComment] = useState('');
  const [confirmed, setConfirmed] = useState(false);
  // Holds back the mark on the unticked confirmation until the person has pressed submit once.
  const [tried, setTried] = useState(false);

  const claim = record.data;
  // Separate questions, not opposites: the form needs `isOpen`, the closed message needs
  // `isClosed`, and before the claim loads both are asked with undefined.
  const isOpen = claimActionAllowed('information', claim?.status);
  const isClosed = claimActionClosed('information', claim?.status);
  // A rejected requirement stays on the list even if a file for it is among the evidence, because
  // the rejection is tested before `requirementMet`. The others stay until they are met. The
  // result is undefined, not empty, until the requirements have loaded, hence the optional calls
  // on it below.
  const outstanding = requirements.data?.filter(
    ({ status, key }) => status === 'REJECTED' || !requirementMet(status, key, evidence.data),
  );
  /** The files for this request that have not arrived yet. A film from another screen keeps nobody waiting here. */
  const unsent = upload.uploads.filter(({ evidenceType }) =>
    outstanding?.some(({ key }) => key === evidenceType),
  );

  // Outstanding requirements do not stop a submit; the confirmation does. The button itself is
  // disabled while a file for this request has a progress other than null.
  const submit = () => {
    // Must come before the return below, or a press without the tick would show nothing.
    setTried(true);
    // The claim is needed too, for its number in the subject and its id on the support case.
    if (!confirmed || !claim) return;
    // Only spaces count as no comment: "   " becomes an empty string, no case is created, and the
    // claim screen is told "information".
    const description = comment.trim();
    // Does nothing without a comment, yet still runs as an action, so both cases pass through the
    // same `after` and leave the screen the same way. The files are not sent here, as each went
    // through `upload.add` when it was picked.
    const send = async () => {
      if (!description) return;
      const subject = t('infoReqCaseSubject', { number: claim.claim_number });
      await SupportApi.create({ category: 'CLAIM', subject, description, claim_id: claim.id });
    };
    // Decided from the trimmed text, the same value `send` tests, so the claim screen is told
    // "comment" only when a case was created.
    const sent = description ? 'comment' : 'information';
    void sending.run(send, {
      // `since` is when this screen opened, while `at` is taken inside `after`, once the sending
      // is over. Together they give the claim screen the span of this visit.
      after: () => router.dismissTo({ pathname: '/claim/[id]', params: { id, sent, since, at: Date.now() } }),
    });
  };

  return (
    <Screen
      onRefresh={all.reload}
      footer={
        isOpen && (
          <CtaBar>
            <SubmitButton
              variant="gold"
              icon="arrow-right"
              label={t('infoReqSubmit')}
              loading={sending.running}
              disabled={unsent.some(({ progress }) => progress !== null)}
              onPress={submit}
            />
            <Button
              variant="secondary"
              label={t('claimContactClaimsSupport')}
              onPress={() => askClaimsTeam({ id, claim_number: claim?.claim_number })}
            />
          </CtaBar>
        )
      }
    >
      <BrandHeader title={t('infoReqTitle')} subtitle={t('infoReqSubtitle')} />
      <StatePanel {...record}>
        {(held) => (
          <>
            <Headline claim={held} />
            {isOpen && (
              <Banner
                icon="file-warning"
                tint="gold"
                title={t('infoReqWhatWeNeed')}
                body={t('infoReqWhatWeNeedBody')}
              />
            )}
            {isClosed && <EvidenceClosed />}
          </>
        )}
      </StatePanel>

      <HeadedSection title={t('infoReqRequired')}>
        <StatePanel {...requirements} isEmpty={() => false}>
          {() => {
            // Covers both an empty list and an undefined one. The panel's `isEmpty` always says
            // false so that an empty requirements list reaches this message and not the panel's
            // own empty state.
            if (!outstanding?.length) return <NothingOutstanding />;
            // Each card gets only the unsent files of its own key, so a file waiting for one
            // requirement does not appear under another. The button goes when the claim is not
            // open, but the unsent files remain visible.
            return (
              <View style={styles.list}>
                {outstanding.map((requirement) => (
                  <OutstandingCard key={requirement.key} requirement={requirement}>
                    {isOpen && (
                      <Button
                        variant="secondary"
                        icon="upload"
                        label={t('infoReqAddFile')}
                        disabled={upload.running}
                        onPress={() =>
                          void upload.add(() => pickers.document(DOCUMENT_TYPES), requirement.key)
                        }
                      />
                    )}
                    <UnsentEvidence
                      uploads={unsent.filter(({ evidenceType }) => evidenceType === requirement.key)}
                      requirements={[requirement]}
                      isOpen={!isClosed}
                    />
                  </OutstandingCard>
                ))}
              </View>
            );
          }}
        </StatePanel>
      </HeadedSection>
      <Notice tone="ok" text={upload.sent ? t('evidenceUploaded') : null} />
      <StaleNote record={all} />

      {isOpen && (
        <TextField
          multiline
          label={t('infoReqComments')}
          placeholder={t('infoReqCommentsPlaceholder')}
          hint={`${comment.length}/${LONGEST_COMMENT}`}
          value={comment}
          onChangeText={(text) => setComment(text.slice(0, LONGEST_COMMENT))}
        />
      )}

      <UploadedFiles
        evidence={evidence}
        requirements={requirements.data}
        most={FILES_SHOWN}
        action={t('infoReqViewAll')}
        onAction={() => router.push({ pathname: '/claim/[id]/evidence', params: { id } })}
      />
      <Banner icon="info" title={t('infoReqImportant')} body={t('infoReqImportantBody')} />
      {isOpen && (
        <Declaration
          text={t('infoReqConfirm')}
          checked={confirmed}
          onChange={setConfirmed}
          missing={tried && !confirmed}
        />
      )}
      <ActionError error={upload.error} fallback={t('evidenceUploadFailed')} />
      <ActionError error={sending.error} fallback={t('actionFailed')} />
    </Screen>
  );
}

/**
 * The facts are built in a callback because the insurer comes from the policy, which
 * `ClaimHeadline` supplies.
 */
function Headline({ claim }: { claim: ClaimRecord }) {
  const { t, td } = useTranslation();
  const status = td(claimStatusKey(claim.status), claim.status);
  return (
    <ClaimHeadline
      claim={claim}
      meta={(policy) => {
        const facts: MetaItem[] = [
          { icon: 'building-2', label: t('insurer'), value: insurerName(policy) ?? '' },
          { icon: 'activity', label: t('infoReqStatus'), value: status, tone: 'warning' },
        ];
        // Drops facts without a value: a policy with no insurer name gives an empty string, and
        // the insurer's label would otherwise stand alone.
        return facts.filter(({ value }) => value);
      }}
    />
  );
}

function NothingOutstanding() {
  const { t } = useTranslation();
  return (
    <Card style={styles.row}>
      <Icon name="circle-check" color={colors.successText} />
      <Text style={styles.words}>{t('infoReqNothingOutstanding')}</Text>
    </Card>
  );
}

interface OutstandingProps {
  requirement: EvidenceRequirement;
  /**
   * The add button and the unsent files come from the parent, so the card needs to know nothing of
   * uploads or of the claim's status.
   */
  children: ReactNode;
}

function OutstandingCard({ requirement, children }: OutstandingProps) {
  const { t } = useTranslation();
  const { label, guidance, required, status } = requirement;
  const rejected = status === 'REJECTED';
  // Rejection is tested first, so a required and rejected document reads as rejected, not merely
  // required. Both cases use the danger tone; an optional document that was not rejected gets the
  // neutral one.
  const chip = rejected ? 'claimRequirementRejected' : required ? 'infoReqRequiredChip' : 'mdOptional';
  return (
    <Card>
      <View style={styles.row}>
        <TintedIcon icon="file-text" tint={rejected ? 'red' : 'blue'} />
        <View style={styles.words}>
          <Text type="label">{label}</Text>
          <StatusChip label={t(chip)} tone={rejected || required ? 'danger' : 'neutral'} />
          {Boolean(guidance) && (
            <Text type="meta" color={colors.neutral600}>
              {guidance}
            </Text>
          )}
        </View>
      </View>
      {children}
    </Card>
  );
}

/**
 * `flex: 1` makes the words wrap beside the icon instead of pushing past the edge, and
 * `flex-start` keeps the status chip as wide as its label.
 */
const styles = StyleSheet.create({
  list: { gap: space.x3 },
  row: { flexDirection: 'row', gap: space.x3 },
  words: { flex: 1, gap: space.x1, alignItems: 'flex-start' },
});
