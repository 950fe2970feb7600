/*
 * Gives the shared event window the log's pictures and shows progress as a level.
 */
import { adventureLog } from '../taskEvents';
import { TaskEventWindow } from './TaskEventWindow';

/** The adventure log. */
export class AdventureLogPanel extends TaskEventWindow {
  protected readonly event = adventureLog;

  override OnOpen(): void {
    this.commonDialog.title = '冒险日志';
    this.imgBanner.source = 'ui_lbrz_banner';
    this.imgCount.source = 'ui_lbrz_baoxiang';
    super.OnOpen();
  }

  protected showProgress(): void {
    const { boxes } = this.event.model();
    // The place of the next box doubles as the level; a negative place is shown as 0.
    const level = this.fillBar();
    this.lbCount.text = `日志等级 ${Math.max(0, level)}`;
    // At the last box there is no further one, so its own rewards stay on show.
    const next = boxes[level + 1] ?? boxes[level];
    this.nextRewards.dataProvider = next?.reward ?? [];
  }
}
