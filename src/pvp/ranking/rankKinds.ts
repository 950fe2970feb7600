import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { GeneralKind } from '../../shared/general/GeneralKind';

export type RankEntry = Sproto['rank_data_list'];

/** What the client knows of a ranking beyond its entries. */
interface RankKind {
  /** What it goes by, and what the stages of that are called. */
  measure?: string;
  stage?: string;
  /** Before the player's own value. */
  caption?: string;
  /** The player's own value, where the server tells none. */
  own?(): number;
  /** How far somebody in the list has come; by his level if nothing is said. */
  reached?(entry: RankEntry): string;
}

const stages = ({ lv = 0 }: RankEntry): string => `${lv}阶`;
const none = () => 0;

/** By type, as the server numbers them. */
export const rankKinds: Readonly<Partial<Record<number, RankKind>>> = {
  1: { measure: '总战力', own: () => GG.actorModel.power },
  2: { caption: '等级:' },
  3: { reached: ({ outpet = 0 }) => GeneralKind.GetName(outpet) },
  4: { measure: '武将总战力', own: none },
  5: {
    measure: '坐骑总战力',
    stage: '坐骑阶数',
    caption: '坐骑总战力',
    own: () => GG.RideModel.GetRideSumPower(),
    reached: stages,
  },
  7: { measure: '将星战力', own: () => GG.RankingModel.getPetStar(7) },
  17: { caption: '当前通关关卡数:', reached: ({ chapterlevel = 0 }) => `${chapterlevel}关` },
  21: { caption: '我的宝石总等级:', reached: ({ lv = 0 }) => `${lv}级` },
  25: {
    measure: '守护总战力',
    stage: '守护阶数',
    caption: '守护总战力',
    own: () => GG.GuardModel.GetGuardPower(),
    reached: stages,
  },
  26: {
    measure: '光环总战力',
    stage: '光环阶数',
    caption: '光环总战力',
    own: () => GG.ghModel.getGhPower(),
    reached: stages,
  },
  27: { measure: '神兵总战力', stage: '神兵阶数', caption: '神兵总战力', own: none, reached: stages },
  29: { measure: '已充值' },
  31: { measure: '宝石总战力' },
  32: { measure: '暗器总战力' },
  35: { measure: '法宝总战力', own: () => GG.NewZhenFaModel.GetRideSumPower() },
};

export const captionOf = (type: number): string => rankKinds[type]?.caption ?? '战力:';

export const reachedBy = (entry: RankEntry, type: number): string =>
  rankKinds[type]?.reached?.(entry) ?? `${entry.level ?? 0}级`;

const [tenThousand, hundredMillion] = [10_000, 100_000_000];

/** 123456 is 12.4万: rounded up, since nobody is to look weaker than he is. */
export function rankNumber(value: number): string {
  if (value < 10 * tenThousand) return String(value);
  if (value > hundredMillion) return `${(value / hundredMillion).toFixed(2)}亿`;
  return `${Math.ceil(value / 1000) / 10}万`;
}
