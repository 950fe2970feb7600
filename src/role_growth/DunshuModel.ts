import { rowsOf } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { byTasks, DunshuInfo } from './DunshuInfo';

/** The holy swords. */
export class DunshuModel extends BaseSystem {
  readonly dunshuMap = new Map<number, DunshuInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_godbook_init_info, ({ list = [], taskList = [] }) => {
      for (const { id = 0, tasks = [] } of taskList) {
        for (const task of tasks) this.GetInfo(id)?.taskMap.set(task.id ?? 0, task);
      }
      this._take(list);
    });
    this.regNetMsg(S2cProtocol.sc_godbook_update, ({ info }) => this._take(info ? [info] : []));
  }

  override InitConfig(): void {
    super.InitConfig();
    const { dunshuListConfig, dunshuLvproConfig, dunshuZhulingConfig, dunshuProConfig } = GG.Config;
    const costs = [rowsOf(dunshuLvproConfig)[0]?.cost, rowsOf(dunshuZhulingConfig)[0]?.cost];
    for (const id of Object.keys(dunshuListConfig ?? {})) {
      this.dunshuMap.set(Number(id), new DunshuInfo(Number(id)));
      costs.push(dunshuProConfig?.[id]?.[0]?.cost);
    }
    for (const cost of costs) if (cost?.[0]) GG.UserBag.AddListenerItem(cost[0].id, MessageDef.DUNSHU_ITEM);
  }

  /** Nothing for an id without a row. */
  GetInfo(id: number): DunshuInfo | undefined {
    return this.dunshuMap.get(id);
  }

  /** The first sword that tasks unlock and that the player does not have yet; 0 for none. */
  GetCurTargetDunShuId(): number {
    const isWanted = ({ id }: DunshuInfo) => GG.Config.dunshuListConfig[id]?.type === byTasks;
    return [...this.dunshuMap.values()].find((sword) => isWanted(sword) && !sword.CanUpgrade())?.id ?? 0;
  }

  /** Whether the field shows how far the player has come with it. */
  IsShowDunShuIcon(): boolean {
    const unlock = GG.Config.dunshuBaseConfig?.iconShow ?? DeblockingType.None;
    return Deblocking.IsDeblocking(unlock) && this.GetCurTargetDunShuId() > 0;
  }

  IsRed(): boolean {
    return [...this.dunshuMap.values()].some((sword) => sword.ShowRed());
  }

  private _take(swords: readonly Sproto['godbook_info'][]): void {
    for (const sword of swords) this.GetInfo(sword.id ?? 0)?.UpdateInfo(sword);
    Deblocking.Update(DeblockType.DunShu);
    GG.MessageCenter.dispatch(MessageDef.DUNSHU_UPDATE);
  }
}
