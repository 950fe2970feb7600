import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { buyGoods } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { ITEM_QUALITY } from '../../../items/constants/itemKinds';
import { ShopResolveItem } from '../../../shared/items/ShopResolveItem';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';

const width = 590;

const ShopResolveSkin = popupSkin(
  'ShopResolveSkin',
  { title: '橙装分解', width: 654 },
  group(
    { width, height: 64 },
    priceIcon('priceIcon', { x: 8, verticalCenter: 0 }),
    button('GetWay', { label: '获取途径', skinName: 'BlueButtonSkin', minWidth: 0, width: 160, right: 0, height: 60 }),
  ),
  scroller(
    { width, height: 640 },
    list('listView', { itemRenderer: ShopResolveItem, gap: 8, width, whenEmpty: '暂无可分解的橙装' }),
  ),
);

/** What orange equipment is made of. */
const blueprint = 2000025;

/** Takes the player's orange equipment apart, for what the equipment shop asks. */
export class ShopResolveLayer extends skinned(PopupView, ShopResolveSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.GetWay, () => buyGoods(blueprint, 1));
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    this.priceIcon.type = MoneyConst.JingZhuang;
    this.priceIcon.price = CommonUtils.overLength(GG.ShopManage.getBuyItemNums(MoneyConst.JingZhuang));
    this.listView.dataProvider = GG.UserBag.getBagEquipByLevelSort(ITEM_QUALITY.ORANGE_QUALITY);
  }
}
