/*
 * Draws the gift for one level: the player's level against the required one, the rewards, how many
 * gifts are left, and either a button or a stamp. The state and weight arrive ready-made in the
 * data; the number left is read from the model at drawing time.
 */
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { skinned } from '../../../engine/ui/skin';
import type { LevelGiftRow } from '../../../recharge/tables';
import { activityRowSkin } from '../../../shared/activities/activitySkins';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GiftState, type LevelGift } from '../levelGifts';

const FuliLvGiftBagItemSkin = activityRowSkin('FuliLvGiftBagItemSkin');

/**
 * The record type demands an entry for each state, so a new state will not compile until it has a
 * stamp. The empty one leaves room for the button.
 */
const stamps: Readonly<Record<GiftState, string>> = {
  [GiftState.Reached]: '',
  [GiftState.TooHigh]: 'tyzy_syicon_wlq',
  [GiftState.Taken]: 'tyzy_syicon_ylq',
};

/** The gift of a level. */
export class FuliLvGiftBagItem extends skinned(ItemRenderer<LevelGift>, FuliLvGiftBagItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnAct, () => GG.FuliModel.sendLvGiftBag(this.data.config.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { config, state, weight } = this.data;
    // The weight decides this, while the button's visibility goes by the state.
    const canTake = weight === 0;
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(`等级${levelText(config)}`);
    this.rewards.dataProvider = config.reward ?? [];
    this._showLeft(config, state);
    this.btnAct.label = '领取';
    this.btnAct.visible = state === GiftState.Reached;
    UIHelper.setGray(this.btnAct, canTake);
    UIHelper.ShowRedPoint(this.btnAct, canTake);
    this.imgState.source = stamps[state];
  }

  private _showLeft({ id, number }: LevelGiftRow, state: GiftState): void {
    const left = GG.FuliModel.GetLvGiftSurpNum(id);
    // The number left matters only for gifts with a limited supply, and no longer once the player
    // has taken his.
    this.lbProgress.visible = Boolean(number) && state !== GiftState.Taken;
    this.lbProgress.text = `剩余：${left}`;
    this.lbProgress.textColor = left > 0 ? Color.l_green_2 : Color.RedColor;
  }
}

/**
 * Both levels appear with the player's own coloured: at level 45 a gift for 30 reads (45/30) with
 * a green 45, and at level 20 the 20 is red. An equal level counts as reached.
 */
function levelText({ level }: LevelGiftRow): string {
  const own = GG.actorModel.level;
  return `(${StringUtils.addColor(own, own >= level ? Color.BlackFrameGreen : Color.Red)}/${level})`;
}
