/*
 * Lets the player pick a building on a small map and use one kind of prop on it. The table of
 * buildings produces both the buttons and the marks of fallen cities, and the name in each row,
 * turned back into a number, is what the model and the server get. The model decides which
 * buildings still stand and how many props are left.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';

/** The buildings, by their number, as they lie on the map. */
const buildings = [
  { name: '1', label: '主城', icon: 'ui_nmrq_zhucheng', x: 290, y: 20 },
  { name: '2', label: '西城', icon: 'ui_nmrq_cheng', x: 24, y: 224 },
  { name: '3', label: '东城', icon: 'ui_nmrq_cheng', x: 480, y: 130 },
  { name: '4', label: '北城', icon: 'ui_nmrq_cheng', x: 130, y: 90 },
  { name: '5', label: '南城', icon: 'ui_nmrq_cheng', x: 400, y: 250 },
];

/**
 * Buttons and marks are made from the same rows, so both groups carry the same names. A mark sits
 * 6 to the left of its button and 20 below: the main city at 290, 20 gets its mark at 284, 40.
 */
const NmrqUesPropPanelSkin = popupSkin(
  'NmrqUesPropPanelSkin',
  { width: 660, title: '使用道具', gap: 18 },
  rowList('listItem', { itemRenderer: ItemBaseNotName }),
  label('lbTips', { width: 560, textAlign: 'center' }),
  group(
    { width: 592, height: 370 },
    image({ source: 'ui_nmrq_ditu', ...whole }),
    group('gBtn', whole, ...buildings.map((place) => entryButton(place))),
    group(
      'gTips',
      whole,
      ...buildings.map(({ name, x, y }) => image({ name, source: 'ui_nmrq_lunxian', x: x - 6, y: y + 20 })),
    ),
  ),
  label('lbItemCount', { look: 'heading' }),
);

/** On which building the player uses a prop. */
export class NmrqUserPropPanel extends skinned(PopupView, NmrqUesPropPanelSkin) {
  /**
   * Must be set before _show runs, which reads the number of props left by it.
   */
  private _kind = 0;

  override OnOpen(kind = 1): void {
    super.OnOpen();
    this._kind = kind;
    // The names have to stay numeric, since Number turns anything else into NaN and no building
    // would match.
    for (const building of this.gBtn.children) this.AddClick(building, () => this._use(Number(building.name)));
    // A kind without a row in the table leaves the description and the list empty instead of
    // failing.
    const { desc = '', reward = [] } = GG.Config.nanmanItemConfig[kind] ?? {};
    this.lbTips.textFlow = TextFlowMaker.generateTextFlow(desc);
    this.listItem.dataProvider = reward;
    this.follow(this._show);
  }

  private _show(): void {
    const { NmrqModel } = GG;
    // Button and mark exclude each other: a standing building can be tapped, a fallen one shows
    // only its mark.
    for (const building of this.gBtn.children) building.visible = NmrqModel.CityIsIntact(Number(building.name));
    for (const mark of this.gTips.children) mark.visible = !NmrqModel.CityIsIntact(Number(mark.name));
    this.lbItemCount.text = `剩余：${NmrqModel.GetItemCount(this._kind)}`;
  }

  private _use(building: number): void {
    const { NmrqModel } = GG;
    // Checked again at the tap, because props and buildings can change while the window is open.
    // The window is not closed here, so several props can be used in a row.
    const isPossible = NmrqModel.GetItemCount(this._kind) > 0 && NmrqModel.CityIsIntact(building);
    if (isPossible) NmrqModel.SendUerProp(this._kind, building);
    else GG.UserTips.InfoTip('道具不足，该道具在挑战小兵战斗中掉落');
  }
}
