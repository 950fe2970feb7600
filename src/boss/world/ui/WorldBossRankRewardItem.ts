/*
 * Draws one span of places with its rewards. The skin lays a medal and a text over each other in
 * the left column, and dataChanged fills just one of them, depending on whether the span is a
 * single place.
 */
import type { Cost } from '../../../core/checks/Checker';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { rankColumn, rowWidth } from '../../../shared/ranks/GangBossRankItemPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

/** As the last place of a row it means everybody who has taken part. */
const everybody = 999_999;

const WorldBossRewardItemSkin = skin(
  'WorldBossRewardItemSkin',
  { width: rowWidth, height: 116 },
  image('imgBg', { source: pictures.row, ...whole }),
  group(
    { left: 0, width: 150, top: 0, bottom: 0 },
    image('imgMedal', { width: 62, height: 62, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlaces', { look: 'heading', size: 22, horizontalCenter: 0, ...rankColumn }),
  ),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12, x: 160, verticalCenter: 0 }),
);

/** Some places of the ranking, and what they are worth. */
export class WorldBossRankRewardItem extends skinned(
  ItemRenderer<{ id: number; rank: number; showitem: readonly Cost[] }>,
  WorldBossRewardItemSkin,
) {
  protected override dataChanged(): void {
    const { id, rank, showitem } = this.data;
    // With id 1 and rank 1 the medal ui_jj_pmicon_1 appears; with id 4 and rank 10 the text reads
    // 4-10名.
    const isOne = id === rank;
    // Only even rows show the background, which makes the list striped.
    this.imgBg.visible = this.itemIndex % 2 === 0;
    this.imgMedal.source = isOne ? `ui_jj_pmicon_${id}` : '';
    // This test comes first, as an open end would otherwise print as 11-999999名.
    const places = rank === everybody ? '参与奖励' : `${id}-${rank}名`;
    this.lbPlaces.text = isOne ? '' : places;
    this.list.dataProvider = showitem;
  }
}
