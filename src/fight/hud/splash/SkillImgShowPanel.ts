/*
 * Shows a skill picture and a buff name, each with its own zoom, and closes when neither is
 * visible any more. SetSkillShow can be called again while the panel is open, so the two may
 * overlap: a name started 300 ms after a picture keeps the panel open until 1200 ms.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { Tween } from '../../../engine/time/tween';
import { group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { scaleFromMiddle } from '../../../ui/framework/scaleFromMiddle';
import { BattleSplash } from './BattleSplash';
import { FAR, SPRING, zoom, zoomIn } from './zoom';

const AWAY = 400;
const away = { visible: false } as const;

const SkillImgShowSkin = skin(
  'SkillImgShowSkin',
  {},
  image('imgSkillShow', { horizontalCenter: 0, verticalCenter: -180, ...away }),
  group({ horizontalCenter: 0, verticalCenter: 20, width: 0, height: 0 }, image('imgSkillName', away)),
);

/** Announces skills of books, and buffs that have a name of their own. */
export class SkillImgShowPanel extends skinned(BattleSplash, SkillImgShowSkin) {
  override OnOpen(mode: number, id: number): void {
    super.OnOpen();
    this.SetSkillShow(mode, id);
  }

  override OnClose(): void {
    for (const picture of [this.imgSkillShow, this.imgSkillName]) {
      Tween.removeTweens(picture);
      // A name left visible would make mode 2 do nothing if this panel opened again.
      picture.visible = false;
    }
    super.OnClose();
  }

  /** 1 shows a skill, 2 the name of a buff, unless there is one already. */
  SetSkillShow(mode: number, id: number): void {
    const { imgSkillShow, imgSkillName } = this;
    if (mode === 1) {
      imgSkillShow.source = SkillsConfig.GetSkillShowImg(id);
      imgSkillShow.visible = true;
      // zoomIn removes running tweens, so a new skill also cancels the pending hiding of the one
      // before.
      zoomIn(imgSkillShow).call(() => this._hide(imgSkillShow));
    } else if (mode === 2 && !imgSkillName.visible) {
      imgSkillName.source = SkillsConfig.GetSpecialBuffName(id);
      imgSkillName.visible = true;
      scaleFromMiddle(imgSkillName);
      imgSkillName.scaleX = imgSkillName.scaleY = FAR;
      zoom(imgSkillName).call(() => this._hide(imgSkillName));
      imgSkillName.x = AWAY;
      // Started after zoom, which would otherwise remove it; the name slides from 400 to the
      // middle while it grows.
      Tween.get(imgSkillName).to({ x: 0 }, SPRING);
    } else if (mode !== 1 && mode !== 2 && !imgSkillShow.visible && !imgSkillName.visible) this.CloseSelf();
  }

  private _hide(picture: { visible: boolean }): void {
    picture.visible = false;
    if (!this.imgSkillShow.visible && !this.imgSkillName.visible) this.CloseSelf();
  }
}
