/*
 * Turns a register entry of unknown shape into a DirectoryInfo, in which each value is either
 * readable or plainly absent, and helps to show the result. readDirectory is the way in: it checks
 * shapes once, so that the badge, link and grouping helpers can rely on their types. Nothing is
 * kept between calls, so insurerCities reads the entry anew each time.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import { alphabet } from '@/core/domain/alphabet';
import { isRecord, type JsonRecord, listOf, recordOf, writtenText } from '@/core/domain/json';
import type { StatusTone } from '@/core/domain/tones';
import type { Language } from '@/i18n/copyText';
import type { CopyKey } from '@/i18n/en';

export interface HeadOffice {
  city: string | null;
  address: string | null;
  po_box: string | null;
}

/**
 * When it comes from readDirectory, at least one of name, address and phone is set.
 */
export interface BranchOffice {
  name: string | null;
  type: string | null;
  city: string | null;
  address: string | null;
  phone: string | null;
}

export interface VerificationBadge {
  key: CopyKey;
  tone: StatusTone;
  /** The server's own words for it. */
  label: { en: string | null; fr: string | null } | null;
}

export interface DirectoryInfo {
  hq: HeadOffice | null;
  phones: readonly string[];
  emails: readonly string[];
  website: string | null;
  branches: readonly BranchOffice[];
  verification: VerificationBadge | null;
  sources: readonly string[];
}

export const REGISTER_SOURCE_KEY = 'registerSource' satisfies CopyKey;

// Any field may hold anything, and what cannot be read is not there.
export function textsOf(value: unknown): string[] {
  // A single value is treated as a list of one, and unreadable elements vanish without leaving a
  // gap.
  return (Array.isArray(value) ? value : [value]).flatMap((element) => writtenText(element) ?? []);
}

/**
 * A Set keeps the first occurrence, so the order of the arguments is the order of preference.
 * Texts are compared as written: "+237 1" and "+2371" remain two numbers.
 */
const distinct = (...values: unknown[]) => [...new Set(values.flatMap(textsOf))];

/** What can be relied on in an entry of the register. */
export function readDirectory(entry: unknown): DirectoryInfo {
  const fields = recordOf(entry);
  const contacts = recordOf(fields.contacts);
  return {
    hq: readHeadOffice(fields, contacts),
    phones: distinct(contacts.phones, fields.phones, fields.phone),
    emails: distinct(contacts.emails, fields.emails, fields.email),
    website: withScheme(writtenText(contacts.website) ?? writtenText(fields.website)),
    branches: listOf(fields.branches).flatMap((branch) => readBranch(branch) ?? []),
    verification: verificationBadge(fields.verification_status, fields.verification_label),
    sources: listOf(fields.sources).flatMap((source) => {
      // A source may be a plain text or a record; of a record, the address is preferred to the
      // name.
      const { url, name } = recordOf(source);
      return writtenText(source) ?? writtenText(url) ?? writtenText(name) ?? [];
    }),
  };
}

function readHeadOffice(fields: JsonRecord, contacts: JsonRecord): HeadOffice | null {
  // The first of the two that is a record is used alone; they are not merged field by field.
  const office = [fields.head_office, fields.hq].find(isRecord) ?? {};
  const [city, address] = [writtenText(office.city), writtenText(office.address)];
  // Only the box number can also come from the contacts, and it is enough by itself to make a head
  // office.
  const po_box = writtenText(office.po_box) ?? writtenText(contacts.po_box);
  return city || address || po_box ? { city, address, po_box } : null;
}

function readBranch(value: unknown): BranchOffice | null {
  const branch = recordOf(value);
  const [name, address, phone] = [
    writtenText(branch.name),
    writtenText(branch.address),
    writtenText(branch.phone),
  ];
  // A type or a city alone does not make a branch, as it gives nothing to find or call.
  if (!name && !address && !phone) return null;
  return { name, type: writtenText(branch.type), city: writtenText(branch.city), address, phone };
}

function withScheme(website: string | null): string | null {
  return website && !/^https?:\/\//i.test(website) ? `https://${website}` : website;
}

/** By the beginning of the code; only "VERIFIED" counts whole. */
const BADGES: readonly [RegExp, CopyKey, StatusTone][] = [
  [/^VERIFIED$/, 'verificationVerified', 'success'],
  [/^VERIFIED_HQ/, 'verificationHqBranchesPending', 'info'],
  [/^VERIFIED_NETWORK/, 'verificationGroupNetwork', 'success'],
  [/^PARTIAL/, 'verificationPartial', 'warning'],
];

export function verificationBadge(status: unknown, serverLabel: unknown): VerificationBadge | null {
  const code = (writtenText(status) ?? '').toUpperCase();
  const [en, fr] = [writtenText(recordOf(serverLabel).en), writtenText(recordOf(serverLabel).fr)];
  const label = en || fr ? { en, fr } : null;
  // No code fits two of these patterns, so their order is free; a looser one such as /^VERIFIED/
  // would also take the codes meant for others.
  for (const [pattern, key, tone] of BADGES) if (pattern.test(code)) return { key, tone, label };
  // The code is unknown but the server has words for it, hence the neutral tone. The key only
  // fills its place, since verificationText finds the label first.
  return label && { key: 'verificationVerified', tone: 'info', label };
}

export function verificationText(
  { key, label }: VerificationBadge,
  language: Language,
  t: (key: CopyKey) => string,
): string {
  // The server's words in the chosen language come first, then its English, then its French, and
  // the app's own text last.
  return label?.[language] ?? label?.en ?? label?.fr ?? t(key);
}

/** Null when the text holds nothing to dial. */
export function telUrl(phone: string): string | null {
  const number = phone.replace(/[^0-9+]/g, '');
  return number ? `tel:${number}` : null;
}

export interface BranchGroup {
  city: string | null;
  branches: readonly BranchOffice[];
}

/** Branches without a city come last. */
export function groupBranchesByCity(branches: readonly BranchOffice[]): BranchGroup[] {
  // Branches without a city share one group under the null key.
  const groups = new Map<string | null, BranchOffice[]>();
  for (const branch of branches) {
    const group = groups.get(branch.city);
    if (group) group.push(branch);
    else groups.set(branch.city, [branch]);
  }
  return [...groups]
    .map(([city, members]) => ({ city, branches: members }))
    .sort((a, b) => {
      // For null against "Douala" this is 1 - 0, which puts null behind. Past this line both
      // cities are texts and can be compared.
      if (a.city === null || b.city === null) return Number(a.city === null) - Number(b.city === null);
      return alphabet.compare(a.city, b.city);
    });
}

/** Every city in which the institution can be met. */
export function insurerCities(entry: InstitutionRecord): string[] {
  // A branch that readDirectory drops adds no city, even when it names one.
  const { hq, branches } = readDirectory(entry);
  // The head office's city comes first, then the entry's own, then those of the branches; distinct
  // removes nulls and repeats.
  return distinct(hq?.city, entry.city, ...branches.map(({ city }) => city));
}
