/*
 * Shows one product with its version data and tariff history and, where the product allows it, a
 * switch for its sale. The record flows down from `useListRecord`; a change made with the switch
 * flows back up through `record.setData`, and the whole page is drawn again from the changed
 * product. The switch sits in a component of its own, so its hook runs only for a product that has
 * `can_toggle` set.
 */
import { useLocalSearchParams } from 'expo-router';
import { type CarrierProduct, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { localized } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode, useLineName } from '@/partner/carrier/useCode';
import { useSaleSwitch } from '@/partner/carrier/useSaleSwitch';
import { joined } from '@/partner/joined';
import { DetailActions } from '@/ui/detail/DetailActions';
import { DetailHistory } from '@/ui/detail/DetailHistory';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Card } from '@/ui/kit/Card';
import { TextField } from '@/ui/kit/TextField';

export default function CarrierProductDetail() {
  return (
    <CarrierGate module="products">
      <Product />
    </CarrierGate>
  );
}

function Product() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // `language` picks the product's name for the subtitle. `date` is called on the two effective
  // dates only when they are set, so an open-ended product has no formatted end.
  const { t, date, language } = useTranslation();
  const code = useCode();
  const lineName = useLineName();
  // Held in a variable since it is used twice: the screen reads it, and the switch needs its
  // `setData`.
  const record = useListRecord(CarrierWorkspaceApi.products, id, 'products');
  // Version 3 reads "v3", and a missing version stays empty instead of reading "vundefined". A
  // missing count of policies in force shows as 0, and `listOf` stands before `map` so that the
  // history always has a list to go through.
  return (
    <DetailScreen
      partner
      title={t('cdProductTitle')}
      subtitle={(product) => localized(product.name, language)}
      record={record}
    >
      {(product) => (
        <>
          <DetailSection
            title={t('cdVersion')}
            rows={[
              [t('cdName'), product.name],
              [t('cdCode'), product.code],
              [t('cdVersion'), product.version && `v${product.version}`],
              [t('cdStatus'), code(product.status)],
              [t('cdLine'), lineName(product.line_code)],
              [t('cdInsurer'), product.carrier_name],
              [t('cdEffectiveFrom'), product.effective_from && date(product.effective_from)],
              [t('cdEffectiveUntil'), product.effective_until && date(product.effective_until)],
              [t('cdPoliciesInForce'), product.policies_in_force ?? 0],
            ]}
          />
          <DetailHistory
            title={t('cdTariffHistory')}
            items={listOf(product.tariffs).map((tariff) => ({
              key: tariff.id,
              when: tariff.effective_from,
              text: joined(`v${tariff.version}`, code(tariff.status)),
            }))}
          />
          <UnavailableSection title={t('cdProductConfig')} />
          {product.can_toggle && <SaleSwitch product={product} onChanged={record.setData} />}
        </>
      )}
    </DetailScreen>
  );
}

interface SwitchProps {
  product: CarrierProduct;
  /**
   * Must be given the whole product, not just the changed fields: it takes the place of the shown
   * record, `can_toggle` included, which decides whether the switch stays on the page.
   */
  onChanged: (product: CarrierProduct) => void;
}

function SaleSwitch({ product, onChanged }: SwitchProps) {
  // One call of the hook serves both parts: `field` drives the text field, `question` is what the
  // action asks before it runs, and the rest is spread into the action. That spread comes last, so
  // a `key`, `allowed` or `confirm` returned by the hook would win over the ones written here.
  const { field, question, ...action } = useSaleSwitch(product, onChanged);
  return (
    <>
      <Card>
        <TextField {...field} />
      </Card>
      <DetailActions actions={[{ key: 'sale', allowed: true, confirm: question, ...action }]} />
    </>
  );
}
