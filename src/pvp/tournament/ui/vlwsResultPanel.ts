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

/** A victory in the tournament. */
export class vlwsResultPanel extends skinned(ResultBasePanel, vlwsResultSkin) {
  override OnOpen(
    _rewards?: Rewards,
    close?: () => void,
    kind?: FightType,
    own?: ResultInfo,
    enemy?: ResultInfo,
  ): void {
    this.AddClick(this.clsoeBg, this.CloseSelf);
    this.Des.text = GG.vlwsModel.GuessType ? '成功晋级' : `积分+${GG.Config.XianDuMatchBaseConfig.winpoints}`;
    showRanking(this.pvpRank, kind, own, enemy);
    this.offerStatistics(kind);
    this.begin(close, 5, true);
  }
}
