import { CommonUtils } from '../../core/helpers/CommonUtils';
import { StringUtils } from '../../core/text/StringUtils';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { playerHeadItem } from '../player/PlayerHeadItem';

/** Somebody in a ranking. */
export interface RankedPlayer {
  name?: string;
  serverid?: number;
  sex?: number;
  /** The frame of his head. */
  avatarid?: number;
  rank?: number;
  power?: number;
  /** His points and the damage that he did, where they count. */
  score?: number;
  injure?: number;
  count?: number;
}

/** The first places have a medal and a ground of their own. */
const grounds = ['dymhx', 'demhx', 'dsmhx'];
export const medals = grounds.length;

const ArenaRankItem = skin(
  'ArenaRankItem',
  { width: 580, height: 116 },
  image('imgBg', whole),
  group(
    { left: 0, width: 130, top: 0, bottom: 0 },
    image('imgMedal', { width: 62, height: 62, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbRank', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  playerHeadItem('head', { x: 140, verticalCenter: 0, scaleX: 0.85, scaleY: 0.85 }),
  label('lbName', { look: 'heading', size: 22, x: 244, y: 26, maxWidth: 316, wordWrap: false }),
  label('lbPower', { x: 244, y: 66, wordWrap: false }),
  label('lbScore', { right: 20, y: 66, wordWrap: false }),
);

/** A player in a ranking; the first three have a medal. */
export class ArenaRanktemPanle extends skinned(ItemRenderer<RankedPlayer>, ArenaRankItem) {
  /** The ground of a row, by its place in the list. */
  static GetRankBg(index: number): string {
    return grounds[index] ? `ui_wdzy_phb_${grounds[index]}` : 'ui_wszb_pm_zijid2';
  }

  protected override dataChanged(): void {
    const { sex = 0, avatarid, power = 0 } = this.data;
    const hasMedal = this.itemIndex < medals;
    this.imgBg.source = ArenaRanktemPanle.GetRankBg(this.itemIndex);
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${this.itemIndex + 1}` : '';
    this.lbRank.text = hasMedal ? '' : this.rank;
    this.head.SetHeadInfo(sex, avatarid);
    this.lbName.text = this.nameText;
    this.setPower(power);
  }

  /** With his server. */
  protected get nameText(): string {
    return StringUtils.setName(this.data.name ?? '', this.data.serverid);
  }

  protected get rank(): number {
    return this.data.rank ?? 0;
  }

  protected setPower(power: number): void {
    this.lbPower.text = `战力：${CommonUtils.overLength(power)}`;
  }
}
