/** Launch switches by name; see `LocationProperty` for those that the client knows. */
export type ClientConfig = Record<string, unknown>;

export interface LaunchOptions {
  __CLIENT_CONFIG_PARAM__?: ClientConfig | null;
  __GAME_ID__?: number | string;
  __IS_FULL_SCREEN__?: boolean | number;
  /** Where error reports go instead of the usual address. */
  __ERROR_UP_URL__?: string;
}

export type Answer = (ok: boolean) => void;
export type RealNameAnswer = (verified: boolean, age?: number) => void;
export type TextCheckAnswer = (ok: boolean, text: string, message?: string) => void;
export type AlertAnswer = (confirmed: boolean) => void;

export interface GamePoint {
  id: number;
  type: string;
  param?: unknown;
}

export interface PlayerSummary {
  level: number;
  mission: number;
  power: number;
}

/** What the publishing platform may offer. Each hook may be missing, and may answer within the call or much later. */
export interface HostHooks {
  __REC__?(order: object): void;
  __REC_UP__?(key: string, info: object): void;
  __SWITCH_ACCOUNT_OPEN__?(): unknown;
  __SWITCH_ACCOUNT__?(): void;
  __CUSTION_SERVER_OPEN__?(): unknown;
  __CUSTION_SERVER__?(): void;
  __SHARE__?(a?: unknown, b?: unknown): void;
  __SHARE_ACHIEN__?(info: { title: string; desc: string }, callback: Answer): void;
  __GET_SDK_USER_ID__?(): number | string;
  __INVITATION_FRIEND__?(callback: Answer): void;
  __GET_FOLLOW_GAME__?(callback: Answer): void;
  __FOLLOW_GAME__?(callback: Answer): void;
  __CHECK_BIND_PHONE__?(callback: Answer): void;
  __GO_TO_BIND_PHONE__?(): void;
  __CHECK_REAL_NAME_AUTH__?(callback: RealNameAnswer, owner?: unknown): void;
  /** Preferred to `__CHECK_REAL_NAME_AUTH__`. */
  __CHECK_REAL_NAME_AUTH1__?(callback: RealNameAnswer, owner?: unknown): void;
  __GO_TO_REAL_NAME_AUTH__?(): void;
  __JOIN_QQ_GROUP__?(): void;
  __UP_SET_PLAYER_INFO__?(info: PlayerSummary): void;
  __GAME_POINT__?(point: GamePoint): void;
  __GAME_ONLINE__?(): void;
  __CheckMessageLct__?(text: string, callback: TextCheckAnswer, owner?: unknown): void;
  ReloadFunc?(): void;
  /** Height in pixels that the page keeps free above the game. */
  TOP_GROUP_OFFSET?(): number;
  /** Draws the ranking of friends into the display group that it is given. */
  __showFriendRankWin__?(group: object): void;
  __hideFriendRankWin__?(): void;
  __shareAppMsg__?(query: string, success: () => void, failure: () => void): void;
  __addDesktopMethod__?(success: () => void, failure: () => void): void;
  __subscribeFunc__?(success: () => void, failure: () => void): void;
  __videoRewardMethod__?(callback: Answer): void;
}

/** The error reporter's state, shared with the page. */
export interface ErrorReportState {
  /** Set by the page before start-up: nothing is reported. */
  closeError?: unknown;
  /** The page's own way of submitting, else the client's. */
  submitError?: () => void;
  /** Clock time of the last submission. */
  submitTime?: number;
  /** What waits for submission; absent when nothing is reported. */
  errorstr?: string;
}

export interface HostPage extends HostHooks, ErrorReportState {
  __CONFIG__?: LaunchOptions;
  /** The tree of resource versions. */
  verData?: object;
  /** The version of the game that is installed on the device. */
  __GAME_VER__?: number | string;
  /** 1 when all resources lie beside the page and have no versions. */
  __LOCAL_RES__?: number | string | boolean;
  /** Uses the catalogue whose pictures are packed into sheets. */
  TEST_LOAD_ATLAS?: unknown;
  /** Called when the connection cannot go on; the client puts its own closing in front of the page's. */
  connectError?: (...args: unknown[]) => void;
  /** Defined by the client, for the page: a question in the game's own style. */
  __GAME_ALERT__?: (
    text: string,
    callback: AlertAnswer,
    confirm?: string,
    cancel?: string,
    title?: string,
    owner?: unknown,
    style?: string,
  ) => void;
  /** Who invited the player, when an invitation's link opened the page. */
  from_act_id?: number | string;
  from_act_svrid?: number | string;
  from_act_account?: number | string;
  readonly location?: { readonly href: string };
  readonly innerWidth?: number;
  readonly innerHeight?: number;
}

let current: HostPage | undefined;

/** For tests: a plain object instead of the page's globals. */
export function setHostPage(page: HostPage | undefined): void {
  current = page;
}

/** The globals of the page that the client runs in. */
export function hostPage(): HostPage {
  return current ?? (globalThis as HostPage);
}
