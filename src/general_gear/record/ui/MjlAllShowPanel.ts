import { GG } from '../../../core/registry/GG';
import { grid } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { panel } from '../../../ui/widgets/small/panel';
import { showAttributes } from './recordParts';

const columns = { columns: 2, horizontalGap: 60, verticalGap: 4 } as const;
const inside = { left: 30, right: 30, top: 20, bottom: 20 } as const;

const MjlAttrsShowSkin = popupSkin(
  'MjlAttrsShowSkin',
  { title: '属性总览', gap: 14 },
  label({ text: '声望加成', look: 'heading' }),
  panel({ width: 540 }, grid('gpFame', { ...columns, ...inside })),
  label({ text: '名将录加成', look: 'heading' }),
  panel({ width: 540 }, grid('gpRecords', { ...columns, ...inside })),
  label({ text: '加成属性对主角和全体上阵的武将有效', look: 'note' }),
);

/** What fame and all records give together. */
export class MjlAllShowPanel extends skinned(PopupView, MjlAttrsShowSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(() => {
      showAttributes(this.gpFame, GG.MingjiangluModel.getCurSwAttrs());
      showAttributes(this.gpRecords, GG.MingjiangluModel.getAllMjlShowAttrs());
    });
  }
}
