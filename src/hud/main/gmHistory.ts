import { LocalStorageUtil } from '../../core/host/LocalStorageUtil';

const longest = 30;

/** The commands that a game master has typed, the newest first; kept on the device. */
export class GmHistory {
  private _at = -1;

  get list(): string[] {
    const stored = LocalStorageUtil.getItem(LocalStorageUtil.GM);
    try {
      const list: unknown = JSON.parse(stored ?? '[]');
      return Array.isArray(list) ? list.map(String) : [];
    } catch {
      return [];
    }
  }

  add(command: string): void {
    const { list } = this;
    if (!command || list[0] === command) return;
    LocalStorageUtil.setItem(LocalStorageUtil.GM, JSON.stringify([command, ...list].slice(0, longest)));
  }

  /** The command one step further back, or with -1 one step nearer; nothing at the ends. */
  step(way: 1 | -1): string | undefined {
    const found = this.list[this._at + way];
    if (found !== undefined) this._at += way;
    return found;
  }
}
