/*
 * Asks whether to remove a follower, with the name in green between two plain runs, and on yes
 * sends the removal by id; PartingPanel runs the dialog.
 */
import { GG } from '../../../core/registry/GG';
import type { TextRun } from '../../../engine/text/run';
import { Color } from '../../../ui/widgets/Color';
import { PartingPanel } from './PartingPanel';

/** Somebody is to follow the player no longer. */
export class FansTipsPanel extends PartingPanel {
  protected question(name: string): TextRun[] {
    return [{ text: '是否删除粉丝【' }, { text: name, style: { color: Color.Green } }, { text: '】？' }];
  }

  protected part(id: number): void {
    GG.FriendModel.sendDleFans(id);
  }
}
