import { FightType } from '../../battle/constants/FightType';
import { rowsOf } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { specialOf } from './specialOf';
import type { FbTiantingData } from './tables';

/** Numbers of the requests that all dungeons share. */
const [joinHeaven, drawPrize] = [4, 2];
const sectors = 10;

interface Progress {
  /** The highest floor that was passed. */
  layer: number;
  /** Each of them earns a draw. */
  totalDrawCount: number;
  /** Sectors of the present wheel that were drawn, from 1. */
  drawItemIndex: readonly number[];
  /** Floors whose big reward was taken. */
  rewardNo: readonly number[];
}

/** The passes with the generals who hold them, one after the other. */
export class GGZJModel extends BaseSystem {
  /** Whether the next battle starts automatically after a victory. */
  bGGZJAutoFight = true;
  /** Absent until the server has told. */
  tFbTiantingServerData: Progress | undefined;
  tFbTiantingData: readonly FbTiantingData[] = [];
  /** Floors with a big reward, and those with a preview of one. */
  ggzjBigAward: readonly FbTiantingData[] = [];
  ggzjShowBigAward: readonly FbTiantingData[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_fuben_heavenFb_info, (info) => {
      const { layer = 0, totalDrawCount = 0, drawItemIndex = [], rewardNo = [] } = info;
      this._take({ layer, totalDrawCount, drawItemIndex, rewardNo });
    });
    this.regNetMsg(S2cProtocol.sc_fuben_heavenFb_reward, ({ rewardNo = [] }) => {
      const known = this.tFbTiantingServerData;
      if (known) this._take({ ...known, rewardNo });
    });
  }

  get layer(): number {
    return this.tFbTiantingServerData?.layer ?? 0;
  }

  get isAtTop(): boolean {
    return this.layer >= this.tFbTiantingData.length;
  }

  /** The floor that a challenge leads to; the last one once all are passed. */
  get nextFloor(): FbTiantingData | undefined {
    return this.tFbTiantingData[this.layer] ?? this.tFbTiantingData.at(-1);
  }

  SendChallenge(): void {
    GG.UserFb.sendfbJoin(joinHeaven);
  }

  SendLotteryAward(): void {
    GG.UserFb.sendfbSweep(drawPrize);
  }

  SendGetTargetAward(fubenNo: number): void {
    this.Rpc(C2sProtocol.cs_fuben_heaven_reward, { fubenNo });
  }

  // The wheel

  get drawsLeft(): number {
    return Math.max(0, this.layer - (this.tFbTiantingServerData?.totalDrawCount ?? 0));
  }

  /** Counts from 1. After ten draws comes the next one. */
  get wheel(): number {
    return Math.floor((this.tFbTiantingServerData?.totalDrawCount ?? 0) / sectors) + 1;
  }

  get isWheelNew(): boolean {
    return (this.tFbTiantingServerData?.totalDrawCount ?? 0) % sectors === 0;
  }

  isDrawn(sector: number): boolean {
    return !this.isWheelNew && Boolean(this.tFbTiantingServerData?.drawItemIndex.includes(sector));
  }

  // Big rewards

  IsActGGZJBigAward(floor: number): boolean {
    return this.layer >= floor && this.ggzjBigAward.some(({ id }) => id === floor);
  }

  IsGetGGZJBigAward(floor: number): boolean {
    return Boolean(this.tFbTiantingServerData?.rewardNo.includes(floor));
  }

  /** Whether one of them waits. */
  CheckGGZJBigAwardRp(): boolean {
    return this.ggzjBigAward.some(({ id }) => this.IsActGGZJBigAward(id) && !this.IsGetGGZJBigAward(id));
  }

  GetGGZJNextBigAward(): FbTiantingData | undefined {
    return this._nextOf(this.ggzjBigAward);
  }

  /** The next floor that announces a reward. Such floors have nothing to take, so it stays the same. */
  GetGGZJNextShowBigAward(): FbTiantingData | undefined {
    return this._nextOf(this.ggzjShowBigAward);
  }

  /** What makes those on the next floor special. */
  getSpecAttr(): Attribute[] {
    return specialOf(FightType.HeavenFb, this.nextFloor?.specattr);
  }

  protected override Init(): void {
    this.tFbTiantingData = rowsOf(GG.Config.HeavenFbConfig);
    this.ggzjBigAward = this.tFbTiantingData.filter(({ extrareward }) => extrareward);
    this.ggzjShowBigAward = this.tFbTiantingData.filter(({ extrareward1 }) => extrareward1);
  }

  private _nextOf(floors: readonly FbTiantingData[]): FbTiantingData | undefined {
    return floors.find(({ id }) => !this.IsActGGZJBigAward(id) || !this.IsGetGGZJBigAward(id));
  }

  private _take(progress: Progress): void {
    this.tFbTiantingServerData = progress;
    GG.MessageCenter.dispatch(MessageDef.FB_TIANTING_UPDATE);
  }
}
