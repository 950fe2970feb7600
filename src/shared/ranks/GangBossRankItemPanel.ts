import { CommonUtils } from '../../core/helpers/CommonUtils';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';

export const rowWidth = 584;
export const rankColumn = { verticalCenter: 0, wordWrap: false } as const;
const medals = 3;

/** The picture of one of the first three places. */
export const medalOf = (place: number): string => (place >= 1 && place <= medals ? `ui_jj_pmicon_${place}` : '');

const CropsRankItemSkin = skin(
  'CropsRankItemSkin',
  { width: rowWidth, height: 62 },
  image('imgBg', { source: pictures.row, ...whole }),
  group(
    { left: 0, width: 100, top: 0, bottom: 0 },
    image('imgMedal', { width: 44, height: 44, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { look: 'heading', horizontalCenter: 0, ...rankColumn }),
  ),
  label('lbName', { x: 116, maxWidth: 280, ...rankColumn }),
  label('lbValue', { look: 'outlined', right: 24, ...rankColumn }),
);

/** A row of a ranking: place, name, and above all what somebody has dealt to a boss. The first three have medals. */
export class GangBossRankItemPanel extends skinned(
  ItemRenderer<{ name?: string; damage?: number; injure?: number }>,
  CropsRankItemSkin,
) {
  protected override dataChanged(): void {
    const medal = medalOf(this.itemIndex + 1);
    this.imgBg.visible = this.itemIndex % 2 === 0;
    this.imgMedal.source = medal;
    this.lbPlace.text = medal ? '' : String(this.itemIndex + 1);
    this.lbName.text = this.data.name ?? '';
    this.lbValue.text = this.valueText();
  }

  /** Rankings of something else say here what it is. */
  protected valueText(): string {
    return String(CommonUtils.overLength(this.data.damage || this.data.injure || 0));
  }
}
