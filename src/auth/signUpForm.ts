/*
 * Holds the rules of the sign-up form as plain functions, apart from any screen. A form is never
 * changed in place: `changeForm` gives the next one, `signUpProblems` judges it and `registration`
 * turns it into the request. `signUpRefusals` goes the other way and brings the server's
 * objections back under the form's own field names.
 */
import { ApiError } from '@/core/apiError';
import type { CopyKey } from '@/i18n/en';
import { TERMS_VERSION } from '@/runtime/termsText';
import type { Channel } from './channels';
import { passwordProblem } from './passwordProblem';
import { isCameroonMobile, normalizeCameroonPhone } from './phone';

export interface SignUpForm {
  readonly name: string;
  readonly phone: string;
  readonly email: string;
  readonly password: string;
  readonly confirmation: string;
  readonly channel: Channel;
  readonly accepted: boolean;
}

/**
 * WhatsApp is also what `changeForm` falls back to when e-mail is no longer possible.
 */
export const EMPTY_FORM: SignUpForm = {
  name: '',
  phone: '',
  email: '',
  password: '',
  confirmation: '',
  channel: 'whatsapp',
  accepted: false,
};

/**
 * Holds texts ready to show, unlike `signUpProblems`, which gives keys that are still to be
 * translated.
 */
export type FieldErrors = Partial<Record<keyof SignUpForm, string>>;

/**
 * Looks at the shape only: something, an @, and a dot with something on both sides, without
 * spaces.
 */
export const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim());

/** A code cannot go to an address that has been taken back. */
export function changeForm(form: SignUpForm, change: Partial<SignUpForm>): SignUpForm {
  const next = { ...form, ...change };
  // Judged after the merge, so address and channel may change together. Once it has fallen back,
  // the channel stays there even when the address is completed again.
  return next.channel === 'email' && !isEmail(next.email) ? { ...next, channel: 'whatsapp' } : next;
}

/** Everything that is wrong, at once. */
export function signUpProblems(form: SignUpForm): Partial<Record<keyof SignUpForm, CopyKey>> {
  const problems: Partial<Record<keyof SignUpForm, CopyKey>> = {};
  // Spaces around the name do not count: " Al " has two letters and is refused.
  if (form.name.trim().length < 3) problems.name = 'fullNameRequired';
  // Normalized just as `registration` does it, so the number that is checked is the number that is
  // sent.
  if (!isCameroonMobile(normalizeCameroonPhone(form.phone))) problems.phone = 'phoneInvalid';
  if (form.email.trim() && !isEmail(form.email)) problems.email = 'emailInvalidOptional';
  const password = passwordProblem(form.password, form.confirmation);
  // There is one password problem at a time, and it goes to the field that has to be corrected.
  if (password) problems[password === 'passwordMin' ? 'password' : 'confirmation'] = password;
  if (!form.accepted) problems.accepted = 'requiredToContinue';
  return problems;
}

/** What the account is made of, in the server's names. */
export function registration({ name, phone, email, password, confirmation, channel }: SignUpForm) {
  // A blank address becomes undefined and so drops out of the JSON, instead of being sent as an
  // empty string.
  return {
    full_name: name.trim(),
    phone_e164: normalizeCameroonPhone(phone),
    email: email.trim() || undefined,
    password,
    password_confirmation: confirmation,
    locale: 'en',
    terms_version: TERMS_VERSION,
    verification_channel: channel,
  };
}

/** The server's objections to single fields; there are none in an answer of another shape. */
export function signUpRefusals(failure: unknown): FieldErrors {
  const fields = failure instanceof ApiError ? failure.fields : undefined;
  if (!fields || Array.isArray(fields)) return {};
  // A field can have several objections; the first one is shown.
  const first = (name: string) => (fields as Readonly<Record<string, readonly string[]>>)[name]?.[0];
  // The phone number may be objected to under either name, and `phone_e164` goes first. The
  // confirmation gets nothing here.
  return {
    name: first('full_name'),
    phone: first('phone_e164') ?? first('phone'),
    email: first('email'),
    password: first('password'),
  };
}
