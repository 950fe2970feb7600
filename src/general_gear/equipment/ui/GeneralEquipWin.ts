import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { GeneralEquipMainPanel } from './GeneralEquipMainPanel';

const half = 5;

/** Where the equipment on the places of the formation is strengthened. */
export class GeneralEquipWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = (mContext?: unknown) => [CreateTabViewData(GeneralEquipMainPanel, { mContext })];

  /** The place with which the page begins. */
  position = 0;

  /** `index` is the place within its row: the battle line, or the assistants if `assistant` is not -1. */
  override OnOpen(tab = 0, index = 0, _inLine = index, assistant = -1): void {
    this.position = assistant < 0 ? index : index + half;
    super.OnOpen(tab);
  }
}
