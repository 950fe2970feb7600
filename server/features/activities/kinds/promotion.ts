import { bookTrial } from '../../../../sample/dungeons/ladders';
import { activityKind } from '../kind';

/** The tower is easier: books can be tried out there. */
const lentBooks = 2;

const promotion = activityKind({
  type: 8,
  samples: [{ id: bookTrial, show: { openLV: 21 }, rows: [{ index: 1, type: lentBooks }], days: 60 }],
});

export const kinds = [promotion];
