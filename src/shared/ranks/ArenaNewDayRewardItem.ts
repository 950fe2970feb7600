import type { Cost } from '../../core/checks/Checker';
import { button } from '../../engine/ui/Button';
import { group } from '../../engine/ui/Group';
import { rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { ArenaRanktemPanle, medals } from './ArenaRanktemPanle';
import type { RankBand } from './rankBands';

const state = { verticalCenter: 0, visible: false } as const;

const ArenaNewDayRewardItemSkin = skin(
  'ArenaNewDayRewardItemSkin',
  { width: 580, height: 116 },
  image('imgBg', whole),
  group(
    { left: 0, width: 130, top: 0, bottom: 0 },
    image('imgMedal', { width: 62, height: 62, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlaces', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 6, x: 116, verticalCenter: 0 }),
  button('btnGet', { label: '领取', right: 10, width: 120, ...state }),
  image('imgAreadly', { source: 'tyzy_syicon_ylq', right: 12, width: 116, height: 60, ...state }),
);

/** A place and what it is worth, which heirs let the player take. */
export class PlaceRewardRow extends skinned(ItemRenderer, ArenaNewDayRewardItemSkin) {
  /** The first three have a medal instead of the text. `index` counts from 0. */
  protected showPlace(index: number, text: string, rewards: readonly Cost[] = []): void {
    const hasMedal = index < medals;
    this.imgBg.source = ArenaRanktemPanle.GetRankBg(index);
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${index + 1}` : '';
    this.lbPlaces.text = hasMedal ? '' : text;
    this.list.dataProvider = rewards;
  }
}

/** Some places of a ranking, and what they are worth. */
export class ArenaNewDayRewardItem extends PlaceRewardRow {
  protected override dataChanged(): void {
    const { rankBegin, rankEnd, rankReward }: RankBand = this.data;
    this.showPlace(this.itemIndex, `${rankBegin}-${rankEnd}`, rankReward);
  }
}
