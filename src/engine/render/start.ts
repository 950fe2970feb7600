import { useBrowserAudio } from '../audio/browserAudio';
import { setPixelAccess } from '../display/pixels';
import { Stage, StageEvent, setStage } from '../display/Stage';
import { TouchInput } from '../input/touch';
import { driveClock } from '../time/frames';
import { setTextInputHost } from '../ui/textInputHost';
import { validator } from '../ui/validator';
import { fitStage } from './fitting';
import { measureWithCanvas } from './fonts';
import { pixelsOf } from './pixels';
import { Renderer } from './Renderer';
import { followTouches } from './touches';
import { Typing } from './typing';

/** More device pixels cost time and are hardly seen. */
const SHARPEST = 2;

export interface EngineOptions {
  /** The element that the game fills. */
  parent: HTMLElement;
  /** Size that layouts are made for. */
  design?: [width: number, height: number];
}

export interface Engine {
  readonly stage: Stage;
  readonly touches: TouchInput;
  readonly renderer: Renderer;
  readonly canvas: HTMLCanvasElement;
  stop(): void;
}

/** Puts a stage on the page and lets it run: time, layout, drawing, touches, sound. */
export async function startEngine({ parent, design = [720, 1280] }: EngineOptions): Promise<Engine> {
  measureWithCanvas();
  useBrowserAudio();
  const canvas = document.createElement('canvas');
  canvas.style.position = 'absolute';
  parent.append(canvas);
  const renderer = await Renderer.create(canvas);
  setPixelAccess(pixelsOf(renderer));
  const stage = new Stage(...design);
  setStage(stage);
  const touches = new TouchInput(stage);
  let scale = 1;
  let fitted = '';
  const typing = new Typing(canvas, () => scale);
  setTextInputHost(typing);

  const fill = () => {
    const room = { width: parent.clientWidth, height: parent.clientHeight };
    const density = Math.min(window.devicePixelRatio || 1, SHARPEST);
    const key = `${room.width}|${room.height}|${density}|${stage.scaleMode}`;
    if (key === fitted || !room.width || !room.height) return;
    fitted = key;
    const size = fitStage(stage.scaleMode, room, design);
    scale = size.scale;
    const width = Math.round(size.width * scale * density);
    const height = Math.round(size.height * scale * density);
    canvas.style.width = `${width / density}px`;
    canvas.style.height = `${height / density}px`;
    // On whole device pixels, else everything would be blurred.
    canvas.style.left = `${Math.round((room.width * density - width) / 2) / density}px`;
    canvas.style.top = `${Math.round((room.height * density - height) / 2) / density}px`;
    renderer.resize(width, height, width / size.width, stage);
    stage.resize(size.width, size.height);
  };

  fill();
  stage.start();
  const frame = () => {
    fill();
    validator.validate();
    typing.follow();
    renderer.render(stage);
  };
  const stopClock = driveClock(() => stage.frameRate, frame);
  const stopTouches = followTouches(canvas, touches, () => scale);
  const tellVisibility = () => {
    stage.dispatchEventWith(document.hidden ? StageEvent.DEACTIVATE : StageEvent.ACTIVATE);
  };
  document.addEventListener('visibilitychange', tellVisibility);

  return {
    stage,
    touches,
    renderer,
    canvas,
    stop() {
      document.removeEventListener('visibilitychange', tellVisibility);
      stopTouches();
      stopClock();
      stage.stop();
      renderer.destroy();
      canvas.remove();
    },
  };
}
