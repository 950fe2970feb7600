/*
 * Lets the player try out a book in the tower, one at a time, and put it back. The slot shows the
 * book in use and the list shows those on offer. Both send their choice through
 * GG.bookTowerModel.sendDSId, where 0 means no book, and _show then redraws from the model's
 * actDSId, remainTime and trial.
 */
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { Button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { newDunShuWearItem } from '../../../../role_growth/dunshu/ui/NewDunShuWearItem';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { Color } from '../../../../ui/widgets/Color';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import type { LentBook } from '../../tables';
import { BookTowerActRender } from './BookTowerActRender';

const BookTowerActSkin = popupSkin(
  'BookTowerActSkin',
  { title: '遁书装备', width: 604, gap: 16 },
  newDunShuWearItem('slot'),
  label('lbUses', { wordWrap: false }),
  durationLabel('time'),
  scroller({ width: 540, maxHeight: 500 }, list('list', { itemRenderer: BookTowerActRender, gap: 6 })),
);

/** Lends the player a book for some battles in the tower. */
export class BookTowerActPanel extends skinned(PopupView, BookTowerActSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.list.dataProvider = rowsOf(GG.Config.activity8Config);
    // A tap on the slot puts the book back; with an empty slot actDSId is 0 and nothing is sent.
    this.AddClick(this.slot, () => GG.bookTowerModel.actDSId && GG.bookTowerModel.sendDSId(0));
    this.AddItemClick(this.list, this._choose);
    this.follow(this._show);
  }

  private _show(): void {
    const { actDSId, remainTime, trial } = GG.bookTowerModel;
    const { newdunshuBaseConfig, newdunshuListConfig } = GG.Config;
    this.slot.SetItemInfo(actDSId, 1);
    this.slot.setPosName('体验');
    this.slot.setCd(newdunshuBaseConfig.castCD1 ?? 0);
    // The effect picture belongs to a book, so it is looked up only while one is in use.
    if (actDSId) this.slot.setShowEff(newdunshuListConfig[actDSId]?.pic);
    this.lbUses.textFlow = [{ text: '剩余次数：' }, { text: String(remainTime), style: { color: Color.Green } }];
    // The end time comes from the trial, so without one the label is left alone; the slot and the
    // uses are already up to date here.
    if (!trial) return;
    this.time.SetTextFormat('|C:0xE8DFD5&T:体验时间：|{0}');
    this.time.SetEndTime(trial.endTime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
  }

  /** A tap on the book in use puts it back. */
  private _choose({ item: { id }, touched }: ListItemEvent<LentBook>): void {
    // A button inside the row has its own action, such as opening the skill, and must not choose
    // the book too.
    if (touched instanceof Button) return;
    const { actDSId, remainTime } = GG.bookTowerModel;
    // Tested before the remaining uses, so a book can be put back even when none are left. With
    // remainTime 0 and book 5 in use, tapping 5 sends 0, while tapping 6 shows the message.
    if (id === actDSId) GG.bookTowerModel.sendDSId(0);
    else if (remainTime <= 0) GG.UserTips.InfoTip('遁书体验次数不足');
    else GG.bookTowerModel.sendDSId(id);
  }
}
