import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { readAttributes, sum, times } from '../../shared/growth/attributeSums';
import { chosenFor, needOfSoulStar } from './materials';

/** The soul of a place in the formation, which strengthens the stars that are worn there. */
export interface StarSoul {
  index: number;
  skill: { id: number; level: number };
  talentattr: Attribute[];
  /** What its own stars have added. */
  addattr: Attribute[];
  /** Levels of growth, which helps all stars, and of resonance, which helps red ones. */
  growlv: number;
  resonlv: number;
  starlv: number;
  /** Kinds of stars that its next star uses up. */
  startypes: number[];
}

export const readSoul = (record: Sproto['goldchiestar_data']): StarSoul => ({
  index: record.index ?? 0,
  skill: { id: record.skill?.id ?? 0, level: record.skill?.level ?? 0 },
  talentattr: readAttributes(record.talentattr),
  addattr: readAttributes(record.addattr),
  growlv: record.growlv ?? 0,
  resonlv: record.resonlv ?? 0,
  starlv: record.starlv ?? 0,
  startypes: record.startypes ?? [],
});

export const StarSoulUtil = {
  getTypeConfig: (level: number, skillId: number) => GG.Config.NewStarSoulConfig?.[skillId]?.[level],

  /** Whether the player can pay for the next level of growth. */
  checkGrowUpLv(place: number): boolean {
    const { growlv = 0 } = GG.JiangXingModel.soulMap.get(place) ?? {};
    return Checker.Data(GG.Config.NewStarLvGrowConfig?.[growlv]?.cost, false);
  },

  /** What the chosen stars add; nothing until there are enough of each kind for which the soul asks. */
  calUpStarAttr(place: number): Attribute[] {
    const { startypes = [] } = GG.JiangXingModel.soulMap.get(place) ?? {};
    const gains = startypes.map((kind) => {
      const need = needOfSoulStar(place, kind);
      const isEnough = need.count > 0 && chosenFor(need).length >= need.count;
      return isEnough ? times(GG.JiangXingModel.getBaseCfg(kind, 0)?.attars, need.count) : undefined;
    });
    return gains.every(Boolean) ? sum(...gains) : [];
  },

  /** By how much that raises attributes which the soul has gained already. */
  getUpStarAttr: (place: number, { addattr }: StarSoul): Attribute[] =>
    StarSoulUtil.calUpStarAttr(place).map(({ type, value }) => ({
      type,
      value: addattr.some((known) => known.type === type) ? value : 0,
    })),

  /** Handles of all that the next star will use up. */
  chosenStars: (place: number): number[] =>
    (GG.JiangXingModel.soulMap.get(place)?.startypes ?? []).flatMap((kind) =>
      chosenFor(needOfSoulStar(place, kind)).map(({ handle }) => handle),
    ),
};
