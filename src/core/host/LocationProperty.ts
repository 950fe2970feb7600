import { capabilities } from '../../engine/base/capabilities';
import type { GameEvent } from '../../engine/base/events';
import { type ItemFailure, ResourceEvent, resources } from '../../engine/res/ResourceManager';
import type { PaymentOrder } from '../../recharge/PaymentEntry';
import { StageUtils } from '../display/StageUtils';
import { ask } from '../registry/dialogs';
import { HostConfig } from './HostConfig';
import { launcher } from './launcher';
import {
  type Answer,
  type GamePoint,
  hostPage,
  type PlayerSummary,
  type RealNameAnswer,
  type RoleInfo,
  type RoleMoment,
  type TextCheckAnswer,
} from './page';
import { parseQuery } from './pageQuery';

let groupOffset: number | undefined;

function tellFailedLoad({ data }: GameEvent<ItemFailure>): void {
  const { name } = data!.item;
  console.log(`load error => ${name}`);
  LocationProperty.UploadEnterGame(12, name);
}

/**
 * The host page as the client sees it: launch switches, and calls of the hooks that the page may or may not offer. A
 * missing hook never stops the client; callbacks given to it are not called then.
 */
export class LocationProperty extends HostConfig {
  static readonly UP_KEY_CREATE = 'create';
  static readonly UP_KEY_LOGIN = 'login';
  static readonly UP_KEY_UP_LEVEL = 'upLv';

  /** Once, before anything else of the client asks. */
  static init(): void {
    HostConfig.urlParam = parseQuery(hostPage().location?.href ?? '');
    HostConfig.SetClientConfig('system', capabilities.os);
    if (launcher().UpLoadData) resources.addEventListener(ResourceEvent.ITEM_FIRST_FAILURE, tellFailedLoad);
  }

  /** The game is entered: failed loads are no longer told to the launcher. */
  static ResetRESLoader(): void {
    resources.removeEventListener(ResourceEvent.ITEM_FIRST_FAILURE, tellFailedLoad);
  }

  /** Lets the page ask the player something in the game's own dialog. */
  static InitWindowFun(): void {
    hostPage().__GAME_ALERT__ = (text, callback, confirmLabel, cancelLabel, title, owner, style = 'normal') => {
      const refuse = () => callback.call(owner, false);
      ask({
        text,
        confirmLabel,
        cancelLabel,
        title,
        style,
        onConfirm: () => callback.call(owner, true),
        onCancel: refuse,
        onUnanswered: refuse,
      });
    };
  }

  /** Height in pixels that the page keeps free above the game. */
  static GetTopGroupOffset(): number {
    return hostPage().TOP_GROUP_OFFSET?.() ?? 0;
  }

  /** Moves the game down on screens that are a little too high; fixed from the first call on. */
  static GetGroupOffset(): number {
    if (groupOffset === undefined) {
      const height = StageUtils.ins().getHeight();
      groupOffset = height > 1440 && height < 1550 ? Math.floor((height - 1440) / 2) : 0;
    }
    return groupOffset;
  }

  static UploadEnterGame(id: number, content?: string): void {
    launcher().UpLoadData?.UploadEnterGame(content === undefined ? { id } : { id, content });
  }

  static UploadRecharge(order: PaymentOrder): void {
    launcher().UpLoadData?.UploadRecharge(order);
  }

  static Recharge(order: PaymentOrder): void {
    hostPage().__REC__?.(order);
  }

  static upUserInfo(key: RoleMoment, info: RoleInfo): void {
    hostPage().__REC_UP__?.(key, info);
  }

  static isSwitchAccount(): boolean {
    if (HostConfig.GetClientConfig('isSwitchAccount', false)) return true;
    return Boolean(hostPage().__SWITCH_ACCOUNT_OPEN__?.());
  }

  static switchAccount(): void {
    const page = hostPage();
    if (page.__SWITCH_ACCOUNT__) page.__SWITCH_ACCOUNT__();
    else launcher().WindowData.Reload();
  }

  static isCustionServer(): boolean {
    if (!HostConfig.GetClientConfig('custionServer', false)) return false;
    const page = hostPage();
    return page.__CUSTION_SERVER_OPEN__ ? Boolean(page.__CUSTION_SERVER_OPEN__()) : true;
  }

  static CustionServer(): void {
    hostPage().__CUSTION_SERVER__?.();
  }

  static Share(a?: unknown, b?: unknown): void {
    hostPage().__SHARE__?.(a, b);
  }

  static ShareAchien(info: { title: string; desc: string }, callback: Answer): void {
    hostPage().__SHARE_ACHIEN__?.(info, callback);
  }

  /** The user id that the platform bound to the account, 0 when it has none. */
  static GetUserID(): number | string {
    if (Number(HostConfig.GetClientConfig('userIDType', 0)) !== 1) return 0;
    return hostPage().__GET_SDK_USER_ID__?.() ?? 0;
  }

  static Invitation(callback: Answer): void {
    hostPage().__INVITATION_FRIEND__?.(callback);
  }

  static CheckIsFollow(callback: Answer): void {
    hostPage().__GET_FOLLOW_GAME__?.(callback);
  }

  static Follow(callback: Answer): void {
    hostPage().__FOLLOW_GAME__?.(callback);
  }

  static CheckBindPhone(callback: Answer): void {
    hostPage().__CHECK_BIND_PHONE__?.(callback);
  }

  static GoToBindPhone(): void {
    hostPage().__GO_TO_BIND_PHONE__?.();
  }

  static CheckRealNameAuth(callback: RealNameAnswer, owner?: unknown): void {
    console.log('调用了实名认证 校验 : CheckRealNameAuth __CHECK_REAL_NAME_AUTH__');
    const page = hostPage();
    if (page.__CHECK_REAL_NAME_AUTH1__) page.__CHECK_REAL_NAME_AUTH1__(callback, owner);
    else page.__CHECK_REAL_NAME_AUTH__?.(callback, owner);
  }

  static GoToRealNameAuth(): void {
    hostPage().__GO_TO_REAL_NAME_AUTH__?.();
  }

  static JoinQQGroup(): void {
    hostPage().__JOIN_QQ_GROUP__?.();
  }

  static HasUpSetPlayerInfo(): boolean {
    return Boolean(hostPage().__UP_SET_PLAYER_INFO__);
  }

  static UpSetPlayerInfo(info: PlayerSummary): void {
    hostPage().__UP_SET_PLAYER_INFO__?.(info);
  }

  /** Whether the page takes no milestone points. */
  static IsGamePointUnOutside(): boolean {
    return !hostPage().__GAME_POINT__;
  }

  /** Answers whether the point was delivered. */
  static GamePoint(point: GamePoint): boolean {
    const page = hostPage();
    page.__GAME_POINT__?.(point);
    return Boolean(page.__GAME_POINT__);
  }

  static Online(): void {
    hostPage().__GAME_ONLINE__?.();
  }

  /** Has the platform look at a chat text; without such a check every text passes. */
  static CheckMessageLct(text: string, callback: TextCheckAnswer, owner?: unknown): void {
    const page = hostPage();
    if (page.__CheckMessageLct__) page.__CheckMessageLct__(text, callback, owner);
    else callback.call(owner, true, text, 'succ');
  }

  static Reload(): void {
    const page = hostPage();
    if (page.ReloadFunc) page.ReloadFunc();
    else launcher().WindowData.Reload();
  }
}
