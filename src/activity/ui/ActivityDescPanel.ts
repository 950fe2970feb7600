import { GG } from '../../core/registry/GG';
import { TipView } from '../../ui/tips/TipView';

/** Explains something: a row of the help table, or any text. */
export class ActivityDescPanel extends TipView {
  static Show(text: string, title?: string): void {
    const panel = GG.ViewManager.open('ActivityDescPanel');
    panel?.fill(text, { title });
  }

  override OnResume(help?: unknown, title?: string): void {
    const row = GG.Config.HelpInfoConfig?.[Number(help)];
    super.OnResume(row?.text, title ?? row?.title);
  }
}
