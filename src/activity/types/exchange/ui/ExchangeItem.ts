/*
 * Turns an exchange row into what is drawn, and on a tap either tells the player why the trade
 * cannot go through or sends the request.
 */
import { GG } from '../../../../core/registry/GG';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { ExchangeData, type ExchangeRow } from '../ExchangeData';

/** Base of the rows of an exchange. */
export class ExchangeItem<Row extends ExchangeRow> extends ActivityRow<Row> {
  protected override describe(row: Row): RowLook {
    const data = ExchangeData.of(row);
    // A limit of 5 with 2 taken shows 3/5. A row without a limit shows no progress text, so this
    // value then goes unused.
    const left = (row.count ?? 0) - data.GetTaken(row);
    return {
      state: data.isWaiting(row) ? RowState.Claimable : RowState.Open,
      text: `消耗${row.cost.count}个`,
      rewards: row.reward,
      progress: row.count === undefined ? '' : `次数：${left}/${row.count}`,
      action: '兑换',
      act: () => exchange(row),
    };
  }
}

function exchange(row: ExchangeRow): void {
  const data = ExchangeData.of(row);
  // The limit is tested before the material, so a used-up row reports that even when both fail.
  // Holding exactly the cost is enough.
  if (data.isUsedUp(row)) GG.UserTips.InfoTip('兑换次数已达上限！');
  else if (data.count < row.cost.count) GG.UserTips.InfoTip('材料不足！');
  else GG.NewActivityModel.SendReward(row.Id, row.index);
}
