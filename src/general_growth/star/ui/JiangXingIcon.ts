import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import type { JxVO } from '../JxVO';

/** Width of a star with its frame. */
export const STAR_SIZE = 110;

const inFrame = (size: number) => ({ width: size, height: size, x: (STAR_SIZE - size) / 2, y: (STAR_SIZE - size) / 2 });

const JiangXingIconSkin = skin(
  'JiangXingIconSkin',
  { width: STAR_SIZE, height: 138 },
  image('imgBg', { source: 'ui_jx_kuangdi', ...inFrame(STAR_SIZE) }),
  image('imgIcon', inFrame(72)),
  image('imgFrame', inFrame(STAR_SIZE)),
  image('imgSelect', { source: 'ui_jx_quan', ...inFrame(STAR_SIZE + 8), visible: false }),
  generalStarLevel('starLv', { horizontalCenter: 0, y: 82, scaleX: 0.75, scaleY: 0.75 }),
  label('labName', { look: 'number', horizontalCenter: 0, y: 112, wordWrap: false }),
);

/** A star that generals wear, with the stars of its own. */
export class JiangXingIcon extends skinned(ItemRenderer<JxVO | undefined>, JiangXingIconSkin) {
  protected override dataChanged(): void {
    const star = this.data;
    this.imgBg.source = 'ui_jx_kuangdi';
    this.imgIcon.source = star?.icon ?? '';
    this.imgFrame.source = star ? `ui_jx_${star.quality}` : '';
    this.labName.text = star?.itemConfig?.name;
    ItemBase.SetColor(this.labName, star?.quality ?? 0);
    this.setStarLv(star?.starLv ?? 0);
  }

  setStarLv(stars: number): void {
    this.starLv.StarLv = stars;
  }
}

export const jiangXingIcon = part(JiangXingIcon);
