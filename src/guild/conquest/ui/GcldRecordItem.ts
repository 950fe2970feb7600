import type { Sproto } from '../../../net/schema';
import { BattleRecordRow } from '../../../shared/dungeons/BattleRecordRow';
import { Color } from '../../../ui/widgets/Color';

type Challenge = Sproto['plunderCity_challenge_data'];

/** A challenge, as the player has lived through it. */
export class GcldRecordItem extends BattleRecordRow {
  protected override dataChanged(): void {
    const challenge: Challenge = this.data;
    const { time = 0, name = '' } = challenge;
    const [before, after] = wordsFor(challenge);
    this.showRecord(time, [{ text: before }, { text: name, style: { color: Color.YellowWishColor } }, { text: after }]);
  }
}

/** What stands before and after the other's name. `iswin` tells whether the challenger won. */
function wordsFor({ initiative, iswin }: Challenge): [string, string] {
  if (initiative) return ['您对玩家 ', ` 发起挑战,${iswin ? '大获全胜' : '不幸落败'}`];
  return iswin ? ['您受到玩家 ', ' 对你发起挑战,不幸落败'] : ['玩家 ', ' 对你发起挑战,大获全胜'];
}
