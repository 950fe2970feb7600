/*
 * Displays the text and gifts of the mail that MailModel holds as current, and asks for those
 * gifts by the mail's handle. The work is split in two: `_turn` decides whether the window stays
 * open and where its text begins, while `_show` fills the controls. Both ask the model anew on
 * each run, and `_shown` serves just to notice that the mail is a different one.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MailData } from '../MailModel';

const width = 576;

const MailContentSkin = popupSkin(
  'MailContentSkin',
  { title: '邮件', width: 640 },
  panel(
    { width, height: 420 },
    scroller(
      'scroller',
      { left: 24, right: 24, top: 20, bottom: 20 },
      column({ align: 'stretch' }, label('textLabel', { look: 'body', size: 24, lineSpacing: 10 })),
    ),
  ),
  scroller('gifts', { maxWidth: width }, rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 18 })),
  group(
    'taking',
    { width, height: 70 },
    button('receiveBtn', { label: '领取', width: 220, horizontalCenter: 0, verticalCenter: 0 }),
    image('receiveIm', { source: 'ui_yj_yilingqu', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  label('desc', { text: '此邮件没有附件', look: 'note', wordWrap: false }),
);

/** A mail with its text and its gifts. */
export class MailDetailedWin extends skinned(PopupView, MailContentSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;

  private _shown: MailData | undefined;

  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.observe(MessageDef.MAIL_DATA_CHANGE, this._turn);
    // The handle is read at the click, not at opening, so the request goes out for the mail that
    // is current by then.
    this.AddClick(this.receiveBtn, () => GG.MailModel.sendGetItem([GG.MailModel.currentMailHandle]));
    this.follow(this._show);
    // The observer answers later changes; this call handles the mail that is current at opening.
    this._turn();
  }

  /** Another mail begins at its top; one that has expired takes the window along. */
  private _turn(): void {
    const mail = GG.MailModel.getCurrentMail();
    if (!mail) this.CloseSelf();
    else if (mail !== this._shown) {
      // Mails are compared as objects. A change that leaves the same object current keeps the
      // reader's place in the text.
      this._shown = mail;
      // A scroll still in motion could carry the new text away from its top, so it ends before the
      // position is set.
      this.scroller.stopAnimation();
      this.scroller.viewport!.scrollV = 0;
    }
  }

  private _show(): void {
    // Without a mail the defaults give an empty text and no gifts, so this method can also run
    // while the window is about to close.
    const { text = '', item = [], receive = 0 } = GG.MailModel.getCurrentMail() ?? {};
    this.textLabel.textFlow = TextFlowMaker.generateTextFlow(text);
    this.itemList.dataProvider = item;
    const hasGifts = item.length > 0;
    for (const control of [this.gifts, this.taking]) UIHelper.SetVisible(control, hasGifts);
    UIHelper.SetVisible(this.desc, !hasGifts);
    // With `receive` 0 the button shows, with 1 the picture. Both stand in `taking`, which is
    // hidden when there are no gifts.
    this.receiveBtn.visible = !receive;
    this.receiveIm.visible = receive > 0;
  }
}
