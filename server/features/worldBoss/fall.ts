import { GlobalBossCopyConfig } from '../../../sample/tables/worldBoss';
import { WorldBossPhase } from '../../../src/boss/world/BoPvPModel';
import type { GameServer } from '../../game/GameServer';
import { tellAll, tellPhase } from './news';
import { byDamage, type Fighter, strikesAt, visitors, worldBossOf } from './state';

/** The places in the ranking are worth boxes, and so is the last hit. */
export function fall(server: GameServer, last: Fighter): void {
  const event = worldBossOf(server);
  const { rankingreward1, rankingreward2, rankingreward3, rankingreward4, rankingreward5, rankingreward6 } =
    GlobalBossCopyConfig[1]![0]!;
  const counts = [rankingreward1, rankingreward2, rankingreward3, ...Array(7).fill(rankingreward4)];
  const all = byDamage(server);
  for (const [at, one] of all.entries()) one.boxes = counts[at] ?? rankingreward5;
  last.boxes += rankingreward6;
  Object.assign(event, { phase: WorldBossPhase.Boxes, until: event.end, champion: all[0]?.name ?? '' });
  for (const battle of strikesAt(server)) battle.end(true);
  for (const player of visitors(server)) {
    player.push('sc_world_update_boss_hp', { maxhp: event.life, hp: 0 });
    tellAll(player);
  }
  for (const player of server.playing) tellPhase(player);
}
