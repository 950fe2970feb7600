// Shows one of everything that can stand on the stage, for a look with the eye and for the browser run.
import { Bitmap } from '../../src/engine/display/Bitmap';
import { Container } from '../../src/engine/display/Container';
import { ColorMatrixFilter, GlowFilter } from '../../src/engine/display/filters';
import { Rectangle } from '../../src/engine/display/geometry';
import { snapshot } from '../../src/engine/display/pixels';
import { Shape } from '../../src/engine/display/Shape';
import { Texture, TextureSource } from '../../src/engine/display/texture';
import { startEngine } from '../../src/engine/render/start';
import { EditableText } from '../../src/engine/ui/EditableText';
import { Image } from '../../src/engine/ui/Image';
import { Label } from '../../src/engine/ui/Label';
import { DSpriteSheet } from '../../src/ui/widgets/atlas/DSpriteSheet';
import { QuickLabel } from '../../src/ui/widgets/atlas/QuickLabel';

/**
 * Paints a canvas once and wraps it as a texture source of the same size, so the pictures on this
 * page need no loaded files.
 */
function draw(width: number, height: number, paint: (pen: CanvasRenderingContext2D) => void): TextureSource {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  paint(canvas.getContext('2d')!);
  return new TextureSource(canvas, width, height);
}

const frame = draw(48, 48, (pen) => {
  pen.fillStyle = '#3a271b';
  pen.beginPath();
  pen.roundRect(0, 0, 48, 48, 14);
  pen.fill();
  pen.fillStyle = '#d8a84a';
  pen.beginPath();
  pen.roundRect(4, 4, 40, 40, 11);
  pen.fill();
});
const head = draw(80, 80, (pen) => {
  pen.fillStyle = '#4f8f6b';
  pen.fillRect(0, 0, 80, 80);
  pen.fillStyle = '#f6ead0';
  pen.beginPath();
  // The end angle of 7 lies past a full turn of about 6.28, which the canvas draws as a closed
  // circle.
  pen.arc(40, 34, 20, 0, 7);
  pen.fill();
  pen.fillStyle = '#b5372a';
  pen.fillRect(12, 58, 56, 22);
});
const star = draw(60, 60, (pen) => {
  pen.fillStyle = '#b5372a';
  pen.beginPath();
  for (let i = 0; i < 10; i++) {
    // Even points reach 28 px from the centre and odd ones 12, a tenth of a turn apart. Point 0
    // lands at (30, 2), the upper tip, and point 1 at about (37, 20), the notch beside it. The
    // fill closes the outline by itself.
    const reach = i % 2 ? 12 : 28;
    pen.lineTo(30 + reach * Math.sin((i * Math.PI) / 5), 30 - reach * Math.cos((i * Math.PI) / 5));
  }
  pen.fill();
});
/** A sheet with digits; each lies 2 px inside its own cell. */
const digits = draw(240, 32, (pen) => {
  pen.font = 'bold 28px sans-serif';
  pen.fillStyle = '#b5372a';
  for (let i = 0; i < 10; i++) pen.fillText(String(i), i * 24 + 4, 26);
});
/**
 * Cuts one 24 px cell out of the shared sheet: digit 3 covers x from 72 to 96.
 */
const digit = (n: number) => new Texture(digits, { frame: new Rectangle(n * 24, 0, 24, 32) });

/**
 * The rest of the module waits here, since the lines below need the stage.
 */
const engine = await startEngine({ parent: document.body });
const { stage } = engine;
/**
 * The y at which the next line starts; each call of line moves it down.
 */
let row = 10;

/**
 * Puts a title at the left and the items beside it, 116 px apart: the third one starts at 130 + 2
 * * 116 = 362. Positions are added to, not set, so an item keeps an offset of its own. The height
 * must be given by the caller, as nothing is measured.
 */
function line(title: string, height: number, ...items: (Container | Bitmap | Shape | Label | Image)[]): void {
  const label = new Label(title);
  label.size = 16;
  label.x = 10;
  label.y = row;
  stage.addChild(label);
  items.forEach((item, index) => {
    item.x += 130 + index * 116;
    item.y += row;
    stage.addChild(item);
  });
  row += height;
}

function picture(source: TextureSource, more: Partial<Image> = {}): Image {
  return Object.assign(new Image(new Texture(source)), more);
}

function text(value: string, more: Partial<Label> = {}): Label {
  return Object.assign(new Label(value), more);
}

/**
 * As wide as the corner radius of the frame picture, so the rounded corners lie wholly inside the
 * unstretched parts. The 20 px wide sample is narrower than its two corners together, 28 px, and
 * shows that case; the last sample has no slice and stretches as a whole.
 */
const slice = [14, 14, 14, 14] as const;
line(
  'nine-slice',
  90,
  picture(frame, { slice, width: 100, height: 48 }),
  picture(frame, { slice, width: 60, height: 80 }),
  picture(frame, { slice, width: 20, height: 30 }),
  picture(frame, { width: 100, height: 60 }),
);
line(
  'repeat, clip',
  90,
  picture(star, { fillMode: 'repeat', width: 100, height: 80 }),
  picture(star, { fillMode: 'clip', width: 40, height: 40 }),
  picture(star, { smoothing: false, width: 90, height: 80 }),
  Object.assign(new Image(new Texture(head, { frame: new Rectangle(60, 0, 20, 20) })), {
    fillMode: 'repeat',
    width: 90,
    height: 80,
  } as const),
);
line(
  'text',
  130,
  text('清晰的文字 Sharp 123', { size: 22 }),
  text('', {}),
  text('描边文字', { size: 26, textColor: 0xffffff, stroke: 2 }),
  text('bold 粗体', { size: 26, bold: true }),
);
row -= 90;
line(
  '',
  100,
  text('左对齐的多行文字会自动换行 wrapped at words', { size: 16, width: 110 }),
  text('居中的多行文字会自动换行', { size: 16, width: 110, textAlign: 'center' }),
  text('靠右的多行文字会自动换行', { size: 16, width: 110, textAlign: 'right' }),
  text('字 距 spaced', { size: 16, letterSpacing: 4 }),
);
const rich = text('', { size: 20 });
rich.textFlow = [
  { text: '红色 ', style: { color: 0xb5372a } },
  { text: '大号 ', style: { size: 30 } },
  { text: '下划线', style: { underline: true, color: 0x4f8f6b } },
  { text: ' outlined', style: { stroke: 2, strokeColor: 0x1b1410, color: 0xffffff } },
];
line('runs', 50, rich);

const number = new Image();
// The glyphs are given to the node directly, without a label. They stand 16 px apart although each
// cell is 24 px wide, so neighbouring cells overlap by 8 px.
number.node.visual = {
  type: 'glyphs',
  smoothing: true,
  glyphs: [3, 1, 4, 1, 5].map((n, i) => ({ texture: digit(n), x: i * 16, y: 0 })),
};
/**
 * Holds only the middle 40 by 40 px of the star, but with the offset and the full size of 60 by 60
 * it should stand where it stood in the whole picture. The outline around it makes a wrong shift
 * visible.
 */
const trimmed = new Texture(star, {
  frame: new Rectangle(10, 10, 40, 40),
  offsetX: 10,
  offsetY: 10,
  width: 60,
  height: 60,
});
const outline = new Shape().line(1, 0xf6ead0).rect(0, 0, 60, 60);
const both = new Container();
both.addChild(outline);
both.addChild(new Bitmap(trimmed));
line('glyphs, trimmed', 80, number, both);

line(
  'shapes',
  100,
  new Shape().fill(0xb5372a).rect(0, 0, 80, 60, 12),
  new Shape().fill(0x4f8f6b, 0.5).line(4, 0xf6ead0).circle(40, 40, 36),
  new Shape()
    .fill(0xd8a84a)
    .moveTo(40, 40)
    .arc(40, 40, 38, -Math.PI / 2, 1)
    .lineTo(40, 40),
  new Shape().line(6, 0xf6ead0).arc(40, 40, 34, 0, 4, true),
);

/**
 * Four kinds of mask: a drawn shape, a rectangle, a picture, and one rectangle within another. The
 * shape and the picture are also children of the container they mask.
 */
const round = new Container();
const disc = new Shape().fill(0xffffff).circle(40, 40, 40);
round.addChild(picture(head));
round.addChild(disc);
round.mask = disc;
const window = new Container();
window.addChild(picture(head, { width: 160, height: 160 }));
window.mask = new Rectangle(10, 10, 70, 60);
const starry = new Container();
const cut = new Bitmap(new Texture(star));
starry.addChild(picture(head));
starry.addChild(cut);
starry.mask = cut;
const nested = new Container();
const inner = new Container();
inner.addChild(picture(head));
// This mask keeps the left 40 px and the outer one the upper 40 px, so only the 40 by 40 corner
// common to both remains.
inner.mask = new Rectangle(0, 0, 40, 80);
// Four rows of five numbers, for red, green, blue and alpha; the fifth in a row is added. Each
// colour rises by 60, so 100 becomes 160, and alpha stays as it is.
inner.filters = [new ColorMatrixFilter([1, 0, 0, 0, 60, 0, 1, 0, 0, 60, 0, 0, 1, 0, 60, 0, 0, 0, 1, 0])];
nested.addChild(inner);
nested.mask = new Rectangle(0, 0, 80, 40);
line('masks', 100, round, window, starry, nested);

/**
 * The three colour rows are alike, so each pixel gets equal red, green and blue. Their weights sum
 * to 1, which keeps white white; a pure red of 255 becomes about 77 in all three.
 */
const grey = new ColorMatrixFilter([0.3, 0.6, 0.1, 0, 0, 0.3, 0.6, 0.1, 0, 0, 0.3, 0.6, 0.1, 0, 0, 0, 0, 0, 1, 0]);
/**
 * Here the filter sits on the container and has to cover a picture, a text and a shape together.
 * The next sample carries the same filter object on a single picture.
 */
const greyed = new Container();
greyed.addChild(picture(head));
greyed.addChild(text('灰色', { size: 20 }));
greyed.addChild(new Shape().fill(0xd8a84a).circle(65, 65, 12));
greyed.filters = [grey];
line(
  'filters',
  100,
  greyed,
  picture(head, { filters: [grey] }),
  picture(star, { filters: [new GlowFilter(0xffd700, 1, 8, 3)] }),
  text('发光 glow', { size: 26, filters: [new GlowFilter(0xb5372a, 1, 6, 3)] }),
);

const adding = new Container();
adding.addChild(picture(head));
adding.addChild(picture(star, { blendMode: 'add' }));
/**
 * The transparency belongs to the container, whose text lies over the picture, so the sample shows
 * how overlapping children fade.
 */
const faded = new Container();
faded.addChild(picture(head));
faded.addChild(text('半透明'));
faded.alpha = 0.4;
line(
  'add, alpha, turned',
  110,
  adding,
  faded,
  picture(head, { rotation: 20, scaleX: 0.8, scaleY: 0.8 }),
  text('旋转 rotated', { size: 24, rotation: 15 }),
);
// Set after the last line is on the stage, so whoever waits for it finds the scene complete. No
// await follows, so the kit below is in place before anything outside can act on the mark.
document.body.dataset.phase = 'ready';

/** For tests that build scenes of their own. */
export const kit = {
  engine,
  draw,
  snapshot,
  Bitmap,
  Container,
  Shape,
  Label,
  Image,
  Texture,
  TextureSource,
  Rectangle,
  EditableText,
  ColorMatrixFilter,
  GlowFilter,
  DSpriteSheet,
  QuickLabel,
};
// Made global because functions evaluated in the page from a test cannot reach this module's
// imports.
Object.assign(globalThis, { kit });
