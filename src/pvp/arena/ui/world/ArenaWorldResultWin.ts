import type { FightType } from '../../../../battle/constants/FightType';
import type { RewardEntry } from '../../../../core/helpers/Util';
import { rowList } from '../../../../engine/ui/List';
import { skinned } from '../../../../engine/ui/skin';
import type { ResultInfo } from '../../../../fight/result/BattleDefaultFinishData';
import { ResultBasePanel } from '../../../../fight/result/ResultBasePanel';
import { resultSkin } from '../../../../fight/result/resultSkin';
import { toItems } from '../../../../fight/result/rewards';
import { pvpResultRankComp, showRanking } from '../../../../fight/result/statistics/PVPResultRankComp';
import type { Sproto } from '../../../../net/schema';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { arenaWorldResultItem } from './ArenaWorldResultItem';

type Side = Sproto['kfarena_match_info'];

const won = 1;
const seconds = 5;

const ArenaWorldResultSkin = resultSkin(
  'ArenaWorldResultSkin',
  'ui_js_shengli',
  arenaWorldResultItem('own'),
  arenaWorldResultItem('enemy'),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12 }),
  pvpResultRankComp('pvpRank'),
);

/** The end of a match in the arena of all servers. */
export class ArenaWorldResultWin extends skinned(ResultBasePanel, ArenaWorldResultSkin) {
  override OnOpen(
    result = 0,
    owner?: Side,
    target?: Side,
    rewards: readonly RewardEntry[] = [],
    close?: () => void,
    change = 0,
    kind?: FightType,
    own?: ResultInfo,
    enemy?: ResultInfo,
    now = 0,
  ): void {
    const isWin = result === won;
    this.AddClick(this.clsoeBg, this.CloseSelf);
    this.imgTitle.source = isWin ? 'ui_js_shengli' : 'ui_js_shibai';
    this.own.onUpdate(isWin, owner, { now, change });
    this.enemy.onUpdate(!isWin, target);
    this.list.dataProvider = toItems(rewards);
    showRanking(this.pvpRank, kind, own, enemy);
    this.offerStatistics(kind);
    this.begin(close, seconds, isWin);
  }
}
