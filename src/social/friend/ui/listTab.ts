/*
 * Draws one tab of the row above the friend lists: a background that changes with the selected
 * state, a centred name and a red point in the corner. TabMenuBarItemBase supplies the tab, and
 * dataChanged adds its name.
 */
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { TabMenuBarItemBase } from '../../../ui/framework/tabItems';

const FriendItemSkin = skin(
  'FriendItemSkin',
  { width: 150, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** The way to one of the lists of friends. */
export class friendItem extends skinned(TabMenuBarItemBase, FriendItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    // Without a tab the label is emptied, so no earlier name stays.
    this.labelDisplay.text = this.tab?.name ?? '';
  }
}
