import { FightType } from '../../battle/constants/FightType';
import { currentFight } from '../../battle/models/currentFight';
import { MonsterDataManager } from '../../battle/records/MonsterDataManager';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import '../../battle/schema';
import '../schema';
import { toRewards } from '../../core/money/toRewards';
import { BattleDefaultFinishData } from './BattleDefaultFinishData';
import { type BattleFinishData, openAnew } from './BattleFinishData';
import { ArenaPKFinishData, ArenaWorldFinishData, lmzbFinishData, ZHENGBAPKFinishData } from './duelFinishData';

const WON = 1;

/** Turns the server's results of battles into the windows that show them. */
export class RaidModel extends BaseSystem {
  /** How the last battle against the boss of a stage ended; nothing before the first. */
  isWin: number | boolean | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_raid_chapter_boss_result, this._DoBossResult);
    this.regNetMsg(S2cProtocol.sc_raid_sweep_reward, this._sweep);
    this.regNetMsg(S2cProtocol.sc_raid_chapter_mondata, ({ mondata = [] }) => {
      MonsterDataManager.ins().addConfigs(mondata);
    });
    this.regNetMsg(S2cProtocol.sc_arena_pk_result, this._arena);
    this.regNetMsg(S2cProtocol.sc_arenaking_pk_result, this._ladder);
    this.regNetMsg(S2cProtocol.sc_arenaworld_pk_result, this._worldArena);
    this.regNetMsg(S2cProtocol.sc_guild_castle_result, this._castle);
    this.regNetMsg(S2cProtocol.sc_teamrob_quick_rob_result, this._rob);
  }

  private _DoBossResult(message: Sproto['sc_raid_chapter_boss_result_request']): void {
    const { result = 0, rewards, star, damage, owner, enemy, hp, maxhp, count, total } = message;
    if (GG.getFightModel()?.isInMap()) {
      const finish = this._finish(new BattleDefaultFinishData(), result, {
        ret: result,
        rewards: toRewards(rewards),
        star,
        damage,
        ownerInfo: owner,
        enemyInfo: enemy,
        hp,
        maxhp,
        count,
        total,
      });
      const story = exitStory();
      const go = () => GG.getFightModel()?.setFightResult(finish);
      finish.isAfterTalk = story !== undefined;
      if (!story || !openAnew('StoryDialogBaseView', story, go)) go();
    }
    this.isWin = result;
    GG.MessageCenter.dispatch(MessageDef.GUANQIA_CHANGE, result);
  }

  /** A stage that was won without a battle. */
  private _sweep({ result, rewards }: Sproto['sc_raid_sweep_reward_request']): void {
    openAnew(result ? 'ResultWinPanel' : 'ResultFailPanel', toRewards(rewards), () => {});
  }

  private _arena({ result, rewards, owner, enemy }: Sproto['sc_arena_pk_result_request']): void {
    const [won, kind] = [toRewards(rewards), FightType.Arena];
    if (GG.getFightModel()?.isInMap()) {
      const sides = { rewards: won, ownerInfo: owner, enemyInfo: enemy, fightType: kind };
      this._tell(this._finish(new ArenaPKFinishData(), result, sides));
    } else {
      const claim = () => GG.Arena.sendGetRewards();
      openAnew('ArenaPKResultPanel', won, claim, kind, owner, enemy, true);
    }
  }

  private _ladder(message: Sproto['sc_arenaking_pk_result_request']): void {
    if (!GG.getFightModel()?.isInMap()) return;
    const { result = 0, owner, target, ownerInfo, enemyInfo } = message;
    const sides = { result, owner, target, ownerInfo, enemyInfo, fightType: FightType.ArenaKing };
    this._tell(this._finish(new ZHENGBAPKFinishData(), result, sides));
  }

  private _worldArena(message: Sproto['sc_arenaworld_pk_result_request']): void {
    if (!GG.getFightModel()?.isInMap()) return;
    const { result = 0, score: newScore = 0, rewards, owner: ownerInfo, enemy: enemyInfo } = message;
    const { myMatchInfo: owner, enemyMatchInfo: target, myScore } = GG.ArenaWorldModel;
    const sides = { owner, target, ownerInfo, enemyInfo, fightType: FightType.ArenaWorld };
    const gained = { rewards: toRewards(rewards), score: newScore - myScore, newScore };
    this._tell(this._finish(new ArenaWorldFinishData(), result, { result, ...sides, ...gained }));
  }

  private _castle(resultData: Sproto['sc_guild_castle_result_request']): void {
    if (!GG.getFightModel()?.isInMap()) return;
    this._tell(this._finish(new lmzbFinishData(), resultData.result, { resultData }));
  }

  /** Robbing grain is usually decided without a battle. A battle that is running has nothing to do with it. */
  private _rob({ result = 0, rewards }: Sproto['sc_teamrob_quick_rob_result_request']): void {
    const fightType = FightType.JunTuan;
    const own = { ret: result, rewards: toRewards(rewards), fightType };
    const finish = this._finish(new BattleDefaultFinishData(), result, own);
    if (GG.getFightModel()?.getFightType() === fightType) this._tell(finish);
    else {
      finish.entry = undefined;
      finish.DoExecute();
    }
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_CROPS);
  }

  /** Missing values keep their defaults. The result belongs to the battle that is on now. */
  private _finish<Data extends BattleFinishData>(data: Data, result: number | undefined, values: Partial<Data>): Data {
    const told = Object.entries(values).filter(([, value]) => value !== undefined);
    const fight = GG.getFightModel();
    const entry = fight?.isInMap() ? fight.fightInfo : undefined;
    return Object.assign(data, Object.fromEntries(told), { isWin: result === WON, entry });
  }

  private _tell(finish: BattleFinishData): void {
    GG.getFightModel()?.setFightResult(finish);
  }
}

/** The story that the end of the current stage tells. */
function exitStory(): number | undefined {
  if (currentFight.fbType !== FightType.FBoss) return undefined;
  return GG.Config.InstanceBaseConfig?.exitDrama?.[currentFight.fbId];
}
