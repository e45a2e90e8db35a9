/*
 * Shows schema forms with different options, followed by the incident location fields, and prints
 * what the forms submit. All the forms share one send function, which rejects once and then
 * collects each payload, so both the failure and the success path can be seen.
 */
import { useState } from 'react';
import { IncidentCoordinates } from '@/forms/location/IncidentCoordinates';
import { LocationAutofillSetting } from '@/forms/location/LocationAutofillSetting';
import { SchemaForm } from '@/forms/SchemaForm';
import { useTranslation } from '@/i18n/useTranslation';
import { Sample, Samples } from '../Samples';
import { Sent } from '../Sent';

/**
 * Fills the field that the claim form hides, so the policy has a value although nobody can enter
 * it.
 */
const INCIDENT = { policy_id: 'policy-1' };

/** The server's forms with what stands around them. The first sending fails, as on a weak network. */
export function Forms() {
  const { t } = useTranslation();
  const [sent, setSent] = useState<object[]>([]);
  // Counted for the whole page, not for each form, so only the first sending among them all fails.
  const [tries, setTries] = useState(0);
  const [position, setPosition] = useState<{ latitude: number | null; longitude: number | null }>({
    latitude: null,
    longitude: null,
  });
  const send = async (payload: object) => {
    // Has to come before the throw, or the count would stay at 0 and no sending would ever
    // succeed.
    setTries(tries + 1);
    // This call still sees the old count: the first sees 0 and rejects, and after the next render
    // a retry sees 1 and is stored.
    if (tries === 0) throw new Error();
    setSent([...sent, payload]);
  };
  return (
    <Samples title="Server forms">
      <Sample name="customer_profile">
        <SchemaForm form="customer_profile" submitLabel={t('profileSaveForm')} onSubmit={send} />
      </Sample>
      <Sample name="claim_fnol, flat, with the policy hidden">
        <SchemaForm
          flat
          form="claim_fnol"
          initialValues={INCIDENT}
          hide={['policy_id']}
          submitLabel={t('continue')}
          submitIcon="arrow-right"
          onSubmit={send}
        />
      </Sample>
      <Sample name="kyc_identifier, emptied when sent">
        <SchemaForm
          resetOnSuccess
          form="kyc_identifier"
          submitLabel={t('kycSaveIdentifier')}
          onSubmit={send}
        />
      </Sample>
      <Sample name="a form that does not exist">
        <SchemaForm form="unknown" submitLabel={t('continue')} onSubmit={send} />
      </Sample>
      <Sample name="the place of an incident">
        <IncidentCoordinates {...position} onChange={setPosition} />
        <LocationAutofillSetting />
      </Sample>
      {sent.map((payload) => (
        <Sent key={JSON.stringify(payload)} facts={payload} />
      ))}
    </Samples>
  );
}
