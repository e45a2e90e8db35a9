import { plainItems } from '@/platform/plainItems';

const AUTOFILL = 'velmora.location.autofill';
const OPT_OUT = 'velmora.location.optout.';

const read = (key: string) => plainItems.get(key).catch(() => null);

/** Whether forms may use the phone's position: on the whole, and form by form. No operation fails. */
export const LocationPrefs = {
  enabled: async () => (await read(AUTOFILL)) !== '0',
  setEnabled: (enabled: boolean) => plainItems.set(AUTOFILL, enabled ? '1' : '0').catch(() => {}),
  formOptedOut: async (form: string) => (await read(OPT_OUT + form)) === '1',
  setFormOptedOut: (form: string, out: boolean) =>
    (out ? plainItems.set(OPT_OUT + form, '1') : plainItems.remove(OPT_OUT + form)).catch(() => {}),
};
