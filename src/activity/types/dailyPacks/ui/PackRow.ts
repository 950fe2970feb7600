import { GG } from '../../../../core/registry/GG';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType62Data, DailyPack } from '../ActivityType62Data';

const noteColor = '0xb7a58c';

/** "每日限购：2/3", after the pack's name */
export const limitText = (left: number, count: number, name = ''): string =>
  `${name && `${name}　`}|C:${noteColor}&T:每日限购：${left}/${count}|`;

/** Base of the rows with a pack of the day. */
export abstract class PackRow extends ActivityRow<DailyPack> {
  protected get activity(): ActivityType62Data {
    return GG.NewActivityModel.GetActivityDataById(this.data.Id) as ActivityType62Data;
  }

  /** Hook: the page on which the pack stands, from 0. */
  protected get page(): number {
    return 0;
  }

  protected override describe(row: DailyPack): RowLook {
    const { activity } = this;
    const { type, count, recharge, reward, packname } = row;
    const canGet = activity.canGet(type);
    const open = activity.isSoldOut(row) ? RowState.SoldOut : RowState.Open;
    return {
      state: canGet ? RowState.Claimable : open,
      text: limitText(Math.max(0, count - activity.hasGetTimes(type)), count, packname),
      rewards: reward,
      action: canGet ? '领取' : `${recharge}元`,
      act: () => activity.take(row),
    };
  }

  protected override show(look: RowLook): void {
    super.show(look);
    const isLocked = look.state !== RowState.Claimable && this.activity.isLocked(this.data, this.page);
    UIHelper.setGray(this.btnAct, !isLocked);
  }
}
