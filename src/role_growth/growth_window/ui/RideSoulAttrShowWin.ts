/*
 * Shows two descriptions from the stage table it is given: that of the present stage, and that of
 * the stage where the soul changes next.
 */
import type { Table } from '../../../config/tables';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { soulStageAfter } from '../../../shared/growth/growthRules';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { panel } from '../../../ui/widgets/small/panel';
import type { StageRow } from '../../tables';

const text = { x: 24, width: 508, y: 54, lineSpacing: 6 } as const;
const RideSoulAttrShowSkin = popupSkin(
  'RideSoulAttrShowSkin',
  { gap: 16 },
  panel({ width: 556, height: 120 }, label({ text: '当前效果', look: 'heading', x: 24, y: 14 }), label('labNow', text)),
  panel(
    { width: 556, height: 120 },
    label({ text: '下级效果', look: 'heading', x: 24, y: 14 }),
    label('labCondition', { look: 'note', right: 24, y: 18, wordWrap: false }),
    label('labNext', text),
  ),
);

/** What the soul of a growth system does now, and in the stage in which it changes next. */
export class RideSoulAttrShowWin extends skinned(PopupView, RideSoulAttrShowSkin) {
  override OnOpen(stages: Table<StageRow> = {}, stage = 0, name = ''): void {
    this.commonDialog.title = `${name}之魂`;
    super.OnOpen();
    const now = stages[stage];
    // From stage 2 or 3 this is the row of stage 4. Beyond the end of the table there is no row,
    // which leaves the condition empty and brings up the text for the highest level.
    const next = stages[soulStageAfter(stage)];
    // An empty description gets the substitute text too, not just a missing row, as at stage 0
    // with the default table.
    this.labNow.textFlow = TextFlowMaker.generateTextFlow(now?.additionDesc || '无');
    this.labCondition.text = next ? `(${name}${next.level}阶激活)` : '';
    this.labNext.textFlow = TextFlowMaker.generateTextFlow(next?.additionDesc || '已是最高等级');
  }
}
