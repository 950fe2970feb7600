/*
 * Draws one reward of the bar of luck and lets the player take it. The row itself is config data,
 * while luck and taken rewards are read from the model on each use, so the red point and the tap
 * judge by the same rule. The look is set only in dataChanged, so a change in the model shows once
 * the list passes its rows on again.
 */
import { BitUtil } from '../../../../core/helpers/BitUtil';
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { RoundStageRow } from '../../../tables';

export const stageWidth = 112;

const LuckTurntableItemSkin = skin(
  'LuckTurntableItemSkin',
  { width: stageWidth, height: 134, touchEnabled: true, touchChildren: false },
  image('imgBg', whole),
  itemBaseNotName('item', { horizontalCenter: 0, top: 8 }),
  label('lbValue', { look: 'number', horizontalCenter: 0, bottom: 6, wordWrap: false }),
  redPoint({ right: 0, top: -4 }),
);

/** Places from which on the ground is a richer one. */
const richer = [3, 5];

/** A reward for luck. */
export class LuckTurntableItem extends skinned(ItemRenderer<RoundStageRow>, LuckTurntableItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, this._tap);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, value, item } = this.data;
    // Counts the thresholds passed: index 2 gives picture 1, index 4 gives 2, and index 5 or more
    // gives 3.
    this.imgBg.source = `ui_xyzp_di0${1 + richer.filter((place) => index >= place).length}`;
    this.item.data = item[0];
    this.lbValue.text = value;
    const { isReached, isTaken } = this._state;
    this.redPoint.visible = isReached && !isTaken;
    UIHelper.SetGrayFilter(this.item, isTaken);
  }

  private get _state() {
    const { type, index, value } = this.data;
    const { luckval = 0, rewardflag = 0 } = GG.LuckturntableModel.lucklist.get(type) ?? {};
    // Luck equal to the value is enough. Taken rewards are bits of one number, tested at the row's
    // index; without an entry for the type both count as 0.
    return { isReached: luckval >= value, isTaken: BitUtil.Has(rewardflag, index) };
  }

  /** Until it can be taken, a tap describes it. */
  private _tap(): void {
    const { type, index } = this.data;
    const { isReached, isTaken } = this._state;
    // A reward that was taken falls through to the details as well, so it is not asked for twice.
    if (isReached && !isTaken) GG.LuckturntableModel.SendProReward(type, index);
    else this.item.showDetail();
  }
}
