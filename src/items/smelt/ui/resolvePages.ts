import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import type { ItemData } from '../../../shared/items/ItemData';
import { ShopResolveItem } from '../../../shared/items/ShopResolveItem';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { BagType } from '../../constants/BagType';
import { ITEM_QUALITY, ItemCostType } from '../../constants/itemKinds';

const BagResovleSkin = pageSkin(
  'BagResovleSkin',
  label('lbTop', { look: 'heading', x: 30, y: 30, wordWrap: false }),
  priceIcon('held', { right: 30, y: 20 }),
  scroller(
    { x: 20, y: 84, width: 680, height: 960 },
    list('pieces', { itemRenderer: ShopResolveItem, gap: 8, whenEmpty: '暂无可分解的物品' }),
  ),
);

/** Pieces of one kind, each with its own button. */
abstract class ResolvePage extends skinned(BaseView, BagResovleSkin) {
  static override TITLE = '分解';
  static override BG = WindowBgType.BG2;

  protected abstract readonly promise: string;
  /** What comes of it. */
  protected readonly material: number = ItemCostType.DEITYEQUIP_PIECE;

  override OnOpen(): void {
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    this.lbTop.text = this.promise;
    this.held.type = this.material;
    this.held.price = CommonUtils.overLength(GG.ShopManage.getBuyItemNums(this.material));
    this.pieces.dataProvider = this.listPieces();
  }

  protected abstract listPieces(): ItemData[];
}

export class RoleChengResolvePanel extends ResolvePage {
  static override NAME = '主角橙装';
  static override ICON = 'dd_zb';

  protected readonly promise = '分解橙装百分百返还橙装碎片';
  protected override readonly material = MoneyConst.JingZhuang;

  protected listPieces(): ItemData[] {
    return GG.UserBag.getBagEquipByLevelSort(ITEM_QUALITY.ORANGE_QUALITY);
  }
}

export class GeneralEquipResolvePanel extends ResolvePage {
  static override NAME = '武将装备';
  static override ICON = 'js_js';

  protected readonly promise = '分解武将套装装备可获得神装碎片';

  protected listPieces(): ItemData[] {
    return GG.UserBag.getItemListConcat(BagType.HERO_EQUIP);
  }
}

export class GodEquipResolvePanel extends ResolvePage {
  static override NAME = '神装';
  static override ICON = 'ui_js_icon_sq';

  protected readonly promise = '分解神装百分百返还神装碎片';

  protected listPieces(): ItemData[] {
    return GG.UserBag.getItemListConcat(BagType.DEITYEQUIP);
  }
}
