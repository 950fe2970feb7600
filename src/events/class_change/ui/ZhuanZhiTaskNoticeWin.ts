/*
 * Shows a notice with three pictures for the profession whose training is open, and a button that
 * leads to it. Both the window and the button ask the model for that profession, and without one
 * the pictures stay unset and the button does nothing.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ZhuanZhiConst } from '../ZhuanZhiConst';

const ZhuanZhiTaskNoticeSkin = popupSkin(
  'ZhuanZhiTaskNoticeSkin',
  { title: '研修历练', gap: 18 },
  image('imgTitle'),
  image('imgRole', { width: 520, height: 420 }),
  image('imgDesc'),
  row(
    { gap: 36 },
    button('btnClose', { label: '关闭', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('btnGo', { label: '前往', minWidth: 180 }),
  ),
);

/** Calls the player to the training that he has begun. */
export class ZhuanZhiTaskNoticeWin extends skinned(PopupView, ZhuanZhiTaskNoticeSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // The handlers are added before the early return, so the window can be closed even when no
    // training is open.
    this.AddClick(this.btnGo, goToTraining);
    this.AddClick(this.btnClose, this.CloseSelf);
    const profession = GG.ZhuanZhiModel.GetOpenTaskType();
    if (!profession) return;
    this.imgTitle.source = ZhuanZhiConst.GetNoticeTitle(profession);
    this.imgDesc.source = ZhuanZhiConst.GetNoticeDesc(profession);
    this.imgRole.source = ZhuanZhiConst.GetNoticeRole(profession);
  }
}

function goToTraining(): void {
  const profession = GG.ZhuanZhiModel.GetOpenTaskType();
  if (!profession) return;
  const { ViewManager } = GG;
  // The main window is opened first, so that the task window comes after it. A window that is
  // already shown is left as it is, and an open task window therefore keeps its profession.
  if (!ViewManager.isShow('ZhuanZhiMainWin')) ViewManager.openUI('ZhuanZhiMainWin', 'ZhuanZhiMainPanel');
  if (ViewManager.isShow('ZhuanZhiTaskMainWin')) return;
  ViewManager.openUI('ZhuanZhiTaskMainWin', 'ZhuanZhiTaskMainPanel', profession);
}
