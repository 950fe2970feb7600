import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

/** Invaders who attack a city together. */
export type Troop = Sproto['nanman_troop'];

/** The defence against the invasion. */
export class NmrqModel extends BaseSystem {
  /** From when to when it runs, in server seconds. */
  openTime = 0;
  endTime = 0;
  nWaveNum = 0;
  /** Life of the buildings; the first is that of city 1. */
  buidingHp: readonly number[] = [0, 0, 0, 0, 0];
  nInspireTimes = 0;
  /** By kind, from 1. */
  propNum: readonly number[] = [];
  /** When the player's last challenge began, in server seconds. */
  fightCd = 0;
  isAutoFight = false;
  /** A wave breaks out: its troops come from outside and run to their cities. */
  isOutMons = false;
  cityMonsInfo: readonly Troop[] = [];
  /** Who did the most damage, and the player's own place; absent until the server has told. */
  rankData: Sproto['sc_nanminvade_rank_request'] | undefined;
  /** How far the player's present battle is; absent until the server has told. */
  fightWaves: Sproto['sc_nanminvade_fight_info_request'] | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_nanminvade_info, this._takeInfo);
    this.regNetMsg(S2cProtocol.sc_nanminvade_update_hp, ({ cityHp = this.buidingHp }) => {
      this.buidingHp = cityHp;
      GG.MessageCenter.dispatch(MessageDef.NMRQ_HP_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_nanminvade_rank, (ranking) => {
      this.rankData = ranking;
      GG.MessageCenter.dispatch(MessageDef.COMMON_RANK_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_nanminvade_fight_info, (waves) => {
      this.fightWaves = waves;
      GG.MessageCenter.dispatch(MessageDef.NMQR_FIGHT_WAVE_UPDATE, waves);
    });
    this.regNetMsg(S2cProtocol.sc_nanminvade_reward_settlement, (result) => {
      GG.ViewManager.open('NmrqResultPanel', result);
    });
    this.regNetMsg(S2cProtocol.sc_nanminvade_refresh, () => {
      GG.MessageCenter.dispatch(MessageDef.NMQR_SHOW_COUNTER);
      this.isOutMons = true;
    });
    this.regNetMsg(S2cProtocol.sc_nanmaninvade_genmons, ({ mons = [] }) => {
      this.cityMonsInfo = mons;
      for (const troop of mons) if (!this.CityIsIntact(troop.cityid ?? 0)) troop.cityid = 1;
      GG.MessageCenter.dispatch(MessageDef.NMQR_MONS_UPDATE);
    });
  }

  /** Asks to enter the map of the event. */
  SendJoinMap(): void {
    this.Rpc(C2sProtocol.cs_nanminvade_can_involve);
  }

  SendGetRank(): void {
    this.Rpc(C2sProtocol.cs_nanminvade_get_rank);
  }

  /** Challenges a troop. */
  SendJoinFight(handle: number): void {
    this.fightCd = serverClock.seconds;
    this.fightWaves = undefined;
    this.Rpc(C2sProtocol.cs_nanminvade_join_fight, { handle });
  }

  /** Uses a prop, of kind 1 to 3, on a building. */
  SendUerProp(index: number, buidingId: number): void {
    this.Rpc(C2sProtocol.cs_nanminvade_use_prop, { index, buidingId }, (reply) => {
      if (!reply?.ret) return;
      this.propNum = this.propNum.map((count, at) => (at === index - 1 ? count - 1 : count));
      GG.MessageCenter.dispatch(MessageDef.NMRQ_INFO_UPDATE);
    });
  }

  /** Buys more damage for the rest of the event. */
  SendInspire(): void {
    this.Rpc(C2sProtocol.cs_nanminvade_inspire, undefined, (reply) => {
      if (!reply?.ret) return;
      this.nInspireTimes = reply.times ?? 0;
      GG.MessageCenter.dispatch(MessageDef.NMRQ_INFO_UPDATE);
    });
  }

  /** Whether the player goes from one troop to the next by himself. */
  setAuto(isOn: boolean): void {
    this.isAutoFight = isOn;
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.NMRQ_AUTO_FIGHT_CHANGE);
  }

  GetItemCount(kind: number): number {
    return this.propNum[kind - 1] ?? 0;
  }

  CityIsIntact(city: number): boolean {
    return this._lifeOf(city) > 0;
  }

  /** Picture of a city's building. */
  GetShowImg(city: number): string {
    const row = GG.Config.nanmanCityConfig[city];
    if (!row) return '';
    return this._choose(city, row.icon1, row.icon2, row.icon3);
  }

  /** Clip on a city's building; empty for none. */
  GetShowEffData(city: number): string {
    const row = GG.Config.nanmanCityConfig[city];
    return row ? this._choose(city, '', row.eff1, row.eff2) : '';
  }

  private _lifeOf(city: number): number {
    return this.buidingHp[city - 1] ?? 0;
  }

  private _choose(city: number, whole: string, damaged: string, fallen: string): string {
    const life = this._lifeOf(city);
    if (life <= 0) return fallen;
    const full = GG.Config.nanmanCityConfig[city]?.hp ?? 0;
    return life > (full * GG.Config.nanmanBaseConfig.damageHp) / 100 ? whole : damaged;
  }

  /** What is not told stays as it was. */
  private _takeInfo(info: Sproto['sc_nanminvade_info_request']): void {
    this.nWaveNum = info.curRound ?? this.nWaveNum;
    if (info.curRound !== undefined) GG.MessageCenter.dispatch(MessageDef.NMRQ_WAVE_NUM_UPDATE);
    this.buidingHp = info.cityHp ?? this.buidingHp;
    this.nInspireTimes = info.inspireTime ?? this.nInspireTimes;
    this.propNum = info.propNum ?? this.propNum;
    this.openTime = info.openTIme ?? this.openTime;
    this.endTime = info.endTIme ?? this.endTime;
    this.fightCd = info.challgCD ?? this.fightCd;
    GG.MessageCenter.dispatch(MessageDef.NMRQ_INFO_UPDATE);
  }
}
