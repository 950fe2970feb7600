import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { canBuyChallenges, offerChallenges } from './buyChallenges';
import './tables';

/** Public bosses shared by several servers. */
export class CrossPublicBossModel extends BaseSystem {
  bossInfos: Sproto['public_boss_info'][] = [];
  /** Challenges left, and when the next comes, in server seconds. */
  challengenum = 0;
  recovertime = 0;
  /** Challenges bought, and dead bosses called back, today. */
  purchasecount = 0;
  reborncount = 0;
  /** The last boss asked about: everybody's damage, the player's, and his place, 0 for none. */
  attackinfos: Sproto['boss_damage'][] = [];
  injure = 0;
  rank = 0;

  sendPublicChallenge(id: number, flag?: number): void {
    this.Rpc(C2sProtocol.cs_public_cross_boss_challenge, flag === undefined ? { id } : { id, flag });
  }

  /** What is known of another boss counts no more. */
  sendPublicRecord(id: number): void {
    Object.assign(this, { attackinfos: [], injure: 0, rank: 0 });
    this.Rpc(C2sProtocol.cs_public_cross_boss_record_attack, { id });
  }

  sendBuyChallege(): void {
    this.Rpc(C2sProtocol.cs_public_cross_boss_buy_count);
  }

  buyFunc(): void {
    offerChallenges(GG.Config.PublicSpanBossBaseConfig, this.purchasecount, () => this.onBuy());
  }

  onBuy(): void {
    if (canBuyChallenges(GG.Config.PublicSpanBossBaseConfig, this.purchasecount)) this.sendBuyChallege();
  }

  getBossInfo(id: number): Sproto['public_boss_info'] | undefined {
    return this.bossInfos.find((info) => info.id === id);
  }

  IsPublicBossNotice(): boolean {
    if (this.challengenum <= 0) return false;
    return rowsOf(GG.Config.PublicSpanBossBossConfig).some(
      ({ id, level }) => level <= GG.actorModel.level && !this.getBossInfo(id)?.iskill,
    );
  }

  /** Uses the event of field bosses; no window shows both. */
  protected override Init(): void {
    const changed = () => GG.MessageCenter.dispatch(MessageDef.FIELD_BOSS_UPDATE);
    this.RegNetMsgs(S2cProtocol.sc_public_cross_boss_list, ({ bossInfos = [] }) => {
      this.bossInfos = bossInfos;
      changed();
    });
    this.RegNetMsgs(S2cProtocol.sc_public_cross_boss_update_one, ({ bossInfo }) => {
      if (bossInfo) this.bossInfos = this.bossInfos.map((known) => (known.id === bossInfo.id ? bossInfo : known));
      changed();
    });
    this.RegNetMsgs(S2cProtocol.sc_public_cross_boss_base_info, (told) => {
      const { challengenum = 0, purchasecount = 0, reborncount = 0, recovertime = 0 } = told;
      Object.assign(this, { challengenum, purchasecount, reborncount, recovertime });
      changed();
    });
    this.RegNetMsgs(S2cProtocol.sc_public_cross_boss_record_attack, (told) => {
      const { attackinfos = [], injure = 0, rank = 0 } = told;
      Object.assign(this, { attackinfos, injure, rank });
      GG.MessageCenter.dispatch(MessageDef.CROSS_PUBLIC_BOSS_UPDATE, [rank, attackinfos]);
    });
  }
}
