/**
 * Members that are called in turn and may come and go while that happens: whoever left is not called any more,
 * whoever joined waits for the next round. Walking it allocates nothing.
 */
export class CallList<T extends object> {
  private _members: (T | null)[] = [];
  private _rounds = 0;
  private _hasGaps = false;

  get isEmpty(): boolean {
    return !this._members.some((member) => member !== null);
  }

  has(member: T): boolean {
    return this._members.includes(member);
  }

  add(member: T): void {
    if (!this.has(member)) this._members.push(member);
  }

  remove(member: T): void {
    const index = this._members.indexOf(member);
    if (index < 0) return;
    if (this._rounds) {
      this._members[index] = null;
      this._hasGaps = true;
    } else this._members.splice(index, 1);
  }

  forEach(call: (member: T) => void): void {
    const count = this._members.length;
    this._rounds++;
    try {
      for (let index = 0; index < count; index++) {
        const member = this._members[index];
        if (member) call(member);
      }
    } finally {
      this._rounds--;
      if (!this._rounds && this._hasGaps) this._closeGaps();
    }
  }

  private _closeGaps(): void {
    this._members = this._members.filter((member) => member !== null);
    this._hasGaps = false;
  }
}
