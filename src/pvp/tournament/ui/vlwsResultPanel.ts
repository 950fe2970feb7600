import type { FightType } from '../../../battle/constants/FightType';
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { ResultInfo, Rewards } from '../../../fight/result/BattleDefaultFinishData';
import { ResultBasePanel } from '../../../fight/result/ResultBasePanel';
import { resultSkin } from '../../../fight/result/resultSkin';
import { pvpResultRankComp, showRanking } from '../../../fight/result/statistics/PVPResultRankComp';

const vlwsResultSkin = resultSkin(
  'vlwsResultSkin',
  'ui_js_shengli',
  label('Des', { look: 'title', wordWrap: false }),
  pvpResultRankComp('pvpRank'),
);

/** The end of a match of the tournament. Whoever sees it has only watched, so it names the winner. */
export class vlwsResultPanel extends skinned(ResultBasePanel, vlwsResultSkin) {
  override OnOpen(
    _rewards?: Rewards,
    close?: () => void,
    kind?: FightType,
    own?: ResultInfo,
    enemy?: ResultInfo,
    hasOwnerWon = true,
  ): void {
    this.AddClick(this.clsoeBg, this.CloseSelf);
    const { GuessOwner, GuessEnemy, GuessType } = GG.vlwsModel;
    const winner = (hasOwnerWon ? GuessOwner : GuessEnemy)?.name ?? '';
    const prize = GuessType ? '成功晋级' : `积分+${GG.Config.XianDuMatchBaseConfig.winpoints}`;
    this.Des.text = `${winner} ${prize}`;
    showRanking(this.pvpRank, kind, own, enemy);
    this.offerStatistics(kind);
    this.begin(close, 5, true);
  }
}
