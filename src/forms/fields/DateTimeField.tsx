/*
 * Lets a moment be set by buttons that shift it, without typing. The component keeps no state:
 * `value` comes in as milliseconds, each chip or step adds a signed amount to it in `move`, and
 * the sum goes out through `onChange` to return as the next `value`. What is shown is worked out
 * from `value` at each render, so day, hour and minute cannot drift apart. Carrying over is plain
 * addition: five minutes after 23:55 is 00:00 on the next day.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { timeNow } from '@/core/serverTime';
import { cameroonDay, toCameroonIso } from '@/forms/cameroonTime';
import { dateInWords } from '@/i18n/format';
import { DEFAULT_TIMEZONE } from '@/i18n/timezone';
import { useTranslation } from '@/i18n/useTranslation';
import { Chip } from '@/ui/kit/Chip';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles } from '@/ui/kit/field';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

interface Props {
  label: string;
  /** Milliseconds. */
  value: number;
  /**
   * Gets the new moment itself, not the amount it was shifted by.
   */
  onChange: (value: number) => void;
  /** False for times that may lie ahead. */
  maxNow?: boolean;
  /** Only a proposal so far: it is drawn as one, and counts once a button has been pressed. */
  proposed?: boolean;
  /** For a moment that may be left out. */
  onEmpty?: () => void;
  error?: string;
}

/** A moment in Cameroon's time, whatever zone the phone is set to. */
export function DateTimeField({
  label,
  value,
  onChange,
  maxNow = true,
  proposed = false,
  onEmpty,
  error,
}: Props) {
  // The compiler would keep an old time for as long as nothing else changes.
  'use no memo';
  const { t, language } = useTranslation();
  const now = timeNow();
  const today = cameroonDay(now);
  // A day number, like `today`, so subtracting the two counts whole days even across the end of a
  // month or year.
  const day = cameroonDay(value);
  // Cuts the HH:MM out of YYYY-MM-DDTHH:MM, for example '14:35', which then splits into '14' and
  // '35'. Both stay strings and keep their leading zeros.
  const time = toCameroonIso(value).slice(11, 16);
  const [hour, minute] = time.split(':');
  const ink = proposed ? colors.neutral500 : colors.navy950;

  // The clock is read again at the press, because `now` dates from the last render. The cap
  // matters for the chips, which are not disabled: at 14:30, going from yesterday 18:00 to today
  // would give 18:00, and is cut to 14:30.
  const move = (by: number) => onChange(maxNow ? Math.min(value + by, timeNow()) : value + by);
  // Each step is checked by itself: with the value at 14:00 and the clock at 14:30, the hour
  // forward is disabled while five minutes forward still works.
  const step = (by: number, icon: IconName, name: string) => (
    <StepButton icon={icon} label={name} disabled={maxNow && value + by > now} onPress={() => move(by)} />
  );
  // Shifting by whole days keeps the time of day, as Cameroon has no daylight saving time. On a
  // proposal for the same day the shift is 0, so the press reports the proposed moment unchanged
  // and thereby makes it the answer.
  const chip = (name: string, wanted: number) => (
    <Chip
      role="radio"
      label={name}
      selected={day === wanted && !proposed}
      onPress={() => move((wanted - day) * DAY)}
    />
  );

  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{label}</Text>
      <View role="radiogroup" aria-label={label} style={styles.chips}>
        {chip(t('today'), today)}
        {maxNow ? chip(t('yesterday'), today - 1) : chip(t('fuTomorrow'), today + 1)}
        {onEmpty && <Chip role="radio" label={t('dateNone')} selected={proposed} onPress={onEmpty} />}
      </View>

      <Text style={fieldStyles.hint}>{t('dateLabel')}</Text>
      <View style={styles.row}>
        {step(-DAY, 'chevron-left', t('previousDay'))}
        <Text aria-live="polite" color={ink} style={styles.date}>
          {longDate(value, language)}
        </Text>
        {step(DAY, 'chevron-right', t('nextDay'))}
      </View>

      <Text style={fieldStyles.hint}>{t('timeLabel')}</Text>
      <View style={styles.row}>
        {step(-HOUR, 'minus', `${t('earlier')} ${t('hourUnit')}`)}
        <Text type="bodyLarge" aria-label={time} color={ink}>
          {hour}
        </Text>
        {step(HOUR, 'plus', `${t('later')} ${t('hourUnit')}`)}
        <Text type="bodyLarge" color={ink}>
          :
        </Text>
        {step(-5 * MINUTE, 'minus', `${t('earlier')} ${t('minutesUnit')}`)}
        <Text type="bodyLarge" color={ink}>
          {minute}
        </Text>
        {step(5 * MINUTE, 'plus', `${t('later')} ${t('minutesUnit')}`)}
      </View>
      <FieldNote error={error} />
    </View>
  );
}

interface StepProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Only the icon is drawn, so `label` is what a screen reader has to go by.
 */
function StepButton({ icon, label, disabled, onPress }: StepProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [
        styles.step,
        pressed && fieldStyles.controlPressed,
        disabled && styles.disabled,
      ]}
    >
      <Icon name={icon} />
    </Pressable>
  );
}

/**
 * The zone is given explicitly, since the phone's own could put a moment near midnight on another
 * day.
 */
const longDate = (instant: number, language: string) =>
  dateInWords(instant, language, {
    timeZone: DEFAULT_TIMEZONE,
    weekday: 'long',
    day: 'numeric',
    month: 'long',
    year: 'numeric',
  });

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x1 },
  date: { flex: 1, textAlign: 'center' },
  step: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: radius.control,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  disabled: { opacity: 0.4 },
});
