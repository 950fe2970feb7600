import { rowsOf } from '../config/tables';
import { GG } from '../core/registry/GG';
import type { ActivityShowRow } from './tables';

/** An activity that a go-to id leads to. */
export interface ActivityClaim {
  actGroup: number;
  id: number;
}

const groupsOf = ({ actGroup }: ActivityShowRow): number[] => [actGroup ?? 0].flat().filter(Boolean);

function add<T>(map: Map<number, T[]>, key: number, value: T): void {
  const list = map.get(key);
  if (list) list.push(value);
  else map.set(key, [value]);
}

/** Which activities are shown together, and which go-to ids lead to them. */
export class NewActivityShowConfig {
  /** The group of the monthly gifts. */
  static readonly MOUTH_GIFT = 1;
  /** Groups of offers that have a window of their own. */
  static readonly ACT_GROUP_1001 = 1001;
  static readonly ACT_GROUP_1002 = 1002;
  static readonly ACT_DAILYREC_1003 = 1003;
  static readonly KINGRECHARGE_1004 = 1004;
  private static _groups: Map<number, number[]> | undefined;
  private static _claims = new Map<number, ActivityClaim[]>();

  /** Called again when the server has sent another row. */
  static InitShowListMap(): void {
    const groups = new Map<number, ActivityShowRow[]>();
    NewActivityShowConfig._claims = new Map();
    for (const row of rowsOf(GG.Config.ActivityShowConfig)) {
      const own = groupsOf(row);
      for (const group of own) add(groups, group, row);
      if (row.relationJump && own.length) {
        add(NewActivityShowConfig._claims, row.relationJump, { actGroup: own[0]!, id: row.id });
      }
    }
    NewActivityShowConfig._groups = new Map(
      [...groups].map(([group, rows]) => {
        rows.sort((a, b) => (a.sortValue ?? 0) - (b.sortValue ?? 0));
        return [group, rows.map(({ id }) => id)];
      }),
    );
  }

  /** The activities of a group in the order in which they are shown. */
  static GetActIds(group: number): readonly number[] {
    if (!NewActivityShowConfig._groups) NewActivityShowConfig.InitShowListMap();
    return NewActivityShowConfig._groups!.get(group) ?? [];
  }

  static GetRelationJump(goToId: number): readonly ActivityClaim[] | undefined {
    if (!NewActivityShowConfig._groups) NewActivityShowConfig.InitShowListMap();
    return NewActivityShowConfig._claims.get(goToId);
  }
}
