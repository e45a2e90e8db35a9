/*
 * Shows the messages of a support case as a timeline, in the order the record holds them.
 * `Conversation` hands each one to a `Message` and tells it whether it is the last; the number of
 * messages goes into the chip beside the title.
 */
import { StyleSheet, View } from 'react-native';
import type { SupportCase, SupportMessage } from '@/core/api/support';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export function Conversation({ record }: { record: SupportCase }) {
  const { t } = useTranslation();
  // With no messages the case's description takes their place; once there is one, the description
  // is not drawn here.
  const messages = listOf(record.messages);
  return (
    <Card>
      <SectionTitle
        title={t('supportConversation')}
        action={<StatusChip label={t('supportUpdates', { count: messages.length })} />}
      />
      {messages.length === 0 && <Text color={colors.neutral700}>{record.description}</Text>}
      {messages.map((message, index) => (
        <Message key={message.id} message={message} isLast={index === messages.length - 1} />
      ))}
    </Card>
  );
}

/**
 * The rail's line leads from one icon to the next, so the last message leaves it out: of three
 * messages, indexes 0 and 1 draw it and 2 does not.
 */
function Message({ message, isLast }: { message: SupportMessage; isLast: boolean }) {
  const { t, date } = useTranslation();
  // Any sender other than exactly 'CUSTOMER' is shown as the support team, with the headset and
  // the grey bubble.
  const isOwn = message.sender === 'CUSTOMER';
  return (
    <View style={styles.message}>
      <View style={styles.rail}>
        <TintedIcon icon={isOwn ? 'user' : 'headset'} tint={isOwn ? 'gold' : 'blue'} size={36} round />
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={styles.texts}>
        <Text type="label">{t(isOwn ? 'you' : 'supportTeam')}</Text>
        <Text type="caption" color={colors.neutral600}>
          {date(message.created_at, true)}
        </Text>
        <View style={[styles.bubble, isOwn && styles.own]}>
          <Text>{message.body}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The space below a message is padding inside `texts`, not a margin on the row: it adds to the
 * row's height, so the line, with `flex: 1`, runs down through it.
 */
const styles = StyleSheet.create({
  message: { flexDirection: 'row', gap: space.x3 },
  rail: { alignItems: 'center', gap: space.x1 },
  line: { flex: 1, width: 2, backgroundColor: colors.neutral200 },
  texts: { flex: 1, gap: space.x1, paddingBottom: space.x3 },
  bubble: {
    marginTop: space.x1,
    padding: space.x3,
    borderRadius: radius.card,
    backgroundColor: colors.neutral100,
  },
  own: { backgroundColor: colors.blue50 },
});
