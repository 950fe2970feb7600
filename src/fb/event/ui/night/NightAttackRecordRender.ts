import { DateFormats } from '../../../../core/time/DateFormats';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import type { Sproto } from '../../../../net/schema';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';

type Robbery = Sproto['nightattackwc_rob'];

const NightAttackRecordRenderSkin = skin(
  'NightAttackRecordRenderSkin',
  { width: 616, height: 96 },
  image({ source: pictures.row, ...whole }),
  label('lbDate', { look: 'note', x: 16, y: 20, wordWrap: false }),
  label('lbTime', { look: 'note', x: 16, y: 52, wordWrap: false }),
  label('lbText', { left: 140, right: 16, verticalCenter: 0 }),
);

/** A robbery, as the player has lived through it. */
export class NightAttackRecordRender extends skinned(ItemRenderer<Robbery>, NightAttackRecordRenderSkin) {
  protected override dataChanged(): void {
    const { time = 0, name = '' } = this.data;
    this.lbDate.text = DateFormats.format_15(time * 1000);
    this.lbTime.text = DateFormats.format_6(time * 1000);
    const [before, after, points = ''] = wordsFor(this.data);
    const style = { color: Color.Green };
    this.lbText.textFlow = [{ text: before }, { text: name, style }, { text: after }, { text: String(points), style }];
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
