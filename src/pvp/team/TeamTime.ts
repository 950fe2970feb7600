const fullTime = 5;

/** The countdowns of a room, each counted once a second. One that is over begins anew. */
export class TeamTime {
  /** Until a full team begins, until any team does, and until the player joins one. */
  mFull = 0;
  mAutoOpen = 0;
  mJoin: number;

  constructor(
    readonly mJoinTime = 10,
    readonly mOpenTime = 50,
  ) {
    this.mJoin = mJoinTime;
  }

  UpdateFull(): boolean {
    return this._count('mFull', fullTime);
  }

  UpdateOpen(): boolean {
    return this._count('mAutoOpen', this.mOpenTime);
  }

  UpdateJoin(): boolean {
    return this._count('mJoin', this.mJoinTime);
  }

  Reset(): void {
    this.ResetType(0);
    this.ResetType(1);
  }

  /** 0 for a full team alone, 1 for the others. */
  ResetType(kind: number): void {
    if (!kind) this.mFull = fullTime;
    else Object.assign(this, { mAutoOpen: this.mOpenTime, mJoin: this.mJoinTime });
  }

  private _count(which: 'mFull' | 'mAutoOpen' | 'mJoin', again: number): boolean {
    this[which]--;
    if (this[which] > 0) return false;
    this[which] = again;
    return true;
  }
}
