import { PlatRewardConfig } from '../../../sample/tables/invitations';
import { PlatAwardState, type PlatformAwardType } from '../../../src/recharge/host/PlatformAwardModel';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { give } from '../../goods/trade';

const awards = slice('platformAwards', (): Partial<Record<PlatformAwardType, PlatAwardState>> => ({}));

/** States can be reached only one after the other. */
function advance(player: Player, type: PlatformAwardType, state: PlatAwardState): boolean {
  const own = awards(player);
  if (!PlatRewardConfig[type] || (own[type] ?? PlatAwardState.None) !== state - 1) return false;
  if (state === PlatAwardState.Gained) give(player, PlatRewardConfig[type].reward ?? []);
  own[type] = state;
  return true;
}

/** Rewards for what players do on the publishing platform, which only the page around the game can know. */
export const platformAwards: Feature = {
  requests: {
    cs_platform_award_info(player) {
      const awarddatas = Object.entries(awards(player)).map(([type, state]) => ({ type: Number(type), state }));
      player.push('sc_platform_award_info', { awarddatas });
    },
    cs_platform_award_set: (player, { type = 0 }) => ({ ret: advance(player, type, PlatAwardState.Award) }),
    cs_platform_award_gain: (player, { type = 0 }) => ({ ret: advance(player, type, PlatAwardState.Gained) }),
  },
};
