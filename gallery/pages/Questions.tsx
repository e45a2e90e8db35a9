/*
 * Draws a form from a list of field descriptions that parseFields reads once, when the module
 * loads. The answers live in one map by field key; each question gets its own answer, the whole
 * map and its own error, and reports changes back into the map. A change also merges in what
 * clearedDependents returns for the changed key. Errors are worked out while rendering and stay
 * empty until the button has been pressed.
 */
import { useState } from 'react';
import { clearedDependents } from '@/forms/clearedDependents';
import { parseFields } from '@/forms/contractField';
import { ContractField } from '@/forms/fields/ContractField';
import type { FormValues } from '@/forms/formValues';
import { validateStep } from '@/forms/validateStep';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Samples } from '../Samples';

/**
 * Spread into a description, this adds where its choices come from. from('geography', 'city',
 * 'department') yields a source with domain 'geography', list 'city' and parent 'department'. The
 * parent has to be the exact key of another question: city names department, and department names
 * region. Left out, as for region itself, it is undefined.
 */
const from = (domain: string, list: string, parent?: string) => ({ source: { domain, list, parent } });

/** One question of each kind, as the server would ask them. */
const fields = parseFields([
  {
    key: 'cover',
    type: 'select',
    label: 'Cover',
    label_fr: 'Garantie',
    required: true,
    help: 'You can change it later.',
    options: [
      { value: 'TPL', label: 'Third party' },
      { value: 'FIRE', label: 'Third party, fire and theft' },
      { value: 'FULL', label: 'Comprehensive' },
    ],
  },
  {
    key: 'usage',
    type: 'select',
    label: 'How is the vehicle used?',
    label_fr: 'Comment le véhicule est-il utilisé ?',
    required: true,
    options: ['PRIVATE', 'TAXI', 'DELIVERY', 'COURIER', 'SCHOOL_TRANSPORT'],
  },
  {
    key: 'region',
    type: 'select_master',
    label: 'Region',
    label_fr: 'Région',
    ...from('geography', 'cameroon_region'),
  },
  {
    key: 'department',
    type: 'select_master',
    label: 'Department',
    label_fr: 'Département',
    ...from('geography', 'cameroon_department', 'region'),
  },
  {
    key: 'city',
    type: 'select_master',
    label: 'Town',
    label_fr: 'Ville',
    required: true,
    ...from('geography', 'city', 'department'),
  },
  {
    key: 'occupations',
    type: 'multi_select_master',
    label: 'Occupations',
    label_fr: 'Professions',
    required: true,
    ...from('occupations', 'occupation'),
  },
  {
    key: 'policy',
    type: 'select',
    label: 'Policy',
    label_fr: 'Contrat',
    endpoint: '/api/v1/policies',
  },
  {
    key: 'date_of_birth',
    type: 'date',
    label: 'Date of birth',
    label_fr: 'Date de naissance',
    required: true,
    max: 'today',
  },
  {
    key: 'incident_at',
    type: 'date',
    label: 'When did it happen?',
    label_fr: 'Quand est-ce arrivé ?',
    required: true,
    with_time: true,
    max: 'now',
  },
  {
    key: 'injured',
    type: 'boolean',
    label: 'Was anyone hurt?',
    label_fr: 'Y a-t-il des blessés ?',
    required: true,
  },
  {
    key: 'seats',
    type: 'number',
    label: 'Number of seats',
    label_fr: 'Nombre de places',
    required: true,
    min: 1,
    max: 80,
  },
  {
    key: 'value',
    type: 'money',
    label: 'Value of the vehicle',
    label_fr: 'Valeur du véhicule',
    min: 500_000,
  },
  {
    key: 'plate',
    type: 'text',
    label: 'Registration number',
    label_fr: "Numéro d'immatriculation",
    required: true,
    placeholder: 'LT 000 AA',
  },
  {
    key: 'story',
    type: 'text',
    label: 'What happened?',
    label_fr: "Que s'est-il passé ?",
    multiline: true,
    max_length: 200,
    free_text: { reason: 'NOTE' },
  },
  { key: 'photo', type: 'file', label: 'Photo of the damage', label_fr: 'Photo des dégâts' },
  {
    key: 'beneficiaries',
    type: 'repeater',
    label: 'Beneficiary',
    label_fr: 'Bénéficiaire',
    required: true,
    max_items: 3,
    allocation: { field: 'share_percent', total: 100 },
    item_fields: [
      {
        key: 'name',
        type: 'text',
        label: 'Full name',
        label_fr: 'Nom complet',
        required: true,
        free_text: { reason: 'PERSON_NAME' },
      },
      {
        key: 'relationship',
        type: 'select_master',
        label: 'Relationship',
        label_fr: 'Lien de parenté',
        required: true,
        ...from('persons', 'relationship'),
      },
      { key: 'born', type: 'date', label: 'Date of birth', label_fr: 'Date de naissance' },
      {
        key: 'share_percent',
        type: 'number',
        label: 'Share (%)',
        label_fr: 'Part (%)',
        required: true,
        min: 1,
        max: 100,
      },
    ],
  },
]);

/**
 * Draws the questions in the order of the list and without a visibility filter. The answers live
 * in this component, so they are gone once it unmounts.
 */
export function Questions() {
  const { t, language } = useTranslation();
  // Starts empty, so an unanswered question receives undefined as its value. Answers go through
  // set, which takes a string, so numbers, several occupations or the repeater's items have to
  // arrive as text.
  const [values, setValues] = useState<FormValues>({});
  // Nothing sets this back to false: after the first press the errors follow each further change
  // of an answer.
  const [checked, setChecked] = useState(false);
  // Derived instead of stored, so an error disappears in the same render in which its answer
  // becomes valid. The list is wrapped in an object because validateStep takes a step. Before the
  // first press the empty object makes each lookup by key undefined.
  const errors = checked ? validateStep({ fields }, values, language) : {};
  // The function form builds on the latest answers, not on those of the last render, so two writes
  // in one event both survive. Questions also receive it as setAny, to write under a key other
  // than their own; that path does not go through clearedDependents.
  const set = (key: string, value: string) => setValues((held) => ({ ...held, [key]: value }));

  return (
    <Samples title="Questions">
      {fields.map((field) => (
        <ContractField
          key={field.key}
          field={field}
          value={values[field.key]}
          values={values}
          error={errors[field.key]}
          onChange={(value) => {
            // The new answer goes in first. For region, the map then already holds the new region
            // when the next line merges in the answers that depend on it.
            set(field.key, value);
            // Spreading the result last lets it replace older answers under the same keys. Because
            // this update is also a function, it receives the map with the answer just set;
            // spreading the rendered values here would drop that answer again.
            setValues((held) => ({ ...held, ...clearedDependents(fields, field.key) }));
          }}
          setAny={set}
          screen="gallery"
        />
      ))}
      <Button label={t('continue')} onPress={() => setChecked(true)} />
    </Samples>
  );
}
