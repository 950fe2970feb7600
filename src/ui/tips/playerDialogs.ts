import { LocationProperty } from '../../core/host/LocationProperty';
import { setDialogs } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { UserWarn } from './UserWarn';

/** Lets what lies below the windows talk to the player. */
export function connectDialogs(): void {
  setDialogs({
    ask({ text, style, title, confirmLabel, cancelLabel, onConfirm, canRefuse, onCancel, onDismiss }) {
      const options = {
        ...(title && { title }),
        ...(confirmLabel && { btnName: confirmLabel }),
        ...(cancelLabel && { cancal: cancelLabel }),
        onDismiss,
      };
      const cancel = (canRefuse || onCancel) && style !== 'sure' ? { func: onCancel } : undefined;
      UserWarn.ins().setWarnLabel(text, { func: onConfirm }, cancel, style === 'sure' ? 'sure' : 'normal', options);
    },
    buyGoods: (itemId, missing) => UserWarn.ins().setBuyGoodsWarn(itemId, missing),
    openRecharge,
  });
}

/** The first payment has gifts of its own. */
function openRecharge(): void {
  if (LocationProperty.UnRecharge()) return;
  if (GG.RechargeModel.MaxRechargeNum < 1) GG.ViewManager.open('NewRechargeAwardPanel');
  else GG.ViewManager.openUI('ZhuzaiMainWin', 'RechargeWin');
}
