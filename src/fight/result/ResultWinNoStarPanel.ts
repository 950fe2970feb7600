import type { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { gridList, rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { GridLayout } from '../../engine/ui/tiles';
import type { Sproto } from '../../net/schema';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { away } from '../../ui/framework/skinParts';
import { comHeroHeadIcon } from '../../ui/widgets/heads/ComHeroHeadIcon';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import type { ResultInfo, Rewards } from './BattleDefaultFinishData';
import { ResultBattleStatisticsType } from './BattleStatisticsAssist';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { joinRewards, sortRewards } from './rewards';

const mostColumns = 5;
const lastFamousRank = 10;

const GeneralSkin = skin(
  'ResultWinNoStarGeneralListItemSkin',
  { width: 120, height: 190 },
  comHeroHeadIcon('item', { horizontalCenter: 0, top: 0 }),
  image('imgMvp', { source: 'ui_js_mvp', horizontalCenter: 0, top: -16, width: 76, height: 34 }),
  group(
    'rankGrp',
    { left: 0, right: 0, bottom: 0, height: 46 },
    label('labRank', { look: 'note', left: 0, right: 0, textAlign: 'center' }),
  ),
);

/** A general that fought, and what makes it special. */
export class ResultWinNoStarGeneralListItem extends skinned(ItemRenderer<Sproto['general_info']>, GeneralSkin) {
  protected override dataChanged(): void {
    const { id = 0, star, level, rank = 0 } = this.data ?? {};
    this.item.ShowKind(id, star, level);
    this.rankGrp.visible = rank >= 1 && rank <= lastFamousRank;
    this.labRank.text = `全服第${rank}\n${GG.Config.petBiographyConfig[id]?.name ?? ''}`;
    this.imgMvp.visible = hasDealtMost(id);
  }
}

function hasDealtMost(general: number): boolean {
  const statistics = GG.getFightModel()?.GetBattleStatisticsAssist();
  const own = statistics?.GetSelfMap()[ResultBattleStatisticsType.GeneralSkill]?.[general];
  const most = statistics?.GetSelfMaxNum(false) ?? 0;
  return own !== undefined && most > 0 && own.Atk >= most;
}

const ResultWinNoStarSkin = resultSkin(
  'ResultWinNoStarSkin',
  'ui_js_shengli',
  rowList('listGeneral', { itemRenderer: ResultWinNoStarGeneralListItem, gap: 14, ...away }),
  label('Hurt', { look: 'heading' }),
  gridList('list', { itemRenderer: ItemBase, columns: mostColumns, gap: 10 }),
).withStates({ battle: { listGeneral: { visible: true, includeInLayout: true } }, normal: {} });

/** A victory without stars, and the end of battles that nobody wins. */
export class ResultWinNoStarPanel extends skinned(ResultBasePanel, ResultWinNoStarSkin) {
  override OnOpen(
    rewards?: Rewards,
    close?: () => void,
    report?: ResultInfo,
    damage = 0,
    isOver = false,
    kind?: FightType,
  ): void {
    this.closeOnTap();
    const sorted = sortRewards(joinRewards(rewards));
    this.list.layout = new GridLayout({ columns: Math.max(1, Math.min(sorted.length, mostColumns)), gap: 10 });
    this.list.dataProvider = sorted;
    const generals = report?.hero ?? [];
    this.currentState = generals.length ? 'battle' : 'normal';
    this.listGeneral.dataProvider = generals;
    this.Hurt.visible = this.Hurt.includeInLayout = damage !== 0;
    this.Hurt.text = `总伤害：${damage}`;
    this.imgTitle.source = isOver ? 'ui_js_zhandoujieshu' : 'ui_js_shengli';
    this.offerStatistics(kind);
    this.begin(close, 5, true);
  }
}
