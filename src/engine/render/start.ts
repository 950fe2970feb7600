/*
 * Builds the engine's parts around one canvas, connects them and starts the stage. After that the
 * clock drives everything: `finishFrame` fits the screen, settles layouts, moves the text input
 * and draws. The returned `stop` takes it all down again.
 */
import { useBrowserAudio } from '../audio/browserAudio';
import { setPixelAccess } from '../display/pixels';
import { Stage, StageEvent, setStage } from '../display/Stage';
import { TouchInput } from '../input/touch';
import { driveClock } from '../time/frames';
import { setTextInputHost } from '../ui/textInputHost';
import { validator } from '../ui/validator';
import { followCard } from './cardLoss';
import { measureWithCanvas } from './fonts';
import { pixelsOf } from './pixels';
import { Renderer } from './Renderer';
import { Screen } from './Screen';
import { followTouches } from './touches';
import { Typing } from './typing';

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
  const screen = new Screen(parent);
  const { canvas } = screen;
  const renderer = Renderer.create(canvas);
  const stage = new Stage(...design);
  const touches = new TouchInput(stage);
  const typing = new Typing(screen);
  measureWithCanvas();
  useBrowserAudio();
  setStage(stage);
  setPixelAccess(pixelsOf(renderer));
  setTextInputHost(typing);
  screen.fit(stage, renderer, design);
  stage.start();

  // The order matters: layouts are settled once the screen is fitted, and the text input is placed
  // once its field has its final position. A hidden page skips only the drawing, so layout stays
  // up to date.
  const finishFrame = () => {
    screen.fit(stage, renderer, design);
    validator.validate();
    typing.follow();
    if (!document.hidden) renderer.render(stage);
  };
  const tellVisibility = () => {
    stage.dispatchEventWith(document.hidden ? StageEvent.DEACTIVATE : StageEvent.ACTIVATE);
  };
  document.addEventListener('visibilitychange', tellVisibility);
  // Run from first to last: the clock ends before the renderer is destroyed, so that no frame
  // draws with it afterwards, and the screen goes last because the renderer uses its canvas.
  const stops = [
    driveClock(() => stage.frameRate, finishFrame),
    followTouches(screen, touches),
    followCard(canvas, stage),
    () => document.removeEventListener('visibilitychange', tellVisibility),
    () => stage.stop(),
    () => renderer.destroy(),
    () => screen.destroy(),
  ];
  const stop = () => {
    for (const step of stops) step();
  };
  return { stage, touches, renderer, canvas, stop };
}
