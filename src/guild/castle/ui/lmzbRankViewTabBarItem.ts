/*
 * Draws one tab of the rankings window: a title above a background that the skin exchanges while
 * the tab is selected. The title is the row's data itself, a page's NAME that lmzbRankView passes
 * to its tab bar, so selection needs no code here.
 */
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

const lmzbRankViewTabBarItemSkin = skin(
  'lmzbRankViewTabBarItemSkin',
  { width: 150, height: 60 },
  image('background', { source: pictures.tab, ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

/** A tab of the castle battle's rankings, with the title of its page. */
export class lmzbRankViewTabBarItem extends skinned(ItemRenderer<string>, lmzbRankViewTabBarItemSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data;
  }
}
