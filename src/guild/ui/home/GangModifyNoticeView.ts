/*
 * Lets the player edit the guild's notice, with a counter of the characters used. The present
 * notice is filled in first, the counter follows each change, and confirming sends the text and
 * closes the popup at once.
 */
import { GG } from '../../../core/registry/GG';
import { UIEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { popupSkin } from '../../../ui/framework/PopupView';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import { GuildPopup } from '../GuildPopup';

/**
 * Limits the input and also serves as the counter's second number, so the two cannot drift apart.
 */
const longest = 150;

const GangModifyNoticeSkin = popupSkin(
  'GangModifyNoticeSkin',
  { title: '公告' },
  group(
    { width: 540, height: 300 },
    textInput('input', { width: 540, height: 260, multiline: true, maxChars: longest }),
    label('lbCount', { look: 'note', right: 8, bottom: 0, wordWrap: false }),
  ),
  yesNoButtons,
);

/** What the guild's members are told. */
export class GangModifyNoticeView extends skinned(GuildPopup, GangModifyNoticeSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.input.text = GG.GangModel.myGangInfo.mNotice;
    // Called by hand because the text was set before the listener below is attached; without it
    // the counter would stay blank until the first keystroke.
    this._count();
    this.AddEvent(UIEvent.CHANGE, this._count, this, this.input);
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._send);
  }

  private _count(): void {
    // The length counts UTF-16 units, so most Chinese characters count as 1 and an emoji usually
    // as 2 or more.
    this.lbCount.text = `${this.input.text.length}/${longest}`;
  }

  private _send(): void {
    // The text goes out as typed, even when it is empty or unchanged, and the popup does not wait
    // for an answer.
    GG.GangModel.SendModifyNotice(this.input.text);
    this.CloseSelf();
  }
}
