import { TimerManager } from '../../core/timer/TimerManager';
import { Tween } from '../../engine/time/tween';
import type { Group } from '../../engine/ui/Group';
import type { ItemBaseData } from '../../shared/items/ItemBaseData';
import { TipsGoodEquip } from './TipsGoodEquip';

/** Heights at which a notice appears, at which it rests, and to which the next one pushes it. */
const [below, shown, above] = [1000, 850, 700];

/** Shows the good equipment that the player got, the latest first: at most one is read while another leaves. */
export class EquipNotices {
  private _waiting: ItemBaseData[] = [];
  private readonly _panels: TipsGoodEquip[] = [];
  private _isEntering = false;

  constructor(private readonly _group: Group) {}

  add(item: ItemBaseData): void {
    this._waiting.push(item);
    const timers = TimerManager.ins();
    if (!timers.isExists(this._step, this)) timers.doTimer(16, 0, this._step, this);
  }

  clear(): void {
    this._waiting = [];
    this._isEntering = false;
    TimerManager.ins().removeAll(this);
    for (const panel of this._panels) {
      Tween.removeTweens(panel);
      this._free(panel);
    }
  }

  private _step(): void {
    if (!this._waiting.length) TimerManager.ins().remove(this._step, this);
    else if (!this._isEntering) {
      const panel = this._freePanel();
      if (panel) this._enter(panel, this._waiting.pop()!);
    }
  }

  private _freePanel(): TipsGoodEquip | undefined {
    const free = this._panels.findLast((panel) => !panel.isUsing);
    if (free || this._panels.length === 2) return free;
    const panel = new TipsGoodEquip();
    this._panels.push(panel);
    return panel;
  }

  private _enter(panel: TipsGoodEquip, item: ItemBaseData): void {
    this._isEntering = true;
    const other = this._panels.find((one) => one !== panel && one.isUsing);
    if (other) this._pushAway(other);
    panel.isUsing = true;
    panel.setItem(item);
    panel.y = below;
    panel.alpha = 1;
    this._group.addChild(panel);
    Tween.get(panel)
      .to({ y: shown }, 500)
      .call(() => {
        this._isEntering = false;
      })
      .wait(1000)
      .to({ alpha: 0 }, 1000)
      .call(this._free, this, panel);
  }

  private _pushAway(panel: TipsGoodEquip): void {
    Tween.removeTweens(panel);
    Tween.get(panel).to({ y: above, alpha: 0 }, 1000).wait(300).call(this._free, this, panel);
  }

  private _free(panel: TipsGoodEquip): void {
    panel.isUsing = false;
    panel.removeFromParent();
  }
}
