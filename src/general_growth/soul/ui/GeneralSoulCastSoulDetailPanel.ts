/*
 * Shows a popup with the attributes that casting gives a soul now and, below, the list of bonuses
 * that casting levels can unlock. The soul id comes in with OnOpen; from it the view reads the
 * soul's info and turns the rows of the casting table into plain milestones, which the item class
 * only paints. The comparison with the soul's level is made once, in the panel, so items know
 * nothing of souls.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { grid } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

interface Milestone {
  title: string;
  text: string;
  level: number;
  isActive: boolean;
}

const [active, waiting] = [0x58bc58, 0xe8dfd5];

const MilestoneSkin = skin(
  'SoulMilestoneSkin',
  { width: 540, height: 70 },
  image({ source: pictures.row, ...whole }),
  label('labTitle', { look: 'heading', x: 18, y: 8, wordWrap: false }),
  label('labText', { x: 18, y: 38, wordWrap: false }),
  label('labLevel', { right: 18, verticalCenter: 0, wordWrap: false }),
);

class MilestoneItem extends skinned(ItemRenderer<Milestone>, MilestoneSkin) {
  protected override dataChanged(): void {
    const { title, text, level, isActive } = this.data;
    this.labTitle.text = title;
    this.labText.text = text;
    this.labLevel.text = `( 强化至+${level}激活)`;
    // Both texts change together, so a milestone reads as one: green once reached, pale before.
    this.labText.textColor = this.labLevel.textColor = isActive ? active : waiting;
  }
}

const GeneralSoulCastSoulDetailSkin = popupSkin(
  'GeneralSoulCastSoulDetailSkin',
  { title: '强化预览' },
  grid('gpCurrent', { columns: 3, horizontalGap: 20 }),
  scroller({ width: 548, height: 400 }, list('milestones', { itemRenderer: MilestoneItem, gap: 8, padding: 4 })),
);

/** What casting has brought to a soul, and every bonus that it can bring. */
export class GeneralSoulCastSoulDetailPanel extends skinned(PopupView, GeneralSoulCastSoulDetailSkin) {
  override OnOpen(soulId = 0): void {
    super.OnOpen();
    // The closure holds on to the id, so the popup stays with the soul it was opened for and does
    // not look at the page's current choice.
    this.follow(() => this._show(soulId));
  }

  private _show(soulId: number): void {
    const soul = GG.GeneralSoulModel.GetInfoById(soulId);
    UIHelper.SetGroupAttrs(this.gpCurrent, soul?.GetCastSoulAttrs());
    // Levels without desc1 bring no bonus and are dropped before numbering. A soul without info
    // gets an empty list.
    const rows = soul ? rowsOf(GG.Config.jianghunZhuhunConfig).filter(({ desc1 }) => desc1) : [];
    // The index counts only the rows that are left: if just levels 10 and 20 have a bonus, they
    // are numbered 1 and 2. With castLv 13 the first is active and the second is not.
    this.milestones.dataProvider = rows.map(({ level = 0, desc1 = '' }, index): Milestone => {
      return { title: `强化加成${index + 1}`, text: desc1, level, isActive: (soul?.castLv ?? 0) >= level };
    });
  }
}
