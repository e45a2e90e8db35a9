/*
 * Lists a person's support cases and leads on to a new case, the questions page or one case's own
 * page. One load feeds the whole screen: its rows are the records of the list and also the source
 * of the status and category choices in the filters. Coming back to the screen can reload the
 * cases through the same load. Filters compare the raw codes, while labels and search go by the
 * translated words, so changing a translation changes what can be searched but not what a filter
 * matches.
 */
import { router } from 'expo-router';
import { View } from 'react-native';
import { SupportApi, type SupportCase } from '@/core/api/support';
import { CaseCard } from '@/features/account/support/CaseCard';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { periodMatcher } from '@/ui/filters/periods';
import { optionsFrom, periodSection } from '@/ui/filters/sections';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { space } from '@/ui/theme';

export default function Support() {
  const { t, td } = useTranslation();
  const cases = useLoad(SupportApi.list, [], 'supportCases');
  // The team may have answered since.
  useReturn(cases.reload);

  // Without data yet, an empty array still lets the filter choices be worked out, and the heading
  // above the list stays away until there is at least one row.
  const rows = cases.data ?? [];
  // The raw code goes along as the second argument: a case with the status OPEN asks for
  // `supportStatus_OPEN` and hands over `OPEN` beside it.
  const statusOf = ({ status }: SupportCase) => td(`supportStatus_${status}`, status);
  const categoryOf = ({ category }: SupportCase) => td(`supportCategory_${category}`, category);

  return (
    <ListScreen
      list="customer.support"
      title={t('helpComplaints')}
      header={<BrandHeader title={t('helpComplaints')} subtitle={t('supportSubtitle')} right="help" />}
      records={cases}
      loadingLabel={t('supportLoading')}
      noneTitle={t('supportEmpty')}
      noneMessage={t('supportEmptyBody')}
      noneAction=""
      sections={[
        {
          key: 'status',
          title: t('filterStatus'),
          single: false,
          options: optionsFrom(rows, (row) => ({ value: row.status, label: statusOf(row) })),
        },
        {
          key: 'category',
          title: t('fltType'),
          single: false,
          options: optionsFrom(rows, (row) => ({ value: row.category, label: categoryOf(row) })),
        },
        periodSection(t, 'period', t('fltCreated')),
      ]}
      matchers={{
        // The keys of the matchers must stay the same as the section keys above, and each value
        // must be what `optionsFrom` was given as `value`, here the raw code and not its label.
        status: (row, value) => row.status === value,
        category: (row, value) => row.category === value,
        period: periodMatcher((row) => row.created_at),
      }}
      search={(row) => [row.reference, row.subject, statusOf(row), categoryOf(row)]}
      placeholder={t('fltSearchTickets')}
      above={
        <>
          <View style={{ gap: space.x3 }}>
            <Button icon="plus" label={t('supportNewTicket')} onPress={() => router.push('/support/new')} />
            <Button variant="secondary" label={t('faqTitle')} onPress={() => router.push('/support/faq')} />
          </View>
          {rows.length > 0 && <SectionHeading title={t('supportYourCases')} />}
        </>
      }
      render={(record) => (
        <CaseCard
          record={record}
          onPress={() => router.push({ pathname: '/support/[id]', params: { id: record.id } })}
        />
      )}
      footer={<SupportContactList heading={t('talkToUs')} />}
    />
  );
}
