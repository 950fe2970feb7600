import { CommonUtils } from '../../core/helpers/CommonUtils';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { medalOf } from './GangBossRankItemPanel';

const line = { look: 'number', verticalCenter: 0, wordWrap: false } as const;

const HurtItemSkin = skin(
  'HurtItemSkin',
  { width: 252, height: 30 },
  group(
    { left: 0, width: 34, top: 0, bottom: 0 },
    image('imgMedal', { width: 28, height: 28, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { ...line, horizontalCenter: 0 }),
  ),
  label('lbName', { ...line, left: 38, maxWidth: 132 }),
  label('lbHurt', { ...line, right: 2 }),
);

/** What somebody has dealt to a boss, beside the battle. The first three have medals. */
export class HurtItem extends skinned(ItemRenderer<{ name?: string; damage?: number; injure?: number }>, HurtItemSkin) {
  protected override dataChanged(): void {
    const { name = '', damage, injure } = this.data ?? {};
    const place = this.itemIndex + 1;
    this.imgMedal.source = medalOf(place);
    this.lbPlace.text = medalOf(place) ? '' : String(place);
    this.lbName.text = name;
    this.lbHurt.text = CommonUtils.overLength(damage || injure || 0);
  }
}
