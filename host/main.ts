import type { Launcher } from '../src/core/host/launcher';
import type { HostPage } from '../src/core/host/page';
import { openCashier } from './page/cashier';
import { attachDeveloperPanel } from './page/developer';
import { noteCall, offerHooks } from './page/hooks';
import { keyboard } from './page/keyboard';
import { updateLoading } from './page/loading';
import { notices } from './page/notice';
import { part, setPhase } from './page/phase';
import { Socket } from './page/Socket';
import { type Choice, fetchLaunchData, type LaunchData, signIn } from './page/signIn';
import { switches } from './page/switches';

/** Loaded while the player signs in, so that the page itself needs none of it. */
const loadClient = () => import('../src/app/main');

/** Milliseconds. A browser itself waits for a script as long as the line does not break. */
const CLIENT_PATIENCE = 60_000;

let isShown = false;

function showGame(): void {
  if (isShown) return;
  isShown = true;
  part('loading').hidden = true;
  part('backdrop').hidden = true;
  setPhase('game');
}

function followSocket(): void {
  Socket.ins().onStatus = (status) => {
    if (part('sign-in').hidden === false) return;
    if (status === Socket.STATUS_DISCONNECT) setPhase('disconnected');
    else if (status === Socket.STATUS_COMMUNICATION) setPhase(isShown ? 'game' : 'loading');
  };
}

/** As soon as the client knows where its resources lie, it can begin to load them. */
async function learnResources(): Promise<LaunchData> {
  const launch = await fetchLaunchData();
  const WindowData: Launcher['WindowData'] = {
    alert: (text) => text && notices.add(text),
    Reload: () => notices.whenRead(() => location.reload()),
    _GetPlatformId: () => 1,
    _GetResAddr: () => launch.resources,
  };
  Object.assign(globalThis, { WindowData, verData: { __base_ver__: launch.version } });
  return launch;
}

function createLauncher(choice: Choice): Omit<Launcher, 'WindowData'> {
  return {
    Main: {
      UpdateLoadingUI: updateLoading,
      ShowGame: showGame,
      mConnectServerData: choice.server,
      mToken: choice.token,
      lid: choice.lid,
      UserName: choice.account,
      GmLevel: choice.gmLevel,
    },
    Socket,
    KeyboardUtils: keyboard,
    UpLoadData: {
      UploadEnterGame: (point) => noteCall('UploadEnterGame', [point]),
      UploadRecharge: (order) => noteCall('UploadRecharge', [order]),
    },
    HttpHelper: { SendPoint: (point) => noteCall('SendPoint', [point]) },
    GameServerData: { HasRecentSvr: () => choice.hasRecent },
  };
}

function describePage(): void {
  const page = globalThis as HostPage;
  page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: switches, __ERROR_UP_URL__: '/launcher/error' };
  page.__REC__ = openCashier;
  Object.assign(page, inviterOf(location.search));
  offerHooks();
}

/** An invitation's link says who sent it. */
function inviterOf(query: string): Partial<HostPage> {
  const link = new URLSearchParams(query);
  const names = ['from_act_id', 'from_act_svrid', 'from_act_account'];
  return Object.fromEntries(names.flatMap((name) => (link.has(name) ? [[name, link.get(name)]] : [])));
}

/** Each change starts the development server anew, and the page with it. */
function reloadOnChange(): void {
  let wasOpen = false;
  new EventSource('/live').onopen = () => {
    if (wasOpen) location.reload();
    wasOpen = true;
  };
}

/** The line has nothing else to do while the player signs in. What fails here is tried again and told after that. */
async function loadTables(launching: Promise<LaunchData>): Promise<void> {
  try {
    const client = await loadClient();
    await launching;
    await client.loadAhead();
  } catch {
    // The game's start loads the same again and reports the error.
  }
}

async function run(): Promise<void> {
  if (import.meta.env.DEV) {
    reloadOnChange();
    attachDeveloperPanel();
  }
  const launching = learnResources();
  const signingIn = signIn(launching);
  requestAnimationFrame(() => setTimeout(() => loadTables(launching)));
  const choice = await signingIn;
  if (choice.gmLevel) attachDeveloperPanel();
  part('sign-in').hidden = true;
  part('loading').hidden = false;
  setPhase('loading');
  followSocket();
  describePage();
  Object.assign(globalThis, createLauncher(choice));
  const tooLate = new Promise<never>((_, fail) => {
    setTimeout(() => fail(new Error('The client does not arrive')), CLIENT_PATIENCE);
  });
  const client = await Promise.race([loadClient(), tooLate]);
  // For the developer's console and the browser tests, which find controls through it.
  Object.assign(globalThis, { game: await client.startGame(part('game')) });
}

run().catch((error: Error) => {
  console.error(error);
  notices.add('游戏暂时无法进入，请重新加载');
  notices.whenRead(() => location.reload());
});
