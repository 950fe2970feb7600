import { reportError } from '../base/report';
import { sortDue, TimerWheel, type WheelEntry } from './TimerWheel';

class Alarm implements WheelEntry {
  id = 0;
  exeTime = 0;
  /** 0 for an alarm that rings once. */
  period = 0;
  /** Gone when the alarm was cancelled. */
  callback: (() => void) | undefined;
  slot = -1;
  place = 0;
}

const inOrder = (a: Alarm, b: Alarm): number => a.exeTime - b.exeTime || a.id - b.id;

/** Callbacks that wait for their time. Setting, cancelling and waiting cost the same however many there are. */
export class Alarms {
  private _wheel = new TimerWheel<Alarm>(16, 0);
  /** Every alarm stands at its id, taken modulo the length, which is a power of two. */
  private _places: (Alarm | undefined)[] = new Array(64).fill(undefined);
  private _count = 0;
  private _lastId = 0;
  private _due: Alarm[] = [];
  private _idle: Alarm[] = [];

  get count(): number {
    return this._count;
  }

  /** Answers an id for `cancel`, never 0. */
  set(time: number, period: number, callback: () => void): number {
    const alarm = this._idle.pop() ?? new Alarm();
    alarm.exeTime = time;
    alarm.period = period;
    alarm.callback = callback;
    this._place(alarm);
    this._wheel.add(alarm);
    return alarm.id;
  }

  cancel(id: number): void {
    const alarm = this._places[id & (this._places.length - 1)];
    if (alarm?.id !== id) return;
    this._leave(alarm);
    if (alarm.slot < 0) return;
    this._wheel.remove(alarm);
    this._idle.push(alarm);
  }

  /** Rings all that is due, in order of time. What is set meanwhile waits for the next call. */
  ring(now: number): void {
    const due = this._due;
    this._due = [];
    this._wheel.takeDue(now, due);
    sortDue(due, inOrder);
    for (let i = 0; i < due.length; i++) {
      const alarm = due[i];
      const callback = alarm.callback;
      if (callback && alarm.period) {
        alarm.exeTime = Math.max(alarm.exeTime + alarm.period, now);
        this._wheel.add(alarm);
      } else {
        if (callback) this._leave(alarm);
        this._idle.push(alarm);
      }
      try {
        callback?.();
      } catch (error) {
        reportError(error, 'alarm');
      }
    }
    due.length = 0;
    this._due = due;
  }

  private _place(alarm: Alarm): void {
    if (++this._count * 2 > this._places.length) this._grow();
    const last = this._places.length - 1;
    do this._lastId = (this._lastId + 1) & 0x3fffffff;
    while (this._lastId === 0 || this._places[this._lastId & last]);
    alarm.id = this._lastId;
    this._places[alarm.id & last] = alarm;
  }

  private _leave(alarm: Alarm): void {
    this._places[alarm.id & (this._places.length - 1)] = undefined;
    this._count--;
    alarm.callback = undefined;
  }

  private _grow(): void {
    const old = this._places;
    this._places = new Array(old.length * 2).fill(undefined);
    for (const alarm of old) if (alarm) this._places[alarm.id & (this._places.length - 1)] = alarm;
  }
}
