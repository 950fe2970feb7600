import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { GeneralModel } from './GeneralModel';
import type { NewGeneralInfo } from './NewGeneralInfo';
import { StarUpChoice } from './StarUpChoice';
import { stillFree } from './sparing';
import { isSpare } from './starMaterials';

/** The row that names the item which stars cost. */
const starItemOf = { kind: 1301, star: 6 };

/** Generals that rise by using up others, are dismissed, or start anew. */
export class GeneralCompoundModel extends BaseSystem {
  /** Those that the player has chosen to be used up, by instance id. It outlives its page. */
  readonly mAddGeneralsList = new Map<number, { dbid: number; isMainCond: boolean }>();
  readonly starUp = new StarUpChoice(this.mAddGeneralsList);
  /** Those that he has chosen to be dismissed. */
  readonly chooseList = new Map<number, NewGeneralInfo>();

  /** The same without those who must be spared by now. */
  get dismissed(): ReadonlyMap<number, NewGeneralInfo> {
    return new Map(stillFree(this.chooseList.keys(), '遣散').map((general) => [general.mPetDbid, general]));
  }

  constructor(protected readonly mModel: GeneralModel) {
    super(mModel);
    this.regNetMsg(S2cProtocol.sc_pet_hero_remove, (push) => this._remove(push?.heroIdList ?? []));
  }

  protected override Init(): void {
    const { petbaseConfig, HandBookStarConfig } = GG.Config;
    const starItem = HandBookStarConfig?.[starItemOf.kind]?.[starItemOf.star]?.starcost?.[0]?.id ?? 0;
    GG.UserBag.AddListenerItem(petbaseConfig?.reborncost2?.[0]?.id ?? 0, MessageDef.GENERAL_REBIRTH_ITEM);
    GG.UserBag.AddListenerItem(starItem, MessageDef.GENERAL_REBIRTH_ITEM);
    GG.UserBag.AddListenerItem(petbaseConfig?.transformcost?.[0]?.id ?? 0, MessageDef.GENERAL_TRANSFORM_ITEM);
  }

  // Requests

  /** The general gains a star for others of his kind, and for any others. */
  SendGeneralStar(dbid: number, costNormal: number[], costRand: number[]): void {
    const spent = [...costNormal, ...costRand].map((id) => this.mModel.GetActPetInfo(id));
    if (!spent.every((general) => general && isSpare(general))) {
      GG.UserTips.InfoTip('升星填充材料不足!');
      return;
    }
    this.Rpc(C2sProtocol.cs_pet_UpStar, { id: dbid, costNormal, costRand }, (reply) => {
      const general = this.mModel.GetActPetInfo(dbid);
      if (!reply?.result || !general) return;
      general.mstar = reply.star ?? 0;
      GG.ViewManager.open('GeneralCompTipsPanel', dbid);
      GG.MessageCenter.dispatch(MessageDef.GENERAL_COM_INFO);
    });
  }

  /** Dismisses generals, except those who are needed by now. */
  SendResolve(dbidList: readonly number[]): void {
    const itemdbid_list = stillFree(dbidList, '遣散').map(({ mPetDbid }) => mPetDbid);
    if (!itemdbid_list.length) return;
    this.Rpc(C2sProtocol.cs_pet_resolve, { itemdbid_list }, (reply) => {
      if (reply?.ret) this._remove(itemdbid_list);
    });
  }

  /** The general starts anew; he comes back by a message of his own. */
  SendRebirth(dbid: number): void {
    if (stillFree([dbid], '重生').length) this.Rpc(C2sProtocol.cs_pet_reborn, { itemdbid: dbid });
  }

  // Those of a camp, 0 being all, with at least so many stars

  /** The formation first. */
  GetGenComList(camp: number, minStar = 4): NewGeneralInfo[] {
    return this.mModel.GetGeneralListByCamp(camp).filter(({ mstar }) => mstar >= minStar);
  }

  /** Without regard to the formation. */
  GetCompList(camp: number, minStar = 4): NewGeneralInfo[] {
    const { mModel } = this;
    return this.GetGenComList(camp, minStar).sort(
      (one, other) => mModel._getComWeight(one) - mModel._getComWeight(other),
    );
  }

  private _remove(dbids: readonly number[]): void {
    const { generalExtraInfo } = this.mModel;
    if (dbids.includes(generalExtraInfo.transformDbid)) generalExtraInfo.endTransform();
    this.mModel.forget(dbids);
    for (const id of dbids) {
      this.mAddGeneralsList.delete(id);
      this.chooseList.delete(id);
    }
    GG.MessageCenter.dispatch(MessageDef.GENERAL_COM_INFO);
  }
}
