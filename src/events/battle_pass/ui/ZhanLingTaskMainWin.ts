import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { PassWindow, passFrame } from './PassWindow';
import { returnToPass, ZhanLingTaskMainPanel } from './ZhanLingTaskMainPanel';

const ZhanLingTaskMainSkin = skin('ZhanLingTaskMainSkin', {}, passFrame());

/** The tasks of the pass. */
export class ZhanLingTaskMainWin extends skinned(PassWindow, ZhanLingTaskMainSkin) {
  static override OPENID = DeblockingType.TYPE_1114;
  static override TAG = TagType.ZhanLing;
  static GET_TAB_DATAS = (mainPanel?: unknown) => [CreateTabViewData(ZhanLingTaskMainPanel, { mainPanel })];

  override OnOpen(page = 0): void {
    super.OnOpen(page);
    this.imgTitle.source = 'ui_zl_bgzi_rw';
  }

  /** 0 is the back button, which exists only on some hosts. */
  OnBackClick(kind: number): number {
    if (kind === 0) returnToPass();
    return kind === 0 ? 1 : 0;
  }
}
