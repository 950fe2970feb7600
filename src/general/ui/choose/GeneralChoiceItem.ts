/*
 * Turns a GeneralChoice into a head with a frame, a lock, a red point and a blinking arrow. The
 * mark decides both the frame and the arrow. _point alone starts and stops the blinking, and it is
 * called when the data changes and when the item's events are added or removed.
 */
import { Tween } from '../../../engine/time/tween';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { showHead } from '../../../shared/general/showHead';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { comHeroHeadIcon } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import type { ChoiceMark, GeneralChoice } from '../../GeneralChoice';

/**
 * Marks without an entry, 'fitting' among them, get no frame: the lookup falls back to ''.
 */
const frames: Readonly<Partial<Record<ChoiceMark, string>>> = {
  target: 'ui_wjhc_xuanzhongda',
  chosen: 'ui_wjhc_xuanzhongxiao',
  closed: 'ui_wjhc_di2',
};

const GeneralChoiceItemSkin = skin(
  'GeneralChoiceItemSkin',
  { width: 112, height: 142 },
  comHeroHeadIcon('head', { touchEnabled: false, touchChildren: false }),
  image('imgState', whole),
  image('imgLock', { source: 'ui_wj_zr_suotou1', width: 40, height: 40, horizontalCenter: 0, top: 36 }),
  image('imgArrow', { source: 'ui_jiantou_xia', width: 44, height: 44, horizontalCenter: 0, top: 34, visible: false }),
  redPoint({ right: -4, top: -4 }),
);

/** A general in a list of those who can be chosen, and whether he was. */
export class GeneralChoiceItem extends skinned(ItemRenderer<GeneralChoice>, GeneralChoiceItemSkin) {
  protected override dataChanged(): void {
    const { general, mark, isRed = false } = this.data;
    showHead(this.head, general);
    this.imgState.source = frames[mark] ?? '';
    this.imgLock.visible = general.mLock;
    this.redPoint.visible = isRed;
    this._point(mark === 'fitting');
  }

  protected override addEvents(): void {
    // The data may still be undefined here, hence the cast; the arrow then stays off.
    this._point((this.data as GeneralChoice | undefined)?.mark === 'fitting');
  }

  protected override delEvents(): void {
    // The tween loops without end, so it has to be stopped once the item no longer listens.
    this._point(false);
  }

  private _point(isPointing: boolean): void {
    // The arrow is already in the wanted state, so new data with the same mark does not restart
    // the blinking.
    if (isPointing === Tween.isMoving(this.imgArrow)) return;
    Tween.removeTweens(this.imgArrow);
    this.imgArrow.visible = isPointing;
    if (isPointing) Tween.get(this.imgArrow, { loop: true }).to({ alpha: 1 }, 100).to({ alpha: 0 }, 800);
  }
}
