/*
 * Ranks players and generals of both sides by damage and shows the best of them in a row of
 * portraits. The result reports say who took part, the statistics of the fight model say how much
 * each one dealt, and rankFighters joins the two. showRanking is the entry for result windows: it
 * decides whether the view appears at all and passes the reports on only then.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import type { FightType } from '../../../battle/constants/FightType';
import { ThingType } from '../../../battle/constants/things';
import { GG } from '../../../core/registry/GG';
import { column, group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import type { ResultInfo } from '../BattleDefaultFinishData';
import {
  BattleStatisticsAssist,
  bothSides,
  ResultBattleStatisticsType,
  type StatisticsMap,
} from '../BattleStatisticsAssist';

const MAX_SHOW_NUM = 5;
const enemyColor = 0xff170c;
/** The frames of generals tell their sides. */
const [ownQuality, enemyQuality] = [1, 5];
const { GeneralSkill, Player } = ResultBattleStatisticsType;

/**
 * Either role or general is set: a role stands for the player, a general for one of the heroes in
 * the report. The renderer picks its state by this.
 */
interface RankedFighter {
  isSelf: boolean;
  atk: number;
  role?: ResultInfo['role'];
  general?: NonNullable<ResultInfo['hero']>[number];
}

/**
 * Turns one report into entries for the ranking. A missing report gives an empty list, and
 * fighters without statistics stay in with 0, so that those who dealt nothing can still fill free
 * places.
 */
function fightersOf(report: ResultInfo | undefined, map: StatisticsMap, isSelf: boolean): RankedFighter[] {
  const role = report?.role;
  // The player's damage is stored under the thing type, not under an id from the report.
  const own = role ? [{ isSelf, role, atk: map[Player]?.[ThingType.Player]?.Atk ?? 0 }] : [];
  const generals = (report?.hero ?? []).map((general) => {
    return { isSelf, general, atk: map[GeneralSkill]?.[general.id ?? 0]?.Atk ?? 0 };
  });
  return [...own, ...generals];
}

/** Those of both sides who have dealt most. */
export function rankFighters(own: ResultInfo | undefined, enemy: ResultInfo | undefined): RankedFighter[] {
  const statistics = GG.getFightModel()?.GetBattleStatisticsAssist();
  const all = [
    ...fightersOf(own, statistics?.GetSelfMap() ?? {}, true),
    ...fightersOf(enemy, statistics?.GetOtherMap() ?? {}, false),
  ];
  // Sorting is stable, so equal amounts keep the order of the list: own side before enemy, and
  // within a side the player before the generals. With seven fighters, of whom two dealt damage,
  // the three places left go to the first three with 0. The array was built just above, so sorting
  // in place touches nothing else.
  return all.sort((a, b) => b.atk - a.atk).slice(0, MAX_SHOW_NUM);
}

/**
 * Portraits by the sex given in the role. The renderer takes a missing sex as 0 and shows no
 * picture for a number that is not listed.
 */
const roleHeads: Record<number, string> = { 0: 'ui_zjm_nanzj', 1: 'ui_zjm_nvzj', [-1]: 'ui_wjfb_jiahao' };

const ItemSkin = skin(
  'PVPResultRankCompItemSkin',
  { width: 120, height: 184 },
  image('imgRank', { horizontalCenter: 0, top: 0, width: 92, height: 34 }),
  group(
    'role',
    { horizontalCenter: 0, top: 38, width: 112, height: 112 },
    image('headIcon', { left: 6, right: 6, top: 6, bottom: 6 }),
    image('headKuang', whole),
  ),
  comHeroHeadIconNotName('item', { horizontalCenter: 0, top: 38 }),
  label('labCamp', { look: 'body', horizontalCenter: 0, bottom: 0 }),
).withStates({ role: { item: { visible: false } }, general: { role: { visible: false } } });

export class PVPResultRankCompItem extends skinned(ItemRenderer<RankedFighter>, ItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { isSelf, role, general } = this.data;
    // Picture names count from 1 and the index from 0, so the third place has index 2 and gets
    // ui_js_shuchu03.
    this.imgRank.source = `ui_js_shuchu0${this.itemIndex + 1}`;
    this.labCamp.text = isSelf ? '我方' : '敌方';
    this.labCamp.textColor = isSelf ? Color.l_green_2 : enemyColor;
    // The two states hide each other's portrait: role hides the hero icon, general hides the group
    // with head and frame. The state is set for each new entry, as a renderer may have shown the
    // other sort before.
    this.currentState = role ? 'role' : 'general';
    if (role) {
      this.headIcon.source = roleHeads[role.sex ?? 0] ?? '';
      this.headKuang.source = isSelf ? 'ui_js_touxiangkuang02' : 'ui_js_touxiangkuang01';
      return;
    }
    this.item.ShowKind(general?.id ?? 0);
    // The quality here comes from the side alone, whatever quality the general has.
    this.item.imgBottom.source = ResDataPath.GetItemQualityName(isSelf ? ownQuality : enemyQuality);
  }
}

const RankSkin = skin(
  'PVPResultRankCompSkin',
  { width: 660 },
  column(
    'listGp',
    { horizontalCenter: 0, gap: 10, align: 'center', visible: false },
    label({ text: '本场输出', look: 'heading' }),
    rowList('list', { itemRenderer: PVPResultRankCompItem, gap: 8 }),
  ),
);

/** The five of both sides who have dealt most. */
export class PVPResultRankComp extends skinned(BaseView, RankSkin) {
  UpdateBattleData(own: ResultInfo | undefined, enemy: ResultInfo | undefined): void {
    // The column starts hidden in the skin, so the heading does not stand above an empty list
    // before any report has come.
    this.listGp.visible = Boolean(own || enemy);
    this.list.dataProvider = rankFighters(own, enemy);
  }
}

export const pvpResultRankComp = part(PVPResultRankComp);

/** Only battles that show both sides have a ranking. */
export function showRanking(
  view: PVPResultRankComp,
  kind: FightType | undefined,
  own: ResultInfo | undefined,
  enemy: ResultInfo | undefined,
): void {
  const isShown = BattleStatisticsAssist.IsShowTypeByFBType(kind) === bothSides && Boolean(own || enemy);
  // Leaving the layout as well closes the gap that an invisible view would otherwise keep among
  // its neighbours.
  view.visible = view.includeInLayout = isShown;
  if (isShown) view.UpdateBattleData(own, enemy);
}
