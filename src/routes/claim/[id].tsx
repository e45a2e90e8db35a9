/*
 * Presents one claim: its progress, facts, open evidence requests, next steps and the actions its
 * status allows. Four requests load separately and are combined for refreshing, while the claim's
 * own load state decides whether the main body can be drawn. The values derived from them before
 * the markup, such as whether the claim is unsent, what evidence is open and whether writing is
 * allowed, are shared by header, footer and body, so these parts stay consistent. Coming back to
 * the screen reloads everything, as does a finished evidence upload while the screen is in focus.
 */
import { router, useLocalSearchParams, useNavigation } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ClaimsApi, type ClaimTimelineEvent } from '@/core/api/claims';
import { claimActionClosed, claimStage, claimStatusKey, isUnsentClaim } from '@/core/domain/claims';
import { askClaimsTeam } from '@/features/claims/askClaimsTeam';
import { ClaimFacts } from '@/features/claims/ClaimFacts';
import { ClaimStatusCard } from '@/features/claims/ClaimStatusCard';
import { claimNextStepKeys, claimWayOn } from '@/features/claims/claimNextSteps';
import { claimTiles, mayAddEvidence } from '@/features/claims/claimTiles';
import { EvidenceList } from '@/features/claims/EvidenceList';
import { SentToInsurer } from '@/features/claims/SentToInsurer';
import { RailStep } from '@/features/claims/StepRail';
import { useEvidenceUpload } from '@/features/claims/useEvidenceUpload';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { IconTile } from '@/ui/brand/IconTile';
import { StepIndicator } from '@/ui/brand/StepIndicator';
import { asOne } from '@/ui/data/asOne';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';

export default function ClaimDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  const record = useLoad(() => ClaimsApi.show(id), [id], 'claims');
  const evidence = useLoad(() => ClaimsApi.evidence(id), [id], 'claims');
  const needed = useLoad(() => ClaimsApi.evidenceRequirements(id), [id], 'claims');
  const history = useLoad(() => ClaimsApi.timeline(id), [id], 'claims');
  // Joins the four loads for the shared reload and the stale note. The separate states stay in use
  // below, because a failed requirements request gets its own retry card and the evidence list
  // handles its own state.
  const all = asOne(record, evidence, needed, history);
  // The screens opened from here can change the claim, its evidence or its timeline, so all four
  // loads run again on return.
  useReturn(() => void all.reload());
  const navigation = useNavigation();
  // Elsewhere nobody sees it, and the return loads all the same.
  const { uploads } = useEvidenceUpload(id, async () => navigation.isFocused() && all.reload());

  const { row, item } = useColumns({ gap: space.x2, max: 3, minItem: 96 });
  // Undefined until the first load succeeds, which is why the values below use optional access.
  // The function inside the state panel has a parameter of the same name that hides this one and
  // is always a loaded claim.
  const claim = record.data;
  // An unsent claim changes four things: the footer offers the review step, the subtitle shows the
  // status in place of a date, the step indicator takes the status as its name, and the evidence
  // banner leads to the evidence screen instead of the information screen.
  const isUnsent = isUnsentClaim(claim?.status);
  const statusText = td(claimStatusKey(claim?.status), claim?.status);
  // Without the timeline nobody knows: a claim may be sent days after it was begun.
  const timeline = history.data ?? [];
  // Takes the time of the submission event, or the creation date if the timeline has entries but
  // none of them mentions a submission. With an empty or unloaded timeline the value is false, and
  // the subtitle leaves the date out.
  const sentAt = timeline.length > 0 && (submittedAt(timeline) ?? claim?.created_at);
  // Empty while the claim is loading, so the footer waits for it. Once loaded, a closed `message`
  // action removes the footer and replaces the message button at the end of the body with a note
  // that no actions are left.
  const mayWrite = claim && !claimActionClosed('message', claim.status);
  const requirements = needed.data ?? [];
  // Open means required and either missing or rejected. Given a required MISSING, a required
  // REJECTED and an optional MISSING entry, two are open; the optional one is not counted in the
  // banner and does not hold up the way on.
  const open = requirements.filter(
    ({ required, status }) => required && (status === 'MISSING' || status === 'REJECTED'),
  );
  // The check for undefined matters because `requirements` falls back to an empty list. Before the
  // request succeeds `open.length` is 0 as well, and without the check that would read as all
  // evidence being in place. A list that has loaded and is truly empty does count as complete.
  const wayOn = claim && claimWayOn(claim, needed.data !== undefined && open.length === 0);

  // The evidence section stands outside the claim's state panel, so it can appear even if the
  // claim itself fails to load. Inside the panel, the requirements error card shows when that
  // request has no data at all; with earlier data present, the open items from it are still used.
  // Among the next steps, the first is marked current and the rest upcoming, and the last one is
  // told so by comparing its index with the list's length.
  return (
    <Screen
      onRefresh={all.reload}
      footer={
        mayWrite && (
          <CtaBar>
            {isUnsent ? (
              <Button
                icon="arrow-right"
                label={t('claimReviewTitle')}
                onPress={() => router.push({ pathname: '/claim/new/review', params: { id } })}
              />
            ) : (
              <>
                {wayOn && (
                  <Button
                    icon="arrow-right"
                    label={t(wayOn.label)}
                    onPress={() => router.push({ pathname: wayOn.path, params: { id } })}
                  />
                )}
                <Button
                  variant="secondary"
                  icon="headset"
                  label={t('contactSupport')}
                  onPress={() => askClaimsTeam(claim)}
                />
              </>
            )}
          </CtaBar>
        )
      }
    >
      <BrandHeader
        right="help"
        title={t('claimDetails')}
        subtitle={
          claim &&
          [
            claim.claim_number && t('claimNoLabel', { number: claim.claim_number }),
            isUnsent ? statusText : sentAt && t('claimSubmittedOn', { date: date(sentAt) }),
          ]
            .filter(Boolean)
            .join('  |  ')
        }
      />
      <SentToInsurer claimId={id} requirements={requirements} missing={open} uploads={uploads} />
      <StaleNote record={all} />
      <StatePanel {...record}>
        {(claim) => (
          <>
            <StepIndicator
              labelStyle={styles.stage}
              name={isUnsent ? statusText : undefined}
              current={claimStage(claim.status)}
              steps={[
                t('claimStageSubmitted'),
                t('claimStageReview'),
                t('claimStageAssessment'),
                t('claimStageDecision'),
                t('claimStageSettlement'),
              ]}
            />
            <ClaimFacts claim={claim} />
            <ClaimStatusCard status={claim.status} since={timeline[0]?.occurred_at} />
            {needed.data === undefined && Boolean(needed.error) && mayAddEvidence(claim) && (
              <Card>
                <Text type="cardTitle">{t('claimRequirements')}</Text>
                <InlineFailure error={needed.error} onRetry={needed.reload} />
              </Card>
            )}
            {open.length > 0 && mayAddEvidence(claim) && (
              <Banner
                icon="file-warning"
                tint="gold"
                title={t('claimInsurerRequests', { count: open.length })}
                body={open.map(({ label }) => label).join(' · ')}
                onPress={() =>
                  router.push({
                    pathname: isUnsent ? '/claim/[id]/evidence' : '/claim/[id]/information',
                    params: { id },
                  })
                }
              />
            )}
            <Card>
              <Text type="cardTitle">{t('claimNextSteps')}</Text>
              <View role="list">
                {claimNextStepKeys(claim.status).map((key, index, { length }) => (
                  <RailStep
                    key={key}
                    state={index === 0 ? 'current' : 'upcoming'}
                    last={index === length - 1}
                  >
                    <Text type="meta">{t(key)}</Text>
                  </RailStep>
                ))}
              </View>
            </Card>
            {Boolean(claim.description) && (
              <Card>
                <Text type="cardTitle">{t('claimYourReport')}</Text>
                <Text>{claim.description}</Text>
              </Card>
            )}
            <Button
              variant="secondary"
              icon="history"
              label={t('claimViewFullTimeline')}
              onPress={() => router.push({ pathname: '/claim/[id]/timeline', params: { id } })}
            />
            <HeadedSection title={t('claimActions')}>
              <View style={row}>
                {claimTiles(claim).map(({ action, label, icon, path, tint }) => (
                  <View key={action} style={item}>
                    <IconTile
                      icon={icon}
                      label={t(label)}
                      tint={tint}
                      onPress={() => router.push({ pathname: path, params: { id } })}
                    />
                  </View>
                ))}
              </View>
            </HeadedSection>
            {mayWrite ? (
              <Button
                variant="tertiary"
                icon="message-circle"
                label={t('claimMessage')}
                onPress={() => askClaimsTeam(claim)}
              />
            ) : (
              <Text color={colors.neutral600}>{t('claimClosedNoActions')}</Text>
            )}
          </>
        )}
      </StatePanel>
      <HeadedSection title={t('claimEvidenceSubmitted')}>
        <EvidenceList evidence={evidence} requirements={requirements} />
      </HeadedSection>
    </Screen>
  );
}

/**
 * Searches type and target status as one string, ignoring case, so either field can identify the
 * event: type `STATUS_CHANGED` with status `SUBMITTED` matches through the second. A missing field
 * becomes the text "undefined", which does not match. The first match in the order received wins,
 * and no match gives undefined, which lets the caller fall back to the creation date.
 */
const submittedAt = (timeline: readonly ClaimTimelineEvent[]) =>
  timeline.find(({ type, to_status }) => /submit/i.test(`${type} ${to_status}`))?.occurred_at;

// Five labels side by side, the longest in French.
const styles = StyleSheet.create({ stage: { fontSize: 10, lineHeight: 14 } });
