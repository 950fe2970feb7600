import type { FightType } from '../../battle/constants/FightType';
import { rowsOf, type Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { C2sProtocol } from '../../net/ids/c2s';
import type { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { specialOf } from './specialOf';
import type { TowerFloor } from './tables';

type Requests = typeof C2sProtocol;
type Pushes = typeof S2cProtocol;

/** Events, requests and tables that differ between the two towers. */
export interface TowerNames {
  kind: FightType;
  floors: 'tttLevelConfig' | 'zztLevelConfig';
  askInfo: Requests['cs_dunshutower_info' | 'cs_transfertower_info'];
  fight: Requests['cs_dunshutower_fight' | 'cs_transfertower_fight'];
  claim: Requests['cs_dunshutower_targetAward' | 'cs_transfertower_get_reward'];
  askRanks: Requests['cs_dunshutower_rank' | 'cs_transfertower_rank'];
  info: Pushes['sc_dunshutower_info' | 'sc_transfertower_info'];
  ranks: Pushes['sc_dunshutower_rank' | 'sc_transfertower_rank'];
}

/**
 * A tower, floor by floor against the generals who hold it. Some floors are milestones, whose reward the player takes
 * himself.
 */
export abstract class TowerModel extends BaseSystem {
  /** The highest floor ever passed, 0 for none. */
  historyMaxId = 0;
  /** The floor that a challenge leads to; the top one once all are passed. */
  curId = 1;
  isAllPass = false;
  /** The milestones, rising. */
  reacheIds: readonly number[] = [];
  /** Milestones that were reached and wait, and those whose reward was taken. */
  readonly canGetMap = this.perSignIn(new Map<number, 1>());
  readonly getMap = this.perSignIn(new Map<number, 1>());
  rankArray: readonly Sproto['tower_rank'][] = [];
  /** 0 for none. */
  myRank = 0;
  /** Kinds of the generals on the present floor. */
  enemyIds: readonly number[] = [];
  enemyPower = 0;
  /** Position from which the next milestone is searched. */
  nextIndex = 0;
  /** Whether the next battle starts automatically after a victory. */
  auto = true;
  /** Whether the last battle was won. */
  fightResult = true;

  constructor(readonly names: TowerNames) {
    super();
    this.regNetMsg(names.info, this.setData);
    this.regNetMsg(names.ranks, this.receiveRank);
  }

  protected override OnSignIn(): void {
    this.historyMaxId = 0;
  }

  get floors(): Table<TowerFloor> {
    return GG.Config[this.names.floors] ?? {};
  }

  reqTowerInfo(): void {
    this.Rpc(this.names.askInfo);
  }

  sendChallenge(): void {
    this.Rpc(this.names.fight);
  }

  reqRank(): void {
    this.Rpc(this.names.askRanks);
  }

  /** Takes the reward of a milestone. */
  getAward(id: number): void {
    this.Rpc(this.names.claim, { id }, ({ ret }) => {
      if (!ret) return;
      this.getMap.set(id, 1);
      this.canGetMap.delete(id);
      GG.MessageCenter.dispatch(MessageDef.TOWER_AWARDSTATE);
    });
  }

  /** The milestone to be shown: the first whose reward was not taken, or the last one. */
  getNextId(): number | undefined {
    const { reacheIds, getMap } = this;
    if (!this.historyMaxId) return reacheIds[0];
    const next = reacheIds.findIndex((id, index) => index >= this.nextIndex && !getMap.has(id));
    if (next < 0) return reacheIds.at(-1);
    this.nextIndex = next;
    return reacheIds[next];
  }

  /** Notes the milestones that were reached and not taken. */
  checkGetAward(): void {
    for (const id of this.reacheIds) if (id <= this.historyMaxId && !this.getMap.has(id)) this.canGetMap.set(id, 1);
    GG.MessageCenter.dispatch(MessageDef.TOWER_AWARDSTATE);
  }

  checkAllGet(): boolean {
    return this.getMap.size === this.reacheIds.length;
  }

  /** The power from which on the floor's battle may be skipped. */
  getJumpTower(): number {
    return Math.max(0, this.floors[this.curId]?.jbutton ?? 0);
  }

  /** What makes those on the present floor special. */
  getSpecAttr(): Attribute[] {
    return specialOf(this.names.kind, this.floors[this.curId]?.attr);
  }

  /** After the top floor the server sends the id of a floor that does not exist. */
  setData({ id = 0, maxlayer = 0, stagerwards = [], enemy }: Sproto['sc_transfertower_info_request']): void {
    this.isAllPass = !this.floors[id];
    this.curId = this.isAllPass ? maxlayer : id;
    stagerwards.forEach((state, index) => {
      const milestone = this.reacheIds[index];
      if (state > 0 && milestone) this.getMap.set(milestone, 1);
    });
    if (enemy) {
      this.enemyPower = enemy.power ?? 0;
      this.enemyIds = enemy.entitylist ?? [];
    }
    if (maxlayer !== this.historyMaxId) this.passed(maxlayer);
    GG.MessageCenter.dispatch(MessageDef.TOWER_CURID);
  }

  receiveRank({ ranks = [], myrank = 0 }: Sproto['sc_transfertower_rank_request']): void {
    this.rankArray = ranks;
    this.myRank = myrank;
    GG.MessageCenter.dispatch(MessageDef.TOWER_RANK);
    GG.MessageCenter.dispatch(MessageDef.COMMON_RANK_UPDATE);
  }

  protected override Init(): void {
    this.reacheIds = rowsOf(this.floors).flatMap(({ id, Award3 }) => (Award3 ? [id] : []));
  }

  /** The player has come further than ever. */
  protected passed(highest: number): void {
    this.historyMaxId = highest;
    this.checkGetAward();
  }
}
