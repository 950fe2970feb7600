import { GG } from '../../core/registry/GG';
import { DailyConst } from './DailyConst';

/** Something can be made up for, and the player has not looked at it yet. */
const hasNewOffer = (): boolean =>
  !GG.DailyModel.mViewGoldRes && GG.DailyModel.GetRetrieveResListByType(DailyConst.TASK_RETRIEVE_COST_GOD).length > 0;

/** Whether something waits on the pages of `DailyMoreWin`, in the order of its tabs. */
export const waitingPages = (): boolean[] => [
  GG.DailyModel.HasFomalhautReward(),
  GG.DailyModel.HasPeaceReward(),
  GG.DailyModel.HasTeamReward(),
  hasNewOffer(),
];
