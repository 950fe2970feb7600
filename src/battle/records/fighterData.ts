/*
 * Fills a thing's record from a server entity and the config tables. `fillFighter` runs the whole
 * course for a battle: identity, kind, looks and speed, skills, side, and finally the way hits are
 * taken. The other functions are the single steps, which the factories for other maps combine on
 * their own. Order matters, since `giveSkills` reads the avatar and `isSelf`, and the hit state
 * reads what `asMonster` left in `keepState`. Unknown ids do not throw but lead to the usual speed
 * or a substitute avatar.
 */
import type { ConfigTables } from '../../config/tables';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import type { Sproto } from '../../net/schema';
import { FightActionState } from '../constants/actions';
import { AttributeType, ThingCamp, ThingType } from '../constants/things';
import { ThingSkillHandler } from '../skills/ThingSkillHandler';
import { findSkillConfig, type ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { MonsterCF } from './MonsterCF';
import { MonsterDataManager } from './MonsterDataManager';
import { ownSide } from './ownSide';
import type { EntityShows } from './records';
import type { ThingRecord } from './ThingRecord';

export type FightEntity = Sproto['scene_entity_data'];
type EntitySkill = Sproto['entity_skill_info'];

/**
 * Pixels a second; `updateMoveSpeed` turns it into 0.3 a millisecond.
 */
export const usualSpeed = 300;
/** Shown for who has no avatar. */
const unknownAvatar = '20001';
/**
 * The place in this list is the `type` number the server sends: 0 is a player, 2 a monster.
 * Reordering it would change what every fighter is taken for.
 */
const kinds = [
  ThingType.Player,
  ThingType.General,
  ThingType.Monster,
  ThingType.Boss,
  ThingType.Sundries,
  ThingType.Statues,
];

type PlayerRow = ConfigTables['playerBiographyConfig'][number];

/**
 * Uses `||`, so a speed of 0 counts as not given. A row with `ms: 0` and a speed attribute of 360
 * gives 360; with neither, or without a row, it is 300.
 */
const speedOf = (row: PlayerRow | undefined): number =>
  row?.ms || row?.attrs?.find(({ type }) => type === AttributeType.atMoveSpeed)?.value || usualSpeed;

/** The avatar of a general's skin; nothing for an unknown one. */
const findSkinAvatar = (skin: number | undefined): number => (skin && GG.Config.PetSkinConfig[skin]?.pid) || 0;

/** Looks and speed of a player of that sex. */
export function asPlayer(thing: ThingRecord, sex: number): PlayerRow | undefined {
  const row = GG.Config.playerBiographyConfig[sex];
  thing.param = row as ThingRecord['param'];
  thing.avatar.setDefault(true, sex);
  thing.updateMoveSpeed(speedOf(row));
  return row;
}

/** Looks and speed of a general, in a skin or its own clothes. */
export function asGeneral(thing: ThingRecord, id: number, skin: number | undefined): readonly number[] {
  const row = GG.Config.petBiographyConfig[id];
  thing.param = row as ThingRecord['param'];
  // The skin's avatar wins over the general's own. A skin that is not in the table gives 0 and so
  // falls through to `actionid`.
  thing.setAvatar(String(findSkinAvatar(skin) || row?.actionid || ''));
  thing.updateMoveSpeed(row?.ms || usualSpeed);
  return [...(row?.skill ?? []), ...(row?.attack ?? [])];
}

/** Looks, speed and place of a monster. */
export function asMonster(thing: ThingRecord, id: number | undefined): MonsterCF | undefined {
  // An id of 0 is treated like none and is not looked up.
  const monster = id ? MonsterDataManager.ins().GetMonInfo(id) : undefined;
  // Stands before the early return so that an unknown monster can walk too. Unlike for players and
  // generals, an `ms` of 0 is kept here and makes the monster immobile.
  thing.updateMoveSpeed(monster?.ms ?? usualSpeed);
  if (!monster) return undefined;
  thing.param = monster;
  thing.setAvatar(String(monster.actionid));
  // Only noted here; `fillFighter` hands it on to the buffs once the looks are done.
  thing.keepState = monster.state;
  thing.setHinder(monster.hinder);
  return monster;
}

/** The cooldown of some skills of the player comes as the time of its end. */
function lastUseOf({ cd = 0, cdtime = 0 }: EntitySkill, skill: ThingSkillInfo, isSelf: boolean): number {
  const isByEnd = isSelf && (skill.isJointSkill || skill.isBaGuaSkill || skill.isDunshu);
  // An end at 10,000 with a cooldown of 4,000 means a last use at 6,000. Once the end has passed,
  // or without `cdtime`, `cd` is taken as it came.
  return isByEnd && cdtime && cd >= serverClock.milliseconds ? cd - cdtime : cd;
}

/** Gives a thing its skills; of those that no table knows it hears nothing. */
export function giveSkills(thing: ThingRecord, skills: readonly EntitySkill[]): void {
  // Takes the avatar id as it is now, so looks must be settled before. A new handler is made on
  // each call and replaces the former one with all its skills.
  const handler = ThingSkillHandler.create(thing.avatarId);
  for (const entry of skills) {
    const config = findSkillConfig(entry.id ?? 0);
    if (!config) continue;
    const skill = handler.createSkill(entry.id ?? 0, config, 0, true, entry.cdtime);
    skill.cd = lastUseOf(entry, skill, thing.isSelf);
    handler.addSkill(skill, entry.index);
  }
  // Comes after the loop, when all known skills are in the handler.
  handler.updateAttackSpace();
  thing.skill = handler;
}

function dress(thing: ThingRecord, entity: FightEntity): void {
  const { cfgid, heroSkin, monid, shows } = entity;
  if (thing.type === ThingType.Player) {
    asPlayer(thing, shows?.sex ?? 0);
    return;
  }
  // Chosen by whether there is a `cfgid`, not by the thing's kind. So an entity of unknown type
  // with `monid` 1004 still looks like that monster.
  if (cfgid) asGeneral(thing, cfgid, heroSkin);
  else asMonster(thing, monid);
  // An `actionid` of 0 has become the string '0', which is truthy and needs its own check.
  if (thing.avatarId && thing.avatarId !== '0') return;
  Output.print(OutputType.Error, 'Not find cfgid:', cfgid, ' mid:', monid);
  thing.setAvatar(unknownAvatar);
}

/**
 * The battle names of the weapon fields go first. With `??`, a 0 there counts as given and hides
 * the other name.
 */
export function wear(thing: ThingRecord, shows: EntityShows | undefined): void {
  thing.avatar.init(shows?.shows, shows?.godweapontp ?? shows?.godtp, shows?.godweaponlv ?? shows?.godlv);
}

/** Anyone in a battle, as the server describes him. */
export function fillFighter<T extends ThingRecord>(thing: T, entity: FightEntity): T {
  // A missing type becomes -1, which is outside `kinds` and ends as `None`, not as a player.
  const { handler = 0, playerid = 0, type = -1, superarmor = 0 } = entity;
  thing.source = entity;
  thing.setHandler(handler);
  thing.setRootHandler(handler);
  thing.playerID = playerid;
  thing.initX = entity.x ?? 0;
  thing.initY = entity.y ?? 0;
  // Has to be known before `giveSkills`, which reads the cooldowns of the own player's skills
  // differently.
  thing.isSelf = playerid === ownSide.playerId();
  thing.type = kinds[type] ?? ThingType.None;
  if (thing.type === ThingType.None) {
    Output.print(OutputType.Error, 'ThingInfo.create Sproto.scene_entity_data.type unknow error!');
  }
  // Needs the kind set above, and fills `keepState`, which is read below.
  dress(thing, entity);
  wear(thing, entity.shows);
  giveSkills(thing, entity.skills ?? []);
  thing.realCamp = entity.camp ?? ThingCamp.Neutral;
  // A state from the monster's record goes first, even if it is 0, and armour is then not looked
  // at. Otherwise armour above 0 gives `Dam`.
  if (thing.keepState !== undefined) thing.buff.setKeepState(thing.keepState);
  else thing.buff.setDefaultState(superarmor > 0 ? FightActionState.Dam : FightActionState.None);
  return thing;
}
