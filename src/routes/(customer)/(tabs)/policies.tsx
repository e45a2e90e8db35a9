/*
 * Lists the customer's policies by joining each one with the insurer directory into a row, then
 * handing the rows to a shared ListScreen. policyList supplies further list props from the same
 * rows and the translator. Buttons around the list lead to applications and payments, and a failed
 * load with nothing to show brings in the kept documents.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useInsurerDirectory } from '@/features/insurers/insurerDirectory';
import { KeptDocuments } from '@/features/policies/KeptDocuments';
import { PolicyListCard } from '@/features/policies/PolicyListCard';
import { policyList, policyRow } from '@/features/policies/policyList';
import { useLatestPolicies } from '@/features/policies/usePolicies';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

export default function Policies() {
  const translator = useTranslation();
  const { t } = translator;
  const policies = useLatestPolicies();
  const insurers = useInsurerDirectory();
  // Stays undefined until policies have data, and is passed on like that in records, so an
  // unanswered load is not presented as an empty list. Only policyList gets [] in its place, as it
  // needs an array to work from.
  const rows = policies.data?.map((policy) => policyRow(policy, insurers));

  // In records, data must follow the spread: the rows then replace the raw policies while the
  // other load fields stay. KeptDocuments needs both a missing list and an error, so it doesn't
  // appear during a first load or beside policies already held.
  return (
    <ListScreen
      list="customer.policies"
      back={false}
      title={t('myPoliciesTitle')}
      subtitle={t('policiesTagline')}
      records={{ ...policies, data: rows }}
      {...policyList(rows ?? [], translator)}
      render={({ policy }) => (
        <PolicyListCard
          policy={policy}
          onPress={() => router.push({ pathname: '/policy/[id]', params: { id: policy.id } })}
        />
      )}
      placeholder={t('policiesSearchPlaceholder')}
      filtersSubtitle={t('filtersPoliciesSubtitle')}
      loadingLabel={t('policiesLoading')}
      noneTitle={t('policiesEmpty')}
      noneMessage={t('policiesEmptyBody')}
      noneAction={t('compareInsurance')}
      onNone={() => router.push('/quote/product')}
      emptyTitle={t('policiesFilterEmpty')}
      emptyMessage={t('policiesFilterEmptyBody')}
      emptyAction={t('showAll')}
      above={
        <Button
          variant="tertiary"
          icon="file-text"
          label={t('myApplications')}
          onPress={() => router.push('/proposals')}
          style={styles.applications}
        />
      }
      below={<SectionHeading title={t('policiesYours')} />}
      footer={
        <>
          {!policies.data && Boolean(policies.error) && <KeptDocuments />}
          <Button
            variant="secondary"
            icon="receipt-text"
            label={t('paymentsReceipts')}
            onPress={() => router.push('/payments')}
          />
        </>
      }
    />
  );
}

/**
 * Without horizontal padding the button's label lines up with the left edge of the content around
 * it.
 */
const styles = StyleSheet.create({ applications: { alignSelf: 'flex-start', paddingHorizontal: 0 } });
