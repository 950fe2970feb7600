import { Asked } from '../../core/helpers/Asked';

/**
 * What the player is buying. The same goods are asked for once at a time, and how many it was counts as bought when the
 * server tells of more purchases than before, whatever else it tells meanwhile.
 */
export class Purchases {
  private readonly _asked = new Asked();
  private readonly _units = new Map<number, number>();

  /** `send` answers whether the request went out. */
  begin(goods: number, units: number, send: () => boolean): void {
    if (this._asked.ask(goods, send)) this._units.set(goods, units);
  }

  /** The server told how often these were bought. Answers how many came of it just now. */
  told(goods: number, before: number, now: number): number {
    const units = this._units.get(goods) ?? 0;
    if (!units || now <= before) return 0;
    this.end(goods);
    return units;
  }

  /** What was asked for has come. */
  end(goods: number): void {
    this._asked.confirm(goods);
    this._units.delete(goods);
  }

  /** Something was refused, and the server does not say what: the player may try anything again. */
  refused(): void {
    this._asked.clear();
  }
}
