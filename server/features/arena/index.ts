/*
 * Answers the arena's requests and, on the server's tick, mails the rewards for places. Places,
 * goals and past fights live in the standing, the challenges left in their own counter, and the
 * last rewarded day in a record of the world. A player can challenge only somebody whom his latest
 * info request offered; the challenge is used up before the reply, and places change when the
 * battle ends. Weekly counts must be reached through thisWeek, which starts them anew once the
 * week has changed.
 */
import { arena as place } from '../../../sample/dungeons/arena';
import {
  ArenaConfig,
  ArenaMarkTargetConfig,
  ArenaRankReward2Config,
  ArenaRankRewardConfig,
  ArenaRankTargetConfig,
  ArenaVipConfig,
} from '../../../sample/tables/arena';
import { FightType } from '../../../src/battle/constants/FightType';
import { RoleShowType } from '../../../src/battle/constants/things';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { bandsAround } from '../../../src/shared/ranks/rankBands';
import { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import { resultOf } from '../../battle/lineup';
import { takeRewards } from '../../battle/spoils';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld } from '../../game/Player';
import type { Actor } from '../../game/World';
import { canPay, coins, give, ingots, item } from '../../goods/trade';
import { amountOf, setMoney } from '../actor';
import { Challenges } from '../bosses/challenges';
import { vipOf } from '../character';
import { noteDeed } from '../deeds';
import { refuseLocked } from '../functions';
import { sendMail } from '../mail/box';
import { lookOf } from '../wardrobe';
import {
  type Holder,
  holderOf,
  ofChallenges,
  offer,
  opponentAt,
  placed,
  settleFight,
  standing,
  thisWeek,
} from './standing';

const { normalPKCount, pkCountPrice, buyPKCount, rewardHour } = ArenaConfig;
const battleTime = 120;
const shownPlaces = 50;

/**
 * A VIP level without an entry in the table may buy nothing.
 */
const mostBought = ({ actor }: Player): number => ArenaVipConfig[vipOf(actor)]?.maxBuyTime ?? 0;
const shop = { maxCount: normalPKCount, cost: { count: pkCountPrice }, income: buyPKCount };
const challenges = new Challenges('arena', shop, mostBought);

const medals = (count: number): RewardEntry => ({ type: 0, id: MoneyConst.Grading, count });
/**
 * All fights share these lists, so changing one of them would change every later reward.
 */
const spoils = { won: [medals(30), coins(2000), item(200001, 5)], lost: [medals(10)] };

/** Claimed goals as a list of flags, 0 or 1, by the goals' numbers. */
const flagsOf = (claimed: readonly number[]): number[] =>
  Array.from({ length: Math.max(0, ...claimed) }, (_, at) => Number(claimed.includes(at + 1)));

function describe(player: Player, { place: rank, actor, power }: Holder) {
  const { id, name, sex, job } = actor;
  // Fights are matched by name, and only those that are still kept count. The player must have
  // begun the fight himself and won it.
  const iskill = standing(player).fights.some((fight) => fight.initiative && fight.iswin && fight.name === name);
  return { id, iskill, rank, power, name, job, sex, shows: lookOf(actor).shows };
}

function tellInfo(player: Player) {
  // Challenges that have come back since the last request must be added before the count is read.
  // While the count is not full, remaintime is at least 1; at the full count it is 0.
  challenges.recover(player);
  const { left: pkcount, recoverAt, bought: buycount } = challenges.of(player);
  const { place: rank, best: maxrank, fought: weekpkcount, claimed, claimedOfWeek } = thisWeek(player);
  return {
    targets: offer(player).map((holder) => describe(player, holder)),
    rank,
    maxrank,
    pkcount,
    remaintime: pkcount < normalPKCount ? Math.max(1, Math.ceil(recoverAt - player.server.time)) : 0,
    buycount,
    medal: amountOf(player, MoneyConst.Grading),
    rewardvis: flagsOf(claimed),
    weekpkcount,
    rewardstate: flagsOf(claimedOfWeek),
  };
}

function challenge(player: Player, rank: number): void {
  refuseLocked(player, place.function);
  refuseFighters(player);
  // The opponent is checked before a challenge is used, so it costs nothing if somebody else has
  // taken the place meanwhile.
  const enemy = opponentAt(player, rank) ?? player.refuse('对手已变更');
  // Recovering comes first, so that a challenge that has come back by now can be used at once.
  challenges.recover(player);
  challenges.use(player);
  player.afterReply(() => fight(player, enemy, rank));
}

function fight(player: Player, enemy: Actor, rank: number): void {
  const { actor } = player;
  const battle = enterDungeon(player, {
    type: FightType.Arena,
    instance: place.instance,
    seconds: battleTime,
    foes: [enemy],
    end(_, isWin) {
      // Read at the end and not at the start, so a fight that runs past the turn of the week
      // counts for the new one.
      const own = thisWeek(player);
      // Copied here because settleFight changes the same standing. The function tell reads own
      // only when it is called, and so reports the new place and count.
      const { place: lastrank, best: lastmaxrank } = own;
      settleFight(player, enemy, rank, isWin);
      own.fought++;
      noteDeed(player, GuideIndexDef.GUIDE_60040);
      const rewards = isWin ? spoils.won : spoils.lost;
      const tell = () =>
        player.push('sc_arena_pk_result', {
          result: Number(isWin),
          rewards,
          maxrank: own.best,
          lastmaxrank,
          rank: own.place,
          lastrank,
          owner: resultOf(battle, actor),
          enemy: resultOf(battle, enemy),
          weekpkcount: own.fought,
        });
      return { rewards, tell };
    },
  });
}

function buy(player: Player) {
  challenges.recover(player);
  const { left, bought } = challenges.of(player);
  // Unlike a challenge, a purchase that is not possible is answered with ret false instead of a
  // refusal. With a full count nothing is bought, even if he could pay.
  const ret = left < normalPKCount && bought < mostBought(player) && canPay(player, [ingots(pkCountPrice)]);
  if (ret) challenges.buy(player);
  // The values above were copied before the purchase, so they are read again for the answer.
  const { left: pkcount, bought: buycount } = challenges.of(player);
  return { ret, pkcount, buycount };
}

/** Gives the reward of a goal once, to whoever has reached it. */
function claim(player: Player, id: number, kind: number): number[] {
  const own = thisWeek(player);
  // Any other kind is taken as a goal for places.
  const isOfWeek = kind === ofChallenges;
  const claimed = isOfWeek ? own.claimedOfWeek : own.claimed;
  const goal = isOfWeek ? ArenaMarkTargetConfig[id] : ArenaRankTargetConfig[id];
  if (!goal) return player.refuse('没有奖励了');
  // Goals of the week have a mark to reach with fights, the others a rank. A best place of 0 means
  // that he has never won; without the first check it would pass as better than any rank.
  const isReached = 'mark' in goal ? own.fought >= goal.mark : own.best > 0 && own.best <= goal.rank;
  if (!isReached) player.refuse('未达到条件');
  if (claimed.includes(id)) player.refuse('已领取');
  give(player, ('mark' in goal ? goal.markReward : goal.rankReward) ?? []);
  // This is the list inside the standing, so the push is what prevents a second claim. After goals
  // 1 and 3 the answer is [1, 0, 1].
  claimed.push(id);
  return flagsOf(claimed);
}

/**
 * A new world counts yesterday as settled, so it pays nothing for the time before it began.
 */
const settled = perWorld('arenaSettled', ({ openDay }) => ({ day: openDay - 1 }));

/** Each evening places are rewarded, and on Sundays those of the week. What the server missed comes late, once. */
function reward(server: GameServer): void {
  const evening = new Date(server.today * 1000);
  const isDone = evening.getHours() >= rewardHour;
  // Before the reward hour the latest evening due is yesterday's.
  const last = isDone ? server.openDay : server.openDay - 1;
  const own = settled(server);
  // The clock may have been ahead.
  own.day = Math.min(own.day, last);
  // If day 10 was settled last and it is the morning of day 12, one evening is missed; after the
  // reward hour of that day it is two.
  const missed = last - own.day;
  if (missed <= 0) return;
  // Noted before any mail goes out, so an error halfway cannot make the next tick send the same
  // mails again.
  own.day = last;
  if (!isDone) evening.setDate(evening.getDate() - 1);
  // Sunday is 0, so this is the distance back to the latest Sunday. If the last evening due is a
  // Monday, the value is 1: four missed evenings include that Sunday, a single one does not.
  const daysSinceSunday = evening.getDay();
  const prizes = [
    { title: '竞技场每日排名奖励', table: ArenaRankRewardConfig },
    ...(daysSinceSunday < missed ? [{ title: '竞技场每周排名奖励', table: ArenaRankReward2Config }] : []),
  ];
  // Each server has a ladder of its own, and the set makes sure that each is paid once.
  for (const serverId of new Set(server.world.saved.actors.map((actor) => actor.serverId))) {
    for (const [rank, actor] of placed(server, serverId)) {
      const text = `恭喜您在竞技场名列第${rank}名，奖励请查收。`;
      for (const { title, table } of prizes) {
        // Whoever stands outside the bands of a table gets no mail for it.
        const rewards = bandsAround(rank, table).own?.rankReward;
        if (rewards) sendMail(server, actor, { title, text, rewards });
      }
    }
  }
}

/** The arena of the player's server. */
export const arena: Feature = {
  requests: {
    cs_arena_info: tellInfo,
    cs_arena_pk(player, { rank = 0 }) {
      // The challenge is already used when the answer is built, but the fight has yet to begin, so
      // the count of the week does not include it.
      challenge(player, rank);
      return { pkcount: challenges.of(player).left, weekpkcount: thisWeek(player).fought };
    },
    cs_buy_pk: buy,
    cs_arena_getrecord: (player) => ({ record: standing(player).fights }),
    cs_arena_rank(player) {
      // Built once for all rows, since it goes through every actor of the world. Places that no
      // player holds are filled with bots.
      const players = placed(player.server, player.serverId);
      const ranklist = Array.from({ length: shownPlaces }, (_, at) => {
        const { place: rank, actor, power } = holderOf(at + 1, players);
        const { shows } = lookOf(actor);
        const { id, name, sex } = actor;
        return { id, name, rank, sex, power, skin: shows[RoleShowType.Fashion], outride: shows[RoleShowType.Ride] };
      });
      return { ranklist };
    },
    cs_arena_maxrank_get_reward: (player, { id = 0, rewardtype = 0 }) => ({
      rewardvis: claim(player, id, rewardtype),
    }),
    cs_arena_get_reward: takeRewards,
  },

  tick: reward,

  veteran(player) {
    // The first fight lies two hours back and the others follow every 20 minutes, so the latest
    // was 40 minutes ago.
    const time = player.server.time - 7200;
    const fights = [
      { iswin: true, name: '江东小霸王孙伯符', initiative: true, rank: 17, orank: 26 },
      { iswin: false, name: '云中鹤', initiative: true, rank: 17, orank: 17 },
      { iswin: false, name: '一剑霜寒十四州', initiative: false, rank: 18, orank: 17 },
      { iswin: true, name: '阿斗', initiative: false, rank: 18, orank: 18 },
      { iswin: true, name: '北伐', initiative: true, rank: 14, orank: 18 },
    ];
    // The week must have begun before the counts are set, or the next call of thisWeek would reset
    // fought and claimedOfWeek.
    const own = thisWeek(player);
    Object.assign(own, { place: 14, best: 12, fought: 24, claimed: [10, 11, 12], claimedOfWeek: [1] });
    own.fights = fights.map((one, at) => ({ ...one, time: time + 1200 * at }));
    setMoney(player, MoneyConst.Grading, 5860);
  },
};
