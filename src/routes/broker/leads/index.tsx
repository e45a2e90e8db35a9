/*
 * Lists the broker's leads, with a text search and a single stage filter that are both sent with
 * the request. Typing changes only the bar; submitting the search or applying the sheet merges its
 * part into one kept question and reloads, so the two combine. The rows and the failure both come
 * out of askedAnew, and a failure is drawn above the list with a retry. A row opens its lead, and
 * the button opens the form for a new one.
 */
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { LeadDirectoryApi } from '@/core/api/leads';
import { LEAD_STAGES } from '@/core/domain/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { askedAnew } from '@/partner/askedAnew';
import { joined } from '@/partner/joined';
import { productInterest } from '@/partner/leads/productInterest';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { useLoad } from '@/ui/data/useLoad';
import { FiltersSheet } from '@/ui/filters/FiltersSheet';
import { SearchBar } from '@/ui/filters/SearchBar';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * Stands for no stage filter on this screen only: it becomes undefined before the question is
 * asked, so it is not sent as a status.
 */
const ALL = 'ALL';

/** The directory is the server's to search: it is asked once the person has finished. */
export default function BrokerLeads() {
  const { t, td, date } = useTranslation();
  // The applied stage, kept for the sheet's value and the count on the filter button; the request
  // itself reads the ref below.
  const [stage, setStage] = useState(ALL);
  // May run ahead of the question: it reaches q, trimmed, only on submit.
  const [typed, setTyped] = useState('');
  const [isOpen, setOpen] = useState(false);
  // The question is not one of the load's `deps`: the rows of the last one stay until the others are there.
  const wanted = useRef<{ status?: string; q?: string }>({});
  // Reads the ref when the load runs, not when the screen draws, so a reload straight after a
  // change already carries the new question without waiting for a render.
  const leads = useLoad(() => LeadDirectoryApi.list(wanted.current), [], 'leads');
  const { records, failure } = askedAnew(leads);
  const ask = (change: typeof wanted.current) => {
    // Has to come before the reload, which reads it. The spread keeps the other half: a kept
    // status followed by { q: 'abc' } asks for both, and a later { status: undefined } lifts the
    // stage but leaves q as it was.
    wanted.current = { ...wanted.current, ...change };
    void leads.reload();
  };
  const stageWord = (code?: string | null) => td(`leadStatus_${code}`, code);
  const section = {
    key: 'status',
    single: true,
    title: t('agFilterLeads'),
    options: [
      { value: ALL, label: t('searchAll') },
      ...LEAD_STAGES.map((value) => ({ value, label: stageWord(value) })),
    ],
  };

  return (
    <ListScreen
      list="broker.leads"
      title={t('brLeads')}
      subtitle={t('brLeadsSubtitle')}
      bar={<PortalTabBar tabs={brokerTabs} />}
      records={records}
      loadingLabel={t('agLoadingLeads')}
      noneTitle={t('agNoLeads')}
      noneMessage={t('agNoLeadsBody')}
      above={
        <>
          <Button
            icon="user-plus"
            label={t('leadNewTitle')}
            onPress={() => router.push('/broker/leads/new')}
          />
          <SearchBar
            filled
            value={typed}
            onChangeText={setTyped}
            onSubmit={() => ask({ q: typed.trim() })}
            placeholder={t('brSearchLeads')}
            label={t('brSearchLeads')}
            clearLabel={t('clearSearch')}
            onFilter={() => setOpen(true)}
            filterLabel={t('filtersTitle')}
            filterCount={stage === ALL ? 0 : 1}
          />
          <FiltersSheet
            visible={isOpen}
            onClose={() => setOpen(false)}
            sections={[section]}
            value={{ status: [stage] }}
            onApply={({ status }) => {
              // The section is single, so the first value is the whole choice; a selection with
              // nothing in it falls back to ALL.
              const chosen = status?.[0] ?? ALL;
              setStage(chosen);
              // Uses the local value because stage still holds the former choice until the next
              // render.
              ask({ status: chosen === ALL ? undefined : chosen });
            }}
            subtitle={t('fltSheetSubtitle')}
          />
          {/* The rows below may be the answer to another question, or older than what was just saved. */}
          {Boolean(failure) && <InlineFailure error={failure} onRetry={leads.reload} />}
        </>
      }
      row={({ id, full_name, phone_e164, product_interest, assigned_user_id, created_at, status }) => ({
        icon: 'user-round',
        title: full_name ?? '',
        subtitle: joined(
          phone_e164,
          productInterest(td, product_interest),
          !assigned_user_id && t('brUnassigned'),
          created_at && date(created_at),
        ),
        status: stageWord(status),
        to: { pathname: '/broker/leads/[id]', params: { id } },
      })}
    />
  );
}
