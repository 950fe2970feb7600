import { AttributeData, type AttrPowerRow } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';

export const [basic, special, ofGenerals] = [100, 200, 300];

/** What the attribute window lists. */
export interface AttributeGroups {
  /** The types of each basic group, for example life and what raises it. */
  basic: number[][];
  /** Two types in a row. */
  special: number[][];
  weapon: number[][];
  /** Attributes of generals. Without a value the role's own counts. */
  generals: { type: number; value?: number }[];
}

interface Entry {
  type: number;
  value?: number;
  group: number;
}

const byGroup = (entries: Entry[]) => entries.sort((a, b) => a.group - b.group);

function inPairs(entries: Entry[]): number[][] {
  const types = byGroup(entries).map(({ type }) => type);
  return Array.from({ length: Math.ceil(types.length / 2) }, (_, row) => types.slice(2 * row, 2 * row + 2));
}

/** Shown from the day in `openShow` on. */
export const isShown = ({ openShow = 0, group = 0 }: AttrPowerRow) =>
  openShow > 0 && openShow <= (GameServer.serverOpenDay ?? 0) && group > 0;

/** Groups the attributes that are shown today. `gains` is what generals get, by type. */
export function groupAttributes(gains: ReadonlyMap<number, number>): AttributeGroups {
  const groups = new Map<number, number[]>();
  const specials: Entry[] = [];
  const weapons: Entry[] = [];
  const generals: Entry[] = [];
  for (const [key, row] of Object.entries(GG.Config.AttrPowerConfig)) {
    if (!row || !isShown(row)) continue;
    const type = Number(key);
    const group = row.group!;
    const entry = { type, group };
    if (group > ofGenerals) weapons.push(entry);
    else if (group > special) generals.push(entry);
    else {
      if (gains.has(type)) generals.push({ ...entry, value: gains.get(type) });
      if (group > basic) specials.push(entry);
      else groups.set(group, [...(groups.get(group) ?? []), type]);
    }
  }
  return {
    basic: [...groups].sort(([a], [b]) => a - b).map(([, types]) => types),
    special: inPairs(specials),
    weapon: inPairs(weapons),
    generals: byGroup(generals).map(({ type, value }) => ({ type, value })),
  };
}

/** What the generals gain from their formation, their yokes and the role's growth, by type. */
export function gainsOfGenerals(): Map<number, number> {
  const { RideModel, GuardModel, RoleGodSoldierModel, ghModel, NewZhenFaModel, GeneralModel } = GG;
  const supporters = [RideModel, GuardModel, RoleGodSoldierModel.m_RoleGSInfo, ghModel, NewZhenFaModel];
  const lists = [
    GeneralModel.GetRestraintAttrs().filter(({ field }) => field === 1),
    ...supporters.map((system) => system?.GetAdditionAttr() ?? []),
    GeneralModel.generalExtraInfo.GetAllTeamYokeAdditionAttr(true),
  ];
  const sums: Record<number, number> = {};
  for (const list of lists) AttributeData.AttrAddTo(sums, list);
  return new Map(Object.entries(sums).map(([type, value]) => [Number(type), value]));
}
