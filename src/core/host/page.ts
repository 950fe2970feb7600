import type { Container } from '../../engine/display/Container';
import type { PaymentOrder } from '../../recharge/PaymentEntry';
import { MessageDef } from '../events/MessageDef';
import { noteRead } from '../events/reads';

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

/** A role was created, has entered the game, or has risen a level. */
export type RoleMoment = 'create' | 'login' | 'upLv';

/** A role as the platform is told of it; of a new one only the first five are known. */
export interface RoleInfo {
  roleId?: number;
  roleName?: string;
  /** When the role was created, in seconds. */
  time?: number;
  serverId?: number;
  serverName?: string;
  roleLevel?: number;
  vipLevel?: number;
  totalYB?: number;
  power?: number;
  sex?: number;
  job?: number;
  guildId?: number;
  guildName?: string;
  /** The same again, under the names that other platforms read. */
  userRoleId?: number;
  userRoleName?: string;
  userLevel?: number;
  userServer?: number;
  userServerName?: string;
}

/**
 * What the publishing platform may offer. Each hook may be missing, and may answer within the call or much later. Where
 * a launch switch is named, the client offers the function to players only with that switch.
 */
export interface HostHooks {
  /** Takes the money for an order. The switch `unRecharge` hides all that costs money. */
  __REC__?(order: PaymentOrder): void;
  __REC_UP__?(key: RoleMoment, role: RoleInfo): void;
  /** Whether players may change their account; the switch `isSwitchAccount` says yes, too. */
  __SWITCH_ACCOUNT_OPEN__?(): unknown;
  /** Without it the launcher loads the page again. */
  __SWITCH_ACCOUNT__?(): void;
  /** Whether customer service is there, which needs the switch `custionServer`; without this hook it is. */
  __CUSTION_SERVER_OPEN__?(): unknown;
  __CUSTION_SERVER__?(): void;
  /** Switch `share`. */
  __SHARE__?(a?: unknown, b?: unknown): void;
  /** Switch `shareAchien`. */
  __SHARE_ACHIEN__?(info: { title: string; desc: string }, callback: Answer): void;
  /** The platform's own id of the player, which he can copy. Switch `userIDType`: 1. */
  __GET_SDK_USER_ID__?(): number | string;
  /** Switch `invitation`. */
  __INVITATION_FRIEND__?(callback: Answer): void;
  /** Whether the player follows the game. Switch `follow`. */
  __GET_FOLLOW_GAME__?(callback: Answer): void;
  __FOLLOW_GAME__?(callback: Answer): void;
  /** Whether the player's phone is known. Switch `bindPhone`. */
  __CHECK_BIND_PHONE__?(callback: Answer): void;
  __GO_TO_BIND_PHONE__?(): void;
  /** Whether the player's name and age are known, on which his hours and payments depend. Switch `realName`. */
  __CHECK_REAL_NAME_AUTH__?(callback: RealNameAnswer, owner?: unknown): void;
  /** Preferred to `__CHECK_REAL_NAME_AUTH__`. */
  __CHECK_REAL_NAME_AUTH1__?(callback: RealNameAnswer, owner?: unknown): void;
  __GO_TO_REAL_NAME_AUTH__?(): void;
  /** Switch `qqGroup`. */
  __JOIN_QQ_GROUP__?(): void;
  __UP_SET_PLAYER_INFO__?(info: PlayerSummary): void;
  __GAME_POINT__?(point: GamePoint): void;
  /** Switch `online`. */
  __GAME_ONLINE__?(): void;
  /** Looks at a chat text before it is sent. Switch `checkMsgLct`. */
  __CheckMessageLct__?(text: string, callback: TextCheckAnswer, owner?: unknown): void;
  /** Loads the page again, in place of the launcher. */
  ReloadFunc?(): void;
  /** Height in pixels that the page keeps free above the game. */
  TOP_GROUP_OFFSET?(): number;
  /** Draws the ranking of friends into the display group that it is given. */
  __showFriendRankWin__?(group: Container): void;
  __hideFriendRankWin__?(): void;
  /** Sends an invitation, whose link has this query. */
  __shareAppMsg__?(query: string, success: () => void, failure: () => void): void;
  __addDesktopMethod__?(success: () => void, failure: () => void): void;
  __subscribeFunc__?(success: () => void, failure: () => void): void;
  /** Shows an advertisement, and answers whether it was watched to its end. */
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

/** The globals of the page that the client runs in. Some pages add their hooks late, and tell nobody. */
export function hostPage(): HostPage {
  noteRead(MessageDef.NEW_MINUTE);
  return current ?? (globalThis as HostPage);
}
