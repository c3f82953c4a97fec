/** Five inks and a paper, as a screen printer on the coast would keep them. */
export interface Palette {
  ground: string;
  /** A neighbor of the ground, for what lies in the back. */
  shade: string;
  accent: string;
  glow: string;
  paper: string;
  ink: string;
  /** Lettering on the ground. */
  text: string;
}

export const PALETTES = {
  night: {
    ground: '#0B2D4B',
    shade: '#16436A',
    accent: '#6ED1C3',
    glow: '#F5C15C',
    paper: '#F6F1E1',
    ink: '#06182A',
    text: '#F6F1E1',
  },
  sunset: {
    ground: '#E88B5F',
    shade: '#D8704E',
    accent: '#0B2D4B',
    glow: '#FAD684',
    paper: '#FFF4DC',
    ink: '#0B2D4B',
    text: '#0B2D4B',
  },
  seaglass: {
    ground: '#8AD3C6',
    shade: '#5DB3A9',
    accent: '#DD6E4B',
    glow: '#FBE3A8',
    paper: '#FFFBEE',
    ink: '#0B2D4B',
    text: '#0B2D4B',
  },
  sand: {
    ground: '#F3E6C9',
    shade: '#E4CD9A',
    accent: '#C9573A',
    glow: '#E9A93B',
    paper: '#FFFBEE',
    ink: '#0B2D4B',
    text: '#0B2D4B',
  },
  plum: {
    ground: '#42294F',
    shade: '#5F3F6E',
    accent: '#E3879B',
    glow: '#F5C15C',
    paper: '#FBEFE0',
    ink: '#22122C',
    text: '#FBEFE0',
  },
  marsh: {
    ground: '#24696A',
    shade: '#2F8381',
    accent: '#F08F62',
    glow: '#F7D58B',
    paper: '#F8F3E2',
    ink: '#0A3038',
    text: '#F8F3E2',
  },
} satisfies Record<string, Palette>;

export type PaletteName = keyof typeof PALETTES;
