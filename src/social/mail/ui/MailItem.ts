/*
 * Draws one row of the mail list from its `MailData`. Two flags are handled apart: `type` selects
 * the left picture and the coloured note behind the title, `receive` selects the picture of the
 * box.
 */
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { MailData } from '../MailModel';

/**
 * Exported because the list panel takes its width from here and works out its scroll range from
 * the height; a row of another height would make that range wrong.
 */
export const mailRow = { width: 680, height: 181 } as const;

const MailItemSkin = skin(
  'MailItemSkin',
  mailRow,
  image('background', { source: pictures.row, ...whole }),
  image('imgState', { x: 26, verticalCenter: 0, width: 100, height: 100 }),
  column(
    { x: 154, width: 400, verticalCenter: 0, gap: 16 },
    label('nameTxt', { look: 'heading', maxWidth: 400 }),
    label('dateTxt', { look: 'note', wordWrap: false }),
  ),
  image('treasure', { right: 28, verticalCenter: 0, width: 92, height: 92 }),
).withStates({ down: { background: { source: pictures.rowChosen } } });

const [readColor, unreadColor] = [0x54de6a, 0xff9540];

/** A mail in the list: whether it was read, and whether its box is still full. */
export class MailItem extends skinned(ItemRenderer<MailData>, MailItemSkin) {
  protected override dataChanged(): void {
    // Any `type` but 0 counts as read, and any `receive` but 0 as taken, so a mail can be read
    // while its box is still full.
    const { title, type, receive, times } = this.data;
    this.imgState.source = type ? 'yj_xf02' : 'yj_xf01';
    this.treasure.source = receive ? 'yj_bx02' : 'yj_bx01';
    const state = type
      ? { text: '(已读)', style: { color: readColor } }
      : { text: '(未读)', style: { color: unreadColor } };
    // The note is added after the title has been parsed, as a segment of its own, so its colour
    // applies to the note and not to the title.
    this.nameTxt.textFlow = [...TextFlowMaker.generateTextFlow(`|T:${title}|`), state];
    this.dateTxt.text = DateUtils.getFormatBySecond(times, DateUtils.TIME_FORMAT_2);
  }
}
