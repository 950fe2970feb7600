import { MessageDef } from '../../../../core/events/MessageDef';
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
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = UnparalleledRecordItemPanle;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.open('匹配记录');
    this.observe(MessageDef.ZHENG_BA_RECORD, () =>
      this.show([...GG.Arena.zhengBaRecordList].reverse(), '暂无匹配记录'),
    );
    GG.Arena.sendGetZhengBaOP(LadderRequest.Records);
  }
}
