import { DisplayObject } from '../display/DisplayObject';
import { Box } from './Box';
import type { AnySkin } from './skin';
import { findSkin } from './skins';

/** The result of a hit in a disabled component: it covers what lies beneath, but takes no touches. */
const nobody = new DisplayObject();

/** Base of all controls, panels and windows: a box that can wear a skin. */
export class Component extends Box {
  constructor() {
    super();
    this.touchEnabled = true;
  }

  /** False shows the "disabled" state and leaves touches to the parent. */
  get enabled(): boolean {
    return this._box.enabled;
  }
  set enabled(value: boolean) {
    if (this._box.enabled === value) return;
    this._box.enabled = value;
    this.invalidateState();
  }

  /** A skin or the name of a registered one. Its parts become members at once. An unknown name changes nothing. */
  get skinName(): string {
    return this._box.skinName;
  }
  set skinName(value: string | AnySkin) {
    const box = this._box;
    const skin = typeof value === 'string' ? findSkin(value) : value;
    if (skin === box.skin || (!skin && value)) return;
    box.skinName = skin?.name ?? '';
    box.skin?.takeFrom(this, box.skinChildren);
    box.skinChildren = [];
    box.skin = skin;
    box.currentState = '';
    box.stateChanges = [];
    if (!skin) return;
    box.skinChildren = skin.applyTo(this);
    this.onSkinApplied(box.skinName);
    this.invalidateState();
  }

  get skin(): AnySkin | undefined {
    return this._box.skin;
  }

  /** Names one of the skin's states; the parts get the properties that the state gives them. */
  get currentState(): string {
    return this._box.currentState;
  }
  set currentState(value: string) {
    if (this._box.currentState === value) return;
    const box = this._box;
    box.currentState = value;
    if (box.skin) box.stateChanges = box.skin.switchState(this, value, box.stateChanges);
  }

  /** Shows the state that `getSkinState` answers. */
  invalidateState(): void {
    const state = this.getSkinState();
    if (state !== undefined) this.currentState = state;
  }

  /** Hook: the state that follows from the component's own condition; undefined leaves the choice to others. */
  protected getSkinState(): string | undefined {
    return undefined;
  }

  /** Hook: the skin's parts exist now. Runs inside the constructor when the class has a skin. */
  protected onSkinApplied(_skinName: string): void {}

  /** Hook: runs once, when the component first comes on screen, before its children do. */
  protected childrenCreated(): void {}

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    if (this._box.wasCreated) return;
    this._box.wasCreated = true;
    this._box.skin?.checkParts(this);
    this.childrenCreated();
  }

  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    const target = super.hitTestLocal(x, y);
    return target && !this.enabled ? nobody : target;
  }
}
