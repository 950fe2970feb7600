/*
 * Stacks the pictures of one layer of a long bar and cuts two of them to a part of their width
 * with curtains. A subclass calls refresh after a change; the properties phase then runs its show,
 * once for all changes so far. There showLayer swaps the pictures when another layer is reached
 * and sets both curtains back to full, so parts of the new layer must be set after it.
 */
import { Tween } from '../../../engine/time/tween';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { type Props, skin } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { scaleFromMiddle } from '../../framework/scaleFromMiddle';
import { whole } from '../../framework/skinParts';
import { Curtain } from './Curtain';

const inside = { left: 3, right: 3, top: 3, bottom: 3 } as const;
const size: Props<Component> = { width: 420, height: 34 };

/** What lies beneath, what was just lost, and what is left of the current layer. */
const layers = [
  image({ source: pictures.barTrack, ...whole }),
  image('thumbDown', inside),
  image('thumb', { ...inside, source: 'ui_zd_bosstx_bai' }),
  image('thumbTop', inside),
  group(
    { right: 12, verticalCenter: -1, width: 46, height: 24 },
    label('barNum_txt', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
] as const;

export const BossBarMoreSkin = skin('BossBarMoreSkin', size, ...layers);

export const BossBarSkin = skin(
  'BossBarSkin',
  size,
  ...layers,
  label('labelDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1 }),
);

/** The last layer has the last picture, however many there are. */
const lastPicture = 6;

/** Base of the bars of bosses, which show one layer after the other. */
export abstract class LayerBar extends Component {
  /**
   * Pictures are numbered 0 to 6, so showLayer can serve at most seven layers.
   */
  static readonly MOST_LAYERS = lastPicture + 1;
  declare readonly thumb: Image;
  declare readonly thumbTop: Image;
  declare readonly thumbDown: Image;
  declare readonly barNum_txt: Label;
  /** The layer that is shown, from 0 for the first to be lost. */
  protected shownLayer = -1;
  private _lost: Curtain | undefined;
  private _kept: Curtain | undefined;

  /**
   * Made at first use, because the thumb does not exist before the skin has built its parts.
   */
  protected get lost(): Curtain {
    return (this._lost ??= new Curtain(this.thumb));
  }

  protected get kept(): Curtain {
    return (this._kept ??= new Curtain(this.thumbTop));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    scaleFromMiddle(this.barNum_txt);
  }

  /** Several changes in one frame are drawn once. */
  protected refresh(): void {
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    super.commitProperties();
    this.show();
  }

  protected abstract show(): void;

  protected showLayer(layer: number, count: number): void {
    if (layer === this.shownLayer) return;
    // The first layer to be shown comes without a pulse, since -1 means that none was there
    // before.
    if (this.shownLayer >= 0) this._pulse();
    this.shownLayer = layer;
    // A tween still under way would go on shrinking the white part over the new layer.
    Tween.removeTweens(this.lost);
    this.lost.part = this.kept.part = 1;
    // Counts back from the last picture: of 5 layers, layer 0 has picture 7 - 5 + 0 = 2 and layer
    // 4 has picture 6. Beneath layer 4 there is nothing, as index 5 is not below the count.
    const pictureOf = (index: number) => (index < count ? `ui_zd_bosstx_${lastPicture + 1 - count + index}` : '');
    this.thumbTop.source = pictureOf(layer);
    this.thumbDown.source = pictureOf(layer + 1);
  }

  /**
   * The masks are measured from the pictures, so they must follow each new size.
   */
  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    this.lost.fit();
    this.kept.fit();
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    Tween.removeTweens(this.lost);
    // With its tween gone the white part would stay where it was, so it jumps to its goal.
    this.lost.part = this.kept.part;
    Tween.removeTweens(this.barNum_txt);
    this.barNum_txt.scaleX = this.barNum_txt.scaleY = 1;
  }

  private _pulse(): void {
    const { barNum_txt: text } = this;
    // A layer lost during a pulse starts the next one from the present scale.
    Tween.removeTweens(text);
    Tween.get(text).to({ scaleX: 2.5, scaleY: 2.5 }, 100).to({ scaleX: 1, scaleY: 1 }, 300);
  }
}
