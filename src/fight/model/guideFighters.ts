/*
 * Translates the table of the first battle into the kind of entities the server would send, each
 * paired with the strength of its hits. ownSide builds the generals and the player, `wave` one
 * group of monsters. Neither keeps state: handlers come from the function passed in, except the
 * player's, and positions end up in pixels.
 */
import { RoleShowType, ThingCamp } from '../../battle/constants/things';
import { MapData } from '../../battle/map/MapData';
import type { FightEntity } from '../../battle/records/fighterData';
import { MonsterType } from '../../battle/records/MonsterCF';
import { MonsterDataManager } from '../../battle/records/MonsterDataManager';
import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import type { PointLike } from '../../engine/display/geometry';

interface Looks {
  ride?: number;
  title?: number;
  halo?: number;
  guard?: number;
}

interface GuideGeneral extends Looks {
  id: number;
  hp: number;
  /** Kind and level of the divine weapon. */
  gp?: number;
  gl?: number;
  lv: number;
  /** What a hit takes. */
  hurt: number;
}

interface GuidePlayer extends Looks {
  hp: number;
  gt?: number;
  gl?: number;
  gcs?: number;
  hurt: number;
}

interface GuideMonster {
  id: number;
  gt?: number;
  gl?: number;
  hurt: number;
}

/** The first battle of a new player. */
export interface GuideFight {
  sid: number;
  heji?: number;
  /** Seconds. */
  time: number;
  generals: readonly GuideGeneral[];
  player?: GuidePlayer;
  /** Cell of the player. */
  birthpos: readonly [column: number, row: number];
  /** Waves: "num1", "num2" and so on. */
  monsters: Readonly<Record<string, readonly GuideMonster[] | undefined>>;
  reward: readonly RewardEntry[];
}

/**
 * Adds the table to the type of the configuration, so GG.Config.GuideFightConfig is typed. It has
 * no effect at run time.
 */
declare module '../../config/tables' {
  interface ConfigTables {
    GuideFightConfig: GuideFight;
  }
}

export interface GuideFighter {
  entity: FightEntity;
  /**
   * Kept beside the entity; GuideFightModel stores it by handler and rolls the damage from it.
   */
  hurt: number;
}

/** Numbers of `type` in the server's records. */
const [player, general, monster, boss] = [0, 1, 2, 3];

/**
 * Joins the lists in the order given, with a missing list counting as empty. [3], undefined and
 * [5] give the skills 3 and 5, both with `cd` 0.
 */
const skillsOf = (...lists: (readonly number[] | undefined)[]) =>
  lists.flatMap((ids) => (ids ?? []).map((id) => ({ id, cd: 0 })));

function showsOf({ ride, title, halo, guard }: Looks, god = 0): number[] {
  // The list is indexed by RoleShowType, so it must reach up to Formation, and slots without a
  // look stay 0.
  const shows: number[] = Array(RoleShowType.Formation + 1).fill(0);
  const slots = { Ride: ride, Title: title, Halo: halo, Guard: guard, God: god };
  // The keys of `slots` must be spelled like the members of RoleShowType, because the name is what
  // finds the index.
  for (const [slot, id] of Object.entries(slots)) shows[RoleShowType[slot as keyof typeof RoleShowType]] = id ?? 0;
  return shows;
}

/** The player's generals where the map begins, and the player. */
export function ownSide(table: GuideFight, birth: PointLike, nextHandler: () => number): GuideFighter[] {
  const { actorID, sex, name, level } = GG.actorModel;
  // All generals start on the same point, which is already in pixels. Their `stat` counts from 1,
  // as FightSides reads 0 as having no place.
  const side: GuideFighter[] = table.generals.map((own, index) => {
    const row = GG.Config.petBiographyConfig[own.id];
    const { hp, gp, gl, lv } = own;
    const shows = { godweapontp: gp, godweaponlv: gl, level: lv, shows: showsOf(own) };
    const entity: FightEntity = {
      handler: nextHandler(),
      playerid: actorID,
      type: general,
      camp: ThingCamp.Blue,
      cfgid: own.id,
      x: birth.x,
      y: birth.y,
      attrs: [hp, hp],
      stat: index + 1,
      shows,
      skills: skillsOf(row?.attack, row?.skill),
    };
    return { entity, hurt: own.hurt };
  });
  // A table without a player yields the generals alone.
  if (!table.player) return side;
  // Without `gcs` the God slot gets -1, whereas generals get 0 there.
  const { hp, gt = 0, gl = 0, gcs = -1, hurt } = table.player;
  const row = GG.Config.playerBiographyConfig[sex];
  // The table names a cell, so column and row are each converted to pixels.
  const [x, y] = table.birthpos.map(MapData.cellToPix) as [number, number];
  const looks = { sex, name, level, godweapontp: gt, godweaponlv: gl, shows: showsOf(table.player, gcs) };
  // The player's handler is his actor id instead of a new one, and he comes after the generals in
  // the list.
  const entity: FightEntity = {
    handler: actorID,
    playerid: actorID,
    type: player,
    camp: ThingCamp.Blue,
    x,
    y,
    attrs: [hp, hp],
    shows: looks,
    skills: skillsOf(row?.skill, row?.attack),
  };
  return [...side, { entity, hurt }];
}

/** Monsters take the places in turn. */
export function wave(
  monsters: readonly GuideMonster[],
  places: readonly PointLike[],
  nextHandler: () => number,
): GuideFighter[] {
  // With two places, the monsters 0, 1 and 2 stand at 0, 1 and 0 again. `places` must not be
  // empty, or the remainder is NaN and the entity gets no position.
  return monsters.map(({ id, gt, gl, hurt }, index) => {
    const kind = MonsterDataManager.ins().GetMonInfo(id);
    // An id without a record gives a monster with 0 life that is not a boss.
    const hp = kind?.hp ?? 0;
    const entity: FightEntity = {
      handler: nextHandler(),
      playerid: 0,
      camp: ThingCamp.Red,
      monid: id,
      type: kind?.type === MonsterType.Boss ? boss : monster,
      attrs: [hp, hp],
      ...places[index % places.length],
      shows: { godweapontp: gt, godweaponlv: gl },
      skills: skillsOf(kind?.skill),
    };
    return { entity, hurt };
  });
}
