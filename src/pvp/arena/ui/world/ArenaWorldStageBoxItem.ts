import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../../ui/framework/skinParts';
import { matchesOfBox } from '../../ArenaWorldModel';

const ArenaWorldStageBoxSkin = skin(
  'ArenaWorldStageBoxSkin',
  { width: 144, height: 106, touchChildren: false },
  image('imgBox', { horizontalCenter: 0, y: 0, width: 80, height: 76 }),
  image('imgTaken', { source: 'tyzy_syicon_ylq', horizontalCenter: 0, y: 22, width: 88, height: 40 }),
  label('lbCount', { horizontalCenter: 0, y: 78, width: 100, textAlign: 'center', wordWrap: false }),
  redPoint({ right: 26, top: 0 }),
);

interface StageBox {
  /** From 0. */
  idx: number;
  isGet: boolean;
  isEarned: boolean;
}

/** A box for so many matches in a day. It stands where the bar beneath will be by then. */
export class ArenaWorldStageBoxItem extends skinned(ItemRenderer<StageBox>, ArenaWorldStageBoxSkin) {
  protected override dataChanged(): void {
    const { idx, isGet, isEarned } = this.data;
    this.imgBox.source = `ui_qrzt_bx${idx + 1}`;
    this.imgTaken.visible = isGet;
    this.redPoint.visible = isEarned;
    this.lbCount.text = `挑战${matchesOfBox * (idx + 1)}次`;
  }
}
