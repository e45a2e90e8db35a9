/*
 * Lists a carrier's underwriting referrals with search, filters and a link from each row to the
 * referral's own screen. The default export renders nothing but the gate, and the data hooks sit
 * in the inner component, so loading starts when the gate renders its children. The same loaded
 * records feed the filters, the search and the rows.
 */
import { CarrierApi, type UnderwritingReferral } from '@/core/api/carrier';
import { localized } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCarrierTabs } from '@/partner/carrier/useCarrierTabs';
import { useCode } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierReferrals() {
  return (
    <CarrierGate module="referrals">
      <Referrals />
    </CarrierGate>
  );
}

function Referrals() {
  const { t, language } = useTranslation();
  const code = useCode();
  // Resolves the product name in the current language on each render. The product filter, the
  // search text and the row subtitle all go through it, so they agree on one wording.
  const productOf = ({ product }: UnderwritingReferral) => localized(product, language);
  return (
    <ListScreen
      list="carrier.referrals"
      title={t('caReferrals')}
      subtitle={t('caReferralsSubtitle')}
      {...useCarrierTabs()}
      records={useLoad(CarrierApi.referrals, [], 'referrals')}
      placeholder={t('fltSearchQueue')}
      spec={{
        // The raw status goes to the list with `code` as its label function, while search uses the
        // label, so users can find a row by the words they see.
        status: ({ status }) => status,
        statusLabel: code,
        dims: [
          { key: 'product', title: t('fltProductLine'), get: (referral) => ({ value: productOf(referral) }) },
        ],
        date: ({ submitted_at }) => submitted_at,
        dateTitle: t('fltReceived'),
        name: ({ customer_name }) => customer_name,
      }}
      search={(referral) => [
        referral.customer_name,
        productOf(referral),
        referral.reason,
        code(referral.status),
      ]}
      row={(referral) => ({
        icon: 'clipboard-check',
        title: referral.customer_name ?? '',
        subtitle: joined(productOf(referral), referral.reason),
        status: code(referral.status),
        to: { pathname: '/carrier/referrals/[id]', params: { id: referral.id } },
      })}
    />
  );
}
