/*
 * Registers a new asset through one of two forms, chosen by the type: a vehicle goes through a
 * picker and detail fields, while other types need just a name and a reference. The screen holds
 * the type and the typed texts, and each form reports its edits upwards through a callback. What
 * belongs to vehicles alone stays inside the vehicle form. Both forms end in the same save button
 * component, which gets a save call and a function that turns the new id into the next route.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { AssetsApi } from '@/core/api/assets';
import { RiskAssetTypesApi } from '@/core/api/catalogue';
import { SaveAsset } from '@/features/account/assets/SaveAsset';
import { VehicleDetailFields } from '@/features/account/assets/VehicleDetailFields';
import {
  isSameVehicle,
  registrationOf,
  type VehicleDetails,
  vehicleToSave,
} from '@/features/account/assets/vehicleAsset';
import { SelectField } from '@/forms/fields/SelectField';
import { VehiclePicker } from '@/forms/vehicle/VehiclePicker';
import type { VehicleSelection } from '@/forms/vehicle/vehicleSelection';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

const VEHICLE = 'VEHICLE';

/** Both forms share these texts: another type keeps what was typed. */
interface Typed {
  /**
   * Nickname of a vehicle, or display name of another type.
   */
  readonly name: string;
  /**
   * Registration of a vehicle, or external reference of another type.
   */
  readonly reference: string;
}

interface FormProps {
  typed: Typed;
  onType: (typed: Typed) => void;
}

export default function NewAsset() {
  const { t, td } = useTranslation();
  const { type: asked } = useLocalSearchParams<{ type?: string }>();
  // The route parameter counts on the first render only; later changes come from the select field.
  // Upper-casing lets a link with ?type=vehicle match the code VEHICLE, and a missing or empty
  // parameter gives VEHICLE too.
  const [type, setType] = useState(() => String(asked || VEHICLE).toUpperCase());
  const [typed, setTyped] = useState<Typed>({ name: '', reference: '' });
  const types = useLoad(RiskAssetTypesApi.list);

  const isVehicle = type === VEHICLE;
  // While the types are loading, absent or an empty list, vehicle is the one option. With a single
  // option and the vehicle type chosen, the select field below is hidden, as there is nothing to
  // choose.
  const options = types.data?.length
    ? types.data.map(({ code, label }) => ({ value: code, label: td(`assetType_${code}`, label || code) }))
    : [{ value: VEHICLE, label: t('assetVehicle') }];
  // Going from vehicle to another type swaps the component, so React drops the picked vehicle and
  // its details; the typed texts survive because their state lives here. Between two other types
  // the same form stays mounted.
  const Form = isVehicle ? VehicleForm : ObjectForm;

  return (
    <Screen>
      <BrandHeader
        title={t(isVehicle ? 'vehicleAddTitle' : 'assetAddTitle')}
        subtitle={t(isVehicle ? 'vehicleAddSubtitle' : 'assetAddSubtitle')}
        right={null}
      />
      {(!isVehicle || options.length > 1) && (
        <Card>
          <SelectField label={t('assetTypeLabel')} value={type} options={options} onChange={setType} />
        </Card>
      )}
      <Form type={type} typed={typed} onType={setTyped} />
    </Screen>
  );
}

function VehicleForm({ typed, onType }: FormProps) {
  const { t } = useTranslation();
  const [vehicle, setVehicle] = useState<VehicleSelection | null>(null);
  const [details, setDetails] = useState<VehicleDetails>({});
  const [halfTyped, setHalfTyped] = useState('');
  const { name, reference: registration } = typed;
  // A make without a model is not enough: the detail fields stay hidden and saving stays disabled
  // until a model is there.
  const isChosen = Boolean(vehicle?.model);

  // Details describe one particular vehicle, so a different pick clears them, while picking the
  // same one again keeps them. The comparison needs the previous vehicle, still held in state at
  // this point.
  const choose = (picked: VehicleSelection | null) => {
    if (!isSameVehicle(vehicle, picked)) setDetails({});
    setVehicle(picked);
  };
  // The blank make and model only satisfy the type, since the button is disabled while no vehicle
  // is picked. The translated default nickname is passed along with the typed name.
  const save = () =>
    AssetsApi.createVehicle(
      vehicleToSave(
        { vehicle: vehicle ?? { make: '', model: '' }, details, nickname: name, registration },
        t('vehicleDefaultNickname'),
      ),
    );

  return (
    <>
      <Card>
        <VehiclePicker value={vehicle} onChange={choose} onTyped={setHalfTyped} />
      </Card>
      {vehicle && isChosen && (
        <VehicleDetailFields vehicle={vehicle} details={details} onChange={setDetails} />
      )}
      <Card>
        <TextField
          label={t('vehicleNickname')}
          placeholder={t('vehicleDefaultNickname')}
          value={name}
          onChangeText={(text) => onType({ ...typed, name: text })}
        />
        <TextField
          label={t('vehicleRegistration')}
          placeholder="LT 000 AA"
          autoCapitalize="characters"
          value={registration || vehicle?.registration_number || ''}
          onChangeText={(text) => onType({ ...typed, reference: text })}
        />
        {!isChosen && (
          <Text type="meta" color={colors.neutral600}>
            {t(halfTyped ? 'vehicleUseFirst' : 'vehicleChooseMakeFirst')}
          </Text>
        )}
        <SaveAsset
          label={t('vehicleSaveAndScan')}
          disabled={!vehicle || !isChosen || !registrationOf({ vehicle, registration })}
          save={save}
          next={(id) => ({ pathname: '/assets/[id]/scan', params: { id } })}
        />
      </Card>
    </>
  );
}

function ObjectForm({ type, typed, onType }: FormProps & { type: string }) {
  const { t } = useTranslation();
  // Trimmed before the check, so a name of spaces alone keeps the button disabled.
  const display_name = typed.name.trim();
  return (
    <Card>
      <TextField
        label={t('assetDisplayName')}
        value={typed.name}
        onChangeText={(name) => onType({ ...typed, name })}
      />
      <TextField
        label={t('assetReference')}
        value={typed.reference}
        onChangeText={(reference) => onType({ ...typed, reference })}
      />
      <SaveAsset
        label={t('assetSave')}
        disabled={display_name === ''}
        save={() =>
          AssetsApi.createObject({ type, display_name, external_reference: typed.reference.trim() })
        }
        next={(id) => ({ pathname: '/assets/[id]', params: { id } })}
      />
    </Card>
  );
}
