/** The way over the pass winds from the bottom of its map to the top. */
const columns = [34, 206, 378, 550];
const [lowest, rise] = [776, 172];
const stagesOfRow = 3;

interface Place {
  x: number;
  y: number;
}

function at(row: number, step: number): Place {
  const column = row % 2 ? columns.length - 1 - step : step;
  return { x: columns[column]!, y: lowest - rise * row };
}

/** Each row ends with a box; the last one comes a stage earlier. */
export const stages = Array.from({ length: 14 }, (_, stage) =>
  at(Math.floor(stage / stagesOfRow), stage % stagesOfRow),
);
export const boxes = [3, 3, 3, 3, 2].map((stagesBefore, row) => at(row, stagesBefore));
