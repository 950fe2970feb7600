/*
 * Lists the tiers of the ladder with badge, requirement and season reward. The panel hands the
 * rows of OverlordAvatarconfig to its list, and each item then joins its row with two other
 * tables, using type as the key into both. Missing rows there lead to a score of 0 or an empty
 * reward list.
 */
import type { ConfigTables } from '../../../../config/tables';
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { list, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ArenaRanktemPanle } from '../../../../shared/ranks/ArenaRanktemPanle';
import { BaseView } from '../../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { iconOfTier } from './tierIcon';

type TierRow = NonNullable<ConfigTables['OverlordAvatarconfig'][string]>;

const UnparalleledSeasonRewardItemSkin = skin(
  'UnparalleledSeasonRewardItemSkin',
  { width: 580, height: 148 },
  image('imgBg', whole),
  image('imgIcon', { x: 28, y: 8, width: 100, height: 100 }),
  label('labDesc', { look: 'outlined', x: 8, width: 140, textAlign: 'center', bottom: 12, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 16, x: 170, verticalCenter: 0 }),
);

/** A tier of the ladder, and what it is worth when the season ends. */
export class UnparalleledSeasonRewardsItem extends skinned(ItemRenderer<TierRow>, UnparalleledSeasonRewardItemSkin) {
  protected override dataChanged(): void {
    const { avatarid = 0, type = 0, rank = 0 } = this.data;
    // The background follows the position in the list, not the tier, so it changes if the order of
    // rows does.
    this.imgBg.source = ArenaRanktemPanle.GetRankBg(this.itemIndex);
    this.imgIcon.source = iconOfTier(avatarid);
    const score = GG.Config.OverlordPromotionconfig?.[type]?.VictoryIntegral ?? 0;
    // A row with a place shows that, the others the points for their stage: rank 3 reads 排名：3,
    // while rank 0 with a VictoryIntegral of 1200 reads 积分：1200.
    this.labDesc.text = rank > 0 ? `排名：${rank}` : `积分：${score}`;
    this.list.dataProvider = GG.Config.OverlordSegmentconfig?.[type]?.reward ?? [];
  }
}

const UnparalleledSeasonRewardSkin = skin(
  'UnparalleledSeasonRewardSkin',
  { width: 580, touchEnabled: false, touchThrough: true },
  scroller(
    { left: 0, right: 0, top: 8, bottom: 4 },
    list('list', { itemRenderer: UnparalleledSeasonRewardsItem, gap: 4 }),
  ),
);

/** What the tiers of the ladder are worth, the highest first. */
export class UnparalleledSeasonRewardPanel extends skinned(BaseView, UnparalleledSeasonRewardSkin) {
  static override NAME = '赛季奖励';
  static override TITLE = '赛季奖励';

  override OnOpen(): void {
    // The table runs from the lowest tier up. Reversing it puts the last row at index 0, which is
    // also the index that GetRankBg receives for it.
    this.list.dataProvider = rowsOf(GG.Config.OverlordAvatarconfig).reverse();
  }
}
