/*
 * Draws a row of the growth fund for a level of the buyer's character. The inherited classes look
 * after state, button and claim, while this one writes the condition and shows up to two rewards
 * as icons with amounts.
 */
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { Color } from '../../../../ui/widgets/Color';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { FundKind } from '../fundRewards';
import { FundRewardItem } from './FundRewardItem';
import { fundParts, fundStates, rowHeight } from './LevelRewardItem';

const FuliJiJinItemSkin = skin(
  'FuliJiJinItemSkin',
  { width: 696, height: rowHeight },
  ...fundParts(),
  label('lbTitle', { look: 'heading', size: 22, x: 24, y: 14, wordWrap: false }),
  priceIcon('priceIcon0', { x: 24, y: 60 }),
  priceIcon('priceIcon1', { x: 264, y: 60 }),
).withStates(fundStates);

/** What the growth fund gives its buyers at a level. */
export class FuliLifeSecondItem extends skinned(FundRewardItem, FuliJiJinItemSkin) {
  protected readonly kind = FundKind.ByLevel;

  /**
   * Without data from the server the player counts as not having bought, so no dot shows.
   */
  protected isEntitled(): boolean {
    return (GG.FuliModel.growfund?.active ?? 0) > 0;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { level, rewards } = this.data;
    const reached = `角色达到 ${StringUtils.addColor(`${level}级`, Color.BlackFrameGreen)}`;
    // Level 0 stands for what comes with the purchase itself, so it gets its own text instead of a
    // level to reach.
    this.lbTitle.textFlow = TextFlowMaker.generateTextFlow(level ? reached : '购买即可领取');
    // There is room for two rewards; a third in the table would not be seen.
    for (const [at, icon] of [this.priceIcon0, this.priceIcon1].entries()) {
      const reward = rewards[at];
      // Set both ways, since a row that gets other data must bring back an icon it hid before.
      icon.visible = reward !== undefined;
      if (!reward) continue;
      icon.type = reward.id;
      icon.price = reward.count;
    }
  }
}
