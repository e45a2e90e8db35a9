/*
 * Keeps the places of Cameroon as a tree of regions, departments and towns, along with other names
 * for some towns and a list of foreign countries. When the module loads, the tree is flattened
 * into one map from code to name. placeOf then turns its input into a code in the same way and
 * looks it up, so a code, a French name and a spelling without accents all lead to the same entry.
 * Input that is not found comes back unchanged in both languages.
 */
import type { Text } from '../text';
import { codeOf } from './codeOf';

/**
 * Only regions carry separate English and French names. Departments and towns have a single name,
 * which the lookup uses for both languages.
 */
interface Region {
  /**
   * Written by hand, yet it has to equal what codeOf makes of it, or placeOf would miss it.
   * 'EXTREME_NORD' passes through unchanged, since the underscore is replaced by an underscore. In
   * all ten regions it is also what codeOf makes of the French name.
   */
  readonly code: string;
  readonly en: string;
  readonly fr: string;
  /** The departments with their towns, the largest first. */
  readonly departments: Readonly<Record<string, readonly string[]>>;
}

/**
 * Ordered by code. Department and town codes are not stored but derived from the names, so
 * correcting a spelling here can change a code, while correcting just an accent does not: 'Edéa'
 * and 'Édéa' both give EDEA.
 */
export const regions: readonly Region[] = [
  {
    code: 'ADAMAOUA',
    en: 'Adamawa',
    fr: 'Adamaoua',
    departments: {
      Djérem: ['Tibati', 'Ngaoundal'],
      'Faro-et-Déo': ['Tignère'],
      'Mayo-Banyo': ['Banyo', 'Bankim'],
      Mbéré: ['Meiganga', 'Djohong'],
      Vina: ['Ngaoundéré', 'Belel'],
    },
  },
  {
    code: 'CENTRE',
    en: 'Centre',
    fr: 'Centre',
    departments: {
      'Haute-Sanaga': ['Nanga Eboko', 'Minta'],
      Lekié: ['Monatélé', 'Obala', "Sa'a", 'Okola'],
      'Mbam-et-Inoubou': ['Bafia', 'Makénéné', 'Ndikiniméki'],
      'Mbam-et-Kim': ['Ntui', 'Yoko'],
      'Méfou-et-Afamba': ['Mfou', 'Soa', 'Awaé'],
      'Méfou-et-Akono': ['Ngoumou', 'Mbankomo'],
      Mfoundi: ['Yaoundé'],
      'Nyong-et-Kéllé': ['Eséka', 'Makak'],
      'Nyong-et-Mfoumou': ['Akonolinga', 'Ayos'],
      "Nyong-et-So'o": ['Mbalmayo', 'Dzeng'],
    },
  },
  {
    code: 'EST',
    en: 'East',
    fr: 'Est',
    departments: {
      'Boumba-et-Ngoko': ['Yokadouma', 'Moloundou'],
      'Haut-Nyong': ['Abong-Mbang', 'Doumé', 'Lomié'],
      Kadey: ['Batouri', 'Kette'],
      'Lom-et-Djérem': ['Bertoua', 'Garoua-Boulaï', 'Bélabo'],
    },
  },
  {
    code: 'EXTREME_NORD',
    en: 'Far North',
    fr: 'Extrême-Nord',
    departments: {
      Diamaré: ['Maroua', 'Bogo'],
      'Logone-et-Chari': ['Kousséri', 'Makary'],
      'Mayo-Danay': ['Yagoua', 'Maga'],
      'Mayo-Kani': ['Kaélé', 'Guidiguis'],
      'Mayo-Sava': ['Mora', 'Kolofata'],
      'Mayo-Tsanaga': ['Mokolo', 'Koza'],
    },
  },
  {
    code: 'LITTORAL',
    en: 'Littoral',
    fr: 'Littoral',
    departments: {
      Moungo: ['Nkongsamba', 'Loum', 'Mbanga', 'Manjo', 'Melong', 'Penja'],
      Nkam: ['Yabassi'],
      'Sanaga-Maritime': ['Edéa', 'Dizangué', 'Mouanko'],
      Wouri: ['Douala'],
    },
  },
  {
    code: 'NORD',
    en: 'North',
    fr: 'Nord',
    departments: {
      Bénoué: ['Garoua', 'Pitoa', 'Lagdo'],
      Faro: ['Poli'],
      'Mayo-Louti': ['Guider', 'Figuil'],
      'Mayo-Rey': ['Tcholliré', 'Touboro'],
    },
  },
  {
    code: 'NORD_OUEST',
    en: 'North-West',
    fr: 'Nord-Ouest',
    departments: {
      Boyo: ['Fundong', 'Belo'],
      Bui: ['Kumbo', 'Jakiri'],
      'Donga-Mantung': ['Nkambé', 'Ndu'],
      Menchum: ['Wum'],
      Mezam: ['Bamenda', 'Bali', 'Santa', 'Bafut'],
      Momo: ['Mbengwi', 'Batibo'],
      'Ngo-Ketunjia': ['Ndop', 'Balikumbat'],
    },
  },
  {
    code: 'OUEST',
    en: 'West',
    fr: 'Ouest',
    departments: {
      Bamboutos: ['Mbouda', 'Batcham'],
      'Haut-Nkam': ['Bafang', 'Kékem'],
      'Hauts-Plateaux': ['Baham', 'Bamendjou'],
      'Koung-Khi': ['Bandjoun'],
      Menoua: ['Dschang', 'Penka-Michel', 'Santchou'],
      Mifi: ['Bafoussam'],
      Ndé: ['Bangangté', 'Tonga', 'Bazou'],
      Noun: ['Foumban', 'Foumbot', 'Magba'],
    },
  },
  {
    code: 'SUD',
    en: 'South',
    fr: 'Sud',
    departments: {
      'Dja-et-Lobo': ['Sangmélima', 'Zoétélé', 'Djoum'],
      Mvila: ['Ebolowa', 'Mengong'],
      Océan: ['Kribi', 'Campo', 'Lolodorf'],
      'Vallée-du-Ntem': ['Ambam', 'Kyé-Ossi'],
    },
  },
  {
    code: 'SUD_OUEST',
    en: 'South-West',
    fr: 'Sud-Ouest',
    departments: {
      Fako: ['Buea', 'Limbe', 'Tiko', 'Muyuka'],
      'Koupé-Manengouba': ['Bangem', 'Tombel'],
      Lebialem: ['Menji', 'Alou'],
      Manyu: ['Mamfé', 'Eyumodjock'],
      Meme: ['Kumba', 'Konye'],
      Ndian: ['Mundemba', 'Ekondo-Titi'],
    },
  },
];

/** What people call these towns too. */
export const townAliases: Readonly<Record<string, readonly string[]>> = {
  Douala: ['Duala', 'Dla', 'Akwa', 'Bonabéri'],
  Yaoundé: ['Yaunde', 'Yde', 'Ongola'],
  Buea: ['Buéa'],
  Limbe: ['Limbé', 'Victoria'],
  Bafoussam: ['Baf'],
  Ngaoundéré: ['Ngaoundere'],
};

/**
 * Each name is spelt exactly as in the tree above. They are plain strings, so the compiler will
 * not notice if one of them drifts away from it.
 */
export const largeTowns: readonly string[] = [
  'Douala',
  'Yaoundé',
  'Bafoussam',
  'Bamenda',
  'Garoua',
  'Maroua',
  'Ngaoundéré',
  'Bertoua',
  'Ebolowa',
  'Buea',
  'Kribi',
  'Limbe',
  'Kumba',
];

/** Where people travel to, with their French names. */
export const countries: Readonly<Record<string, readonly [en: string, fr: string]>> = {
  FR: ['France', 'France'],
  GA: ['Gabon', 'Gabon'],
  TD: ['Chad', 'Tchad'],
  NG: ['Nigeria', 'Nigéria'],
  CI: ['Ivory Coast', "Côte d'Ivoire"],
  SN: ['Senegal', 'Sénégal'],
  MA: ['Morocco', 'Maroc'],
  DE: ['Germany', 'Allemagne'],
  BE: ['Belgium', 'Belgique'],
  IT: ['Italy', 'Italie'],
  TR: ['Türkiye', 'Turquie'],
  AE: ['United Arab Emirates', 'Émirats arabes unis'],
  CN: ['China', 'Chine'],
  CA: ['Canada', 'Canada'],
  US: ['United States', 'États-Unis'],
  GB: ['United Kingdom', 'Royaume-Uni'],
  GQ: ['Equatorial Guinea', 'Guinée équatoriale'],
  CF: ['Central African Republic', 'République centrafricaine'],
  CG: ['Congo', 'Congo'],
  ZA: ['South Africa', 'Afrique du Sud'],
};

/**
 * Regions, departments and towns share one set of keys, and if two names gave the same code, the
 * later one would win. 'EXTREME_NORD' leads to "Far North" in English, and "Sa'a" is stored under
 * SAA. English region names and the aliases are not keys, so 'Dla' is handed back as typed. The
 * explicit tuple types are needed because TypeScript would otherwise infer plain arrays, which the
 * Map constructor does not accept.
 */
const places = new Map(
  regions.flatMap(({ code, en, fr, departments }): [string, Text][] => [
    [code, { en, fr }],
    ...Object.entries(departments)
      .flatMap(([department, towns]) => [department, ...towns])
      .map((name): [string, Text] => [codeOf(name), { en: name, fr: name }]),
  ]),
);

/** What people call a place that a form knows by its code; others stay as they were typed. */
export const placeOf = (place: string): Text => places.get(codeOf(place)) ?? { en: place, fr: place };
