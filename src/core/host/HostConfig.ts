import { capabilities } from '../../engine/base/capabilities';
import { isGameMaster, launcher } from './launcher';
import { type ClientConfig, hostPage } from './page';
import { parseQuery } from './pageQuery';

const read = (key: string, fallback = false): boolean => Boolean(HostConfig.GetClientConfig(key, fallback));

/** The launch switches of the page, and what its address says. A switch is read anew on every call. */
export class HostConfig {
  /** Parameters of the page address. */
  static urlParam = new Map<string, string>();

  /** The value of a switch; null counts as absent. */
  static GetClientConfig<T>(key: string, fallback: T): T {
    return (hostPage().__CONFIG__?.__CLIENT_CONFIG_PARAM__?.[key] as T | null | undefined) ?? fallback;
  }

  static SetClientConfig(key: string, value: unknown): void {
    const page = hostPage();
    page.__CONFIG__ ??= {};
    page.__CONFIG__.__CLIENT_CONFIG_PARAM__ ??= {} as ClientConfig;
    page.__CONFIG__.__CLIENT_CONFIG_PARAM__[key] = value;
  }

  static GetQueryString(name: string): string | null {
    return parseQuery(hostPage().location?.href ?? '').get(name) ?? null;
  }

  /** The game's id, part of every resource address. */
  static get VerPlat(): number | string {
    return hostPage().__CONFIG__?.__GAME_ID__ || 999999;
  }

  static GetGameVer(): number {
    const server = launcher().Main.mConnectServerData;
    return Math.max(server?.version || 0, server?.tmpvs || 0);
  }

  /** The version that is installed on the device, if it may be used. */
  static GetLocalGameVer(): number | string | undefined {
    return read('useCache') ? hostPage().__GAME_VER__ : undefined;
  }

  /** Whether payments use the list of prices for Android, else the one for iOS. */
  static isAndroidRecharge(): boolean {
    const asked = isGameMaster() ? HostConfig.GetQueryString('os') : null;
    if (asked === 'ios' || asked === 'android') return asked === 'android';
    const forced = Number(HostConfig.GetClientConfig('forceRecharType', 0));
    if (forced === 1 || forced === 2) return forced === 1;
    const system = capabilities.os.toLowerCase();
    if (['ios', 'windows phone', 'mac os'].includes(system)) return false;
    if (!['android', 'windows pc'].includes(system)) console.log('未知系统!!!!');
    return true;
  }

  static IsFullScreen(): boolean {
    return Boolean(hostPage().__CONFIG__?.__IS_FULL_SCREEN__);
  }

  static GetPlatformKey(): string | undefined {
    return HostConfig.GetClientConfig<string | undefined>('platformKey', undefined);
  }

  static IsShowShare = () => read('share');
  static IsShowShareAchien = () => read('shareAchien');
  static IsShowFollow = () => read('follow');
  static IsShowRealName = () => read('realName');
  static IsShowBindPhone = () => read('bindPhone');
  static IsShowQQGroup = () => read('qqGroup');
  static IsShowCuServer = () => read('cuServer');
  static UseKTX = () => read('useKTX');
  /** Windows of small hosts have no close button. */
  static SmallSys = () => read('smallSys');
  /** Starts with the tutorial fight. */
  static IsGuide = () => read('guide');
  static IsWecome = () => read('webcome', true);
  static IsActivationCode = () => read('activationCode');
  static NotImgFormat = () => read('notImgFormat');
  static NotHideHurtNum = () => read('notHideHurtNum');
  /** Hides everything that costs money. */
  static UnRecharge = () => read('unRecharge');
  /** Enters the game without waiting for what can load later. */
  static UnPeload = () => read('unPeload');
  static UnCFExec = () => read('unCFExec');
  static UseCache = () => read('useCache');
  static IsShowInvitation = () => read('invitation');
  static IsStore = () => read('store');
  static HasStored = () => read('isStore');
  static IsOnline = () => read('online');
  static IsCheckMsgLct = () => read('checkMsgLct');
}
