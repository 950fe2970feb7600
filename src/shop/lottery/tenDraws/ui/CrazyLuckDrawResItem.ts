/*
 * Draws one set of the ten draws as a card with a button below. dataChanged takes the state and
 * the best card from the model and dresses the parts to match. A click on the button draws, claims
 * or explains, depending on the state, and a click on the card opens all cards of the set. The
 * renderer keeps nothing but the set's number, so what the server answers reaches it by way of the
 * model.
 */
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { generalHandbookHeadItem } from '../../../../shared/general/GeneralHandbookHeadItem';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { DrawSetState } from '../CrazyLuckDrawModel';

const { Open, Waiting, Claimable, Claimed } = DrawSetState;

const CrazyLuckDrawResItemSkin = skin(
  'CrazyLuckDrawResItemSkin',
  { width: 176, height: 356 },
  image('cardBg', { source: 'ui_fksl_kabei', width: 160, height: 232, horizontalCenter: 0, top: 0 }),
  generalHandbookHeadItem('itemIcon', { horizontalCenter: 0, top: 0, touchChildren: false }),
  image('imgFlag', { source: 'ui_fksl_ylq', width: 128, height: 72, horizontalCenter: 0, top: 80 }),
  label('grpTips', { text: '点击查看全部', look: 'note', horizontalCenter: 0, top: 244, wordWrap: false }),
  dottedButton('btn', { minWidth: 0, width: 168, horizontalCenter: 0, bottom: 6 }),
);

/**
 * The Record type demands a text for every state, so a state added to the enum does not compile
 * until it has one here.
 */
const labels: Readonly<Record<DrawSetState, string>> = {
  [Open]: '十连抽',
  [Waiting]: '待领取',
  [Claimable]: '领取奖励',
  [Claimed]: '已领取',
};

/** A set of ten cards: its best one, and what can be done with it. Its data is the set's number. */
export class CrazyLuckDrawResItem extends skinned(ItemRenderer<number>, CrazyLuckDrawResItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btn, this._act);
    this.AddClick(this.itemIcon, this._showAll);
  }

  protected override dataChanged(): void {
    // Sets are numbered from 1, so this skips only a row that has no data yet.
    if (!this.data) return;
    const { CrazyLuckDrawModel: model } = GG;
    const state = model.GetSetState(this.data);
    const best = model.GetMostBetterRewardById(this.data);
    // The card's back and the best card exclude each other. A claimed set has an empty list of
    // cards, so it shows its back, with the flag over it. A drawn set also keeps its back when the
    // stars of its cards cannot be compared.
    this.cardBg.visible = !best;
    this.itemIcon.visible = this.grpTips.visible = Boolean(best);
    if (best) this.itemIcon.SetItemId(best.id);
    this.imgFlag.visible = state === Claimed;
    this.btn.label = labels[state];
    UIHelper.setGray(this.btn, state !== Claimed);
    // A waiting set gets no dot, because the player can do nothing with it before reaching the
    // level.
    UIHelper.ShowRedPoint(this.btn, state === Open || state === Claimable);
  }

  private _act(): void {
    const { CrazyLuckDrawModel: model } = GG;
    // Asked again at the click instead of being kept from dataChanged, so the action fits what the
    // model knows now. A claimed set matches no branch, and the click does nothing.
    const state = model.GetSetState(this.data);
    if (state === Open) model.SendDraw(this.data);
    else if (state === Claimable) model.SendGotReward(this.data);
    else if (state === Waiting) GG.UserTips.showTips('等级不足');
  }

  private _showAll(): void {
    const cards = GG.CrazyLuckDrawModel.GetGotRewardsById(this.data);
    // A set that is not drawn and one that is claimed both give an empty list, and there is
    // nothing to open.
    if (cards.length) GG.ViewManager.open('CrazyLuckDrawResultPanel', cards);
  }
}
