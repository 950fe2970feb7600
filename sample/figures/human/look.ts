/** What a person looks like. Colours are those of the pictures. */
export interface HumanLook {
  isWoman: boolean;
  skin: string;
  hair: string;
  /** The suit's own colour, that of its edges, and that of ribbons, plumes and tassels. */
  cloth: string;
  trim: string;
  accent: string;
  hat: 'guan' | 'pins' | 'helmet' | 'feathers' | 'scholar' | 'scarf' | 'straw' | 'horns' | 'mask' | 'phoenix';
  beard: 'none' | 'short' | 'long' | 'wild';
  suit: 'armour' | 'robe' | 'coat';
  hasCape: boolean;
  weapon: 'sword' | 'sabre' | 'spear' | 'halberd' | 'axe' | 'fan' | 'staff' | 'club';
  isFierce: boolean;
  /** Height against that of a hero, and breadth against that of a slim one. */
  size: number;
  bulk: number;
  /** Never gets off its horse, whatever it does. */
  isMounted?: boolean;
}
