import type { ActivityBaseData } from '../../activity/data/ActivityBaseData';
import { FightType } from '../../battle/constants/FightType';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TowerModel } from './TowerModel';

/** The tower that reaches to the sky. While an activity lends them, books can be tried out there. */
export class BookTowerModel extends TowerModel {
  /** The book that is tried out, 0 for none, and how often that is still possible. */
  actDSId = 0;
  remainTime = 0;

  constructor() {
    super({
      kind: FightType.BookTower,
      floors: 'tttLevelConfig',
      askInfo: C2sProtocol.cs_dunshutower_info,
      fight: C2sProtocol.cs_dunshutower_fight,
      claim: C2sProtocol.cs_dunshutower_targetAward,
      askRanks: C2sProtocol.cs_dunshutower_rank,
      info: S2cProtocol.sc_dunshutower_info,
      ranks: S2cProtocol.sc_dunshutower_rank,
    });
  }

  /** The activity that lends books, whether or not it is open. */
  get trial(): ActivityBaseData | undefined {
    return GG.NewActivityModel.GetActivityDataById(GG.Config.tttConfig?.experienceDunshu ?? 0);
  }

  /** Tries a book out; 0 puts it away. */
  sendDSId(id: number): void {
    this.Rpc(C2sProtocol.cs_dunshutower_experience, { id });
  }

  /** Whether the player could try a book and has none. */
  hasTrial(): boolean {
    return !this.actDSId && this.remainTime > 0 && Boolean(this.trial?.isOpenActivity());
  }

  /** Offers to try out a book after a defeat. */
  checkDunAct(): void {
    if (this.hasTrial()) GG.ViewManager.open('BookTowerActPanel');
  }

  override setData(info: Sproto['sc_dunshutower_info_request']): void {
    super.setData(info);
    const { dunshuid = 0, times = 0 } = info;
    this.remainTime = times;
    if (dunshuid === this.actDSId) return;
    this.actDSId = dunshuid;
    GG.MessageCenter.dispatch(MessageDef.TOWER_ACTDSID);
  }

  protected override passed(highest: number): void {
    super.passed(highest);
    Deblocking.Update(DeblockType.BookTower);
  }
}
