import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { GeneralModel } from './GeneralModel';

/** The handbook of generals. */
export class GeneralHandbookModel extends BaseSystem {
  /** By kind of general that the player ever had: whether he took what the first one brought. */
  protected readonly mGetRewardGeneralList = new Map<number, boolean>();

  constructor(protected readonly generals: GeneralModel) {
    super();
    this.regNetMsg(S2cProtocol.sc_pet_active_rewards, ({ rewards = [] }) => {
      for (const { id = 0, reward = false } of rewards) this.mGetRewardGeneralList.set(id, reward);
      GG.MessageCenter.dispatch(MessageDef.GENERAL_GET_FIRST_ACT_REWARD);
    });
  }

  /** Whether the player ever had such a general. */
  CheckIsActByGeneralId(configId: number): boolean {
    return this.mGetRewardGeneralList.has(configId);
  }
}
