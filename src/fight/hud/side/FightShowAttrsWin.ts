/*
 * Explains up to two attributes, and below them offers an icon for each distinct place where they
 * grow. `OnOpen` looks up the config row of each attribute by its type, fills three labels from it
 * and collects its jumps for the list. A tap on an icon closes the window and passes the `jumpid`
 * on to the guide.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { type Attribute, AttributeData, type AttrPowerRow } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { column, group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

type Jump = NonNullable<AttrPowerRow['jump']>[number];

/** Leads to where an attribute grows. */
export class FightShowAttrItem extends skinned(
  ItemRenderer<Jump>,
  skin('FightShowAttrItemSkin', {}, image('imgIcon', { width: 84, height: 84 })),
) {
  protected override addEvents(): void {
    this.AddClick(this, () => {
      // Read before the window closes, so that the guide does not depend on what closing does to
      // the item's data.
      const { jumpid } = this.data;
      GG.ViewManager.close('FightShowAttrsWin');
      GG.ViewManager.Guide(jumpid);
    });
  }

  protected override dataChanged(): void {
    if (this.data) this.imgIcon.source = ResDataPath.GetWayIconImgPath(this.data.icon);
  }
}

const text = { width: 540, size: 22 } as const;

const FightShowAttrsSkin = popupSkin(
  'FightShowAttrsSkin',
  { title: '属性', gap: 20 },
  column(
    { gap: 6, width: 540 },
    label('labAttr0', { look: 'heading', ...text }),
    label('labDesc0', { look: 'body', ...text }),
    label('labFunc0', { look: 'note', ...text }),
    group({ height: 12 }),
    label('labAttr1', { look: 'heading', ...text }),
    label('labDesc1', { look: 'body', ...text }),
    label('labFunc1', { look: 'note', ...text }),
  ),
  rowList('list', { itemRenderer: FightShowAttrItem, gap: 20 }),
);

/** Explains the attributes that count most in a battle, and where they grow. */
export class FightShowAttrsWin extends skinned(PopupView, FightShowAttrsSkin) {
  override OnOpen(attributes: readonly Attribute[] = []): void {
    super.OnOpen();
    const rows: (readonly [Label, Label, Label])[] = [
      [this.labAttr0, this.labDesc0, this.labFunc0],
      [this.labAttr1, this.labDesc1, this.labFunc1],
    ];
    // Keyed by `jumpid`, so a place shared by both attributes appears once: jumps 3 and 7 with 7
    // and 5 give the icons 3, 5 and 7.
    const ways = new Map<number, Jump>();
    // The label rows lead, not the attributes: a third attribute is ignored, and a missing one
    // leaves its row blank.
    rows.forEach(([name, what, how], index) => {
      const type = attributes[index]?.type;
      const row = type === undefined ? undefined : GG.Config.AttrPowerConfig[type];
      name.text = type === undefined ? '' : AttributeData.getAttrStrByType(type);
      what.text = row?.txt ?? '';
      how.text = row?.func ?? '';
      // Leaving the layout as well as the screen lets the column close the gap of an empty line.
      for (const line of [name, what, how]) line.visible = line.includeInLayout = Boolean(line.text);
      for (const way of row?.jump ?? []) ways.set(way.jumpid, way);
    });
    this.list.dataProvider = [...ways.values()].sort((a, b) => a.jumpid - b.jumpid);
  }
}
