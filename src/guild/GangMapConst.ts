import { rowsOf } from '../config/tables';
import { GG } from '../core/registry/GG';

interface Inhabitant {
  level: number;
  pid: number;
}

/** What stands in the tables of the guild's map. */
export const GangMapConst = {
  TYPE_MONSTER: 0,
  TYPE_PLANT: 1,

  GetGangMapItemName: (id: number): string => GG.Config.GuildGitemConfig?.[id]?.name ?? '',

  /** The first task of a kind. */
  GetGangMapTaskId: (kind: number): number | undefined =>
    rowsOf(GG.Config.GuildMapTaskConfig).find(({ type }) => type === kind)?.id,

  /** The monster or plant for the player's level: the first row whose level is higher, or else the last one. */
  GetGangMapMonsterConfig(kind: number): Inhabitant | undefined {
    const all = rowsOf(GG.Config.GuildMonsterConfig).flatMap((row) => row[kind] ?? []);
    return all.find(({ level }) => level > GG.actorModel.level) ?? all.at(-1);
  },

  GetGangMapEntityId: (kind: number): number => GangMapConst.GetGangMapMonsterConfig(kind)?.pid ?? 0,
};
