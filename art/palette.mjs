/** The theme's colours that the pictures use, under the theme's names. */
export const palette = {
  navy950: '#0B1F4E',
  navy800: '#1B3F8B',
  blue700: '#1747B8',
  blue600: '#1D5BD6',
  blue500: '#2B6BE0',
  blue100: '#DCE7FA',
  blue50: '#EEF4FD',
  gold500: '#E8A33D',
  gold100: '#F7E4BF',
  terracotta500: '#B9522B',
  white: '#FFFFFF',
};
