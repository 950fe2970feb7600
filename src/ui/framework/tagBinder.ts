import type { DisplayObject } from '../../engine/display/DisplayObject';

/** Shows and hides red dots. The rules lie with the features above and hand themselves in. */
export interface TagBinder {
  registerTag(tagType: number, view: DisplayObject, param?: unknown): void;
  unRegisterTag(view: DisplayObject): void;
}

const none: TagBinder = {
  registerTag: (_type, view) => {
    view.visible = false;
  },
  unRegisterTag: (view) => {
    view.visible = false;
  },
};

let binder = none;

export function setTagBinder(next: TagBinder | undefined): void {
  binder = next ?? none;
}

export function tagBinder(): TagBinder {
  return binder;
}
