/*
 * Shows the text field empty, with a hint, with an error, locked and with several lines.
 */
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { TextField } from '@/ui/kit/TextField';
import { Samples } from '../Samples';

export function Fields() {
  const { t } = useTranslation();
  // Only the name field is controlled and needs state; the others with text start from
  // defaultValue.
  const [name, setName] = useState('');
  // The email field gets an error and a hint together, to show how the two combine.
  return (
    <Samples title="Text fields">
      <TextField label={t('fullName')} placeholder="Amina Ngo Bassong" value={name} onChangeText={setName} />
      <TextField
        label={t('partiesPhone')}
        hint={t('phoneHint')}
        defaultValue="6 70 00 00 00"
        keyboardType="phone-pad"
      />
      <TextField
        label={t('insurerEmail')}
        error={t('emailInvalidOptional')}
        hint={t('phoneHint')}
        defaultValue="amina@"
      />
      <TextField label={t('claimPolicyNumberLabel')} editable={false} defaultValue="AUTO-2026-004512" />
      <TextField label={t('claimWhat')} multiline hint={t('claimWhatHint', { count: 12 })} />
    </Samples>
  );
}
