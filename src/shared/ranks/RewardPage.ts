import type { Cost } from '../../core/checks/Checker';
import { list, rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { BaseView } from '../../ui/framework/BaseView';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { rowWidth } from './GangBossRankItemPanel';

/** What some places of a ranking are worth. */
export interface RewardBand {
  /** As "第4-10名". */
  title: string;
  /** A picture in its place. */
  medal?: string;
  rewards: readonly Cost[];
}

/** "第4-10名" */
export const placesText = (from: number, to: number): string => (from === to ? `第${from}名` : `第${from}-${to}名`);

const CropsRewardItemSkin = skin(
  'CropsRewardItemSkin',
  { width: rowWidth, height: 142 },
  image({ source: pictures.row, ...whole }),
  label('lbTitle', { look: 'heading', size: 22, x: 16, width: 128, verticalCenter: 0 }),
  image('imgMedal', { x: 44, width: 62, height: 62, verticalCenter: 0 }),
  scroller({ left: 150, right: 8, top: 8, bottom: 4 }, rowList('list', { itemRenderer: ItemBase, gap: 8 })),
);

class RewardBandItem extends skinned(ItemRenderer<RewardBand>, CropsRewardItemSkin) {
  protected override dataChanged(): void {
    const { title, medal = '', rewards } = this.data;
    this.lbTitle.text = medal ? '' : title;
    this.imgMedal.source = medal;
    this.list.dataProvider = rewards;
  }
}

const CropsRewardSkin = skin(
  'CropsRewardSkin',
  { width: rowWidth, touchEnabled: false, touchThrough: true },
  scroller({ left: 0, right: 0, top: 8, bottom: 8 }, list('list', { itemRenderer: RewardBandItem, gap: 6 })),
);

/** A page that tells what the places of a ranking are worth. */
export abstract class RewardPage extends skinned(BaseView, CropsRewardSkin) {
  protected showRewards(bands: readonly RewardBand[]): void {
    this.list.dataProvider = bands;
  }
}
