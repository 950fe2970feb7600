import type { NewGeneralInfo } from './NewGeneralInfo';

/** How a general is marked in a list of candidates. */
export type ChoiceMark =
  /** No mark. */
  | 'open'
  /** He fits, and has an arrow. */
  | 'fitting'
  /** The general for whom others are chosen. */
  | 'target'
  | 'chosen'
  /** He cannot be chosen, and is grey. */
  | 'closed';

/** A general in such a list. */
export interface GeneralChoice {
  general: NewGeneralInfo;
  mark: ChoiceMark;
  isRed?: boolean;
}
