/*
 * Offers an assistance pack as a whole on the banner, or part by part in the list below. One row
 * stands for the pack: its index and type lead to the parts, the end time and the state in the
 * model, and its price and pictures fill the banner. The base classes run the tabs and the
 * countdown.
 */
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { popupSkin } from '../../../../ui/framework/PopupView';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { type AssistancePartRow, bundle } from '../tables';
import { GeneralPackPopup, partList, timeLeft, packWidth as width } from './GeneralPackPopup';
import { PetBagBuyItem } from './PetBagBuyItem';
import { PetBagTabItem } from './PetBagTabItem';

/**
 * The buy and the collect button share this place; showPack decides which is seen.
 */
const action = { width: 220, height: 66, right: 24, bottom: 16 } as const;

const PetBagMainSkin = popupSkin(
  'PetBagMainSkin',
  { title: '武将助力', width: width + 64, gap: 14 },
  scroller({ width, height: 64 }, tabBar('tabBar', { itemRenderer: PetBagTabItem, gap: 8 })),
  group(
    { width, height: 220 },
    image({ source: 'ui_wjzl_banner', width, height: 220 }),
    image('imgTips', { left: 30, bottom: 22 }),
    image('imgDiscount', { right: 24, top: 14 }),
    dottedButton('btnBuy', action),
    dottedButton('btnGet', { label: '领取', ...action }),
    image('getimg', { source: 'tyzy_syicon_ylq', width: 116, height: 60, right: 76, bottom: 18 }),
  ),
  timeLeft,
  partList(PetBagBuyItem, 508),
);

/** Packs that help generals of a quality: bought as a whole, or part by part. */
export class PetBagPanel extends skinned(GeneralPackPopup<AssistancePartRow>, PetBagMainSkin) {
  protected findPacks(): readonly AssistancePartRow[] {
    return GG.PetBagModel.getShownPacks();
  }

  /**
   * If a quality has packs of several types, the first listed wins. An unlisted quality gives -1,
   * and the base opens the first tab.
   */
  protected placeOf(packs: readonly AssistancePartRow[], quality: number): number {
    return packs.findIndex(({ index }) => index === quality);
  }

  /**
   * Types count from 1 but the list from 0, so type 2 is found at 1. Rows with a package other
   * than 0 are left out, which leaves the single parts.
   */
  protected partsOf({ index, type }: AssistancePartRow): readonly AssistancePartRow[] {
    return (GG.Config.AssistancePackConfig?.[index]?.[type - 1] ?? []).filter((part) => !part.package);
  }

  /**
   * Undefined without an entry in the model; the countdown then neither writes a time nor closes
   * the window.
   */
  protected endOf({ index, type }: AssistancePartRow): number | undefined {
    return GG.PetBagModel.getDataByQ(index, type)?.endtime;
  }

  override OnOpen(quality?: number): void {
    super.OnOpen(quality);
    // The pack is read at the click, so the payment is for the tab chosen then and not for the one
    // at opening.
    this.AddClick(this.btnBuy, () => this.pack && GG.RechargeModel.sendRecharge(this.pack.rechargeid));
    this.AddClick(this.btnGet, this._take);
  }

  protected override showPack(pack: AssistancePartRow): void {
    const { index, type, recharge, lable = '', slogan = '' } = pack;
    const { PetBagModel: model } = GG;
    const isTaken = model.isGetRewardById(index, type, bundle);
    this.btnBuy.label = `${recharge}元`;
    this.imgDiscount.source = lable;
    this.imgTips.source = slogan;
    const canBuy = model.isShowBtn(index, type);
    this.btnBuy.visible = this.imgDiscount.visible = this.imgTips.visible = canBuy;
    // The collect button needs the whole pack bought and its reward not yet taken; single parts
    // are collected in their own rows.
    this.btnGet.visible = this.btnGet.redPoint.visible = !isTaken && model.isBuyUp(index, type, bundle);
    this.getimg.visible = isTaken;
    // Comes last because its countdown closes the window when the time is over.
    super.showPack(pack);
  }

  private _take(): void {
    if (this.pack) GG.PetBagModel.cs_helpherogift_getreward(this.pack.index, this.pack.type, bundle);
  }
}
