/** Windows of controls and long lists for `e-window.mjs`. */
import type * as Pixi from 'pixi.js';
import { Container } from '../src/engine/display/Container';
import { Rectangle } from '../src/engine/display/geometry';
import { Stage } from '../src/engine/display/Stage';
import { Texture, TextureSource } from '../src/engine/display/texture';
import { measureWithCanvas } from '../src/engine/render/fonts';
import { ArrayCollection } from '../src/engine/ui/ArrayCollection';
import { setAssetAdapter } from '../src/engine/ui/adapters';
import { Button } from '../src/engine/ui/Button';
import { Component } from '../src/engine/ui/Component';
import { Image } from '../src/engine/ui/Image';
import { ItemRenderer } from '../src/engine/ui/ItemRenderer';
import { Label } from '../src/engine/ui/Label';
import { List } from '../src/engine/ui/List';
import { image, label } from '../src/engine/ui/parts';
import { Scroller } from '../src/engine/ui/Scroller';
import { skin, skinned } from '../src/engine/ui/skin';
import { validator } from '../src/engine/ui/validator';
import { openRenderer } from './openRenderer';

type Place = { x: number; y: number; w: number; h: number };
type Control = Place & { kind: 'image' | 'text' | 'button'; text: string };
type Row = { text: string; value: string };
/**
 * What `build` gets for one window. Places are in the window's own coordinates, and without `list`
 * no scroller is made.
 */
type Spec = { controls: Control[]; list?: Place & { rowHeight: number; rows: Row[] } };

const light = { size: 18, textColor: 0xffffff };

/**
 * The four zeros tie the background to the edges, so it follows whatever width and height `build`
 * gives the button.
 */
const ButtonSkin = skin(
  'BenchButtonSkin',
  {},
  image('background', { source: 'button', left: 0, right: 0, top: 0, bottom: 0 }),
  label('labelDisplay', { ...light, horizontalCenter: 0, verticalCenter: 0 }),
);

/**
 * A row is 80 high and its background ends 4 above the lower edge, so 76 are painted and a gap
 * shows between rows.
 */
const RowSkin = skin(
  'BenchRowSkin',
  { height: 80 },
  image('background', { source: 'row', left: 0, right: 0, top: 0, bottom: 4 }),
  image('icon', { source: 'image', x: 8, y: 8, width: 60, height: 60 }),
  label('lbText', { ...light, x: 80, y: 10 }),
  label('lbValue', { ...light, x: 400, y: 10 }),
);

class RowView extends skinned(ItemRenderer, RowSkin) {
  /**
   * Both labels are written at every change, so a view that is handed another row keeps no text of
   * the former one.
   */
  protected override dataChanged(): void {
    const { text, value } = this.data as Row;
    this.lbText.text = text;
    this.lbValue.text = value;
  }
}

/**
 * Only labels and buttons use the text; an image shows the same picture whatever its control says.
 */
function makeControl({ kind, text }: Control): Component {
  if (kind === 'text') return Object.assign(new Label(text), light);
  return kind === 'image' ? new Image('image') : Object.assign(new Button(ButtonSkin), { label: text });
}

/**
 * The scroller takes the place and size, and the list inside it is left to its content, so that it
 * can be longer than the visible part.
 */
function makeList({ x, y, w, h, rows }: NonNullable<Spec['list']>): Scroller {
  const list = new List();
  list.itemRenderer = RowView;
  list.dataProvider = new ArrayCollection(rows);
  const scroller = Object.assign(new Scroller(), { x, y, width: w, height: h });
  scroller.viewport = list;
  return scroller;
}

export function open(pixi: typeof Pixi, _device: Pixi.Renderer, skins: Record<string, Pixi.Texture>) {
  measureWithCanvas();
  const renderer = openRenderer();
  const stage = new Stage();
  const layer = stage.addChild(new Container());
  const { source } = skins['image']!;
  // One sheet is made from the source of `image`, and the frames of all skins are cut from it. The
  // skins must therefore lie on the same source.
  const sheet = new TextureSource(source.resource, source.width, source.height);
  const pictures = new Map(
    Object.entries(skins).map(([name, { frame }]) => {
      const part = new Rectangle(frame.x, frame.y, frame.width, frame.height);
      // Margins of 10 on each side keep the borders of backgrounds unstretched when they are
      // resized; the plain picture is scaled as a whole.
      return [name, new Texture(sheet, { frame: part, slice: name === 'image' ? undefined : [10, 10, 10, 10] })];
    }),
  );
  // Answers within the call, so pictures are there before `build` validates. An unknown name gives
  // null.
  setAssetAdapter({ getAsset: (name, callback) => callback(pictures.get(name) ?? null, name) });

  return {
    build({ controls, list }: Spec) {
      const window = new Component();
      for (const control of controls) {
        const part = window.addChild(makeControl(control));
        part.x = control.x;
        part.y = control.y;
        // A label keeps the size of its own text; the width and height of the control count for
        // images and buttons.
        if (control.kind === 'text') continue;
        part.width = control.w;
        part.height = control.h;
      }
      if (list) window.addChild(makeList(list));
      layer.addChild(window);
      // Lays the window out at once, so this work belongs to `build` and not to the first frame
      // drawn.
      validator.validate();
      // The peers' renderer draws what it gets: this draws our stage in that moment.
      const drawing = new pixi.Container();
      drawing.onRender = () => renderer.render(stage, true);
      return drawing;
    },
    drop(drawing: Pixi.Container) {
      drawing.destroy();
      // Empties the whole layer and not just the window of this drawing, so one window is meant to
      // be open at a time.
      layer.removeChildren();
    },
  };
}
