import { Deblocking } from '../../core/deblocking/Deblocking';
import type { HeardArgs } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import type { MainFuncButton } from './MainFuncButton';
import { RuleIconBase } from './RuleIconBase';

/** Shown from the moment on in which a function opens. */
export class CommonIconRule extends RuleIconBase {
  override updateMessage = [MessageDef.GAME_DEBLOCKING];
  protected isOpen = false;

  constructor(
    button: MainFuncButton,
    readonly openId = 0,
  ) {
    super(button);
  }

  checkShowIcon([opened]: [] | HeardArgs<MessageDef.GAME_DEBLOCKING>): boolean {
    this.isOpen ||= opened ? this.openId in opened : this.openId > 0 && Deblocking.IsDeblocking(this.openId);
    return this.isOpen;
  }
}
