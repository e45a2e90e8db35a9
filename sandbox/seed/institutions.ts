/*
 * Builds a register of insurers and brokers from two JSON files, anew on each call. Most details
 * are worked out from an entry's position in its list, so the same data gives the same colours,
 * addresses and numbers every time. This also means that inserting or reordering names changes the
 * details of those that follow. Texts in two languages go through spoken together with the call.
 */
import type { Call } from '../http';
import carriers from '../market/carriers.json';
import { logoUrl, productOf } from '../market/offers';
import { spoken, text } from '../text';
import names from './institutionNames.json';

const COLORS = ['#0b3a6e', '#9a5b00', '#0f6b4f', '#7a1f2b', '#4a3b8f', '#2f5d62'];
const STREETS = ['Boulevard de la Liberté', 'Avenue Kennedy', 'Rue Joffre', 'Avenue Ahmadou Ahidjo'];

/**
 * Wraps round at the end of the list: with six colours, index 7 takes the second. An empty list
 * would give undefined in spite of the cast.
 */
const at = <T>(list: readonly T[], index: number): T => list[index % list.length] as T;
/**
 * Pads but never cuts: number(7, 2) is '07', and number(123, 2) is '123'.
 */
const number = (index: number, digits: number) => String(index).padStart(digits, '0');
/**
 * NFD splits an accented letter into the letter and its mark, and the mark is then removed with
 * the punctuation. "Santé & Vie" becomes "sante-vie"; the two spaces left around the "&" collapse
 * into one hyphen.
 */
const slug = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[^\w ]/g, '')
    .trim()
    .toLowerCase()
    .replace(/\s+/g, '-');
/**
 * Skips words that do not start with a letter, so "Santé & Vie" gives "SV".
 */
const initialsOf = (name: string) =>
  name
    .split(' ')
    .filter((word) => /^\p{L}/u.test(word))
    .map((word) => word[0])
    .join('')
    .slice(0, 2);

const contacts = (index: number, name: string) => {
  // The .test ending is reserved for testing, so these names never belong to a real site.
  const domain = `${slug(name)}.test`;
  return {
    phones: [`+237 233 00 ${number(index, 2)} 00`, `+237 699 00 ${number(index, 2)} 00`],
    emails: [`contact@${domain}`],
    website: `https://www.${domain}`,
    po_box: `BP ${1000 + index * 37}`,
  };
};

const branch = (c: Call, index: number, city: string) => ({
  name: spoken(c, text(`${city} branch`, `Agence ${city}`)),
  type: 'AGENCY',
  city,
  address: at(STREETS, index),
  phone: `+237 233 10 ${number(index, 2)} 00`,
});

const FAMILIES = {
  IARD: [
    text('Motor', 'Automobile'),
    text('Home', 'Habitation'),
    text('Transport', 'Transport'),
    text('Health', 'Santé'),
  ],
  LIFE: [text('Savings', 'Épargne'), text('Life', 'Prévoyance'), text('Retirement', 'Retraite')],
};

const CIMA = text('governed by the CIMA Code', 'entreprise régie par le Code CIMA');

function insurers(c: Call) {
  const sellers = carriers.map(({ name }) => [name, 'IARD', 'Douala'] as const);
  // The sellers must come first: the next line finds a carrier by the same index. Past the last
  // carrier it yields undefined, and the id, colour, logo and products fall back to other values.
  return [...sellers, ...names.insurers].map(([name = '', kind, city = 'Douala'], index) => {
    const carrier = carriers[index];
    const id = carrier?.id ?? `insurer-${slug(name)}`;
    const reach = contacts(index, name);
    // Gives one to five branches, as far as there are cities: index 7 takes 1 + 7 % 5 = 3.
    const branches = names.cities.slice(0, 1 + (index % 5)).map((each) => branch(c, index, each));
    return {
      id,
      type: 'insurer',
      name,
      short_name: name.split(' ')[0],
      legal_name: `${name} S.A.`,
      initials: initialsOf(name),
      color: carrier?.color ?? at(COLORS, index),
      code: `ASS${number(index + 1, 2)}`,
      canonical_id: `CM-ASS-${number(index + 1, 3)}`,
      logo_url: carrier || index % 3 > 0 ? logoUrl(c.var.box, id) : null,
      branch: kind,
      city,
      head_office: { city, address: at(STREETS, index), po_box: reach.po_box },
      contacts: reach,
      phone: reach.phones[0],
      website: reach.website,
      branches,
      branch_count: branches.length,
      product_families: FAMILIES[kind === 'LIFE' ? 'LIFE' : 'IARD'].map((family) => spoken(c, family)),
      products: carrier
        ? carrier.lines
            .map((line) => productOf(carrier, line))
            .map((product) => ({ ...product, name: spoken(c, product.name) }))
        : [],
      verification_status: at(['VERIFIED', 'VERIFIED_HQ_ONLY', 'VERIFIED_NETWORK', 'PARTIAL'], index),
      sources: ['DGTCFM/MINFI'],
      legal_footer: [`${name} S.A., ${spoken(c, CIMA)}.`],
      is_official_register: true,
      licensed: true,
    };
  });
}

function brokers({ var: { box } }: Call) {
  // Reads the clock of the box, not the system's, so licence dates follow the box's time. They end
  // this year or in one of the next two.
  const thisYear = new Date(box.now()).getFullYear();
  // Pairs every kind with every root, going through all the roots for one kind first. A root added
  // at the end therefore still shifts the numbers of all later kinds.
  const all = names.brokerKinds.flatMap((kind) => names.brokerRoots.map((root) => `${root} ${kind}`));
  return all.map((name, index) => {
    const regulator_number = index + 1;
    return {
      id: `broker-${regulator_number}`,
      type: 'broker',
      name,
      short_name: name.split(' ')[0],
      initials: initialsOf(name),
      color: at(COLORS, index),
      canonical_id: `CM-CRT-${number(regulator_number, 3)}`,
      regulator_number,
      licence_number: `MINFI/${number(regulator_number, 4)}`,
      licence_expires_on: `${thisYear + (index % 3)}-12-31`,
      city: at(names.cities, index),
      // Some have published nothing yet.
      ...(index % 7 === 3
        ? {}
        : { contacts: contacts(index, name), phone: `+237 699 20 ${number(index, 2)} 00` }),
      products: [],
      is_official_register: true,
      licensed: true,
    };
  });
}

/** The public register: who may insure people in the country, and who may advise them. */
export const directory = (c: Call) => [...insurers(c), ...brokers(c)];
