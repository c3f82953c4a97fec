/** The fixed values that every screen draws with. Sizes are layout points. */

export const Spacing = { half: 2, one: 4, two: 8, three: 16, four: 24, five: 32, six: 64 } as const;

/** The widest that a content column grows; wider screens centre it. */
export const MaxContentWidth = 800;

/**
 * The full width is needed beside the centring, since a centred child would otherwise shrink to
 * its content. In a parent of 1000 points the column takes 800 and leaves 100 on either side.
 */
export const ContentColumn = {
  width: '100%',
  maxWidth: MaxContentWidth,
  alignSelf: 'center',
} as const;

/** Room for the tab bar of any system, besides the safe area. */
export const BottomTabInset = 80;

/**
 * The radius of `pill` only has to exceed half the height of whatever it rounds, which makes the
 * ends half circles.
 */
export const SaltmereRadius = { card: 16, dayChip: 14, pill: 999, tag: 6, tile: 12 } as const;

/** Every colour is "#" and six digits: callers blend roles and append two digits of alpha. */
export const SaltmereColors = {
  light: {
    background: '#F6F8F5',
    workspace: '#F0F3F2',
    workspaceLink: '#2C7875',
    canvas: '#BCCBD6',
    canvasMuted: '#34495C',
    canvasLink: '#1B5754',
    canvasRule: '#1D4F79',
    canvasKeyline: '#0B2D4B',
    surface: '#FFFFFF',
    text: '#0B2D4B',
    textMuted: '#55687A',
    primary: '#0B2D4B',
    onPrimary: '#F6F8F5',
    anchor: '#0B2D4B',
    onAnchor: '#F6F8F5',
    onAnchorMuted: '#A9C4D6',
    anchorSurface: '#16436A',
    anchorBorder: '#1D4F79',
    accentSurface: '#DCF0EC',
    accentStrong: '#6ED1C3',
    onAccentStrong: '#0B2D4B',
    accentText: '#2E7D7A',
    onAccentSurface: '#296F6C',
    border: '#DCE4E2',
    fieldBorder: '#7A8B9A',
    moreSlate: '#4C6587',
    logoPlate: '#FFFFFF',
    urgentSurface: '#F3E6C9',
    onUrgentSurface: '#5E3F0C',
    urgentAccent: '#C7A96B',
    lantern: '#F5C15C',
    beaconAction: '#8A5300',
    beaconContainer: '#FBE3A8',
    communitySurface: '#FFFAEC',
    communityBorder: '#E3B04B',
  },
  dark: {
    background: '#081C2E',
    workspace: '#081C2E',
    workspaceLink: '#7FCFC4',
    canvas: '#081C2E',
    canvasMuted: '#9DB3C1',
    canvasLink: '#7FCFC4',
    canvasRule: '#1E4058',
    canvasKeyline: '#1E4058',
    surface: '#0F2B44',
    text: '#EAF3F1',
    textMuted: '#9DB3C1',
    primary: '#6ED1C3',
    onPrimary: '#06182A',
    anchor: '#06182A',
    onAnchor: '#F6F8F5',
    onAnchorMuted: '#A9C4D6',
    anchorSurface: '#12314C',
    anchorBorder: '#1D4F79',
    accentSurface: '#123448',
    accentStrong: '#3E8F86',
    onAccentStrong: '#06182A',
    accentText: '#7FCFC4',
    onAccentSurface: '#7FCFC4',
    border: '#1E4058',
    fieldBorder: '#577D98',
    moreSlate: '#A3B6CF',
    logoPlate: '#FFFFFF',
    urgentSurface: '#43320F',
    onUrgentSurface: '#F3E6C9',
    urgentAccent: '#C7A96B',
    lantern: '#F5C15C',
    beaconAction: '#F5C15C',
    beaconContainer: '#4A3A12',
    communitySurface: '#1F2A26',
    communityBorder: '#7A5E22',
  },
} as const;

/**
 * Taken from the light table, so a role that only the dark one had could not be asked for. A role
 * missing from the dark one fails to compile where `useSaltmereColors` returns it.
 */
export type ColorRole = keyof typeof SaltmereColors.light;
/**
 * The values are widened to `string` because the two tables hold different literals, and one type
 * has to fit both.
 */
export type ColorTable = Readonly<Record<ColorRole, string>>;

/**
 * `other` has to stay, as `categoryTint` falls back to it. Whoever changes a tint must look at
 * `inkOnCategoryTint` too, which picks the ink by name and not by measuring the colour.
 */
export const CategoryTints = {
  'live-music': '#6ED1C3',
  'food-deals': '#C7A96B',
  nightlife: '#8391CF',
  'trivia-and-games': '#2E7D7A',
  sports: '#7A8B9A',
  'markets-and-festivals': '#DD9A6B',
  'arts-and-culture': '#B58DBA',
  'classes-and-workshops': '#8FB573',
  'kids-and-family': '#E3879B',
  community: '#4C82AE',
  other: '#93A7B4',
} as const;

/**
 * Takes any text, also a category that the app does not know. Only the table's own keys count:
 * "toString" would pass an `in` check and give a function, but here it gives `#93A7B4`, as null
 * and undefined do.
 */
export function categoryTint(category: string | null | undefined): string {
  return category != null && Object.hasOwn(CategoryTints, category)
    ? CategoryTints[category as keyof typeof CategoryTints]
    : CategoryTints.other;
}

/** Tints are the same in both schemes, and all but one are too light for white. */
export function inkOnCategoryTint(category: string): string {
  // The exception is the dark teal `#2E7D7A`. An unknown category gets the dark ink, which matches
  // the light `other` tint that `categoryTint` gives it.
  return category === 'trivia-and-games' ? '#FFFFFF' : '#04121F';
}

/** Set in the system's own font. */
export const SaltmereType = {
  title: { fontSize: 26, lineHeight: 31, fontWeight: '800', letterSpacing: -0.4 },
  heading: { fontSize: 17, lineHeight: 22, fontWeight: '700', letterSpacing: -0.2 },
  eventTitle: { fontSize: 18, lineHeight: 23, fontWeight: '700', letterSpacing: -0.3 },
  body: { fontSize: 15, lineHeight: 21, fontWeight: '500' },
  meta: { fontSize: 13, lineHeight: 18, fontWeight: '500' },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '700', letterSpacing: 0.3 },
  caption: { fontSize: 12, lineHeight: 16, fontWeight: '500' },
} as const;
