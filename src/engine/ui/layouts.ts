import type { Component } from './Component';

/** Decides where the children of a component go. One layout can serve many components. */
export interface Layout {
  measure(target: Component): void;
  arrange(target: Component, width: number, height: number): void;
}
