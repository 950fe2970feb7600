/*
 * Opens a popup with the notice kept in row 1 of the notice config, parsed into styled text on
 * opening.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

const FuliLvNoticeSkin = popupSkin(
  'FuliLvNoticeSkin',
  { title: '福利公告', width: 600 },
  label('lbNotice', { look: 'body', width: 520 }),
);

/** What is to be said about the welfare. */
export class FuliNoticePanel extends skinned(PopupView, FuliLvNoticeSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // If the config, the row or its text is absent, the parser gets an empty string instead of
    // undefined.
    this.lbNotice.textFlow = TextFlowMaker.generateTextFlow(GG.Config.NoticeConfig?.[1]?.notice ?? '');
  }
}
