// A page of the development build, "/controls/index.html": every standard control in one window; with "#widgets" the
// gallery of what windows share.
import { DisplayEvent } from '../../src/engine/display/DisplayObject';
import { Texture, TextureSource } from '../../src/engine/display/texture';
import { startEngine } from '../../src/engine/render/start';
import { setAssetAdapter } from '../../src/engine/ui/adapters';
import { Group } from '../../src/engine/ui/Group';
import { openGallery } from './gallery';
import { SampleWin } from './SampleWin';

const main = document.querySelector('main')!;

async function openSample(): Promise<void> {
  setAssetAdapter({
    getAsset(source, callback) {
      const picture = new Image();
      picture.onload = () =>
        callback(new Texture(new TextureSource(picture, picture.naturalWidth, picture.naturalHeight)), source);
      // The handler is set before the source, so no load can be missed. Both 'resource/a.png' and
      // 'a.png' end up as '/resource/a.png'.
      picture.src = source.startsWith('resource/') ? `/${source}` : `/resource/${source}`;
    },
  });
  const engine = await startEngine({ parent: main });
  const { stage } = engine;
  const layer = new Group();
  const fillStage = () => {
    layer.width = stage.stageWidth;
    layer.height = stage.stageHeight;
  };
  // Called once by hand, since the event only tells of later changes in size.
  fillStage();
  stage.addEventListener(DisplayEvent.RESIZE, fillStage);
  stage.addChild(layer);
  const win = new SampleWin();
  layer.addChild(win);
  // Names repeat after 40 entries, as 8 and 5 share no factor, and icons after 60. Power falls
  // from 90000 to 71537.
  win.open(
    Array.from({ length: 500 }, (_, index) => ({
      name: `${'赵钱孙李周吴郑王'[index % 8]}${'云羽飞超忠'[index % 5]}`,
      power: 90000 - index * 37,
      icon: `assets/image/general/${1001 + (index % 60)}.png`,
    })),
  );
}

// Any hash that is not empty opens the gallery, not just the one named above.
await (location.hash ? openGallery(main) : openSample());
