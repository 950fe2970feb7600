/** What a person looks like. Colours are those of the pictures. */
export interface HumanLook {
  isWoman: boolean;
  skin: string;
  hair: string;
  /** The suit's own colour, that of its edges, and that of ribbons, plumes and tassels. */
  cloth: string;
  trim: string;
  accent: string;
  hat:
    | ('guan' | 'helmet' | 'feathers' | 'scholar' | 'scarf' | 'straw' | 'horns' | 'band' | 'plumes' | 'emperor')
    | ('gauze' | 'tiger' | 'fur' | 'plumage' | 'topknot' | 'bald' | 'hood' | 'crest' | 'spire')
    | ('pins' | 'phoenix' | 'ponytail' | 'buns' | 'circlet' | 'blossom' | 'tiara');
  beard: 'none' | 'short' | 'curled' | 'goatee' | 'strands' | 'full' | 'wild' | 'long';
  mark?: 'patch' | 'scar' | 'paint' | 'cloth';
  suit: 'armour' | 'robe' | 'coat';
  /** What stands on the shoulders of armour. */
  shoulders?: 'spikes' | 'beast' | 'fur';
  /** What is forged or woven into the suit. */
  pattern?: 'scales' | 'clouds' | 'plate';
  hasCape: boolean;
  weapon:
    | ('sword' | 'sabre' | 'spear' | 'halberd' | 'axe' | 'fan' | 'staff' | 'club')
    | ('glaive' | 'serpent' | 'trident' | 'bow' | 'hammer');
  isFierce: boolean;
  /** Height against that of a hero, and breadth against that of a slim one. */
  size: number;
  bulk: number;
  /** Never gets off its horse, whatever it does. */
  isMounted?: boolean;
}
