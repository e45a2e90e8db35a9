/*
 * Runs SchemaForm against a fake server and presses it as a person would. One test holds back the
 * server's second answer to see which values survive late data; the other holds the sending open
 * to see that a second press sends nothing more.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import type { FormValues } from './formValues';
import { SchemaForm } from './SchemaForm';

const server = testServer();

/**
 * The policy is required, yet open() hides it: it must reach the payload without being checked.
 */
const fields = [
  { key: 'name', label: 'Name', required: true },
  { key: 'town', label: 'Town', default: 'Douala' },
  { key: 'policy', label: 'Policy', required: true },
];

/** Each test has a form of its own: a schema stays for the whole run. */
function open(form: string, onSubmit: () => Promise<void>, initialValues?: FormValues) {
  return <SchemaForm form={form} hide={['policy']} submitLabel="Send" {...{ onSubmit, initialValues }} />;
}

const shown = (label: string) => screen.getByLabelText(new RegExp(label)).props.value;

test('what was typed stays when the profile and a newer form arrive late', async () => {
  let answer = (_: Response) => {};
  // Stays pending until answer() is called, so the test decides when the newer form arrives.
  const late = new Promise<Response>((resolve) => (answer = resolve));
  server.answer = () => json({ steps: [{ fields }] });
  const first = render(open('late', jest.fn()));
  await screen.findByLabelText('Name');
  // The schema outlives this form: the next one shows its fields at once while its own request
  // still hangs.
  first.unmount();

  jest.mocked(fetch).mockReturnValue(late);
  render(open('late', jest.fn()));
  fireEvent.changeText(screen.getByLabelText('Name'), 'Aminata');
  // Name was typed and keeps its text; Town held only its default, so the late profile may replace
  // it.
  screen.rerender(open('late', jest.fn(), { name: 'A. Ngo', town: 'Edéa' }));
  expect([shown('Name'), shown('Town')]).toEqual(['Aminata', 'Edéa']);

  const newer = [...fields, { key: 'job', label: 'Job', default: 'Mason' }];
  answer(json({ steps: [{ fields: newer }] }));
  await screen.findByLabelText(/Job/);
  // The new field's default is filled in by an effect after the schema has changed, hence the
  // wait.
  await waitFor(() => expect(shown('Job')).toBe('Mason'));
  expect([shown('Name'), shown('Town')]).toEqual(['Aminata', 'Edéa']);
});

test('a form is checked, sent once however often it is pressed, and kept when that fails', async () => {
  server.answer = () => json({ steps: [{ fields }] });
  let fail = (_: Error) => {};
  const onSubmit = jest.fn(() => new Promise<void>((_, reject) => (fail = reject)));
  render(open('once', onSubmit, { policy: 'p-1' }));
  await screen.findByLabelText('Name');

  fireEvent.press(screen.getByLabelText('Send'));
  expect(onSubmit).not.toHaveBeenCalled();
  expect(screen.getByText('Check the highlighted fields.')).toBeTruthy();

  fireEvent.changeText(screen.getByLabelText('Name'), 'Paul');
  const button = screen.getByLabelText('Send');
  // One act around both presses, so the second comes before the button is redrawn as loading.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(onSubmit).toHaveBeenCalledTimes(1);
  // Town goes along with its default although nobody touched it.
  expect(onSubmit).toHaveBeenCalledWith({ name: 'Paul', town: 'Douala', policy: 'p-1' }, expect.anything());

  await act(async () => fail(new Error('')));
  expect(screen.getByText('That did not work. Please try again.')).toBeTruthy();
  expect(shown('Name')).toBe('Paul');
});
