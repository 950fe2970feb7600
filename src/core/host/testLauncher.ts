/*
 * Builds the launcher and page that tests run against and installs both through their setters.
 * Calls that a test may want to check go into one shared list, in the order they were made; plain
 * queries such as the platform id answer with fixed values and leave no trace. The returned object
 * exposes that list along with the page and launcher data.
 */
import type { Launcher, LauncherMain } from './launcher';
import { setLauncher } from './launcher';
import { type HostPage, setHostPage } from './page';

export interface TestHost {
  page: HostPage;
  /**
   * Writable here, so that a test can set launcher data after the start, as with mCreateRoleData.
   */
  main: { -readonly [Key in keyof LauncherMain]: LauncherMain[Key] };
  /** What the client called of the launcher, with the first argument. */
  calls: [name: string, argument?: unknown][];
}

/** For tests: a page without hooks and a launcher that notes what it is told. */
export function startTestHost(page: HostPage = {}): TestHost {
  const calls: TestHost['calls'] = [];
  const note = (name: string) => (argument?: unknown) => void calls.push([name, argument]);
  const main: TestHost['main'] = {
    UpdateLoadingUI: (...values) => void calls.push(['UpdateLoadingUI', values]),
    ShowGame: note('ShowGame'),
    mConnectServerData: { id: 7, name: '七服', ip: 'localhost:1' },
    mToken: 'token',
    UserName: 'account',
  };
  const launcher: Partial<Launcher> = {
    Main: main,
    WindowData: {
      alert: note('alert'),
      // Not made with note, which would add an undefined second entry and no longer equal
      // ['Reload'].
      Reload: () => void calls.push(['Reload']),
      _GetPlatformId: () => 3,
      _GetResAddr: () => '',
    },
    UpLoadData: { UploadEnterGame: note('UploadEnterGame'), UploadRecharge: note('UploadRecharge') },
    HttpHelper: { SendPoint: note('SendPoint') },
    GameServerData: { HasRecentSvr: () => false },
  };
  setLauncher(launcher as Launcher);
  setHostPage(page);
  return { page, main, calls };
}
