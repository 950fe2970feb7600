import { LvRewardConfig } from '../../../sample/tables/race';
import { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../../game/feature';
import { type Player, perWorld, slice } from '../../game/Player';
import { give } from '../../goods/trade';
import { levelOf } from '../character';
import { noteDeed } from '../deeds';

/** A bit for each gift that was taken, by its id. */
const taken = slice('levelGifts', () => ({ ids: [] as number[] }));
/** How often each was taken on a server. */
const counts = perWorld('levelGifts', (): Record<number, Record<number, number>> => ({}));

const countsFor = ({ server, serverId }: Player) => (counts(server)[serverId] ??= {});
const numbersFor = (player: Player) => Object.keys(LvRewardConfig).map((id) => countsFor(player)[Number(id)] ?? 0);

function tellNumbers(player: Player): void {
  player.push('sc_welfare_update_lv_nums', { nums: numbersFor(player) });
}

/** There may be more gifts than a word of 32 bits has. */
const marksOf = (player: Player): number => taken(player).ids.reduce((sum, id) => sum + 2 ** id, 0);

/** Gifts for whoever reaches a level. Of some there are only so many for everybody. */
export const levelGifts: Feature = {
  welfare: (player) => ({ lvReward: marksOf(player), nums: numbersFor(player) }),

  requests: {
    cs_welfare_lv_nums: tellNumbers,

    cs_welfare_lv_reward(player, { no = 0 }) {
      const gift = LvRewardConfig[no] ?? player.refuse('奖励不存在');
      if (taken(player).ids.includes(no)) player.refuse('已领取过');
      if (levelOf(player.actor) < gift.level) player.refuse('未达成条件');
      const own = countsFor(player);
      if (gift.number && (own[no] ?? 0) >= gift.number) return { ret: false };
      give(player, gift.reward ?? []);
      taken(player).ids.push(no);
      noteDeed(player, GuideIndexDef.GUIDE_680003);
      own[no] = (own[no] ?? 0) + 1;
      player.afterReply(() => tellNumbers(player));
      return { ret: true, lvReward: marksOf(player) };
    },
  },
};
