/** What waits in a wheel. */
export interface WheelEntry {
  exeTime: number;
  /** Number of the slot that holds it, -1 outside the wheel, and its place there. */
  slot: number;
  place: number;
}

/** Entries up to `count` are valid. The rest is kept, since growing a shortened array would allocate. */
interface Slot<E> {
  readonly entries: E[];
  count: number;
}

/** A power of two. */
const slotCount = 1024;
const lastSlot = slotCount - 1;
/** The slot for entries that came since the last step: many are removed before they need a real one. */
const fresh = slotCount;

/**
 * Entries sorted by due time into slots that are `width` wide. Each step looks only into the slots that the time has
 * passed since the last one, so thousands of waiting entries cost nothing. An entry that is due more than a turn later
 * is skipped until then.
 */
export class TimerWheel<E extends WheelEntry> {
  private _slots: Slot<E>[] = Array.from({ length: slotCount + 1 }, () => ({ entries: [], count: 0 }));
  private _at: number;

  constructor(
    private _width: number,
    now: number,
  ) {
    this._at = Math.floor(now / _width);
  }

  add(entry: E): void {
    this._put(entry, fresh);
  }

  /** The last entry of the slot moves into the gap. */
  remove(entry: E): void {
    const slot = this._slots[entry.slot];
    const last = slot.entries[--slot.count];
    slot.entries[entry.place] = last;
    last.place = entry.place;
    entry.slot = -1;
  }

  /** Moves every entry that is due at the given time out of the wheel to the end of the list, in no order. */
  takeDue(now: number, due: E[]): void {
    const start = Math.max(this._at, Math.floor(now / this._width) - lastSlot);
    this._at = Math.floor(now / this._width);
    this._takeFrom(fresh, now, due);
    for (let at = start; at <= this._at; at++) this._takeFrom(at & lastSlot, now, due);
  }

  private _takeFrom(from: number, now: number, due: E[]): void {
    const slot = this._slots[from];
    const { entries, count } = slot;
    slot.count = 0;
    for (let i = 0; i < count; i++) {
      const entry = entries[i];
      if (entry.exeTime <= now) {
        entry.slot = -1;
        due.push(entry);
      } else this._put(entry, from === fresh ? Math.floor(entry.exeTime / this._width) & lastSlot : from);
    }
  }

  private _put(entry: E, number: number): void {
    const slot = this._slots[number];
    entry.slot = number;
    entry.place = slot.count;
    slot.entries[slot.count++] = entry;
  }
}

/** Most lists are in order already, and seeing that is much quicker than sorting. */
export function sortDue<E>(due: E[], compare: (a: E, b: E) => number): void {
  for (let i = 1; i < due.length; i++) {
    if (compare(due[i - 1], due[i]) > 0) {
      due.sort(compare);
      return;
    }
  }
}
