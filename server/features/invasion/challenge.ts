/*
 * Lets one player fight a troop of the siege in a dungeon of his own, round by round. Each beaten
 * round at once takes its part from the shared troop and is noted as won, so a fight that is lost
 * later still counts for the city. The player's damage, round, cooldown and props are kept in his
 * defender entry, which the ranking and the siege's tick read too.
 */
import { invasion as place } from '../../../sample/dungeons/invasion';
import { nanmanBaseConfig } from '../../../sample/tables/invasion';
import { FightType } from '../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import { noteWon } from '../../battle/spoils';
import type { Player } from '../../game/Player';
import { coins, experience, item } from '../../goods/trade';
import { levelOf } from '../character';
import { powerOf } from '../strength';
import { tellInfo } from './news';
import { defenderOf, invasionOf, isFighting, visitors, weaken } from './state';

const { attackCD, guwuTime } = nanmanBaseConfig;
const { rounds } = place;
/** Beside the player, in the first wave and with each one after it. */
const [strength, growth] = [0.5, 0.03];
const luck = 0.6;

/**
 * Computed for all rounds cleared so far, not for the last one alone. In wave 1 at level 10, one
 * round of three gives 1167 coins and 200 experience; all three give 3500, 600 and the items.
 */
const spoilsOf = (player: Player, wave: number, cleared: number): RewardEntry[] => {
  const share = cleared / rounds;
  const goods = [
    coins(Math.round(share * (3000 + 500 * wave))),
    experience(Math.round(share * 20 * (20 + levelOf(player.actor)))),
    item(200001, cleared === rounds ? 3 : 0),
  ];
  return goods.filter(({ count }) => count > 0);
};

/** Everybody fights a troop for himself; what he beats of it is lost for it. */
export function challenge(player: Player, handle: number): void {
  const { server, actor } = player;
  refuseFighters(player);
  if (!isFighting(server) || !visitors(server).includes(player)) player.refuse('活动未开启');
  const own = defenderOf(player);
  const rest = own.challengedAt + attackCD - server.time;
  if (rest > 0) player.refuse(`${rest}秒后可挑战`);
  const troop = invasionOf(server).troops.find(({ handler }) => handler === handle) ?? player.refuse('敌军已被击退');
  // Wave 1 has 0.53 of the player's power, wave 10 has 0.8.
  const power = powerOf(actor) * (strength + growth * troop.wave);
  let cleared = 0;
  const beatRound = () => {
    cleared++;
    weaken(server, troop, 1 / rounds);
    noteWon(player, spoilsOf(player, troop.wave, cleared));
  };
  const begunAt = server.time;
  const battle = enterDungeon(player, {
    type: FightType.Nmrq,
    instance: place.instance,
    scene: place.ground,
    seconds: place.seconds,
    foes: Array.from({ length: rounds }, () => ({ monsters: place.soldiers, power })),
    pause: 1,
    dealt(_, damage) {
      // Added as it is dealt, so a lost fight counts in the ranking as well.
      own.damage += damage;
    },
    wave(_, round) {
      own.round = round;
      // The start of round 2 means that round 1 is beaten. No round follows the last one, so `end`
      // has to count that on a win.
      if (round > 1) beatRound();
    },
    end(_, isWin, battle) {
      const damagevalue = battle.damageOf(actor.id);
      // Counts from the start of the battle, so a long fight uses up some or all of the wait.
      own.challengedAt = begunAt;
      if (isWin) beatRound();
      if (isWin && Math.random() < luck) own.props[Math.floor(Math.random() * own.props.length)]!++;
      // Must come after the last `beatRound`, or the final round would be missing from the
      // rewards.
      const rewards = spoilsOf(player, troop.wave, cleared);
      const tell = () => {
        player.push('sc_nanminvade_reward_settlement', { clearround: cleared, damagevalue, fightreward: rewards });
        tellInfo(player);
      };
      return { rewards, tell };
    },
  });
  battle.bonus.set(actor.id, guwuTime * own.inspired);
}
