import { WorldBossPhase } from '../../../src/boss/world/BoPvPModel';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { byBoxes, byDamage, fighterOf, lifeLeft, worldBossOf } from './state';

const shownPlaces = 50;
/** There is one kind of boss, with one row. */
const [type, id] = [1, 1];

export function tellPhase(player: Player): void {
  const { phase, until } = worldBossOf(player.server);
  player.push('sc_world_boss_status', { status: phase, overTime: until });
}

/** How the battle stands: his life, the ranking, and the player's own place in it. */
export function tellDamage(player: Player): void {
  const { server } = player;
  const all = byDamage(server);
  const own = fighterOf(player);
  player.push('sc_world_boss_rank_list', {
    list: all.slice(0, shownPlaces).map((one) => ({ name: one.name, damage: one.damage })),
    maxhp: worldBossOf(server).life,
    hp: lifeLeft(server),
  });
  player.push('sc_world_boss_damage', { rank: all.indexOf(own) + 1, damage: own.damage });
}

function sumByGuild(server: GameServer): { guildname: string; boxNum: number }[] {
  const sums = new Map<string, number>();
  for (const { guildname, boxes } of byBoxes(server)) {
    if (guildname) sums.set(guildname, (sums.get(guildname) ?? 0) + boxes);
  }
  return [...sums]
    .map(([guildname, boxNum]) => ({ guildname, boxNum }))
    .sort((one, other) => other.boxNum - one.boxNum);
}

export function tellBoxes(player: Player): void {
  const list = byBoxes(player.server).map(({ id: dbid, name, guildname, boxes: boxNum, robbedAt: protectTime }) => {
    return { dbid, name, guildname, boxNum, protectTime };
  });
  player.push('sc_world_boss_challenge_list', { list, guildlist: sumByGuild(player.server) });
}

export function tellAll(player: Player): void {
  const { phase, champion } = worldBossOf(player.server);
  const own = fighterOf(player);
  tellDamage(player);
  tellBoxes(player);
  player.push('sc_world_boss_rank_info', {
    type,
    id,
    rank: byDamage(player.server).indexOf(own) + 1,
    damage: own.damage,
    champion: { name: champion },
    isopen: phase === WorldBossPhase.Boss,
    iskill: phase === WorldBossPhase.Boxes,
  });
}
