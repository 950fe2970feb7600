import { overLengthTwo } from '../../../core/helpers/numberTexts';

/** Label of a bar for lives of millions: 1139万 / 1264万. */
export const shortLife = (value: number, maximum: number): string =>
  `${overLengthTwo(value)} / ${overLengthTwo(maximum)}`;
