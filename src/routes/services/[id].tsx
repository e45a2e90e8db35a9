/*
 * Shows one service request with its timeline and lets the user add a message to it. The route's
 * `id` drives both the load and the sending. The server answers a message with the whole request,
 * which goes into the loaded record through `setData`, so the request card and title redraw
 * without a second load.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { PolicyServicesApi, type ServiceRequestRecord } from '@/core/api/policies';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Rule } from '@/ui/kit/Rule';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Step } from '@/ui/kit/Step';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

export default function ServiceDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  const record = useLoad(() => PolicyServicesApi.show(id), [id], 'serviceRequests');
  // Until the record is there the title is a general one; afterwards it names the type of the
  // request, with the raw type code passed along to `td`.
  const title = record.data ? td(`serviceType_${record.data.type}`, record.data.type) : t('svcDetailTitle');
  return (
    <DetailScreen title={title} header={<BrandHeader title={title} right="help" />} record={record}>
      {(request) => (
        <>
          <RequestCard request={request} />
          <MessageCard id={id} onSent={record.setData} />
        </>
      )}
    </DetailScreen>
  );
}

/**
 * Timeline entries all appear as completed steps. Label and description are joined by a dash after
 * empty parts are dropped, so an entry with only a label shows that label and no stray dash.
 */
function RequestCard({ request }: { request: ServiceRequestRecord }) {
  const { td } = useTranslation();
  const { type, status, reason, timeline } = request;
  return (
    <Card>
      <TintedIcon icon="file-cog" />
      <StatusChip label={td(`status_${status}`, status)} tone="info" />
      <Text type="cardTitle">{td(`serviceType_${type}`, type)}</Text>
      <Text>{reason}</Text>
      <Rule />
      <View>
        {listOf(timeline).map(({ id, label, description }) => (
          <Step key={id} complete label={[label, description].filter(Boolean).join(' — ')} />
        ))}
      </View>
    </Card>
  );
}

/**
 * Trimming only decides whether the button is enabled: three spaces keep it disabled, while "
 * hello " is sent with its spaces.
 */
function MessageCard({ id, onSent }: { id: string; onSent: (request: ServiceRequestRecord) => void }) {
  const { t } = useTranslation();
  const [message, setMessage] = useState('');
  const sending = useAction();
  const send = () =>
    sending.run(async () => {
      // `message` is the text as it stood when the button was pressed. If the request throws, the
      // lines below are skipped, so the typed text stays in the field and can be sent again.
      onSent(await PolicyServicesApi.addMessage(id, message));
      // What was typed since is another message.
      setMessage((typed) => (typed === message ? '' : typed));
    });
  return (
    <Card>
      <SectionHeading icon="message-circle" title={t('svcAddInfo')} />
      <TextField multiline label={t('svcAddInfo')} value={message} onChangeText={setMessage} />
      <Button
        icon="send"
        label={t('svcSendMessage')}
        loading={sending.running}
        disabled={!message.trim()}
        onPress={() => void send()}
      />
      <ActionError error={sending.error} />
    </Card>
  );
}
