/*
 * Draws one tab as either a picture or a name, with a mark behind it while it is selected and a
 * red dot in its corner.
 */
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { redPoint, whole } from '../../ui/framework/skinParts';
import { TabMenuBarItemBase } from '../../ui/framework/tabItems';

/**
 * Shared with the frame, which works out the length of the whole row from it, so skin and
 * scrolling stay in step.
 */
export const tabWidth = 120;

const ActivityTabBarItemSkin = skin(
  'ActivityTabBarItemSkin',
  { width: tabWidth, height: 96 },
  image('imgSelect', { source: 'ui_tab_select', ...whole, visible: false }),
  image('iconImg', { width: 80, height: 80, horizontalCenter: 0, verticalCenter: 0 }),
  label('labelDisplay', {
    look: 'number',
    width: tabWidth - 8,
    horizontalCenter: 0,
    verticalCenter: 0,
    textAlign: 'center',
  }),
  redPoint({ right: 8, top: 2 }),
).withStates({ selected: { imgSelect: { visible: true } } });

/** The tab of an activity: its picture, or its name where it has none. */
export class ActivityTabBarItem extends skinned(TabMenuBarItemBase, ActivityTabBarItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    // A missing tab counts as one without name and picture, which clears whatever the renderer
    // showed before.
    const { name = '', icon = '' } = this.tab ?? {};
    this.iconImg.source = icon;
    this.labelDisplay.visible = !icon;
    this.labelDisplay.text = name;
  }
}
