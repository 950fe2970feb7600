import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { DailyFomalhautMainPanel } from './bounties/DailyFomalhautMainPanel';
import { DailyResRetrievePanel } from './retrieval/DailyResRetrievePanel';
import { DailyPeacePanel } from './targets/DailyPeacePanel';
import { DailyTeamPanel } from './targets/DailyTeamPanel';

/** Daily play beside the tasks: bounties, targets, and what was missed yesterday. */
export class DailyMoreWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_48;
  static GET_TAB_DATAS = () => tabsOf(DailyFomalhautMainPanel, DailyPeacePanel, DailyTeamPanel, DailyResRetrievePanel);
}
