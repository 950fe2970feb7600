/*
 * Lists the mails by urgency, asks for the content of one that is tapped, and takes the gifts of
 * many with one request. `setMailData` refills the list and what depends on it. The two arrows
 * follow the scroll position, which is measured against `_end`, a value derived from the number
 * and height of the rows.
 */
import { GG } from '../../../core/registry/GG';
import { DisplayEvent } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { type ListItemEvent, UIEvent } from '../../../engine/ui/events';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BagFullTipsPanel } from '../../../shared/items/BagFullTipsPanel';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import '../../../ui/widgets/lists/arrowButtons';
import type { MailData } from '../MailModel';
import { byUrgency } from '../mailOrder';
import { MailItem, mailRow } from './MailItem';

const gap = 8;
const room = { y: 16, height: 928 } as const;

const MailListSkin = pageSkin(
  'MailListSkin',
  scroller(
    'scroller',
    { width: mailRow.width, horizontalCenter: 0, ...room },
    list('list', { itemRenderer: MailItem, gap }),
  ),
  label('noMailTip', { text: '暂无邮件', look: 'note', size: 28, horizontalCenter: 0, y: 460, wordWrap: false }),
  button('imgUp', { skinName: 'UpButtonSkin', x: 40, y: 974 }),
  button('imgArrows', { skinName: 'DownButtonSkin', x: 116, y: 974 }),
  button('btnGetAll', { label: '一键领取', width: 240, height: 72, horizontalCenter: 0, y: 970 }),
);

/** The mailbox. */
export class MailListPanel extends skinned(BaseView, MailListSkin) {
  static override NAME = '邮件';
  static override TITLE = '邮件';
  static override ICON = 'hy_yj';
  static override TAG = TagType.Email;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // `_end` depends on the scroller's height, so a new size can change whether the lower arrow is
    // needed.
    this.scroller.addEventListener(DisplayEvent.RESIZE, this._showArrows, this);
  }

  override OnOpen(): void {
    this.AddItemClick(this.list, ({ item }: ListItemEvent<MailData>) => GG.MailModel.sendMailContentData(item.handle));
    this.AddClick(this.btnGetAll, this._takeAll);
    this.AddClick(this.imgUp, () => this._scrollTo(0));
    // `_end` is worked out at each tap, so mails that came after opening are included.
    this.AddClick(this.imgArrows, () => this._scrollTo(this._end));
    this.AddEvent(UIEvent.CHANGE, this._showArrows, this, this.scroller);
    this.follow(this.setMailData);
  }

  setMailData(): void {
    // `sort` reorders the array that it is called on and returns that same array.
    const mails = GG.MailModel.mailData.sort(byUrgency);
    this.list.dataProvider = mails;
    this.noMailTip.visible = !mails.length;
    // One mail with `receive` 0 is enough to show the button.
    this.btnGetAll.visible = mails.some(({ receive }) => !receive);
    // This comes after the new `dataProvider`, because `_end` counts the elements of the list.
    this._showArrows();
  }

  /** Money comes all the same when the bag is full. */
  private _takeAll(): void {
    const waiting = GG.MailModel.getMailByReceive();
    const money = waiting.filter(({ isMoney }) => isMoney);
    // `BagFullTipsPanel.Open` is called just when something other than money waits. With three
    // mails waiting, one of them money, a true answer takes all three and a false one takes the
    // money alone.
    const taken = money.length === waiting.length || BagFullTipsPanel.Open() ? waiting : money;
    GG.MailModel.sendGetItem(taken.map(({ handle }) => handle));
  }

  /** Where the list stands when its last mail can be seen. */
  private get _end(): number {
    const count = this.list.numElements;
    // Ten mails need 10 * 181 + 9 * 8 = 1882; in a scroller of height 928 the end is at 954. Four
    // mails need 748 and fit, and an empty list gives a negative number, so both end at 0.
    return Math.max(0, count * mailRow.height + (count - 1) * gap - this.scroller.height);
  }

  private _scrollTo(position: number): void {
    this.scroller.touchScrollV.throwTo(position);
  }

  private _showArrows(): void {
    this.imgUp.visible = this.list.scrollV > 0;
    // A list that fits has its end at 0, so at rest neither arrow shows.
    this.imgArrows.visible = this.list.scrollV < this._end;
  }
}
