import { BaseSystem } from '../core/registry/BaseSystem';
import { GeneralCombSkillModel } from './GeneralCombSkillModel';
import { GeneralCompoundModel } from './GeneralCompoundModel';
import { GeneralExtraInfo } from './GeneralExtraInfo';
import { GeneralHandbookModel } from './GeneralHandbookModel';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** The player's generals. */
export class GeneralModel extends BaseSystem {
  readonly generalHandbookModel = new GeneralHandbookModel(this);
  readonly generalExtraInfo = new GeneralExtraInfo(this);
  readonly mGeneralCombSkillModel = new GeneralCombSkillModel(this);
  readonly mCompoundModel = new GeneralCompoundModel(this);
  /** Instance ids by place in the formation, 0 for an empty one. */
  mBattleList: readonly number[] = [];
  mSZAssistBattleList: readonly number[] = [];
  /** By instance id. */
  protected readonly owned = new Map<number, NewGeneralInfo>();
  /** Database ids of the generals in the battle line, by the id of their kind. */
  protected readonly outbound = new Map<number, number>();

  /** 0 for a general that is not in the battle line. */
  GetDbidFromOutbound(configId: number): number {
    return this.outbound.get(configId) ?? 0;
  }

  GetActPetInfo(instanceId: number): NewGeneralInfo | undefined {
    return this.owned.get(instanceId);
  }

  /** Whether anybody stands in the formation. */
  CheckHaveBattle(): boolean {
    return [...this.mBattleList, ...this.mSZAssistBattleList].some(Boolean);
  }

  /** The first general in the formation, else the first that the player owns. */
  GetHasGeneralInfo(): NewGeneralInfo | undefined {
    const all = [...this.owned.values()].sort((a, b) => a.mPetDbid - b.mPetDbid);
    const placed = new Set([...this.mBattleList, ...this.mSZAssistBattleList]);
    return all.find(({ mPetDbid }) => placed.has(mPetDbid)) ?? all[0];
  }
}
