/*
 * Shows one configured help text in a titled popup whose body scrolls and is at most 700 high.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

const lmzbRulePanelSkin = popupSkin(
  'lmzbRulePanelSkin',
  { title: '联盟争霸规则' },
  scroller({ width: 540, maxHeight: 700 }, group({}, label('lbText', { width: 540, lineSpacing: 10 }))),
);

/** The rules of the castle battle. */
export class lmzbRulePanel extends skinned(PopupView, lmzbRulePanelSkin) {
  /**
   * The skin leaves `lbText` empty. The text is read from the table at each opening and made into
   * a text flow, after the base class has done its own part.
   */
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(GG.Config.GuildCastleBaseConfig.helptips1);
  }
}
