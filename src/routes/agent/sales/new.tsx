import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { AgentApi } from '@/core/api/agent';
import { OptionGroup } from '@/forms/fields/OptionGroup';
import { MOST_WITHOUT_SEARCH } from '@/forms/fields/OptionSheet';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { SALE_PRODUCTS } from '@/partner/agent/saleProducts';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function AgentSaleNew() {
  const { customerId } = useLocalSearchParams<{ customerId?: string }>();
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  const clients = useLoad(AgentApi.clients, [], 'clients');
  const [clientId, setClientId] = useState(customerId ?? '');
  const [product, setProduct] = useState('Motor Third Party');
  const [typedPhone, setPhone] = useState<string | null>(null);

  const phoneOf = (id?: string) => clients.data?.find((client) => client.id === id)?.phone_e164;
  // The clients may arrive when the agent has already typed another number.
  const phone = typedPhone ?? phoneOf(customerId) ?? '+237';

  const create = () =>
    run(() => AgentApi.createSale({ customer_id: clientId, product, payment_phone_e164: phone }), {
      after: ({ id }) => router.replace({ pathname: '/agent/sales/[id]', params: { id } }),
    });

  return (
    <Screen>
      <BrandHeader title={t('agAssistedSale')} subtitle={t('agClientAuthorizes')} />
      <Card>
        <StatePanel
          {...clients}
          loadingLabel={t('agLoadingClients')}
          emptyTitle={t('agNoClients')}
          emptyMessage={t('agNoClientsBody')}
        >
          {(all) => {
            const Choice = all.length > MOST_WITHOUT_SEARCH ? SelectField : OptionGroup;
            return (
              <Choice
                label={t('agClient')}
                options={all.map(({ id, full_name, phone_e164 }) => ({
                  value: id,
                  label: full_name ?? '—',
                  subtitle: phone_e164 ?? undefined,
                }))}
                value={clientId}
                onChange={(id) => {
                  setClientId(id);
                  setPhone(phoneOf(id) ?? '');
                }}
              />
            );
          }}
        </StatePanel>
        <OptionGroup
          label={t('cfProduct')}
          options={SALE_PRODUCTS.map(({ value, label }) => ({ value, label: t(label) }))}
          value={product}
          onChange={setProduct}
        />
        <TextField
          label={t('agClientPaymentPhone')}
          value={phone}
          onChangeText={setPhone}
          keyboardType="phone-pad"
        />
        <Text color={colors.neutral600}>{t('agNeverPin')}</Text>
        <Button
          label={t('agCreateQuoteReview')}
          loading={running}
          disabled={!clientId || phone.length < 8}
          onPress={create}
        />
        {Boolean(error) && <Notice tone="error" text={t('agSaleFailed')} />}
      </Card>
    </Screen>
  );
}
