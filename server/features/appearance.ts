/*
 * Lets players activate skins, raise their stars and wear them, and does the same for titles apart
 * from the stars. The requests for the different kinds share `activate`, `addStar` and `wear`,
 * which work on one `wardrobe` record and differ by `kind`. Checks come first, then payment, then
 * the change of the record, and after that the client hears of it. Titles can end, so the tick
 * looks for old ones among saved actors, including those who are away.
 */
import { TitleConf } from '../../sample/tables/titles';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import type { Actor } from '../game/World';
import { item, pay } from '../goods/trade';
import { isReached } from './growths/own';
import { haloState, skinIds, skinRecords, steedState, stepState } from './growths/states';
import { showLook } from './showLook';
import { tellStrength } from './strength';
import { activationCost, type SkinKind, starCost, wardrobe } from './wardrobe';

/** Answers the record of the skin that was activated. */
function activate(player: Player, kind: SkinKind, id: number) {
  const own = wardrobe(player)[kind];
  const cost = activationCost(kind, id, player.actor.sex);
  // The key is looked for, not its value, because a skin that was just activated has 0 stars.
  // Without a cost there is nothing to activate, and a second activation is refused before
  // anything is paid.
  if (!cost || id in own.stars) player.refuse('无法激活');
  pay(player, [cost]);
  // This entry is what marks the skin as owned; `addStar` and `wear` look for it.
  own.stars[id] = 0;
  tellStrength(player);
  return { skinId: id, star: 0 };
}

/**
 * Raises a skin by one star. The price belongs to the present star: at 2 stars `starCost` is asked
 * with 2, and 3 is stored. When it knows no price, the skin is at its highest.
 */
function addStar(player: Player, kind: SkinKind, id: number) {
  const own = wardrobe(player)[kind];
  const star = own.stars[id];
  // Compared with undefined because 0 stars is a valid state from which to rise.
  if (star === undefined) player.refuse('尚未激活');
  const cost = starCost(kind, id, star);
  if (!cost) player.refuse('已达到最高星级');
  // Paying comes before the new star, so a refusal there leaves the skin as it was.
  pay(player, [cost]);
  own.stars[id] = star + 1;
  tellStrength(player);
  return { skinId: id, star: star + 1 };
}

/** Looks of a stage that the player has reached need no activation. */
const isGiven = (player: Player, kind: SkinKind, id: number) => kind !== 'fashion' && isReached(player, kind, id);

/**
 * Puts on a skin and answers its id for the message. Fashion alone may be taken off, with id 0;
 * for other kinds 0 has to pass the same check as any id.
 */
function wear(player: Player, kind: SkinKind, id: number): number {
  const own = wardrobe(player)[kind];
  const isTakenOff = kind === 'fashion' && id === 0;
  // Looks given by a stage have no entry in `stars`, so they are checked apart from the activated
  // ones.
  if (!isTakenOff && !isGiven(player, kind, id) && !(id in own.stars)) player.refuse('尚未激活');
  own.worn = id;
  showLook(player);
  return id;
}

/**
 * Sends the whole list with the worn title, so it can be called after any change; 0 means that
 * none is worn.
 */
export function tellTitles(player: Player): void {
  const { title: wearid, titles: ownlist } = wardrobe(player);
  player.push('sc_effect_title_update', { wearid, ownlist });
}

/**
 * Buys a title. It is not put on by this; that takes a request of its own.
 */
function activateTitle(player: Player, id: number): void {
  const own = wardrobe(player);
  // An unknown id yields no cost and is refused below like a title without a price.
  const { itemid: cost, time } = TitleConf[id] ?? {};
  if (!cost || own.titles.some(({ titleid }) => titleid === id)) player.refuse('无法激活');
  pay(player, [item(cost.id, cost.count)]);
  // The end is a moment in server seconds, and 0 stands for no end. A title of 3600 seconds
  // activated at 10000 ends at 13600: `dropOldTitles` still keeps it at 13599 and drops it at
  // 13600.
  own.titles.push({ titleid: id, titleEndTime: time ? player.server.time + time : 0 });
  tellStrength(player);
  tellTitles(player);
}

/** Answers whether a title's time was over. */
function dropOldTitles(actor: Actor, now: number): boolean {
  const own = wardrobe({ actor });
  const left = own.titles.filter(({ titleEndTime: end }) => !end || end > now);
  // The filter can only remove titles, so equal lengths mean that nothing has ended.
  if (left.length === own.titles.length) return false;
  own.titles = left;
  // The worn title is reset only if it is no longer owned; another one that ended leaves it on.
  if (!left.some(({ titleid }) => titleid === own.title)) own.title = 0;
  return true;
}

/** How the player looks: fashions, titles, and the skins of what goes with him. */
export const appearance: Feature = {
  requests: {
    cs_effect_skin_activate: (player, { id = 0 }) =>
      player.push('sc_effect_skin_update', { skin: activate(player, 'fashion', id) }),
    cs_effect_skin_upstar: (player, { id = 0 }) =>
      player.push('sc_effect_skin_update', { skin: addStar(player, 'fashion', id) }),
    cs_effect_skin_change: (player, { id = 0 }) =>
      player.push('sc_effect_skin_wear', { wearid: wear(player, 'fashion', id) }),

    cs_effect_title_activate: (player, { id = 0 }) => activateTitle(player, id),
    cs_effect_title_change(player, { id = 0 }) {
      const own = wardrobe(player);
      // Id 0 takes the title off and needs no check.
      if (id && !own.titles.some(({ titleid }) => titleid === id)) player.refuse('尚未激活');
      own.title = id;
      showLook(player);
      tellTitles(player);
    },

    // Activating also puts the skin on. The order matters: `wear` would refuse a skin that has no
    // entry in `stars` yet, and the list of skins is read after the new one was added.
    cs_ride_activeskin(player, { skinId = 0 }) {
      const skin = activate(player, 'ride', skinId);
      const adornId = wear(player, 'ride', skinId);
      player.push('sc_ride_activeskin', { skinList: skinIds(wardrobe(player).ride), adornId });
      player.push('sc_ride_skin_update', { skin });
    },
    cs_ride_adornskin: (player, { skinId = 0 }) =>
      player.push('sc_ride_adornskin', { adornId: wear(player, 'ride', skinId) }),
    cs_ride_skin_upstar: (player, { skinId = 0 }) =>
      player.push('sc_ride_skin_update', { skin: addStar(player, 'ride', skinId) }),

    // Worn at once like the skins of `ride`, and bound to the same order.
    cs_zhenfa_activeskin(player, { skinId = 0 }) {
      const skin = activate(player, 'formation', skinId);
      const adornId = wear(player, 'formation', skinId);
      player.push('sc_zhenfa_activeskin', { skinList: skinIds(wardrobe(player).formation), adornId });
      player.push('sc_zhenfa_skin_update', { skin });
    },
    cs_zhenfa_adornskin: (player, { skinId = 0 }) =>
      player.push('sc_zhenfa_adornskin', { adornId: wear(player, 'formation', skinId) }),
    cs_zhenfa_skin_upstar: (player, { skinId = 0 }) =>
      player.push('sc_zhenfa_skin_update', { skin: addStar(player, 'formation', skinId) }),

    // Unlike the two kinds above, this one is not put on by activating it; wearing needs the next
    // request.
    cs_lightRing_activeRing: (player, { ringId = 0 }) =>
      player.push('sc_lightRing_skin_update', { skin: activate(player, 'halo', ringId) }),
    cs_lightRing_adornRing: (player, { ringId = 0 }) =>
      player.push('sc_lightRing_adornskin', { adornId: wear(player, 'halo', ringId) }),
    cs_lightRing_skin_upstar: (player, { ringId = 0 }) =>
      player.push('sc_lightRing_skin_update', { skin: addStar(player, 'halo', ringId) }),

    cs_guardianship_activeGship: (player, { gsId = 0 }) =>
      player.push('sc_guardianship_skin_update', { skin: activate(player, 'guard', gsId) }),
    cs_guardianship_adornGship: (player, { gsId = 0 }) =>
      player.push('sc_guardianship_skin_adorn', { adornId: wear(player, 'guard', gsId) }),
    cs_guardianship_skin_upstar: (player, { skinId = 0 }) =>
      player.push('sc_guardianship_skin_update', { skin: addStar(player, 'guard', skinId) }),

    cs_roleGodSo_skin_active: (player, { skinId = 0 }) =>
      player.push('sc_roleGodSo_skin_update', { skin: activate(player, 'weapon', skinId) }),
    // In this message the worn skin travels as `skinId`, not as `adornId`.
    cs_roleGodSo_skin_adorn: (player, { skinId = 0 }) =>
      player.push('sc_roleGodSo_skin_adorn', { skinId: wear(player, 'weapon', skinId) }),
    cs_roleGodSo_skin_upstar: (player, { skinId = 0 }) =>
      player.push('sc_roleGodSo_skin_update', { skin: addStar(player, 'weapon', skinId) }),
  },

  // Gives the client its starting state, which the later messages about single skins and titles
  // then change.
  enter(player) {
    const { fashion, guard, weapon } = wardrobe(player);
    tellTitles(player);
    player.push('sc_effect_skin_init', { skinData: skinRecords(fashion), wearid: fashion.worn });
    player.push('sc_ride_init_data', steedState(player, 'ride'));
    player.push('sc_zhenfa_init_data', steedState(player, 'formation'));
    player.push('sc_lightRing_info', haloState(player));
    player.push('sc_guardianship_init', { ...stepState(player, 'guard'), skinData: skinRecords(guard) });
    player.push('sc_roleGodSo_init', { ...stepState(player, 'weapon'), skinList: skinRecords(weapon) });
  },

  /** Others see and fight those who are away, too. */
  tick(server) {
    for (const actor of server.world.saved.actors) {
      // The titles are dropped before anybody asks whether the owner is there, so they end for the
      // absent as well. Actors without a wardrobe are passed over first.
      if (!wardrobe.isMade(actor) || !dropOldTitles(actor, server.time)) continue;
      const player = server.playerOf(actor);
      // Somebody who is away gets no message now; `enter` tells him his titles when he returns.
      if (!player) continue;
      tellTitles(player);
      tellStrength(player);
      showLook(player);
    }
  },
};
