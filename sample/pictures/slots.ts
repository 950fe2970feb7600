/** What is worn in the equipment slots 0 to 9. */
export const slotThings = [
  'sword',
  'helmet',
  'necklace',
  'robe',
  'jade',
  'belt',
  'cuff',
  'ring',
  'trousers',
  'boots',
] as const;
