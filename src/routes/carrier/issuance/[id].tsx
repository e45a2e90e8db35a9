import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { IssuanceDecision } from '@/partner/carrier/IssuanceDecision';
import { IssuanceSections } from '@/partner/carrier/IssuanceSections';
import { loadIssuance } from '@/partner/carrier/joinedRecords';
import { Banner } from '@/ui/brand/Banner';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';

export default function CarrierIssuanceDetail() {
  return (
    <CarrierGate module="issuance">
      <IssuanceCase />
    </CarrierGate>
  );
}

function IssuanceCase() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const issuance = useLoad(() => loadIssuance(id), [id]);
  const [hasLeft, setHasLeft] = useState(false);
  // Kept here, because an issued case leaves the queue.
  const [outcome, setOutcome] = useState<{ text: string; policyNumber: string | null } | null>(null);

  return (
    <DetailScreen
      partner
      title={t('cdIssuanceTitle')}
      subtitle={(record) => record.item.reference ?? ''}
      record={hasLeft ? { ...issuance, data: null } : issuance}
      loadingLabel={t('caLoadingIssuance')}
      above={outcome && <Banner icon="circle-check" tint="green" title={outcome.text} />}
    >
      {(record) => (
        <>
          <IssuanceSections record={record} policyNumber={outcome?.policyNumber ?? null} />
          {!outcome && (
            <IssuanceDecision
              record={record}
              show={(read) => (read ? issuance.setData(read) : setHasLeft(true))}
              onDecided={(text, policyNumber = null) => {
                setOutcome({ text, policyNumber });
                return issuance.reload();
              }}
            />
          )}
        </>
      )}
    </DetailScreen>
  );
}
