/** Notices that the player reads one after the other. A notice that is already waiting is not repeated. */
export class NoticeQueue {
  private _texts: string[] = [];
  private _afterwards: (() => void)[] = [];

  /** `show` puts one text on the screen; its reader's tap must end in `confirm`. */
  constructor(private readonly _show: (text: string) => void) {}

  add(text: string): void {
    if (this._texts.includes(text)) return;
    this._texts.push(text);
    if (this._texts.length === 1) this._show(text);
  }

  confirm(): void {
    this._texts.shift();
    const [next] = this._texts;
    if (next !== undefined) this._show(next);
    else for (const callback of this._afterwards.splice(0)) callback();
  }

  /** Calls back once everything was read, at once when nothing waits. */
  whenRead(callback: () => void): void {
    if (this._texts.length) this._afterwards.push(callback);
    else callback();
  }
}
