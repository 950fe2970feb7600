/*
 * Popup that sets a general's present state beside his next stage, shows the price and sends the
 * request to advance. `OnOpen` works out everything from the record it is given. A tap only sends
 * the request; the popup stays until `PET_UPONESTAGE` arrives, then gives way to
 * `GeneralAdvancedShowPanel`.
 */
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { skillGainAt } from '../../stagePreview';
import { stageComparison } from './StageComparison';

const GeneralAdvancedUpSkin = popupSkin(
  'GeneralAdvancedUpSkin',
  { title: '武将进阶', width: 560, gap: 16 },
  stageComparison('gains'),
  consumeTwoLabel('cost'),
  button('btnUp', { label: '进阶', width: 240, height: 72 }),
);

/** What the next stage of a general brings, and what it costs. */
export class GeneralAdvanceUpPanel extends skinned(PopupView, GeneralAdvancedUpSkin) {
  override OnOpen(general?: NewGeneralInfo): void {
    super.OnOpen();
    // Opened without a general there is nothing to compare, so it closes before any handler is
    // bound.
    if (!general) {
      this.CloseSelf();
      return;
    }
    const next = general.mSteps + 1;
    const cost = general.GetJinJieCost();
    // Settled at opening, so the message handler below passes on the answer as it stood before the
    // advance. A stage without a skill gain counts as not new.
    const isNewSkill = skillGainAt(general, next)?.isNew ?? false;
    this.follow(() => this.gains.show(GG.GeneralModel.presentOf(general), next));
    this.cost.Set2(cost);
    this.AddClick(this.btnUp, () => {
      if (Checker.Datas(cost, true, true)) GG.GeneralModel.sendUpSteps(general.mPetDbid);
    });
    this.observe(MessageDef.PET_UPONESTAGE, () => {
      this.CloseSelf();
      GG.ViewManager.open('GeneralAdvancedShowPanel', isNewSkill, general.mPetDbid);
    });
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnUp };
  }
}
