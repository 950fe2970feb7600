/*
 * Runs the middle of the start as a chain of callbacks set off by the constructor: the group
 * preload, the group preloadnext, the tables, the models, then figures and map of the first fight.
 * In haste the tables are read right after preload, and enter comes before the fight is prepared.
 * Otherwise the tables wait for preloadnext, and enter waits for the fight. A failure of preload
 * or of the tables ends in cannotStart.
 */
import { ConfigProxy } from '../assets/ConfigProxy';
import { ResLoadManager } from '../assets/ResLoadManager';
import { ResourceUtils } from '../assets/ResourceUtils';
import { GlobalConfig } from '../config/GlobalConfig';
import { Deblocking } from '../core/deblocking/Deblocking';
import { setFreeTest } from '../core/display/whenFree';
import { LocalStorageUtil } from '../core/host/LocalStorageUtil';
import { LocationProperty } from '../core/host/LocationProperty';
import { setFirstSight } from '../core/host/launcher';
import { CDNType, ResCDNUpTime } from '../core/host/ResCDNUpTime';
import { RoleMgr } from '../core/login/RoleMgr';
import { GG } from '../core/registry/GG';
import { resources } from '../engine/res/ResourceManager';
import { clock } from '../engine/time/clock';
import { FightGuideConfig } from '../scene/FightGuideConfig';
import { GameScene } from '../scene/map/GameScene';
import { MapView } from '../scene/map/MapView';
import { LayerManager } from '../ui/framework/LayerManager';
import { cannotStart } from './cannotStart';
import { waitForFirstSight } from './firstSight';
import { isPlayerFree } from './freePlayer';
import { showCount, showStep } from './loadingScreen';

/** Resources that the first minutes need, though the catalogue does not list them among the next to load. */
const soonNeeded = ['cm_json', 'zjm_json', 'tyzy_json', 'liaotian_json', 'ui_hyjm_diban'];

/**
 * The middle of start-up: resources, descriptions, tables, models, and what the first battle needs. Then the callback
 * runs, once.
 */
export class GameApp {
  /**
   * Kept until enter takes it; undefined afterwards, which marks that the player has been let in.
   */
  private mCallback: (() => void) | undefined;
  /** Lets the player in as soon as the models are ready; the rest loads in the background. */
  private readonly _isHasty = LocationProperty.UnPeload();

  constructor(callback: () => void) {
    LocalStorageUtil.initServer();
    this.mCallback = callback;
    // The group preloadnext must be complete before _describeAssets asks for it.
    addSoonNeeded();
    // The SubmitCDN calls come in pairs, false before a stage and true after it, so work that
    // belongs to a stage has to stay between its two calls.
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES, false);
    ResourceUtils.ins().loadGroups('preload', [], this._describeAssets, showResources, this);
  }

  enter(): void {
    RoleMgr.SendPoint(4004);
    const callback = this.mCallback;
    if (!callback) return;
    // Emptied before the call, so that a second enter, even one from inside the callback, stops at
    // the check above.
    this.mCallback = undefined;
    GG.GameSocket.mInit = true;
    callback();
  }

  private _describeAssets(hasFailed: boolean): void {
    if (hasFailed) {
      cannotStart('The archives of the group "preload" cannot be loaded');
      return;
    }
    LocationProperty.UploadEnterGame(11);
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES, true);
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_ZIP, false);
    ConfigProxy.Init();
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_ZIP, true);
    if (this._isHasty) this._readTables();
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_NEXT, false);
    ResourceUtils.ins().loadGroups('preloadnext', [], this._nextLoaded, showResources, this);
  }

  private _nextLoaded(): void {
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_NEXT, true);
    // In haste _describeAssets has already started the tables, and a second reading would set up
    // the models twice.
    if (!this._isHasty) this._readTables();
  }

  private _readTables(): void {
    showStep('读取配置文件', 0.8);
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_ZIP_MAIN, false);
    // Serves both the error handed to the callback and the one thrown by the call itself, so both
    // end at the same place.
    const fail = (error: unknown) => cannotStart(String(error));
    try {
      GlobalConfig.DecompressZip(this._startModels, this, fail);
    } catch (error) {
      fail(error);
    }
  }

  private _startModels(): void {
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_ZIP_MAIN, true);
    showStep('初始游戏数据', 0.8);
    let start = clock.now;
    Deblocking.Init();
    LayerManager.Init();
    GameScene.Init(new MapView());
    setFirstSight(waitForFirstSight);
    setFreeTest(isPlayerFree);
    GG.GuideUtil.Init();
    GG.ActivityKaiFuModel.init();
    GG.ViewManagerImpl.Init();
    console.log('模块初始模块 耗时:', clock.now - start);
    // Reset so that the second log measures InitConfig alone.
    start = clock.now;
    GG.InitConfig();
    console.log('模块初始化Model 耗时:', clock.now - start);
    // In haste the player enters here and the fight loads behind him; otherwise oneDone lets him
    // in. The same flag guards both places, so just one of them calls enter.
    if (this._isHasty) this.enter();
    this._prepareFirstFight();
  }

  private _prepareFirstFight(): void {
    const text = '构建场景数据';
    showStep(text, 0.8);
    ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_FIGHT, false);
    const start = clock.now;
    FightGuideConfig.setFirstRegister(LocationProperty.IsGuide());
    // Counts two jobs, the figures and the map. Each has to call oneDone once, even when it has
    // nothing to load, or the count never reaches 0 and the player is not let in. The first call
    // leaves 1 and returns, the second leaves 0 and goes on.
    let waiting = 2;
    const oneDone = () => {
      if (--waiting) return;
      console.log('战斗初始化完成 耗时:', clock.now - start);
      ResCDNUpTime.SubmitCDN(CDNType.GAME_RES_FIGHT, true);
      if (!this._isHasty) this.enter();
    };
    const figures = FightGuideConfig.GetInitGuideFightRes();
    if (figures.length) {
      console.log('初始化战斗资源数量:', figures.length + 1);
      const show = (loaded: number, total: number) => showCount(text, loaded, total);
      ResLoadManager.instance.loadDragonbonesList(figures, oneDone, undefined, [], show);
    } else oneDone();
    const map = FightGuideConfig.GetInitSceneRes();
    if (map) ResLoadManager.instance.loadByPath(map, oneDone);
    else oneDone();
  }
}

function addSoonNeeded(): void {
  const keys = resources.catalogue.groupKeys('preloadnext');
  // Without such a group in the catalogue there is nothing to extend.
  if (!keys) return;
  // Keeps only names that the resources know and the group does not yet hold, so no key is listed
  // twice.
  const missing = soonNeeded.filter((name) => resources.hasRes(name) && !keys.includes(name));
  resources.catalogue.defineGroup('preloadnext', [...keys, ...missing], true);
}

/**
 * Shared by both groups, so the count is shown anew for the second one under the same text.
 */
function showResources(loaded: number, total: number): void {
  showCount('资源加载', loaded, total);
}
