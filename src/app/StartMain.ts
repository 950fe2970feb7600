/*
 * Leads start-up along a chain of callbacks: the constructor prepares loading and modules, then
 * come the catalogue, the theme and `GameApp`, whose callback ends in the login at the socket. A
 * catalogue or theme that fails leads to `cannotLoad`, which offers a reload. The retry limit in
 * `resources` is shared by these steps, high until `_enter` and low from then on.
 */
import './schema';
import { AssetAdapter } from '../assets/AssetAdapter';
import { ImageFormat } from '../assets/ImageFormat';
import { CompressTextureProcessor } from '../assets/packs/CompressTextureProcessor';
import { ImageKTXProxy } from '../assets/packs/ImageKTXProxy';
import { ResetProcessor } from '../assets/packs/packProcessors';
import { ResMgr } from '../assets/ResMgr';
import { ResourceUtils } from '../assets/ResourceUtils';
import { ResVersionManager } from '../assets/ResVersionManager';
import { ThemeAdapter } from '../assets/ThemeAdapter';
import { installErrorReporter } from '../core/host/ErrorReporter';
import { LocationProperty } from '../core/host/LocationProperty';
import { launcher } from '../core/host/launcher';
import { hostPage } from '../core/host/page';
import { CDNType, ResCDNUpTime } from '../core/host/ResCDNUpTime';
import { RoleMgr } from '../core/login/RoleMgr';
import { GG } from '../core/registry/GG';
import { capabilities } from '../engine/base/capabilities';
import { resources } from '../engine/res/ResourceManager';
import { setAssetAdapter } from '../engine/ui/adapters';
import { GameSocket } from '../net/GameSocket';
import { GameRechargeUtil } from '../recharge/GameRechargeUtil';
import { connectDialogs } from '../ui/tips/playerDialogs';
import { soundButtons } from './buttonSteps';
import { cannotLoad } from './cannotStart';
import { GameApp } from './GameApp';
import { catalogueFile, RESOURCES } from './loadAhead';
import { showStep } from './loadingScreen';
import { createModules } from './modules';
import { preloadWindows } from './preloadWindows';
import { registerWindows } from './windows';

/** During start-up a file is requested again and again, since nothing works without it. */
const PATIENT_RETRIES = 100000;
/**
 * In force from `_enter` on, when one missing file need no longer hold up everything.
 */
const USUAL_RETRIES = 3;
const LOADING_THREADS = 5;

/** Pictures of these folders come in compressed packs. */
const packed = ['atlas/', 'dragonbones/', 'image/', 'map/', 'movie/'].map((folder) => `assets/${folder}`);

/** Starts the client and leads it up to the sign-in at the game server. */
export class StartMain {
  /**
   * Set early in the constructor, because the static catalogue step reaches the theme step through
   * it.
   */
  static instance: StartMain;

  static RunGame(): void {
    // The constructor stores the object itself, and has already asked for the catalogue when the
    // points below are sent.
    new StartMain();
    RoleMgr.SendPoint(4001);
    LocationProperty.UploadEnterGame(9);
  }

  private constructor() {
    // Goes first, so that the reporter is in place for the steps that follow.
    installErrorReporter();
    StartMain.instance = this;
    LocationProperty.init();
    GameSocket.ins();
    ImageFormat.TexImageFormat();
    // Must be set before the catalogue is asked for, at the end of this constructor.
    resources.maxRetries = PATIENT_RETRIES;
    resources.maxThreads = LOADING_THREADS;
    setAssetAdapter(new AssetAdapter());
    // `init` runs only if `UseKTX` says yes, and pictures keep their usual processor unless both
    // do.
    if (LocationProperty.UseKTX() && ImageKTXProxy.init()) this._useCompressedTextures();
    createModules();
    ResVersionManager.Init();
    ResMgr.Init();
    ResMgr.GmInit();
    StartMain.LoadResVersionComplate();
  }

  static LoadResVersionComplate(): void {
    showStep('加载配置文件', 0.4);
    if (hostPage().TEST_LOAD_ATLAS) console.log('当前使用图集！！！');
    // The same path that `loadAhead` uses, so both ask for the same catalogue.
    const catalogue = catalogueFile();
    const loader = ResourceUtils.ins();
    loader.addConfig(catalogue, RESOURCES);
    // `false` is sent before the request and `true` once it has succeeded; the theme is reported
    // by the same pair.
    ResCDNUpTime.SubmitCDN(CDNType.RES_JSON, false);
    loader.loadConfig(() => StartMain.instance._loadTheme(), undefined, cannotLoad);
  }

  private _loadTheme(): void {
    ResCDNUpTime.SubmitCDN(CDNType.RES_JSON, true);
    showStep('加载主题文件', 0.6);
    ResCDNUpTime.SubmitCDN(CDNType.THM_JS, false);
    const theme = 'resource/default.thm.json';
    new ThemeAdapter().getTheme(
      theme,
      () => this._themeLoaded(),
      () => cannotLoad(theme),
    );
  }

  private _themeLoaded(): void {
    RoleMgr.SendPoint(4002);
    LocationProperty.UploadEnterGame(10);
    ResCDNUpTime.SubmitCDN(CDNType.THM_JS, true);
    // `_enter` does not run in sequence here but when `GameApp` calls back.
    new GameApp(() => this._enter());
    console.log('game renderMode :', capabilities.renderMode);
    soundButtons();
  }

  private _enter(): void {
    resources.maxRetries = USUAL_RETRIES;
    registerWindows();
    connectDialogs(GameRechargeUtil.Open);
    preloadWindows();
    LocationProperty.InitWindowFun();
    LocationProperty.ResetRESLoader();
    // A total of 1 also ends the waiting message: `showStep` cancels the old alarm and sets no new
    // one.
    showStep('进入游戏', 1, 5);
    ResCDNUpTime.SubmitCDN(CDNType.SC_ENTER_GAME, false);
    GG.GameSocket.login(launcher().Main.mConnectServerData?.ip ?? '');
  }

  /**
   * The processor in use is fetched before the new one replaces it, and is handed on for the new
   * one to work with.
   */
  private _useCompressedTextures(): void {
    ResetProcessor();
    // Looks for the folder anywhere in the address, so a prefix does no harm:
    // `resource/assets/image/a.png` is packed, `resource/assets/other/a.png` is plain.
    const isPlain = (url: string) => !packed.some((folder) => url.includes(folder));
    resources.setProcessor('image', new CompressTextureProcessor(isPlain, resources.getProcessor('image')!));
  }
}
