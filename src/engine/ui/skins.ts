import type { AnySkin } from './skin';

/** Skins by name, so that theme, frames and lists can find them without importing them. */
const skins = new Map<string, AnySkin>();

export function registerSkin(skin: AnySkin): void {
  skins.set(skin.name, skin);
}

export function findSkin(name: string): AnySkin | undefined {
  const skin = skins.get(name);
  if (!skin && name) console.warn(`There is no skin "${name}".`);
  return skin;
}

export function hasSkin(skin: string | AnySkin): boolean {
  return typeof skin !== 'string' || skins.has(skin);
}
