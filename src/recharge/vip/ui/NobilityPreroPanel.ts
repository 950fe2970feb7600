/*
 * Shows the privileges of one nobility level at a time, with two buttons to step through the
 * levels. Opening and both buttons go through _show, which stores the level and redraws the
 * heading, the text and the buttons from it.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { gsTextItem, linesOf } from './gsTextItem';

const NobilityPreroSkin = popupSkin(
  'NobilityPreroSkin',
  { title: '贵族特权' },
  group(
    { width: 540, height: 64 },
    button('btnLeft', { skinName: 'LeftButtonSkin', left: 0 }),
    label('lbLevel', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
    button('btnRight', { skinName: 'RightButtonSkin', right: 0 }),
  ),
  scroller({ width: 500, height: 240 }, list('texts', { itemRenderer: gsTextItem })),
);

/** What a level of nobility brings, and its neighbours. */
export class NobilityPreroPanel extends skinned(PopupView, NobilityPreroSkin) {
  private _level = 0;

  override OnOpen(level = 0): void {
    super.OnOpen();
    // Both handlers read _level at the tap, so a step counts from the level now shown and not from
    // the one the popup was opened with.
    this.AddClick(this.btnLeft, () => this._show(this._level - 1));
    this.AddClick(this.btnRight, () => this._show(this._level + 1));
    this._show(level);
  }

  private _show(level: number): void {
    const rows = rowsOf(GG.Config.ChongZhiStoreListConfig);
    // Only the lower end is clamped, so -1 becomes 0. The upper end is kept by hiding btnRight.
    this._level = Math.max(0, level);
    this.lbLevel.text = `贵族${this._level}特权`;
    this.texts.dataProvider = linesOf(rows[this._level]?.des);
    this.btnLeft.visible = this._level > 0;
    // Levels index the rows from 0: with five rows, level 4 finds no rows[5] and the button goes.
    this.btnRight.visible = rows[this._level + 1] !== undefined;
  }
}
