/*
 * Keeps a list of gifts with an end time for each player, adds one per call of dropShield up to a
 * daily limit, and hands one out on request. The list is reached through giftsOf, which first
 * drops what has expired, so adding, taking and telling work on the same stored array. Each change
 * is followed by tell, which pushes the whole list and the day's count.
 */
import { PreviewConfig, ShieldConfig } from '../../sample/tables/fighting';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';
import { give } from '../goods/trade';

const today = dailySlice('shields', () => ({ count: 0 }), nothingOwed);
const gifts = slice('shieldGifts', () => ({ list: [] as { dropid: number; expiretime: number }[] }));
const [usualGift, lifetime] = [1, 1800];

/** Those that have not vanished. */
function giftsOf(player: Player) {
  const own = gifts(player);
  // The filtered array replaces the stored one, so callers can push to or splice what is returned
  // and the change stays. A gift whose expiretime equals the present time is already gone.
  own.list = own.list.filter(({ expiretime }) => expiretime > player.server.time);
  return own.list;
}

function tell(player: Player): void {
  player.push('sc_welfare_drop_gift', { giftlist: giftsOf(player), giftcnt: today(player).count });
}

/** A boss's shield has broken: its pieces can be taken for a while, some times a day. */
export function dropShield(player: Player): void {
  if (today(player).count >= ShieldConfig.frequency) return;
  today(player).count++;
  // Times are in seconds: a gift dropped at 10000 can be taken until just before 11800.
  giftsOf(player).push({ dropid: usualGift, expiretime: player.server.time + lifetime });
  tell(player);
}

export const shieldGifts: Feature = {
  requests: {
    cs_welfare_reward_drop_gift(player, { giftid = 0 }) {
      const own = giftsOf(player);
      const at = own.findIndex(({ dropid }) => dropid === giftid);
      if (at < 0) player.refuse('护盾碎片已消散');
      give(player, PreviewConfig[giftid]!.view);
      // Removal comes after give, so a gift stays on the list if give throws.
      own.splice(at, 1);
      tell(player);
    },
  },
  enter: tell,
  newDay: tell,
  veteran: dropShield,
};
