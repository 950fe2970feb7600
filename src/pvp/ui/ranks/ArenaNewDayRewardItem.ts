import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { RankBand } from '../../rankBands';
import { ArenaRanktemPanle, medals } from './ArenaRanktemPanle';

const ArenaNewDayRewardItemSkin = skin(
  'ArenaNewDayRewardItemSkin',
  { width: 580, height: 116 },
  image('imgBg', whole),
  group(
    { left: 0, width: 130, top: 0, bottom: 0 },
    image('imgMedal', { width: 62, height: 62, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlaces', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12, x: 140, verticalCenter: 0 }),
);

/** Some places of a ranking, and what they are worth. */
export class ArenaNewDayRewardItem extends skinned(ItemRenderer<RankBand>, ArenaNewDayRewardItemSkin) {
  protected override dataChanged(): void {
    const { rankBegin, rankEnd, rankReward } = this.data;
    const { itemIndex } = this;
    const hasMedal = itemIndex < medals;
    this.imgBg.source = ArenaRanktemPanle.GetRankBg(itemIndex);
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${itemIndex + 1}` : '';
    this.lbPlaces.text = hasMedal ? '' : `${rankBegin}-${rankEnd}`;
    this.list.dataProvider = new ArrayCollection([...rankReward]);
  }
}
