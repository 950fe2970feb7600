import type { Launcher } from '../../src/core/host/launcher';
import type { HostHooks } from '../../src/core/host/page';
import type { Container } from '../../src/engine/display/Container';
import { hideFriends, showFriends } from './friendRanking';
import { recall, remember } from './settings';

/** How a hook of the publishing platform answers; without an answer the page does not offer the hook at all. */
export type HookAnswer = 'yes' | 'no' | 'never';
export const hookAnswers: readonly HookAnswer[] = ['yes', 'no', 'never'];

type HookName = keyof HostHooks;
type Callback = (...args: unknown[]) => void;
/** Gets the call's arguments and the answer; what it returns goes back to the client. */
type Hook = (args: unknown[], ok: boolean) => unknown;

const tell: Hook = () => undefined;
const callBack: Hook = (args, ok) => (args.find((arg) => typeof arg === 'function') as Callback)(ok);
const callOneOfTwo: Hook = (args, ok) => (args.filter((arg) => typeof arg === 'function')[ok ? 0 : 1] as Callback)();
const realName: Hook = ([callback, owner], ok) => (callback as Callback).call(owner, ok, ok ? 20 : undefined);
const checkText: Hook = ([text, callback, owner], ok) =>
  (callback as Callback).call(owner, ok, text, ok ? 'succ' : '内容不合规');
/** Back to the sign-in, as the launcher does it. */
const reload: Hook = (_, ok) => ok && (globalThis as unknown as Launcher).WindowData.Reload();
const answerWith =
  (yes: unknown, no: unknown): Hook =>
  (_, ok) =>
    ok ? yes : no;

/** Hooks whose answer is what they return; all others answer a little later, as a real platform does. */
const direct: Partial<Record<HookName, Hook>> = {
  __SWITCH_ACCOUNT_OPEN__: answerWith(true, false),
  __CUSTION_SERVER_OPEN__: answerWith(true, false),
  __GET_SDK_USER_ID__: answerWith(10001, 0),
  TOP_GROUP_OFFSET: answerWith(60, 0),
};

const later: Partial<Record<HookName, Hook>> = {
  __REC_UP__: tell,
  __SWITCH_ACCOUNT__: reload,
  ReloadFunc: reload,
  __CUSTION_SERVER__: tell,
  __SHARE__: tell,
  __SHARE_ACHIEN__: callBack,
  __INVITATION_FRIEND__: callBack,
  __GET_FOLLOW_GAME__: callBack,
  __FOLLOW_GAME__: callBack,
  __CHECK_BIND_PHONE__: callBack,
  __GO_TO_BIND_PHONE__: tell,
  __CHECK_REAL_NAME_AUTH__: realName,
  __CHECK_REAL_NAME_AUTH1__: realName,
  __GO_TO_REAL_NAME_AUTH__: tell,
  __JOIN_QQ_GROUP__: tell,
  __UP_SET_PLAYER_INFO__: tell,
  __GAME_POINT__: tell,
  __GAME_ONLINE__: tell,
  __CheckMessageLct__: checkText,
  __showFriendRankWin__: ([group], ok) => ok && showFriends(group as Container),
  __hideFriendRankWin__: hideFriends,
  __shareAppMsg__: callOneOfTwo,
  __addDesktopMethod__: callOneOfTwo,
  __subscribeFunc__: callOneOfTwo,
  __videoRewardMethod__: callBack,
};

export const hookNames = [...Object.keys(later), ...Object.keys(direct)].sort() as HookName[];

/** The latest calls of the client, newest first, for the developer panel and for tests. */
export const hookCalls: { name: string; args: unknown[] }[] = [];
export const hookListeners: (() => void)[] = [];

export function noteCall(name: string, args: unknown[]): void {
  hookCalls.unshift({ name, args });
  hookCalls.length = Math.min(hookCalls.length, 100);
  for (const listener of hookListeners) listener();
}

/** What a platform usually offers, until a tester chooses. */
const usual: Partial<Record<HookName, HookAnswer>> = {
  __subscribeFunc__: 'yes',
  __addDesktopMethod__: 'yes',
  __videoRewardMethod__: 'yes',
  __shareAppMsg__: 'yes',
  __showFriendRankWin__: 'yes',
  __hideFriendRankWin__: 'yes',
  __JOIN_QQ_GROUP__: 'yes',
  __CHECK_BIND_PHONE__: 'yes',
  __GO_TO_BIND_PHONE__: 'yes',
  __GET_FOLLOW_GAME__: 'yes',
  __FOLLOW_GAME__: 'yes',
  __INVITATION_FRIEND__: 'yes',
};

const chosen = recall('hooks', usual);
export const getAnswer = (name: HookName): HookAnswer | undefined => chosen[name];

function offer(name: HookName): void {
  const page = globalThis as Record<string, unknown>;
  if (!chosen[name]) {
    delete page[name];
    return;
  }
  page[name] = (...args: unknown[]) => {
    noteCall(name, args);
    const answer = chosen[name];
    if (answer === 'never') return undefined;
    const now = direct[name];
    if (now) return now(args, answer === 'yes');
    setTimeout(() => later[name]?.(args, answer === 'yes'));
    return undefined;
  };
}

export function setAnswer(name: HookName, answer: HookAnswer | undefined): void {
  if (answer) chosen[name] = answer;
  else delete chosen[name];
  remember('hooks', chosen);
  offer(name);
}

export function offerHooks(): void {
  for (const name of hookNames) offer(name);
}
