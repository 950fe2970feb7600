import { Checker } from '../core/checks/Checker';
import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { GeneralModel } from './GeneralModel';

/** The handbook of generals. */
export class GeneralHandbookModel extends BaseSystem {
  /** By kind of general that the player ever had: whether he took what the first one brought. */
  protected readonly mGetRewardGeneralList = new Map<number, boolean>();
  /** By kind of general. */
  readonly mGeneralMagicCrystalMap = new Map<number, { isAct: boolean }>();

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

  /** Whether a magic crystal can be paid for, or what the first general of a kind brought was not taken. */
  IsShowRpGeneralHandbook(): boolean {
    return Object.entries(GG.Config.petBiographyConfig ?? {}).some(([id, row]) => {
      if (!row?.show) return false;
      const hasReward = row.reward !== undefined && this.mGetRewardGeneralList.get(Number(id)) === false;
      return hasReward || this.IsShowMagicCrystalActRp(Number(id));
    });
  }

  IsShowMagicCrystalActRp(configId: number): boolean {
    const { quality = 0 } = GG.Config.petBiographyConfig[configId] ?? {};
    const isActive = this.mGeneralMagicCrystalMap.get(configId)?.isAct;
    return !isActive && Checker.Datas(GG.Config.PetCrystalConfig?.[quality]?.cost, false);
  }

  /** Whether the divine weapon of a general whom the player ever had can grow. */
  IsRedMagicWeaponBy(): boolean {
    const { openId } = GG.Config.generalWeaponBaseConfig ?? {};
    if (openId === undefined || !Deblocking.Check(openId, true)) return false;
    return [...this.mGetRewardGeneralList.keys()].some((id) => GG.MagicWeaponModel.IsRed(id));
  }
}
