/*
 * Lists the applications that have not yet become a policy and offers a quote when there are none.
 * The paged items are split by policy_id: the open ones feed the progress lookup and replace the
 * items handed to ListScreen, while the remainder is only counted. That count decides whether a
 * row leading to the policies appears above the list.
 */
import { router } from 'expo-router';
import { ApplicationCard } from '@/features/purchase/applications/ApplicationCard';
import { applicationList } from '@/features/purchase/applications/applicationList';
import { loadApplications } from '@/features/purchase/applications/loadApplications';
import { useDocumentProgress } from '@/features/purchase/applications/useDocumentProgress';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { usePagedList } from '@/ui/data/usePagedList';
import { RecordRow } from '@/ui/kit/RecordRow';
import { ListScreen } from '@/ui/list/ListScreen';

export default function Applications() {
  const translator = useTranslation();
  const { t } = translator;
  const applications = usePagedList(loadApplications, 'proposals');
  // Any empty policy_id counts as open, whether null or undefined, so no status is consulted here.
  const open = applications.items.filter(({ policy_id }) => !policy_id);
  // Counts within the items at hand: with 5 items, 2 of them carrying a policy_id, open holds 3
  // and issued is 2. At 0 the row above the list is left out.
  const issued = applications.items.length - open.length;
  const progressOf = useDocumentProgress(open);

  return (
    <ListScreen
      {...applicationList(open, translator)}
      title={t('draftsTitle')}
      subtitle={t('draftsSubtitle')}
      records={{ ...applications, items: open }}
      render={(application) => (
        <ApplicationCard application={application} progress={progressOf(application)} />
      )}
      placeholder={t('fltSearchProposals')}
      loadingLabel={t('propLoading')}
      failedLabel={t('propLoadFailed')}
      noneTitle={t('propEmpty')}
      noneMessage={t('propEmptyBody')}
      noneAction={t('propGetQuote')}
      onNone={() => router.push('/quote/product')}
      emptyTitle={t('draftsNoneInFilter')}
      emptyMessage={t('propEmptyBody')}
      above={
        issued > 0 && (
          <RecordRow
            card
            icon="circle-check"
            tint="green"
            title={t('draftsIssuedNote', { count: issued })}
            to="/(customer)/(tabs)/policies"
          />
        )
      }
      below={<Banner icon="save" title={t('draftsAutoSaveTitle')} body={t('draftsAutoSaveBody')} />}
    />
  );
}
