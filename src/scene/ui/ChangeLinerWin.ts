/*
 * Shows the lines of the city in a popup and lets the player change to another. Opening it asks
 * the model for the line infos and hands _show to follow; _show then fills the heading and the
 * list from the model. Each list item draws its own line and sends the change itself, so the
 * window takes no part in it.
 */
import type { CityLineInfo } from '../../battle/models/MainCityModel';
import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import { row } from '../../engine/ui/Group';
import { gridList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { whole } from '../../ui/framework/skinParts';
import { GameScene } from '../map/GameScene';

const LinerItemSkin = skin(
  'LinerItemSkin',
  { width: 190, height: 72 },
  button('btn', whole),
  image('imgPoint', { left: 22, verticalCenter: 0 }),
);

/** One line: a tap takes the player there. */
class LinerItem extends skinned(ItemRenderer<CityLineInfo>, LinerItemSkin) {
  protected override addEvents(): void {
    super.addEvents();
    // The id is read at the tap and not when the handler is added, so it fits whatever line the
    // item shows by then.
    this.AddClick(this.btn, () => GG.CityModel.changeLine(this.data.id));
  }

  protected override dataChanged(): void {
    const { id, count } = this.data;
    this.btn.label = `${id}线`;
    // The line where the player already is cannot be chosen.
    this.btn.enabled = id !== GG.CityModel.curLineID;
    this.imgPoint.source = GameScene.GetPointSource(count);
  }
}

const ChangeLinerSkin = popupSkin(
  'ChangeLinerSkin',
  { title: '切换线路' },
  row({ gap: 12, align: 'center' }, image('imgPoint'), label('labLine', { look: 'heading' })),
  scroller({ maxHeight: 480 }, gridList('list', { columns: 2, gap: 16, itemRenderer: LinerItem })),
  button('btnChange', { label: '关闭' }),
);

/** The lines of the main city, and how crowded they are. */
export class ChangeLinerWin extends skinned(PopupView, ChangeLinerSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.hideBtn = true;
    this.AddClick(this.btnChange, this.CloseSelf);
    // Asks for the infos at each opening, as the counts held by the model may be old.
    GG.CityModel.queryLineInfos();
    this.follow(this._show);
  }

  private _show(): void {
    const { lines, curLineID } = GG.CityModel;
    // Off the city map nothing is updated; what was shown before stays.
    if (!GG.CityModel.isInMap()) return;
    this.labLine.text = `${curLineID}线`;
    this.imgPoint.source = GameScene.GetPointSource(lines[curLineID - 1]?.count ?? 0);
    this.list.dataProvider = lines;
  }
}
