/*
 * Draws one line of the battle log by turning the server's marked-up string into styled text.
 */
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';

/**
 * Width is fixed, 530 less 8 on either side leaving 514 for the label, while no height is set.
 */
const ArenaWorldRecordSkin = skin(
  'ArenaWorldRecordSkin',
  { width: 530 },
  label('lbRecord', { x: 8, width: 514, y: 4, lineSpacing: 4 }),
);

/** How a match ended, as the server puts it. */
export class ArenaWorldRecordItem extends skinned(ItemRenderer<string>, ArenaWorldRecordSkin) {
  protected override dataChanged(): void {
    this.lbRecord.textFlow = TextFlowMaker.generateTextFlow(this.data);
  }
}
