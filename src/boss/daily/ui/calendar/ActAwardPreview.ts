import type { RewardEntry } from '../../../../core/helpers/Util';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const ActAwardPreviewSkin = popupSkin(
  'ActAwardPreviewSkin',
  { title: '活动奖励' },
  label('labText', { width: 520, lineSpacing: 8 }),
  gridList('list', { itemRenderer: ItemBaseNotName, columns: 4, gap: 18 }),
);

/** What an activity is about, and what it brings. */
export class ActAwardPreview extends skinned(PopupView, ActAwardPreviewSkin) {
  override OnOpen(rewards: readonly RewardEntry[] = [], text = ''): void {
    super.OnOpen();
    this.labText.textFlow = TextFlowMaker.generateTextFlow(text);
    this.list.dataProvider = rewards;
  }
}
