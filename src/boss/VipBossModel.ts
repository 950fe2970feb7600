/*
 * Keeps the fight counts of the VIP bosses as the server sends them, and derives from them and the
 * player's levels whether a boss is beaten, open or locked. A full list replaces the old one and a
 * single update replaces one entry; both then dispatch the same event. The requests handle no
 * reply here, so a fight shows up through those two messages.
 */
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import './tables';

export enum VipBossState {
  Locked = 0,
  /** Beaten today. */
  Done = 1,
  Waiting = 2,
}

/** Bosses for VIP players, each once a day. */
export class VipBossModel extends BaseSystem {
  bossInfos: Sproto['vip_boss_count'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_vipboss_base_list, ({ bossInfos = [] }) => {
      this.bossInfos = bossInfos;
      GG.MessageCenter.dispatch(MessageDef.VIP_BOSS_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_vipboss_update_one, ({ bossInfo }) => {
      if (bossInfo) this._update(bossInfo);
    });
  }

  getBossCfg(id: number) {
    return GG.Config.VipBoss1Config?.[id];
  }

  getBossInfo(id: number): Sproto['vip_boss_count'] | undefined {
    return this.bossInfos.find((info) => info.id === id);
  }

  getBossState(id: number): VipBossState {
    // The count goes first, so a beaten boss stays Done even if the levels do not fit or its row
    // is missing.
    if (this.getBossInfo(id)?.count) return VipBossState.Done;
    const row = this.getBossCfg(id);
    const { level, vipLv } = GG.actorModel;
    const isOpen = row && level >= row.levelLimit && vipLv >= row.viplvlimit;
    return isOpen ? VipBossState.Waiting : VipBossState.Locked;
  }

  sendGetBossInfos(): void {
    this.Rpc(C2sProtocol.cs_vipboss_list);
  }

  sendAttackBoss(id: number): void {
    this.Rpc(C2sProtocol.cs_vipboss_challenge, { id });
  }

  /** A boss that is missing in the list is ignored, unless there is no list yet. */
  private _update(boss: Sproto['vip_boss_count']): void {
    if (this.bossInfos.length === 0) this.bossInfos = [boss];
    // If the list was empty, the line above has just put this boss in; later an unknown id ends
    // here without an event.
    if (!this.getBossInfo(boss.id ?? 0)) return;
    this.bossInfos = this.bossInfos.map((known) => (known.id === boss.id ? boss : known));
    GG.MessageCenter.dispatch(MessageDef.VIP_BOSS_UPDATE);
  }
}
