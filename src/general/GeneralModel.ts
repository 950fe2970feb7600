import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { GeneralKind } from '../shared/general/GeneralKind';
import { GeneralConst } from './constants/GeneralConst';
import { GeneralModelType } from './constants/GeneralModelType';
import { Formation, mostStars } from './Formation';
import { GeneralCampInfo } from './GeneralCampInfo';
import { GeneralCombSkillModel } from './GeneralCombSkillModel';
import { GeneralCompoundModel } from './GeneralCompoundModel';
import { GeneralExtraInfo } from './GeneralExtraInfo';
import { GeneralHandbookModel } from './GeneralHandbookModel';
import { NewGeneralInfo } from './NewGeneralInfo';
import { tellSkinChanges } from './skinChanges';

/** The models that make up `GeneralModel`. */
interface GeneralParts {
  [GeneralModelType.BASE]: GeneralModel;
  [GeneralModelType.HANDBOOK]: GeneralHandbookModel;
  [GeneralModelType.CombSkill]: GeneralCombSkillModel;
  [GeneralModelType.Compound]: GeneralCompoundModel;
}

/** How a general's weapon looks. */
export interface WeaponLook {
  type: number;
  star: number;
  /** Effect of the refinement of his skin. */
  cs: number;
}

/** Generals of a lower quality are not announced. */
const announcedQuality = 3;

/** The player's generals. The server decides about every change. */
export class GeneralModel extends Formation {
  readonly generalHandbookModel = new GeneralHandbookModel(this);
  readonly generalExtraInfo = new GeneralExtraInfo(this);
  readonly mGeneralCombSkillModel = new GeneralCombSkillModel(this);
  readonly mCompoundModel = new GeneralCompoundModel(this);
  readonly MAX_CAMP_NUM = 5;
  /** Experience that all generals share. */
  mCurrentExp = 0;
  /** So many may the player own. */
  maxGeneralListNum = 0;
  /** Kinds of new generals that the player has not been shown yet, the oldest first. */
  readonly recordShowIds: number[] = [];
  mCampInfoList: readonly GeneralCampInfo[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_pet_init, this._init);
    this.regNetMsg(S2cProtocol.sc_pet_update, this._update);
    this.regNetMsg(S2cProtocol.sc_pet_update_skin, this._updateSkin);
    this.regNetMsg(S2cProtocol.sc_pet_update_bag, (push) => this._setRoom(push?.petMaxCount));
  }

  protected override Init(): void {
    this.mCampInfoList = Array.from({ length: this.MAX_CAMP_NUM + 1 }, (_, camp) => new GeneralCampInfo(camp));
  }

  GetModel(): GeneralExtraInfo;
  GetModel<Type extends GeneralModelType>(type: Type): GeneralParts[Type];
  GetModel(type?: GeneralModelType): object {
    if (type === GeneralModelType.BASE) return this;
    if (type === GeneralModelType.HANDBOOK) return this.generalHandbookModel;
    if (type === GeneralModelType.CombSkill) return this.mGeneralCombSkillModel;
    return type === GeneralModelType.Compound ? this.mCompoundModel : this.generalExtraInfo;
  }

  // Requests

  /** Makes a general of a card that lies in the bag; he comes by a message of his own. */
  SendActive(itemId: number): void {
    this.Rpc(C2sProtocol.cs_pet_active, { id: itemId }, (reply) => {
      if (!reply?.ret) return;
      const kind = GG.GetItem(itemId)?.relationid;
      // A recruitment shows its generals in a window of its own.
      if (kind && !GG.TreasureHuntModel.isRecruitReward) this.AddShowId(kind);
      GG.MessageCenter.dispatch(MessageDef.PET_ACTIVE);
    });
  }

  /** Queues the presentation of a new general. */
  AddShowId(petId: number): void {
    if (GeneralKind.GetQuality(petId) < announcedQuality) return;
    this.recordShowIds.push(petId);
    if (!GG.ViewManager.isShow('RecruitGetGeneralPanel')) GG.ViewManager.open('RecruitGetGeneralPanel');
  }

  /** One level, or five with the type 1. */
  SendUpLevel(dbid: number, type = 0, autoBuy = 0): void {
    this.Rpc(C2sProtocol.cs_pet_addexp, { id: dbid, type, autoBuy }, (reply) => {
      const general = this.GetActPetInfo(dbid);
      if (!general) {
        console.log('not upzizhi petId => ', dbid);
      } else if (reply?.ret) {
        this.mCurrentExp = reply.exp ?? 0;
        general.mLevel = reply.level ?? 0;
        GG.MessageCenter.dispatch(MessageDef.PET_UPLEVEL);
      } else GG.UserTips.ErrorTip('升级失败');
    });
  }

  sendUpSteps(dbid: number, type = 1, autoBuy = 0): void {
    this.Rpc(C2sProtocol.cs_pet_UpSteps, { id: dbid, type, autoBuy }, (reply) => {
      if (!reply?.result) {
        GG.UserTips.InfoTip('进阶失败');
        return;
      }
      const general = this.GetActPetInfo(dbid);
      if (!general) return;
      const { steps = 0 } = reply;
      if (steps !== general.mSteps) GG.MessageCenter.dispatch(MessageDef.PET_UPONESTAGE, steps);
      general.setStage(steps);
      GG.MessageCenter.dispatch(MessageDef.PET_UPJINJIE);
    });
  }

  SendGeneralLock(dbid: number, lock: boolean): void {
    this.Rpc(C2sProtocol.cs_pet_setLock, { id: dbid, lock }, (reply) => {
      const general = this.GetActPetInfo(dbid);
      if (!reply?.result || !general) return;
      general.mLock = lock;
      GG.UserTips.InfoTip(lock ? '武将已锁定' : '武将已解锁');
      GG.MessageCenter.dispatch(MessageDef.GENERAL_UPDATE_LOCK);
    });
  }

  /** Shows his portrait instead of his figure. */
  SendGeneralShowDraw(dbid: number, draw: boolean): void {
    this.Rpc(C2sProtocol.cs_pet_setDraw, { id: dbid, draw }, (reply) => {
      const general = this.GetActPetInfo(dbid);
      if (!reply?.result || !general) return;
      general.mIsShowDraw = draw;
      GG.MessageCenter.dispatch(MessageDef.GENERAL_UPDATE_DRAW);
    });
  }

  /** Back to the first level; what he cost comes back. */
  SendGeneralReset(dbid: number): void {
    this.Rpc(C2sProtocol.cs_pet_reborn_hero, { heroid: dbid }, (reply) => {
      if (!reply?.ret) return;
      GG.UserTips.InfoTip('武将重置成功');
      if (GG.ViewManager.isShow('GeneralResetTipWin')) GG.ViewManager.close('GeneralResetTipWin');
    });
  }

  /** Buys room for more generals. */
  SendAddGeneralListNum(count: number): void {
    this.Rpc(C2sProtocol.cs_pet_hero_add_bag, { count }, (reply) => {
      if (reply?.ret) this._setRoom(reply.petMaxCount);
    });
  }

  /** What the first general of a kind brings. */
  SendGetFirstActReward(petId: number): void {
    this.Rpc(C2sProtocol.cs_pet_get_active_reward, { id: petId });
  }

  // The player's generals

  GetActPetInfo(dbid: number): NewGeneralInfo | undefined {
    return this.mActGeneralList.get(dbid);
  }

  /** Somebody whom a window was opened with, as he is now: his record may have been replaced. */
  presentOf(general: NewGeneralInfo): NewGeneralInfo {
    return this.GetActPetInfo(general.mPetDbid) ?? general;
  }

  CheckHaveGeneral(): boolean {
    return this.mActGeneralList.size > 0;
  }

  /** Those of a camp, 0 being all: the battle line, the assistants, then the others by level and star. */
  GetGeneralListByCamp(
    camp = 0,
    list: Iterable<NewGeneralInfo> = this.mActGeneralList.values(),
    onlyDismissable = false,
  ): NewGeneralInfo[] {
    const fitting = [...list].filter((general) => {
      if (camp && general.GetCamp() !== camp) return false;
      return !onlyDismissable || general.GetStarConfigByLv(general.mstar)?.decompose !== undefined;
    });
    return sortBy(fitting, (general) => this._getWeight(general));
  }

  GetGeneralPosInGeneralList(dbid: number, camp = 0): number {
    return this.GetGeneralListByCamp(camp).findIndex(({ mPetDbid }) => mPetDbid === dbid);
  }

  /** Of a kind, the one with the most stars; any in the formation comes first. */
  GetMaxStarGeneralInfoById(petId: number): NewGeneralInfo | undefined {
    return this.GetOtherGeneralInBattleList(petId) ?? this.GetMaxStarGeneralInfoByIdNotBattle(petId);
  }

  /** The same without regard to the formation. */
  GetMaxStarGeneralInfoByIdNotBattle(petId: number): NewGeneralInfo | undefined {
    return mostStars([...this.mActGeneralList.values()].filter((general) => general.mPetId === petId));
  }

  /** The first general in the formation, else the first that the player owns. */
  GetHasGeneralInfo(): NewGeneralInfo | undefined {
    const all = [...this.mActGeneralList.values()];
    return all.find((general) => general.HasBattleOrAssistBattle()) ?? all[0];
  }

  /** Where a general comes in lists. */
  _getWeight(general: NewGeneralInfo): number {
    const [main, assistant] = [this.GetBattleIndex(general.mPetDbid), this.GetAssistBattleIdx(general.mPetDbid)];
    if (main >= 0) return main - 1e10;
    return assistant >= 0 ? assistant - 1e9 : this._getComWeight(general);
  }

  /** The same without regard to the formation. */
  _getComWeight(general: NewGeneralInfo): number {
    const { mLevel, mstar } = general;
    const rank = 100 * general.GetQuality() + 10 * (6 - general.GetCamp());
    return general.GetSortId() - 100000 * mLevel - 1000 * mstar - rank;
  }

  // How generals are shown

  GetGeneralCampInfoArray(): readonly GeneralCampInfo[] {
    return this.mCampInfoList;
  }

  GetGeneralHandbookInfo(petId: number): NewGeneralInfo | undefined {
    return this.generalHandbookModel.mGeneralHandbookList.get(petId);
  }

  GetGeneralMaxHandbookInfo(petId: number): NewGeneralInfo | undefined {
    return this.generalHandbookModel.mGeneralMaxHandbookList.get(petId);
  }

  GetMaxStarById(petId: number): number {
    return this.generalHandbookModel.GetMaxStarById(petId);
  }

  /** The mark of a camp; a magic crystal gives the generals of a kind another one. */
  GetGeneralCampSource(campType: number | undefined, petId: number): string {
    if (!campType) return '';
    const hasCrystal = this.generalHandbookModel.GetMagicCrystalById(petId) !== undefined;
    const marks = hasCrystal ? GG.Config.petbaseConfig?.mark?.find(([camp]) => camp === campType)?.[1] : undefined;
    return marks?.[0] ?? GeneralConst.HEAD_CAMP_ICON[campType] ?? '';
  }

  GetGSInfoData(dbid: number): WeaponLook {
    const general = this.GetActPetInfo(dbid);
    const type = general?.GetStarConfigByLv(general.mstar)?.weapon ?? 0;
    return { type, star: 0, cs: general?.GetCurRefineConfig()?.effectid ?? 0 };
  }

  /** Of a general whom the player does not have yet. */
  GetGSInfoDataByPetId(petId: number): WeaponLook {
    return { type: GeneralKind.GetGeneralFirstUpStarConfig(petId)?.weapon ?? 0, star: 0, cs: 0 };
  }

  // Looks on the idle field, where all generals have their usual ones

  GetWeaponInfo(_configId: number): number {
    return 0;
  }

  GetWearSkinId(_configId: number): number {
    return 0;
  }

  GetRefineData(_configId: number): number {
    return 0;
  }

  private _init({ fatelist, outbound, petMaxCount, list, exp }: Sproto['sc_pet_init_request']): void {
    this.mSZAssistBattleList = fatelist ?? [];
    this.mBattleList = outbound ?? [];
    this.maxGeneralListNum = petMaxCount ?? 0;
    this.mActGeneralList.clear();
    const generals = (list ?? []).map((record) => NewGeneralInfo.parse(record));
    for (const general of sortBy(generals, ({ mPetDbid }) => mPetDbid))
      this.mActGeneralList.set(general.mPetDbid, general);
    this.mCurrentExp = exp ?? 0;
    this._CheckIllegalGeneral();
    GG.MessageCenter.dispatch(MessageDef.PET_INIT_INFO);
  }

  private _update({ petinfo }: Sproto['sc_pet_update_request']): void {
    if (!petinfo) return;
    const { dbid = 0 } = petinfo;
    const known = this.GetActPetInfo(dbid);
    if (known) known.UpdateInfo(petinfo);
    else this.keep(NewGeneralInfo.parse(petinfo));
    this.placeFirst(dbid);
    GG.MessageCenter.dispatch(MessageDef.PET_INIT_INFO);
  }

  private _updateSkin(push: Sproto['sc_pet_update_skin_request']): void {
    const general = this.GetActPetInfo(push.id ?? 0);
    if (!general) return;
    tellSkinChanges(general, push);
    general.mSkinId = push.adornSkinId ?? 0;
    general.mSkinData = push.skinData ?? [];
  }

  private _setRoom(count = 0): void {
    this.maxGeneralListNum = count;
    GG.MessageCenter.dispatch(MessageDef.PET_BAG_UPDATE);
  }
}

function sortBy(generals: readonly NewGeneralInfo[], weigh: (general: NewGeneralInfo) => number): NewGeneralInfo[] {
  const weights = new Map(generals.map((general) => [general, weigh(general)]));
  return [...generals].sort((one, other) => weights.get(one)! - weights.get(other)!);
}
