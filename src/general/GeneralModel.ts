import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { GeneralModelType } from './constants/GeneralModelType';
import { GeneralCombSkillModel } from './GeneralCombSkillModel';
import { GeneralCompoundModel } from './GeneralCompoundModel';
import { GeneralExtraInfo } from './GeneralExtraInfo';
import { GeneralHandbookModel } from './GeneralHandbookModel';
import { lineupBonus } from './lineupBonus';
import { NewGeneralInfo } from './NewGeneralInfo';
import { openPlaces } from './openPlaces';

/** What answers for each part. */
interface GeneralParts {
  [GeneralModelType.BASE]: GeneralModel;
  [GeneralModelType.HANDBOOK]: GeneralHandbookModel;
  [GeneralModelType.CombSkill]: GeneralCombSkillModel;
  [GeneralModelType.Compound]: GeneralCompoundModel;
}

/** The player's generals. */
export class GeneralModel extends BaseSystem {
  readonly generalHandbookModel = new GeneralHandbookModel(this);
  readonly generalExtraInfo = new GeneralExtraInfo(this);
  readonly mGeneralCombSkillModel = new GeneralCombSkillModel(this);
  readonly mCompoundModel = new GeneralCompoundModel(this);
  /** Instance ids by place in the formation, 0 for an empty one. */
  mBattleList: readonly number[] = [];
  mSZAssistBattleList: readonly number[] = [];
  /** Experience that all generals share. */
  mCurrentExp = 0;
  /** By instance id. */
  readonly mActGeneralList = new Map<number, NewGeneralInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_pet_init, this._init);
    this.regNetMsg(S2cProtocol.sc_pet_outbound_info, ({ outbound = [] }) => {
      this.mBattleList = outbound;
      GG.MessageCenter.dispatch(MessageDef.PET_BATTLE);
    });
  }

  GetModel(): GeneralExtraInfo;
  GetModel<Type extends GeneralModelType>(type: Type): GeneralParts[Type];
  GetModel(type?: GeneralModelType): object {
    if (type === GeneralModelType.BASE) return this;
    if (type === GeneralModelType.HANDBOOK) return this.generalHandbookModel;
    if (type === GeneralModelType.CombSkill) return this.mGeneralCombSkillModel;
    return type === GeneralModelType.Compound ? this.mCompoundModel : this.generalExtraInfo;
  }

  /** The bonus that the camps of a line-up give, -1 for none; without a list that of the battle line. */
  GetZhenRongRestraintIndex(list = this.mBattleList): number {
    return lineupBonus(
      list.flatMap((id) => {
        const kind = this.mActGeneralList.get(id)?.mPetId;
        return kind ? (GG.Config.petBiographyConfig[kind]?.atttype ?? 0) : [];
      }),
    );
  }

  /** 0 for a general that is not in the battle line. */
  GetDbidFromOutbound(configId: number): number {
    return this.mBattleList.find((id) => this.mActGeneralList.get(id)?.mPetId === configId) ?? 0;
  }

  /** The kinds of the generals in the battle line, in its order. */
  GetGeneralOutboundIds(): number[] {
    return this.mBattleList.flatMap((id) => this.mActGeneralList.get(id)?.mPetId ?? []);
  }

  /** Makes a general of a card that lies in the bag. */
  SendActive(itemId: number): void {
    this.Rpc(C2sProtocol.cs_pet_active, { id: itemId });
  }

  // What a general wears beside what its kind does

  GetWeaponInfo(_configId: number): number {
    return 0;
  }

  GetWearSkinId(_configId: number): number {
    return 0;
  }

  GetRefineData(_configId: number): number {
    return 0;
  }

  /** Where a general comes in lists: the battle line, the assistants, then the others by level and star. */
  _getWeight(general: NewGeneralInfo): number {
    const main = this.mBattleList.indexOf(general.mPetDbid);
    if (main >= 0) return main - 1e10;
    const assist = this.mSZAssistBattleList.indexOf(general.mPetDbid);
    return assist >= 0 ? assist - 1e9 : this._getComWeight(general);
  }

  /** The same without regard to the formation. */
  _getComWeight(general: NewGeneralInfo): number {
    const { mLevel, mstar, mPetId } = general;
    const camp = general.GetCampType() ?? 0;
    const place = GG.Config.petBiographyConfig[mPetId]?.sortid ?? 0;
    return place - 100000 * mLevel - 1000 * mstar - 100 * general.GetQuality() - 10 * (6 - camp);
  }

  GetActPetInfo(instanceId: number): NewGeneralInfo | undefined {
    return this.mActGeneralList.get(instanceId);
  }

  /** Who stands on a place of the formation: 0 to 4 the battle line, 5 to 9 the assistants. 0 for nobody. */
  GetDbidByPos(position: number): number {
    const half = 5;
    return (position < half ? this.mBattleList[position] : this.mSZAssistBattleList[position - half]) ?? 0;
  }

  /** Whether a general of a kind that does not stand in the formation could take an empty place. */
  IsCheckZhenRongCanBattle(): boolean {
    const placed = [...this.mBattleList, ...this.mSZAssistBattleList].filter(Boolean);
    if (placed.length >= this.mActGeneralList.size) return false;
    const hasPlace =
      this.mBattleList.slice(0, openPlaces(false)).includes(0) ||
      this.mSZAssistBattleList.slice(0, openPlaces(true)).includes(0);
    const kinds = new Set(placed.map((id) => this.mActGeneralList.get(id)?.mPetId));
    return hasPlace && [...this.mActGeneralList.values()].some(({ mPetId }) => !kinds.has(mPetId));
  }

  /** Whether anybody stands in the formation. */
  CheckHaveBattle(): boolean {
    return [...this.mBattleList, ...this.mSZAssistBattleList].some(Boolean);
  }

  /** The first general in the formation, else the first that the player owns. */
  GetHasGeneralInfo(): NewGeneralInfo | undefined {
    const all = [...this.mActGeneralList.values()].sort((a, b) => a.mPetDbid - b.mPetDbid);
    const placed = new Set([...this.mBattleList, ...this.mSZAssistBattleList]);
    return all.find(({ mPetDbid }) => placed.has(mPetDbid)) ?? all[0];
  }

  private _init({ fatelist = [], outbound = [], list = [], exp = 0 }: Sproto['sc_pet_init_request']): void {
    this.mBattleList = outbound;
    this.mSZAssistBattleList = fatelist;
    this.mCurrentExp = exp;
    this.mActGeneralList.clear();
    for (const { dbid = 0, petid = 0, level = 0, star = 0, lock = false } of list) {
      const general = new NewGeneralInfo();
      Object.assign(general, { mPetDbid: dbid, mPetId: petid, mLevel: level, mstar: star, mLock: lock });
      general.mName = GG.Config.petBiographyConfig[petid]?.name ?? '';
      this.mActGeneralList.set(dbid, general);
    }
    GG.MessageCenter.dispatch(MessageDef.PET_INIT_INFO);
  }
}
