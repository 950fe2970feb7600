/*
 * Fills a popup with the present score, the score that is needed, the reward and, while too little
 * has been recharged, the condition for it. It is a base class: a subclass gathers the values and
 * passes them to showReward. Nothing is kept between calls, so each call must bring the whole set.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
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

/**
 * The result carries colour markup, so it has to go through generateTextFlow; set as plain text,
 * the markup itself would be read.
 */
const green = (value: number): string => StringUtils.addColor(value, 0x58bc58);

interface AddedReward {
  score: number;
  needed: number;
  /** What follows the score that is needed. */
  purpose: string;
  /**
   * Undefined where the stage has no reward; the key must still be given, unlike money and
   * condition.
   */
  reward: RewardEntry | undefined;
  /** What must be recharged for it, and how that is told. */
  money?: number | undefined;
  condition?: string | undefined;
}

/** What draws bring beside what was drawn, and what it takes. */
export class AddedRewardView extends skinned(PopupView, GeneralRecruitAddedRewardSkin) {
  protected showReward({ score, needed, purpose, reward, money = 0, condition = '' }: AddedReward): void {
    this.labScore.textFlow = TextFlowMaker.generateTextFlow(`当前积分：${green(score)}`);
    this.labNeeded.textFlow = TextFlowMaker.generateTextFlow(`累计${green(needed)}${purpose}`);
    this.award.data = reward;
    // If 100 must be recharged, a total of 60 shows the line and the condition, and a total of 100
    // hides both. Left out, money is 0, and a total of 0 is not below that, so both stay hidden.
    const mustPay = GG.RechargeModel.getTotalMoney() < money;
    this.labCondition.text = condition;
    UIHelper.SetVisible(this.imgLine, mustPay);
    UIHelper.SetVisible(this.labCondition, mustPay);
  }
}
