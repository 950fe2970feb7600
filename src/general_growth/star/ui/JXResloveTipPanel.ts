/*
 * Asks the player to confirm a step that costs him stars or talents, and runs the callback it was
 * given if he agrees. The kind picks the question and also the flag that silences it later. The
 * panel only sets these flags; whoever opens it has to look at them first, as the strengthening
 * panel does with upStarTip.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { checkBox } from '../../../engine/ui/CheckBox';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * Markup that TextFlowMaker turns into coloured text.
 */
const inGreen = (text: string) => `|C:0x58bc58&T:${text}|`;

/** By what is about to be done: to decompose stars, to use them up for another one, to change a soul's talents. */
const questions = [
  `分解将销毁选中的将星，已强化的将星将全额返还${inGreen('升级材料')}和${inGreen('折算升星材料')}是否进行分解操作？`,
  `升星将消耗同类型配置的将星，已强化的将星将会全额返还${inGreen('升级材料')}和${inGreen('升星材料')},是否进行升星操作？`,
  '重置天赋将随机获得天赋属性和技能，天赋技能等级将保留，是否重置？',
];

const JxResloveTipSKin = popupSkin(
  'JxResloveTipSKin',
  { title: '提 示' },
  label('labText', { width: 540, textAlign: 'center', lineSpacing: 8 }),
  row('gpReturn', { gap: 10, align: 'center' }, label({ text: '可获得', look: 'note' }), priceIcon('price')),
  checkBox('check', { label: '不再提示' }),
  yesNoButtons,
);

/** Asks before stars are lost or talents change, until the player does not want to be asked any more. */
export class JXResloveTipPanel extends skinned(PopupView, JxResloveTipSKin) {
  /**
   * Only the first of the returns is shown; with none, the whole row is hidden.
   */
  override OnOpen(confirm: () => void = () => {}, returns?: readonly RewardEntry[], kind = 0): void {
    super.OnOpen();
    // Clears a tick left from an earlier question, which may have been of another kind.
    this.check.selected = false;
    this.labText.textFlow = TextFlowMaker.generateTextFlow(questions[kind] ?? '');
    const first = returns?.[0];
    UIHelper.SetVisible(this.gpReturn, first !== undefined);
    if (first) {
      this.price.type = first.id;
      this.price.price = first.count;
    }
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      // The tick counts only together with a yes; closing with no leaves the question on.
      if (this.check.selected) askNoMore(kind);
      confirm();
      this.CloseSelf();
    });
  }
}

/**
 * True means that the question is no longer asked. Any kind besides 0 and 1 counts as the change
 * of talents.
 */
function askNoMore(kind: number): void {
  if (kind === 0) GG.JiangXingDropModel.resloveTip = true;
  else if (kind === 1) GG.JiangXingModel.upStarTip = true;
  else GG.JiangXingModel.resetTip = true;
}
