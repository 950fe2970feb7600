import { Touch } from '../../../engine/input/touch';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { panel } from '../../../ui/widgets/small/panel';
import { faceNamed, faces } from '../faces';

const FaceSkin = skin('FaceSkin', { width: 64, height: 64 }, image('face', { width: 48, height: 48, x: 8, y: 8 }));

class Face extends skinned(ItemRenderer<string>, FaceSkin) {
  protected override dataChanged(): void {
    this.face.source = faceNamed(this.data);
  }
}

const beyond = { left: -1000, right: -1000, top: -2000, bottom: -1000 };

const ChatFaceSkin = skin(
  'ChatFaceSkin',
  { touchThrough: true, ...whole },
  image('bg', { source: 'ui_tyzy_hd', alpha: 0.01, touchEnabled: true, ...beyond }),
  panel(
    'posGroup',
    { width: 484, height: 224, touchEnabled: true },
    gridList('faceGroup', { itemRenderer: Face, columns: 7, gap: 2, x: 12, y: 14 }),
  ),
);

/** Faces to choose from. It closes with the first choice, or by a touch beside it. */
export class ChatFaceView extends skinned(ItemRenderer, ChatFaceSkin) {
  /** Told the number of the face, from 1. */
  constructor(private _callback?: (face: number) => void) {
    super();
    this.faceGroup.dataProvider = faces;
  }

  SetPos(x: number, y: number): void {
    Object.assign(this.posGroup, { x, y });
  }

  protected override addEvents(): void {
    this.AddEvent(Touch.BEGIN, this.close, this, this.bg);
    this.AddItemClick(this.faceGroup, ({ itemIndex }: ListItemEvent) => {
      this._callback?.(itemIndex + 1);
      this.close();
    });
  }

  protected override delEvents(): void {
    this._callback = undefined;
  }

  close(): void {
    this.removeFromParent();
  }
}
