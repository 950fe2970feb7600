/*
 * Explains a locked place from the data of its function: extraDesc gives the text of a dialog, and
 * a jumpId adds a button that leads there. Without extraDesc there is no dialog, just the tip.
 */
import { Deblocking } from '../../core/deblocking/Deblocking';
import { ask } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';

/** Tells what opens a place of the formation, and offers the way there. */
export function explainLockedPlace(functionId: number): void {
  const { extraDesc = '', jumpId = 0 } = Deblocking.getItemData(functionId) ?? {};
  if (extraDesc) {
    const question = { text: `|C:0x58db58&T:${extraDesc}|开启该阵位？`, title: '阵位解锁' };
    if (jumpId) ask({ ...question, confirmLabel: '前往', onConfirm: () => leave(jumpId), canRefuse: true });
    else ask({ ...question, style: 'sure', confirmLabel: '确定' });
  }
  GG.UserTips.InfoTip('未激活阵位');
}

/**
 * Runs on confirmation; the formation window is closed after the guide has started, and just if it
 * is showing.
 */
function leave(goTo: number): void {
  GG.ViewManager.Guide(goTo);
  if (GG.ViewManager.isShow('GeneralZhenRongMainWin')) GG.ViewManager.close('GeneralZhenRongMainWin');
}
