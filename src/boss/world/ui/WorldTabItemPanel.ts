/*
 * Shows its string on a tab whose background picture changes when it is selected.
 */
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

/**
 * The selected state replaces the picture alone; size and label stay as they are.
 */
const WorldTabItemSkin = skin(
  'WorldTabItemSkin',
  { width: 150, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** A tab that is nothing but a word. */
export class WorldTabItemPanel extends skinned(ItemRenderer<string>, WorldTabItemSkin) {
  /**
   * Missing data gives an empty label rather than the word undefined.
   */
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data ?? '';
  }
}
