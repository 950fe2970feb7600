/*
 * Turns one arena fight record into a row: a sentence with the other player's name in colour, and
 * the change of place with an arrow. Both helpers read the record from the player's side, so iswin
 * means that he won, whoever began the fight.
 */
import type { Sproto } from '../../../net/schema';
import { BattleRecordRow } from '../../../shared/dungeons/BattleRecordRow';
import { Color } from '../../../ui/widgets/Color';

type Fight = Sproto['record_data_kai'];

/** A fight in the arena, as the player has lived through it. */
export class ArenaRecordItemPanle extends BattleRecordRow {
  protected override dataChanged(): void {
    const fight: Fight = this.data;
    const { time = 0, name = '' } = fight;
    const [before, after] = wordsFor(fight);
    this.showRecord(time, [{ text: before }, { text: name, style: { color: Color.YellowWishColor } }, { text: after }]);
    // Positive when the place number has grown: rank 8 with orank 5 gives 3, shown as 3名.
    const fall = (fight.rank ?? 0) - (fight.orank ?? 0);
    this.showChange(`${Math.abs(fall)}名`, arrowFor(fight, fall));
  }
}

/** What stands before and after the other's name. */
function wordsFor({ initiative, iswin }: Fight): [string, string] {
  if (initiative) return ['您对玩家 ', ` 发起挑战,${iswin ? '大获全胜' : '不幸落败'}`];
  return iswin ? ['玩家 ', ' 对你发起挑战,大获全胜'] : ['您受到玩家 ', ' 对你发起挑战,不幸落败'];
}

function arrowFor({ initiative, iswin }: Fight, fall: number): string {
  if (initiative) return iswin && fall ? 'tyzy_jiantoulv' : '';
  return !iswin && fall > 0 ? 'tyzy_jiantouhong' : '';
}
