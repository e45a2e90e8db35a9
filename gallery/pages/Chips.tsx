/*
 * Shows chips in three roles: as an exclusive choice, as a switch of its own and as a plain
 * status. The exclusive row and the switch each keep their own state here, since the chips are
 * only told whether they are selected. Status chips take a fixed tone and no handler.
 */
import { useState } from 'react';
import type { StatusTone } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { Chip } from '@/ui/kit/Chip';
import { ChipRow } from '@/ui/kit/ChipRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { colors } from '@/ui/theme';
import { Sample, Samples } from '../Samples';

/**
 * Pairs each label with one tone, five different tones in all; the copy key doubles as the React
 * key.
 */
const statuses: [CopyKey, StatusTone][] = [
  ['policyStatus_LAPSED', 'neutral'],
  ['policyStatus_ACTIVE', 'success'],
  ['policyStatus_CANCELLATION_PENDING', 'warning'],
  ['claimStatus_CARRIER_REVIEW', 'info'],
  ['claimStatus_DECLINED', 'danger'],
];

const filters: CopyKey[] = ['policyStatus_ACTIVE', 'policyFilter_expired', 'policyStatus_SUSPENDED'];

export function Chips() {
  const { t } = useTranslation();
  // Holds a key instead of an index, and has to start with one from the filters list, or no tab
  // would be selected at first.
  const [filter, setFilter] = useState<CopyKey>('policyStatus_ACTIVE');
  const [optional, setOptional] = useState(true);
  // The counts are index * 6, so the tabs show 0, 6 and 12, and just the third, at index 2, gets
  // the danger colour.
  return (
    <Samples title="Chips">
      <Sample name="one of several, with counts">
        <ChipRow exclusive>
          {filters.map((key, index) => (
            <Chip
              key={key}
              role="tab"
              label={t(key)}
              count={index * 6}
              countTone={index === 2 ? colors.danger : undefined}
              selected={key === filter}
              onPress={() => setFilter(key)}
            />
          ))}
        </ChipRow>
      </Sample>
      <Sample name="each for itself">
        <ChipRow>
          <Chip label={t('cmpOptional')} selected={optional} onPress={() => setOptional(!optional)} />
          <Chip label={t('cmpPageSubtitle')} />
        </ChipRow>
      </Sample>
      <Sample name="status">
        <ChipRow>
          {statuses.map(([key, tone]) => (
            <StatusChip key={key} label={t(key)} tone={tone} />
          ))}
        </ChipRow>
      </Sample>
    </Samples>
  );
}
