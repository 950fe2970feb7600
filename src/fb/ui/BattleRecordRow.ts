/*
 * Lays out a row with two short lines for date and time on the left and a rich text beside them.
 * It is meant as a base: subclasses call `showRecord` with a time and text runs, and that fills
 * the three labels.
 */
import { DateFormats } from '../../core/time/DateFormats';
import type { TextRun } from '../../engine/text/run';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';

const BattleRecordSkin = skin(
  'BattleRecordSkin',
  { width: 616, height: 96 },
  image({ source: pictures.row, ...whole }),
  label('lbDate', { look: 'note', x: 16, y: 20, wordWrap: false }),
  label('lbTime', { look: 'note', x: 16, y: 52, wordWrap: false }),
  label('lbText', { left: 140, right: 16, verticalCenter: 0 }),
);

/** What happened between players, and when. */
export class BattleRecordRow extends skinned(ItemRenderer, BattleRecordSkin) {
  /** The time in server seconds. */
  protected showRecord(time: number, text: TextRun[]): void {
    // The formatters are given milliseconds, so the server's seconds are multiplied by 1000: 90
    // becomes 90000.
    this.lbDate.text = DateFormats.format_15(time * 1000);
    this.lbTime.text = DateFormats.format_6(time * 1000);
    this.lbText.textFlow = text;
  }
}
