/*
 * Runs real images on a stage against the counting proxy, with files from memory and a clock that
 * is moved by hand. Showing an image or taking it away changes the counts, and advancing the clock
 * lets the release pass run. A spy on `destroyRes` notes each name before it passes the call on,
 * so the tests see both the attempt and its effect.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Stage } from '../engine/display/Stage';
import { resources } from '../engine/res/ResourceManager';
import { serveFiles, settle } from '../engine/res/testing';
import { clock } from '../engine/time/clock';
import { setAssetAdapter, setImageCounter } from '../engine/ui/adapters';
import { Image } from '../engine/ui/Image';
import { AssetAdapter } from './AssetAdapter';
import { ImgResProxy, OriginImage } from './ImgResProxy';

/**
 * 2400 frames at 60 a second are 40000 ms; the 100 ms on top carry the clock past the pass.
 */
const FULL_PASS = (2400 * 1000) / 60 + 100;

let stage: Stage;
let proxy: ImgResProxy;
let destroyed: string[];

beforeEach(() => {
  clock.reset();
  serveFiles({ 'pic.png': '4x4', 'sheet.fnt': '{"frames":{}}', 'resource/assets/movie/m.png': '1x1', tyzy_Bg1: '1x1' });
  resources.catalogue.add({ name: 'sheet', url: 'sheet.fnt', root: '', type: 'font', subkeys: ['part'] });
  setAssetAdapter(new AssetAdapter());
  proxy = ImgResProxy.install();
  stage = new Stage();
  destroyed = [];
  const destroy = resources.destroyRes.bind(resources);
  vi.spyOn(resources, 'destroyRes').mockImplementation((name) => {
    destroyed.push(name);
    return destroy(name);
  });
  // The adapter and the counter are set for the whole module, so they are replaced by neutral ones
  // after each test.
  return () => {
    vi.restoreAllMocks();
    setAssetAdapter({ getAsset: (source, callback) => callback(null, source) });
    setImageCounter({ count: () => {}, release: () => {} });
  };
});

function show(source: string, image = new Image()): Image {
  image.source = source;
  stage.addChild(image);
  return image;
}

describe('pictures in use', () => {
  it('destroys a picture some time after the last component stopped showing it', async () => {
    const [first, second] = [show('pic.png'), show('pic.png')];
    await settle();
    first.removeFromParent();
    clock.advance(FULL_PASS);
    expect([proxy.uses.get('pic.png')?.num, destroyed]).toEqual([1, []]);
    // Emptying the source gives up the use as well, although the second image stays on the stage.
    second.source = '';
    clock.advance(FULL_PASS);
    expect(destroyed).toEqual(['pic.png']);

    stage.addChild(first);
    await settle();
    expect([first.texture?.isAlive, proxy.uses.get('pic.png')?.num]).toEqual([true, 1]);
  });

  it('loads a picture that a bad line kept away when it is shown again', async () => {
    // No file is served at first, so the load fails; the picture appears only after the image has
    // left the stage.
    const loader = serveFiles({});
    const image = show('pic.png');
    await settle();
    image.removeFromParent();
    loader.files['pic.png'] = '4x4';
    stage.addChild(image);
    await settle();
    expect(image.texture?.width).toBe(4);
  });

  it('keeps a picture that is shown again in time', () => {
    const image = show('pic.png');
    image.removeFromParent();
    clock.advance(10000);
    stage.addChild(image);
    clock.advance(FULL_PASS);
    expect(destroyed).toEqual([]);
  });

  it('destroys the sheet, not its parts', () => {
    const image = show('part');
    // A part counts for itself and for its sheet, but only the sheet is a file that can be
    // destroyed.
    expect([proxy.uses.get('part')?.num, proxy.uses.get('sheet')?.num]).toEqual([1, 1]);
    image.removeFromParent();
    clock.advance(FULL_PASS);
    expect(destroyed).toEqual(['sheet']);
  });

  it('counts nothing for what stays or releases itself', () => {
    const images = [show('tyzy_Bg1'), show('resource/assets/movie/m.png'), show('pic.png', new OriginImage())];
    for (const image of images) image.removeFromParent();
    clock.advance(FULL_PASS);
    expect(destroyed).toEqual([]);
  });

  it('tries four times more to destroy what is refused', () => {
    show('missing.png').removeFromParent();
    // Seven passes leave room for more than the five attempts expected, which shows that the table
    // gives up.
    for (let pass = 0; pass < 7; pass++) clock.advance(FULL_PASS);
    expect(destroyed).toEqual(Array(5).fill('missing.png'));
  });
});
