import { StringUtils } from '../../../../core/text/StringUtils';
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import type { RowLook } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin, activityRows, activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType10Data, TradeRow } from '../ActivityType10Data';
import { ExchangeItem } from './ExchangeItem';
import { ExchangePage } from './ExchangePage';

const ActTypeExchangeItemSkin = activityRowSkin(
  'ActTypeExchangeItemSkin',
  itemBaseNotName('cost', { x: 16, y: 46 }),
  image({ source: 'ui_hd_jt', x: 114, y: 76, width: 30, height: 30 }),
);

const green = 0x58bc58;
/** The rewards stand beside the cost. */
const rewardsX = 150;

export class ActTypeExchangeItem extends skinned(ExchangeItem<TradeRow>, ActTypeExchangeItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rewards.x = rewardsX;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.cost.data = this.data?.cost;
  }

  protected override describe(row: TradeRow): RowLook {
    const look = super.describe(row);
    const [caption, amount] = (look.progress ?? '').split('：');
    return { ...look, text: row.text, progress: amount && `${caption}：${StringUtils.addColor(amount, green)}` };
  }
}

const ActType10ExchSkin = activitySkin(
  'ActType10ExchSkin',
  priceIcon('material', { x: 24, y: bannerHeight + 6 }),
  activityRows(ActTypeExchangeItem, bannerHeight + 56),
);

/** The same in another look, for trades of which each has a text. */
export class ActTypeExchangePanel extends skinned(ExchangePage<ActivityType10Data>, ActType10ExchSkin) {
  static override ICON = 'ui_kfhd_icon5';

  override UpdateContent(): void {
    super.UpdateContent();
    const material = this.activity.GetEWMaterial();
    UIHelper.SetVisible(this.material, material !== undefined);
    if (!material) return;
    this.material.type = material.id;
    this.material.price = this.activity.count;
  }
}
