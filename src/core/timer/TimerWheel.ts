/** What waits in a wheel. `before` and `behind` chain the entries of one slot. */
export interface WheelEntry {
  exeTime: number;
  slot: WheelSlot | undefined;
  before: WheelEntry | undefined;
  behind: WheelEntry | undefined;
}

interface WheelSlot {
  first: WheelEntry | undefined;
  last: WheelEntry | undefined;
}

const slotCount = 1024;

/**
 * Entries sorted by due time into slots that are `width` wide. Each step looks into the slots that the time has
 * passed since the last one, so thousands of waiting entries cost nothing. An entry more than a turn away is
 * merely seen and left when its slot comes by.
 */
export class TimerWheel<E extends WheelEntry> {
  private _slots: WheelSlot[] = Array.from({ length: slotCount }, () => ({ first: undefined, last: undefined }));
  private _at: number;

  constructor(
    private _width: number,
    now: number,
  ) {
    this._at = Math.floor(now / _width);
  }

  add(entry: E): void {
    const at = Math.max(Math.floor(entry.exeTime / this._width), this._at);
    // What never falls due still needs a place.
    const slot = this._slots[at % slotCount || 0]!;
    entry.slot = slot;
    entry.behind = undefined;
    entry.before = slot.last;
    if (slot.last) slot.last.behind = entry;
    else slot.first = entry;
    slot.last = entry;
  }

  /** Does nothing for an entry that is not in the wheel. */
  remove(entry: E): void {
    const { slot, before, behind } = entry;
    if (!slot) return;
    if (before) before.behind = behind;
    else slot.first = behind;
    if (behind) behind.before = before;
    else slot.last = before;
    entry.slot = entry.before = entry.behind = undefined;
  }

  /** Moves every entry that is due at the given time out of the wheel to the end of the list. */
  takeDue(now: number, due: E[]): void {
    const end = Math.floor(now / this._width);
    for (let at = Math.max(this._at, end - slotCount + 1); at <= end; at++) {
      let entry = this._slots[at % slotCount]!.first as E | undefined;
      while (entry) {
        const next = entry.behind as E | undefined;
        if (entry.exeTime <= now) {
          this.remove(entry);
          due.push(entry);
        }
        entry = next;
      }
    }
    this._at = end;
  }
}
