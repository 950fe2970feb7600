import { WelfareConfig } from '../../sample/tables/dailyWelfare';
import { WelfareBaseConfig } from '../../sample/tables/welfare';
import { practiceReward } from '../../src/recharge/welfare/daily/practice';
import type { Feature, PushBody } from '../game/feature';
import type { Player } from '../game/Player';
import { dailySlice } from '../game/terms';
import { give } from '../goods/trade';
import { levelOf } from './character';
import { dailyPlay } from './daily/own';
import { eachOf, untaken } from './mail/rest';
import { rankBy } from './people';
import { lookOf } from './wardrobe';

/** A bit for each box of the day that was taken, from bit 1. */
const taken = dailySlice(
  'practice',
  () => ({ boxes: 0 }),
  untaken('练功奖励', { cs_welfare_reward: eachOf(WelfareBaseConfig.score ?? [], (at) => ({ no: at + 1 })) }),
);

const best = (player: Player) => rankBy(player, 'level', levelOf);

/** The level of the server is the average of so many of the best players. */
const counted = 10;

function levelOfServer(player: Player): number {
  const top = best(player).slice(0, counted);
  return Math.round(top.reduce((sum, { value }) => sum + value, 0) / Math.max(1, top.length));
}

const describe = (player: Player): PushBody<'sc_welfare_info'> => ({
  welfareReward: taken(player).boxes,
  avgLv: levelOfServer(player),
  rankData: best(player)
    .slice(0, 3)
    .map(({ actor, value: level }) => ({ name: actor.name, level, sex: actor.sex, shows: lookOf(actor).shows })),
});

/** Boxes for the points of the day's tasks, which help whoever is behind the others. */
export const practice: Feature = {
  welfare: describe,

  requests: {
    cs_welfare_reward(player, { no = 0 }) {
      const points = WelfareBaseConfig.score?.[no - 1] ?? player.refuse('奖励不存在');
      const own = taken(player);
      if (own.boxes & (1 << no)) player.refuse('奖励已领取');
      if (dailyPlay(player).today.points < points) player.refuse('活跃度不足');
      give(player, practiceReward(WelfareConfig, levelOf(player.actor), levelOfServer(player)));
      own.boxes |= 1 << no;
      return { ret: true, welfareReward: own.boxes };
    },
  },
};
