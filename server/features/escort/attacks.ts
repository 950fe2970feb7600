import { escort } from '../../../sample/dungeons/escort';
import { EscortBaseConfig } from '../../../sample/tables/escort';
import { FightType } from '../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import { rivalSeen, rivalWith } from '../../battle/rivals';
import { firstId } from '../../battle/strangers';
import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { refuseLocked } from '../functions';
import { powerOf } from '../strength';
import { convoy, escortsToday, kindOf, noteRobbery, tellConvoy } from './own';
import { findTarget } from './road';

const { robtime, robnum } = EscortBaseConfig;

/** `settle` hears of the outcome once. */
function fight(player: Player, enemy: Actor, rewards: readonly RewardEntry[], settle: (isWin: boolean) => void): void {
  enterDungeon(player, {
    type: FightType.Escort,
    instance: escort.instance,
    scene: escort.ground,
    foes: [enemy],
    end(_, isWin) {
      settle(isWin);
      return { rewards: isWin ? [...rewards] : [] };
    },
  });
}

export function intercept(player: Player, playerId: number, robotId: number): void {
  refuseLocked(player, escort.function);
  refuseFighters(player);
  const { actor, server } = player;
  if (playerId === actor.id) player.refuse('不可拦截自己');
  const today = escortsToday(player);
  if (today.robs >= robtime) player.refuse('拦截次数已经用完了');
  const target = findTarget(player, playerId, robotId) ?? player.refuse('已经被抢光了');
  if (target.info.catchCount! >= robnum) player.refuse('已经被抢光了');
  if (target.info.robMark) player.refuse('已经拦截过该玩家');
  const quality = target.info.quality!;
  const { robreward } = kindOf(quality);
  player.afterReply(() =>
    fight(player, target.defender(), robreward, (isWin) => {
      today.robs++;
      target.attack(isWin);
      if (isWin && target.owner) noteRobbery(server, target.owner, { ...actor, power: powerOf(actor) }, quality);
      tellConvoy(player);
    }),
  );
}

/** Each robbery can be avenged once. */
export function avenge(player: Player, recordId: number): void {
  refuseFighters(player);
  const record = convoy(player).robberies.find((one) => one.recordId === recordId) ?? player.refuse('没有这条记录');
  if (record.operate) player.refuse('已经复仇过了');
  const { playerId, power, quality } = record;
  const robber = player.server.world.findActor(playerId) ?? rivalWith(power, playerId - firstId);
  player.afterReply(() =>
    fight(player, robber, kindOf(quality).revengeaward, (isWin) => {
      Object.assign(record, { operate: true, isWin });
      player.push('sc_escort_record_update', { record });
    }),
  );
}

/** Chance of an attack at each tick. It adds up to about half of all convoys. */
const risk = 0.005;

/** Lets a bot attack the player's convoy, if events come by themselves. The stronger one wins. */
export function riskAttack({ actor, server }: Player): void {
  if (!server.options.timetable) return;
  const { attacks, quality } = convoy({ actor });
  if (attacks.length >= robnum || Math.random() >= risk) return;
  const power = powerOf(actor);
  const strength = 100 * Math.ceil((power * (0.7 + 0.5 * Math.random())) / 100);
  const robber = rivalSeen(strength, 1 + Math.floor(900 * Math.random()));
  const isWin = strength > power;
  attacks.push({ id: robber.id, name: robber.name, isWin });
  if (isWin) noteRobbery(server, actor, { ...robber, power: strength }, quality);
}
