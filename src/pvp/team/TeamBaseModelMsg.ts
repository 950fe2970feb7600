import { FightType } from '../../battle/constants/FightType';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseClass } from '../../core/registry/BaseClass';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { TeamBaseModel } from './TeamBaseModel';

/** What the main screen tells of. */
const shown: readonly number[] = [FightType.CrossTeamFb, FightType.GuildFb, FightType.AnimalFb];

/** Hands what the server tells of teams to the model of their kind. */
export class TeamBaseModelMsg extends BaseClass {
  private readonly _models = new Map<number, TeamBaseModel>();

  constructor() {
    super();
    const { sc_team_info, sc_team_list, sc_team_one } = S2cProtocol;
    GG.GameSocket.AddHandler(sc_team_info, this._takeOwn, this);
    GG.GameSocket.AddHandler(sc_team_list, (list) => this._models.get(list.raidtype ?? 0)?._DoTeamList(list), this);
    GG.GameSocket.AddHandler(sc_team_one, (team) => this._models.get(team.raidtype ?? 0)?._ChageTeam(team), this);
  }

  static Add(model: TeamBaseModel): void {
    TeamBaseModelMsg.ins()._models.set(model.mRaidType, model);
  }

  /** Whoever is in no team is in none of any kind. */
  private _takeOwn(team: Sproto['sc_team_info_request']): void {
    const { raidtype = 0 } = team;
    if (raidtype) this._models.get(raidtype)?._DoTeamInfo(team);
    else for (const model of this._models.values()) model._DoTeamInfo();
    if (!raidtype || shown.includes(raidtype)) GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_MAIN_INFO);
  }
}
