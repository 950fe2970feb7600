/** Counts the runs of a measure, and tells whoever waits which one begins. Results alone go to the standard output. */
export function* eachRun(name, runs) {
  for (let run = 1; run <= runs; run++) {
    console.error(`\n${name}: run ${run} of ${runs}`);
    yield run;
  }
}
