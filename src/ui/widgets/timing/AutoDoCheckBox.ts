import { autoChallenges, leftBattles } from '../../../core/funcopen/autoChallenges';
import { TimerManager } from '../../../core/timer/TimerManager';
import { checkBox } from '../../../engine/ui/CheckBox';
import { Component } from '../../../engine/ui/Component';
import { UIEvent } from '../../../engine/ui/events';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { LayerManager } from '../../framework/LayerManager';

export const AutoDoCheckBoxSkin = skin('AutoDoCheckBoxSkin', {}, checkBox('checkBox'));

const usualSeconds = 5;

/** "Challenge by itself": while ticked and something is left to do, counts some seconds and then does it. */
export class AutoDoCheckBox extends skinned(Component, AutoDoCheckBoxSkin) {
  /** What goes on by itself, by the kind of fight. */
  static readonly recordAuto = autoChallenges;

  /** Called when the player unticks the box, so that the page doesn't tick it again at the next visit. */
  whenStopped: (() => void) | undefined;

  private _autoType = 0;
  private _length = 3;
  private _left = usualSeconds;
  private _idleText = '自动挑战';
  private _countText = '%ds后自动挑战';
  private _fire: (() => void) | undefined;
  private _countLeft: ((isTapped: boolean) => number) | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.checkBox.addEventListener(UIEvent.CHANGE, this._tapped, this);
  }

  static RecordAutoSet(autoType: number, isOn: boolean): void {
    AutoDoCheckBox.recordAuto.set(autoType, isOn);
  }

  static IsAuto(autoType: number): boolean {
    return AutoDoCheckBox.recordAuto.get(autoType) === true;
  }

  /** `countLeft` answers how many times it can still be done. It may say why not to whoever has just ticked the box. */
  SetInfo(
    autoType: number,
    seconds = usualSeconds,
    fire?: () => void,
    countLeft?: (isTapped: boolean) => number,
    owner?: object,
    texts: readonly string[] = [],
  ): void {
    this._autoType = autoType;
    // A countdown without a length would never end.
    this._length = seconds > 0 ? seconds : usualSeconds;
    if (fire && owner) this._fire = fire.bind(owner);
    if (countLeft && owner) this._countLeft = countLeft.bind(owner);
    if (texts.length === 2) [this._idleText, this._countText] = texts as [string, string];
    this.checkBox.label = this._idleText;
    AutoDoCheckBox.RecordAutoSet(autoType, !leftBattles.delete(autoType));
  }

  /** Counts again after a fight that began by itself. */
  CheckAuto(): void {
    this._stopTimer();
    if (!AutoDoCheckBox.IsAuto(this._autoType)) return;
    this.checkBox.selected = true;
    this._changed(false);
  }

  CloseAuto(): void {
    this.Stop();
    AutoDoCheckBox.RecordAutoSet(this._autoType, false);
    this.checkBox.selected = false;
  }

  /** Ends the countdown; the box stays as it is. */
  Stop(): void {
    this._stopTimer();
    this.checkBox.label = this._idleText;
  }

  GetSelected(): boolean {
    return this.checkBox.selected;
  }

  SetTextColor(color: number): void {
    if (this.checkBox.labelDisplay) this.checkBox.labelDisplay.textColor = color;
  }

  SetTextSize(size: number): void {
    if (size && this.checkBox.labelDisplay) this.checkBox.labelDisplay.size = size;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.Stop();
  }

  private _tapped(): void {
    const isStopped = !this.checkBox.selected;
    this._changed(true);
    if (isStopped) this.whenStopped?.();
  }

  private _changed(isTapped: boolean): void {
    if (!this.checkBox.selected || !((this._countLeft?.(isTapped) ?? 0) > 0)) {
      this.CloseAuto();
      return;
    }
    AutoDoCheckBox.RecordAutoSet(this._autoType, true);
    this._left = this._length;
    this._showLeft();
    TimerManager.ins().doTimer(1000, this._length, this._tick, this);
  }

  private _tick(): void {
    this._left--;
    if (this._left > 0) {
      this._showLeft();
      return;
    }
    this.Stop();
    // An answer may have begun the countdown after the player had closed the window.
    if (!this.stage) return;
    // Waits while the player has another window open above this one.
    if (LayerManager.isBeneath(this)) this.CheckAuto();
    else this._fire?.();
  }

  private _showLeft(): void {
    this.checkBox.label = this._countText.replace('%d', String(this._left));
  }

  private _stopTimer(): void {
    TimerManager.ins().remove(this._tick, this);
  }
}

export const autoDoCheckBox = part(AutoDoCheckBox);
