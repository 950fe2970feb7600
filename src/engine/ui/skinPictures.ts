import type { AnySkin, SkinNode } from './skin';
import { findSkin } from './skins';

type Kind = SkinNode['kind'] & { readonly ownSkin?: AnySkin };

/** Properties in which parts name a picture, a class with a skin of its own, or a skin. */
interface Named {
  readonly source?: unknown;
  readonly icon?: unknown;
  readonly itemRenderer?: Kind;
  readonly skinName?: string | AnySkin;
}

/** The pictures that a class shows as soon as it is made, by what its skin says, without making it. */
export function picturesOf(kind: object, found = new Set<string>(), seen = new Set<unknown>()): ReadonlySet<string> {
  readSkin((kind as Kind).ownSkin);
  return found;

  function readSkin(skin: AnySkin | undefined): void {
    if (!skin || seen.has(skin)) return;
    seen.add(skin);
    skin.nodes.forEach(readNode);
  }

  function readNode({ kind: part, props, children }: SkinNode): void {
    const { source, icon, itemRenderer, skinName } = (props ?? {}) as Named;
    for (const name of [source, icon]) if (name && typeof name === 'string') found.add(name);
    readSkin(typeof skinName === 'string' ? findSkin(skinName) : (skinName ?? (part as Kind).ownSkin));
    readSkin(itemRenderer?.ownSkin);
    children.forEach(readNode);
  }
}
