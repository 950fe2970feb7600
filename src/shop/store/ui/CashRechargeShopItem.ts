import { Checker } from '../../../core/checks/Checker';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NobleGoodsRow } from '../../tables';

export interface NobleGoods {
  cfg: NobleGoodsRow;
  /** The recharges, in yuan, that lead to its level of nobility. */
  sum: number;
  /** As often bought as it can be. */
  isMax: boolean;
}

const CashRechargeShopItemSkin = skin(
  'CashRechargeShopItemSkin',
  { width: 696, height: 196 },
  image({ source: pictures.row, ...whole }),
  label('labDesc', { x: 20, y: 14, wordWrap: false }),
  rowList('itemList', { x: 20, y: 58, itemRenderer: ItemBaseNotName, gap: 8 }),
  row({ right: 76, y: 12, gap: 10, align: 'center' }, label({ text: '原价', look: 'note' }), priceIcon('priceLast')),
  row({ right: 20, y: 66, gap: 10, align: 'center' }, label({ text: '现价', look: 'note' }), priceIcon('priceCur')),
  dottedButton('btnUp', { minWidth: 0, width: 170, right: 20, y: 116 }),
  image('imgLimit', { width: 62, height: 36, right: 6, top: 6 }),
);

/** Each level of nobility has its goods. */
export const isReached = ({ cfg }: NobleGoods): boolean => GG.actorModel.mNobilityLv >= cfg.index;

const usualTag = 'ui_czsd_yjxgbq';

/** Goods for those who have recharged enough. The page of nobility sells them, too. */
export class CashRechargeShopItem extends skinned(ItemRenderer<NobleGoods>, CashRechargeShopItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnUp, this._buy);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cfg, isMax, sum } = this.data;
    const { tag = usualTag, showgold, gold, reward } = cfg;
    this.imgLimit.source = tag;
    if (showgold[0]) this.priceLast.setCost(showgold[0]);
    if (gold[0]) this.priceCur.setCost(gold[0]);
    this.btnUp.label = isMax ? '已购买' : '购 买';
    UIHelper.setGray(this.btnUp, !isMax);
    UIHelper.ShowRedPoint(this.btnUp, this._canBuy && Checker.Datas(gold, false));
    const total = GG.RechargeModel.getTotalMoney();
    const text = `累计充值|C:0x19704&T:${sum}|元（${total}/${sum}）可购买`;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(sum ? text : '');
    this.itemList.dataProvider = reward;
  }

  private get _canBuy(): boolean {
    return !this.data.isMax && isReached(this.data);
  }

  private _buy(): void {
    const { index, gold } = this.data.cfg;
    if (this._canBuy) {
      if (Checker.Datas(gold)) GG.ShopManage.SendCashRecahrgeShopBuy(index);
    } else if (!this.data.isMax) {
      GG.UserTips.showTips('请前往充值!');
      openRecharge();
    }
  }
}
