/*
 * Checks that a refusal with status 400 says what was not saved before the reason, while status 0,
 * a call without an answer, gives the reason alone.
 */
import { render, screen } from '@testing-library/react-native';
import { ApiError } from '@/core/apiError';
import { ContactRefusal } from './ContactRefusal';

test.each([
  ['refused', 400, 'Name and email could not be saved. Why.'],
  ['not answered, and may have been saved', 0, 'Why.'],
])('a name that was %s', (_, status, text) => {
  render(<ContactRefusal error={new ApiError(status, 'CODE', 'Why.')} />);
  expect(screen.getByRole('alert')).toHaveTextContent(text);
});
