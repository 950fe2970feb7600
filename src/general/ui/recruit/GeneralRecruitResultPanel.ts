/*
 * Deals the drawn generals as cards, then offers to close or to draw as many of the same kind
 * again. OnOpen keeps type and count from the result and starts both the cards and a timer; when
 * the timer fires, the price and the buttons appear. Drawing again sends a request and closes the
 * panel without waiting for the answer.
 */
import { Checker } from '../../../core/checks/Checker';
import { ownedOf } from '../../../core/money/ownedOf';
import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { drawnCards } from '../../../shared/general/DrawnCards';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { night } from '../../../ui/framework/skinParts';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { recruitCost } from '../../recruitCost';

const GeneralRecruitResultSkin = skin(
  'GeneralRecruitResultSkin',
  {},
  night(true),
  image({ source: 'ui_gxhd_hdwj', horizontalCenter: 0, verticalCenter: -510 }),
  drawnCards('gpCards', { horizontalCenter: 0, verticalCenter: -30 }),
  priceIcon('price', { horizontalCenter: 160, verticalCenter: 424 }),
  row(
    'gpButtons',
    { gap: 60, horizontalCenter: 0, verticalCenter: 490 },
    button('btnClose', { label: '确 定', skinName: 'BlueButtonSkin', width: 260, height: 72 }),
    button('btnAgain', { width: 260, height: 72 }),
  ),
);

/**
 * Milliseconds until the buttons appear. A single draw waits 2000, and any other count waits 3300,
 * as more cards have to be dealt.
 */
const [buttonsAfterOne, buttonsAfterTen] = [2000, 3300];

/** Turns over the cards of the generals who were recruited. */
export class GeneralRecruitResultPanel extends skinned(BaseEuiView, GeneralRecruitResultSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly showsGains = true;
  treasureType = 1;
  drawCount = 1;

  override OnOpen({ luck_type = 1, drawcnt = 1, rewards }: Sproto['sc_luck_ret_request'] = {}): void {
    this.treasureType = luck_type;
    this.drawCount = drawcnt;
    const isSingle = drawcnt === 1;
    this.AddClick(this.btnClose, this.CloseSelf);
    this.AddClick(this.btnAgain, this._drawAgain);
    // Price and buttons stay away while the cards are dealt, so the panel cannot be closed by them
    // before the wait is over.
    this.gpButtons.visible = this.price.visible = false;
    // follow starts when the timer fires and not in OnOpen, because _showButtons makes the buttons
    // visible and would end the wait at once.
    this.AddTimer(isSingle ? buttonsAfterOne : buttonsAfterTen, 1, () => this.follow(this._showButtons));
    this.gpCards.deal(toRewards(rewards));
  }

  override OnClose(): void {
    // Done here and not in the button handlers, so it covers both of them, as each ends in
    // CloseSelf.
    GG.TreasureHuntModel.isRecruitReward = false;
  }

  private _showButtons(): void {
    // The cost is worked out when the buttons are shown, and again in _drawAgain at the tap, so no
    // stored price can grow stale in between.
    const cost = recruitCost(this.treasureType, this.drawCount);
    this.gpButtons.visible = this.price.visible = true;
    this.btnAgain.label = `再招${this.drawCount}次`;
    this.price.type = cost.id;
    this.price.price = cost.count;
    // Type and id together name what is counted; the icon above gets by with the id.
    this.price.setMyCount(ownedOf(cost.type, cost.id));
  }

  private _drawAgain(): void {
    const { treasureType, drawCount } = this;
    if (Checker.Data(recruitCost(treasureType, drawCount), true, true)) {
      GG.TreasureHuntModel.SendTreasure(treasureType, drawCount);
    }
    // Closes in either case, also when the check failed and nothing was sent.
    this.CloseSelf();
  }
}
