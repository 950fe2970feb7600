import { launcher } from '../core/host/launcher';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';

/** Describes the player in whatever the launcher sends on its own. */
export function describeActorToLauncher(): void {
  const { UpLoadData } = launcher();
  if (UpLoadData) UpLoadData.CallActorInfo = describeActor;
}

/** What the launcher's own statistics say of the player. */
export function describeActor() {
  const actor = GG.actorModel;
  const task = GG.UserTask.GetMainTask();
  return {
    role_id: actor.actorID,
    role_name: actor.name,
    time: GameServer.serverTimeMilli,
    server_origin_id: launcher().Main?.mConnectServerData?.id,
    server_open_days: GameServer.serverOpenDay,
    create_time: actor.createtime,
    current_level: actor.level,
    current_power: actor.power,
    current_vip: actor.vipLv,
    current_svip: 0,
    current_yuanbao: actor.yb,
    // For historical reasons this field holds copper.
    current_byb: actor.gold,
    current_recharge: GG.RechargeModel.getTotalMoney(),
    current_chapter: GG.UserFb.guanqiaID,
    task_id: task?.id,
    task_name: task?.cfg.name,
  };
}
