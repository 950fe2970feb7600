/*
 * Zooms in the picture of one skill over a dark backdrop, runs the waiting callback after half the
 * time and then closes.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { Tween } from '../../../engine/time/tween';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BattleSplash } from './BattleSplash';
import { zoomIn } from './zoom';

const HALF = 500;

const BaguaSkillShowSkin = skin(
  'BaguaSkillShowSkin',
  {},
  image('imgBagua', { horizontalCenter: 0, verticalCenter: -120 }),
);

/** The skill of the bagua card springs forward. It is used half-way. */
export class BaguaSkillShowPanel extends skinned(BattleSplash, BaguaSkillShowSkin) {
  protected override initUI(): void {
    this.addBackdrop();
  }

  override OnOpen(skillId: number): void {
    super.OnOpen();
    this.imgBagua.source = SkillsConfig.GetSkillShowImg(skillId);
    zoomIn(this.imgBagua);
    // The first tick at 500 ms runs the callback; the second at 1000 finds it gone and closes,
    // after the 900 ms zoom. Without a callback the first tick closes.
    this.AddTimer(HALF, 2, () => {
      if (!this.callBack()) this.CloseSelf();
    });
  }

  override OnClose(): void {
    Tween.removeTweens(this.imgBagua);
    super.OnClose();
  }
}
