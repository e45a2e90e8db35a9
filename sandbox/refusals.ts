import { text } from './text';

/** What people read who are not let in. */
export const REFUSALS = {
  wrongPassword: text(
    'The phone number or password is incorrect.',
    'Le numéro ou le mot de passe est incorrect.',
  ),
  wrongCode: text('This code is not right.', "Ce code n'est pas le bon."),
  codeExpired: text('The code has expired.', 'Le code a expiré.'),
  tooMany: text('Too many attempts.', 'Trop de tentatives.'),
  numberTaken: text('This number already has an account.', 'Ce numéro a déjà un compte.'),
  invitationUsed: text('This invitation has already been used.', 'Cette invitation a déjà servi.'),
  invitationExpired: text('This invitation has expired.', 'Cette invitation a expiré.'),
  invitedAnother: text(
    'This invitation is for another phone number.',
    'Cette invitation est destinée à un autre numéro.',
  ),
};
