import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { ask } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { S2cProtocol } from '../net/ids/s2c';
import { ViewIndexDef } from '../ui/navigation/constants/ViewIndexDef';
import './tables';

/** Errands for generals. */
export class DispatchModel extends BaseSystem {
  /** What the player has of intelligence. */
  curIntellVal = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_herodispatch_init, ({ intelligence = 0 }) => {
      this.curIntellVal = intelligence;
      GG.MessageCenter.dispatch(MessageDef.HERO_DISPATCH_DATAUPDATE);
    });
  }

  /** Before idle income is taken: asks first when intelligence would be lost, and offers to use it. */
  ShowDispatchTips(action: () => void, owner?: unknown): void {
    const { intelligencemax = Infinity, tips = '' } = GG.Config.DispatchBaseConfig ?? {};
    if (this.curIntellVal < intelligencemax) {
      action.call(owner);
      return;
    }
    ask({
      text: StringUtils.FormatS(tips, this.curIntellVal, intelligencemax),
      cancelLabel: '前往巡察',
      onConfirm: () => action.call(owner),
      onCancel: () => GG.ViewManager.Guide(ViewIndexDef.TYPE_80014),
    });
  }
}
