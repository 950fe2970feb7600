import { setDialogs } from '../../core/registry/dialogs';
import { UserWarn } from './UserWarn';

/** Lets what lies below the windows talk to the player. */
export function connectDialogs(openRecharge = () => {}): void {
  setDialogs({
    ask({ text, style, title, confirmLabel, cancelLabel, onConfirm, canRefuse, onCancel, mustAnswer, ...unanswered }) {
      const options = {
        ...(title && { title }),
        ...(confirmLabel && { btnName: confirmLabel }),
        ...(cancelLabel && { cancal: cancelLabel }),
        ...unanswered,
      };
      const cancel = (canRefuse || onCancel) && style !== 'sure' ? { func: onCancel } : undefined;
      UserWarn.ins().setWarnLabel(
        text,
        { func: onConfirm },
        cancel,
        style === 'sure' ? 'sure' : 'normal',
        options,
        undefined,
        !mustAnswer,
      );
    },
    buyGoods: (itemId, missing) => UserWarn.ins().setBuyGoodsWarn(itemId, missing),
    openRecharge,
  });
}
