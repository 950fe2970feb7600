import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GuildBosses } from './GuildBosses';

type Status = Sproto['sc_guild_castle_status_info_request'];

const [ofPlayers, ofGuilds] = [1, 2];

/** The battle for the castles. */
export class CastleBattle extends GuildBosses {
  /** Every castle: its hit points in hundredths of a percent, and who holds it. */
  castleinfoLmzb: Sproto['guild_castle'][] = [];
  /** The guilds in the battle, and the castles that each attacks. */
  guildinfosLmzb: Sproto['guild_castle_attacker'][] = [];
  /** The last answers: rankings by their kind, and a castle with those who attack it. */
  readonly rankingsLmzb = new Map<number, Sproto['sc_guild_castle_rank_info_request']>();
  cityLmzb: Sproto['sc_guild_castle_get_info_request'] | undefined;
  /** 1 while the battle is on. */
  statusLmzb = 0;
  /** Server seconds. */
  starttimeLmzb = 0;
  endtimeLmzb = 0;
  /** Challenges that the player has used, and bought. */
  hastimesLmzb = 0;
  buytimesLmzb = 0;
  /** Who won it last, and what the player has done since. */
  guildidLmzb = 0;
  guildnameLmzb = '';
  worshipinfoLmzb: Sproto['guild_castle_winner'] | undefined;
  hasworshipLmzb = false;
  hasrewardLmzb = false;

  constructor() {
    super();
    const { MessageCenter: bus } = GG;
    this.regNetMsg(S2cProtocol.sc_guild_castle_infos, ({ castleinfos = [] }) => {
      this.castleinfoLmzb = castleinfos;
      bus.dispatch(MessageDef.LMZB_MAIN_INFO_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_guild_castle_lines, ({ guildinfos = [] }) => {
      this.guildinfosLmzb = guildinfos;
      bus.dispatch(MessageDef.LMZB_LINE_INFO_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_guild_castle_status_info, this._takeStatus);
    this.regNetMsg(S2cProtocol.sc_guild_castle_get_info, (city) => {
      this.cityLmzb = city;
      bus.dispatch(MessageDef.LMZB_CITY_INFO, city);
    });
    this.regNetMsg(S2cProtocol.sc_guild_castle_rank_info, (ranking) => {
      this.rankingsLmzb.set(ranking.ranktype ?? 0, ranking);
      if (ranking.ranktype === ofPlayers) bus.dispatch(MessageDef.LMZB_RANK_INFO_1, ranking);
      else if (ranking.ranktype === ofGuilds) bus.dispatch(MessageDef.LMZB_RANK_INFO_2, ranking);
    });
    this.regNetMsg(S2cProtocol.sc_guild_castle_worship_info, this._takeWorship);
  }

  getCastleinfo(id: number): Sproto['guild_castle'] | undefined {
    return this.castleinfoLmzb.find(({ castleid }) => castleid === id);
  }

  /** Tells that the map was opened (1) or closed (2). */
  LmzbOpenui(optype: number): void {
    this.Rpc(C2sProtocol.cs_guild_castle_open_ui, { optype });
  }

  GetCityInfo(castleid: number): void {
    this.Rpc(C2sProtocol.cs_guild_castle_get_info, { castleid });
  }

  LmzbChallenge(castleid: number): void {
    this.Rpc(C2sProtocol.cs_guild_castle_challenge, { castleid });
  }

  BuyLmzbChallenge(): void {
    this.Rpc(C2sProtocol.cs_guild_castle_buy_challenge);
  }

  /** Asks for a ranking: 1 of players, 2 of guilds. */
  GetLmzbRank(ranktype: number): void {
    this.Rpc(C2sProtocol.cs_guild_castle_rank_info, { ranktype });
  }

  /** Worships the winner (1), or takes the reward of his guild (2). */
  LmzbWorship(optype: number): void {
    this.Rpc(C2sProtocol.cs_guild_castle_worship, { optype });
  }

  /** Takes the fields that the mask names, and keeps the others. */
  private _takeStatus({ mask = [], ...told }: Status): void {
    const takers: Readonly<Record<number, () => void>> = {
      1: () => (this.statusLmzb = told.status ?? 0),
      2: () => (this.starttimeLmzb = told.starttime ?? 0),
      3: () => (this.endtimeLmzb = told.endtime ?? 0),
      4: () => (this.hastimesLmzb = told.hastimes ?? 0),
      5: () => (this.buytimesLmzb = told.buytimes ?? 0),
    };
    for (const field of mask) takers[field]?.();
    GG.MessageCenter.dispatch(MessageDef.LMZB_CASTLE_STATUS_UPDATE);
  }

  private _takeWorship(told: Sproto['sc_guild_castle_worship_info_request']): void {
    this.hasworshipLmzb = told.hasworship ?? false;
    this.hasrewardLmzb = told.hasreward ?? false;
    this.guildidLmzb = told.guildid ?? 0;
    this.guildnameLmzb = told.guildname ?? '';
    this.worshipinfoLmzb = told.worshipinfo;
    GG.MessageCenter.dispatch(MessageDef.LMZB_MOBAI_STATUS_UPDATE);
  }
}
