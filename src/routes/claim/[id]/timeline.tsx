/*
 * Shows where a claim stands: its headline, a progress tracker, the latest update, the next step
 * and the full list of events. The claim and its timeline are loaded separately and drawn in
 * separate panels, but are joined for refreshing and for the stale note. Dates for the tracker
 * come from the events together with the earliest evidence sent. The claim's status decides the
 * messages and which shortcuts are offered.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type ClaimRecord, ClaimsApi, type ClaimTimelineEvent } from '@/core/api/claims';
import type { PolicyRecord } from '@/core/api/policies';
import { productIcon } from '@/core/domain/categories';
import { claimActionAllowed, claimStatusKey, trackerStepDates } from '@/core/domain/claims';
import { insuredLabel, policyLine, policyTitle } from '@/core/domain/policyDisplay';
import { askClaimsTeam } from '@/features/claims/askClaimsTeam';
import { ClaimHeadline } from '@/features/claims/ClaimHeadline';
import { ClaimTracker } from '@/features/claims/ClaimTracker';
import { claimNextStepKeys, claimStatusMessageKey } from '@/features/claims/claimNextSteps';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { ActionTile } from '@/ui/brand/ActionTile';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import type { MetaItem } from '@/ui/brand/MetaGrid';
import { asOne } from '@/ui/data/asOne';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Card } from '@/ui/kit/Card';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RowsCard } from '@/ui/kit/RowsCard';
import { Screen } from '@/ui/kit/Screen';
import { space } from '@/ui/theme';

export default function ClaimTimeline() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  const record = useLoad(() => ClaimsApi.show(id), [id]);
  const timeline = useLoad(() => ClaimsApi.timeline(id), [id]);
  const { data: evidence = [] } = useLoad(() => ClaimsApi.evidence(id), [id]);
  // Joined so that one pull refreshes both loads. The panels below still take record and timeline
  // singly, so a timeline that fails does not hide the claim.
  const all = asOne(record, timeline);
  useReturn(() => void all.reload());

  const events = timeline.data ?? [];
  // An empty array adds nothing in flatMap, so evidence without submitted_at drops out: three
  // records with one unsent leave two strings. Sorting as text puts the earliest first as long as
  // the timestamps share one ISO format and zone. With nothing sent, sent[0] is undefined.
  const sent = evidence.flatMap(({ submitted_at }) => submitted_at || []).sort();
  // Events without a time become '', which sorts before every timestamp, so the last entry is a
  // real time if there is one. The order in which the server lists the events does not matter.
  // Without events the result is undefined.
  const latest = events
    .map(({ occurred_at }) => occurred_at ?? '')
    .sort()
    .at(-1);

  // filter(Boolean) takes out a missing latest time before the join, so the banner's title has no
  // separator left hanging. Of the next steps for the status, the first is shown.
  return (
    <Screen onRefresh={all.reload}>
      <BrandHeader title={t('claimTimelineTitle')} subtitle={t('claimTimelineSubtitle')} />
      <StaleNote record={all} />
      <StatePanel {...record}>
        {(claim) => (
          <>
            <Headline claim={claim} />
            <Card>
              <ClaimTracker status={claim.status} dates={trackerStepDates(events, sent[0])} />
            </Card>
            <Banner
              icon="info"
              title={[t('claimLatestUpdate'), latest && date(latest, true)].filter(Boolean).join(' · ')}
              body={t(claimStatusMessageKey(claim.status))}
            />
            <Banner
              icon="arrow-right"
              tint="neutral"
              title={t('claimNextStepLabel')}
              body={t(claimNextStepKeys(claim.status)[0])}
            />
            <Shortcuts claim={claim} />
          </>
        )}
      </StatePanel>
      <HeadedSection title={t('claimTimeline')}>
        <StatePanel {...timeline} emptyTitle={t('claimNoUpdates')} emptyMessage={t('claimNoUpdatesBody')}>
          {(all) => (
            <RowsCard>
              {all.map((event) => (
                <RecordRow
                  key={event.id}
                  title={nameOf(event, td)}
                  subtitle={date(event.occurred_at, true)}
                />
              ))}
            </RowsCard>
          )}
        </StatePanel>
      </HeadedSection>
    </Screen>
  );
}

/**
 * An event that moved the claim to a status is named after that status, even if it has a type as
 * well; the type names the others. The raw code goes along as the second argument in both cases.
 */
const nameOf = ({ type, to_status }: ClaimTimelineEvent, td: Translator['td']) =>
  to_status ? td(claimStatusKey(to_status), to_status) : td(`claimEvent_${type}`, type);

/**
 * The facts are handed over as a function because the policy is not known here: ClaimHeadline gets
 * to call it with a policy or with null.
 */
function Headline({ claim }: { claim: ClaimRecord }) {
  const { t, date, language } = useTranslation();
  // Works with a policy that is partial or null, hence the ?. and the '' for a missing value. The
  // incident date comes from the claim and so does not depend on the policy.
  const factsOf = (policy: Partial<PolicyRecord> | null): MetaItem[] => {
    const icon = productIcon(policyTitle(policy, '', language), policyLine(policy));
    const facts: MetaItem[] = [
      { icon: 'file-text', label: t('claimPolicyNumberLabel'), value: policy?.policy_number ?? '' },
      { icon, label: t('claimInsuredItem'), value: insuredLabel(policy) ?? '' },
      { icon: 'calendar', label: t('claimIncidentDate'), value: date(claim.incident_at) },
    ];
    // Drops facts with an empty value, so that no label stands alone. With a null policy the
    // policy number is '' and goes.
    return facts.filter(({ value }) => value);
  };
  return <ClaimHeadline claim={claim} meta={factsOf} />;
}

/**
 * Each tile asks for itself whether the claim's status allows its action, so the row can hold two
 * tiles, one or none. Adding an action means adding its own check here.
 */
function Shortcuts({ claim }: { claim: ClaimRecord }) {
  const { t } = useTranslation();
  const { id, status } = claim;
  return (
    <View style={styles.shortcuts}>
      {claimActionAllowed('information', status) && (
        <ActionTile
          filled
          icon="file-plus"
          label={t('claimAddInformation')}
          onPress={() => router.push({ pathname: '/claim/[id]/information', params: { id } })}
        />
      )}
      {claimActionAllowed('message', status) && (
        <ActionTile
          icon="headset"
          label={t('claimContactClaimsSupport')}
          onPress={() => askClaimsTeam(claim)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', gap: space.x3 },
});
