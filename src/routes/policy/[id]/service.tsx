/*
 * Sends a request about a policy, either to change its details or to have a cancellation reviewed,
 * and then shows the receipt on the same route. One state value switches between the two: null
 * shows the form, and the record returned by PolicyApi.service shows the receipt.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { PolicyApi, type ServiceRequestRecord } from '@/core/api/policies';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { RadioCard } from '@/ui/brand/RadioCard';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

/**
 * The type is what gets sent and the label is a translation key. The first entry is the one
 * preselected in the form.
 */
const TYPES = [
  { type: 'ENDORSEMENT', label: 'svcChangeDetails' },
  { type: 'CANCELLATION_REVIEW', label: 'svcType_CANCELLATION_REVIEW' },
] as const;
const MIN_CHARS = 20;

export default function Service() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // Lives in this component alone, so opening the screen anew starts with the form again.
  const [request, setRequest] = useState<ServiceRequestRecord | null>(null);
  return (
    <Screen>
      <AppHeader back title={t('svcPolicyTitle')} />
      {request ? (
        <Received request={request} policyId={id} />
      ) : (
        <RequestForm policyId={id} onCreated={setRequest} />
      )}
    </Screen>
  );
}

interface FormProps {
  policyId: string;
  onCreated: (request: ServiceRequestRecord) => void;
}

function RequestForm({ policyId, onCreated }: FormProps) {
  const { t } = useTranslation();
  // The string annotation is needed: inferred from the constant, the state would accept only the
  // first type and setType would not compile for the second.
  const [type, setType] = useState<string>(TYPES[0].type);
  const [text, setText] = useState('');
  const sending = useAction();
  // The trimmed text is both measured and sent. 25 characters with 6 of them blanks at the ends
  // count as 19, which keeps the button disabled.
  const reason = text.trim();
  // onCreated runs only after the service call has succeeded. If it fails, the form stays with its
  // text and the error appears above the button.
  return (
    <>
      <View role="radiogroup" style={{ gap: space.x3 }}>
        {TYPES.map(({ type: each, label }) => (
          <RadioCard key={each} title={t(label)} selected={type === each} onPress={() => setType(each)} />
        ))}
      </View>
      <TextField
        multiline
        label={t('svcReason')}
        hint={t('minChars', { count: MIN_CHARS })}
        value={text}
        onChangeText={setText}
      />
      <ActionError error={sending.error} fallback={t('svcSubmitFailed')} />
      <Button
        label={t('svcSubmitService')}
        loading={sending.running}
        disabled={reason.length < MIN_CHARS}
        onPress={() =>
          void sending.run(async () => onCreated(await PolicyApi.service(policyId, { type, reason })))
        }
      />
    </>
  );
}

function Received({
  request: { id, status },
  policyId,
}: {
  request: ServiceRequestRecord;
  policyId: string;
}) {
  const { t, td } = useTranslation();
  // The button uses dismissTo so that the receipt leaves the stack, and going back from the policy
  // does not reopen it.
  return (
    <Card>
      <StatusChip label={td(`status_${status}`, status)} tone="success" />
      <Text type="cardTitle" role="alert">
        {t('svcReceived')}
      </Text>
      <Text>{t('svcReceivedBody', { id })}</Text>
      <Button
        label={t('svcReturn')}
        onPress={() => router.dismissTo({ pathname: '/policy/[id]', params: { id: policyId } })}
      />
    </Card>
  );
}
