/*
 * Draws one line of the strengths of a profession: an icon, a name and five stars. The row has a
 * fixed five images, and new data just swaps their pictures.
 */
import { row } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';

const star = () => image({ width: 30, height: 30 });

const ZhuanZhiAttrItemSkin = skin(
  'ZhuanZhiAttrItemSkin',
  { height: 34 },
  row(
    { gap: 12, align: 'center', verticalCenter: 0 },
    image('imgIcon'),
    label('lbName', { look: 'heading', wordWrap: false }),
    row('gpStar', { gap: 4 }, star(), star(), star(), star(), star()),
  ),
);

export interface Strength {
  icon: string;
  name: string;
  stars: number;
}

/** How good a profession is at something. */
export class ZhuanZhiAttrItem extends skinned(ItemRenderer<Strength>, ZhuanZhiAttrItemSkin) {
  protected override dataChanged(): void {
    const { icon, name, stars } = this.data;
    this.imgIcon.source = icon;
    this.lbName.text = name;
    // The index counts from 0, so 3 stars light the images 0, 1 and 2 and leave 3 and 4 unlit.
    // More than five light all five.
    this.gpStar.children.forEach((one, index) => {
      (one as Image).source = index < stars ? 'ui_bwjm_xingxing01' : 'ui_bwjm_xingxing02';
    });
  }
}
