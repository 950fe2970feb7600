import { Checker, type Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { GetGeneralResetReturnMaterial } from '../../returns';

const GeneralResetIconSkin = skin(
  'GeneralResetIconSkin',
  { width: 112, height: 112 },
  comHeroHeadIconNotName('head', { touchEnabled: false, touchChildren: false }),
  itemBaseNotName('item', { horizontalCenter: 0, verticalCenter: 0 }),
);

type Returned = { general: NewGeneralInfo } | { cost: Cost };

/** What a reset leaves: the general, or something that he has cost. */
export class GeneralResetIcon extends skinned(ItemRenderer<Returned>, GeneralResetIconSkin) {
  protected override dataChanged(): void {
    const returned = this.data;
    const isGeneral = 'general' in returned;
    this.head.visible = isGeneral;
    this.item.visible = !isGeneral;
    if (isGeneral) this.head.ShowKind(returned.general.mPetId, returned.general.mstar, 1);
    else this.item.data = returned.cost;
  }
}

const GeneralResetTipSkin = popupSkin(
  'GeneralResetTipSkin',
  { title: '重置预览' },
  label('labText'),
  scroller({ maxHeight: 400 }, gridList('list', { itemRenderer: GeneralResetIcon, columns: 4, gap: 16, padding: 4 })),
  priceButton('btnReset', { width: 260, height: 70 }),
);

/** Asks before a general starts anew from the first level, and shows what comes back. */
export class GeneralResetTipWin extends skinned(PopupView, GeneralResetTipSkin) {
  static openCheck = (general?: NewGeneralInfo): boolean => general !== undefined;

  override OnOpen(general?: NewGeneralInfo): void {
    super.OnOpen();
    if (!general) return;
    const price = GG.Config.petbaseConfig?.wujiangReset;
    this.labText.textFlow = TextFlowMaker.generateTextFlow('武将重置为|C:0x57c068&T:1级，100%|返还升级、进阶材料');
    this.follow(() => {
      const present = GG.GeneralModel.presentOf(general);
      const costs = GetGeneralResetReturnMaterial(present).map((cost) => ({ cost }));
      this.list.dataProvider = new ArrayCollection<Returned>([{ general: present }, ...costs]);
    });
    this.btnReset.SetPriceOrName(price?.[0], '重置');
    this.AddClick(this.btnReset, () => {
      if (Checker.Datas(price)) GG.GeneralModel.SendGeneralReset(general.mPetDbid);
    });
  }
}
