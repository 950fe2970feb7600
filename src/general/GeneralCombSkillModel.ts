import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { GeneralModel } from './GeneralModel';
import type { PetCombinationRow } from './tables';

type Slot = Sproto['pet_combine_skill_out'];

/** Skills of generals that fight together. */
export class GeneralCombSkillModel extends BaseSystem {
  /** The slots for battles, by their numbers from 1. */
  protected readonly mOutbountListMap = new Map<number, Slot>();
  /** Those that are awake, by id. */
  protected readonly mActListMap = new Map<number, Sproto['pet_combine_skill']>();

  constructor(protected readonly generals: GeneralModel) {
    super();
    this.regNetMsg(S2cProtocol.sc_pet_init_combine_skill, ({ combineList = [], outbound }) => {
      this.mActListMap.clear();
      for (const skill of combineList) this.mActListMap.set(skill.id ?? 0, skill);
      this._setSlots(outbound);
    });
    this.regNetMsg(S2cProtocol.sc_pet_outbound_combine_skill, ({ outbound }) => this._setSlots(outbound));
  }

  /** Whether the first slot is in use. */
  CheckHasOutbound(): boolean {
    return Boolean(this.mOutbountListMap.get(1)?.id);
  }

  CheckIsAwakeById(skillId: number): boolean {
    return this.mActListMap.has(skillId) || [...this.mOutbountListMap.values()].some(({ id }) => id === skillId);
  }

  /** Whether it still sleeps, and the player once had all its generals. */
  CheckIsCanAwake(skillId: number): boolean {
    const kinds = this.GetCombConfig(skillId)?.Combination;
    if (!kinds || this.CheckIsAwakeById(skillId)) return false;
    return kinds.every((kind) => this.generals.generalHandbookModel.CheckIsActByGeneralId(kind));
  }

  /** A skill to be tried, for players who have its general but no skill of this kind yet. */
  GetTempCombSkillId(): number | undefined {
    const { hejiWujiang, hejiSkill } = GG.Config.petbaseConfig ?? {};
    const isOffered = hejiWujiang && this.generals.generalHandbookModel.CheckIsActByGeneralId(hejiWujiang);
    return isOffered && !this.CheckHasOutbound() ? hejiSkill : undefined;
  }

  /** Whose skill it is, at whatever level. */
  GetCombConfig(skillId: number): PetCombinationRow | undefined {
    const { PetCombinationConfig, PetCombinationUpgradeConfig } = GG.Config;
    return Object.values(PetCombinationConfig ?? {}).find((row) => {
      const first = row?.skill?.[0] ?? 0;
      const levels = first ? PetCombinationUpgradeConfig?.[first] : undefined;
      return first === skillId || levels?.some(({ skills }) => skills?.includes(skillId));
    });
  }

  private _setSlots(slots: readonly Slot[] = []): void {
    this.mOutbountListMap.clear();
    for (const slot of slots) this.mOutbountListMap.set(slot.pos ?? 0, slot);
    GG.MessageCenter.dispatch(MessageDef.GENERAL_COMBSKILL_LIST_UPDATE);
  }
}
