/*
 * Holds the design values that styles draw on: colours, spacing, corner radii, text styles and
 * icon sizes. A common set comes first, followed by one for signing in and one for the agents'
 * portal. The sign-in colours are taken from the common palette, sometimes under another shade's
 * name: `blue500` there is `colors.blue600`. The portal's colours are written out on their own, so
 * a change to the palette does not reach them. Constants are built from those above them as the
 * module loads, so a source must stand before its users.
 */
import type { TextStyle } from 'react-native';

/**
 * The sign-in colours, `heritage` and the status tone pairs read from here, so changing a value
 * can recolour those too.
 */
export const colors = {
  navy950: '#0B1F4E',
  navy900: '#12306F',
  navy800: '#1B3F8B',
  blue700: '#1747B8',
  blue600: '#1D5BD6',
  brandBlue: '#0045B8',
  /** A search bar without an edge. */
  searchPanel: '#F2F5FB',
  blue500: '#2B6BE0',
  blue300: '#5B9BFF',
  blue100: '#DCE7FA',
  blue50: '#EEF4FD',
  gold600: '#9E6208',
  gold500: '#E8A33D',
  gold100: '#F7E4BF',
  gold50: '#FDF6E7',
  terracotta700: '#8E3A20',
  terracotta500: '#B9522B',
  terracotta100: '#F5DCD0',
  neutral950: '#111A2E',
  neutral800: '#232D45',
  neutral700: '#36415C',
  neutral600: '#4E5A75',
  neutral500: '#5F6B86',
  neutral400: '#7A8499',
  neutral300: '#CBD3E0',
  neutral200: '#E3E8F0',
  neutral100: '#EEF2F7',
  neutral50: '#F7F9FC',
  white: '#FFFFFF',
  success: '#12A150',
  successText: '#0B7A3C',
  successSoft: '#E6F7EC',
  warning: '#D98A0B',
  warningText: '#7A4A00',
  warningSoft: '#FFF4E0',
  purple700: '#6D28D9',
  purple50: '#F3EEFE',
  danger: '#E02424',
  dangerText: '#B71C1C',
  dangerSoft: '#FDECEC',
} as const;

/**
 * Translucent, so the ground shows through: white at 18 percent for dark grounds, a dark blue at
 * 10 percent for light ones.
 */
export const ripples = { onDark: 'rgba(255,255,255,0.18)', onLight: 'rgba(15,21,53,0.10)' } as const;

export const heritage = {
  kente: [colors.gold500, colors.terracotta500, colors.navy800, colors.gold100],
  ndopInk: colors.navy950,
  ndopLine: colors.white,
} as const;

/** The mobile-money operators' own colours. */
export const operatorColors = { mtn: '#FFCC00', orange: '#FF7900' } as const;

/** A screen's content column is never wider; a wider window centres it. */
export const CONTENT_MAX_WIDTH = 720;

/**
 * In a parent 1024 wide the column takes 720 and leaves 152 free on each side; below 720 it fills
 * the width. `as const` keeps 'center' a literal, which style types demand over a plain string.
 */
export const contentColumn = { width: '100%', maxWidth: CONTENT_MAX_WIDTH, alignSelf: 'center' } as const;

/** What scrolls can be scrolled clear of the button that floats over the customer's tabs. */
export const END_ROOM = 88;

/**
 * The number in a key times four is the value: `x3` is 12, `x16` is 64.
 */
export const space = {
  x1: 4,
  x2: 8,
  x3: 12,
  x4: 16,
  x5: 20,
  x6: 24,
  x8: 32,
  x10: 40,
  x12: 48,
  x16: 64,
} as const;

/**
 * A radius of 999 exceeds half the height of ordinary controls, which gives `pill` fully round
 * ends.
 */
export const radius = { control: 12, card: 14, feature: 18, sheet: 20, pill: 999 } as const;

/** The faces are registered under these names at start; a style names a face and never a weight. */
const regular = 'Inter_400Regular';
const medium = 'Inter_500Medium';
const semibold = 'Inter_600SemiBold';
const bold = 'Inter_700Bold';

/**
 * The weight lies in the face, so no `fontWeight` appears. `satisfies` checks each entry against
 * `TextStyle` and still leaves the keys and numbers exact.
 */
export const type = {
  display: { fontSize: 34, lineHeight: 40, fontFamily: bold, letterSpacing: -0.5 },
  pageTitle: { fontSize: 26, lineHeight: 32, fontFamily: bold, letterSpacing: -0.3 },
  sectionTitle: { fontSize: 22, lineHeight: 28, fontFamily: bold },
  cardTitle: { fontSize: 18, lineHeight: 24, fontFamily: bold },
  bodyLarge: { fontSize: 17, lineHeight: 26, fontFamily: regular },
  body: { fontSize: 16, lineHeight: 24, fontFamily: regular },
  label: { fontSize: 14, lineHeight: 19, fontFamily: semibold },
  meta: { fontSize: 13, lineHeight: 18, fontFamily: medium },
  caption: { fontSize: 12, lineHeight: 16, fontFamily: semibold },
  eyebrow: { fontSize: 11, lineHeight: 14, fontFamily: bold, letterSpacing: 1.6 },
} as const satisfies Record<string, TextStyle>;

/** The colours of signing in and of the welcome screens. */
export const authColors = {
  navy950: colors.navy950,
  navy900: colors.navy900,
  navy800: colors.navy800,
  blue500: colors.blue600,
  azure500: colors.blue600,
  gold500: colors.gold500,
  gold600: colors.gold600,
  gold300: colors.gold100,
  terracotta500: colors.terracotta500,
  white: colors.white,
  canvas: colors.neutral50,
  ice50: colors.blue50,
  ice100: colors.blue100,
  ice200: colors.neutral200,
  slate500: colors.neutral600,
  textSecondary: colors.neutral700,
  nearBlack: colors.neutral950,
  danger: colors.danger,
  dangerText: colors.dangerText,
} as const;

/**
 * Each gradient has three stops. Those of `primaryButton` are equal, so it paints as a flat
 * colour.
 */
export const authGradients = {
  primaryButton: [colors.blue600, colors.blue600, colors.blue600],
  goldAccent: [colors.gold600, colors.gold500, colors.gold600],
  navySurface: [colors.navy950, colors.navy900, colors.navy800],
} as const;

export const authRadius = { sm: 8, md: 12, lg: 16, button: 16, pill: 999 } as const;

export const authIcon = { strokeWidth: 1.8, small: 16, normal: 20, feature: 28 } as const;

/**
 * Sizes here are separate from `type`: `label` has a line height of 20 here and 19 there.
 */
export const authType = {
  h1: { fontSize: 30, lineHeight: 36, fontFamily: bold, letterSpacing: -0.4 },
  h2: { fontSize: 26, lineHeight: 32, fontFamily: bold, letterSpacing: -0.3 },
  body: { fontSize: 16, lineHeight: 24, fontFamily: regular },
  label: { fontSize: 14, lineHeight: 20, fontFamily: semibold },
  button: { fontSize: 16, lineHeight: 22, fontFamily: semibold },
} as const satisfies Record<string, TextStyle>;

/** The agents' portal has a look of its own. Its colours are for grounds, drawings and large texts. */
export const agentColors = {
  navy: '#073656',
  deepNavy: '#063454',
  midBlue: '#0F5A8D',
  actionBlue: '#1664D4',
  lightBlue: '#75A8E6',
  gold: '#D89209',
  softGold: '#FFF5DD',
  page: '#F8F9FC',
  surface: '#FFFFFF',
  surfaceSoft: '#F5F7FA',
  blueTint: '#EEF5FD',
  text: '#111113',
  heading: '#073656',
  secondary: '#64748B',
  muted: '#98A2B3',
  border: '#E9EAEB',
  borderStrong: '#D7DFEA',
  success: '#159455',
  successBg: '#EAF8EF',
  warning: '#C77B00',
  warningBg: '#FFF6DE',
  danger: '#D92D20',
  dangerBg: '#FFF3F2',
  dangerBorder: '#F97066',
  info: '#1664D4',
  infoBg: '#EEF5FD',
} as const;

/**
 * Shares key names with `type` but not sizes: `body` is 14 on 20 here against 16 on 24, so the two
 * sets are not interchangeable.
 */
export const agentType = {
  screenTitle: { fontSize: 28, lineHeight: 34, fontFamily: bold },
  heroAmount: { fontSize: 30, lineHeight: 36, fontFamily: bold },
  sectionTitle: { fontSize: 18, lineHeight: 24, fontFamily: bold },
  cardTitle: { fontSize: 15, lineHeight: 21, fontFamily: semibold },
  body: { fontSize: 14, lineHeight: 20, fontFamily: regular },
  secondary: { fontSize: 13, lineHeight: 18, fontFamily: regular },
  caption: { fontSize: 12, lineHeight: 16, fontFamily: medium },
  button: { fontSize: 15, lineHeight: 20, fontFamily: semibold },
} as const satisfies Record<string, TextStyle>;

/**
 * The button height of 52 and the row height of 62 both exceed `touchTarget`, which is 48.
 */
export const agentLayout = {
  screenPadding: 20,
  minSafeArea: 16,
  sectionGap: 24,
  subsectionGap: 16,
  rowGap: 8,
  cardPadding: 16,
  grid: 8,
  cardRadius: 18,
  inputRadius: 14,
  buttonRadius: 14,
  primaryButtonHeight: 52,
  rowMinHeight: 62,
  touchTarget: 48,
  bottomNavHeight: 72,
} as const;

export const agentIcon = {
  stroke: 1.9,
  color: agentColors.navy,
  nav: 22,
  row: 22,
  action: 20,
  small: 18,
} as const;
