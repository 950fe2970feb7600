import { BattleAICtl } from '../../battle/ai/BattleAICtl';
import { BattleGuideAICtl } from '../../battle/ai/BattleGuideAICtl';
import { FightResultType } from '../../battle/constants/battle';
import { FightConst } from '../../battle/constants/FightConst';
import { SceneViewType } from '../../battle/constants/kinds';
import type { FightDrop } from '../../battle/contracts';
import { type FightEnd, type FightListener, FightNotify } from '../../battle/models/FightNotify';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import { Verdicts } from '../../battle/reports/Verdicts';
import type { FightAvatarViewBase } from '../../battle/things/FightAvatarViewBase';
import { GG } from '../../core/registry/GG';
import { clock } from '../../engine/time/clock';
import type { WindowName } from '../../ui/framework/windows';
import { FightGuideConfig } from '../FightGuideConfig';
import { GameScene } from './GameScene';
import { MapViewBase } from './MapViewBase';

const RESULT_DELAY = 3800;

/** Pictures that fill the screen before a skill. */
const splashes: readonly WindowName[] = ['HeJiEffectPanel', 'BaguaSkillShowPanel'];
/** What belongs to a battle and closes with it. */
const battleWindows: readonly WindowName[] = [
  ...splashes,
  'GeneralZhenRongRestraintPanel',
  'GeneralCampTeXingPanel',
  'FightShowAttrsWin',
];

/** The map on which battles with the server's word are fought. */
export class MapFightView extends MapViewBase implements Partial<FightListener> {
  private readonly _ai: BattleAICtl;
  private _playTime = 0;

  constructor() {
    super(GG.FightModel!);
    this._ai = FightGuideConfig.IsGuide
      ? new BattleGuideAICtl(this.ctlInfo, FightGuideConfig)
      : new BattleAICtl(this.ctlInfo);
    FightNotify.n.register(this);
    FightNotify.n.register(new Verdicts(this.ctlInfo));
  }

  get type(): SceneViewType {
    return SceneViewType.Fight;
  }

  /** Battles run on while a window covers them. */
  protected override isResting(): boolean {
    return false;
  }

  enterFight(): void {
    this.ctlInfo.FightJointTime = FightConst.FightFirstJointTime;
    const story = GG.FightModel!.storyStart;
    if (story) GG.ViewManager.open('StoryDialogBaseView', story);
  }

  addFightEntitys(things: ThingInfo[]): void {
    this.loadDrbAvatars(things);
  }

  delFightEntity({ handler = 0, type }: { handler?: number; type?: number }): void {
    this.delEntity(handler, type);
  }

  movePathsFightEntity({
    handler = 0,
    points = [],
  }: {
    handler?: number;
    points?: { x?: number; y?: number }[];
  }): void {
    this.movePaths(
      handler,
      points.map(({ x = 0, y = 0 }) => ({ x, y })),
    );
  }

  /** The player's figures celebrate or mourn, and all players are visible again. */
  fightBattleResult(isWin: boolean): void {
    closeAll(splashes);
    const { atr } = this.ctlInfo;
    for (const handler of [...this.model.getGenerals(), this.model.getMainPlayer()]) {
      const figure = atr.findFighter(handler);
      if (!figure) continue;
      figure.resetRun();
      figure.setFightResult(isWin ? FightResultType.Win : FightResultType.Fail);
      if (figure.isSteady || figure.isRun) figure.fightResult(isWin);
    }
  }

  exitFight(): void {
    clock.removeFrame(this._begin, this);
    closeAll(battleWindows);
    this.exit();
    this._ai.stop();
    this.ctlInfo.DAH.clear();
  }

  autoFightChange(isOn: boolean): void {
    this._ai.autoFight(isOn);
  }

  /** What was won falls down around whom the player leads. */
  fightFallDowns(_message: unknown, drops: readonly FightDrop[]): void {
    const { atr } = this.ctlInfo;
    if (atr.centerAvatar) atr.fallDowns(atr.centerAvatar.x, atr.centerAvatar.getTargetY(), drops);
  }

  changeSoulEvo(handler: number): void {
    const figure = this.ctlInfo.atr.findFighter(handler) as (FightAvatarViewBase & SoulBearer) | undefined;
    figure?.changeAvatar?.(undefined, 1);
  }

  updateFightMainPlayer(): void {
    this.ctlInfo.atr.updateMainGeneral();
  }

  /** Won: shows the last blow in slow motion, then the result; only the result if the battle is not on screen. */
  fightSlow(result: FightEnd): void {
    if (!GameScene.IsFight()) {
      result.DoExecute();
      return;
    }
    clock.after(RESULT_DELAY, () => result.DoExecute());
    this.ctlInfo.atr.fightSlow();
    GG.ViewManager.open('WinEffect');
  }

  PauseFight(): void {
    const { clock: time } = this.ctlInfo;
    if (!time.timeScale) return;
    this._playTime = time.timeScale;
    time.timeScale = 0;
  }

  ResumeFight(): void {
    const { clock: time } = this.ctlInfo;
    if (!time.timeScale) time.timeScale = this._playTime || 1;
  }

  protected override initComplete(): void {
    clock.addFrame(this._begin, this);
    this._begin();
  }

  /** The fight begins only once the player sees the map. */
  private _begin(): void {
    if (GameScene.GetMap().isCurtained) return;
    clock.removeFrame(this._begin, this);
    GG.FightModel!.startFightScene();
    this._ai.start();
  }
}

interface SoulBearer {
  changeAvatar?(avatarId: string | undefined, scale: number): void;
}

function closeAll(names: readonly WindowName[]): void {
  for (const name of names) if (GG.ViewManager.isShow(name)) GG.ViewManager.close(name);
}
