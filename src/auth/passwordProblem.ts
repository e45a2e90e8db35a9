const MIN_LENGTH = 8;

/** Why a new password is not taken; the length comes first. */
export function passwordProblem(password: string, confirmation: string) {
  if (password.length < MIN_LENGTH) return 'passwordMin';
  return password === confirmation ? null : 'passwordMismatch';
}
