import type { Sproto } from '../../../../net/schema';
import { BattleRecordRow } from '../../../../shared/dungeons/BattleRecordRow';
import { Color } from '../../../../ui/widgets/Color';

type Robbery = Sproto['nightattackwc_rob'];

/** A robbery, as the player has lived through it. */
export class NightAttackRecordRender extends BattleRecordRow {
  protected override dataChanged(): void {
    const robbery: Robbery = this.data;
    const { time = 0, name = '' } = robbery;
    const [before, after, points = ''] = wordsFor(robbery);
    const style = { color: Color.Green };
    this.showRecord(time, [{ text: before }, { text: name, style }, { text: after }, { text: String(points), style }]);
  }
}

/** What stands before and after the other's name, and the points behind. */
function wordsFor({ initiative, iswin, rank = 0 }: Robbery): [string, string, number?] {
  if (initiative) {
    const before = '您对玩家 ';
    return iswin ? [before, ' 进行抢夺，大获全胜，获得积分 ', rank] : [before, ' 进行抢夺，不幸落败，未能获得积分'];
  }
  const before = '您遭受玩家 ';
  return iswin ? [before, ' 抢夺，大获全胜，积分不变'] : [before, ' 抢夺，不幸落败，损失积分 ', rank];
}
