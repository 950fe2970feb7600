import { GG } from '../../../core/registry/GG';
import { open } from '../../../ui/navigation/Route';
import { type IconRule, iconClass, iconClasses, isOffered } from '../iconRules';
import type { RuleIconBase } from '../RuleIconBase';

const firstEnd = (bags: readonly { endtime: number }[]): number => Math.min(...bags.map(({ endtime }) => endtime));

const rules = {
  PetBagIconRule: {
    isPaid: true,
    isShown: () => GG.PetBagModel.isAct(),
    endTime: () => firstEnd(GG.PetBagModel.getShownBags()),
    tap: () => GG.PetBagModel.showPetBag(),
  },
  PetUpLvBagIconRule: {
    isPaid: true,
    isShown: () => GG.PetBagModel.isUpLvBagAct(),
    endTime: () => firstEnd(GG.PetBagModel.getShownUpLvBags()),
    tap: () => GG.PetBagModel.showPetUpLvBag(),
  },
  ConditionGiftRule: {
    isPaid: true,
    isShown: () => [...GG.ConditionGiftModel.mGiftMap.keys()].some((key) => GG.ConditionGiftModel.IsShowIndex(key)),
    tap: open('ConditionGiftWin'),
  },
} satisfies Record<string, IconRule>;

/** The icons of the menu of gift bags. */
export const giftBagIcons = iconClasses(rules);

/** Opens and closes the menu of gift bags beside the button. */
function toggleMenu({ tar }: RuleIconBase): void {
  if (GG.ViewManager.isShow('BagMenuPanel')) {
    GG.ViewManager.close('BagMenuPanel');
    return;
  }
  const { x, y } = tar.localToGlobal(0, 0);
  GG.ViewManager.open('BagMenuPanel', { x, y: y + Math.floor(tar.height / 2) });
}

/** There as long as the menu behind it has anything to offer. */
export const BagMenuIconRule = iconClass({
  isPaid: true,
  isShown: (icon) => Object.values(rules).some((rule) => isOffered(rule, icon)),
  tap: toggleMenu,
});
