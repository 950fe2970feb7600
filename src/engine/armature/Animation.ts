import { reportError } from '../base/report';
import type { Armature } from './Armature';
import { ArmatureEvent } from './events';
import type { Cue } from './motion';
import { Timeline } from './Timeline';

/** Plays the animations of one armature. */
export class Animation extends Timeline {
  constructor(private readonly _armature: Armature) {
    super(_armature.skeleton.rest);
  }

  get names(): readonly string[] {
    return this._armature.skeleton.animationNames;
  }

  /**
   * Starts an animation from its beginning: without a name the last one again, or else the first that there is.
   * It plays so many times, 0 is without end, -1 as often as the animation itself says. Answers false when the figure
   * has no such animation; then all stays as it was.
   */
  play(name?: string | null, times = -1): boolean {
    const wanted = name || this.name || this.names[0] || '';
    const motion = this._armature.skeleton.motion(wanted);
    if (motion) this.begin(motion, times);
    else reportError(new Error(`no animation "${wanted}"`), `armature ${this._armature.name}`);
    return motion !== undefined;
  }

  /** Stops and returns to the pose in which the figure was drawn, at normal speed. */
  reset(): void {
    this.timeScale = 1;
    this.rest(this._armature.skeleton.rest);
  }

  protected override moved(): void {
    this._armature.pose(this.motion, this.time);
  }

  protected override tell(type: string, cue?: Cue): void {
    if (!this._armature.hasEventListener(type)) return;
    // Listeners may read the position of a hand or blade: it must be that of the marked frame.
    if (cue) this._armature.pose(this.motion, cue.frame);
    this._armature.dispatchEvent(new ArmatureEvent(type, this.name, cue?.name, cue?.numbers));
  }
}
