/*
 * Turns a pill request of each growth system into one `usePill` call and sends the new state under
 * that system's own message name. The request handlers differ just in the kind that they pass on,
 * which also picks the message from `pushes`.
 */
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import type { GrowthKind } from './own';
import { usePill } from './steps';

const pushes = {
  ride: 'sc_ride_useZhishengDan',
  formation: 'sc_zhenfa_useZhishengDan',
  halo: 'sc_lightRing_useZhishengDan',
  guard: 'sc_guardianship_useZhishengDan',
  weapon: 'sc_roleGodSo_useZhishengDan',
} as const satisfies Record<GrowthKind, string>;

function use(player: Player, kind: GrowthKind, pill = 0): void {
  const own = usePill(player, kind, pill);
  // `usePill` gives undefined when the pill is for a lower stage and was exchanged for material;
  // the stage is unchanged then, so nothing is sent.
  if (own) player.push(pushes[kind], { level: own.stage, levelupnum: own.progress, skillList: own.skills });
}

/** Pills that raise a growth system by a stage. */
export const pills: Feature = {
  requests: {
    cs_ride_useZhishengDan: (player, { danId }) => use(player, 'ride', danId),
    cs_zhenfa_useZhishengDan: (player, { danId }) => use(player, 'formation', danId),
    cs_lightRing_useZhishengDan: (player, { danId }) => use(player, 'halo', danId),
    cs_guardianship_useZhishengDan: (player, { danId }) => use(player, 'guard', danId),
    cs_roleGodSo_useZhishengDan: (player, { danId }) => use(player, 'weapon', danId),
  },
};
