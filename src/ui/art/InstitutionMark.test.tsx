/*
 * Follows one mark from its logo to its initials by firing the picture's error event, then checks
 * that a new address does not bring a logo back.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Picture } from '../Picture';
import { InstitutionMark } from './InstitutionMark';

/**
 * The letters are hidden from screen readers, so the query must ask for hidden elements; "ZENI" is
 * cut to three.
 */
const initials = () => screen.queryByText('ZEN', { includeHiddenElements: true });

test('a logo that fails to load gives way to the initials, for good', () => {
  const { rerender } = render(<InstitutionMark logoUrl="https://zenith.test/logo.png" initials="ZENI" />);
  expect(initials()).toBeNull();
  fireEvent(screen.UNSAFE_getByType(Picture), 'error', { nativeEvent: { error: 'gone' } });
  expect(initials()).not.toBeNull();
  rerender(<InstitutionMark logoUrl="https://zenith.test/other.png" initials="ZENI" />);
  expect(initials()).not.toBeNull();
});
