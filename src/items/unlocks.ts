import { ItemConfig as Scores } from '../config/ItemConfig';
import type { ItemConfig } from '../config/records';
import { GG } from '../core/registry/GG';
import { GeneralKind } from '../shared/general/GeneralKind';
import { SkinType } from '../shared/growth/SkinType';
import { skinSystems } from '../shared/growth/skinSystems';

/** What an item can unlock: its field `relationsys`. */
export enum Unlock {
  General = 1,
  DivineEffect = 2,
  Halo = 3,
  Guard = 4,
  Ride = 5,
  GodWeapon = 7,
  Title = 8,
  Fashion = 9,
  GeneralSkin = 10,
  HeadFrame = 11,
  Formation = 12,
  Book = 13,
}

/** The appearance system of what is unlocked, where it belongs to one. */
export const systemOf = (kind: Unlock) => {
  const types: Partial<Record<Unlock, keyof typeof skinSystems>> = {
    [Unlock.Halo]: SkinType.Halo,
    [Unlock.Guard]: SkinType.Guard,
    [Unlock.Ride]: SkinType.Ride,
    [Unlock.GodWeapon]: SkinType.GodWeapon,
    [Unlock.Formation]: SkinType.ZhenFa,
  };
  const type = types[kind];
  return type === undefined ? undefined : skinSystems[type];
};

/** As he comes out of his card: by his stars, and by the skills that he has from the start. */
function powerOfGeneral(id: number, star: number): number {
  const attributes = GG.Config.HandBookStarConfig?.[id]?.[star]?.attristage;
  const skills = GG.Config.HandBookEvolutionConfig?.[GeneralKind.GetQuality(id)]?.[0]?.skillLv ?? [];
  const growth = GG.Config.skillHurtEvolutionConfig?.[id];
  return skills.reduce(
    (power, level, skill) => power + (growth?.[level - 1]?.growpower?.[skill] ?? 0),
    Scores.CalcAttrScoreValue(attributes),
  );
}

/** How much stronger the player becomes when he activates what the item unlocks. */
export function activationPower({ relationsys, relationid: id, star }: ItemConfig): number {
  const { CalcAttrScoreValue: scoreOf } = Scores;
  const { Config: tables } = GG;
  switch (relationsys) {
    case Unlock.General:
      return powerOfGeneral(id, star);
    case Unlock.DivineEffect:
      return scoreOf(tables.DivineEffectiveConfig?.[id]?.attrs);
    case Unlock.Title:
      return scoreOf(tables.TitleConf?.[id]?.attrpower);
    case Unlock.Fashion:
      return scoreOf(tables.FashionSkinConfig?.[id]?.[GG.actorModel.sex]?.attrpower);
    case Unlock.GeneralSkin:
      return scoreOf(tables.PetSkinConfig?.[id]?.attrpower);
    case Unlock.Formation:
      return 0;
    default:
      return scoreOf(systemOf(relationsys)?.skins().rowOf(id)?.attrpower);
  }
}
