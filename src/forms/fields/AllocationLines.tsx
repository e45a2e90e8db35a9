/*
 * Shows one line for each total that allocationTotals returns, in the success colour once
 * isShareTotal accepts the sum and in the danger colour until then. The sums are worked out again
 * on each render, so the lines follow the items without state of their own.
 */
import type { Allocation } from '@/forms/contractField';
import type { FieldItem } from '@/forms/formValues';
import { allocationTotals, isShareTotal } from '@/forms/repeater';
import { useTranslation } from '@/i18n/useTranslation';
import { fieldStyles } from '@/ui/kit/field';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** What the shares add up to while they are typed. */
export function AllocationLines({
  allocation,
  items,
}: {
  allocation: Allocation;
  items: readonly FieldItem[];
}) {
  const { t } = useTranslation();
  // The group is the React key, so it must differ from line to line.
  return [...allocationTotals(allocation, items)].map(([group, sum]) => (
    <Text
      key={group}
      style={[
        fieldStyles.hint,
        { color: isShareTotal(allocation, sum) ? colors.successText : colors.dangerText },
      ]}
    >
      {t('mdAllocationTotal', {
        group: allocation.group_by ? ` (${group.toLowerCase()})` : '',
        sum,
        total: allocation.total,
      })}
    </Text>
  ));
}
