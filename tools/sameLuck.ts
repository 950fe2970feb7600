import { seededRandom } from '../src/engine/base/random';

// Each file of tests has the same luck in every run, or some would fail now and then.
Math.random = seededRandom(1);
