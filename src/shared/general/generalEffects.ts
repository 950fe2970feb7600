import { GG } from '../../core/registry/GG';
import type { Container } from '../../engine/display/Container';
import { createClip } from '../../ui/widgets/clips';

/** From so many stars on. */
const starEffects = [
  [9, 'eff_ui_wj9xing'],
  [6, 'eff_ui_wj6xing'],
] as const;

/** Surrounds one of the player's generals with the glow of his stars. */
export function SetGeneralEffect(group: Container, dbid: number): void {
  showStarEffect(group, GG.GeneralModel.GetActPetInfo(dbid)?.mstar ?? 0);
}

/** The glow of so many stars; nothing below six. */
export function showStarEffect(group: Container, star: number): void {
  const effect = starEffects.find(([from]) => star >= from)?.[1];
  group.visible = effect !== undefined;
  if (effect && group.getChildByName(effect)) return;
  group.removeChildren();
  if (!effect) return;
  const clip = group.addChild(createClip());
  clip.name = effect;
  clip.loadUIEftLoop(effect);
}

/** By quality of a general. */
const colors = ['', 'lv', 'lan', 'zi', 'cheng', 'hong', 'jin', 'jin'];

/** What shines when a general is won: above him once, below him without end. */
export function getUiEffectName(quality: number, part: 'shangceng' | 'dicheng'): string {
  const color = colors[quality];
  return color ? `eff_ui_huode${color}jiang_${part}` : '';
}
