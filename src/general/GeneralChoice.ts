import type { NewGeneralInfo } from './NewGeneralInfo';

/** Why a general looks as he does in a list of those who can be chosen. */
export type ChoiceMark =
  /** Nothing is to be said of him. */
  | 'open'
  /** He would fit, and an arrow points at him. */
  | 'fitting'
  /** The one whom everything is about. */
  | 'target'
  | 'chosen'
  /** He cannot be chosen, and looks so. */
  | 'closed';

/** A general in such a list. */
export interface GeneralChoice {
  general: NewGeneralInfo;
  mark: ChoiceMark;
  isRed?: boolean;
}
