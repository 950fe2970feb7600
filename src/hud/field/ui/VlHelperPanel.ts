/*
 * Fills a popup list with daily plays and sends the player on from a row of it. What openPlays
 * returns becomes the list's data, a helperItem draws each row, and the row's button closes the
 * popup and hands the play's gainWay to the view manager. The panel keeps no copy of the plays
 * beside the list's data.
 */
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';
import { type DailyPlay, openPlays, withoutLimit } from '../dailyPlays';

const green = 0x54de6a;

const helperItemSkin = skin(
  'helperItemSkin',
  { width: 500, height: 80 },
  image({ source: pictures.row, ...whole }),
  label('taskName', { left: 20, verticalCenter: 0, wordWrap: false }),
  button('btnGo', { label: '前往', minWidth: 120, right: 12, verticalCenter: 0 }),
);

/** A play, and how often it can still be played today. */
export class helperItem extends skinned(ItemRenderer<DailyPlay>, helperItemSkin) {
  override addEvents(): void {
    this.AddClick(this.btnGo, () => {
      // A play without a gainWay keeps its button, but a tap then does nothing and the popup stays
      // open.
      if (!this.data.gainWay) return;
      GG.ViewManager.close('VlHelperPanel');
      GG.ViewManager.Guide(this.data.gainWay);
    });
  }

  protected override dataChanged(): void {
    const { name, surpTimes, sumTimes } = this.data;
    // With surpTimes 2 and sumTimes 5 this reads 2/5. The value withoutLimit is a marker and no
    // count, so it must be caught before the numbers are put together.
    const tries = surpTimes === withoutLimit ? '无限挑战' : `${surpTimes}/${sumTimes}`;
    this.taskName.textFlow = TextFlowMaker.generateTextFlow(name + StringUtils.addColor(` ${tries}`, green));
  }
}

/**
 * A tap on the dark ground closes the panel, so the dialog group takes touches itself and lets
 * none through. Otherwise a tap between two rows would reach blackBg and close it.
 */
const VlHelperSkin = skin(
  'VlHelperSkin',
  whole,
  group('blackBg', { ...whole, touchEnabled: true, touchThrough: false }, shade(0.65)),
  group(
    { width: 560, horizontalCenter: 0, verticalCenter: 0, touchEnabled: true, touchThrough: false },
    image({ source: 'ui_dialog_bg', ...whole }),
    label({ text: '小助手', look: 'title', horizontalCenter: 0, top: 24 }),
    scroller(
      { left: 30, right: 30, top: 80, bottom: 30, maxHeight: 620 },
      list('list', { itemRenderer: helperItem, gap: 8 }),
    ),
    button('btnClose', { skinName: 'CloseButtonSkin', right: -14, top: -14 }),
  ),
);

/** The plays of the day that still have tries. */
export class VlHelperPanel extends skinned(BaseEuiView, VlHelperSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(): void {
    this.AddClick(this.blackBg, this.CloseSelf);
    this.AddClick(this.btnClose, this.CloseSelf);
    this.follow(this._show);
  }

  private _show(): void {
    // The whole data is replaced at each call, so a play that openPlays no longer returns loses
    // its row.
    this.list.dataProvider = openPlays();
  }
}
