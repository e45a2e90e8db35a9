import { OfflineVault } from '@/core/offlineQueue';
import { json, testServer } from '@/core/testServer';
import { TokenVault } from '@/core/vault';
import { IncidentDraft } from './incidentDraft';
import { saveIncident } from './saveIncident';

const server = testServer();
const INCIDENT = {
  incident_type: 'FIRE',
  towing_required: true,
  reported_by: 'kept',
  declaration_confirmed: false,
};
/**
 * The record as it is sent and kept: the declaration is taken out, everything else stays.
 */
const { declaration_confirmed, ...FACTS } = INCIDENT;

test('without a connection the record waits on the phone, until a newer one has arrived', async () => {
  // A rejected request, unlike an answer with an error status, is what counts as no connection.
  server.answer = () => Promise.reject(new TypeError('offline'));
  await expect(saveIncident('c1', INCIDENT)).resolves.toBe(false);
  await expect(IncidentDraft.find('c1')).resolves.toEqual(FACTS);
  await expect(IncidentDraft.find('c2')).resolves.toBeNull();

  server.answer = () => json({});
  await expect(saveIncident('c1', { ...INCIDENT, incident_type: 'THEFT' })).resolves.toBe(true);
  expect(server.sent.at(-1)?.body).toEqual({ ...FACTS, incident_type: 'THEFT' });
  // The successful save has dropped the older draft, so FIRE can't be sent later over THEFT.
  await expect(OfflineVault.list()).resolves.toEqual([]);
});

test('what waits belongs to the workspace in which it was written, and to nobody after a sign-out', async () => {
  // Changes the session while the request is under way and then loses the connection, so the draft
  // is written under other circumstances than the call began with.
  const lostAfter = (step: () => Promise<void>) => async () => {
    await step();
    throw new TypeError('offline');
  };
  await TokenVault.setTenant('market');
  server.answer = lostAfter(() => TokenVault.setTenant('agency'));
  await saveIncident('c1', INCIDENT);
  // The origin is read before the request, hence market and not agency.
  await expect(OfflineVault.list()).resolves.toMatchObject([{ tenant_id: 'market' }]);

  server.answer = lostAfter(TokenVault.clear);
  await expect(saveIncident('c2', INCIDENT)).rejects.toMatchObject({ code: 'SESSION_EXPIRED' });
  await expect(IncidentDraft.find('c2')).resolves.toBeNull();
});

test('a server that refuses is no missing connection', async () => {
  server.answer = () => json({}, 409);
  await expect(saveIncident('c1', INCIDENT)).rejects.toMatchObject({ status: 409 });
  await expect(OfflineVault.list()).resolves.toEqual([]);
});
