/*
 * Shows the current period as a pill that opens a sheet of presets. The period itself belongs to
 * the parent: a pick goes out through onPick and comes back as a prop, and only whether the sheet
 * is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { OptionSheet } from '@/forms/fields/OptionSheet';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { PERIOD_PRESETS } from '@/ui/filters/periods';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, radius, space } from '@/ui/theme';
import { periodLabel } from './wallet';

interface Props {
  /**
   * May be a value outside PERIOD_PRESETS: the button still asks periodLabel for its text, but no
   * option in the sheet has that value.
   */
  period: string;
  onPick: (period: string) => void;
}

/** The period whose earnings are shown. Ranges of one's own are chosen among the filters. */
export function PeriodButton({ period, onPick }: Props) {
  const { t, td, language } = useTranslation();
  const [open, setOpen] = useState(false);
  // The sheet's options get their texts from the same function, so a preset reads alike on the
  // button and in the list.
  const label = periodLabel(td, period);
  return (
    <>
      <Press
        label={`${t('ernPeriod')}${colon(language)}${label}`}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Text color={agentColors.navy} style={styles.label}>
          {label}
        </Text>
        <Icon name="chevron-down" size={agentIcon.small} color={agentColors.navy} />
      </Press>
      <OptionSheet
        visible={open}
        title={t('ernPeriod')}
        options={PERIOD_PRESETS.map((value) => ({ value, label: periodLabel(td, value) }))}
        value={period}
        onPick={(value) => {
          // The sheet is closed here and not by the parent, so picking the period that is already
          // set closes it too.
          setOpen(false);
          onPick(value);
        }}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x1,
    minHeight: agentLayout.touchTarget,
    paddingHorizontal: agentLayout.cardPadding,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: agentColors.borderStrong,
    borderRadius: radius.pill,
    backgroundColor: agentColors.surface,
  },
  label: { ...agentType.caption, flexShrink: 1 },
});
