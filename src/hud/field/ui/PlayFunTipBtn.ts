/*
 * Decides which tip buttons the field shows and what a tap on one does. The table tips holds the
 * icon, the test and the action for each type; waitingTips runs the tests and returns data for the
 * list, and PlayFunTipBtn draws an entry and calls its action. The tests read the models anew at
 * each call and nothing is remembered between calls, so a button goes once its test fails and the
 * list is built again.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { TagManager } from '../../../redpoint/TagManager';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PlayFunTipBtnType as Type } from '../constants/PlayFunTipBtnType';
import { openPlays } from '../dailyPlays';

export interface PlayFunTipBtnData {
  id: Type;
  /** In whose coordinates a panel is placed that opens at the button. */
  tarParent?: DisplayObject;
}

interface Tip {
  icon: string;
  /** Whether something waits for the player. Buttons without this test are never shown. */
  isWaiting?: () => boolean;
  /**
   * The button tells where it stands and the parent in whose coordinates the place is wanted.
   * Actions that open a window at a fixed place ignore both.
   */
  tap: (button: PlayFunTipBtn, parent: DisplayObject | undefined) => unknown;
}

/**
 * The record covers every type, so the type checker asks for a row here when a new one is added.
 */
const tips: Readonly<Record<Type, Tip>> = {
  [Type.MAIL]: {
    icon: 'ui_youjian',
    isWaiting: () => GG.MailModel.getUnreadMail(),
    tap: () => GG.ViewManager.openUI('FriendMainPanel', 'MailListPanel'),
  },
  [Type.QUJING_AWARD]: {
    icon: 'ui_husong',
    isWaiting: () => GG.QujingModel.HasAward(),
    tap: () => GG.ViewManager.Guide(2003),
  },
  [Type.QUJING_ROBBED]: {
    icon: 'ui_zjm_beijie',
    isWaiting: () => GG.QujingModel.HasRobbed(),
    tap: () => GG.ViewManager.open('QujingRecordWin'),
  },
  [Type.PRIVATE_CHAT]: {
    icon: 'ui_zjm_shejiao',
    isWaiting: () => GG.PlayerInfoModel.getIsNewHavePrivateChat(),
    tap: () => GG.ViewManager.open('PlayerChatpanel'),
  },
  [Type.SHELL]: {
    icon: 'ui_hudun',
    isWaiting: () => GG.RechargeModel.HaveShell(),
    tap: () => GG.ViewManager.open('BossShellRewardsPanel'),
  },
  [Type.BECOMESTRONG]: {
    icon: 'ui_xtb_bq',
    // The red mark is looked up only after the feature is unlocked.
    isWaiting: () => Deblocking.IsDeblocking(DeblockingType.TYPE_2028) && TagManager.t().checkIsRed(TagType.Stronger),
    tap: toggleWaysToGrow,
  },
  [Type.WILD]: { icon: 'ui_xtb_tz', tap: () => GG.ViewManager.open('WildFbPanel') },
  [Type.HELPER]: {
    icon: 'ui_zhushou',
    isWaiting: () => openPlays().length > 0,
    tap: () => GG.ViewManager.open('VlHelperPanel'),
  },
};

/** The buttons for all that waits now, in their order. */
export function waitingTips(tarParent: DisplayObject): PlayFunTipBtnData[] {
  const { MAIL, QUJING_AWARD, QUJING_ROBBED, PRIVATE_CHAT, SHELL, BECOMESTRONG, HELPER } = Type;
  // The order on the screen is set here, not by the table. A type missing from this array gets no
  // button, even if its test would succeed.
  const order = [MAIL, QUJING_AWARD, QUJING_ROBBED, PRIVATE_CHAT, SHELL, BECOMESTRONG, HELPER];
  // A type without a test yields undefined and is dropped like one whose test fails.
  return order.filter((id) => tips[id].isWaiting?.()).map((id) => ({ id, tarParent }));
}

const PlayFunTipBtnSkin = skin(
  'PlayFunTipBtnSkin',
  { width: 76, height: 72 },
  image('icon', { width: 68, height: 68, horizontalCenter: 0, verticalCenter: 0 }),
);

/** Leads from the field to something that waits for the player. */
export class PlayFunTipBtn extends skinned(ItemRenderer<PlayFunTipBtnData | undefined>, PlayFunTipBtnSkin) {
  override addEvents(): void {
    // The data is read at the time of the tap, so a button that the list has given another entry
    // leads to what it shows now. Without data the tap does nothing.
    this.AddClick(this, () => this.data && tips[this.data.id].tap(this, this.data.tarParent));
  }

  protected override dataChanged(): void {
    // A button whose data is taken away loses its icon too.
    this.icon.source = this.data && tips[this.data.id].icon;
  }
}

/** The list stands above the button. A second tap closes it. */
function toggleWaysToGrow(button: PlayFunTipBtn, parent: DisplayObject | undefined): void {
  const { ViewManager } = GG;
  if (ViewManager.isShow('BecomeStrongPanel')) {
    ViewManager.close('BecomeStrongPanel');
    return;
  }
  // The button's origin goes from its own coordinates to those of the stage, then to those of the
  // parent. For a button at 500, 700 on the stage and an unscaled parent whose origin is at 0,
  // 100, the panel gets 500, 600. Without a parent the stage's coordinates are used as they are.
  const place = button.localToGlobal(0, 0);
  const { x, y } = parent?.globalToLocal(place.x, place.y) ?? place;
  ViewManager.open('BecomeStrongPanel', x, y);
}
