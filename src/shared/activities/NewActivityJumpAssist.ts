import { GG } from '../../core/registry/GG';
import type { WindowName } from '../../ui/framework/windows';
import { type ActivityClaim, NewActivityShowConfig } from './NewActivityShowConfig';

/** From this number on, each group has a popup of its own. */
const firstPopupGroup = 1001;

const isOpen = (id: number) => GG.NewActivityModel.GetActivityDataById(id)?.isOpenActivity() ?? false;

/** Leads from go-to ids to the activities that claim them. */
export class NewActivityJumpAssist {
  static IsActivityJump(goToId: number): boolean {
    return NewActivityShowConfig.GetRelationJump(goToId) !== undefined;
  }

  /** Answers whether a window was opened; nothing for an id that no activity claims. */
  static JumpToWin(goToId: number, showTip = true): boolean | undefined {
    const claims = NewActivityShowConfig.GetRelationJump(goToId);
    if (!claims) return undefined;
    if (claims.some(follow)) return true;
    if (showTip) GG.UserTips.showTips('活动未开启');
    return false;
  }

  static GetPopWin(group: number): WindowName | undefined {
    const name = NewActivityShowConfig.ActivityPopWin[group];
    if (!name) console.log(`cannot find popWin where actGroup=${group}`);
    return name;
  }
}

function follow({ actGroup, id }: ActivityClaim): boolean {
  if (!isOpen(id)) return false;
  if (actGroup >= firstPopupGroup) {
    const popup = NewActivityJumpAssist.GetPopWin(actGroup);
    if (popup) GG.ViewManager.open(popup, id);
    return popup !== undefined;
  }
  const [, tabs] = NewActivityShowConfig.GetViewList(actGroup);
  GG.ViewManager.close('ActivityGroupWin');
  GG.ViewManager.open('ActivityGroupWin', Math.max(0, tabs.indexOf(id)), actGroup);
  return true;
}
