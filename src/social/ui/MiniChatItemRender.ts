import { plainSpans } from '../../core/text/plainSpans';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import type { ChatSystemData } from '../ChatSystemData';

const letterSize = 20;

const MiniChatItemSkin = skin(
  'MiniChatItemSkin',
  { percentWidth: 100, minHeight: 28 },
  image('flagImg', { source: 'ui_zjm_xitong', width: 44, height: 24, left: 0, top: 2 }),
  label('roleNameTxt', { look: 'number', left: 52, right: 0, top: 0, bottom: 2 }),
);

/** One line of the chat on the main screen. */
export class MiniChatItemRender extends skinned(ItemRenderer<ChatSystemData>, MiniChatItemSkin) {
  protected override dataChanged(): void {
    this.roleNameTxt.textFlow = plainSpans(this.data.str, letterSize);
  }
}
