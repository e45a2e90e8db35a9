/*
 * Shows a transaction number beside a button that copies it and says so for a moment. A successful
 * copy sets the copied state, and an effect takes it back after two seconds.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { copyToClipboard } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { Button } from '@/ui/kit/Button';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

const COPIED_MS = 2_000;

/** The number that support asks for, and its way onto the clipboard. */
export function TransactionNumber({ reference }: { reference: string }) {
  const { t } = useTranslation();
  const [copied, setCopied] = useState(false);

  useEffect(() => {
    // Runs on both changes of the state, but only a fresh copy needs a timer. Pressing again
    // meanwhile leaves the state true, so the first timer runs on.
    if (!copied) return;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    // Stops the timer when the row goes away, so that it doesn't set state afterwards.
    return () => clearTimeout(timer);
  }, [copied]);

  const copy = async () => {
    if (!reference) return;
    // Where the clipboard can't be written, the number is offered through sharing instead, and the
    // button doesn't claim a copy.
    if (await copyToClipboard(reference)) setCopied(true);
    else await shareText(reference);
  };

  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <Text type="meta" color={colors.neutral600}>
          {t('pmTransactionId')}
        </Text>
        <Text selectable type="cardTitle">
          {reference || '—'}
        </Text>
      </View>
      <Button
        size="small"
        variant="secondary"
        icon={copied ? 'check' : 'copy'}
        label={t(copied ? 'pmCopied' : 'pmCopy')}
        onPress={() => void copy()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x3 },
  // Where the number needs the whole line, the button moves beneath.
  words: { flexGrow: 1, maxWidth: '100%', gap: space.x1 },
});
