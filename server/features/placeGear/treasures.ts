/*
 * Answers the requests for treasures: wearing, identifying, recasting, saving, raising and
 * wishing. What was rolled for a treasure lies in its otherdatas under type02; a recast only fills
 * the temp fields there, and a save moves them over the real ones. find accepts a treasure in the
 * bag or on a place, and tell reports it by the push that fits. The luck of a player counts
 * recasts across all his treasures, and the wishes kept beside it decide what a lucky one brings.
 */
import * as tables from '../../../sample/tables/treasures';
import { treasures as catalogue, raised } from '../../../sample/treasures';
import * as rules from '../../../src/general_gear/treasure/treasureRules';
import { ItemType } from '../../../src/items/constants/itemKinds';
import type { Sproto } from '../../../src/net/schema';
import { readAttributes } from '../../../src/shared/growth/attributeSums';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { bornWith, findInBag, type Held, kindOf, nextHandle, putBack, takeOut, tellPiece } from '../../goods/bag';
import { anyOf } from '../../goods/luck';
import { pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { tellStrength } from '../strength';
import { placeGear, placeOf, treasureRecord } from './own';
import { finestSkills, identified, qualityOf, rollSkills, rollValues } from './treasureRolls';

const { baowuBaseConfig: base } = tables;

/**
 * The count runs from 0 to needRecastValue; with no wishes a lucky recast draws from all of the
 * finest skills.
 */
const luck = slice('treasureLuck', () => ({
  /** Recasts since the last lucky one. */
  times: 0,
  wishes: [] as number[],
}));

type Rolled = Sproto['other_data_type02'];

/**
 * Without a roll this is a new empty object, so writing into the result would be lost; change is
 * the way to write.
 */
const rolledOf = ({ otherdatas }: Held): Rolled => otherdatas?.type02 ?? {};

/** Treasures of rewards may be identified already. */
bornWith(ItemType.HERO_TREASURE, (_id, _player, preset = 0) => {
  const row = tables.baowuDingConfig[preset];
  if (!row) return { attrs: {} };
  const { atter = [], baowuskillid = [], baowuzyskillid: campId = 0 } = row;
  return {
    attrs: {},
    otherdatas: { type02: { attrs: [...atter], skillIds: [...baowuskillid], campId, attrQuality: 4 } },
  };
});

/**
 * With pos, id is a place; without it, id is a handle in the bag. find and tell both go by that.
 */
interface Where {
  id?: number;
  pos?: number;
}

function ofBag(player: Player, handle: number): Held {
  refuseLocked(player, base.openId);
  const treasure = findInBag(player, handle);
  if (!treasure || kindOf(treasure.id) !== ItemType.HERO_TREASURE) player.refuse('宝物不存在');
  return treasure;
}

function refuseUnknown(player: Player, treasure: Held): Held {
  // Attributes are the sign of being identified, and identify uses the same sign to refuse a
  // second time.
  if (!rolledOf(treasure).attrs?.length) player.refuse('请先鉴定宝物');
  return treasure;
}

function find(player: Player, { id = 0, pos }: Where): Held {
  const treasure = pos === undefined ? ofBag(player, id) : placeOf(player, id).treasures[pos];
  return refuseUnknown(player, treasure ?? player.refuse('没有佩戴宝物'));
}

function change(treasure: Held, rolled: Rolled): void {
  // Fields that aren't named stay as they are, so clearing one takes an explicit empty value. The
  // treasure object itself is kept and only its otherdatas are replaced.
  treasure.otherdatas = { ...treasure.otherdatas, type02: { ...rolledOf(treasure), ...rolled } };
}

function tellSlot(player: Player, { id = 0, pos = 0 }: Where): void {
  player.push('sc_station_treasure_update', { id, pos, treasure: treasureRecord(placeOf(player, id).treasures[pos]) });
  tellStrength(player);
}

function tell(player: Player, treasure: Held, where: Where): void {
  // A treasure in the bag is reported alone; only a worn one calls for the strength as well.
  if (where.pos === undefined) tellPiece(player, treasure);
  else tellSlot(player, where);
}

export function tellLuck(player: Player): void {
  const { times, wishes } = luck(player);
  player.push('sc_station_treasure_init', { luckTimes: times, wishIds: wishes });
}

/** Puts a treasure of the bag on, or takes off what is there. */
function wear(player: Player, { id = 0, pos = 0, itemHandle = 0 }: Where & { itemHandle?: number }): void {
  const { treasures } = placeOf(player, id);
  const before = treasures[pos];
  if (before === undefined) player.refuse('宝物位不存在');
  if (itemHandle) {
    // Both checks come before the treasure leaves the bag, so a refusal moves nothing.
    refuseUnknown(player, ofBag(player, itemHandle));
    treasures[pos] = takeOut(player, itemHandle);
  } else if (before) treasures[pos] = null;
  else player.refuse('没有佩戴宝物');
  if (before) putBack(player, before);
  tellSlot(player, { id, pos });
}

function identify(player: Player, handle: number): void {
  const treasure = ofBag(player, handle);
  const quality = qualityOf(treasure);
  if (quality < base.appraisalLimit || rolledOf(treasure).attrs?.length) player.refuse('该宝物无需鉴定');
  // A quality without a price is refused before anything is taken, and the roll comes only after
  // the payment.
  pay(player, base.appraisalCost[quality] ?? player.refuse('该宝物无需鉴定'));
  change(treasure, identified(treasure.id));
  tellPiece(player, treasure);
}

/** What waits to be saved: other values of the same attributes, and other skills. */
function recastOf(treasure: Held, skills = rollSkills(qualityOf(treasure)), isFine = false): Rolled {
  // Types come from the saved attributes, not from waiting ones, so repeated recasts keep the same
  // set.
  const types = readAttributes(rolledOf(treasure).attrs).map(({ type }) => type);
  const { tier, attrs } = rollValues(qualityOf(treasure), types, isFine);
  return { tempAttrs: attrs, tempAttrQuality: tier, tempSkillIds: skills };
}

/** A lucky recast is free, and brings a skill for which the player has wished. */
function recast(player: Player, { type = 0, ...where }: Where & { type?: number }): void {
  const treasure = find(player, where);
  const quality = qualityOf(treasure);
  const own = luck(player);
  const count = base.skillNumber[quality - 1] ?? 0;
  // Without skills to give there is nothing to grant, so such a treasure keeps paying and leaves
  // the full luck for another one.
  const isLucky = own.times >= base.needRecastValue && count > 0;
  if (!isLucky) pay(player, type ? base.recastCost2 : base.recastCost1);
  const wishes = own.wishes.length ? own.wishes : finestSkills;
  const granted = isLucky ? [anyOf(wishes)] : [];
  // The granted skill counts as one and bars its kind: of three skills, one is granted and two are
  // rolled.
  const skills = [...granted, ...rollSkills(quality, count - granted.length, granted)];
  // With 10 needed, the count goes from 9 to 10 and stays there until a lucky one sets it to 0.
  own.times = isLucky ? 0 : Math.min(own.times + 1, base.needRecastValue);
  change(treasure, recastOf(treasure, skills, type === 1));
  tell(player, treasure, where);
  tellLuck(player);
}

function save(player: Player, where: Where): void {
  const treasure = find(player, where);
  const { tempAttrs = [], tempSkillIds = [], tempAttrQuality = 0 } = rolledOf(treasure);
  if (!tempAttrs.length) player.refuse('没有可保存属性');
  // Quality and camp stay. Emptying the temp fields means that the same result can't be saved
  // twice.
  change(treasure, {
    attrs: tempAttrs,
    skillIds: tempSkillIds,
    attrQuality: tempAttrQuality,
    tempAttrs: [],
    tempSkillIds: [],
    tempAttrQuality: 0,
  });
  tell(player, treasure, where);
}

const campIn = (treasure: Held): rules.Camp => ({
  quality: qualityOf(treasure),
  campId: rolledOf(treasure).campId ?? 0,
});

/** Whose camp a raised treasure has. Without a choice it keeps its own. */
function inherit(player: Player, treasure: Held, materials: readonly Held[], chosen: number): number {
  const own = campIn(treasure);
  const camps = rules.campsAmong(tables, materials.map(campIn));
  const possible = rules.inheritableCamps(tables, own, materials.map(campIn));
  // Materials of camps 2, 2, 2 and 3 need a choice: 0 is refused, 3 is accepted, 4 is not.
  if (chosen ? !possible.some(({ campId }) => campId === chosen) : camps.length > 1) player.refuse('请选择继承的阵营');
  // Without a choice, camp 1 stays 1 even if the materials are all of camp 2; a treasure without a
  // camp takes the only one among them, or 0 if there is none.
  return chosen || own.campId || (camps[0]?.campId ?? 0);
}

function raise(player: Player, handle: number, handles: readonly number[], chosen: number): void {
  const treasure = refuseUnknown(player, ofBag(player, handle));
  const quality = qualityOf(treasure);
  if (quality >= rules.topQuality) player.refuse('已达到最高品质');
  // A handle named twice counts as one material and so falls short of the number needed.
  const materials = [...new Set(handles)].map((other) => refuseUnknown(player, ofBag(player, other)));
  // Compared by identity, which needs findInBag to return the same object for the same handle.
  const isFit = materials.every((other) => other !== treasure && qualityOf(other) === quality);
  if (!isFit || materials.length !== rules.materialsNeeded) player.refuse('材料不足');
  const campId = inherit(player, treasure, materials, chosen);
  pay(player, base.promotionCost[quality - 1] ?? player.refuse('已达到最高品质'));
  // Materials go only after the checks and the payment, so a refusal before this costs none of
  // them.
  for (const { handle: used } of materials) takeOut(player, used);
  const { attrs, skillIds = [] } = rolledOf(treasure);
  const isRicher = rules.gainsSkill(tables, quality, skillIds);
  // The id is still the old one, so the new quality is given by hand. Waiting values were rolled
  // for the old quality and are dropped. An added skill is rolled with the present ones as known,
  // so its kind is new.
  change(treasure, {
    quality: quality + 1,
    attrs: rules.raisedAttributes(tables, quality, readAttributes(attrs)),
    skillIds: isRicher ? [...skillIds, ...rollSkills(quality + 1, 1, skillIds)] : skillIds,
    campId,
    tempAttrs: [],
    tempSkillIds: [],
  });
  // Takes the old one out first, since clients know it as another item.
  takeOut(player, handle);
  // The copy keeps the handle, so the raised treasure is found under the number it had.
  putBack(player, { ...treasure, id: raised(treasure.id) });
}

function wish(player: Player, ids: readonly number[]): void {
  const wishes = [...new Set(ids)].filter((id) => finestSkills.includes(id));
  // The second length refuses lists that still leave five after sorting out: six ids with one of
  // them twice are refused.
  if (wishes.length !== rules.wishes || ids.length !== rules.wishes) player.refuse('请选择5个心愿技能');
  luck(player).wishes = wishes;
}

/** The treasures that generals wear on the places of the formation, and what can be made of them. */
export const treasures: Feature['requests'] = {
  cs_station_treasure_wear: wear,
  cs_station_treasure_Identify(player, { id = 0 }) {
    identify(player, id);
    return { ret: true };
  },
  cs_station_treasure_recast(player, request) {
    recast(player, request);
    return { ret: true };
  },
  cs_station_treasure_recast_save(player, where) {
    save(player, where);
    return { ret: true };
  },
  cs_station_treasure_up_lv(player, { handle = 0, subHandle = [], campId = 0 }) {
    raise(player, handle, subHandle, campId);
    return { ret: true };
  },
  cs_station_treasure_wish: (player, { wishIds = [] }) => wish(player, wishIds),
};

/** Of both kinds in the bag; the best ones stand in front, and the first has something to be saved. */
export function giveTreasures(player: Player): void {
  const ofQuality = (quality: number) => catalogue.filter((one) => one.quality === quality);
  const known = (id: number): Held => ({
    handle: nextHandle(player),
    id,
    count: 1,
    attrs: {},
    otherdatas: { type02: identified(id) },
  });
  placeGear(player)
    .slice(0, 6)
    .forEach(({ treasures: worn }, place) => {
      for (const slot of worn.keys()) {
        const quality = 5 - Math.floor((place + slot) / 2);
        // The index runs from 0 to 11 and is different for each slot, so none is worn twice.
        worn[slot] = known(ofQuality(quality)[2 * place + slot]!.id);
      }
    });
  const first = placeGear(player)[0]!.treasures[0]!;
  change(first, recastOf(first));
  for (const { id } of catalogue.filter((_, index) => index % 3)) putBack(player, known(id));
  // Three paid recasts fill the luck, and the fourth is the lucky one.
  Object.assign(luck(player), { times: base.needRecastValue - 3, wishes: finestSkills.slice(0, rules.wishes) });
}
