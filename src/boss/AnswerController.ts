import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { PlayFunTipAtictyType } from '../hud/field/constants/PlayFunTipAtictyType';
import { S2cProtocol } from '../net/ids/s2c';

/** The course of the quiz. */
export class AnswerController extends BaseSystem {
  /** How many times the player took part today. */
  joinTime = 0;
  /** Which quiz runs; 0 for none. */
  protected type = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_answer_info, ({ type, dayNum }) => {
      this.type = type ?? 0;
      this.joinTime = dayNum || this.joinTime;
      GG.MessageCenter.dispatch(MessageDef.ANSWER_CHANGE, PlayFunTipAtictyType.ANSWER);
    });
    this.regNetMsg(S2cProtocol.sc_answer_reward, () => {
      this.type = 0;
      GG.MessageCenter.dispatch(MessageDef.ANSWER_CHANGE, PlayFunTipAtictyType.ANSWER);
    });
  }

  bOpenAnswer(): boolean {
    return this.type !== 0;
  }
}
