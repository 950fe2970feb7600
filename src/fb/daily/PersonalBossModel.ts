import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { FbModel } from './FbModel';
import './tables';

/** Bosses for one player alone. Whom he has beaten once, he sweeps from then on. */
export class PersonalBossModel extends BaseSystem {
  /** All bosses: as a list, which the page sorts in place, and by id. */
  readonly m_personBossArr: FbModel[] = [];
  readonly fbModel = new Map<number, FbModel>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_private_boss_info, ({ list = [] }) => {
      for (const { fbid = 0, daycount = 0, count = 0 } of list) {
        const boss = this.fbModel.get(fbid);
        if (boss) Object.assign(boss, { useCount: daycount, totalCount: count });
      }
      GG.MessageCenter.dispatch(MessageDef.FB_INFO_UPDATE);
    });
  }

  GetPersonBoss(): FbModel[] {
    return this.m_personBossArr;
  }

  /** 0 fights, 1 sweeps. */
  SendPersonBoss(type: number, fbid: number): void {
    this.Rpc(C2sProtocol.cs_private_boss_challenge, { type, fbid });
  }

  /** Whether there are tries left at one that is open. */
  IsPersonBossNotice(): boolean {
    return this.m_personBossArr.some(({ fbID, levelLimit, useCount, vipBuyCount }) => {
      const free = GG.Config.PrivateBossConfig[fbID]?.freeCount ?? 0;
      return levelLimit <= GG.actorModel.level && free + vipBuyCount > useCount;
    });
  }

  protected override Init(): void {
    for (const { id, levelLimit } of rowsOf(GG.Config.PrivateBossConfig)) {
      const boss = new FbModel(id, levelLimit);
      this.m_personBossArr.push(boss);
      this.fbModel.set(id, boss);
    }
  }
}
