/*
 * Draws one task that earns activity: its name, progress, worth and either a button or a mark of
 * completion. The data arrives ready from the task list, and dataChanged derives everything
 * visible from it. The button leads to the place where the task is done.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { ActivityTask } from '../../activityTasks';

/**
 * The icon value that picks the first of two pictures; any other value gets the second.
 */
const special = 1;

const GangTaskItemSkin = skin(
  'GangTaskItemSkin',
  { width: 672, height: 84 },
  image({ source: pictures.row, ...whole }),
  image('icon', { x: 14, verticalCenter: 0, width: 60, height: 60 }),
  label('itemName', { x: 92, y: 14, wordWrap: false }),
  label('TT', { look: 'note', x: 92, y: 48, wordWrap: false }),
  label({ text: '活跃', look: 'note', x: 400, verticalCenter: 0, wordWrap: false }),
  label('exp_txt', { look: 'heading', size: 24, x: 448, verticalCenter: 0, wordWrap: false }),
  button('go', { label: '前往', skinName: 'BlueButtonSkin', right: 14, verticalCenter: 0, width: 120, height: 60 }),
  image('complete', { source: 'ui_tyzy_ywc', right: 16, verticalCenter: 0 }),
);

/** Something that counts as activity for the guild. */
export class GangTaskItem extends skinned(ItemRenderer<ActivityTask>, GangTaskItemSkin) {
  protected override addEvents(): void {
    // Reads the data at the tap, not when the listener is added, so a row that has been given
    // another task leads to that task's place.
    this.AddClick(this.go, () => GG.ViewManager.Guide(this.data.gotoindex));
  }

  protected override dataChanged(): void {
    const { name, curCount, maxCount, exp, icon } = this.data;
    this.itemName.text = name;
    this.TT.text = `(${curCount}/${maxCount})`;
    this.exp_txt.text = String(exp);
    this.icon.source = icon === special ? 'ui_lmhy_zc' : 'ui_lmhy_rc';
    // Reaching the maximum is enough: 3 of 3 shows the mark, 2 of 3 the button.
    this.complete.visible = curCount >= maxCount;
    // The two share the right edge of the row, so exactly one of them is visible.
    this.go.visible = !this.complete.visible;
  }
}
