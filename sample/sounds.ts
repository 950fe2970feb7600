/*
 * Makes the music and the short effects by calculation and hands them out as WAV bytes.
 * `findSound` checks the address and picks a piece; the piece lays plucks, drums and whooshes on a
 * `Tape`. Voices are added to one shared buffer, so they may overlap freely, and `toFile` brings
 * the sum into range at the end.
 */
import { NameRandom } from './pictures/random';

const RATE = 16000;
/** Steps of the scale that old Chinese tunes are made of, in half tones. */
const scale = [0, 2, 4, 7, 9];
/**
 * Steps may be negative: the double remainder keeps the index between 0 and 4, and the floor moves
 * by whole octaves. Step 5 gives 392 Hz; step -3 gives index 2 one octave down, 8 half tones below
 * 196, about 123 Hz.
 */
const pitch = (step: number): number => 196 * 2 ** ((scale[((step % 5) + 5) % 5]! + 12 * Math.floor(step / 5)) / 12);

/** A piece of sound in the making. What rings on past its end is heard at its beginning, so that it can repeat. */
class Tape {
  readonly samples: Float32Array;

  constructor(seconds: number) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  /** A plucked string: noise that runs round a loop as long as one swing and grows softer. */
  pluck(at: number, frequency: number, loudness: number, seconds = 2.5): void {
    const random = new NameRandom(`${frequency}`);
    // The length of the loop sets the pitch: for 196 Hz it holds 82 samples, which last one swing
    // at this rate.
    const string = Float32Array.from({ length: Math.round(RATE / frequency) }, () => random.next() * 2 - 1);
    let last = 0;
    this._lay(at, seconds, (time, index) => {
      const place = index % string.length;
      const value = string[place]!;
      // Nearly the mean of two neighbours, so high tones fade first; a factor of just under 0.5
      // lets the whole string die away.
      string[place] = (value + last) * 0.498;
      last = value;
      // Fades to zero over the last eighth of a second, so that the cut makes no click.
      return value * loudness * Math.min(1, (seconds - time) * 8);
    });
  }

  drum(at: number, loudness: number, frequency = 62): void {
    const random = new NameRandom('drum');
    this._lay(at, 0.5, (time) => {
      // The extra 3.2 turns pass mostly at the start, so the tone drops: at 62 Hz it begins near
      // 152 Hz.
      const skin = Math.sin(Math.PI * 2 * (frequency * time + 3.2 * (1 - Math.exp(-time * 28))));
      const stick = (random.next() * 2 - 1) * Math.exp(-time * 120);
      return (skin * Math.exp(-time * 9) + stick * 0.5) * loudness * Math.min(1, (0.5 - time) * 20);
    });
  }

  /** Air that a blade cuts. */
  whoosh(at: number, seconds: number, loudness: number): void {
    const random = new NameRandom('air');
    let soft = 0;
    this._lay(at, seconds, (time) => {
      const part = time / seconds;
      // Follows the noise more closely towards the middle, with a factor from 0.1 up to 0.6 and
      // back, so the sound brightens and dulls again.
      soft += (random.next() * 2 - 1 - soft) * (0.1 + 0.5 * Math.sin(part * Math.PI));
      return soft * loudness * Math.sin(part * Math.PI) ** 2;
    });
  }

  /** As a WAV file; browsers look at the content, whatever it is called. */
  toFile(): Uint8Array {
    const { samples } = this;
    const file = new DataView(new ArrayBuffer(44 + samples.length * 2));
    const text = (at: number, value: string) => {
      for (let i = 0; i < value.length; i++) file.setUint8(at + i, value.charCodeAt(i));
    };
    text(0, 'RIFF');
    // Counts the bytes after this field: the 36 left of the header and two for each sample.
    file.setUint32(4, 36 + samples.length * 2, true);
    text(8, 'WAVEfmt ');
    file.setUint32(16, 16, true);
    file.setUint16(20, 1, true);
    file.setUint16(22, 1, true);
    file.setUint32(24, RATE, true);
    file.setUint32(28, RATE * 2, true);
    file.setUint16(32, 2, true);
    file.setUint16(34, 16, true);
    text(36, 'data');
    file.setUint32(40, samples.length * 2, true);
    // Starting from 0.9 leaves quiet pieces as they are; a louder one is scaled until its peak is
    // 0.9 of the full range, about 29490.
    const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0.9);
    for (let i = 0; i < samples.length; i++) file.setInt16(44 + i * 2, (samples[i] / loudest) * 0.9 * 32767, true);
    return new Uint8Array(file.buffer);
  }

  private _lay(at: number, seconds: number, valueAt: (time: number, index: number) => number): void {
    const start = Math.round(at * RATE);
    for (let index = 0; index < seconds * RATE; index++) {
      // A pluck at 23.5 seconds on the tape of 24 rings on in its first two seconds.
      this.samples[(start + index) % this.samples.length]! += valueAt(index / RATE, index);
    }
  }
}

function playCity(): Tape {
  const tape = new Tape(24);
  const tune = [5, 7, 8, 7, 5, 4, 5, 2, 4, 5, 7, 9, 8, 7, 5, 4, 2, 4, 5, 3, 2, 0, 2, 5];
  for (const [beat, step] of tune.entries()) tape.pluck(beat + (beat % 4 === 3 ? 0.5 : 0), pitch(step), 0.32);
  for (let bar = 0; bar < 6; bar++) tape.pluck(bar * 4, pitch(bar % 2 ? -3 : -5), 0.4, 4);
  return tape;
}

const strokes = [0, 0.6, 0.9, 1.2, 1.8, 2.1];
const march = [-5, -5, -3, -5, -2, -5, -3, -4];

function playWar(): Tape {
  const bar = 2.4;
  const tape = new Tape(4 * bar);
  for (let start = 0; start < 4; start++) {
    const lift = start === 3 ? 2 : 0;
    // Strokes 0 and 3 are the loud ones, and the first is also the deepest.
    for (const [at, beat] of strokes.entries()) tape.drum(start * bar + beat, at % 3 ? 0.36 : 0.66, at ? 76 : 56);
    for (const [at, step] of march.entries()) tape.pluck(start * bar + at * 0.3, pitch(step + lift), 0.26, 0.5);
  }
  return tape;
}

function playEffect(url: string): Tape {
  const random = new NameRandom(url);
  const isBlow = url.includes('/fight/');
  const tape = new Tape(isBlow ? 0.5 : 0.3);
  if (isBlow) {
    tape.whoosh(0, 0.22, 0.9);
    tape.drum(0.12, 0.6, random.between(60, 110));
  } else {
    const step = /esc/.test(url) ? 7 : random.between(8, 12);
    tape.pluck(0, pitch(step), 0.5, 0.3);
    // Ends exactly with the tape, at 0.3 seconds. The second note falls for `esc` and rises for
    // the others.
    tape.pluck(0.06, pitch(/esc/.test(url) ? step - 2 : step + 2), 0.4, 0.24);
  }
  return tape;
}

/** The music by resource name. */
export const tracks = { city_mp3: 'assets/music/city.mp3', war_mp3: 'assets/music/war.mp3' };

/** A short, plain sound for any address below the folder of sounds. */
export function findSound(url: string): Uint8Array | undefined {
  if (!/^resource\/assets\/music\/.+\.mp3$/.test(url)) return undefined;
  // The two tunes are looked for first, since whatever else passes the pattern becomes an effect.
  if (url.endsWith(tracks.city_mp3)) return playCity().toFile();
  return (url.endsWith(tracks.war_mp3) ? playWar() : playEffect(url)).toFile();
}
