/*
 * Offers the privilege for one hunt, with the rewards that come at once, its price and a link to
 * the rules. OnOpen stores the hunt and wires the taps, then hands _show to follow. _show reads
 * the configuration and the player's hunt, and displays either the price with the button or the
 * mark of an owned privilege.
 */
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { priceText } from '../../../../shared/trade/priceText';
import { NewTreasureType } from '../../../../shop/constants/NewTreasureType';
import { HelpType } from '../../../../ui/framework/HelpType';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const NewDunShuTeQuanSkin = popupSkin(
  'NewDunShuTeQuanSkin',
  { title: '寻踪特权', width: 560 },
  label({ text: '激活特权立即获得', look: 'heading' }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 14 }),
  label('labPrice', { look: 'title' }),
  button('btnBuy', { label: '购买', minWidth: 220 }),
  image('imgOwned', { source: 'ui_tyzy_yijihuo' }),
  label('labRules', { touchEnabled: true, height: 44, verticalAlign: 'middle' }),
);

/** Sells the privilege of the hunt for books. */
export class NewDunShuTeQuanPanel extends skinned(PopupView, NewDunShuTeQuanSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  private _hunt: number = NewTreasureType.DUNSHU_12;

  override OnOpen(hunt: number = NewTreasureType.DUNSHU_12): void {
    super.OnOpen();
    // Has to be stored before _show is followed, because _show looks up the privilege by this
    // field.
    this._hunt = hunt;
    UIHelper.SetLinkStyleLabel(this.labRules, '查看规则');
    this.AddClick(this.labRules, () => {
      // The text is looked up at the tap; if the table has none, no window opens.
      const rules = GG.Config.HelpInfoConfig?.[HelpType.NEWDUNSHUTQ]?.text;
      if (rules) GG.ViewManager.open('TipView', rules, '规则');
    });
    this.AddClick(this.btnBuy, () => {
      // The purchase and the price label use the same recharge id, so both must keep reading
      // dunshuPriRechargeId. The window closes right after the request and does not wait for the
      // outcome.
      GG.RechargeModel.sendRecharge(GG.Config.LuckBaseConfig?.dunshuPriRechargeId ?? 0);
      this.CloseSelf();
    });
    this.follow(this._show);
  }

  private _show(): void {
    const { dunshuPriReward = [], dunshuPriRechargeId = 0 } = GG.Config.LuckBaseConfig ?? {};
    // A hunt about which nothing is known yet counts as not owned, so the button is offered.
    const isOwned = GG.TreasureHuntModel.GetTreasureInfo(this._hunt)?.prioritystatus ?? false;
    this.list.dataProvider = dunshuPriReward;
    this.labPrice.text = priceText(dunshuPriRechargeId);
    // Price and button exclude the mark below; both sides are set on every run, so the view can
    // change over while it is open.
    for (const part of [this.labPrice, this.btnBuy]) UIHelper.SetVisible(part, !isOwned);
    UIHelper.SetVisible(this.imgOwned, isOwned);
  }
}
