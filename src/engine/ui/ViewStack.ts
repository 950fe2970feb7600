import { COLLECTION_CHANGE, type Collection } from './ArrayCollection';
import { Component } from './Component';
import { UIEvent } from './events';
import { Group } from './Group';
import { part } from './skin';

/**
 * Shows one of its children at a time. A tab bar takes it as its data: the tabs are named as the children are. A
 * choice is known at once and shown in the next validation pass; the last one before it counts.
 */
export class ViewStack extends Group implements Collection<string> {
  private _selectedIndex = -1;
  private _proposedIndex: number | undefined;

  get selectedIndex(): number {
    return this._proposedIndex ?? this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (value === this.selectedIndex) return;
    this._proposedIndex = value;
    this.invalidateProperties();
    this.dispatchEventWith(UIEvent.PROPERTY_CHANGE, false, 'selectedIndex');
  }

  get length(): number {
    return this.numChildren;
  }

  getItemAt(index: number): string | undefined {
    return this.getChildAt(index)?.name;
  }

  getItemIndex(name: string): number {
    return this.children.findIndex((child) => child.name === name);
  }

  /** The first child is chosen until something else is. */
  protected override onChildrenChanged(): void {
    super.onChildrenChanged();
    if (this.selectedIndex < 0 && this.numChildren) this._proposedIndex = 0;
    this.invalidateProperties();
    this.dispatchEventWith(COLLECTION_CHANGE);
  }

  protected override commitProperties(): void {
    super.commitProperties();
    const next = this.selectedIndex;
    this._proposedIndex = undefined;
    this._selectedIndex = next < this.numChildren ? next : -1;
    this.children.forEach((child, index) => {
      child.visible = index === this._selectedIndex;
      if (child instanceof Component) child.includeInLayout = child.visible;
    });
  }
}

export const viewStack = part(ViewStack);
