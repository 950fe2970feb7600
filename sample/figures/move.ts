/** Something that a quick blade leaves in the air. */
export type Trail = [frame: number, kind: 'arc' | 'streak', turn: number, isMirrored?: boolean];

/** An action of a figure before it is turned into keys for its bones. */
export interface Move<P> {
  frames: number;
  /** 0 for what goes on without end. */
  times: number;
  pose: (frame: number) => P;
  /** Pixels a frame that the air blows back, as for someone who runs. */
  wind?: number;
  trails?: readonly Trail[];
  events?: [frame: number, name: string][];
  sounds?: [frame: number, name: string][];
}
