import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { GeneralHeadNotNameItem } from '../heads/GeneralHeadNotNameItem';
import { GeneralResolvePanel } from './GeneralResolvePanel';

const GeneralResolveTipSkin = popupSkin(
  'GeneralResolveTipSkin',
  { title: '将星遣散', width: 660 },
  gridList('generals', { itemRenderer: GeneralHeadNotNameItem, columns: 5, gap: 8, touchEnabled: false }),
  label('lbText', { width: 560, lineSpacing: 8 }),
  gridList('awards', { itemRenderer: ItemBaseNotName, columns: 5, gap: 16 }),
  row(
    { gap: 36 },
    button('btnN', { label: '取 消', skinName: 'BlueButtonSkin', minWidth: 200, minHeight: 66 }),
    button('btnY', { label: '遣 散', minWidth: 200, minHeight: 66 }),
  ),
);

/** Says who is about to go, and what comes back. */
export class GeneralResolveTipsWin extends skinned(PopupView, GeneralResolveTipSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { mCompoundModel: model } = GG.GeneralModel;
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(
      '遣散武将可获得材料，若武将有进行升级、进阶、升星培养，也会|C:0x57c068&T:100%返还|所消耗的材料',
    );
    this.follow(() => {
      this.generals.dataProvider = [...model.dismissed.values()];
      this.awards.dataProvider = GeneralResolvePanel.GetAward();
    });
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      model.SendResolve([...model.dismissed.keys()]);
      this.CloseSelf();
    });
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnY };
  }
}
