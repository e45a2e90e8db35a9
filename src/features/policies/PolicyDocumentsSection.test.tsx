/*
 * Renders the documents section against a test server whose answers each test sets. One test
 * follows the policy pack through a refused link, a retry and a link that opens; the other checks
 * that opened history survives a change of group.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { PolicyDocumentsSection } from './PolicyDocumentsSection';

const server = testServer();

test('the pack opens only from a web link, and its failure leaves the documents', async () => {
  const documents = [{ id: '1', title: 'Schedule', is_current: true }];
  // The section tests pack_download_url just for being there, so any non-empty text brings up the
  // button. The link that is opened comes from the /pack answer.
  const set = { groups: [{ group: 'POLICY_PACK', documents }], pack_download_url: 'there is one' };
  let url = 'javascript:alert(1)';
  // The answer reads url at the time of the request, so assigning it later changes what the next
  // press receives.
  server.answer = ({ address }) => json(address.endsWith('/pack') ? { url } : set);
  render(<PolicyDocumentsSection policyId="p" />);

  fireEvent.press(await screen.findByText('Download policy pack'));
  expect(await screen.findByText(/^Documents could not be loaded/)).toBeTruthy();
  expect(screen.getByText('Schedule')).toBeTruthy();
  // It has no file: nothing offers to open one.
  expect(screen.getByText(/^This document has no downloadable file/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: /Schedule/ })).toBeNull();
  // The phone double records its steps as text; no entry beginning with "links" means the refused
  // address was not handed on.
  expect(memoryPhone.steps.filter((step) => step.startsWith('links'))).toEqual([]);

  url = 'https://files.velmora.test/pack.zip';
  // Retry clears the notice and loads the list again. It doesn't fetch the pack, hence the second
  // press.
  fireEvent.press(screen.getByText('Retry'));
  fireEvent.press(await screen.findByText('Download policy pack'));
  await screen.findByText('Download policy pack');
  expect(memoryPhone.steps).toContain(`links.openLink ${url}`);
});

test('earlier versions stay in sight while the groups change', async () => {
  // These groups carry history and no current list, so the cards come from the history part.
  const groupWith = (group: string, title: string) => ({ group, history: [{ id: title, title }] });
  server.answer = () =>
    json({ groups: [groupWith('POLICY_PACK', 'Schedule 1'), groupWith('CERTIFICATES', 'Card 1')] });
  render(<PolicyDocumentsSection policyId="p" />);
  // The history is opened once, under the first group, and not again after the switch.
  fireEvent.press(await screen.findByText(/^Show .*1/));
  expect(screen.getByText('Schedule 1')).toBeTruthy();
  fireEvent.press(screen.getByText('Certificates'));
  expect(screen.getByText('Card 1')).toBeTruthy();
});
