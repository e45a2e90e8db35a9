/*
 * Shows the fields that open a sheet, from a short list to 800 entries, along with their empty,
 * failed, loading and disabled states. The options are generated once outside the component, so
 * they stay the same arrays between renders. The chosen values live in the component, while
 * samples that only show a state get an empty handler.
 */
import { useState } from 'react';
import { DateTimeField } from '@/forms/fields/DateTimeField';
import { MasterSelectField } from '@/forms/fields/MasterSelectField';
import { MasterValuesField } from '@/forms/fields/MasterValuesField';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { Chip } from '@/ui/kit/Chip';
import { Sample, Samples } from '../Samples';

/**
 * The length of this list is the 8 in the first sample's name, and "Akwa" has to stay in it
 * because the disabled field selects it.
 */
const LINES = ['Bonapriso', 'Akwa', 'Deïdo', 'Bonabéri', 'Makepe', 'Logpom', 'Ndokoti', 'Bépanda'];
const short = LINES.map((label) => ({ value: label, label, subtitle: 'Douala' }));
/**
 * Names repeat in turn with a running number: index 0 gives "Bonapriso 1", index 8 "Bonapriso 9"
 * and index 799 "Bépanda 800". The value is the index as text, so it stays unique.
 */
const long = Array.from({ length: 800 }, (_, index) => ({
  value: String(index),
  label: `${LINES[index % LINES.length]} ${index + 1}`,
}));
/**
 * The same 800 entries in the shape of master values, with the code equal to the option's value.
 */
const streets = long.map(({ value, label }) => ({ code: value, label: { en: label, fr: label } }));

/** Fields that open a sheet, in their states. */
export function Lists() {
  const { t } = useTranslation();
  const [quarter, setQuarter] = useState<string>();
  // Shared by both long lists; since codes and values agree, a street picked in one is also
  // selected in the other.
  const [street, setStreet] = useState<string>();
  // The function form reads the clock once, on the first render, instead of on each one.
  const [moment, setMoment] = useState(() => Date.now());
  const label = t('city');
  // The forgiving search gets a finished load result, so its values do not have to be fetched
  // first.
  return (
    <Samples title="Lists">
      <Sample name="8 options, no search">
        <SelectField
          label={label}
          value={quarter}
          options={short}
          onChange={setQuarter}
          hint={t('mdSearch')}
        />
      </Sample>
      <Sample name="800 options, with a header">
        <SelectField
          label="Street"
          value={street}
          options={long}
          onChange={setStreet}
          sheetHeader={<Chip label="Douala" selected />}
        />
      </Sample>
      <Sample name="800 values with forgiving search">
        <MasterValuesField
          load={{ data: { values: streets }, loading: false, error: undefined, reload: async () => {} }}
          label="Corner"
          domain="gallery"
          list="streets"
          value={street}
          onChange={setStreet}
          required
          otherAllowed
          suggest={false}
        />
      </Sample>
      <Sample name="without options">
        <SelectField label="Empty" options={[]} onChange={() => {}} />
      </Sample>
      <Sample name="with an error">
        <SelectField label={label} options={short} onChange={() => {}} error={t('dateIncomplete')} />
      </Sample>
      <Sample name="loading">
        <SelectField label={label} options={short} onChange={() => {}} loading />
      </Sample>
      <Sample name="disabled">
        <SelectField label={label} value="Akwa" options={short} onChange={() => {}} disabled />
      </Sample>
      <Sample name="a list that cannot be loaded">
        <MasterSelectField label="Unreachable" domain="nowhere" list="nothing" onChange={() => {}} />
      </Sample>
      <Sample name="a moment that may lie ahead">
        <DateTimeField label="Appointment" value={moment} onChange={setMoment} maxNow={false} />
      </Sample>
    </Samples>
  );
}
