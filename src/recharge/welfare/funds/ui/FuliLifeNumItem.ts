/*
 * Draws a row of the growth fund that is open to everybody once enough players have bought it. The
 * inherited classes handle the button, the state and the claim; this one adds the number of buyers
 * and the first reward.
 */
import { MONEYCONST_TO_ITEMCOFIG } from '../../../../core/money/MoneyConst';
import { GG } from '../../../../core/registry/GG';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { FundKind } from '../fundRewards';
import { FundRewardItem } from './FundRewardItem';
import { fundParts, fundStates, rowHeight } from './LevelRewardItem';

export const buyersRowWidth = 612;

const FuliLifeNumItemSkin = skin(
  'FuliLifeNumItemSkin',
  { width: buyersRowWidth, height: rowHeight },
  ...fundParts(),
  itemBaseNotName('item', { x: 20, verticalCenter: 0 }),
  label('lbTitle', { look: 'heading', size: 24, x: 136, y: 24, wordWrap: false }),
  label('Num', { look: 'body', x: 136, y: 68, wordWrap: false }),
).withStates(fundStates);

/** What everybody gets when so many have bought the growth fund. */
export class FuliLifeNumItem extends skinned(FundRewardItem, FuliLifeNumItemSkin) {
  protected readonly kind = FundKind.ByBuyers;

  /**
   * Buying is not required here, but the server must have sent the fund. Until then the row looks
   * claimable, yet has no dot, and a tap does nothing.
   */
  protected isEntitled(): boolean {
    return GG.FuliModel.growfund !== undefined;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { level, rewards } = this.data;
    const { type, id = 0, count = 0 } = rewards[0] ?? {};
    // A reward of type 0 is money, whose id must first be turned into that of an item to find its
    // name.
    const item = GG.GetItem(type === 0 ? (MONEYCONST_TO_ITEMCOFIG.get(id) ?? 0) : id);
    this.item.data = rewards[0];
    // For this kind the level is a number of buyers: 100 reads as 100人.
    this.lbTitle.text = `${level}人`;
    this.Num.text = `${count}${item?.name ?? ''}`;
  }
}
