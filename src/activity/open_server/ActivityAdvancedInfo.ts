import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';

type RaceState = Sproto['sc_advanced_info_request'];

function count(into: Map<number, number>, shop: readonly Sproto['advanced_shop'][] = []): void {
  for (const { id = 0, num = 0 } of shop) into.set(id, num);
}

/** What the player has done and taken in the race of a server's first days. */
export class ActivityAdvancedInfo {
  /** Today: yuan that were paid, ingots that were spent, and the rewards for both that were taken. */
  dayChargeValue = 0;
  dayConsumeYb = 0;
  chargerReward: readonly number[] = [];
  dayConsumeReward: readonly number[] = [];
  /** How often the goods of the race's shop were bought, and those of a second one. */
  readonly m_shopDatas = new Map<number, number>();
  readonly shopData = new Map<number, number>();
  /** By race: the levels whose reward was taken. */
  readonly advancedReward_datas = new Map<number, readonly number[]>();
  /** By race: above 0 for each target whose reward was taken. */
  readonly crazyReward_datas = new Map<number, readonly number[]>();

  clear(): void {
    this.dayChargeValue = this.dayConsumeYb = 0;
    this.chargerReward = this.dayConsumeReward = [];
    for (const counts of [this.m_shopDatas, this.shopData]) counts.clear();
    for (const rewards of [this.advancedReward_datas, this.crazyReward_datas]) rewards.clear();
  }

  GetChargeReward(id: number): boolean {
    return this.chargerReward.includes(id);
  }

  GetConsumeReward(id: number): boolean {
    return this.dayConsumeReward.includes(id);
  }

  GetAdvancedReward(race: number, index: number): boolean {
    return this.advancedReward_datas.get(race)?.includes(index) ?? false;
  }

  /** Targets count from 1. */
  GetCrazyReward(race: number, target: number): boolean {
    return (this.crazyReward_datas.get(race)?.[target - 1] ?? 0) > 0;
  }

  getBuyNum(shopId: number): number {
    return this.m_shopDatas.get(shopId) ?? 0;
  }

  getBuyNumSS(id: number): number {
    return this.shopData.get(id) ?? 0;
  }

  /** The whole state. It lists the rewards of all races, but only some of the goods. */
  prase(state: RaceState): void {
    this._takeDay(state);
    count(this.m_shopDatas, state.shop);
    count(this.shopData, state.adressShop);
    if (state.advancedReward) this.advancedReward_datas.clear();
    this._takeLevels(state);
  }

  /** What has changed. An empty list of goods says that nothing was bought yet. */
  change(state: RaceState): void {
    this._takeDay(state);
    if (state.shop?.length === 0) this.m_shopDatas.clear();
    count(this.m_shopDatas, state.shop);
    this._takeLevels(state);
  }

  phy({ type = 0, status = [] }: Sproto['sc_kaifuRevelry_targetData_request']): void {
    this.crazyReward_datas.set(type, status);
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_DAILY_TARGET_REWARD);
  }

  private _takeDay({ dayCharger, chargerReward, dayConsumeYb, dayConsumeReward }: RaceState): void {
    this.dayChargeValue = dayCharger ?? this.dayChargeValue;
    this.dayConsumeYb = dayConsumeYb || this.dayConsumeYb;
    this.dayConsumeReward = dayConsumeReward ?? this.dayConsumeReward;
    if (!chargerReward) return;
    this.chargerReward = chargerReward;
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_DAILY_CHARGER_REWARD);
  }

  private _takeLevels({ advancedReward = [] }: RaceState): void {
    for (const { typ = 0, reward = [] } of advancedReward) this.advancedReward_datas.set(typ, reward);
  }
}
