/*
 * Lists the rewards for places in the damage ranking of one chapter's boss. The panel picks the
 * chapter's rows from the table and gives them to the list unchanged; each GangBossRewardItem then
 * decides between a medal and a range of places. Nothing is requested, since all of it comes from
 * configuration.
 */
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { medalOf, rowWidth } from '../../../shared/ranks/GangBossRankItemPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { RankRewards } from '../../battleTables';
import { GuildPopup } from '../GuildPopup';

const GangBossRewardtemSkin = skin(
  'GangBossRewardtemSkin',
  { width: rowWidth, height: 108 },
  image({ source: pictures.row, ...whole }),
  group(
    { left: 0, width: 120, top: 0, bottom: 0 },
    image('imgMedal', { width: 56, height: 56, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlaces', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12, x: 132, verticalCenter: 0 }),
);

/** What some places are worth. The first three rows have medals. */
export class GangBossRewardItem extends skinned(ItemRenderer<RankRewards>, GangBossRewardtemSkin) {
  protected override dataChanged(): void {
    const { rank, reward } = this.data;
    // The index starts at 0 and places at 1. The medal follows the row's position and not its rank
    // field, so the table must list the best places first.
    const medal = medalOf(this.itemIndex + 1);
    this.imgMedal.source = medal;
    // Medal and text share the same spot, so the text is emptied when there is a medal. The fourth
    // row with rank [4, 10] has none and reads "4-10".
    this.lbPlaces.text = medal ? '' : `${rank[0]}-${rank[1]}`;
    this.list.dataProvider = reward;
  }
}

const GangBossRewardRankSkin = popupSkin(
  'GangBossRewardRankSkin',
  { title: '排行榜', width: 648 },
  scroller({ width: rowWidth, height: 640 }, list('list', { itemRenderer: GangBossRewardItem, gap: 6 })),
);

/** What the places in the damage to a chapter's boss are worth. */
export class GuildNewBossAwardsPanel extends skinned(GuildPopup, GangBossRewardRankSkin) {
  override OnOpen(chapter = 1): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    // The table is keyed by chapter. One without an entry gives an empty list, and opening without
    // an argument shows chapter 1.
    this.list.dataProvider = GG.Config.GuildChiefRankRewardConfig[chapter] ?? [];
  }
}
