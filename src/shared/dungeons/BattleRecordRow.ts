import { DateFormats } from '../../core/time/DateFormats';
import type { TextRun } from '../../engine/text/run';
import { row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { playerHeadItem } from '../player/PlayerHeadItem';

const BattleRecordSkin = skin(
  'BattleRecordSkin',
  { width: 616, height: 96 },
  image({ source: pictures.row, ...whole }),
  playerHeadItem('head', { x: 12, verticalCenter: 0, scaleX: 0.8, scaleY: 0.8, visible: false }),
  label('lbDate', { look: 'note', x: 16, y: 20, wordWrap: false }),
  label('lbTime', { look: 'note', x: 16, y: 52, wordWrap: false }),
  label('lbText', { left: 150, right: 16, verticalCenter: 0 }),
  row(
    'gpChange',
    { right: 16, verticalCenter: 0, gap: 4, align: 'center', visible: false },
    label('lbChange', { look: 'heading', size: 20, wordWrap: false }),
    image('imgArrow', { width: 26, height: 26 }),
  ),
);

/** 2024-05-01 */
function dayOf(ms: number): string {
  const date = new Date(ms);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(DateFormats.formatTimeNum).join('-');
}

/** What happened between players, and when. */
export class BattleRecordRow extends skinned(ItemRenderer, BattleRecordSkin) {
  /** The time in server seconds. */
  protected showRecord(time: number, text: TextRun[]): void {
    this.lbDate.text = dayOf(time * 1000);
    this.lbTime.text = DateFormats.format_6(time * 1000);
    this.lbText.textFlow = text;
  }

  /** The player's own head, before everything else. */
  protected showOwnHead(): void {
    this.head.visible = true;
    this.head.SetMyHeadInfo();
    this.lbDate.x = this.lbTime.x = 104;
    this.lbText.left = 240;
  }

  /** What the battle changed, with a picture that tells whether for the better. */
  protected showChange(text: string, arrow = ''): void {
    this.gpChange.visible = true;
    this.lbText.right = 130;
    this.lbChange.text = text;
    this.imgArrow.source = arrow;
  }
}
