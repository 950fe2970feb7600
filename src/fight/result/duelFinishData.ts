import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { BattleDefaultFinishData } from './BattleDefaultFinishData';

/** The end of a battle in the rank arena. */
export class ArenaPKFinishData extends BattleDefaultFinishData {
  override DoExecute(): void {
    if (this.isWin) this.open('ArenaPKResultPanel', this.claimArenaAndLeave, this.duel);
    else this.open('PVPResultFailPanel', this.leave, this.duel);
  }
}

/** The end of a battle in the season's ladder. */
export class ZHENGBAPKFinishData extends BattleDefaultFinishData {
  result = 0;
  /** How both stand on the ladder. */
  owner: Sproto['pk_result_info'] | undefined;
  target: Sproto['pk_result_info'] | undefined;

  override DoExecute(): void {
    const leave = (isPromoted?: boolean) => {
      this.exit();
      if (isPromoted) GG.ViewManager.open('UnparalledPromotPanle');
    };
    this.show('UnparalleledResultPanle', leave, this.result, this.owner, this.target, leave, ...this.duel);
  }
}

/** The end of a battle in the arena of all servers. */
export class ArenaWorldFinishData extends BattleDefaultFinishData {
  result = 0;
  owner: Sproto['kfarena_match_info'] | undefined;
  target: Sproto['kfarena_match_info'] | undefined;
  /** What the battle has changed, and the score after it. */
  score = 0;
  newScore = 0;

  override DoExecute(): void {
    const { result, owner, target, rewards, leave, score, newScore, duel } = this;
    this.show('ArenaWorldResultWin', leave, result, owner, target, rewards, leave, score, ...duel, newScore);
  }
}

/** The end of a battle for a castle of the guilds. */
export class lmzbFinishData extends BattleDefaultFinishData {
  resultData: Sproto['sc_guild_castle_result_request'] | undefined;

  override DoExecute(): void {
    const leave = () => {
      this.exit();
      if (!GG.getFightModel()?.isInMap()) GG.ViewManager.open('lmzbMapView');
    };
    this.show('lmzbResultPanel', leave, this.isWin, this.resultData, leave);
  }
}
