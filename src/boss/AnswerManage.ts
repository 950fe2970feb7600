import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

/** The questions of the quiz and the results. */
export class AnswerManage extends BaseSystem {
  /** Whether the quiz runs without the player. */
  CheckAnswerRedPoint(): boolean {
    return GG.AnswerController.bOpenAnswer() && GG.AnswerController.joinTime <= 0;
  }
}
