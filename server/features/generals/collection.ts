/*
 * Pays for what the player has ever had of generals: first rewards, crystals, line-ups and camp
 * traits. The record known of the army tells which kinds he had, so a general who was spent since
 * then still counts. What was taken stands in known for first rewards and in the slice collected
 * for the rest. Each request refuses first, then gives or charges, then notes the result and tells
 * the client; enter sends all of it at login.
 */
import { lineUps } from '../../../sample/generals/bonds';
import { PetCrystalConfig, PetRecommendationConfig, petBiographyConfig } from '../../../sample/tables/generals';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { give, pay } from '../../goods/trade';
import { levelOf } from '../character';
import { tellStrength } from '../strength';
import { army, tellStars } from './army';
import { collected } from './collected';

const traitsFromLevel = 37;

function takeFirstReward(player: Player, id: number): void {
  // This is the stored entry itself, so setting isTaken below lasts. It also survives a later
  // general of the same kind, because remember copies the flag.
  const entry = army(player).known[id];
  const { reward } = petBiographyConfig[id] ?? {};
  if (!entry || entry.isTaken || !reward) player.refuse('没有可领取的奖励');
  give(player, reward);
  entry.isTaken = true;
  player.push('sc_pet_active_rewards', { rewards: [{ id, reward: true }] });
}

function activateCrystal(player: Player, id: number) {
  const { crystals } = collected(player);
  // The price depends on the quality of the general, not on the general himself. A kind or quality
  // without a price is refused with the same words as a crystal that is already active.
  const cost = PetCrystalConfig[petBiographyConfig[id]?.quality ?? 0]?.cost;
  if (!cost || crystals.includes(id)) player.refuse('魔晶已激活');
  pay(player, cost);
  crystals.push(id);
  player.push('sc_pet_magic_oneUpdate', { magic: { id, ret: true } });
  tellStrength(player);
  return { ret: true };
}

function takeLineUp(player: Player, id: number): void {
  const own = collected(player);
  const row = PetRecommendationConfig[id];
  // For an unknown id there is no row, hadAll is undefined, and the request is refused below.
  const hadAll = row?.team.every((kind) => army(player).known[kind]);
  if (!hadAll || own.lineUps.includes(id)) player.refuse('没有可领取的奖励');
  give(player, row?.reward ?? []);
  own.lineUps.push(id);
  player.push('sc_pet_zhenrong_rewards', { rewards: own.lineUps });
}

function takeTrait(player: Player, camp: number): void {
  const own = collected(player);
  // This finds the first line-up of the camp, and only that one decides the reward. Its index
  // starts at 0 and the table at 1, so index 5 leads to row 6.
  const place = lineUps.findIndex((lineUp) => lineUp.camp === camp);
  if (levelOf(player.actor) < traitsFromLevel) player.refuse(`${traitsFromLevel}级可领取`);
  // A request without an id arrives as camp 0, which is refused before it could match a line-up.
  if (!camp || place < 0 || own.traits.includes(camp)) player.refuse('没有可领取的奖励');
  give(player, PetRecommendationConfig[place + 1]?.campreward ?? []);
  own.traits.push(camp);
  player.push('sc_pet_zhenrong_icon_rewards', { rewards: own.traits });
}

/** What the player has ever had of generals, and what that brings. */
export const collection: Feature = {
  requests: {
    cs_pet_get_active_reward: (player, { id = 0 }) => takeFirstReward(player, id),
    cs_pet_activeMagic: (player, { id = 0 }) => activateCrystal(player, id),
    cs_pet_zhenrong_reward: (player, { id = 0 }) => takeLineUp(player, id),
    cs_pet_zhenrong_icon_reward: (player, { id = 0 }) => takeTrait(player, id),
  },

  enter(player) {
    const { crystals, lineUps: taken, traits } = collected(player);
    const rewards = Object.entries(army(player).known).map(([id, { isTaken }]) => ({
      id: Number(id),
      reward: isTaken,
    }));
    player.push('sc_pet_active_rewards', { rewards });
    player.push('sc_pet_magic_update', { magiclist: crystals.map((id) => ({ id, ret: true })) });
    player.push('sc_pet_zhenrong_rewards', { rewards: taken });
    player.push('sc_pet_zhenrong_icon_rewards', { rewards: traits });
    tellStars(player);
  },
};
