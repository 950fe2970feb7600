import { eventBoss as place } from '../../../../sample/dungeons/events';
import type { BossRow } from '../../../../src/activity/types/boss/ActivityType82Data';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { ViewIndexDef } from '../../../../src/ui/navigation/constants/ViewIndexDef';
import type { Battle } from '../../../battle/Battle';
import { enterDungeon } from '../../../battle/dungeon';
import { leaderLife } from '../../../battle/lineup';
import { coins, ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';
import { awardPlaces, describeRanking, rankStates } from '../places';
import { type Tries, triesUsed, useTry } from '../tries';

interface State extends Tries {
  /** Challenges in all, and the damage of all of them. */
  made: number;
  damage: number;
  /** Targets whose reward was taken. */
  taken: number[];
}
type Row = Partial<BossRow>;

const dailyTries = 3;
const spoils = [item(1001001), item(200002, 5), coins(20_000)];
/** The best damage of bots. */
const bestDamage = 6 * leaderLife(place.power);

const targets = [1, 3, 6, 10, 15, 25].map(
  (mark, at): Row => ({
    mark,
    markTask: `累计挑战首领${mark}次`,
    markReward: [item(1001001, at + 1), item(200002, 10 * (at + 1)), ingots(20 * (at + 1))],
  }),
);
const bands = [1, 2, 3, 4, 10, 50].map((last, at, ends): Row => {
  const worth = [20, 14, 10, 8, 4, 1][at]!;
  const rankReward = [ingots(100 * worth), item(1001001, worth), item(200002, 10 * worth)];
  return { rank: [(ends[at - 1] ?? 0) + 1, last], rankReward };
});

const damageOf = ({ damage }: State) => damage;

/** Answers what the player gets for his damage. */
function settle(own: OwnActivity<State, Row>, battle: Battle): RewardEntry[] {
  const damage = Math.round(battle.damageOf(own.player.actor.id));
  useTry(own);
  own.state.made++;
  own.state.damage += damage;
  own.tellNow();
  return damage ? spoils : [];
}

const boss = activityKind<State, Row>({
  type: 82,
  idKey: 'Id',
  samples: [
    {
      id: 8201,
      show: {
        actGroup: 4,
        mainIcon: 'ui_A_xstz',
        openLV: 12,
        name: '讨伐吕布',
        icon: 'ui_hd_tflb',
        img: 'ui_hd_bg_tflb',
        sortValue: 3,
        relationJump: ViewIndexDef.TYPE_4034,
      },
      rows: [...targets, ...bands].map((row, at) => ({
        ...(at === 0 && { showitem: spoils, bossid: place.monster, count: dailyTries }),
        type: at + 1,
        ...row,
      })),
      days: 60,
    },
  ],

  begin: () => ({ day: 0, used: 0, made: 0, damage: 0, taken: [] }),

  tell: (own) => ({ count: own.state.made, status: triesUsed(own), data: own.state.taken }),

  common(own) {
    const { player } = own;
    if (triesUsed(own) >= dailyTries) player.refuse('今日挑战次数已用完');
    enterDungeon(player, {
      type: FightType.ActivityBoss,
      instance: place.instance,
      scene: place.ground,
      seconds: place.seconds,
      foes: [{ monsters: [place.monster], power: place.power, endurance: place.endurance }],
      end: (_, _isWin, battle) => ({ rewards: settle(own, battle) }),
    });
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const { mark, markReward } = rows.find(({ type }) => type === index1) ?? {};
    if (mark === undefined || !markReward) return player.refuse('奖励不存在');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    if (state.made < mark) player.refuse('未达到条件');
    own.give(markReward);
    state.taken.push(index1);
  },

  rank: ({ player, run, state }) =>
    describeRanking(rankStates(player.server, run, damageOf, bestDamage), player.actor, state.damage),

  over(server, run) {
    awardPlaces(
      server,
      run,
      rankStates(server, run, damageOf, bestDamage),
      (place) => bands.find(({ rank: [first = 0, last = 0] = [] }) => first <= place && place <= last)?.rankReward,
    );
  },

  veteran(own) {
    Object.assign(own.state, { day: own.day, used: 1, made: 7, damage: Math.round(0.7 * bestDamage), taken: [1] });
  },
});

export const kinds = [boss];
