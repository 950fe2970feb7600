import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { Component } from '../../../engine/ui/Component';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';

export const DurationLabelSkin = skin('DurationLabelSkin', { touchEnabled: false }, label('label'));

const two = (number: number) => String(number).padStart(2, '0');

/** Counts down to a time of the server and tells when it has come. */
export class DurationLabel extends skinned(Component, DurationLabelSkin) {
  static readonly TIMETEXT_TYPE_HHMMSS = 1;
  static readonly TIMETEXT_TYPE_MMSS = 2;
  static readonly TIMETEXT_TYPE_HHMM = 3;
  static readonly TIMETEXT_TYPE_ONLYSS = 4;
  /** With days, from one day on. */
  static readonly TIMETEXT_TYPE_DDHH_HHMMSS = 5;
  /** Like the first, with two digits for the hours. */
  static readonly TIMETEXT_TYPE_CLOCK = 6;

  private _endTime = 0;
  /** Whether the end has come and was told. */
  private _isOver = false;
  private _type = DurationLabel.TIMETEXT_TYPE_HHMMSS;
  private _format = '';
  private _callback: (() => void) | undefined;

  static textOf(seconds: number, type: number): string {
    const whole = Math.floor(seconds);
    const hours = Math.floor(whole / 3600);
    const minutes = Math.floor(whole / 60) % 60;
    const rest = two(whole % 60);
    switch (type) {
      case DurationLabel.TIMETEXT_TYPE_ONLYSS:
        return String(whole);
      case DurationLabel.TIMETEXT_TYPE_HHMM:
        return `${hours}:${two(minutes)}`;
      case DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS:
        if (hours >= 24) return `${Math.floor(hours / 24)}天${hours % 24}时`;
        return `${hours}:${two(minutes)}:${rest}`;
      case DurationLabel.TIMETEXT_TYPE_CLOCK:
        return `${two(hours)}:${two(minutes)}:${rest}`;
      case DurationLabel.TIMETEXT_TYPE_HHMMSS:
        return `${hours}:${two(minutes)}:${rest}`;
      default:
        return `${two(hours * 60 + minutes)}:${rest}`;
    }
  }

  /** In server seconds. A page that is shown again tells nothing new with the same time. */
  SetEndTime(endTime: number, type = DurationLabel.TIMETEXT_TYPE_HHMMSS): void {
    if (this._isOver && endTime === this._endTime) return;
    this._isOver = false;
    this._endTime = endTime;
    this._type = type;
    this._show(Math.max(0, endTime - GameServer.serverTime));
    TimerManager.ins().doTimer(1000, 0, this._tick, this);
  }

  /** Rich text with "{0}" where the time stands. */
  SetTextFormat(format: string): void {
    this._format = format;
  }

  SetCallbackFunc(callback: () => void): void {
    this._callback = callback;
  }

  SetColor(color: number): void {
    this.label.textColor = color;
  }

  SetSize(size: number): void {
    this.label.size = size;
  }

  SetStroke(width: number): void {
    this.label.stroke = width;
  }

  Stop(): void {
    TimerManager.ins().remove(this._tick, this);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.Stop();
    this._isOver = false;
  }

  private _tick(): void {
    // An answer may have set the time after the window had closed.
    if (!this.stage) {
      this.Stop();
      return;
    }
    const left = this._endTime - GameServer.serverTime;
    if (left > 0) {
      this._show(left);
      return;
    }
    this.Stop();
    this._isOver = true;
    this.label.text = '';
    this._callback?.();
  }

  private _show(seconds: number): void {
    const text = DurationLabel.textOf(seconds, this._type);
    if (this._format) this.label.textFlow = TextFlowMaker.generateTextFlow(this._format.replace('{0}', text));
    else this.label.text = text;
  }
}

export const durationLabel = part(DurationLabel);
