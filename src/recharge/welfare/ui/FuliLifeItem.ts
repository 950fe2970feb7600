/*
 * Draws one level of the life card's fund as a row, with the level as title and the first reward
 * as a price. The shared row logic sits in LevelRewardItem; the overrides here supply the
 * condition, the request and the hint that belong to this card.
 */
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { fundParts, fundStates, LevelRewardItem, rowHeight } from '../funds/ui/LevelRewardItem';

const FuliLifeItemSkin = skin(
  'FuliLifeItemSkin',
  { width: 696, height: rowHeight },
  ...fundParts(),
  label('lbTitle', { look: 'heading', size: 22, x: 24, y: 14, wordWrap: false }),
  priceIcon('Num', { x: 24, y: 60 }),
).withStates(fundStates);

/** What the card for life gives at a level. */
export class FuliLifeItem extends skinned(LevelRewardItem, FuliLifeItemSkin) {
  protected isEntitled(): boolean {
    return Boolean(GG.FuliModel.FuliData.lifelong);
  }

  protected claim(index: number): void {
    GG.FuliModel.sendGetLife(index);
  }

  protected explain(): void {
    GG.UserTips.InfoTip('您还未激活本基金，购买激活后即可领取本奖励！');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { level, rewards } = this.data;
    this.lbTitle.text = `Lv${level}级`;
    // Only the first reward is shown as the price. A row without rewards gets no type and a price
    // of 0.
    this.Num.type = rewards[0]?.id;
    this.Num.price = rewards[0]?.count ?? 0;
  }
}
