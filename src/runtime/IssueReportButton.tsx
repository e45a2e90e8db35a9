/*
 * Puts a button in the header that opens a sheet with a short form, and sends the note together
 * with the path of the current screen. The form moves from writing to sending, then either to a
 * thank-you that closes the sheet by itself or back to writing with an error.
 */
import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IssueReportApi } from '@/core/api/runtime';
import { useTranslation } from '@/i18n/useTranslation';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Sheet } from '@/ui/kit/Sheet';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Counted after trimming: " ab " has 2 characters left and is refused, "abc" passes.
 */
const MIN_NOTE = 3;
/**
 * How long the thanks stay before the sheet closes, in milliseconds.
 */
const THANKS_MS = 1400;

/** In the header of a screen: what is wrong with it goes to the people who build the app. */
export function IssueReportButton() {
  const { t } = useTranslation();
  const path = usePathname() || '/';
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <HeaderIconButton icon="flag" label={t('reportOpen')} onPress={() => setOpen(true)} />
      <Sheet visible={open} title={t('reportTitle')} onClose={close}>
        <Report path={path} onDone={close} />
      </Sheet>
    </>
  );
}

/**
 * Holds the note and the progress of sending; the parent only knows whether the sheet is open.
 */
function Report({ path, onDone }: { path: string; onDone: () => void }) {
  const { t } = useTranslation();
  const [note, setNote] = useState('');
  const [state, setState] = useState<'writing' | 'sending' | 'sent'>('writing');
  const [error, setError] = useState('');

  // The parent passes a new onDone on each render. As an effect event it can be called without
  // being a dependency, so a render of the parent doesn't start the timer again.
  const finish = useEffectEvent(onDone);
  useEffect(() => {
    if (state !== 'sent') return;
    const timer = setTimeout(() => finish(), THANKS_MS);
    // Stops the timer when the form goes away before the time is up, so that it can't close a
    // sheet that was opened again meanwhile.
    return () => clearTimeout(timer);
  }, [state]);

  const send = async () => {
    const words = note.trim();
    if (words.length < MIN_NOTE) return setError(t('reportShort'));
    // Clears the message of an earlier attempt before the new one starts.
    setError('');
    setState('sending');
    try {
      await IssueReportApi.report({ route: path, note: words });
      setState('sent');
    } catch {
      // The note is left as it was, and going back to writing ends the button's loading state, so
      // the same words can be sent again.
      setError(t('reportFailed'));
      setState('writing');
    }
  };

  if (state === 'sent') {
    return (
      <View style={styles.thanks}>
        <TintedIcon icon="check" tint="green" size={56} round />
        <Text role="alert" style={styles.centred}>
          {t('reportThanks')}
        </Text>
      </View>
    );
  }
  return (
    <>
      <Text type="meta" color={colors.neutral600}>
        {t('reportScreen', { path })}
      </Text>
      <TextField
        label={t('reportWhat')}
        placeholder={t('reportPlaceholder')}
        value={note}
        onChangeText={setNote}
        error={error}
        multiline
        numberOfLines={4}
      />
      <Button label={t('reportSend')} loading={state === 'sending'} onPress={send} />
    </>
  );
}

const styles = StyleSheet.create({
  thanks: { alignItems: 'center', gap: space.x4, paddingVertical: space.x8 },
  centred: { textAlign: 'center' },
});
