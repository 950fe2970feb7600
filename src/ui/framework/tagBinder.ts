import type { DisplayObject } from '../../engine/display/DisplayObject';

/** Shows and hides red dots. The rules lie with the features above and hand themselves in. */
export interface TagBinder {
  registerTag(tagType: number, view: DisplayObject, key?: string): void;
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

let binder = () => none;

/** It is asked for with every red dot, so that it can wait for the first one. */
export function setTagBinder(next: () => TagBinder): void {
  binder = next;
}

export function tagBinder(): TagBinder {
  return binder();
}
