/*
 * Draws one reward of an event and lets the player claim it. The list that owns the row supplies
 * texts, state flags and a claim action, so the row needs to know neither the event nor the kind
 * of reward. A tap claims or shows the hint; the row itself changes only when it gets new data.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { EventReward } from '../eventSteps';

export interface ShownReward extends EventReward {
  text: string;
  rewards: readonly RewardEntry[];
  /** What is said before it is reached. */
  hint: string;
  /**
   * Sends the claim for this reward. The closure already holds the model and the threshold that
   * identifies it.
   */
  take(): void;
}

const DTRewardItemSkin = skin(
  'DTRewardItemSkin',
  { width: 560, height: 146 },
  image({ source: pictures.row, ...whole }),
  label('lbDesc', { look: 'heading', size: 22, left: 18, top: 12, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, left: 18, top: 46 }),
  dottedButton('btnGet', { label: '领取', right: 18, verticalCenter: 8 }),
  image('imgTaken', { source: 'tyzy_syicon_ylq', right: 30, verticalCenter: 8 }),
);

/** A reward of an event: for many tasks, or for recharging. */
export class EventRewardItem extends skinned(ItemRenderer<ShownReward>, DTRewardItemSkin) {
  override addEvents(): void {
    // The data is read at the tap, not when the handler is added, so a row that has been given
    // another reward acts on the current one.
    this.AddClick(this.btnGet, () => {
      if (this.data.isReached) this.data.take();
      else GG.UserTips.InfoTip(this.data.hint);
    });
  }

  protected override dataChanged(): void {
    const { text, rewards, isReached, isTaken } = this.data;
    this.lbDesc.text = text;
    this.list.dataProvider = rewards;
    this.btnGet.visible = !isTaken;
    this.imgTaken.visible = isTaken;
    // A taken reward is reached too, but its button is hidden, so the red point shows only while
    // the reward waits.
    this.btnGet.redPoint.visible = isReached;
    UIHelper.SetGrayFilter(this.btnGet, !isReached);
  }
}
