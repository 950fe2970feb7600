import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';

const medals = 3;
export const width = 580;
export const column = { verticalCenter: 0, wordWrap: false } as const;

const GuaQiaRankItemSkin = skin(
  'GuaQiaRankItemSkin',
  { width, height: 62 },
  image('imgBg', { source: pictures.row, ...whole }),
  group(
    { left: 0, width: 90, top: 0, bottom: 0 },
    image('imgMedal', { width: 44, height: 44, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { look: 'heading', horizontalCenter: 0, ...column }),
  ),
  label('lbName', { x: 100, maxWidth: 190, ...column }),
  label('lbScore', { look: 'outlined', horizontalCenter: 60, ...column }),
  label('lbPower', { right: 20, ...column }),
);

/** A row of a ranking. The first three have a medal. */
export class RankRow extends skinned(ItemRenderer, GuaQiaRankItemSkin) {
  protected showRank(place: number, name: string | undefined, score: string, power: string | number): void {
    const hasMedal = place <= medals;
    this.imgBg.visible = this.itemIndex % 2 === 0;
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${place}` : '';
    this.lbPlace.visible = !hasMedal;
    this.lbPlace.text = String(place);
    this.lbName.text = name ?? '';
    this.lbScore.text = score;
    this.lbPower.text = String(power);
  }
}
