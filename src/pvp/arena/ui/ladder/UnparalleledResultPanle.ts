/*
 * Fills the result screen of a ladder match from the arguments of OnOpen. The numeric result
 * becomes isWin, which picks the title image, the grey side and the reward column. The two sides
 * go to own and enemy, while the optional ResultInfo pair goes to the ranking part. At the end
 * control passes to the inherited begin, together with the callback for closing.
 */
import type { FightType } from '../../../../battle/constants/FightType';
import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { skinned } from '../../../../engine/ui/skin';
import type { ResultInfo } from '../../../../fight/result/BattleDefaultFinishData';
import { ResultBasePanel } from '../../../../fight/result/ResultBasePanel';
import { resultSkin } from '../../../../fight/result/resultSkin';
import { toItems } from '../../../../fight/result/rewards';
import { pvpResultRankComp, showRanking } from '../../../../fight/result/statistics/PVPResultRankComp';
import type { Sproto } from '../../../../net/schema';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { unResultItem } from './UnResultItemPanle';

type Side = Sproto['pk_result_info'];

const won = 1;
const seconds = 5;

const UnparalleledResultSkin = resultSkin(
  'UnparalleledResultSkin',
  'ui_js_shengli',
  unResultItem('own'),
  unResultItem('enemy'),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12 }),
  pvpResultRankComp('pvpRank'),
);

/** The end of a match on the season's ladder. */
export class UnparalleledResultPanle extends skinned(ResultBasePanel, UnparalleledResultSkin) {
  /** `close` hears whether the player has risen to another stage. */
  override OnOpen(
    result = 0,
    owner?: Side,
    target?: Side,
    close?: (isPromoted: boolean) => void,
    kind?: FightType,
    own?: ResultInfo,
    enemy?: ResultInfo,
  ): void {
    // Just 1 is a win; the default 0 and other numbers count as a loss.
    const isWin = result === won;
    this.AddClick(this.clsoeBg, this.CloseSelf);
    this.imgTitle.source = isWin ? 'ui_js_shengli' : 'ui_js_shibai';
    this.own.onUpdate(isWin, owner);
    this.enemy.onUpdate(!isWin, target);
    // The stage of owner picks the row, so stage 7 with result 1 gives winreward of row 7. Without
    // a stage, row 0 is looked up.
    const stage = GG.Config.OverlordPromotionconfig?.[owner?.stage ?? 0];
    this.list.dataProvider = toItems(isWin ? stage?.winreward : stage?.losereward);
    showRanking(this.pvpRank, kind, own, enemy);
    this.offerStatistics(kind);
    // isShowPromote is read when the callback runs, not when the panel opens, so close hears the
    // value of that later moment.
    this.begin(() => close?.(GG.Arena.isShowPromote), seconds, isWin);
  }
}
