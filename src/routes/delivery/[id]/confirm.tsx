/*
 * Confirms a delivery with the one-time code its recipient types in. The form sends the code with
 * the id from the route, and the status in the answer appears in a banner below. The screen stays
 * open after success.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { WalletApi } from '@/core/api/wallet';
import { FormScreen } from '@/forms/FormScreen';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { CODE_LENGTH, oneTimeCode } from '@/ui/kit/oneTimeCode';
import { TextField } from '@/ui/kit/TextField';

export default function Confirm() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  const form = useFields({ otp: '' });
  // The one-time-code props are spread after these, so they win where both set the same one; they
  // are given this field's onChangeText to report the typed code to.
  const code = form.field('otp');
  // Null until a confirmation succeeds, which keeps the banner away. An answer without a status,
  // or with an empty one, counts as 'DELIVERED', so success is visible either way.
  const [status, setStatus] = useState<string | null>(null);
  return (
    <FormScreen
      title={t('dlvTitle')}
      subtitle={t('dlvSubtitle')}
      form={form}
      onSubmit={({ otp }) => WalletApi.confirmDelivery(id, otp)}
      after={(delivery) => setStatus(delivery?.status || 'DELIVERED')}
      submitLabel={t('dlvConfirm')}
      disabled={form.values.otp.length !== CODE_LENGTH}
      below={
        status && (
          <Banner
            icon="circle-check"
            tint="green"
            title={t('dlvStatus', { status: td(`status_${status}`, status) })}
          />
        )
      }
    >
      <TextField label={t('dlvCode')} {...code} {...oneTimeCode(code.onChangeText)} />
    </FormScreen>
  );
}
