/*
 * Checks how a status from the register is worded and coloured, and which names of insurer and
 * issuer are listed.
 */
import { renderHook } from '@testing-library/react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { documentFacts, verificationLook } from './verificationLook';

const translator = () => renderHook(() => useTranslation()).result.current;

// No status counts as NOT_FOUND, and small letters are read as capitals. SUSPENDED and ON_HOLD are
// not in the table of looks, so their titles come from the code itself and their tone is danger.
test.each([
  [undefined, 'NOT_FOUND', 'No matching document', 'danger'],
  ['valid', 'VALID', 'Document verified', 'success'],
  ['SUSPENDED', 'SUSPENDED', 'Suspended', 'danger'],
  ['ON_HOLD', 'ON_HOLD', 'On hold', 'danger'],
])('the register’s "%s" is shown as %s', (given, status, title, tone) => {
  expect(verificationLook(given, translator())).toMatchObject({ status, title, tone });
});

test('an insurer who issued the document himself is named once', () => {
  const labels = (carrier_name: string, issuer_name?: string) =>
    documentFacts({ carrier_name, document: { issuer_name } }, translator()).map(([label]) => label);
  // Facts without a value are left out, so only the labels for the names given remain.
  expect(labels('Sahel', 'Sahel')).toEqual(['vfIssuer']);
  expect(labels('Sahel', 'ASAC')).toEqual(['vfInsurerLabel', 'vfIssuer']);
  expect(labels('Sahel')).toEqual(['vfIssuer']);
});
