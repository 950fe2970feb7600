import type { Container } from '../../engine/display/Container';
import { MovieClip } from './MovieClip';

export class FightMovieClipUtil {
  /**
   * Shows one looping clip in a place of its owner, or replaces the one there. Answers the clip; undefined without a
   * path.
   */
  static UpdateMovieClip(
    clip: MovieClip | undefined,
    parent: Container,
    path: string | undefined,
    index?: number,
  ): MovieClip | undefined {
    if (!path) {
      clip?.destory();
      return undefined;
    }
    const kept = clip ?? MovieClip.create(false);
    if (!clip || index !== undefined) parent.addChildAt(kept, index === undefined ? parent.numChildren : 0);
    kept.loadFile(path);
    return kept;
  }
}
