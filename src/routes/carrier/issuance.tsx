/*
 * Lists the proposals waiting for the carrier to issue, behind the module gate. The queue is
 * loaded once and reloaded through useReturn, because others may have changed it in the meantime.
 * Rows show reference, subject and submission date, and open the case by id.
 */
import { CarrierApi } from '@/core/api/carrier';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode, useCodeFilter } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierIssuance() {
  return (
    <CarrierGate module="issuance">
      <Issuance />
    </CarrierGate>
  );
}

function Issuance() {
  const { t, date } = useTranslation();
  const code = useCode();
  const byCode = useCodeFilter();
  // Held in a variable because two places need it: the list draws the record, and useReturn takes
  // its reload.
  const queue = useLoad(CarrierApi.issuance, [], 'issuance');
  // Colleagues work on the same queue.
  useReturn(queue.reload);
  return (
    <ListScreen
      list="carrier.issuance"
      title={t('caIssuanceQueue')}
      subtitle={t('caIssuanceSubtitle')}
      records={queue}
      loadingLabel={t('caLoadingIssuance')}
      noneTitle={t('caNothingToIssue')}
      noneMessage={t('caNothingToIssueBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: ({ status }) => status,
        statusLabel: code,
        dims: [byCode('priority', 'fltPriority')],
        // Filtering uses the same submitted_at that the row prints in its subtitle.
        date: ({ submitted_at }) => submitted_at,
        dateTitle: t('fltReceived'),
      }}
      search={({ reference, subject, status }) => [reference, subject, code(status)]}
      row={({ id, reference, subject, submitted_at, status }) => ({
        icon: 'file-check',
        title: reference ?? '',
        subtitle: joined(subject, date(submitted_at)),
        status: code(status),
        to: { pathname: '/carrier/issuance/[id]', params: { id } },
      })}
    />
  );
}
