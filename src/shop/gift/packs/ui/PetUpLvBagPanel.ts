/*
 * Shows the star packs that the model lets through, each with a picture, the time left and a list
 * of parts. The first part of a pack stands for it in the tabs, and its id leads to all parts in
 * the table and to the end time in the model.
 */
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { popupSkin } from '../../../../ui/framework/PopupView';
import type { StarPartRow } from '../tables';
import { GeneralPackPopup, partList, timeLeft, packWidth as width } from './GeneralPackPopup';
import { PetUpLvBagBuyItem } from './PetUpLvBagBuyItem';
import { PetUpLvBagTabItem } from './PetUpLvBagTabItem';

const PetBagMainSkin2 = popupSkin(
  'PetBagMainSkin2',
  { title: '升星助力', width: width + 64, gap: 14 },
  scroller({ width, height: 62 }, tabBar('tabBar', { itemRenderer: PetUpLvBagTabItem, gap: 8 })),
  image('imgShow', { width, height: 220 }),
  timeLeft,
  partList(PetUpLvBagBuyItem, 424),
);

/** Packs that come when a general gains stars: one part of each can be bought. */
export class PetUpLvBagPanel extends skinned(GeneralPackPopup<StarPartRow>, PetBagMainSkin2) {
  /**
   * flatMap filters and picks in one pass: a pack gives its first part, while an empty or hidden
   * one gives an empty list and so drops out.
   */
  protected findPacks(): readonly StarPartRow[] {
    const packs = rowsOf(GG.Config.StarLevelPackConfig);
    return packs.flatMap(([first]) => (first && GG.PetBagModel.showBag(first.id) ? first : []));
  }

  /**
   * An id that isn't listed gives -1, which the base turns into the first tab.
   */
  protected placeOf(packs: readonly StarPartRow[], id: number): number {
    return packs.findIndex((pack) => pack.id === id);
  }

  protected partsOf({ id }: StarPartRow): readonly StarPartRow[] {
    return GG.Config.StarLevelPackConfig?.[id] ?? [];
  }

  /**
   * Undefined without an entry in the model, which leaves the countdown idle.
   */
  protected endOf({ id }: StarPartRow): number | undefined {
    return GG.PetBagModel.info2.get(id)?.endtime;
  }

  /**
   * The picture is replaced even if the pack has none, so the former tab's doesn't stay.
   */
  protected override showPack(pack: StarPartRow): void {
    this.imgShow.source = pack.pic ?? '';
    super.showPack(pack);
  }
}
