import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { ManualVehicleForm } from './ManualVehicleForm';
import { emptyManualEntry, keptManualEntry } from './manualVehicle';
import { PendingVehicle } from './PendingVehicle';
import { type Chosen, VehicleFields } from './VehicleFields';
import type { VehicleSelection } from './vehicleSelection';

interface Props {
  value: VehicleSelection | null;
  /** Null when the user discards a vehicle, or begins to type another. */
  onChange: (vehicle: VehicleSelection | null) => void;
  error?: string;
  /** The insured vehicle that the quote is for. */
  riskAssetId?: string;
  /** A vehicle being typed by hand, as JSON, for an owner that outlives the picker. Empty: there is none. */
  typed?: string;
  onTyped?: (typed: string) => void;
}

/** Names a vehicle: from the reference, or by hand when it is not listed. */
export function VehiclePicker({ value, onChange, error, riskAssetId, typed, onTyped }: Props) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(() => chosenIn(value));
  const [entry, setEntry] = useState(() => keptManualEntry(typed));
  const [byHand, setByHand] = useState(entry !== null);
  const [notice, setNotice] = useState('');

  const keep = (changed: typeof entry) => {
    setEntry(changed);
    onTyped?.(changed ? JSON.stringify(changed) : '');
  };

  if (byHand) {
    const start = { ...emptyManualEntry(), make: chosen.make?.name ?? '', year: value?.year ?? '' };
    return (
      <ManualVehicleForm
        entry={entry ?? start}
        onChange={(changed) => {
          // Whoever types another vehicle must not go on with the one before, nor with what was said about it.
          if (value) {
            setChosen({});
            onChange(null);
          }
          keep(changed);
        }}
        unused={Boolean(error)}
        riskAssetId={riskAssetId}
        onBack={() => {
          setByHand(false);
          onTyped?.('');
        }}
        onDone={(vehicle, sent) => {
          const name = `${vehicle.make} ${vehicle.model}`;
          setNotice(sent ? t('vehicleManualQueued', { name }) : t('vehicleManualNotSent'));
          setChosen(chosenIn(vehicle));
          setByHand(false);
          keep(null);
          onChange(vehicle);
        }}
      />
    );
  }

  const note = Boolean(notice) && (
    <Text type="meta" aria-live="polite" color={colors.neutral700}>
      {notice}
    </Text>
  );

  return (
    <View style={{ gap: space.x4 }}>
      {value?.manual ? (
        <PendingVehicle
          vehicle={value}
          error={error}
          note={note}
          onChange={() => {
            setChosen({});
            setNotice('');
            onChange(null);
          }}
        />
      ) : (
        <VehicleFields
          value={value}
          chosen={chosen}
          onChange={(vehicle, next) => {
            if (next.make?.code !== chosen.make?.code) setNotice('');
            setChosen(next);
            // The vehicle is listed after all.
            if (entry && vehicle.model_code) keep(null);
            onChange(vehicle);
          }}
          error={error}
          note={note}
          onMissing={() => {
            setByHand(true);
            if (entry) keep(entry);
          }}
        />
      )}
    </View>
  );
}

const chosenIn = (vehicle: VehicleSelection | null): Chosen =>
  vehicle?.make_code
    ? {
        make: { code: vehicle.make_code, name: vehicle.make },
        generation: vehicle.generation_code,
        variant: vehicle.variant_code,
      }
    : {};
