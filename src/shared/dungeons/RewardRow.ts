import type { Cost } from '../../core/checks/Checker';
import type { TextRun } from '../../engine/text/run';
import { button } from '../../engine/ui/Button';
import { rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../ui/widgets/item/itemVariants';

/** In the order in which they are listed. */
export enum RewardState {
  Waiting,
  Ahead,
  Taken,
}

/** What the player takes once he has come far enough. */
export interface FloorReward {
  state: RewardState;
  rewards: readonly Cost[];
  text: string | readonly TextRun[];
  /** How far he is, such as "(3/5)". */
  progress?: string;
  take(): void;
}

export const width = 580;
const [near, far] = [0x58bc58, 0xff2c2c];

const ScywRewardItemSkin = skin(
  'ScywRewardItemSkin',
  { width, height: 158 },
  image({ source: pictures.row, ...whole }),
  label('lbText', { look: 'heading', size: 22, x: 18, y: 12, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, x: 16, y: 48 }),
  button('btnTake', { label: '领取', right: 18, y: 64, width: 140 }),
  image('imgState', { right: 30, y: 66, width: 116, height: 60 }),
);

/** A reward of a ladder: to be taken, still ahead, or taken. */
export class RewardRow extends skinned(ItemRenderer<FloorReward>, ScywRewardItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnTake, () => this.data.take());
  }

  protected override dataChanged(): void {
    const { state, rewards, text, progress } = this.data;
    const runs: TextRun[] = typeof text === 'string' ? [{ text }] : [...text];
    if (progress) runs.push({ text: progress, style: { color: state === RewardState.Ahead ? far : near } });
    this.lbText.textFlow = runs;
    this.list.dataProvider = rewards;
    this.btnTake.visible = state === RewardState.Waiting;
    this.imgState.visible = state !== RewardState.Waiting;
    this.imgState.source = state === RewardState.Taken ? 'tyzy_syicon_ylq' : 'tyzy_syicon_wdc';
  }
}
