import { CommonUtils } from '../core/helpers/CommonUtils';
import type { RewardEntry } from '../core/helpers/Util';
import { GG } from '../core/registry/GG';
import { GeneralKind } from '../shared/general/GeneralKind';
import type { CampLuckRow } from '../shop/tables';

/** What recruiting can bring, by how good it is. */
export interface PreviewGroup {
  title: string;
  /** How likely something of the group is. */
  percent?: number;
  entries: readonly RewardEntry[];
}

const fragments = 2;
/** Key of the chance for fragments. */
const fragmentChance = 100;
const leastStar = 3;
const usualRecruits = 4;
const qualityTitles: Readonly<Record<number, string>> = { 2: '武将碎片', 3: '猛将', 4: '飞将', 5: '无双' };

/** For a camp, the most stars first. */
export function previewByStar(camp: number): PreviewGroup[] {
  const starOf = ({ item, type2 }: CampLuckRow) => (type2 === fragments ? leastStar : (GG.GetItem(item)?.star ?? 0));
  return groupsOf(camp, [5, 4, leastStar], starOf).map(({ group: star, entries }) => {
    const isOfFragments = star === leastStar;
    const title = isOfFragments ? '武将碎片' : `${CommonUtils.Int2String(star)}星武将`;
    return {
      title,
      percent: chanceOf(GG.GetItem(entries.at(-1)!.id)?.subType ?? 0, isOfFragments ? fragmentChance : star),
      entries,
    };
  });
}

/** The same by the quality of the generals. */
export function previewByQuality(key: number): PreviewGroup[] {
  const qualityOf = ({ item, type2 = fragments }: CampLuckRow) =>
    Math.min(5, GeneralKind.GetQuality(GG.GetItem(item)?.relationid ?? 0) || type2);
  return groupsOf(key, [5, 4, 3, 2], qualityOf).map(({ group, entries }) => ({
    title: qualityTitles[group]!,
    entries,
  }));
}

/** Leaves out groups of which there is nothing. */
function groupsOf(key: number, groups: readonly number[], groupOf: (row: CampLuckRow) => number) {
  const rows = GG.Config.LuckRewardshowConfig?.[key] ?? [];
  const entriesOf = (group: number) =>
    rows.filter((row) => groupOf(row) === group).map(({ item: id, count = 1 }) => ({ type: 1, id, count }));
  return groups.map((group) => ({ group, entries: entriesOf(group) })).filter(({ entries }) => entries.length);
}

function chanceOf(camp: number, group: number): number {
  const hunts = GG.TreasureHuntModel;
  const stage = hunts.GetStageType(hunts.GetLotteryType(camp)) || usualRecruits;
  return GG.Config.LuckStageConfig?.[stage]?.probability?.[group] ?? 0;
}
