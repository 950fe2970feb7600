import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { placeLocks } from '../shared/formation/openPlaces';
import { lineupBonus } from './lineupBonus';
import type { NewGeneralInfo } from './NewGeneralInfo';
import type { BonusAttribute } from './tables';

/** Places of the battle line, and as many for assistants. */
const half = 5;

type Places = readonly number[];

/**
 * Who takes the field: five generals, and five more who assist them. Each place holds the instance id of a general, 0
 * for nobody. Places have the numbers 0 to 9, the assistants after the battle line.
 */
export abstract class Formation extends BaseSystem {
  mBattleList: Places = [];
  mSZAssistBattleList: Places = [];
  /** The player's generals by instance id, in rising order. */
  readonly mActGeneralList = new Map<number, NewGeneralInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_pet_outbound_info, ({ outbound = [] }) => {
      this.mBattleList = outbound;
      GG.MessageCenter.dispatch(MessageDef.PET_BATTLE);
    });
  }

  // Changes

  /** Puts a general on a place of the battle line, or takes him out of it with -1. The server answers with the line. */
  SendBattle(dbid: number, index: number): void {
    const place = index < 0 ? this.GetBattleIndex(dbid) : index;
    const wanted = [...this.mBattleList];
    if (place >= 0) wanted[place] = index < 0 ? 0 : dbid;
    this._sendLine(wanted);
  }

  /** Puts a general on a place of the assistants, or empties it with 0. */
  SendUpAssistBattle(dbid: number, index = 0): void {
    const place = Math.max(0, index);
    this.Rpc(C2sProtocol.cs_pet_fate_outbound, { id: dbid, pos: place + 1 }, (reply) => {
      if (!reply?.ret) return;
      this.mSZAssistBattleList = replaced(this.mSZAssistBattleList, place, dbid);
      GG.MessageCenter.dispatch(MessageDef.PET_ASSISTBATTLE_CHANGE);
    });
  }

  /** Removes dismissed generals. The server has already emptied their places. */
  forget(dbids: readonly number[]): void {
    const without = (places: Places) => places.map((id) => (dbids.includes(id) ? 0 : id));
    this.mBattleList = without(this.mBattleList);
    this.mSZAssistBattleList = without(this.mSZAssistBattleList);
    for (const id of dbids) this.mActGeneralList.delete(id);
  }

  /** Keeps the list in the order of the ids, whichever came last. */
  keep(general: NewGeneralInfo): void {
    const { mActGeneralList: list } = this;
    const highest = Math.max(0, ...list.keys());
    list.set(general.mPetDbid, general);
    if (general.mPetDbid >= highest || !highest) return;
    const sorted = [...list].sort(([one], [other]) => one - other);
    list.clear();
    for (const [id, one] of sorted) list.set(id, one);
  }

  /** The first general whom a player gets stands in the line at once. */
  protected placeFirst(dbid: number): void {
    if (this.CheckHaveBattle()) return;
    this.mBattleList = replaced(this.mBattleList, 0, dbid);
    this.SendBattle(dbid, 0);
  }

  /** Empties places whose generals the player does not own. */
  protected _CheckIllegalGeneral(): void {
    const isUnknown = (id: number) => id !== 0 && !this.mActGeneralList.has(id);
    for (const id of this.mSZAssistBattleList.filter(isUnknown))
      this.SendUpAssistBattle(0, this.GetAssistBattleIdx(id));
    // In one request: each one sends the whole line, so a second one would restore an id that the first removed.
    if (this.mBattleList.some(isUnknown)) this._sendLine(this.mBattleList.map((id) => (isUnknown(id) ? 0 : id)));
  }

  private _sendLine([first = 0, second = 0, third = 0, then4 = 0, then5 = 0]: Places): void {
    this.Rpc(C2sProtocol.cs_pet_outbound, { first, second, third, then4, then5, then6: 0 });
  }

  // Where a general stands

  HasBattle(dbid: number): boolean {
    return this.GetBattleIndex(dbid) >= 0;
  }

  HasAssistBattle(dbid: number): boolean {
    return this.GetAssistBattleIdx(dbid) >= 0;
  }

  GetBattleIndex(dbid: number): number {
    return dbid ? this.mBattleList.indexOf(dbid) : -1;
  }

  GetAssistBattleIdx(dbid: number): number {
    return dbid ? this.mSZAssistBattleList.indexOf(dbid) : -1;
  }

  /** 0 to 9, or -1. */
  GetBattlePos(dbid: number): number {
    const [main, assistant] = [this.GetBattleIndex(dbid), this.GetAssistBattleIdx(dbid)];
    return main < 0 && assistant >= 0 ? assistant + half : main;
  }

  /** Who stands on a place from 0 to 9; 0 for nobody. */
  GetDbidByPos(position: number): number {
    return (position < half ? this.mBattleList[position] : this.mSZAssistBattleList[position - half]) ?? 0;
  }

  /** Whether a general of this kind has a place already: each kind can have only one. */
  HasSamePetIdBattle(petId: number): boolean {
    return this._generalsOn(this.mBattleList).some(({ mPetId }) => mPetId === petId);
  }

  HasSamePetIdSubBattle(petId: number): boolean {
    return this._generalsOn(this.mSZAssistBattleList).some(({ mPetId }) => mPetId === petId);
  }

  /** The instance id of a kind in the battle line; 0 if it is not there. */
  GetDbidFromOutbound(petId: number): number {
    return this._generalsOn(this.mBattleList).find(({ mPetId }) => mPetId === petId)?.mPetDbid ?? 0;
  }

  /** The kinds of the generals in the battle line, in its order. */
  GetGeneralOutboundIds(): number[] {
    return this._generalsOn(this.mBattleList).map(({ mPetId }) => mPetId);
  }

  /** Of a kind, the one in the formation with the most stars. */
  GetOtherGeneralInBattleList(petId: number): NewGeneralInfo | undefined {
    return mostStars(this._generalsOn(this._all).filter(({ mPetId }) => mPetId === petId));
  }

  // Places

  /** The first place that can be taken, or -1. */
  GetCanBattlePos(): number {
    return placeLocks(false).findIndex((lock, place) => !lock && !this.mBattleList[place]);
  }

  GetCanSubBattlePos(): number {
    return placeLocks(true).findIndex((lock, place) => !lock && !this.mSZAssistBattleList[place]);
  }

  CheckHaveMainBattle(): boolean {
    return this.GetHasBattleNum() > 0;
  }

  CheckHaveBattle(): boolean {
    return this._all.some(Boolean);
  }

  /** The first place that is taken: 1 and its number in the battle line, 2 and that among the assistants, or zeros. */
  GetBattleIdx(): [group: number, place: number] {
    const main = this.mBattleList.findIndex(Boolean);
    if (main >= 0) return [1, main];
    const assistant = this.mSZAssistBattleList.findIndex(Boolean);
    return assistant >= 0 ? [2, assistant] : [0, 0];
  }

  GetHasBattleNum(): number {
    return this.mBattleList.filter(Boolean).length;
  }

  GetHasSABttleNum(): number {
    return this.mSZAssistBattleList.filter(Boolean).length;
  }

  /** Whether a general of a kind that does not stand in the formation could take an empty place. */
  IsCheckZhenRongCanBattle(): boolean {
    if (this.GetHasBattleNum() + this.GetHasSABttleNum() >= this.mActGeneralList.size) return false;
    const hasPlace = (places: Places, isForAssistants: boolean) =>
      placeLocks(isForAssistants).some((lock, place) => !lock && places[place] === 0);
    if (!hasPlace(this.mBattleList, false) && !hasPlace(this.mSZAssistBattleList, true)) return false;
    const placed = new Set(this._generalsOn(this._all).map(({ mPetId }) => mPetId));
    return [...this.mActGeneralList.values()].some(({ mPetId }) => !placed.has(mPetId));
  }

  // What the formation is worth

  GetAllBattleGeneralPower(list: Places = this._all): number {
    return this._generalsOn(list).reduce((power, general) => power + general.GetZhenRongPower(), 0);
  }

  /** The bonus that the camps of a line-up give, from 0 to 8, or -1; without a list that of the battle line. */
  GetZhenRongRestraintIndex(list: Places = this.mBattleList): number {
    return lineupBonus(this._generalsOn(list).map((general) => general.GetCamp()));
  }

  GetRestraintAttrs(): readonly BonusAttribute[] {
    return GG.Config.petbaseConfig?.[`lineup${this.GetZhenRongRestraintIndex() + 1}`] ?? [];
  }

  private get _all(): Places {
    return [...this.mBattleList, ...this.mSZAssistBattleList];
  }

  private _generalsOn(places: Places): NewGeneralInfo[] {
    return places.flatMap((id) => this.mActGeneralList.get(id) ?? []);
  }
}

function replaced(places: Places, place: number, dbid: number): Places {
  const next = Array.from({ length: Math.max(places.length, place + 1) }, (_, index) => places[index] ?? 0);
  next[place] = dbid;
  return next;
}

/** The first one on equal stars. */
export function mostStars(generals: readonly NewGeneralInfo[]): NewGeneralInfo | undefined {
  return generals.reduce<NewGeneralInfo | undefined>(
    (best, general) => (best && best.mstar >= general.mstar ? best : general),
    undefined,
  );
}
