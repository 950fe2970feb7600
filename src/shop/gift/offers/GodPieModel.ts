import { whenFree } from '../../../core/display/whenFree';
import { MessageDef } from '../../../core/events/MessageDef';
import { FuncOpenModel } from '../../../core/funcopen/FuncOpenModel';
import { SaveData } from '../../../core/funcopen/savedSettings';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { RewardState } from '../../../general_growth/shared/constants/RewardState';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import type { WindowName } from '../../../ui/framework/windows';
import { GodPieCondType, type GodPieOffer, readOffer, takenOf } from './GodPieOffer';
import './schema';

enum PopStep {
  None,
  Scheduled,
  Done,
}

const popDelay = 3000;
/** Of the field and of the city. */
const mainScreens: readonly WindowName[] = ['PlayFunView', 'GameCityPanel'];
const { TYPE_02, TYPE_03, TYPE_05 } = GodPieCondType;

/** Whether the player wants the offers to open by themselves. */
const wantsPopup = (): boolean => !FuncOpenModel.HasSaveData(SaveData.SAVE_GOD_PIE);

/** The timed offers of gifts that the server makes. */
export class GodPieModel extends BaseSystem {
  /** Offers in order of arrival. Updates change the existing objects, which windows may hold. */
  protected m_Infos: GodPieOffer[] = [];
  protected m_PopStep = PopStep.None;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_rechargew_shitinit, ({ initinfo = [] }) => {
      this.m_Infos = initinfo.map((offer) => this._keep(offer));
      if (initinfo.length && wantsPopup()) this._schedulePopup();
      GG.MessageCenter.dispatch(MessageDef.GOGPIE_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_rechargew_shit, (record) => {
      const offer = this._keep(record);
      if (!this.m_Infos.includes(offer)) this.m_Infos.push(offer);
      GG.MessageCenter.dispatch(MessageDef.GOGPIE_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_rechargew_shitstep, ({ payType, gid, step = 0, getnum = [], steps = [] }) => {
      this._change(payType, gid, { step, getnum, steps });
    });
    this.regNetMsg(S2cProtocol.sc_rechargew_shitclose, ({ payType, gid }) =>
      this._change(payType, gid, { endTime: 0 }),
    );
  }

  protected override OnSignIn(): void {
    this.m_Infos = [];
  }

  IsActOpen(offer: GodPieOffer | undefined): boolean {
    const now = GameServer.serverTime;
    return offer !== undefined && offer.startTime <= now && now <= offer.endTime;
  }

  IsFinish(offer: GodPieOffer | undefined): boolean {
    return !offer || GameServer.serverTime > offer.endTime;
  }

  /** Whether every gift was taken as often as it can be. */
  IsGotten(offer: GodPieOffer): boolean {
    return offer.gifts.every(({ buycount }, at) => takenOf(offer, at) >= buycount);
  }

  GetInfo(payType = 0, gid = 0): GodPieOffer | undefined {
    return this.m_Infos.find((offer) => offer.payType === payType && offer.gid === gid);
  }

  /** The offers from which something can be had. */
  TopDataProvider(): GodPieOffer[] {
    return this.m_Infos.filter((offer) => this.IsActOpen(offer) && !this.IsGotten(offer));
  }

  /** Whether the player has done what the gift asks for. */
  isReached({ condType, gifts, step, steps }: GodPieOffer, at: number): boolean {
    if (!condType) return true;
    return (condType === TYPE_03 ? (steps[at] ?? 0) : step) >= (gifts[at]?.target ?? 0);
  }

  GetInfoStateByIndex(offer: GodPieOffer, at: number): RewardState {
    const gift = offer.gifts[at];
    if (!gift || takenOf(offer, at) >= gift.buycount) return RewardState.Gotten;
    if (!this.IsActOpen(offer) || !this.isReached(offer, at)) return RewardState.NotReached;
    const { price, costs } = gift;
    const canPay =
      offer.gtype === TYPE_05
        ? costs.length > 0 && costs.every(({ type, id, count }) => ownedOf(type, id) >= count)
        : price === 0 || (offer.gtype === TYPE_02 && GG.actorModel.GetNum(MoneyConst.yuanbao) >= price);
    return canPay ? RewardState.CanGet : RewardState.NotReached;
  }

  /** The first gift that can still be had, or else the last one. */
  GetInfoIndex(offer: GodPieOffer): number {
    const at = offer.gifts.findIndex(({ buycount }, place) => takenOf(offer, place) < buycount);
    return at < 0 ? offer.gifts.length - 1 : at;
  }

  GetBuyCountStr(offer: GodPieOffer, at: number): string {
    const { buycount = 1 } = offer.gifts[at] ?? {};
    return buycount === 1 ? '' : ` (${takenOf(offer, at)}/${buycount})`;
  }

  /** Gifts count from 1. */
  Sendbuy(payType: number, gid: number, index: number): void {
    this.Rpc(C2sProtocol.cs_rechargew_getawards, { payType, gid, index });
  }

  /** The player has seen the offers: they open no more by themselves. */
  SetShowState(): void {
    this.m_PopStep = PopStep.Done;
  }

  /** Takes what the server says of an offer; one that is known already is changed. */
  private _keep(record: Sproto['gift_offer']): GodPieOffer {
    const offer = readOffer(record);
    const known = this.GetInfo(offer.payType, offer.gid);
    return known ? Object.assign(known, offer) : offer;
  }

  private _change(payType: number | undefined, gid: number | undefined, change: Partial<GodPieOffer>): void {
    const offer = this.GetInfo(payType, gid);
    if (!offer) return;
    Object.assign(offer, change);
    GG.MessageCenter.dispatch(MessageDef.GOGPIE_UPDATE);
  }

  private _schedulePopup(): void {
    if (LocationProperty.UnRecharge() || this.m_PopStep !== PopStep.None) return;
    this.m_PopStep = PopStep.Scheduled;
    TimerManager.ins().doTimer(popDelay, 1, this._popUp, this);
  }

  /** Opens the window only on a free main screen: otherwise the offers wait. */
  private _popUp(): void {
    if (this.m_PopStep !== PopStep.Scheduled) return;
    if (!mainScreens.some((name) => GG.ViewManager.isShow(name))) {
      TimerManager.ins().doTimer(popDelay, 1, this._popUp, this);
      return;
    }
    this.m_PopStep = PopStep.Done;
    whenFree(() => {
      if (this.TopDataProvider().length && wantsPopup()) GG.ViewManager.open('GodPieWin');
    });
  }
}
