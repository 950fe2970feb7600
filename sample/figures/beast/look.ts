/** What an animal looks like. */
export interface BeastLook {
  species: 'horse' | 'qilin' | 'tiger' | 'wolf' | 'ox';
  /** Fur, then mane and stripes. */
  coat: string;
  mane: string;
  /** Colour of saddle cloth and bridle; a wild animal has none. */
  harness: string | undefined;
}
