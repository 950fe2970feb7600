import { worldBoss } from '../../../sample/dungeons/worldBoss';
import { GlobalBossConfig } from '../../../sample/tables/worldBoss';
import { FightType } from '../../../src/battle/constants/FightType';
import { WorldBossPhase } from '../../../src/boss/world/BoPvPModel';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import { leaderLife } from '../../battle/lineup';
import type { Player } from '../../game/Player';
import { ingots, pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { powerOf } from '../strength';
import { fall } from './fall';
import { type Fighter, fighterOf, lifeLeft, worldBossOf } from './state';

/** Seconds for which a player is dead after a battle. Some of them pass while he reads its result. */
const restTime = 25;
/** The boss is weaker in attack than in life, so that players have time to hurt him. */
const gentleness = 0.8;

export function tellRest(player: Player): void {
  player.push('sc_world_boss_update_deadtime', { deadtime: fighterOf(player).deadUntil });
}

/** The battle is over for the player. */
function settle(player: Player, own: Fighter): void {
  const { server } = player;
  // Another boss may have come meanwhile.
  if (worldBossOf(server).phase !== WorldBossPhase.Boss || fighterOf(player) !== own) return;
  if (!lifeLeft(server)) {
    fall(server, own);
    return;
  }
  own.deadUntil = server.time + restTime;
  tellRest(player);
}

/** Everybody fights him for himself, in a battle that is as hard for each; his life is the same for all. */
export function challenge(player: Player): void {
  const { server, actor } = player;
  const { phase, life } = worldBossOf(server);
  refuseLocked(player, worldBoss.function);
  refuseFighters(player);
  if (phase !== WorldBossPhase.Boss) player.refuse('不在开放时段');
  const own = fighterOf(player);
  if (own.deadUntil > server.time) player.refuse('复活之后方可再战');
  const power = gentleness * powerOf(actor);
  enterDungeon(player, {
    type: FightType.WorldBoss,
    instance: worldBoss.instance,
    scene: worldBoss.ground,
    seconds: worldBoss.seconds,
    foes: [{ monsters: [worldBoss.monster], power }],
    special: [
      { type: 0, value: lifeLeft(server) - leaderLife(power) },
      { type: 1, value: life - leaderLife(power) },
    ],
    dealt(_, damage) {
      own.damage += Math.min(damage, lifeLeft(server));
    },
    end() {
      settle(player, own);
      return {};
    },
  });
}

/** Nobody pays for it once there is no boss to strike any more. */
export function revive(player: Player): void {
  const own = fighterOf(player);
  const isOn = worldBossOf(player.server).phase === WorldBossPhase.Boss;
  if (!isOn || own.deadUntil <= player.server.time) return;
  pay(player, [ingots(GlobalBossConfig.yuanbao)]);
  own.deadUntil = 0;
  tellRest(player);
}
