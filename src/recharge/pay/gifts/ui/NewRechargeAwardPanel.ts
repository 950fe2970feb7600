import { LocationProperty } from '../../../../core/host/LocationProperty';
import { skinned } from '../../../../engine/ui/skin';
import { PagedPopup, pagedPopupSkin } from '../../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { PropTabBarSeItem } from '../../../../ui/framework/tabItems';
import {
  NewRecharge200Panel,
  NewRechargeAnyPanel,
  NewRechargeMaxPanel,
  NewRechargeThirtyPanel,
} from './NewRechargeAnyPanel';

const FirstRechargeMainSkin = pagedPopupSkin('FirstRechargeMainSkin', '首充赠礼');

/** Gifts for the first payments, a page for each amount. */
export class NewRechargeAwardPanel extends skinned(PagedPopup, FirstRechargeMainSkin) {
  static GET_TAB_DATAS = () =>
    tabsOf(NewRechargeAnyPanel, NewRechargeThirtyPanel, NewRechargeMaxPanel, NewRecharge200Panel);

  /** Stays closed where payments are switched off, whatever leads here. */
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  protected override initUI(): void {
    super.initUI();
    this.commonDialog.setTabItemSkin(PropTabBarSeItem);
    this.commonDialog.notClickMask = true;
    this.commonDialog.showReturnBtn(LocationProperty.SmallSys());
  }
}
