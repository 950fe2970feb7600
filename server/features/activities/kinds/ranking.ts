/*
 * Ranks players by power or by recruits and rewards their places when the activity ends.
 * `measures` picks the number to compare by the id of the activity; `rankingOf` builds the ranking
 * from it, both for showing it in `rank` and for the awards in `over`. The bands of places and
 * their rewards are worked out from one table of weights. The activities keep no state for a
 * player.
 */
import type { BandRow } from '../../../../src/activity/types/ranking/ActivityType4Data';
import type { GameServer } from '../../../game/GameServer';
import type { Player } from '../../../game/Player';
import type { Actor } from '../../../game/World';
import { coins, ingots, item } from '../../../goods/trade';
import { countDeeds, noteDeed } from '../../deeds';
import { rankBy } from '../../people';
import { powerSeen } from '../../strength';
import { activityKind } from '../kind';
import { awardPlaces, describeRanking } from '../places';
import { recruits } from '../progress';

type Row = Partial<BandRow>;

/** The race for the most recruits. */
const drawing = 402;

/**
 * One weight sets all amounts of a band. First place, with 20, gets 2000 ingots, 20 and 200 of the
 * two items and 400000 coins. Bands with a weight of 3 or less lose the last entry, the coins. The
 * texts in `first` go to the first row alone.
 */
const bands = (first: Row): Row[] =>
  (
    [
      [1, 1, 20],
      [2, 2, 12],
      [3, 3, 10],
      [4, 10, 6],
      [11, 50, 3],
      [51, 200, 1],
    ] as const
  ).map(([from, to, worth], at) => ({
    ...(at === 0 && first),
    index: at + 1,
    scope: [from, to],
    reward: [ingots(100 * worth), item(1001001, worth), item(200002, 10 * worth), coins(20000 * worth)].slice(
      0,
      worth > 3 ? 4 : 3,
    ),
  }));

const look = { hideNumber: 0, cross: 0, jumpId: 0 };

/** What the races are about, by activity. */
const measures: Readonly<Record<number, (actor: Actor, server: GameServer) => number>> = {
  203: powerSeen,
  // Counts all recruits of the actor, not just those made since the activity began.
  [drawing]: (actor) => countDeeds({ actor }, recruits),
};

/**
 * Each activity has its own key, so rankings with different measures are kept apart. An id without
 * a measure falls back to power.
 */
const rankingOf = (player: Pick<Player, 'server' | 'serverId'>, id: number) =>
  rankBy(player, `activity${id}`, measures[id] ?? powerSeen);

const ranking = activityKind<object, Row>({
  type: 4,
  idKey: 'id',
  samples: [
    {
      id: 201,
      show: {
        actGroup: 2,
        mainIcon: 'ui_A_kfhd',
        showendtime: true,
        openLV: 6,
        sortValue: 1,
        name: '战力排行',
        icon: 'ui_hd_zlph',
        img: 'ui_hd_bg_zlph',
      },
      rows: bands({
        param: { ...look, rankText: '战力', jumpId: 1052 },
        text: '活动结束时，战力排名|C:0x66d266&T:前200名|的玩家将获得丰厚奖励！',
      }),
      days: 60,
    },
    {
      id: 203,
      show: {
        actGroup: 3,
        mainIcon: 'ui_A_zlph',
        rankTitle: 'ui_zjm_zlpm',
        openLV: 8,
        name: '最强主公',
        icon: 'ui_hd_zlph',
        img: 'ui_hd_bg_zlph',
      },
      rows: bands({ param: { ...look, rankText: '战力' }, text: '群雄逐鹿，谁是最强主公？' }),
      days: 60,
    },
    // Shown beside the targets of the money tree.
    { id: drawing, show: { openLV: 6 }, rows: bands({ param: { ...look, rankText: '招募次数' }, text: '' }), days: 60 },
  ],

  rank({ player, run }) {
    const measure = measures[run.sample.id] ?? powerSeen;
    return describeRanking(rankingOf(player, run.sample.id), player.actor, measure(player.actor, player.server));
  },

  /** He and his neighbours have recruited. */
  veteran({ player, run }) {
    // The other races compare power, for which there is nothing to note here.
    if (run.sample.id !== drawing) return;
    // Comes before the loop, which then finds a count for the player and leaves it as it is.
    if (!countDeeds(player, recruits)) noteDeed(player, recruits, 35);
    for (const [at, actor] of player.server.world.saved.actors.entries()) {
      // Spreads the counts between 3 and 92 by position, without chance: position 1 gets 40 and
      // position 3 gets 24. Actors who have recruited already keep their count.
      if (!countDeeds({ actor }, recruits)) noteDeed({ actor }, recruits, 3 + ((at * 37) % 90));
    }
  },

  /** Rewards the ranking of each server. */
  over(server, run) {
    const rows = (run.sample.rows ?? []) as readonly Row[];
    // Place 7 falls into the band from 4 to 10. Place 201 is in no band, so there is no reward for
    // it.
    const worth = (place: number) =>
      rows.find(({ scope: [from = 0, to = 0] = [] }) => from <= place && place <= to)?.reward;
    // The set names each server once, however many actors it has, so no ranking is awarded twice
    // in this loop.
    for (const serverId of new Set(server.world.saved.actors.map((actor) => actor.serverId))) {
      awardPlaces(server, run, rankingOf({ server, serverId }, run.sample.id), worth);
    }
  },
});

export const kinds = [ranking];
