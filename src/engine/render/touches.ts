import type { TouchInput } from '../input/touch';
import type { Screen } from './Screen';

/** Some mice turn by lines, which are this high. */
const LINE = 40;

/** Passes fingers and mouse on to the stage. Answers how to stop. */
export function followTouches(screen: Screen, input: TouchInput): () => void {
  const element = screen.canvas;
  const fingers = new Map<number, number>();
  /** The page around the game may be scrolled, and even drawn smaller. */
  const at = (event: MouseEvent): [x: number, y: number] => {
    const box = element.getBoundingClientRect();
    const { stageWidth, stageHeight } = input.stage;
    return [
      ((event.clientX - box.left) * stageWidth) / box.width,
      ((event.clientY - box.top) * stageHeight) / box.height,
    ];
  };
  /** Browsers count their pointers up for ever, the stage counts fingers that touch now. */
  const freeFinger = () => {
    let finger = 0;
    while ([...fingers.values()].includes(finger)) finger++;
    return finger;
  };
  const begin = (event: PointerEvent) => {
    if (event.pointerType === 'mouse' && event.button !== 0) return;
    const finger = freeFinger();
    fingers.set(event.pointerId, finger);
    // Also get the events of fingers that leave the element.
    element.setPointerCapture(event.pointerId);
    input.begin(...at(event), finger);
  };
  const move = (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId);
    if (finger !== undefined) input.move(...at(event), finger);
  };
  const finish = (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId);
    if (finger === undefined) return;
    fingers.delete(event.pointerId);
    if (event.type === 'pointerup') input.end(...at(event), finger);
    else input.cancel(...at(event), finger);
  };
  const wheel = (event: WheelEvent) => {
    const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 / screen.scale : LINE;
    input.wheel(...at(event), event.deltaX * unit, event.deltaY * unit);
    event.preventDefault();
  };

  const listening = new AbortController();
  const { signal } = listening;
  element.style.touchAction = 'none';
  element.addEventListener('pointerdown', begin, { signal });
  element.addEventListener('pointermove', move, { signal });
  element.addEventListener('pointerup', finish, { signal });
  element.addEventListener('pointercancel', finish, { signal });
  element.addEventListener('wheel', wheel, { signal, passive: false });
  element.addEventListener('contextmenu', (event) => event.preventDefault(), { signal });
  return () => listening.abort();
}
