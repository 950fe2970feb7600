import { Checker } from '../core/checks/Checker';
import type { NewGeneralInfo } from './NewGeneralInfo';
import { IsUpStar } from './starUp';

/**
 * The badge that tells how a general in the formation could grow right now; empty when he cannot. Whoever asks for many
 * finds those who may be used up only once.
 */
export function upgradeBadge(general: NewGeneralInfo, spare?: readonly NewGeneralInfo[]): string {
  if (!general.HasBattleOrAssistBattle()) return '';
  if (IsUpStar(general, spare)) return 'ui_wj_bq3_sx';
  if (general.CanUpJinJie()) return Checker.Datas(general.GetJinJieCost(), false) ? 'ui_wj_bq3_jj' : '';
  return general.CanUpLevel() && Checker.Datas(general.GetUpLevelCost(), false) ? 'ui_wj_bq3_sj' : '';
}
