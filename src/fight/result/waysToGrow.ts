/*
 * Offers ways to become stronger after a defeat. One function builds the row of icons for a skin,
 * the other connects the icons of the finished window with the places they lead to. Both rely on
 * the same four ids, so a renamed icon must be changed in both.
 */
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { column, row } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import { image, label } from '../../engine/ui/parts';

/**
 * The const type parameter keeps the id as a literal type, so that the icon's exact name is not
 * widened to string.
 */
const way = <const Id extends string>(id: Id, text: string, source: string) =>
  column(
    { gap: 6, align: 'center' },
    image(id, { source, width: 96, height: 96, touchEnabled: true }),
    label({ text, look: 'note' }),
  );

/** For skins of defeats: where to grow stronger. */
export const growthNode = () =>
  column(
    { gap: 18, align: 'center' },
    label({ text: '提升战力，再来一战', look: 'heading' }),
    row(
      { gap: 34 },
      way('horseImg', '坐骑进阶', 'ui_js_icon_zuoqi'),
      way('generalImg', '武将培养', 'ui_js_icon_wujiang'),
      way('zhenweiImg', '布阵调整', 'ui_js_icon_zhenwei'),
      way('rechargeImg', '贵族特权', 'ui_js_icon_chongzhi'),
    ),
  );

/**
 * Describes just what offerGrowth needs, so any window with these icons and methods fits, without
 * a common base class.
 */
interface GrowthWindow {
  readonly horseImg: Image;
  readonly generalImg: Image;
  readonly zhenweiImg: Image;
  readonly rechargeImg: Image;
  AddClick(target: DisplayObject, method: () => void): void;
  CloseSelf(): void;
}

/** Each icon opens its window and leaves the battle. */
export function offerGrowth(window: GrowthWindow): void {
  const { ViewManager } = GG;
  const lead = (target: Image, open: () => void) => {
    window.AddClick(target, () => {
      open();
      window.CloseSelf();
    });
  };
  lead(window.horseImg, () => ViewManager.Guide(210006));
  lead(window.generalImg, () => ViewManager.openUI('GeneralMainWin', 'GeneralMainListPanel'));
  lead(window.zhenweiImg, () => ViewManager.Guide(4023));
  lead(window.rechargeImg, () => ViewManager.open('ZhuzaiMainWin'));
  // Removes the parent, that is the column around the icon, so that its caption goes too and the
  // row has no empty place.
  if (LocationProperty.UnRecharge()) window.rechargeImg.parent?.removeFromParent();
}
