import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

/** What the player has paid: altogether, and at most at once. */
export const recharges = slice('recharges', () => ({ total: 0, most: 0 }));

/** So much at once counts as the first recharge. */
const firstRecharge = 200;
export const hasRecharged = (player: Player): boolean => recharges(player).most >= firstRecharge;

function tell(player: Player): void {
  const { total, most } = recharges(player);
  player.push('sc_recharge_count', { totalRecharge: total, rechargeNum: total, maxrecharge: most });
}

function note(player: Player, amount: number): void {
  const own = recharges(player);
  own.total += amount;
  own.most = Math.max(own.most, amount);
  tell(player);
}

/** What players have paid; some things are only for those who have. */
export const recharging: Feature = {
  enter: tell,

  veteran(player) {
    if (!recharges(player).total) note(player, 98);
  },

  commands: {
    /** As if the player had paid so much. */
    recharge: (player, amount = 6) => note(player, Math.max(0, amount)),
  },
};
