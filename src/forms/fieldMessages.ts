import { type CopyValues, fillIn } from '@/i18n/copyText';

/** What a form says about a value that it does not accept, in English and in French. */
const MESSAGES = {
  required: ['{label} is required.', '{label} : champ obligatoire.'],
  notANumber: ['Enter a number.', 'Saisissez un nombre.'],
  tooSmall: ['Must be at least {min}.', 'Doit être au moins {min}.'],
  tooLarge: ['Must be at most {max}.', 'Doit être au plus {max}.'],
  notADate: ['Choose a valid date.', 'Date invalide.'],
  beforeToday: ['Choose today or a later date.', "Choisissez aujourd'hui ou une date ultérieure."],
  tooEarly: ['Must be on or after {bound}.', 'Doit être au plus tôt le {bound}.'],
  inTheFuture: ['Cannot be in the future.', 'Ne peut pas être dans le futur.'],
  tooLate: ['Must be on or before {bound}.', 'Doit être au plus tard le {bound}.'],
  notAnOption: ['Choose an option.', 'Choisissez une option.'],
  notYesOrNo: ['Choose yes or no.', 'Choisissez oui ou non.'],
  tooShort: ['At least {minLength} characters.', 'Au moins {minLength} caractères.'],
  tooLong: ['Too long.', 'Trop long.'],
  wrongFormat: ['Check the format.', 'Vérifiez le format.'],
  returnTooEarly: ['Return date must be after departure.', 'Le retour doit suivre le départ.'],
  describeOther: ['Describe the value that is not listed.', 'Précisez la valeur non répertoriée.'],
  noneChosen: ['Choose at least one {label}.', 'Choisissez au moins une option.'],
  tooFewItems: ['Add at least {n}.', 'Ajoutez-en au moins {n}.'],
  tooManyItems: ['At most {n}.', 'Au maximum {n}.'],
  itemRequired: ['Required.', 'Obligatoire.'],
  itemOther: ['Describe it.', 'Précisez.'],
  itemTooSmall: ['≥ {min}', '≥ {min}'],
  itemTooLarge: ['≤ {max}', '≤ {max}'],
  incompleteItems: ['Complete every entry.', 'Complétez chaque ligne.'],
  sharesOff: [
    'Shares{group} must total {total}% — currently {sum}%.',
    'Les quotes-parts{group} doivent totaliser {total} % — actuellement {sum} %.',
  ],
} as const;

export function fieldMessage(language: string, name: keyof typeof MESSAGES, values: CopyValues = {}): string {
  return fillIn(MESSAGES[name][language === 'fr' ? 1 : 0], values);
}
