import { type Stage, StageEvent } from '../display/Stage';
import { clock } from '../time/clock';

/** So many seconds a page in front waits for its graphics card. Behind others a phone may keep it for long. */
const PATIENCE = 5;

/** Browsers may take the graphics card away and give it back, empty. Tells the stage of it, and answers how to stop. */
export function followCard(canvas: HTMLCanvasElement, stage: Stage): () => void {
  let timer: number | undefined;
  const lose = () => {
    let seconds = 0;
    clock.cancel(timer);
    timer = clock.every(1000, () => {
      if (!document.hidden && ++seconds === PATIENCE) stage.dispatchEventWith(StageEvent.CARD_GONE);
    });
  };
  const restore = () => {
    clock.cancel(timer);
    stage.dispatchEventWith(StageEvent.CARD_RESTORED);
  };
  canvas.addEventListener('webglcontextlost', lose);
  canvas.addEventListener('webglcontextrestored', restore);
  return () => {
    clock.cancel(timer);
    canvas.removeEventListener('webglcontextlost', lose);
    canvas.removeEventListener('webglcontextrestored', restore);
  };
}
