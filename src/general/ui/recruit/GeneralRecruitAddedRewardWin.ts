import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const width = 440;

const GeneralRecruitAddedRewardSkin = popupSkin(
  'GeneralRecruitAddedRewardSkin',
  { title: '额外奖励', width: 520 },
  label('labScore'),
  label('labNeeded', { width, textAlign: 'center' }),
  itemBaseNotName('award'),
  image('imgLine', { source: 'tyzy_fengexian', width, height: 4 }),
  label('labCondition', { look: 'note', width, textAlign: 'center' }),
);

const green = (value: number): string => StringUtils.addColor(value, 0x58bc58);

/** What the next reward for recruiting is, and what it takes. */
export class GeneralRecruitAddedRewardWin extends skinned(PopupView, GeneralRecruitAddedRewardSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { mStageScoreArr, mStageRewardArr, mLuckScore } = GG.TreasureHuntModel;
    const { rewardCondition = 0, rewardConditionDesc = '' } = GG.Config.LuckBaseConfig ?? {};
    const at = Math.max(1, GG.TreasureHuntModel.GetCanDrawStage()) - 1;
    this.labScore.textFlow = TextFlowMaker.generateTextFlow(`当前积分：${green(mLuckScore)}`);
    this.labNeeded.textFlow = TextFlowMaker.generateTextFlow(
      `累计${green(mStageScoreArr[at] ?? 0)}招募积分可获得额外奖励`,
    );
    this.award.data = mStageRewardArr[at];
    const mustPay = GG.RechargeModel.getTotalMoney() < rewardCondition;
    this.labCondition.text = rewardConditionDesc;
    UIHelper.SetVisible(this.imgLine, mustPay);
    UIHelper.SetVisible(this.labCondition, mustPay);
  }
}
