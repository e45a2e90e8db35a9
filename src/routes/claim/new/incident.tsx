/*
 * Second step of reporting a claim: a form about the incident that is sent as the loss report. The
 * report object is fetched once for the policy and shared with lossReport; edits, the chosen place
 * and the sent marker live on it rather than in React state. On submit the form's answers are
 * joined with the coordinates of the latest location fix and handed to sendReport, and goOnWith
 * takes over afterwards.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { timeNow } from '@/core/serverTime';
import { ClaimWizardSteps } from '@/features/claims/ClaimWizardSteps';
import { goOnWith, reportOn, sendReport } from '@/features/claims/lossReport';
import { mayBeClaimed } from '@/features/claims/mayBeClaimed';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { PolicyChoiceCard } from '@/features/policies/PolicyChoiceCard';
import { usePolicies } from '@/features/policies/usePolicies';
import { toCameroonIso } from '@/forms/cameroonTime';
import { claimCoordinates } from '@/forms/location/coordinates';
import type { LocationFix } from '@/forms/location/deviceLocation';
import type { MasterValue } from '@/forms/masterValues';
import { SchemaForm } from '@/forms/SchemaForm';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * At 15:20 the form proposes 14:20. An incident_at among the saved answers wins, because they are
 * spread after the proposal.
 */
const HOUR_MS = 3_600_000;

export default function NewClaimIncident() {
  const { policyId = '' } = useLocalSearchParams<{ policyId?: string }>();
  const { t } = useTranslation();
  const { data: policies = [] } = usePolicies();
  const markOf = useInsurerMark();
  // A ref, because a new fix need not redraw the screen and onSubmit must read the latest one.
  const fix = useRef<LocationFix | null>(null);
  // The initialiser runs once, so the same object is kept across renders and can be changed in
  // place.
  const [report] = useState(() => reportOn(policyId));
  // Most people report what has just happened.
  const [known] = useState(() => ({ incident_at: toCameroonIso(timeNow() - HOUR_MS), ...report.answers }));
  const policy = policies.find(({ id }) => id === policyId);

  return (
    <Screen>
      <BrandHeader right="help" title={t('claimIncidentTitle')} subtitle={t('claimIncidentSubtitle')} />
      <ClaimWizardSteps current={1} />
      {policy && <PolicyChoiceCard policy={policy} insurer={markOf(policy)} />}
      <SchemaForm
        flat
        form="claim_fnol"
        initialValues={{ ...known, policy_id: policyId }}
        endpointFilter={{ policy_id: isClaimable }}
        hide={policyId ? HIDDEN : undefined}
        onEdited={(values) => {
          // Written straight onto the report without a state setter, so typing does not redraw
          // this screen.
          report.answers = values;
        }}
        place={report.place}
        onLocation={(found) => {
          // Whoever turns the location off has changed the report.
          if (!found && fix.current) report.sent = null;
          // Must come after the check, which needs the former fix: going from a fix to none clears
          // sent, while none to none leaves it.
          fix.current = found;
        }}
        submitLabel={t('continue')}
        submitIcon="arrow-right"
        footer={
          <Text type="meta" color={colors.neutral600}>
            {t('claimNewNote')}
          </Text>
        }
        onSubmit={(answers, { values }) =>
          sendReport(report, values, { ...answers, ...claimCoordinates(fix.current) })
        }
        after={goOnWith}
      />
    </Screen>
  );
}

/**
 * Applied when the route names a policy. Otherwise the field is shown and isClaimable narrows its
 * choices.
 */
const HIDDEN = ['policy_id'];

/** The form's list comes from the server, whose codes are taken as they are written. */
const isClaimable = ({ attributes }: MasterValue) => {
  // An entry without a status stays in the list. "ACTIVE" equals its upper-case form and goes on
  // to mayBeClaimed, while "active" does not and is left out.
  const status = attributes?.status;
  return !status || (status === String(status).toUpperCase() && mayBeClaimed({ status: String(status) }));
};
