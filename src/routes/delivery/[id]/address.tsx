/*
 * Edits who receives a delivery and where. Address loads the record and mounts the form only once
 * there is data, because the fields take their starting values from it; until then the
 * DetailScreen stands in for loading and failure. Saving sends all four fields and then goes back.
 */
import { useLocalSearchParams } from 'expo-router';
import { normalizeCameroonPhone } from '@/auth/phone';
import { type DeliveryRecord, WalletApi } from '@/core/api/wallet';
import { FormScreen } from '@/forms/FormScreen';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { goBack } from '@/ui/goBack';
import { TextField } from '@/ui/kit/TextField';

/**
 * This is the order on screen. Each name is also a key of the form's values and the end of an
 * addr_ translation key, so a new field needs all three.
 */
const FIELDS = ['recipient_name', 'phone_e164', 'address_line', 'city'] as const;

export default function Address() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const record = useLoad(() => WalletApi.delivery(id), [id]);
  // The key gives another delivery a form of its own, so text typed for one id cannot end up under
  // the next.
  if (record.data) return <AddressForm key={id} id={id} delivery={record.data} />;
  return (
    <DetailScreen title={t('addrTitle')} loadingLabel={t('addrLoading')} record={record}>
      {() => null}
    </DetailScreen>
  );
}

function AddressForm({ id, delivery }: { id: string; delivery: DeliveryRecord }) {
  const { t } = useTranslation();
  // Missing values become empty strings so that the inputs have text to hold. The phone number is
  // shown as it was loaded and normalized only when it is sent.
  const form = useFields({
    recipient_name: delivery.recipient_name ?? '',
    phone_e164: delivery.phone_e164 ?? '',
    address_line: delivery.address_line ?? '',
    city: delivery.city ?? '',
  });
  return (
    <FormScreen
      title={t('addrTitle')}
      form={form}
      onSubmit={(address) =>
        WalletApi.updateAddress(id, { ...address, phone_e164: normalizeCameroonPhone(address.phone_e164) })
      }
      after={() => goBack()}
      submitLabel={t('addrSave')}
    >
      {FIELDS.map((name) => (
        <TextField
          key={name}
          label={t(`addr_${name}`)}
          keyboardType={name === 'phone_e164' ? 'phone-pad' : 'default'}
          {...form.field(name)}
        />
      ))}
    </FormScreen>
  );
}
