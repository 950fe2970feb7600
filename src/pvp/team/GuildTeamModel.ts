/*
 * Keeps what the server tells about guild dungeons and derives from it the rewarded runs left and
 * the first wins. Both the server's reply and the daily reset go through `_setInfo`, which stores
 * the record and then tells the listeners. Whether a level is open depends on the guild's level,
 * not the player's; `_missingLevel` decides it for the hint and for the check on entering.
 */
import { FightType } from '../../battle/constants/FightType';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import type { GuildDungeon } from '../tables';
import { CrossTeamBaseModel, type TeamLevel } from './CrossTeamBaseModel';

const levelOf = (row: GuildDungeon): TeamLevel => ({
  key: row.id,
  title: row.uititle,
  bossid: row.bossid,
  firstRewards: row.firstdropshow,
  rewards: row.dropshow,
  drops: row.showItem,
  suggest: row.suggest,
});

/** Teams of guild members. */
export class GuildTeamModel extends CrossTeamBaseModel {
  /** Absent until the server has told. */
  protected mDungeonInfo: Sproto['cs_guild_dungeon_info_response'] | undefined;
  private _levels: readonly TeamLevel[] | undefined;

  constructor() {
    super(FightType.GuildFb);
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_guild_dungeon_info, undefined, this._setInfo);
  }

  /** All runs are rewarded again, and so is all help. */
  override OnDayTimer(): void {
    // Makes a copy with both counts at 0 and keeps the rest, such as the first wins. Before the
    // server has told anything there is nothing to reset.
    if (this.mDungeonInfo) this._setInfo({ ...this.mDungeonInfo, profitCount: 0, assistCount: 0 });
  }

  private _setInfo(info: Sproto['cs_guild_dungeon_info_response']): void {
    this.mDungeonInfo = info;
    GG.MessageCenter.dispatch(MessageDef.TEAM_FUBEN_INFO);
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_FBCOUNT);
  }

  /** Runs left today that are rewarded. */
  GetProfitCount(): number {
    const daily = GG.Config.GuildFubenBaseConfig?.profitCount ?? 0;
    // The server counts the runs used, not those left: with 3 a day and 1 used, 2 remain. More
    // used than allowed gives 0, and so does having no answer yet.
    return this.mDungeonInfo ? Math.max(0, daily - (this.mDungeonInfo.profitCount ?? 0)) : 0;
  }

  override GetCount(): number {
    return this.GetProfitCount();
  }

  override GetConfig(): readonly TeamLevel[] {
    this._levels ??= rowsOf(GG.Config.GuildFubenConfig).map(levelOf);
    return this._levels;
  }

  override IsFirst(level: number): boolean {
    // Until the server has told, every level counts as not yet passed.
    return !this.mDungeonInfo?.firstReach?.includes(level);
  }

  override IsNotEnter(level: number): string {
    const needed = this._missingLevel(level);
    return needed ? `联盟${needed}级开启` : '';
  }

  override CheckEnter(level: number): boolean {
    // A missing row is refused here, since `_missingLevel` would take its requirement as 0 and
    // call it open.
    if (!GG.Config.GuildFubenConfig[level]) {
      console.error('配置不存在 => ', level);
      return false;
    }
    const needed = this._missingLevel(level);
    if (needed) GG.UserTips.InfoTip(`联盟${needed}级才能进入`);
    return !needed;
  }

  /** The guild's level that is needed, if it has not reached it. */
  private _missingLevel(level: number): number | undefined {
    const { needlv = 0 } = GG.Config.GuildFubenConfig[level] ?? {};
    // A player without a guild counts as guild level 0. Whatever is returned is above that, so
    // callers can test it for truth: needing 5 with a guild of 4 gives 5, with a guild of 5
    // undefined.
    return needlv > (GG.GangModel.myGangInfo?.mLevel ?? 0) ? needlv : undefined;
  }
}
