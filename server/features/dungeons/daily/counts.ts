import { ExpCopyBaseConfig } from '../../../../sample/tables/dailyDungeons';
import { type Player, slice } from '../../../game/Player';
import { dailySlice, nothingOwed, type Owner } from '../../../game/terms';
import { hasMonthCard } from '../../welfare/cards';

/** Uses of today, by dungeon. */
export const uses = dailySlice('dungeonUses', (): Record<number, number> => ({}), nothingOwed);

/** The highest difficulty that was passed, by dungeon. */
export const passed = slice('dungeonsPassed', (): Record<number, number> => ({}));

/** The dungeon for experience, today: tries that were used, that were bought, and that came from tickets. */
export const tries = dailySlice(
  'experienceTries',
  () => ({ used: 0, bought: 0, tickets: 0 }),
  (owner, { used, bought, tickets }) => {
    const paid = Math.max(0, used - freeTries(owner));
    return { bought: Math.max(0, bought - paid), tickets: tickets - Math.max(0, paid - bought) };
  },
);

export const freeTries = (owner: Owner): number =>
  hasMonthCard(owner) ? ExpCopyBaseConfig.rechargerobcnt : ExpCopyBaseConfig.robcnt;

const listOf = (counts: Record<number, number>) =>
  Object.entries(counts).map(([fbid, count]) => ({ fbid: Number(fbid), count }));

/** All daily dungeons travel in one message. */
export function tellCounts(player: Player): void {
  const { used: exptotal, bought: expbuycnt, tickets: ticketcnt } = tries(player);
  player.push('sc_material_playerinfo', {
    countlist: listOf(uses(player)),
    layerlist: listOf(passed(player)),
    exptotal,
    expbuycnt,
    ticketcnt,
  });
}
