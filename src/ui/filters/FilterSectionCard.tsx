/*
 * Shows one filter section as a card of option chips, and for a custom period the date fields
 * below them. It keeps no state: the selection comes in as a list of values, and a press or a new
 * date hands a complete new list to onChange. A custom period stands in that list as one string
 * with both dates, not as the option's value "custom", so the code translates between the two.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../kit/Card';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { CustomPeriodFields } from './CustomPeriodFields';
import type { FilterSection } from './filterTypes';
import { OptionChip } from './OptionChip';
import { CUSTOM_PERIOD, customPeriod } from './periods';

interface Props {
  section: FilterSection;
  selected: readonly string[];
  onChange: (selected: readonly string[]) => void;
}

function pressed({ kind, single }: FilterSection, selected: readonly string[], value: string) {
  // Begins with two empty dates, so pressing the chip again also clears dates already entered.
  if (kind === 'period' && value === 'custom') return [customPeriod('', '')];
  // Replaces the selection; pressing the chosen option leaves it chosen.
  if (single) return [value];
  return selected.includes(value) ? selected.filter((other) => other !== value) : [...selected, value];
}

export function FilterSectionCard({ section, selected, onChange }: Props) {
  const { title, subtitle, single, options } = section;
  // The first value is enough, since choosing a custom period or editing its dates leaves a list
  // of one.
  const custom = selected[0]?.startsWith(CUSTOM_PERIOD) ? selected[0] : undefined;
  // An option may itself be a period with fixed dates. When its value is the chosen one, that chip
  // is marked and the custom chip is not.
  const isChosen = (value: string) =>
    selected.includes(value) ||
    (value === 'custom' && custom !== undefined && !options.some((option) => option.value === custom));

  return (
    <Card>
      <View style={styles.heading}>
        <Text type="cardTitle" role="heading" aria-level={2}>
          {title}
        </Text>
        {subtitle && (
          <Text type="meta" color={colors.neutral600}>
            {subtitle}
          </Text>
        )}
      </View>
      <View role={single ? 'radiogroup' : 'group'} aria-label={title} style={styles.options}>
        {options.map((option) => (
          <OptionChip
            key={option.value}
            option={option}
            single={single}
            chosen={isChosen(option.value)}
            onPress={() => onChange(pressed(section, selected, option.value))}
          />
        ))}
      </View>
      {section.kind === 'period' && custom !== undefined && (
        <CustomPeriodFields value={custom} onChange={(value) => onChange([value])} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { gap: space.x1 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
});
