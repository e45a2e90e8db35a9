import { usePathname, useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IssueReportApi } from '@/core/api/runtime';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Sheet } from '@/ui/kit/Sheet';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** The customer's tabs: elsewhere the button would lie over what people came for. */
const SHOWN_ON = ['/', '/explore', '/policies', '/claims', '/profile'];
/** Clear of the tabs. */
const ABOVE_EDGE = 110;
const MIN_NOTE = 3;
const THANKS_MS = 1400;

export function IssueReportButton() {
  // An ended session takes its screens away, but not this sheet, which belongs to none of them.
  return <ReportSheet key={useSession((state) => state.status)} />;
}

function ReportSheet() {
  const { t } = useTranslation();
  const path = usePathname() || '/';
  // The start has the home's path.
  const isInTabs = useSegments()[0] === '(customer)' && SHOWN_ON.includes(path);
  const { bottom } = useSafeAreaInsets();
  const [open, setOpen] = useState(false);
  if (!open && !isInTabs) return null;

  const close = () => setOpen(false);
  return (
    <>
      <Press
        label={t('reportOpen')}
        onPress={() => setOpen(true)}
        dark
        style={[styles.button, { bottom: ABOVE_EDGE + bottom }]}
      >
        <Icon name="flag" size={20} color={colors.white} />
      </Press>
      <Sheet visible={open} title={t('reportTitle')} onClose={close}>
        <Report path={path} onDone={close} />
      </Sheet>
    </>
  );
}

function Report({ path, onDone }: { path: string; onDone: () => void }) {
  const { t } = useTranslation();
  const [note, setNote] = useState('');
  const [state, setState] = useState<'writing' | 'sending' | 'sent'>('writing');
  const [error, setError] = useState('');

  const finish = useEffectEvent(onDone);
  useEffect(() => {
    if (state !== 'sent') return;
    const timer = setTimeout(() => finish(), THANKS_MS);
    return () => clearTimeout(timer);
  }, [state]);

  const send = async () => {
    const words = note.trim();
    if (words.length < MIN_NOTE) return setError(t('reportShort'));
    setError('');
    setState('sending');
    try {
      await IssueReportApi.report({ route: path, note: words });
      setState('sent');
    } catch {
      setError(t('reportFailed'));
      setState('writing');
    }
  };

  if (state === 'sent') {
    return (
      <View style={styles.thanks}>
        <TintedIcon icon="check" tint="green" size={56} round />
        <Text role="alert" aria-live="polite" style={styles.centred}>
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
  button: {
    position: 'absolute',
    right: space.x4,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.navy900,
    elevation: 4,
    overflow: 'hidden',
  },
  thanks: { alignItems: 'center', gap: space.x4, paddingVertical: space.x8 },
  centred: { textAlign: 'center' },
});
