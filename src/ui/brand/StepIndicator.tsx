import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '../kit/Icon';
import { Text } from '../Text';
import { colors, space, type } from '../theme';

interface Props {
  steps: readonly string[];
  /** Counted from 0. */
  current: number;
  captions?: readonly string[];
  labelStyle?: StyleProp<TextStyle>;
  /** The current step has failed. */
  failed?: boolean;
  /** In place of the current step's own name, for screen readers. */
  name?: string;
}

/** Larger words would break in the middle; the whole line is read out as one sentence. */
const LABEL_SCALE = 1.1;

export function StepIndicator({ steps, current, captions, labelStyle, failed = false, name }: Props) {
  const { t } = useTranslation();
  const label = t('stepOf', { current: current + 1, total: steps.length, label: steps[current] ?? '' });
  return (
    <View accessible role="progressbar" aria-label={name ?? label} style={styles.row}>
      {steps.map((step, index) => {
        const done = index < current;
        const now = index === current;
        const broken = now && failed;
        const caption = captions?.[index];
        return (
          <View key={index} style={styles.step}>
            <View style={styles.line}>
              <Connector blue={done || now} hidden={index === 0} />
              <View style={[styles.dot, (done || now) && styles.reached, broken && styles.broken]}>
                {done || broken ? (
                  <Icon name={broken ? 'x' : 'check'} size={14} strokeWidth={3} color={colors.white} />
                ) : (
                  <Text
                    type="label"
                    maxFontSizeMultiplier={1.2}
                    color={now ? colors.white : colors.neutral500}
                  >
                    {index + 1}
                  </Text>
                )}
              </View>
              <Connector blue={done} hidden={index === steps.length - 1} />
            </View>
            <Text
              type="caption"
              numberOfLines={2}
              maxFontSizeMultiplier={LABEL_SCALE}
              color={
                broken ? colors.dangerText : now ? colors.blue600 : done ? colors.navy950 : colors.neutral500
              }
              style={[styles.text, labelStyle]}
            >
              {step}
            </Text>
            {Boolean(caption) && (
              <Text
                type="caption"
                maxFontSizeMultiplier={LABEL_SCALE}
                color={colors.neutral500}
                style={[styles.text, styles.caption]}
              >
                {caption}
              </Text>
            )}
          </View>
        );
      })}
    </View>
  );
}

function Connector({ blue, hidden }: { blue: boolean; hidden: boolean }) {
  return <View style={[styles.connector, blue && styles.blue, hidden && styles.hidden]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  step: { flex: 1, alignItems: 'center', gap: space.x1 },
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  connector: { flex: 1, height: 2, backgroundColor: colors.neutral200 },
  blue: { backgroundColor: colors.blue600 },
  hidden: { opacity: 0 },
  dot: {
    width: 34,
    height: 34,
    borderRadius: 17,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.neutral300,
    backgroundColor: colors.white,
  },
  reached: { borderColor: colors.blue600, backgroundColor: colors.blue600 },
  broken: { borderColor: colors.danger, backgroundColor: colors.danger },
  text: { textAlign: 'center' },
  caption: { fontFamily: type.body.fontFamily },
});
