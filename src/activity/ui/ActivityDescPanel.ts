import { GG } from '../../core/registry/GG';
import { TextPopup } from '../../ui/tips/TextPopup';

/** Explains something: a row of the help table, or any text. */
export class ActivityDescPanel extends TextPopup {
  override readonly resumes = true;

  static Show(text: string, title?: string): void {
    const panel = GG.ViewManager.open('ActivityDescPanel');
    panel?.fill(text, { title });
  }

  override OnResume(help = 0, title?: string): void {
    super.OnResume();
    const row = GG.Config.HelpInfoConfig?.[help];
    if (row?.text) this.fill(row.text, { title: title ?? row.title });
  }
}
