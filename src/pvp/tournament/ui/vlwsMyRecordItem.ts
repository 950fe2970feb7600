import { MatchRow } from './MatchRow';

/** A match of the player's own. */
export class vlwsMyRecordItem extends MatchRow {}
