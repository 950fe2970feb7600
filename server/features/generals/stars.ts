/*
 * Uses generals up to raise another's star, dismisses them for rewards, or takes one of a high
 * star back to a lower one. All three get their generals from `spareGenerals`, which turns away
 * those who are locked or placed, and check everything before the first exchange, so a refusal
 * costs nothing. What was spent on a general is returned each time, and has to be counted while
 * his levels are still there.
 */
import { firstStar } from '../../../sample/generals/list';
import { HandBookStarConfig } from '../../../sample/tables/generals';
import type { StarMaterial } from '../../../src/general/tables';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { exchange } from '../../goods/trade';
import { isOnExpedition } from '../dungeons/events/expedition';
import { pass } from '../dungeons/passes/progress';
import { tellStrength } from '../strength';
import { findGeneral, type General, remember, removeGenerals, spareGenerals, tellGeneral } from './army';
import { tellPotential } from './growth';
import { spentOn, startAnew } from './returns';
import { campOf, qualityOf } from './strength';

const mostDismissed = 10;
const rebirthFrom = 6;

const rowOf = ({ petid, star }: General) => HandBookStarConfig[petid]?.[star];

/** Whether the generals are exactly those that are asked for. Those with a camp are looked for first. */
function meets(generals: readonly General[], wanted: readonly StarMaterial[], target: General): boolean {
  // A copy, because each match is taken out below so that nobody counts twice.
  const left = [...generals];
  // A demand without a camp accepts anybody. If it chose first, it could take the only general of
  // the right camp and make a fitting selection fail.
  const areThere = [...wanted]
    .sort((one, other) => other.type - one.type)
    .every(({ type, id, count }) => {
      const fits = (general: General) => general.star === id && (!type || campOf(general) === campOf(target));
      // `Array.from` fills the array with real elements; `every` would skip the holes of a bare
      // `Array(count)` and find each demand met.
      return Array.from({ length: count }).every(() => {
        const place = left.findIndex(fits);
        if (place >= 0) left.splice(place, 1);
        return place >= 0;
      });
    });
  // Anyone left over makes the selection wrong, so no general is used up beyond what the star asks
  // for.
  return areThere && !left.length;
}

/** Without a general who is on an expedition, the player could not go on until the next day. */
function refuseTravellers(player: Player, ids: readonly number[], deed: string): void {
  if (ids.some((id) => isOnExpedition(player, id))) player.refuse(`该武将剑门关上阵中不能${deed}`);
  const { generals } = pass(player);
  // Here only those with life left count; a fallen general may be spent.
  if (generals.some(({ id, life }) => life > 0 && ids.includes(id))) player.refuse(`该武将汜水关上阵中不能${deed}`);
}

function gainStar(player: Player, id: number, same: readonly number[], others: readonly number[]) {
  const general = findGeneral(player, id);
  const row = rowOf(general);
  if (!row?.range) player.refuse('升星已满级!');
  // Both lists are checked in one call, so an id that appears in each of them is noticed as a
  // duplicate.
  const spent = spareGenerals(player, [...same, ...others]);
  const [own, any] = [spent.slice(0, same.length), spent.slice(same.length)];
  // The general who rises must not be among those used up for him.
  const isOwnKind = own.every(({ petid }) => petid === general.petid) && !spent.includes(general);
  const fits = isOwnKind && meets(own, row.consumption?.slice(0, 1) ?? [], general) && meets(any, row.range, general);
  if (!fits) player.refuse('升星填充材料不足!');
  refuseTravellers(player, [...same, ...others], '消耗');
  // Returns what their levels have cost.
  exchange(
    player,
    row.starcost ?? [],
    spent.flatMap((one) => spentOn(player, one)),
  );
  removeGenerals(player, spent);
  general.star++;
  remember(player, general);
  tellStrength(player);
  return { result: true, star: general.star, starNum: 0 };
}

function dismiss(player: Player, ids: readonly number[]) {
  if (!ids.length || ids.length > mostDismissed) player.refuse('请选择需要遣散的武将');
  const gone = spareGenerals(player, ids);
  refuseTravellers(player, ids, '遣散');
  const rewards = gone.flatMap((general) => {
    // A refusal here ends the request before anything was given or removed, even if earlier
    // generals of the list were fine.
    const left = rowOf(general)?.decompose ?? player.refuse('该武将不能遣散');
    return [...left, ...spentOn(player, general)];
  });
  exchange(player, [], rewards);
  removeGenerals(player, gone);
  tellStrength(player);
  return { ret: true };
}

function startOver(player: Player, id: number) {
  const [general] = spareGenerals(player, [id]) as [General];
  const row = rowOf(general);
  if (general.star < rebirthFrom || !row?.reborncost) player.refuse('6星以上武将可进行重生');
  // Must come before `startAnew`, which sets the level and steps to their beginning and deletes
  // the potential that `spentOn` reads.
  exchange(player, row.reborncost, [...(row.reborn ?? []), ...spentOn(player, general)]);
  // Goes back to star 5, one below the least that allows a rebirth, unless his quality begins
  // higher.
  startAnew(player, general, Math.max(firstStar(qualityOf(general)), rebirthFrom - 1));
  tellGeneral(player, general);
  tellPotential(player, id);
  tellStrength(player);
  return { ret: true };
}

/** Generals who rise by using up others, are dismissed, or start anew. */
export const stars: Feature = {
  requests: {
    cs_pet_UpStar: (player, { id = 0, costNormal = [], costRand = [] }) => gainStar(player, id, costNormal, costRand),
    cs_pet_resolve: (player, { itemdbid_list = [] }) => dismiss(player, itemdbid_list),
    cs_pet_reborn: (player, { itemdbid = 0 }) => startOver(player, itemdbid),
  },
};
