import type { RecordTable } from './layouts';
import type { ConfigBase } from './record';
import { recordClasses } from './records';

const hasOwn = Object.prototype.hasOwnProperty;

/** Stands for a keyed table whose rows are binary records. */
export class ConfigProvider<Row = ConfigBase> {
  readonly cls: new (
    table: string,
    recordNumber: number,
  ) => Row;

  constructor(
    /** Record number by id; once a row was asked for, the row itself. */
    readonly cfg: Record<string, number | Row>,
    readonly clsName: RecordTable,
  ) {
    Object.setPrototypeOf(cfg, null);
    this.cls = recordClasses[clsName] as unknown as ConfigProvider<Row>['cls'];
  }

  /** The row of an id, always the same object; nothing for an unknown id. */
  Get(id: number | string): Row | undefined {
    const found = this.cfg[id];
    if (typeof found !== 'number') return found;
    return (this.cfg[id] = new this.cls(this.clsName, found));
  }

  Keys(): string[] {
    return Object.keys(this.cfg);
  }
}

/** The same `Get` for tables whose rows are plain JSON. */
export const ConfigShim = {
  Get<Row>(this: Record<string, Row>, id: number | string): Row | undefined {
    return hasOwn.call(this, id) ? this[id] : undefined;
  },
};
