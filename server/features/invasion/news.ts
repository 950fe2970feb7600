/*
 * Turns the state of the siege into what clients show: a player's own standing, the ranking, and,
 * for everybody on the map, the life of the buildings with the troops.
 */
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { byDamage, defenderOf, invasionOf, visitors } from './state';

const shownPlaces = 50;

export function tellInfo(player: Player): void {
  const { wave, life, start, end } = invasionOf(player.server);
  // This makes the player's record if he has none, so even a look at the siege enters him among
  // the defenders.
  const { inspired, props, challengedAt } = defenderOf(player);
  player.push('sc_nanminvade_info', {
    curRound: wave,
    cityHp: life,
    inspireTime: inspired,
    propNum: props,
    openTIme: start,
    endTIme: end,
    challgCD: challengedAt,
  });
}

export function tellRanking(player: Player): void {
  const all = byDamage(player.server);
  const attackinfos = all.slice(0, shownPlaces).map((one) => {
    return { name: one.name, sex: one.sex, avatarid: one.frame, injure: one.damage };
  });
  // The rank counts among all defenders, not only the rows sent: he may be 73rd below a list of
  // 50. Whoever is not in the list gets 0.
  player.push('sc_nanminvade_rank', { attackinfos, myRank: all.indexOf(defenderOf(player)) + 1 });
}

/** How the siege stands, for everybody who is there. While a wave breaks out, its troops are still to come. */
export function tellSiege(server: GameServer): void {
  const { life, troops, isBreaking } = invasionOf(server);
  for (const player of visitors(server)) {
    player.push('sc_nanminvade_update_hp', { cityHp: life });
    if (!isBreaking) player.push('sc_nanmaninvade_genmons', { mons: troops });
    tellRanking(player);
  }
}
