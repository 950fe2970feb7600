import type { TouchInput } from '../input/touch';

/** Some mice turn by lines, which are this high. */
const LINE = 40;

/** Passes fingers and mouse on to the stage. Answers how to stop. */
export function followTouches(element: HTMLElement, input: TouchInput, scaleOf: () => number): () => void {
  const fingers = new Map<number, number>();
  const at = (event: MouseEvent): [x: number, y: number] => {
    const box = element.getBoundingClientRect();
    const scale = scaleOf();
    return [(event.clientX - box.left) / scale, (event.clientY - box.top) / scale];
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
    // The element still hears of fingers that leave it.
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
    const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 / scaleOf() : LINE;
    input.wheel(...at(event), event.deltaX * unit, event.deltaY * unit);
    event.preventDefault();
  };
  const stopMenu = (event: Event) => event.preventDefault();

  element.style.touchAction = 'none';
  element.addEventListener('pointerdown', begin);
  element.addEventListener('pointermove', move);
  element.addEventListener('pointerup', finish);
  element.addEventListener('pointercancel', finish);
  element.addEventListener('wheel', wheel, { passive: false });
  element.addEventListener('contextmenu', stopMenu);
  return () => {
    element.removeEventListener('pointerdown', begin);
    element.removeEventListener('pointermove', move);
    element.removeEventListener('pointerup', finish);
    element.removeEventListener('pointercancel', finish);
    element.removeEventListener('wheel', wheel);
    element.removeEventListener('contextmenu', stopMenu);
  };
}
