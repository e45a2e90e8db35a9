/*
 * Shows what the app reports about itself: sync states, age of data, notices and version, along
 * with the small controls for a choice, a consent and a switch. Two pieces of state make the
 * controls respond, and the consent is shared between the checkbox and the switches, so using one
 * moves the others.
 */
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { BuildStamp } from '@/runtime/BuildStamp';
import { FreshnessNote } from '@/runtime/FreshnessNote';
import { type SyncState, SyncStateChip } from '@/runtime/SyncStateChip';
import { ChipRow } from '@/ui/kit/ChipRow';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { ConsentCheckbox } from '@/ui/kit/ConsentCheckbox';
import { Notice } from '@/ui/kit/Notice';
import { Toggle } from '@/ui/kit/Toggle';
import { Sample, Samples } from '../Samples';

/**
 * The type rejects a misspelt state but does not notice a missing one, so a state added to
 * SyncState has to be added here by hand.
 */
const STATES: SyncState[] = ['SAVED_LOCALLY', 'WAITING', 'SYNCING', 'SYNCED', 'CONFLICT', 'FAILED'];
/**
 * Date.UTC counts months from 0, so this is in January. A fixed time gives both freshness notes
 * the same age; only their stale flag differs.
 */
const LOADED = Date.UTC(2027, 0, 4, 9, 30);

/** What the app says about itself, and what became of an action. */
export function Runtime() {
  const { t } = useTranslation();
  const [line, setLine] = useState('motor');
  // Starts as true, so the first switch is on and the second, its opposite, is off. Pressing the
  // second reports true, which is stored as false: it turns on while the first switch and the
  // checkbox turn off. The third is fixed as on.
  const [agreed, setAgreed] = useState(true);
  return (
    <Samples title="Runtime">
      <Sample name="how far an offline action has come">
        <ChipRow>
          {STATES.map((state) => (
            <SyncStateChip key={state} state={state} />
          ))}
        </ChipRow>
      </Sample>
      <Sample name="how old the data is">
        <FreshnessNote lastUpdatedAt={LOADED} stale={false} />
        <FreshnessNote lastUpdatedAt={LOADED} stale />
      </Sample>
      <Sample name="a short choice">
        <ChoiceChips
          label={t('filterStatus')}
          options={[
            { value: 'motor', label: t('catMotor') },
            { value: 'health', label: t('catHealth') },
            { value: 'travel', label: t('catTravel') },
          ]}
          value={line}
          onChange={setLine}
        />
      </Sample>
      <Sample name="a consent and what became of it">
        <ConsentCheckbox checked={agreed} onChange={setAgreed} label={t('secureDraftsBody')} />
        <Notice tone="ok" text={t('reportThanks')} />
        <Notice tone="error" text={t('errGeneric')} />
      </Sample>
      <Sample name="a switch, on, off and out of use">
        <Toggle label={t('secBiometricLogin')} on={agreed} onChange={setAgreed} />
        <Toggle label={t('secBiometricLogin')} on={!agreed} onChange={(on) => setAgreed(!on)} />
        <Toggle label={t('secBiometricLogin')} on disabled onChange={setAgreed} />
      </Sample>
      <Sample name="the version">
        <BuildStamp />
      </Sample>
    </Samples>
  );
}
