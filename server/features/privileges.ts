import { AddConfig, PrivilegeAllConfig } from '../../sample/tables/income';
import type { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

const forever = -1;
const day = 86_400;

/** By gift: when its privileges end, in server seconds. */
const gifts = slice('privileges', (): Record<number, number> => ({}));

function hasPrivilege(player: Player, kind: vipSpecType): boolean {
  const gift = Object.values(AddConfig).find((row) => row?.special?.includes(kind));
  const end = gifts(player)[gift?.type ?? 0] ?? 0;
  return end === forever || end > player.server.time;
}

/** How much more there is with the privilege; 0 for players without it. */
export const bonusOf = (player: Player, kind: vipSpecType): number =>
  hasPrivilege(player, kind) ? (PrivilegeAllConfig[kind]?.parameter[0] ?? 0) : 0;

function tell(player: Player): void {
  const list = Object.entries(gifts(player)).map(([id, time]) => ({ id: Number(id), time }));
  player.push('sc_vip_spec_gift_init', { list, rewardflag: 1 });
}

/** Gifts that bring privileges. Nobody sells them yet. */
export const privileges: Feature = {
  enter: tell,

  commands: {
    /** For so many days; for good if nothing is said. */
    privilege(player, gift = 1, days = 0) {
      gifts(player)[gift] = days ? player.server.time + days * day : forever;
      tell(player);
    },
  },
};
