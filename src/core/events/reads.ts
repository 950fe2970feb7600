/** A red dot's rule. */
interface Reader {
  /** What it has read may be something else now. */
  delayCheckRed(): void;
}

/** A model, or the event that tells of changes. */
type Source = object | number;

const readers = new Map<Source, Set<Reader>>();
let present: Reader | undefined;

/** Runs a test, and notes whom it asks. */
export function readAs<Answer>(reader: Reader, test: () => Answer): Answer {
  const outer = present;
  present = reader;
  try {
    return test();
  } finally {
    present = outer;
  }
}

/** To be called by whoever answers. The registry does it for the models. */
export function noteRead(source: Source): void {
  if (!present) return;
  const known = readers.get(source);
  if (known) known.add(present);
  else readers.set(source, new Set([present]));
}

/**
 * Tells who has asked the source. Messages, events and timers do it for the model that gets them; whoever else writes
 * to a model has to. A reader hears of the next change when it has asked again.
 */
export function noteChange(source: Source): void {
  const told = readers.get(source);
  if (told?.size) {
    readers.set(source, new Set());
    for (const reader of told) reader.delayCheckRed();
  }
  const { partOf } = source as { partOf?: object };
  if (partOf) noteChange(partOf);
}

/** For tests. */
export function forgetReaders(): void {
  readers.clear();
}
