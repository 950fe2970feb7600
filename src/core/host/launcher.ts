import type { describeActor } from '../../actor/actorReport';
import type { PaymentOrder } from '../../recharge/PaymentEntry';

/** The server that the player picked before the client started. */
export interface ConnectServerData {
  id: number;
  name: string;
  /** Host and port, joined by a colon. */
  ip: string;
  version?: number;
  tmpvs?: number;
}

/** What the launcher's own role creation, where it has one, let the player choose. */
export interface CreateRoleData {
  /** The chosen name. */
  crn: string;
  /** Index of the chosen character; odd ones are of sex 1. */
  crji: number;
}

export interface LauncherMain {
  /**
   * Shows where loading stands. `isCount` tells a live item count from the name of a step, `total` rises over all
   * steps, `part` within the step; `weight` is 5000 for a step, 200 for a count and 5 for the last step.
   */
  UpdateLoadingUI(isCount: boolean, text: string, total: number, part: number, weight: number): void;
  /** Takes the loading screen away. Called again and again; only the first time matters. */
  ShowGame(): void;
  /** Absent while no server is chosen. */
  readonly mConnectServerData?: ConnectServerData;
  /** The token that the account check hands to the game server. */
  readonly mToken: string;
  /** The login id of this sign-in. */
  readonly lid?: string;
  readonly mCreateRoleData?: CreateRoleData;
  /** The account's name. */
  readonly UserName?: string;
  /** 100 marks a game master; the server checks the right itself. */
  readonly GmLevel?: number;
}

export interface WindowData {
  /** Shows plain text, never markup. A following `Reload` waits until it was read. */
  alert(text: string): void;
  /** Loads the page again and stops at the sign-in, so that two devices do not evict each other for ever. */
  Reload(): void;
  _GetPlatformId(): number;
  /** Stands directly in front of the version in every resource address. */
  _GetResAddr(): string;
}

/** One step of the way into the game. */
export interface EnterGamePoint {
  id: number;
  content?: string;
}

export interface UpLoadData {
  UploadEnterGame(point: EnterGamePoint): void;
  UploadRecharge(order: PaymentOrder): void;
  /** Set by the client: describes the player whenever the launcher sends something of its own. */
  CallActorInfo?: () => ReturnType<typeof describeActor>;
}

export type KeyListener = (keyCode: number) => void;

export interface KeyboardUtils {
  addKeyDown(listener: KeyListener, owner?: unknown): void;
  addKeyUp(listener: KeyListener, owner?: unknown): void;
  removeKeyDown(listener: KeyListener, owner?: unknown): void;
  removeKeyUp(listener: KeyListener, owner?: unknown): void;
}

/** What the socket calls back. */
export interface SocketProxy {
  onSocketConnected(): void;
  /** One call for each package, whole and alone. */
  onSocketRead(bytes: Uint8Array): void;
  /** A drop or a connection that failed; never the answer to the client's own `close`, never from an older socket. */
  onSocketClose(code?: number): void;
  /** Called with `STATUS_CHECKING` right after `onSocketConnected`. */
  onFinishCheck(status: number): void;
}

export interface LauncherSocket {
  proxy: SocketProxy | undefined;
  readonly connected: boolean;
  /** The address of the last connection. */
  readonly _host: string;
  readonly _port: string;
  GetSocketState(): number;
  updateStatus(status: number): void;
  connect(host: string, port: string): void;
  close(): void;
  /** Sends one package; works from the checking state on. The bytes may be reused after the call. */
  sendPack(bytes: Uint8Array): void;
}

export interface SocketClass {
  ins(): LauncherSocket;
  /** Connected, the account is not accepted yet. */
  readonly STATUS_CHECKING: number;
  /** The account is accepted, requests may flow. */
  readonly STATUS_COMMUNICATION: number;
  readonly STATUS_DISCONNECT: number;
}

/** The program that signs the player in, loads the client and carries its packages. */
export interface Launcher {
  readonly Main: LauncherMain;
  readonly WindowData: WindowData;
  readonly Socket: SocketClass;
  readonly KeyboardUtils?: KeyboardUtils;
  readonly UpLoadData?: UpLoadData;
  readonly HttpHelper?: { SendPoint?(point: number): void };
  readonly GameServerData?: { HasRecentSvr?(): boolean };
}

let current: Launcher | undefined;
let isGameShown = false;

/** Called by the launcher before it starts the client, and by tests. */
export function setLauncher(launcher: Launcher | undefined): void {
  current = launcher;
  isGameShown = false;
}

/** The launcher that was set, else the one whose objects are globals of the page. */
export function launcher(): Launcher {
  return current ?? (globalThis as unknown as Launcher);
}

let waitForSight = (tell: () => void): void => tell();

/** Called by whoever knows what is on the stage. */
export function setFirstSight(wait: typeof waitForSight): void {
  waitForSight = wait;
}

/** Calls back as soon as there is something to see on the stage. */
export const whenSeen = (tell: () => void): void => waitForSight(tell);

/** Takes the loading screen away as soon as there is something to see. */
export function showGame(): void {
  whenSeen(() => {
    isGameShown = true;
    launcher().Main.ShowGame();
  });
}

/** What must be known also while the loading screen hides the game. */
export function tellWhileLoading(text: string): void {
  if (!isGameShown) launcher().Main.UpdateLoadingUI(false, text, 1, 1, 5);
}

/** Whether the account calls itself a game master. It opens tools on screen; rights are the server's to check. */
export function isGameMaster(): boolean {
  return launcher().Main?.GmLevel === 100;
}
