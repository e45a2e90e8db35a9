export interface Permission {
  granted: boolean;
  /** False once the user has refused for good: only the phone's settings can change it then. */
  canAskAgain: boolean;
}
