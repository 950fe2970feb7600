import { MatchRow } from './MatchRow';

/** A match on which the player has bet. */
export class vlwsRecordItem extends MatchRow {
  protected override isBet = true;
}
