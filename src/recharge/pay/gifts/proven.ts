import type { Cost } from '../../../core/checks/Checker';
import type { Asked } from '../../../core/helpers/Asked';
import { GG } from '../../../core/registry/GG';

/** Shows what the player has gained by those of his claims that, as the server has told now, were granted. */
export function showGranted<Row>(
  claims: Asked,
  rows: readonly Row[],
  idOf: (row: Row) => number,
  isTaken: (row: Row) => boolean,
  rewardsOf: (row: Row) => readonly Cost[],
): void {
  for (const row of rows) {
    if (isTaken(row) && claims.confirm(idOf(row))) GG.UserTips.showGetRewardTips(rewardsOf(row));
  }
}
