import { Rectangle } from '../../../engine/display/geometry';
import { Image } from '../../../engine/ui/Image';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../framework/ItemRenderer';

export const ActorHeadSkin = skin('ActorHeadSkin', { width: 84, height: 84 }, image('icon'));

/** A head that is cut to a circle or to a rectangle. */
export class ActorHeadIcon extends skinned(ItemRenderer, ActorHeadSkin) {
  /** Set in a skin: cuts to a circle that fills the component. */
  isCircle = false;
  /** Where the skin puts the head. */
  private _home: { x: number; y: number } | undefined;
  private _circle: Image | undefined;

  get source(): Image['source'] {
    return this.icon.source;
  }
  set source(value: Image['source']) {
    this.icon.source = value;
  }

  /** A rectangle shows the middle of the head, which is always drawn as a square. */
  initSize(width: number, height: number, isCircle = false): void {
    if (isCircle && width !== height) {
      console.error('not initSize w!=h and isCircle is true!!!');
      return;
    }
    const side = Math.max(width, height);
    const [left, top] = [(side - width) / 2, (side - height) / 2];
    const { icon } = this;
    this._home ??= { x: icon.x, y: icon.y };
    icon.width = icon.height = side;
    icon.x = isCircle ? 0 : this._home.x - left;
    icon.y = isCircle ? 0 : this._home.y - top;
    if (!isCircle) this._circle?.removeFromParent();
    icon.mask = isCircle ? this._addCircle(side) : new Rectangle(left, top, width, height);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.isCircle) this.initSize(this.width, this.height, true);
  }

  private _addCircle(side: number): Image {
    this._circle ??= new Image('ui_tyzy_circle');
    this._circle.width = this._circle.height = side;
    return this.addChild(this._circle);
  }
}

export const actorHeadIcon = part(ActorHeadIcon);
