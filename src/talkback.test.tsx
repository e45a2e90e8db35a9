/*
 * Renders components and checks what Android's screen reader would be told: what is announced by
 * itself, what is heard at a field, and in which order. Each test passes an element to tell, which
 * renders it and flattens the native tree into a list of parts; the tests then filter that list by
 * properties and read the words with wordsOf. This only works with the real View, Text and
 * TextInput, so their mocks are undone first.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AuthTextField } from './auth/AuthTextField';
import { LockoutNotice } from './auth/LockoutNotice';
import type { EvidenceUpload } from './core/evidenceUploads';
import { UploadProgress } from './features/claims/UploadProgress';
import { PurchaseHeadline } from './features/purchase/payment/PurchaseHeadline';
import { ErrorCard } from './ui/data/ErrorCard';
import { ChoiceChips } from './ui/kit/ChoiceChips';
import { Sheet } from './ui/kit/Sheet';
import { SwitchRow } from './ui/kit/SwitchRow';
import { TextField } from './ui/kit/TextField';
import { OnePressMissing } from './ui/stepUp/OnePressMissing';
import { Text } from './ui/Text';

// The real ones: what they make of their properties is all that Android's screen reader is told.
jest.mock('react-native/Libraries/Components/View/View', () =>
  jest.requireActual('react-native/Libraries/Components/View/View'),
);
jest.mock('react-native/Libraries/Text/Text', () => jest.requireActual('react-native/Libraries/Text/Text'));
// Without the real one there would be no part of the type AndroidTextInput, which saidAt looks
// for.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
);

interface Part {
  readonly type: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly (Part | string)[] | null;
}

/** All that Android is told of, in its order. A view that only lays out is dropped on the way, with its properties. */
function partsOf(drawn: unknown): Part[] {
  // The drawn tree can be null, one part or several, and flat brings these to one list. Bare
  // strings are skipped here because wordsOf reads them from the part that holds them.
  return [drawn as Part | string | null].flat().flatMap((part) => {
    if (!part || typeof part === 'string') return [];
    // Hides the whole branch, so the children aren't visited either.
    if (part.props.importantForAccessibility === 'no-hide-descendants') return [];
    // A plain View stays only if it is accessible or must not be collapsed. Otherwise its children
    // take its place in the list, and a live region set on it is lost, which is just what the
    // tests have to notice.
    const isKept = part.type !== 'View' || part.props.collapsable === false || part.props.accessible;
    return [...(isKept ? [part] : []), ...partsOf(part.children)];
  });
}

/**
 * Joins the texts of all levels with single spaces; parts without any text leave no gap.
 */
const wordsOf = (part: Part | string): string =>
  typeof part === 'string' ? part : (part.children ?? []).map(wordsOf).filter(Boolean).join(' ');

function tell(element: ReactElement) {
  // Given measures let the provider draw its children at once, without waiting for a native
  // layout.
  const window = {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  };
  render(<SafeAreaProvider initialMetrics={window}>{element}</SafeAreaProvider>);
  return partsOf(screen.toJSON());
}

test.each([
  ['a refused form', <ErrorCard key="" error={null} fallback="Refused" />, ['Refused']],
  ['a missing press', <OnePressMissing key="" />, ['Identity confirmed. One press is missing.']],
  [
    'a failed payment',
    <PurchaseHeadline key="" stage="payment failed" />,
    [expect.stringContaining('Payment not completed')],
  ],
  [
    'a lockout, but not its clock',
    <LockoutNotice key="" seconds={90} onDone={() => {}} />,
    ['Too many attempts'],
  ],
])('announces %s', (_, element, announced) => {
  const live = tell(element).filter(({ props }) => props.accessibilityLiveRegion === 'polite');
  // The whole list is compared, so a second live region would fail the test as well. That is how
  // the lockout proves that its clock isn't announced.
  expect(live.map(wordsOf)).toEqual(announced);
});

test('a file on its way is announced at every quarter, not at every percent', () => {
  // Each value is drawn afresh. Only 0.5 may yield a live region; one at 49 or 51 percent would
  // add an entry.
  const announced = [0.49, 0.5, 0.51].flatMap((progress) => {
    const upload = { id: 'film', claimId: 'c', evidenceType: 'VIDEO', progress } as EvidenceUpload;
    const parts = tell(<UploadProgress upload={upload} name="Film" isOpen />);
    return parts.filter(({ props }) => props.accessibilityLiveRegion === 'polite').map(wordsOf);
  });
  expect(announced).toEqual(['Uploading… 50%']);
});

/** What is said at a text field: its text takes the place of its name, and the placeholder is a hint. */
function saidAt(parts: readonly Part[]) {
  // The placeholder is counted only beside a text. In an empty field the name must therefore come
  // from the field's label, or from the part that it is linked to.
  const { text, placeholder, ...field } = parts.find(({ type }) => type === 'AndroidTextInput')?.props ?? {};
  // The link holds only if that part survived partsOf: a label whose view was dropped isn't found,
  // and its words are missing from the result.
  const label = parts.find(({ props }) => props.nativeID && props.nativeID === field.accessibilityLabelledBy);
  const said = [
    text || field.accessibilityLabel,
    label && wordsOf(label),
    text && placeholder,
    field.accessibilityHint,
  ];
  return said.filter(Boolean);
}

const nameField = { label: 'First name', hint: 'As on the card' };
const phoneField = { icon: 'phone', placeholder: 'Mobile number' } as const;

// An error comes before the usual hint, in one text: "Too short. As on the card". The name must be
// heard once, not twice, also in an empty field.
test.each([
  ['an empty field', <TextField key="" {...nameField} value="" />, ['First name', 'As on the card']],
  [
    'a filled field',
    <TextField key="" {...nameField} value="Jean" />,
    ['Jean', 'First name', 'As on the card'],
  ],
  [
    'a wrong field',
    <TextField key="" {...nameField} value="J" error="Too short." />,
    ['J', 'First name', 'Too short. As on the card'],
  ],
  ['an empty field without a label', <AuthTextField key="" {...phoneField} value="" />, ['Mobile number']],
  [
    'a wrong field without a label',
    <AuthTextField key="" {...phoneField} value="6" error="Too short." />,
    ['6', 'Mobile number', 'Too short.'],
  ],
])('%s is heard with its name', (_, field, said) => {
  expect(saidAt(tell(field))).toEqual(said);
});

test('a choice without a heading has its name, and a switch says what it allows', () => {
  // With no options and no visible heading, the name can only come from the group's own property.
  // A parent stands before its children in the list, and the first part is passed over.
  const [, group] = tell(<ChoiceChips label="Sort by" options={[]} value={null} onChange={() => {}} />);
  expect(group?.props).toMatchObject({ role: 'radiogroup', accessibilityLabel: 'Sort by' });
  const [, row] = tell(<SwitchRow label="Location" body="Fills in your town" on onChange={() => {}} />);
  expect(row?.props).toMatchObject({
    accessibilityLabel: 'Location',
    accessibilityHint: 'Fills in your town',
  });
});

test('a sheet begins with its title', () => {
  const parts = tell(
    <Sheet visible title="Sort by" onClose={() => {}}>
      <Text>Newest</Text>
    </Sheet>,
  );
  // Where the reader stops: at every text, and at every part marked as accessible.
  const stops = parts.filter(({ type, props }) => type === 'RCTText' || props.accessible);
  // The button for closing contains no words, so its label is taken instead. The order is checked
  // too: the title has to come before it.
  expect(stops.map((stop) => wordsOf(stop) || stop.props.accessibilityLabel)).toEqual([
    'Sort by',
    'Close',
    'Newest',
  ]);
});
