import { GG } from '../../../core/registry/GG';
import type { TextRun } from '../../../engine/text/run';
import { PartingPanel } from './PartingPanel';

/** The player is to follow somebody no longer. */
export class FriendTipsPanel extends PartingPanel {
  protected question(name: string): TextRun[] {
    return [{ text: `确认要取消对【${name}】的关注？` }];
  }

  protected part(id: number): void {
    GG.FriendModel.sendDleFriend(id);
  }
}
