import type { Armature } from '../../engine/armature/Armature';
import type { Slot } from '../../engine/armature/Slot';
import type { MovieClip } from './MovieClip';

/** Places on a figure into which clips are put. */
export const DragonSlotNames = ['weaponFlash', 'weaponFlash1', 'weaponEffect', 'weaponEffect1'] as const;
/** The glow of whoever shines himself. */
export const SELF_SLOT = 'selfEft';

/** The place of that name, if need be in other letter case. */
export function findSlot(armature: Armature, name: string): Slot | undefined {
  const upper = name.toUpperCase();
  return armature.findSlot(name) ?? armature.slots.find((slot) => slot.name.toUpperCase() === upper);
}

/** Shows a clip at its full size where a bone of the figure is. */
export function putClip(slot: Slot, clip: MovieClip): void {
  slot.display = clip;
  slot.scale = 1 / clip.getCacheScale();
}

export function emptySlot(slot: Slot): void {
  slot.display = null;
  slot.displayList = [];
  slot.scale = 1;
}

export function clearWeaponSlots(armature: Armature): void {
  for (const slot of armature.slots) if ((DragonSlotNames as readonly string[]).includes(slot.name)) emptySlot(slot);
}
