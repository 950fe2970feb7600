/*
 * Gives a popup a scrolling list with a note in its middle for when there are no rows. A subclass
 * calls open with a title, a message number and a callback to run on that message, and calls show
 * with the rows and the words for an empty list.
 */
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { group } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';

const NightListSkin = popupSkin(
  'NightListSkin',
  { width: 680 },
  group(
    { width: 616, height: 740 },
    scroller(whole, list('list', { gap: 8 })),
    label('lbEmpty', { look: 'note', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
);

/** What the server knows of robberies, asked for whenever the window opens. */
export abstract class NightList extends skinned(PopupView, NightListSkin) {
  protected open(title: string, news: number, show: () => void): void {
    this.commonDialog.title = title;
    this.commonDialog.showReturnBtn(false);
    this.observe(news, show);
  }

  protected show(rows: readonly unknown[], whenEmpty: string): void {
    // The collection gets a copy, so it does not share the caller's array.
    this.list.dataProvider = new ArrayCollection([...rows]);
    this.lbEmpty.text = rows.length ? '' : whenEmpty;
  }
}
