import { GG } from '../../../../core/registry/GG';
import type { Sproto } from '../../../../net/schema';
import { BattleRecordRow } from '../../../../shared/dungeons/BattleRecordRow';
import { Color } from '../../../../ui/widgets/Color';
import { ListPopup } from '../../../../ui/widgets/lists/ListPopup';
import { LadderRequest } from '../../SeasonLadder';

/** A match of the player, whose opponent may have been nobody. */
export class UnparalleledRecordItemPanle extends BattleRecordRow {
  protected override dataChanged(): void {
    const { time = 0, name, win }: Sproto['arenaking_record'] = this.data;
    this.showOwnHead();
    this.showRecord(time, [
      { text: '您与' },
      { text: name || '机器人', style: { color: Color.YellowWishColor } },
      { text: `的对战中，${win ? '大获全胜' : '不幸惜败'}` },
    ]);
  }
}

/** The player's matches on the ladder, the last one first. */
export class UnparallelRecordPanle extends ListPopup {
  override OnOpen(): void {
    this.open('匹配记录', UnparalleledRecordItemPanle, '暂无匹配记录', () => [...GG.Arena.zhengBaRecordList].reverse());
    GG.Arena.sendGetZhengBaOP(LadderRequest.Records);
  }
}
