/*
 * Shows two currencies, god and yb, in a row at the top right of the main screen. The skin builds
 * the row, initUI sets the icons and the layout that do not depend on an opening, and OnOpen wires
 * the taps, starts the hiding beneath windows and hands _show to follow. _show copies the amounts
 * from the actor model into the labels. OnClose ends the hiding that OnOpen began.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { LineLayout } from '../../../engine/ui/lines';
import { skin, skinned } from '../../../engine/ui/skin';
import { GameGetMoneyUtil } from '../../../shared/trade/GameGetMoneyUtil';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { hostButtons } from '../../../ui/framework/hostButtons';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { canShakeGoldTree } from '../../../ui/widgets/price/goldTree';
import { mainTopPanelItem } from '../../../ui/widgets/price/MainTopPanelItem';
import { hideBeneathWindows } from '../coveredByWindows';

const edge = 8;

const MainTopPanelSkin = skin(
  'MainTopPanelSkin',
  {},
  row('gpMoney', { gap: 6, right: edge, top: 8 }, mainTopPanelItem('god'), mainTopPanelItem('yb')),
);

/** The currencies at the top of the main screen. */
export class MainTopPanel extends skinned(BaseEuiView, MainTopPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;
  /**
   * Does nothing until OnOpen puts the real stop function here, so OnClose can call it without a
   * check.
   */
  private _stopHiding = () => {};

  protected override initUI(): void {
    this.god.iconImg = 'tyzy_huobi1';
    this.yb.iconImg = 'tyzy_huobi3';
    this.yb.setAddBtn(!LocationProperty.UnRecharge());
    // On other systems the row keeps the place and the direction that the skin gave it.
    if (!LocationProperty.SmallSys()) return;
    // One below the other they fit between the player's name and the host's buttons.
    this.gpMoney.right = edge + hostButtons.width;
    this.gpMoney.layout = new LineLayout(true);
  }

  override OnOpen(): void {
    this.AddClick(this.god, GameGetMoneyUtil.GoToGoldTree2);
    this.AddClick(this.yb, openRecharge);
    this._stopHiding = hideBeneathWindows(this);
    GG.ExchangeModel.exchangeInfo();
    this.follow(this._show);
  }

  override OnClose(): void {
    this._stopHiding();
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  private _show(): void {
    const { gold, yb } = GG.actorModel;
    this.god.label = CommonUtils.overLength(gold);
    this.yb.label = CommonUtils.overLengthOne(yb);
    // Either reason is enough for the red point: a shake of the gold tree or a possible exchange.
    this.god.showRedPoint(canShakeGoldTree() || GG.ExchangeModel.CanExchange());
  }
}
