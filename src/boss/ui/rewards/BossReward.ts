import type { Cost } from '../../../core/checks/Checker';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { medalOf, rowWidth } from '../../../shared/ranks/GangBossRankItemPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const BossRewardItem = skin(
  'BossRewardItem',
  { width: rowWidth, height: 104 },
  image({ source: pictures.row, ...whole }),
  group(
    { left: 0, width: 110, top: 0, bottom: 0 },
    image('imgMedal', { width: 56, height: 56, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlaces', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, x: 118, verticalCenter: 0 }),
);

const later: Readonly<Record<number, string>> = { 4: '4-10名', 5: '11+名' };

/** What the first three places get, those up to the tenth, and all others. */
export class BossReward extends skinned(ItemRenderer<{ rank: number; reward: readonly Cost[] }>, BossRewardItem) {
  protected override dataChanged(): void {
    const { rank, reward } = this.data;
    this.imgMedal.source = medalOf(rank);
    this.lbPlaces.text = later[rank] ?? '';
    this.list.dataProvider = reward;
  }
}
