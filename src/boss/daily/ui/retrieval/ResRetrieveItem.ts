import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { type PriceIcon, priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { DailyConst } from '../../DailyConst';
import type { DailyTaskInfo } from '../../dailyRecords';

const { TASK_RETRIEVE_COST_COPPER: coins, TASK_RETRIEVE_COST_GOD: ingots } = DailyConst;
const { TASK_RETRIEVE_TYPE_RES: forResources } = DailyConst;

const ResRetrieveItemSkin = skin(
  'ResRetrieveItemSkin',
  { width: 692, height: 178 },
  image({ source: pictures.row, ...whole }),
  label('labName', { x: 22, y: 18, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, x: 22, y: 62 }),
  priceIcon('priceIcon', { x: 344, y: 36, width: 160 }),
  button('btnPrice', { label: '铜钱找回', skinName: 'BlueButtonSkin', x: 344, y: 92, width: 160, height: 62 }),
  priceIcon('priceIcon2', { x: 516, y: 36, width: 160 }),
  button('btnPrice2', { label: '元宝找回', x: 516, y: 92, width: 160, height: 62 }),
);

/** A task of which something was missed, at its two prices. */
export class ResRetrieveItem extends skinned(ItemRenderer<DailyTaskInfo>, ResRetrieveItemSkin) {
  protected override dataChanged(): void {
    const { mTaskId: task, mCount: count } = this.data;
    const name = GG.Config.DailyProgressConfig?.[task]?.name ?? '';
    const left = `（可找回|C:${Color.GreenColor}&T:${count}|次）`;
    this.labName.textFlow = TextFlowMaker.generateTextFlow(`|C:${Color.YellowWishColor}&T:${name}|${left}`);
    this._showPrice(this.priceIcon, coins);
    this._showPrice(this.priceIcon2, ingots);
    const resources = DailyConst.GetRetrieveConfig(task, ingots, forResources)?.res ?? [];
    this.list.dataProvider = resources;
    UIHelper.setGray(this.btnPrice, this.priceIcon.visible);
  }

  protected override addEvents(): void {
    this.AddClick(this.btnPrice, () => this._retrieve(this.priceIcon));
    this.AddClick(this.btnPrice2, () => {
      if (!this._retrieve(this.priceIcon2)) Checker.YunbaoTip();
    });
  }

  /** Some tasks can be paid for in one way only. */
  private _showPrice(price: PriceIcon, costType: number): void {
    const cost = DailyConst.GetRetrieveConfig(this.data.mTaskId, costType, forResources)?.cost[0];
    price.visible = cost !== undefined;
    if (cost) price.setCost(cost);
  }

  /** The currency's number is that of the way to pay. False if the player cannot pay for one. */
  private _retrieve({ type: currency }: PriceIcon): boolean {
    const { mTaskId: task, mCount: most } = this.data;
    const price = DailyConst.GetRetrieveConfig(task, currency, forResources)?.cost[0];
    if (!price) return true;
    if (!Checker.Money(price.id, price.count)) return false;
    const send = (count: number) => GG.DailyModel.SendRetrieve(task, currency, forResources, count);
    GG.ViewManager.open('ResRetrieveCount', price.id, price.count, most, send, this);
    return true;
  }
}
