/** What `sendSignIn` asks for. */
export enum SignKind {
  /** A day's signature, and today's reward for recharging after it. */
  Day,
  /** A day that was missed. */
  Repair,
  /** A box for many signatures. */
  Box,
}
