import { DateFormats } from '../../../../core/time/DateFormats';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import type { Sproto } from '../../../../net/schema';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';

const word = { wordWrap: false } as const;
const won = 1;

const WildReItemSkin = skin(
  'WildReItemSkin',
  { width: 616, height: 190 },
  image({ source: pictures.row, ...whole }),
  image('imgResult', { width: 84, height: 84, x: 20, verticalCenter: 0 }),
  label('lbName', { look: 'heading', size: 22, x: 126, y: 14, ...word }),
  label('lbTime', { look: 'note', right: 18, y: 18, ...word }),
  rowList('list', { itemRenderer: ItemBase, gap: 26, x: 132, y: 54 }),
  label('lbNothing', { text: '未获得奖励', look: 'note', x: 126, y: 96, ...word }),
);

/** A battle that the player fought for treasures. */
export class WildReItemPanel extends skinned(ItemRenderer<Sproto['wild_record']>, WildReItemSkin) {
  protected override dataChanged(): void {
    const { win, name = '', time = 0, rewards = [] } = this.data;
    this.imgResult.source = win === won ? 'ui_yewai_win' : 'ui_yewai_loss';
    this.lbName.text = name;
    this.lbTime.text = DateFormats.format_2(time * 1000);
    this.list.dataProvider = rewards;
    this.lbNothing.visible = !rewards.length;
  }
}
