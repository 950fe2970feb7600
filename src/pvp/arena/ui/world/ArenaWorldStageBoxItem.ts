import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';

/** Matches from one box to the next. */
export const matchesOfBox = 5;

const ArenaWorldStageBoxSkin = skin(
  'ArenaWorldStageBoxSkin',
  { width: 150, height: 106, touchChildren: false },
  image('imgBox', { right: -40, y: 0, width: 80, height: 76 }),
  image('imgTaken', { source: 'tyzy_syicon_ylq', right: -44, y: 22, width: 88, height: 40 }),
  label('lbCount', { right: -50, y: 78, width: 100, textAlign: 'center', wordWrap: false }),
);

interface StageBox {
  /** From 0. */
  idx: number;
  isGet: boolean;
}

/** A box for so many matches in a day. It stands where the bar beneath will be by then. */
export class ArenaWorldStageBoxItem extends skinned(ItemRenderer<StageBox>, ArenaWorldStageBoxSkin) {
  protected override dataChanged(): void {
    const { idx, isGet } = this.data;
    this.imgBox.source = `ui_qrzt_bx${idx + 1}`;
    this.imgTaken.visible = isGet;
    this.lbCount.text = `挑战${matchesOfBox * (idx + 1)}次`;
  }
}
