import { ResDataPath } from '../../assets/ResDataPath';
import { rowsOf } from '../../config/tables';
import type { FuncNoticeRow } from '../../core/funcopen/tables';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { Rectangle } from '../../engine/display/geometry';
import { Tween } from '../../engine/time/tween';
import { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { BaseView } from '../../ui/framework/BaseView';
import { redPoint, whole } from '../../ui/framework/skinParts';

const slotHeight = 70;
const width = 250;
const border = 5;
const turnTime = 3000;

const SlotSkin = skin(
  'FateItemSlotSkin',
  { width, height: slotHeight, touchEnabled: false },
  image('icon', { width: 56, height: 56, left: 8, verticalCenter: 0 }),
  label('labName', { look: 'outlined', left: 74, top: 8, wordWrap: false }),
  label('labTips', { look: 'number', left: 74, top: 38, wordWrap: false }),
);

class Slot extends skinned(Component, SlotSkin) {
  show({ des1, tips, pid }: FuncNoticeRow): void {
    this.labName.text = des1;
    this.labTips.text = tips;
    this.icon.source = ResDataPath.GetBeginsFunstionPath(pid);
  }
}

const slot = part(Slot);

const FateItemSkin = skin(
  'FateItemSkin',
  { width, height: slotHeight },
  image({ source: 'ui_input_bg', ...whole }),
  group('content', { width, height: slotHeight }, slot('upper'), slot('lower', { y: slotHeight })),
  redPoint({ right: -6, top: -6 }),
);

/** The strip that names the next functions to open, one after the other. */
export class FateItemView extends skinned(BaseView, FateItemSkin) {
  private _rows: FuncNoticeRow[] = [];
  private _next = 0;
  /** The slot in sight, and the one that waits beneath it. */
  private _slots: [Slot, Slot] = [this.upper, this.lower];

  override OnOpen(): void {
    this.content.mask = new Rectangle(0, border, width, slotHeight - 2 * border);
    this._rows = [];
    this.follow(this._show);
  }

  override OnClose(): void {
    this._stopSlots();
  }

  /** While the same ones are to open, the slots turn on. */
  private _show(): void {
    const model = GG.FuncOpenModel;
    const all = rowsOf(GG.Config.FuncNoticeConfig);
    this.redPoint.visible = all.some((row) => model.canTake(row));
    let rows = model.openFuncList.getList().filter((row) => !model.isOpen(row));
    rows.sort((a, b) => a.index - b.index);
    if (!rows.length && model.mFuncGetRewards.length < all.length) rows = all.slice(-1);
    this.visible = rows.length > 0;
    if (String(rows.map(({ index }) => index)) !== String(this._rows.map(({ index }) => index))) this._begin(rows);
  }

  private _begin(rows: FuncNoticeRow[]): void {
    this._rows = rows;
    const [shown, waiting] = this._slots;
    this._stopSlots();
    shown.y = 0;
    waiting.y = slotHeight;
    this._next = 0;
    if (this.visible) this._fill(shown);
    if (this._rows.length < 2) TimerManager.ins().remove(this._turn, this);
    else {
      this._fill(waiting);
      this.AddTimer(turnTime, 0, this._turn);
    }
  }

  private _fill(slot: Slot): void {
    slot.show(this._rows[this._next]!);
    this._next = (this._next + 1) % this._rows.length;
  }

  private _turn(): void {
    // After a pause the timer makes up for the turns that it missed, faster than the slots move.
    this._stopSlots();
    const [shown, waiting] = this._slots;
    Tween.get(shown).to({ y: -slotHeight }, 500);
    Tween.get(waiting).to({ y: 0 }, 600).call(this._turned, this);
  }

  private _turned(): void {
    const [shown, waiting] = this._slots;
    this._slots = [waiting, shown];
    shown.y = slotHeight;
    this._fill(shown);
  }

  private _stopSlots(): void {
    for (const slot of this._slots) Tween.removeTweens(slot);
  }
}

export const fateItemView = part(FateItemView);
