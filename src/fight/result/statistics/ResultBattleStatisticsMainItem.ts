/*
 * Draws one section of the battle statistics: a title, the sums of damage and healing, and a row
 * for each entry. The section adds up its entries first and gives the sums to its rows, which turn
 * them into percentages and bar widths. Shares are thus relative to the section, not to everything
 * the side did. The best value comes from outside and marks the row of the most valuable general.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { column, group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import { type BattleStatisticsInfo, ResultBattleStatisticsType } from '../BattleStatisticsAssist';

const { GeneralSkill, DunShuSkill, CombSKill } = ResultBattleStatisticsType;

export interface StatisticsSection {
  kind: ResultBattleStatisticsType;
  entries: BattleStatisticsInfo[];
  /** What the best general of the side has reached. */
  best: number;
}

/**
 * What a row needs besides its own info: attack and heal are the sums of the whole section,
 * against which its shares are reckoned.
 */
interface StatisticsRow {
  kind: ResultBattleStatisticsType;
  info: BattleStatisticsInfo;
  attack: number;
  heal: number;
  best: number;
}

const isGeneral = (kind: ResultBattleStatisticsType): boolean => kind === GeneralSkill;
/**
 * Generals keep their amounts in Atk and Heal, books and joint skills in CombAtk and CombHeal.
 * Sums and rows both read through these two functions; if they read different fields, the shares
 * would no longer fit the sums.
 */
const attackOf = (info: BattleStatisticsInfo, kind: ResultBattleStatisticsType): number =>
  isGeneral(kind) ? info.Atk : info.CombAtk;
const healOf = (info: BattleStatisticsInfo, kind: ResultBattleStatisticsType): number =>
  isGeneral(kind) ? info.Heal : info.CombHeal;

/** In whole percent. */
const shareOf = (value: number, total: number): number => (total ? Math.floor((100 * value) / total) : 0);

/**
 * Width of a bar at 100 percent, in the units of the skin.
 */
const FULL = 300;
const bar = { left: 200, height: 16 } as const;

const RowSkin = skin(
  'ResultBattleStatisticsItemSkin',
  { width: 600, height: 96 },
  image({ source: 'ui_row_bg', ...whole }),
  comHeroHeadIconNotName('itemIcon', { left: 10, verticalCenter: 0, scaleX: 0.72, scaleY: 0.72 }),
  group(
    'skillGp',
    { left: 12, verticalCenter: 0, width: 76, height: 76 },
    image('skillIcon', { width: 76, height: 76 }),
  ),
  image('imgMvp', { source: 'ui_js_mvp', left: 96, verticalCenter: 0, width: 76, height: 34, visible: false }),
  label({ text: '伤', look: 'note', left: 174, top: 20 }),
  image('imgAtk', { ...bar, source: 'ui_jdtiao_hong', top: 22 }),
  label('labAtk', { look: 'number', right: 14, top: 18 }),
  label({ text: '疗', look: 'note', left: 174, top: 52 }),
  image('imgHeal', { ...bar, source: 'ui_jdtiao_lv', top: 54 }),
  label('labHeal', { look: 'number', right: 14, top: 50 }),
);

/** The part that one general or one skill had in what its side did. */
export class ResultBattleStatisticsItem extends skinned(ItemRenderer<StatisticsRow>, RowSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { kind, info, attack, heal, best } = this.data;
    // Both icons lie in the same place, so exactly one is shown. Both flags are set each time,
    // because the renderer may have shown an entry of another kind before.
    this.itemIcon.visible = isGeneral(kind);
    this.skillGp.visible = !isGeneral(kind);
    if (isGeneral(kind)) this.itemIcon.ShowKind(info.Id);
    else this.skillIcon.source = SkillsConfig.GetSkillIcon(info.Id);
    // Shares are rounded down, so they may add up to less than 100: three equal entries show 33%
    // each. If the section has no healing at all, the total is 0 and the share is 0 instead of a
    // division by zero.
    const shares = [shareOf(attackOf(info, kind), attack), shareOf(healOf(info, kind), heal)] as const;
    // The share is held between 1 and 100, so a bar is 3 to 300 wide. An entry with 300 of 400 has
    // 75 percent and a width of 225; one with nothing still shows a stub of 3, while its label
    // says 0%.
    this.imgAtk.width = (FULL * Math.min(100, Math.max(1, shares[0]))) / 100;
    this.imgHeal.width = (FULL * Math.min(100, Math.max(1, shares[1]))) / 100;
    this.labAtk.text = `${Math.min(100, shares[0])}%`;
    this.labHeal.text = `${Math.min(100, shares[1])}%`;
    // A best of 0 means that no general achieved anything; without the first test, rows with 0
    // would all be marked. Generals who tie for the best are all marked.
    this.imgMvp.visible = best > 0 && info.GetMvpNum() >= best;
  }
}

/**
 * Kinds without a title here get an empty source from the section.
 */
const titles: Partial<Record<ResultBattleStatisticsType, string>> = {
  [GeneralSkill]: 'ui_zdjs_zi_wj',
  [DunShuSkill]: 'ui_zdjs_zi_ds',
  [CombSKill]: 'ui_zdjs_zi_zhj',
};

const SectionSkin = skin(
  'ResultBattleStatisticsMainItemSkin',
  { width: 600 },
  column(
    { gap: 8, left: 0, right: 0 },
    group(
      { width: 600, height: 52 },
      image('imgTitle', { left: 0, verticalCenter: 0 }),
      label('actLabel', { look: 'body', right: 190, verticalCenter: 0 }),
      label('healLabel', { look: 'body', right: 10, verticalCenter: 0 }),
    ),
    list('list', { itemRenderer: ResultBattleStatisticsItem, gap: 6 }),
  ),
);

/** All generals, all books or all joint skills of a side, and their sums. */
export class ResultBattleStatisticsMainItem extends skinned(ItemRenderer<StatisticsSection>, SectionSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { kind, entries, best } = this.data;
    // With no entries the sums start and stay at 0, so an empty section still shows its title and
    // two zeros.
    const attack = entries.reduce((sum, info) => sum + attackOf(info, kind), 0);
    const heal = entries.reduce((sum, info) => sum + healOf(info, kind), 0);
    this.imgTitle.source = titles[kind] ?? '';
    this.actLabel.text = `总伤害 ${CommonUtils.overLength(attack)}`;
    this.healLabel.text = `总治疗 ${CommonUtils.overLength(heal)}`;
    const rows = entries.map((info): StatisticsRow => ({ kind, info, attack, heal, best }));
    this.list.dataProvider = rows;
  }
}
