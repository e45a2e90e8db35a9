import { OfflineVault } from '@/core/offlineQueue';
import { json, testServer } from '@/core/testServer';
import { IncidentDraft } from './incidentDraft';
import { saveIncident } from './saveIncident';

const server = testServer();
const INCIDENT = {
  incident_type: 'FIRE',
  towing_required: true,
  reported_by: 'kept',
  declaration_confirmed: false,
};
const { declaration_confirmed, ...FACTS } = INCIDENT;

test('without a connection the record waits on the phone, until a newer one has arrived', async () => {
  server.answer = () => Promise.reject(new TypeError('offline'));
  await expect(saveIncident('c1', INCIDENT)).resolves.toBe(false);
  await expect(IncidentDraft.find('c1')).resolves.toEqual(FACTS);
  await expect(IncidentDraft.find('c2')).resolves.toBeNull();

  server.answer = () => json({});
  await expect(saveIncident('c1', { ...INCIDENT, incident_type: 'THEFT' })).resolves.toBe(true);
  expect(server.sent.at(-1)?.body).toEqual({ ...FACTS, incident_type: 'THEFT' });
  await expect(OfflineVault.list()).resolves.toEqual([]);
});

test('a server that refuses is no missing connection', async () => {
  server.answer = () => json({}, 409);
  await expect(saveIncident('c1', INCIDENT)).rejects.toMatchObject({ status: 409 });
  await expect(OfflineVault.list()).resolves.toEqual([]);
});
