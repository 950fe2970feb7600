import { type Defined, define, int } from '../schema';

/** The header of every package. */
const records = define({
  Spackage: { type: int(0), session: int(1) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
