/*
 * Shows one sale of the production register: its figures, the commission on it, and links to the
 * policy, the client and the commissions. The sale is looked up by id through the same list call
 * the register screen uses, not through a call for a single record. The commission card works from
 * a second load and opens the commission's own page.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { brokerCommissions } from '@/partner/broker/ledger';
import { PolicyRow } from '@/partner/broker/PolicyRow';
import { SaleCommissionCard } from '@/partner/commissions/SaleCommissionCard';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { useListRecord } from '@/ui/detail/useListRecord';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RowsCard } from '@/ui/kit/RowsCard';
import { Section } from '@/ui/kit/Section';

export default function BrokerProductionDetail() {
  // Serves as the register entry's id and as the policy's id at once: the commission card looks up
  // its sale with it and PolicyRow links with it. This holds only as long as register entries
  // carry the id of their policy.
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  // Loads beside the sale, not after it. The card is handed whatever is there, so the sale's own
  // figures need not wait for the commissions.
  const commissions = useLoad(brokerCommissions, [], 'commissions').data;
  // The client and commission links carry no id but a text, the customer's name or the policy
  // number, as q for the list they open; a missing one is passed as an empty text. Only a
  // commission opened from the card goes by its own id, and it takes kind 'accrual' along, as the
  // accrual rows on the receivables screen do.
  return (
    <DetailScreen
      partner
      title={t('bkProductionSubtitle')}
      subtitle={({ policy_number }) => policy_number ?? ''}
      record={useListRecord(BrokerApi.production, id, 'policies')}
    >
      {({ status, policy_number, customer_name, carrier_name, premium_minor, issued_at }) => (
        <>
          <DetailSection
            title={t('brProductionRegister')}
            rows={[
              [t('pcStatus'), td(`policyStatus_${status}`, status)],
              [t('bkPolicyNumber'), policy_number],
              [t('agClient'), customer_name],
              [t('fltInsurer'), carrier_name],
              [t('bkPremium'), fcfa(premium_minor)],
              [t('bkIssued'), date(issued_at)],
              [t('bkSource'), t('bkSourcePolicyRegister')],
            ]}
          />
          <SaleCommissionCard
            rows={commissions}
            sale={{ policyId: id, premiumMinor: premium_minor }}
            onOpen={(commission) =>
              router.push({
                pathname: '/broker/commissions/[id]',
                params: { id: commission, kind: 'accrual' },
              })
            }
          />
          <Section title={t('bkRelated')}>
            <RowsCard>
              <PolicyRow id={id} number={policy_number} />
              <RecordRow
                icon="contact"
                title={t('agClient')}
                subtitle={customer_name}
                to={{ pathname: '/broker/clients', params: { q: customer_name ?? '' } }}
              />
              <RecordRow
                icon="circle-dollar-sign"
                title={t('agCommissions')}
                subtitle={t('bkCommissionOnPolicy')}
                to={{ pathname: '/broker/commissions', params: { q: policy_number ?? '' } }}
              />
            </RowsCard>
          </Section>
        </>
      )}
    </DetailScreen>
  );
}
