/*
 * Lets an agent ask for a payout: she gives an amount, a provider and a number, and
 * requestWithdrawal sends the order. The ledger and the earlier withdrawals give the available
 * amount, while profile and session give the number to offer. Provider and number are kept as null
 * until she touches them, and what is shown is worked out anew on each render. An accepted order
 * goes to onAccepted, and the parent decides what comes next.
 */
import { useState } from 'react';
import { normalizeCameroonPhone } from '@/auth/phone';
import { AgentApi } from '@/core/api/agent';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { networkName } from '@/core/domain/receipts';
import { useSession } from '@/core/session';
import { isOfAnother, networkOf } from '@/features/purchase/payment/payerPhone';
import { SelectField } from '@/forms/fields/SelectField';
import { numberTyped, typedNumber } from '@/forms/typedNumber';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { ActionError } from '@/ui/data/ActionError';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { TextField } from '@/ui/kit/TextField';
import { OnePressMissing } from '@/ui/stepUp/OnePressMissing';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';
import { together } from '../../together';
import { EarningsHero } from './EarningsHero';
import { earlierWithdrawalQuestion } from './earlierWithdrawalQuestion';
import {
  type AcceptedWithdrawal,
  type EarlierWithdrawal,
  requestWithdrawal,
  WITHDRAWAL_PURPOSE,
} from './requestWithdrawal';
import { amountUnderWay, availableToWithdraw } from './withdrawals';

const PROVIDERS = ['mtn_momo', 'orange_money'];

export function WithdrawalForm({ onAccepted }: { onAccepted: (accepted: AcceptedWithdrawal) => void }) {
  const translator = useTranslation();
  const { t } = translator;
  const { running, error, run, askHere, onePressMissing } = useAction();
  const ledger = useLoad(AgentWorkspaceApi.commissionLedger, [], 'commissions');
  const withdrawals = useLoad(AgentApi.withdrawals, [], 'withdrawals');
  const profile = useLoad(AgentApi.profile, [], 'profile');
  const ownPhone = useSession((state) => state.bootstrap?.user.phone_e164);
  const [amount, setAmount] = useState('');
  // Null means that she has not chosen, and the provider then follows the number.
  const [chosenProvider, setProvider] = useState<string | null>(null);
  // Null means untouched, and the known number is offered. An empty string means that she cleared
  // the field, and it stays empty.
  const [typedPhone, setPhone] = useState<string | null>(null);
  // One set for as long as the form is mounted, handed to every requestWithdrawal call. It is
  // changed in place and never set anew, so it causes no render.
  const [sentHere] = useState(() => new Set<string>());

  // She may have changed it on another screen: a number that could not be read again is not known.
  const known = profile.loading || profile.error ? null : profile.data;
  // The session's phone steps in only once the profile is known to have no number; before that,
  // nothing is offered.
  const own = (known && (known.momo_phone_e164 || ownPhone)) ?? '';
  // Her own number is held back when it belongs to another operator than the chosen one: with a
  // 677 number of MTN and Orange Money chosen, the field is empty until she types or changes the
  // provider.
  const isOther = chosenProvider && isOfAnother(normalizeCameroonPhone(own), chosenProvider);
  const shownPhone = typedPhone ?? (isOther ? '' : own);
  const phone = normalizeCameroonPhone(shownPhone);
  // Her choice goes first, then the network that the number belongs to, then MTN.
  const provider = chosenProvider ?? networkOf(phone) ?? 'mtn_momo';
  // Whole francs only, and an amount that gives no number counts as 0, which keeps the button
  // disabled.
  const francs = Math.floor(typedNumber(amount, 'money') ?? 0);
  // Drops what was typed, even an empty string, so that the reloaded number can show.
  const retryProfile = () => {
    setPhone(null);
    return profile.reload();
  };
  const submit = () => {
    // Amounts are sent in minor units, a hundred to the franc: 5000 typed becomes 500,000.
    const order = { amount_minor: francs * 100, provider, destination_phone: phone };
    // Passed along so that requestWithdrawal can put the question about an earlier withdrawal to
    // her before it goes on.
    const mayGoOn = (earlier: EarlierWithdrawal) => askHere(earlierWithdrawalQuestion(earlier, translator));
    const send = async () => {
      const accepted = await requestWithdrawal(order, { sentHere, mayGoOn });
      // Without an accepted withdrawal the form stays as it is, with everything she entered.
      if (accepted) onAccepted(accepted);
    };
    return run(send, { stepUpReturn: WITHDRAWAL_PURPOSE });
  };
  const underWay = amountUnderWay(withdrawals.data ?? []);
  // Undefined while either list is missing, and the hero then shows a dash: a sum from only one of
  // them would mislead.
  const available = ledger.data && withdrawals.data && availableToWithdraw(ledger.data, withdrawals.data);

  // The button needs at least one franc and a normalized number of 8 characters or more. The
  // failed profile is reported only while the number field is empty, since a typed number makes
  // the profile needless.
  return (
    <AgentShell
      hideNav
      variant="drilldown"
      title={t('ernRequestWithdrawal')}
      footer={
        <>
          {onePressMissing && <OnePressMissing />}
          <AgentButton
            label={t('ernRequestWithdrawal')}
            loading={running}
            disabled={!(francs > 0) || phone.length < 8}
            onPress={submit}
          />
        </>
      }
    >
      <StaleNote record={together(withdrawals, ledger)} />
      <EarningsHero
        title={t('ernWdAvailable')}
        amount={available === undefined ? '—' : fcfa(available)}
        note={[underWay > 0 && t('ernWdUnderWay', { amount: fcfa(underWay) }), t('ernWdAmountHint')]
          .filter(Boolean)
          .join(' ')}
      />
      <TextField
        label={t('mdAmountFcfa')}
        value={amount}
        onChangeText={(text) => setAmount(numberTyped(text, 'money'))}
        keyboardType="number-pad"
        editable={!running}
      />
      <SelectField
        label={t('ernWdProvider')}
        value={provider}
        options={PROVIDERS.map((value) => ({ value, label: networkName(value) }))}
        onChange={(next) => {
          // A typed number of another operator is dropped when the provider changes, and her own
          // returns if it fits the new one. Picking the same provider again leaves the number
          // alone.
          if (next !== provider && isOfAnother(phone, next)) setPhone(null);
          setProvider(next);
        }}
        disabled={running}
      />
      <TextField
        label={t('ernWdPhone')}
        hint={t('agDestinationChanges')}
        placeholder={profile.loading ? t('loading') : undefined}
        value={shownPhone}
        onChangeText={setPhone}
        keyboardType="phone-pad"
        editable={!running}
      />
      {!known && !profile.loading && !shownPhone && (
        <InlineFailure error={profile.error} onRetry={retryProfile} />
      )}
      <ActionError error={error} />
      <Text color={colors.neutral600} style={agentType.secondary}>
        {t('wdNoFeeNotice')}
      </Text>
    </AgentShell>
  );
}
