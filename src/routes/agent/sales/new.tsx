/*
 * Begins an assisted sale: the agent picks a client and a product, checks the phone that will pay,
 * and creates the sale. Route parameters can fill in the client and the product and name the
 * policy being renewed. If sellCover reports an earlier sale, the agent is asked before it goes
 * on. Success leads to the sale's page; an answer without an id reloads the open sales shown below
 * the form.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { normalizeCameroonPhone } from '@/auth/phone';
import { AgentApi } from '@/core/api/agent';
import { isUnclear } from '@/core/api/calls';
import { OptionGroup } from '@/forms/fields/OptionGroup';
import { MOST_WITHOUT_SEARCH } from '@/forms/fields/OptionSheet';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { OpenSaleRows, useOpenSales } from '@/partner/agent/OpenSaleRows';
import { type SoldAlready, sellCover } from '@/partner/agent/sellCover';
import { soldAlreadyQuestion } from '@/partner/agent/soldAlreadyQuestion';
import { firstProduct, SALE_PRODUCTS } from '@/partner/saleProducts';
import { ask } from '@/platform/dialogs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ActionError } from '@/ui/data/ActionError';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function AgentSaleNew() {
  const { customerId, line, renewalOf } = useLocalSearchParams<{
    customerId?: string;
    line?: string;
    /** The policy from which the sale was begun. */
    renewalOf?: string;
  }>();
  const translator = useTranslation();
  const { t } = translator;
  const { running, error, run, whenHere } = useAction();
  const clients = useLoad(AgentApi.clients, [], 'clients');
  const openSales = useOpenSales();
  // The client from the route is selected before the client list has arrived; an empty text means
  // that none is chosen and keeps the create button disabled.
  const [clientId, setClientId] = useState(customerId ?? '');
  // Passed as a function, so firstProduct runs for the first render and a later change of the
  // route's line does not override the agent's choice.
  const [product, setProduct] = useState(() => firstProduct(line));
  // Null means that nobody has touched the number yet. An empty text is a real value: it is kept
  // and does not bring back the suggested number.
  const [typedPhone, setPhone] = useState<string | null>(null);

  // Gives undefined while the clients are loading, for an unknown id and for no id.
  const phoneOf = (id?: string) => clients.data?.find((client) => client.id === id)?.phone_e164;
  // The clients may arrive when the agent has already typed another number.
  const phone = typedPhone ?? phoneOf(customerId) ?? '+237';

  /** Whoever looks elsewhere meanwhile is asked at the return. */
  const maySell = async (earlier: SoldAlready) => {
    // The question is put off until the agent is on this screen again, and sellCover waits for the
    // answer.
    await whenHere();
    return ask(soldAlreadyQuestion(earlier, translator));
  };
  // Built anew at each render from the current fields. A running sale keeps the values it was
  // started with, and the normalized number is sent while the field shows what was typed.
  const sale = { customer_id: clientId, product, payment_phone_e164: normalizeCameroonPhone(phone) };
  // Hands sellCover the sale, the policy it renews, if any, and the question to put when cover was
  // sold already.
  const create = () =>
    run(() => sellCover(sale, renewalOf, maySell), {
      // Replaces the form in the history, so that going back from the sale does not return to a
      // filled form that could be sent again.
      after: (id) => {
        if (id) router.replace({ pathname: '/agent/sales/[id]', params: { id } });
        // She looks for the sale that she was asked about.
        else void openSales.reload();
      },
    });

  // The button needs a client, a product and at least 8 characters of phone: the bare prefix
  // '+237' has 4 and keeps it disabled. The length is that of the text in the field, not of the
  // normalized number. For an unclear error an empty object is passed on, so that none of its own
  // details reach the agent.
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
            // Up to and including MOST_WITHOUT_SEARCH clients are laid out as options; one more
            // switches to the select field. Both take the same props.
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
                  // Another client also replaces the number, even one typed by hand, so that the
                  // payment request does not go to the phone of the client chosen before. A client
                  // without a phone empties the field.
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
          editable={!running}
        />
        <Text color={colors.neutral600}>{t('agNeverPin')}</Text>
        <Button
          label={t('agCreateQuoteReview')}
          loading={running}
          disabled={!clientId || !product || phone.length < 8}
          onPress={create}
        />
        <ActionError error={isUnclear(error) ? {} : error} fallback={t('agSaleFailed')} />
      </Card>
      <OpenSaleRows sales={openSales} />
    </Screen>
  );
}
