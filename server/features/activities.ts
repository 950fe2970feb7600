import { bookTrial } from '../../sample/dungeons/ladders';
import type { ActivityRewardRow } from '../../src/activity/data/ActivityBaseData';
import type { ActivityShowRow } from '../../src/activity/tables';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { placeOf, ranking } from './people';
import { powerOf } from './strength';

interface Activity {
  type: number;
  /** Where and how it is shown. */
  show: ActivityShowRow;
  rewards?: readonly ActivityRewardRow[];
  /** Days from the server's opening on; without an end if nothing is said. */
  days?: number;
}

const isOpen = 1;
/** Who is the strongest. */
const race = 203;
const rewards: readonly ActivityRewardRow[] = [1, 2, 3].map((index) => ({ index, condition: { value: index } }));

/** What an activity makes easier: the tower, by books that can be tried out there. */
const lentBooks = 2;

/** What runs on this server. Newcomers see the first of them soon, and one after the other. */
const running: readonly Activity[] = [
  { type: 4, show: { id: 201, actGroup: 2, mainIcon: 'ui_A_kfhd', showendtime: true, openLV: 6 }, days: 7 },
  { type: 4, show: { id: race, actGroup: 3, mainIcon: 'ui_A_zlph', rankTitle: 'ui_zjm_zlpm', openLV: 8 }, days: 60 },
  { type: 79, show: { id: 101, actGroup: 1, mainIcon: 'ui_zjm_thzl_thzl', ischarge: true, openLV: 18 } },
  {
    type: 79,
    show: { id: 102, actGroup: 1, ischarge: true, openLV: 22, relationJump: 4021, param: { typeText: 'RushTop' } },
  },
  { type: 19, show: { id: 1901, ischarge: true, openLV: 14 }, rewards: [{ index: 1, icon: 'ui_zjm_syth' }] },
  { type: 3, show: { id: 301, ischarge: true, openLV: 10 }, rewards },
  { type: 9, show: { id: 901, actGroup: 1001, mainIcon: 'ui_zjm_czzk', ischarge: true, openLV: 24 } },
  { type: 2, show: { id: 202, actGroup: 1003, ischarge: true, openLV: 26 } },
  { type: 3, show: { id: 302, actGroup: 1004, mainIcon: 'ui_zjm_zzhl', ischarge: true, openLV: 30 }, rewards },
  { type: 1, show: { id: 103, actGroup: 1005, openLV: 32 }, rewards },
  { type: 8, show: { id: bookTrial, openLV: 21 }, rewards: [{ index: 1, type: lentBooks }], days: 60 },
  { type: 74, show: { id: 95, ischarge: true, openLV: 15 }, rewards, days: 14 },
];

/** 0 for an activity without an end. */
function endOf({ world }: GameServer, { days }: Activity): number {
  const midnight = new Date(world.saved.openedAt * 1000).setHours(0, 0, 0, 0) / 1000;
  return days ? midnight + 86400 * days : 0;
}

export function isRunning(server: GameServer, id: number): boolean {
  const activity = running.find(({ show }) => show.id === id);
  return activity !== undefined && (endOf(server, activity) || Infinity) > server.time;
}

function describe(server: GameServer, activity: Activity) {
  const { type, show, rewards: config } = activity;
  const startTime = Math.min(server.world.saved.openedAt, server.time) - 1;
  return {
    baseData: { type, id: show.id, startTime, endTime: endOf(server, activity), openState: isOpen },
    btncfg: JSON.stringify(show),
    config: config && JSON.stringify(config),
  };
}

/** Activities as the server sets them up. None of them can be played yet. */
export const activities: Feature = {
  requests: {
    cs_get_activity_rank(player, { id }) {
      if (id !== race) return;
      const datas = ranking(player).slice(0, 10);
      player.push('sc_activity_rank_info', {
        type: race,
        datas: datas.map(({ actor, value }, at) => ({ rank: at + 1, name: actor.name, sex: actor.sex, count: value })),
        selfRank: placeOf(player),
        value: [powerOf(player.actor)],
      });
    },
  },

  enter(player) {
    const activitys = running.map((activity) => describe(player.server, activity));
    player.push('sc_activity_mult_info', { activitys });
  },
};
