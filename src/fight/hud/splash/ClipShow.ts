import { ClipEvent } from '../../../engine/clip/FrameClip';
import type { Container } from '../../../engine/display/Container';
import { createClip, type UiClip } from '../../../ui/widgets/clips';

/** Plays clips that a splash waits for. One that cannot be loaded counts as played. */
export class ClipShow {
  private readonly _clips: UiClip[] = [];

  play(place: Container, start: (clip: UiClip) => void, onEnd?: () => void): void {
    const clip = place.addChild(createClip(false));
    this._clips.push(clip);
    if (onEnd) {
      const end = () => {
        if (this._clips.includes(clip)) onEnd();
      };
      clip.addEventListener(ClipEvent.COMPLETE, end, this);
      clip.addEventListener(ClipEvent.FAILED, end, this);
    }
    start(clip);
  }

  /** Stops the clips without calling back. */
  clean(): void {
    for (const clip of this._clips.splice(0)) clip.destory();
  }
}
