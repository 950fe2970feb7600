import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { gridList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBase } from '../../../../ui/widgets/item/ItemBase';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';

const SiShuiShopItemSkin = skin(
  'SiShuiShopItemSkin',
  { width: 176, height: 214 },
  image('imgBg', { source: pictures.row, ...whole, touchEnabled: true }),
  itemBase('item', { horizontalCenter: 0, y: 12 }),
  image({ source: pictures.buttonYellow, left: 12, right: 12, bottom: 10, height: 54 }),
  priceIcon('price', { horizontalCenter: 0, bottom: 16, touchEnabled: false, touchChildren: false }),
  image('imgBadge', { right: 2, top: 2, width: 62, height: 36 }),
);

/** Something that the merchant has with him, by its number. A tap buys it. */
export class SiShuiShopItem extends skinned(ItemRenderer<number>, SiShuiShopItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.imgBg, this._buy);
  }

  protected override dataChanged(): void {
    const row = this._row;
    if (!row) return;
    this.item.data = row.item[0];
    this.imgBadge.source = GG.SiShuiGuanModel.IsBuy(this.data) ? 'ui_sb_jb_sq' : (row.zhekou ?? '');
    const [price] = row.currency;
    if (price) this.price.setCost(price);
  }

  private get _row() {
    return GG.Config.sishuiguanShopConfig[this.data];
  }

  private _buy(): void {
    const row = this._row;
    if (!row) return;
    if (GG.SiShuiGuanModel.IsBuy(this.data)) GG.UserTips.showTips('已售罄!');
    else if (Checker.Datas(row.currency, true, true)) GG.SiShuiGuanModel.SendBuy(row.index);
  }
}

const width = 556;

const SiShuiShopSkin = popupSkin(
  'SiShuiShopSkin',
  { title: '远古商店', width: 620 },
  scroller(
    { width, maxHeight: 440 },
    gridList('list', {
      itemRenderer: SiShuiShopItem,
      columns: 3,
      horizontalGap: 14,
      verticalGap: 12,
      whenEmpty: '商人还没有带来货物',
    }),
  ),
  button('btnClose', { label: '确定', minWidth: 200 }),
);

/** What merchants on the way through the pass have for sale. */
export class SiShuiShopPanel extends skinned(PopupView, SiShuiShopSkin) {
  override OnOpen(goods: readonly number[] = []): void {
    super.OnOpen();
    this.AddClick(this.btnClose, this.CloseSelf);
    this.list.dataProvider = goods;
  }
}
