import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { PolicyListCard } from '@/features/discovery/PolicyListCard';
import { type PolicyRow, policyRow, policySections, runPolicyList } from '@/features/discovery/policyList';
import { usePolicies } from '@/features/discovery/usePolicies';
import { useInsurerDirectory } from '@/features/purchase/insurerDirectory';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorState } from '@/ui/data/ErrorState';
import { LoadingState } from '@/ui/data/LoadingState';
import { RecordList } from '@/ui/data/RecordList';
import { useReloadAfterChange } from '@/ui/data/useReloadAfterChange';
import { useReturn } from '@/ui/data/useReturn';
import { FilterToolbar } from '@/ui/filters/FilterToolbar';
import { useListFilters } from '@/ui/filters/useListFilters';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';

const LIST = 'customer.policies';

type Loaded = ReturnType<typeof usePolicies>;

export default function Policies() {
  const loaded = usePolicies();
  useReloadAfterChange(/policies|proposals|payments/, loaded.reload);
  return loaded.policies.length > 0 ? <PolicyList {...loaded} /> : <NoPolicies {...loaded} />;
}

function Heading() {
  const { t } = useTranslation();
  return (
    <>
      <BrandHeader back={false} title={t('myPoliciesTitle')} subtitle={t('policiesTagline')} />
      <Button
        variant="tertiary"
        icon="file-text"
        label={t('myApplications')}
        onPress={() => router.push('/proposals')}
        style={styles.applications}
      />
    </>
  );
}

function NoPolicies({ loading, error, reload }: Loaded) {
  const { t } = useTranslation();
  // A policy that the insurer has issued meanwhile is no change of the person's own.
  useReturn(reload);
  return (
    <Screen onRefresh={reload}>
      <Heading />
      {loading && <LoadingState label={t('policiesLoading')} />}
      {!loading && error !== null && <ErrorState error={error} onRetry={reload} />}
      {!loading && error === null && (
        <EmptyState
          title={t('policiesEmpty')}
          message={t('policiesEmptyBody')}
          action={t('compareInsurance')}
          onPress={() => router.push('/quote/product')}
        />
      )}
    </Screen>
  );
}

function PolicyList({ policies, loading, reload }: Loaded) {
  const translator = useTranslation();
  const { t } = translator;
  const insurers = useInsurerDirectory();
  const rows = policies.map((policy) => policyRow(policy, insurers));
  const sections = policySections(rows, translator);
  const filters = useListFilters(LIST, sections);
  const shown = runPolicyList(rows, filters.values, filters.query, translator);

  return (
    <Screen scroll={false}>
      <RecordList
        listKey={LIST}
        rows={shown}
        keyOf={keyOf}
        renderRow={renderPolicy}
        refreshing={loading}
        onRefresh={reload}
        header={
          <>
            <Heading />
            <FilterToolbar
              filled
              filters={filters}
              sections={sections}
              count={(values) => runPolicyList(rows, values, filters.text, translator).length}
              placeholder={t('policiesSearchPlaceholder')}
              subtitle={t('filtersPoliciesSubtitle')}
              resultCount={filters.active ? shown.length : undefined}
            />
            <SectionHeading title={t('policiesYours')} />
          </>
        }
        empty={
          <EmptyState
            title={t('policiesFilterEmpty')}
            message={t('policiesFilterEmptyBody')}
            action={t('showAll')}
            onPress={filters.clear}
          />
        }
        footer={
          <Button
            variant="secondary"
            icon="receipt-text"
            label={t('paymentsReceipts')}
            onPress={() => router.push('/payments')}
          />
        }
      />
    </Screen>
  );
}

const keyOf = ({ policy }: PolicyRow) => policy.id;

const renderPolicy = ({ item: { policy } }: { item: PolicyRow }) => (
  <PolicyListCard
    policy={policy}
    onPress={() => router.push({ pathname: '/policy/[id]', params: { id: policy.id } })}
  />
);

const styles = StyleSheet.create({ applications: { alignSelf: 'flex-start', paddingHorizontal: 0 } });
