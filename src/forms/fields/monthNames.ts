const NAMES = {
  en: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec'],
  fr: ['janv.', 'févr.', 'mars', 'avr.', 'mai', 'juin', 'juil.', 'août', 'sept.', 'oct.', 'nov.', 'déc.'],
};

/** Short, so that they fit between day and year. Written out: cheap phones lack the names of some languages. */
export const monthNames = (language: string): readonly string[] => NAMES[language === 'fr' ? 'fr' : 'en'];
