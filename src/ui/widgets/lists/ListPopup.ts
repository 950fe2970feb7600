import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../framework/PopupView';
import { whole } from '../../framework/skinParts';

const ListPopupSkin = popupSkin(
  'ListPopupSkin',
  { width: 680 },
  group(
    { width: 616, height: 740 },
    scroller(whole, list('list', { gap: 8 })),
    label('lbEmpty', { look: 'note', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
);

/** A popup with nothing but a list, whose rows the server is asked for whenever it opens. */
export abstract class ListPopup extends skinned(PopupView, ListPopupSkin) {
  protected open(title: string): void {
    this.commonDialog.title = title;
    this.commonDialog.showReturnBtn(false);
  }

  protected show(rows: readonly unknown[], whenEmpty: string): void {
    this.list.dataProvider = new ArrayCollection([...rows]);
    this.lbEmpty.text = rows.length ? '' : whenEmpty;
  }
}
