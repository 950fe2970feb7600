import { type Skin, type SkinNode, skin, skinned } from '../../src/engine/ui/skin';
import { Component } from '../../src/ui/framework/Component';

export interface Example {
  title: string;
  build(): Component;
}

let count = 0;

/** A part as a window's skin has it, and what the window does with it. */
export function show<P>(title: string, part: SkinNode<P>, fill?: (win: P) => void): Example {
  const own = skin(`Example${count++}Skin`, {}, part) as Skin;
  return {
    title,
    build() {
      const win = new (class extends skinned(Component, own) {})();
      fill?.(win as P);
      return win;
    },
  };
}
