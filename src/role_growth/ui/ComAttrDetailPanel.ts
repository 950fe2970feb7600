/*
 * Lists the sources of a system's power in a popup, one block for each. The caller passes in the
 * title picture, the total and the groups; the total is shown as given and not added up from the
 * groups, so the caller has to keep both in step.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { column } from '../../engine/ui/Group';
import { image } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { powerLabel } from '../../ui/widgets/attr/PowerLabel';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { GuardAdditionPanel } from './GuardAdditionPanel';

/** Attributes that have one source. */
export interface AttributeGroup {
  attrName: string;
  attr: readonly Attribute[];
}

const ComAttrDetailSkin = popupSkin(
  'ComAttrDetailSkin',
  { title: '战力详情', gap: 12 },
  image('imgTitle', { height: 40 }),
  powerLabel('powerLabel'),
  scroller({ width: 556, maxHeight: 640 }, column('groups', { gap: 8, align: 'center' })),
);

/** Where the power of a growth system comes from. What gives nothing is left out. */
export class ComAttrDetailPanel extends skinned(PopupView, ComAttrDetailSkin) {
  override OnOpen(title = '', power = 0, groups: readonly AttributeGroup[] = []): void {
    super.OnOpen();
    this.imgTitle.source = title;
    UIHelper.SetVisible(this.imgTitle, title !== '');
    this.powerLabel.text = power;
    // Blocks from an earlier opening would otherwise stay above the new ones.
    this.groups.removeChildren();
    for (const group of groups) {
      // Blocks appear in the order of `groups`. With attribute lists of 2, 0 and 1 entries, two
      // blocks are made and the middle name is not shown.
      if (group.attr.length) this.groups.addChild(new GuardAdditionPanel()).setData(group.attrName, group.attr);
    }
  }
}
