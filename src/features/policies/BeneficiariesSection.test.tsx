/*
 * Drives the section through its rendered text and a test server: what shows for each answer, when
 * a change is barred and what a save sends. `server.answer` is set before each render because the
 * section loads as it mounts.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { BeneficiariesSection } from './BeneficiariesSection';

const server = testServer();
/**
 * Complete on its own, with the whole share, so each test alters only the field it is about.
 */
const jean = { id: '1', designation: 'PRIMARY', full_name: 'Jean', allocation_pct: 100, revocable: true };

test('a policy that pays nobody else shows nothing, not even a title', async () => {
  server.answer = () => json(null, 404);
  render(<BeneficiariesSection policyId="car" />);
  await waitFor(() => expect(screen.toJSON()).toBeNull());
});

test('one irrevocable designation locks them all', async () => {
  // A missing `revocable` counts as irrevocable, and it bars the change for Jean as well, who is
  // revocable himself.
  server.answer = () => json([jean, { ...jean, id: '2', full_name: 'Bank', revocable: undefined }]);
  render(<BeneficiariesSection policyId="life" />);
  expect(await screen.findByText('Primary · Irrevocable')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Change beneficiaries' })).toBeDisabled();
});

test('a refused change stays in the editor, with its reason', async () => {
  // Loading works and only the save fails. The `party_id` makes the name read-only, and it has to
  // come back in the payload.
  server.answer = ({ method }) => (method === 'PUT' ? json(null, 500) : json([{ ...jean, party_id: 'x' }]));
  render(<BeneficiariesSection policyId="life" />);
  fireEvent.press(await screen.findByText('Change beneficiaries'));
  expect(screen.getByLabelText('Full name').props.editable).toBe(false);
  fireEvent.changeText(screen.getByLabelText('Relationship'), 'Brother');
  fireEvent.changeText(screen.getByLabelText('Reason for the change'), ' Wedding ');
  fireEvent.press(screen.getByText('Save beneficiaries'));

  expect(await screen.findByText('The request could not be completed.')).toBeTruthy();
  // The typed value survives because the editor stays mounted after a failure.
  expect(screen.getByLabelText('Relationship').props.value).toBe('Brother');
  const { body } = server.sent.find(({ method }) => method === 'PUT') ?? {};
  // The reason goes out without its blanks, and the share as a number.
  expect(body).toMatchObject({ reason: 'Wedding', beneficiaries: [{ party_id: 'x', allocation_pct: 100 }] });
});

test('a policy without anybody starts with one person who gets all and needs a name', async () => {
  // The one draft starts with a share of 100. No share is left to type, so the missing name is
  // reported before any attempt to save.
  server.answer = () => json([]);
  render(<BeneficiariesSection policyId="life" />);
  fireEvent.press(await screen.findByText('Change beneficiaries'));
  expect(screen.getByLabelText('Share (%)').props.value).toBe('100');
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(screen.getByText(/1\. .*needs a name/)).toBeTruthy();
  // Removing the last person is allowed in the editor, and the empty list is then reported at
  // once.
  fireEvent.press(screen.getByText('Remove'));
  expect(screen.getByText('Add at least one primary beneficiary.')).toBeTruthy();
});
