import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import type { TextRun } from '../../engine/text/run';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { popupSkin } from '../../ui/framework/PopupView';
import { WarnDialog } from '../../ui/tips/WarnDialog';
import type { WarnText } from '../../ui/tips/warnOptions';
import { yesNoButtons } from '../../ui/widgets/small/yesNoButtons';

const RoleTipSkin = popupSkin(
  'RoleTipSkin',
  { title: '提示', width: 560, gap: 36 },
  label('warnLabel', { width: 480, textAlign: 'center', size: 26, lineSpacing: 10 }),
  yesNoButtons,
);

/** The player's choice in another colour. It is escaped, since he may have typed markup. */
export const questionOf = (question: string, choice: string): TextRun[] => [
  { text: question, style: { color: 0xe8dfd5 } },
  { text: choice, style: { color: 0xdbab47 } },
];

type Answer = (() => void) | undefined;

/** Asks for a yes before a card is used up. */
export class RoleTipView extends skinned(WarnDialog, RoleTipSkin) {
  /** Opens on the next timer frame; an open dialog is filled anew. */
  static show(...question: Parameters<RoleTipView['setLabel']>): void {
    TimerManager.ins().doNext(() => {
      const dialog = GG.ViewManager.open('RoleTipView');
      dialog?.setLabel(...question);
    }, RoleTipView);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnY, this.confirm);
    this.AddClick(this.btnN, this.cancel);
  }

  setLabel(
    text: WarnText,
    yes?: Answer,
    yesOwner?: unknown,
    no?: Answer,
    noOwner?: unknown,
    { title = '提示' }: { title?: string } = {},
  ): void {
    this.setCallbacks({ func: yes, thisObj: yesOwner }, { func: no, thisObj: noOwner });
    this.showText(text);
    this.commonDialog.title = title;
  }
}
