/*
 * Draws the bar for writing an answer and attaching a file to an open case. It holds no state of
 * its own: the text, the running action and the handlers come from `useSupportCase` through
 * `open`. Each button shows its own progress, while a running action disables both.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { CtaBar } from '@/ui/brand/CtaBar';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Spinner } from '@/ui/kit/Spinner';
import { TextField } from '@/ui/kit/TextField';
import { colors, radius, space } from '@/ui/theme';
import type { OpenCase } from './useSupportCase';

/** Where the conversation goes on, while the case is open. */
export function ReplyBar({ open }: { open: OpenCase }) {
  const { t } = useTranslation();
  const { answer, setAnswer, doing } = open;
  // Also true while an escalation runs, which has no button here. The text field stays editable
  // meanwhile, so the text may change during a send; `reply` allows for that when it clears the
  // field.
  const busy = doing !== null;

  return (
    <CtaBar>
      <TextField
        multiline
        label={t('supportReply')}
        placeholder={t('supportReplyPlaceholder')}
        value={answer}
        onChangeText={setAnswer}
        style={styles.input}
      />
      <View style={styles.buttons}>
        <Press
          label={t('supportAttach')}
          aria-busy={doing === 'attach'}
          disabled={busy}
          onPress={open.attach}
          style={styles.attach}
        >
          {doing === 'attach' ? <Spinner /> : <Icon name="paperclip" color={colors.navy900} />}
        </Press>
        <Button
          label={t('supportAddReply')}
          icon="send"
          loading={doing === 'reply'}
          disabled={answer.trim() === '' || busy}
          onPress={open.reply}
          style={styles.send}
        />
      </View>
    </CtaBar>
  );
}

/**
 * The attach button has a fixed width, and `flex: 1` gives the send button what is left of the
 * row.
 */
const styles = StyleSheet.create({
  input: { minHeight: 52, maxHeight: 120 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  attach: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.card,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  send: { flex: 1 },
});
