/*
 * First step of reporting a claim: the user picks the policy that the claim is for. The loaded
 * policies are narrowed twice, first to those that may be claimed on and then by the search text;
 * the choice is checked against the first list. Continue looks for a claim already begun and
 * either resumes it, asks before starting another, or opens the incident step with the chosen
 * policy. The emergency screen can be reached from here without choosing.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { insuredLabel, insurerName, policyTitle } from '@/core/domain/policyDisplay';
import { askForAnotherClaim } from '@/features/claims/askForAnotherClaim';
import { ClaimWizardSteps } from '@/features/claims/ClaimWizardSteps';
import { claimBegun, goOnWith, openSteps } from '@/features/claims/lossReport';
import { mayBeClaimed } from '@/features/claims/mayBeClaimed';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { PolicyChoiceCard } from '@/features/policies/PolicyChoiceCard';
import { useChosenPolicy } from '@/features/policies/useChosenPolicy';
import { usePolicies } from '@/features/policies/usePolicies';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { EmptyState } from '@/ui/data/EmptyState';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { StaleNote } from '@/ui/detail/StaleNote';
import { SearchBar } from '@/ui/filters/SearchBar';
import { matchesQuery } from '@/ui/filters/searchText';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function NewClaim() {
  const { policyId } = useLocalSearchParams<{ policyId?: string }>();
  const { t, language } = useTranslation();
  const policies = usePolicies();
  const markOf = useInsurerMark();
  const [query, setQuery] = useState('');
  const going = useAction();
  // The empty list makes this run once per mount. React would call a function returned by
  // openSteps as cleanup, so its return value matters.
  useEffect(openSteps, []);

  // Empty while the policies are loading or have failed, which keeps Continue disabled through
  // isOpen.
  const open = policies.data?.filter(mayBeClaimed) ?? [];
  // An empty policyId in the route counts as none given, hence the || and not ??.
  const [selected, select] = useChosenPolicy(open, policyId || undefined);
  // The route can name a policy that is not loaded or not open to claims, so having a selection is
  // not enough. The test uses open and not shown: a chosen policy that the search hides can still
  // be continued with.
  const isOpen = open.some(({ id }) => id === selected);
  // The insured item is offered to the search twice, as written and without spaces, so "LT 123 AB"
  // is also found as "LT123AB". Without an insured item the ?. passes undefined instead of
  // failing.
  const shown = open.filter((policy) => {
    const insured = insuredLabel(policy);
    return matchesQuery(
      query,
      policyTitle(policy, '', language),
      policy.policy_number,
      insurerName(policy),
      insured,
      // People type a plate in one piece.
      insured?.replace(/\s/g, ''),
    );
  });

  // Whoever came back goes on with the claim that was begun, also with one that is still being created.
  const next = () =>
    going.run(async () => claimBegun(), {
      // Three ways on. A begun claim for the selected policy is resumed. One for another policy
      // leads to a question, and a "no" ends here with the user still on this screen. With a
      // "yes", or with no begun claim, the incident step opens.
      after: async (claim) => {
        // Has to come before the question, or people returning to their own claim would be asked
        // whether they want another one.
        if (claim && claim.policyId === selected) return goOnWith(claim);
        if (claim && !(await askForAnotherClaim({ t }))) return;
        router.push({ pathname: '/claim/new/incident', params: { policyId: selected ?? '' } });
      },
    });

  // isEmpty answers false because the panel cannot tell the two kinds of empty apart: no open
  // policy at all gives the empty state, while a search without a match keeps the list and adds a
  // line. The count is a polite live region, so screen readers announce it as the search narrows.
  return (
    <Screen
      footer={
        <CtaBar>
          <Button
            icon="arrow-right"
            label={t('continue')}
            loading={going.running}
            disabled={!isOpen}
            onPress={next}
          />
        </CtaBar>
      }
    >
      <BrandHeader
        right="help"
        title={t('claimSelectPolicyTitle')}
        subtitle={t('claimSelectPolicySubtitle')}
      />
      <ClaimWizardSteps current={0} />
      <SearchBar
        value={query}
        onChangeText={setQuery}
        label={t('claimPolicySearchLabel')}
        placeholder={t('claimSearchPolicies')}
        clearLabel={t('clearSearch')}
      />
      <StaleNote record={policies} />
      <StatePanel {...policies} loadingLabel={t('claimLoadingPolicies')} isEmpty={() => false}>
        {() =>
          open.length === 0 ? (
            <EmptyState title={t('claimNoActivePolicy')} message={t('claimNoActivePolicyBody')} />
          ) : (
            <View style={styles.list}>
              <View role="radiogroup" aria-label={t('claimSelectPolicyTitle')} style={styles.list}>
                {shown.map((policy) => (
                  <PolicyChoiceCard
                    key={policy.id}
                    policy={policy}
                    insurer={markOf(policy)}
                    selected={policy.id === selected}
                    onPress={() => select(policy.id)}
                  />
                ))}
              </View>
              {shown.length === 0 && <Text>{t('claimNoPolicyMatch')}</Text>}
              <Text type="meta" color={colors.neutral600} aria-live="polite">
                {t('claimPoliciesCount', { count: shown.length })}
              </Text>
            </View>
          )
        }
      </StatePanel>
      <Banner icon="info" title={t('claimOnlyActiveTitle')} body={t('claimOnlyActiveBody')} />
      <Banner
        icon="triangle-alert"
        tint="red"
        title={t('emergencyTitle')}
        body={t('emergencyAssistance')}
        onPress={() => router.push('/claim/emergency')}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { gap: space.x3 } });
