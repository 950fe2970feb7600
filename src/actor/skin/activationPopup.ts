import { GG } from '../../core/registry/GG';
import { AttrChangeType, PanelType } from '../../shared/growth/growthContents';
import type { SkinSystem } from '../../shared/growth/skinSystems';

const { Active } = AttrChangeType;

/** Celebrates a skin that was activated. */
export function openActivationPopup(system: SkinSystem, skin: number): void {
  if (system.panel !== PanelType.GuangHuan) {
    GG.ViewManager.open('ComActAndAttrUp', system.panel, Active, [skin], system.skins().attributesOf(skin));
    return;
  }
  // Halos: only those that are activated one by one, with their attributes before any star.
  const halos = GG.Config.HaloSkinConfig;
  const { skinid = 0, attrpower } = halos[skin] ?? {};
  if (halos[skinid]?.module !== 1) return;
  GG.ViewManager.open('ComActAndAttrUp', system.panel, Active, [skinid], attrpower);
}
