import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import './tables';
import { TargetStatus } from './TargetStatus';

interface VipTarget {
  id: number;
  progress: number;
  status: TargetStatus;
}

interface VipTargets {
  active: boolean;
  targets: VipTarget[];
}

const readTarget = ({ id = 0, progress = 0, status = TargetStatus.open }: Sproto['vip_target']): VipTarget => ({
  id,
  progress,
  status,
});

/** Places on the bar of a level without targets. */
const usualLength = 4;

/** The targets by which the VIP level rises. */
export class goldSystemModel extends BaseSystem {
  /** By type, each of which stands for one level. */
  protected dataList: ReadonlyMap<number, VipTargets> = new Map();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_artifact_info, ({ list = [] }) => {
      const read = ({ active = false, targets = [] }: Sproto['vip_target_type']) => ({
        active,
        targets: targets.map(readTarget),
      });
      this.dataList = new Map(list.map((data) => [data.type ?? 0, read(data)]));
      GG.MessageCenter.dispatch(MessageDef.GS_DATA_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_artifact_target_update, ({ type = 0, targets = [] }) => {
      const data = this.getData(type);
      if (!data) return;
      for (const news of targets.map(readTarget)) {
        Object.assign(data.targets.find(({ id }) => id === news.id) ?? {}, news);
      }
      GG.MessageCenter.dispatch(MessageDef.GS_TARGET_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_artifact_active_update, ({ type = 0, active = false }) => {
      const data = this.getData(type);
      if (!data) return;
      data.active = active;
      GG.ViewManager.open('ActiveSuccessPanal', type);
      GG.MessageCenter.dispatch(MessageDef.GS_ACTIVE_UPDATE);
    });
  }

  getData(type: number): VipTargets | undefined {
    return this.dataList.get(type);
  }

  /** 1 for a target that is not known. */
  getTaskStatu(targetId: number): TargetStatus {
    for (const { targets } of this.dataList.values()) {
      const target = targets.find(({ id }) => id === targetId);
      if (target) return target.status;
    }
    return TargetStatus.open;
  }

  /** Also before the server has told of any level. */
  isVipLvMax(): boolean {
    return rowsOf(GG.Config.ArtifactTypeConfig).every(({ type }) => !this._isOpen(type));
  }

  /** The first level that the player has not activated; the last one once he has them all. */
  getCurrentId(): number {
    const rows = rowsOf(GG.Config.ArtifactTypeConfig);
    return rows.find(({ type }) => this._isOpen(type))?.type ?? rows.length;
  }

  /** How many targets of a level are reached; nothing before the server has told of it. */
  getProgress(type: number): { done: number; all: number } | undefined {
    const data = this.getData(type);
    if (!data) return undefined;
    const all = data.targets.length || usualLength;
    return { done: data.active ? all : data.targets.filter(({ status }) => status !== TargetStatus.open).length, all };
  }

  isCanActive(type: number): boolean {
    const data = this.getData(type);
    return data !== undefined && !data.active && data.targets.every(({ status }) => status === TargetStatus.taken);
  }

  /** Whether the reward of a target waits, or the level can be activated. */
  isRed(type: number): boolean {
    const isReached = this.getData(type)?.targets.some(({ status }) => status === TargetStatus.reached);
    return isReached || this.isCanActive(type);
  }

  /** Takes the reward of a target. */
  getReward(type: number, targetid: number): void {
    this.Rpc(C2sProtocol.cs_artifact_got_reward, { type, targetid });
  }

  sendActiveGold(type: number): void {
    this.Rpc(C2sProtocol.cs_artifact_active, { type });
  }

  private _isOpen(type: number): boolean {
    return this.getData(type)?.active === false;
  }
}
