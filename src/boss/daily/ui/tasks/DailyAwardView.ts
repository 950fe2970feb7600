import type { RewardEntry } from '../../../../core/helpers/Util';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const DailyAwardSkin = popupSkin(
  'DailyAwardSkin',
  { title: '奖励预览', width: 560 },
  label('labText', { width: 480, textAlign: 'center', lineSpacing: 6 }),
  gridList('list', { itemRenderer: ItemBaseNotName, columns: 4, gap: 18 }),
);

const gold = '0xedd35b';

/** Shows what there is to be won once a goal is reached, or in the words of whoever opens it. */
export class DailyAwardView extends skinned(PopupView, DailyAwardSkin) {
  override OnOpen(rewards: readonly RewardEntry[] = [], goal = 0, name = '活跃度', text = ''): void {
    super.OnOpen();
    this.labText.textFlow = TextFlowMaker.generateTextFlow(text || `${name}达到|C:${gold}&T:${goal}|的奖励`);
    this.list.dataProvider = rewards;
  }
}
