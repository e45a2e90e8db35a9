/*
 * Lists the user's service requests, with a button above them that opens the form for a new one.
 * `ListScreen` receives the load result and the texts for its states, and each record passes
 * through `rowOf`, which turns it into the props of a row linking to the detail screen.
 */
import { router } from 'expo-router';
import { PolicyServicesApi, type ServiceRequestRecord } from '@/core/api/policies';
import { serviceTone } from '@/features/policies/serviceTone';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { toneTint } from '@/ui/brand/toneTint';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { RecordRow } from '@/ui/kit/RecordRow';
import { ListScreen } from '@/ui/list/ListScreen';

export default function Services() {
  // Kept whole because `rowOf` is a plain function called from a render callback, where it can't
  // call the hook itself.
  const translator = useTranslation();
  const { t } = translator;
  return (
    <ListScreen
      list="customer.services"
      title={t('svcTitle')}
      header={<BrandHeader title={t('svcTitle')} subtitle={t('svcSubtitle')} right={null} />}
      above={<Button icon="plus" label={t('svcNew')} onPress={() => router.push('/services/new')} />}
      records={useLoad(() => PolicyServicesApi.list(), [], 'serviceRequests')}
      loadingLabel={t('svcLoading')}
      noneTitle={t('svcEmpty')}
      noneMessage={t('svcEmptyBody')}
      render={(request) => <RecordRow card icon="file-cog" brief {...rowOf(request, translator)} />}
    />
  );
}

/**
 * One tone sets both the icon tint and the status colour, so the two can't disagree. `as const`
 * keeps `pathname` a literal type instead of widening it to `string`.
 */
function rowOf({ id, type, status, reason }: ServiceRequestRecord, { td }: Translator) {
  const tone = serviceTone(status);
  return {
    tint: toneTint[tone],
    title: td(`serviceType_${type}`, type),
    subtitle: reason,
    status: td(`status_${status}`, status),
    tone,
    to: { pathname: '/services/[id]', params: { id } },
  } as const;
}
