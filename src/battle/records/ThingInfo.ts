/*
 * Builds the record of a thing for each way it can come onto a map: battle, idle field, city,
 * activity map, dropped item, effect or buff. Battle fighters are left to `fillFighter`; most
 * other factories start with `place`, which sets handlers, position, side and kind, and then add
 * looks, speed and skills. Looks have to be set before `giveSkills`, because the skill handler is
 * created from the avatar id of that moment. Factories that build on another one run it first and
 * then overwrite what differs.
 */
import type { ItemConfig } from '../../config/records';
import { ActionKey, FightActionState } from '../constants/actions';
import { FightType } from '../constants/FightType';
import { RoleShowType, ThingAvatarType, ThingCamp, ThingType } from '../constants/things';
import type { ThingBuffEffect } from '../effects/ThingBuff';
import {
  asGeneral,
  asMonster,
  asPlayer,
  type FightEntity,
  fillFighter,
  giveSkills,
  usualSpeed,
  wear,
} from './fighterData';
import type { MonsterRecord } from './MonsterCF';
import { ownSide } from './ownSide';
import type { CityEntity, CityNpcRow, PlayerDetails, ThingParam } from './records';
import { ThingRecord } from './ThingRecord';

/**
 * Cells are 64 pixels wide, so cell 0 has its centre at 32 and cell 2 at 160.
 */
const cellCentre = (cell: number): number => cell * 64 + 32;
/**
 * Gives plain table ids the shape of server skill entries. Without `cd` and `cdtime` both count as
 * 0, so such skills start with no earlier use.
 */
const byId = (ids: readonly number[]) => ids.map((id) => ({ id }));

/** How an effect or a buff hangs on the one it belongs to. */
export interface FollowerOptions {
  /**
   * The root is the fighter at the end of the chain of owners, while `parentHandler` names the
   * thing that this one hangs on directly.
   */
  rootHandler: number;
  handler: number;
  parentHandler: number;
  playerID: number;
  avatarId: string;
  key: string;
  camp: ThingCamp;
  isFollowParent: boolean;
  isAutoDel: boolean;
  isSelf: boolean;
  /**
   * Left out when no skill is behind it; the record then holds -1.
   */
  skillId?: number;
}

/** Makes the records of all things on all maps. */
export class ThingInfo extends ThingRecord {
  /** Anyone in a battle. */
  static create(entity: FightEntity): ThingInfo {
    return fillFighter(new ThingInfo(), entity);
  }

  /** The player or one of his generals on the idle field. The id is the player's sex or the general's kind. */
  static createHang(
    id: number,
    camp: ThingCamp,
    x: number,
    y: number,
    type: ThingType.Player | ThingType.General,
    looks: FightEntity = {},
  ): ThingInfo {
    const thing = new ThingInfo();
    // Has to come before `place`, which is given the thing's own handler. A handler of 0 in
    // `looks` is kept; only a missing one is replaced by the id.
    thing.setHandler(looks.handler ?? id);
    // Sets the looks and answers the skill ids from the table, so it must run before `giveSkills`.
    const skills = type === ThingType.Player ? dressPlayer(thing, id, looks) : dressGeneral(thing, id, looks);
    place(thing, thing.handler, x, y, camp, type);
    thing.isSelf = camp === ThingCamp.Blue;
    giveSkills(thing, byId(skills));
    // The player's side shrugs off every hit there.
    if (thing.isSelf) thing.buff.setDefaultState(FightActionState.SuperDam);
    return thing;
  }

  /**
   * Takes cells, unlike `createHang`, which takes pixels. Without a record for the monster the
   * thing still gets the usual speed and an empty skill handler, but no avatar.
   */
  static createHangMonster(handler: number, entity: FightEntity, cellX: number, cellY: number): ThingInfo {
    const [x, y] = [cellCentre(cellX), cellCentre(cellY)];
    const thing = place(new ThingInfo(), handler, x, y, ThingCamp.Red, ThingType.Monster);
    const monster = asMonster(thing, entity.monid);
    // Must follow `asMonster`, since `setAvatar` in there resets the key to the steady action.
    if (monster?.actionkey) thing.avatarKey = monster.actionkey;
    thing.source = entity;
    giveSkills(thing, byId(monster?.skill ?? []));
    return thing;
  }

  /** A player in the main city. */
  static createCity(entity: CityEntity): ThingInfo {
    // The player's id doubles as the handler, so a record without one ends up with handler 0.
    const { playerid = 0, x = 0, y = 0, shows } = entity;
    const thing = place(new ThingInfo(), playerid, x, y, ThingCamp.Neutral, ThingType.PlayerCity);
    thing.source = entity;
    thing.playerID = playerid;
    thing.isSelf = playerid === ownSide.playerId();
    asPlayer(thing, shows?.sex ?? 0);
    wear(thing, shows);
    // Overrides the speed that `asPlayer` took from the table, so that everyone in the city walks
    // at 300 / 1000 = 0.3 pixels a millisecond. It has no effect if moved before that call.
    thing.updateMoveSpeed(usualSpeed);
    return thing;
  }

  /** The statue of a player. */
  static createMaxCity(handler: number, cellX: number, cellY: number, player: PlayerDetails): ThingInfo {
    // Details name some fields differently from what a city player shows, so the id and the guild
    // are renamed and the rest is passed on as it is.
    const { dbid, guildName, ...looks } = player;
    const shows = { ...looks, id: dbid, guildname: guildName };
    const site = { x: cellCentre(cellX), y: cellCentre(cellY) };
    const thing = ThingInfo.createCity({ ...site, playerid: dbid, camp: ThingCamp.Neutral, status: 1, shows });
    // `createCity` used the player's id as handler and root. Both are replaced here, while
    // `playerID` and `isSelf` still tell whose statue it is.
    thing.setHandler(handler);
    thing.setRootHandler(handler);
    thing.type = ThingType.PlayerCityMax;
    return thing;
  }

  /** A player on an activity map of that kind. */
  static createActivity(entity: CityEntity, mapType: FightType): ThingInfo {
    const thing = ThingInfo.createCity(entity);
    thing.type = ThingType.PlayerActivity;
    // Only this kind of map shows players at half size; elsewhere the scale stays 1.
    if (mapType === FightType.Nmrq) thing.scaleX = thing.scaleY = 0.5;
    return thing;
  }

  static createCityNpc(handler: number, row: CityNpcRow): ThingInfo {
    // A missing coordinate counts as cell 0, which puts the figure at pixel 32 on that axis.
    const [x = 0, y = 0] = row.npcpos;
    const thing = place(new ThingInfo(), handler, cellCentre(x), cellCentre(y), ThingCamp.Neutral, ThingType.Npc);
    thing.source = row;
    thing.setAvatar(String(row.npcid));
    return thing;
  }

  /** A monster of an activity map. */
  static createActivityEntity(handler: number, x: number, y: number, camp: ThingCamp, row: MonsterRecord): ThingInfo {
    // Position is in pixels here, not in cells as for the figures of the city.
    const thing = place(new ThingInfo(), handler, x, y, camp, ThingType.ActivityEntity);
    // Only the name is kept as source, so `getAttr` answers 0 for such a monster.
    thing.source = { name: row.name };
    thing.setAvatar(String(row.actionid));
    thing.updateMoveSpeed(usualSpeed);
    return thing;
  }

  static createElement(
    handler: number,
    drawnAs: ThingAvatarType,
    avatarId: string,
    key: string,
    x: number,
    y: number,
    type = ThingType.Collection,
  ): ThingInfo {
    const thing = place(new ThingInfo(), handler, x, y, ThingCamp.Neutral, type);
    // Decides whether the thing takes part in loading: `getResList` adds nothing for a thing that
    // is not drawn by Dragonbones.
    thing.atrtp = drawnAs;
    thing.playerID = handler;
    thing.setAvatar(avatarId, key);
    return thing;
  }

  /** A treasure box of the main city. */
  static createBox(
    handler: number,
    drawnAs: ThingAvatarType,
    avatarId: string,
    key: string,
    x: number,
    y: number,
    source: ThingRecord['source'],
  ): ThingInfo {
    const thing = ThingInfo.createElement(handler, drawnAs, avatarId, key, x, y, ThingType.BoxCity);
    thing.source = source;
    return thing;
  }

  static createFallDownItem(handler: number, x: number, y: number, item: ItemConfig): ThingInfo {
    // An item with a `param` is drawn as a moving picture named by it; otherwise its icon is used.
    // The avatar on the next line follows the same choice and the two must stay in step.
    const drawnAs = item.param ? ThingAvatarType.Dynamics : ThingAvatarType.Icon;
    const avatar = item.param || item.icon || '';
    const thing = ThingInfo.createElement(handler, drawnAs, avatar, ActionKey.Steady, x, y, ThingType.Item);
    thing.param = item as unknown as ThingParam;
    return thing;
  }

  /** What an action shows. */
  static createEffect(options: FollowerOptions & { param?: ThingParam; isVitro?: boolean }): ThingInfo {
    // The kind must be `Effect` or `Buff` according to the factory, because `buffId` looks into
    // the source only for a thing of kind `Buff`.
    const thing = follow(new ThingInfo(), options, ThingType.Effect);
    thing.param = options.param;
    thing.isFollowParentVitro = options.isVitro ?? false;
    return thing;
  }

  /** What a buff shows. */
  static createBuff(options: FollowerOptions, effect: ThingBuffEffect): ThingInfo {
    const thing = follow(new ThingInfo(), options, ThingType.Buff);
    // The effect itself is the source, from which `buffId` is read.
    thing.source = effect;
    thing.effectEnterType = effect.enterType;
    return thing;
  }
}

/**
 * Makes the thing its own root. The side goes into `realCamp`, because `camp` is worked out from
 * it and from confusion at each reading.
 */
function place(thing: ThingInfo, handler: number, x: number, y: number, camp: ThingCamp, type: ThingType): ThingInfo {
  thing.setHandler(handler);
  thing.setRootHandler(handler);
  thing.initX = x;
  thing.initY = y;
  thing.realCamp = camp;
  thing.type = type;
  return thing;
}

function dressPlayer(thing: ThingInfo, sex: number, entity: FightEntity): number[] {
  thing.source = entity;
  const row = asPlayer(thing, sex);
  // Passes only the shown parts and no weapon, unlike `wear`.
  thing.avatar.init(entity.shows?.shows);
  // Skills come before plain attacks, in a new array, so the table's own lists are not touched. An
  // unknown sex gives an empty list.
  return [...(row?.skill ?? []), ...(row?.attack ?? [])];
}

function dressGeneral(thing: ThingInfo, kind: number, { shows }: FightEntity): readonly number[] {
  wear(thing, shows);
  // The skin is whatever stands in the fashion slot; without one the general wears his own
  // clothes.
  return asGeneral(thing, kind, shows?.shows?.[RoleShowType.Fashion]);
}

function follow(thing: ThingInfo, options: FollowerOptions, type: ThingType): ThingInfo {
  place(thing, options.handler, 0, 0, options.camp, type);
  // Must come after `place`, which has just made the thing its own root.
  thing.setRootHandler(options.rootHandler);
  thing.setAvatar(options.avatarId, options.key);
  thing.parentHandler = options.parentHandler;
  thing.playerID = options.playerID;
  thing.isFollowParent = options.isFollowParent;
  thing.isAutoDel = options.isAutoDel;
  thing.isSelf = options.isSelf;
  thing.followSkillID = options.skillId ?? -1;
  return thing;
}
