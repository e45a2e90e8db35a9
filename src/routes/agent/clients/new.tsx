import { router } from 'expo-router';
import { useState } from 'react';
import { useResilience } from '@/core/connectivity';
import { useTranslation } from '@/i18n/useTranslation';
import { registerClient } from '@/partner/agent/registerClient';
import { ask } from '@/platform/dialogs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ConsentCheckbox } from '@/ui/kit/ConsentCheckbox';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function NewAgentClient() {
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('+237');
  const [city, setCity] = useState('');
  const [agreed, setAgreed] = useState(false);
  const isComplete = agreed && name.trim().length >= 3 && phone.length >= 8 && city.length >= 2;

  const register = () =>
    registerClient(
      { full_name: name.trim(), phone_e164: phone.trim(), city: city.trim(), consent_confirmed: true },
      t('agConsentedRegistration'),
    );
  const goOn = async (id: string | null) => {
    if (id) return router.replace({ pathname: '/agent/clients/[id]', params: { id } });
    void useResilience.getState().hydrate();
    const toQueue = await ask({
      title: t('agSavedForSync'),
      body: t('agOfflineClientQueued'),
      cancel: t('agStayHere'),
      confirm: t('viewSync'),
    });
    if (toQueue) router.push('/sync');
  };

  return (
    <Screen>
      <BrandHeader title={t('agRegisterClientTitle')} subtitle={t('agClientMustConsent')} />
      <Card>
        <TextField label={t('fullName')} value={name} onChangeText={setName} autoCapitalize="words" />
        <TextField
          label={t('agClientPhone')}
          value={phone}
          onChangeText={setPhone}
          keyboardType="phone-pad"
        />
        <TextField label={t('city')} value={city} onChangeText={setCity} autoCapitalize="words" />
        <Text color={colors.neutral600}>{t('agReadPrivacyNotice')}</Text>
        <ConsentCheckbox checked={agreed} onChange={setAgreed} label={t('agClientConsent')} />
        <Text type="meta" color={colors.neutral600}>
          {t('agOriginLockRules')}
        </Text>
        <ErrorNotice error={error} />
        <Button
          label={t('agCreateProtectedClient')}
          loading={running}
          disabled={!isComplete}
          onPress={() => run(register, { after: goOn })}
        />
      </Card>
    </Screen>
  );
}
