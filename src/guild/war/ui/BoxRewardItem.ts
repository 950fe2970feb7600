import { Tween } from '../../../engine/time/tween';
import { group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { WarBox } from '../GuildWarModel';

const size = 150;
const halfTurn = 250;

const BoxRewardItemSkin = skin(
  'BoxRewardItemSkin',
  { width: 180, height: 210 },
  group(
    'boxGp',
    { width: size, height: size, x: 90, y: 105, anchorOffsetX: size / 2, anchorOffsetY: size / 2 },
    image('boxImg', { source: 'ui_lmz_box', width: size, height: size, touchEnabled: true }),
    itemBaseNotName('showItem', { horizontalCenter: 0, verticalCenter: 0 }),
  ),
);

/** A box of the guild. Once somebody has opened it, it shows what was inside. */
export class BoxRewardItem extends skinned(ItemRenderer<WarBox>, BoxRewardItemSkin) {
  private _turn: Tween | undefined;
  private _turned = 0;

  get canOpen(): boolean {
    return !this.data.reward;
  }

  /** Turns the box over. Its content arrives with the next list. */
  OpenCard(): void {
    this._turn?.stop();
    this._turned = this.data.index ?? 0;
    this._turn = Tween.get(this.boxGp)
      .to({ scaleX: 0 }, halfTurn)
      .call(this._show, this)
      .to({ scaleX: 1 }, halfTurn)
      .call(this._show, this);
  }

  protected override dataChanged(): void {
    // While the box turns, the animation itself shows the content.
    if (this._turn?.isRunning && this.data.index === this._turned) return;
    this._turn?.stop();
    this.boxGp.scaleX = 1;
    this._show();
  }

  protected override delEvents(): void {
    this._turn?.stop();
  }

  private _show(): void {
    const { reward } = this.data;
    this.boxImg.visible = !reward;
    this.showItem.visible = reward !== undefined;
    if (reward) this.showItem.data = reward;
  }
}
