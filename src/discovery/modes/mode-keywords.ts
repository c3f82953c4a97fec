/*
 * Turns lists of plain words into the regular expressions that sort and score events. `words`
 * compiles each list once, when the module loads, and `eventText` prepares the text they are
 * tested against. Whether a list is tried on the title alone or on the whole text is up to the
 * caller, and so is lower-casing a title. A change to one list can move events between modes or
 * change their rank.
 */
import { type Event } from '@/data/events/event';

/** Everything that an event says about itself, as the words below are looked for. */
export function eventText({ title, description, dealSummary }: Event): string {
  // Missing parts become empty texts, or the word "undefined" would be searched too. The spaces
  // keep the last word of one part from running into the first of the next.
  return [title, description ?? '', dealSummary ?? ''].join(' ').toLowerCase();
}

/**
 * Words that tell what kind of outing an event is. They match inside longer words too ("brew" in
 * "brewery"), except `whole` ones and those bound at their `start` or `end`. Each is the source of
 * a regular expression over lower-cased text.
 */
interface Words {
  anywhere?: string;
  whole?: string;
  start?: string;
  end?: string;
}

/**
 * `whole: 'wine, dj'` becomes \b(?:wine|dj)\b, and all the kinds given are joined as alternatives.
 * Entries are not escaped, so they may use patterns such as [ -], and a literal plus has to stand
 * in brackets. At least one kind must be given, since an empty pattern matches every text.
 */
function words({ anywhere, whole, start, end }: Words): RegExp {
  // Splits at a comma followed by white space, so a list may run over several lines. The group
  // makes a boundary hold for every entry and not just for the outermost ones.
  const anyOf = (list: string) => `(?:${list.trim().split(/,\s+/).join('|')})`;
  const sources = [
    anywhere && anyOf(anywhere),
    whole && `\\b${anyOf(whole)}\\b`,
    start && `\\b${anyOf(start)}`,
    end && `${anyOf(end)}\\b`,
  ];
  // Without flags the match is case-sensitive, hence the lower-cased text. It also keeps no
  // position between calls, so one expression can be shared.
  return new RegExp(sources.filter(Boolean).join('|'));
}

/**
 * "Teen" must be a whole word, or "canteen" and "nineteen" would match.
 */
export const CHILDREN_WORDS = words({
  anywhere: `
    storytime, story time, toddler, lap babies, homeschool, preschool, lego, kids club,
    kids' club, kids camp, kids' camp, kids craft, kids' craft, childrens program,
    children's program, childrens hour, children's hour, childrens craft, children's craft`,
  whole: 'tween, tweens, teen, teens',
});

/**
 * The ages are bound only at their start. A word end after "+" would demand a letter or digit
 * right behind it, and "21+ only" would not match.
 */
export const ADULTS_WORDS = words({
  anywhere: `
    adult only, adults only, 21 and over, 21 and up, bar crawl, pub crawl, burlesque, drag show,
    drag brunch, drag bingo, ladies night, ladies' night`,
  start: '21[+], 21 [+], 18[+], 18 [+]',
});

/**
 * [ -] accepts a space or a hyphen, so "trunk or treat" and "trunk-or-treat" both match.
 */
export const FAMILY_WORDS = words({
  anywhere: `
    children, all ages, trick[ -]or[ -]treat, trunk[ -]or[ -]treat, pumpkin patch, santa,
    movie night, petting zoo, easter egg, touch tank, puppet, bounce house, face paint, hayride,
    hay ride, storytime, story time`,
  whole: 'kid, kids, family, families, zoo',
});

/**
 * "Interstate fair" needs its own entry, because "state" does not begin a word there.
 */
export const FAIR_WORDS = words({
  whole: 'county fair, state fair, interstate fair, gulf state fair',
});

export const FAMILY_RUN_WORDS = words({
  anywhere: `
    fun run, 1 mile, 1-mile, kids run, kids' run, kids dash, kids' dash, stroller, family walk`,
});

/**
 * "Run" is a whole word because "brunch" contains it. "Trot" is bound at its end only, so
 * "foxtrot" matches and "trotter" does not.
 */
export const RUN_WORDS = words({
  whole: '5k, 10k, run, walk, dash',
  end: 'trot',
});

/**
 * "Sip" and "band" may end a longer word, and "beer" may begin one, as in "beerfest". "Wine" has
 * to stand alone here, so "winery" does not match.
 */
export const NIGHT_OUT_WORDS = words({
  anywhere: `
    brunch, mimosa, happy hour, tasting, brew, cocktail, whiskey, bourbon, margarita,
    watch party, karaoke, open mic, dance party, date night, couple night, couples night,
    couple' night, couples' night, block party, drawdown, ladies night, paint party,
    paint and sip, murder mystery, comedy, comedian, stand-up, improv, live music, concert,
    bingo, trivia`,
  whole: 'wine, dj',
  start: 'beer',
  end: 'sip, band',
});

/**
 * "Theat" covers both spellings, theater and theatre. "Play" and "show" are whole words, which
 * keeps out "display" and "shower".
 */
export const STAGE_WORDS = words({
  anywhere: `
    comedy, comedian, stand-up, improv, theat, musical, ballet, opera, symphony, orchestra,
    concert, drag, burlesque, murder mystery, film, screening, tribute`,
  whole: 'play, show',
});

/**
 * Looser than the night-out list, with "wine" matching inside "winery" too: `isGoingOut` asks for
 * these words only once the event is known to be a market or festival.
 */
export const MARKET_WORDS = words({
  anywhere: `
    brew, beer, wine, bbq, barbecue, crawfish, cookoff, cook off, cook-off, food truck, music,
    concert, oktoberfest, tasting, seafood, oyster, gumbo`,
});

/**
 * A match is worth 3 points and spares the event the loss for everyday categories. "Fest" is a
 * whole word, so "oktoberfest" has to be listed by itself. "Vs" also matches in "vs.", as the dot
 * ends the word.
 */
export const SIGNATURE_WORDS = words({
  anywhere: `
    festival, parade, symphony, orchestra, ballet, opera, rodeo, homecoming, oktoberfest,
    jubilee, carnival, regatta, air show, lighted boat, concert, musical, championship,
    nutcracker, cemetery tour, ghost tour, haunted, car show, cruise in, cruise-in, cruisin,
    film premiere, movie premiere, world premiere, season premiere`,
  whole: 'fest, fair, tour, gala, bowl, expo, vs',
});

/**
 * Worth 1 point, and asked only when no signature word was found.
 */
export const NOTABLE_WORDS = words({
  anywhere: `
    signing, lecture, symposium, conference, summit, grand opening, ribbon cutting,
    opening night, opening reception, closing reception, release party, launch party, benefit,
    fundraiser, anniversary, celebration`,
  whole: 'screening, author',
});

export const ANNUAL_WORDS = words({
  whole: 'annual',
});

/**
 * Costs 4 points once, however many of the words a title has. "Class" and "mass" are whole words,
 * so "classic" and "massage" lose nothing.
 */
export const ROUTINE_WORDS = words({
  anywhere: `
    trivia, bingo, singo, karaoke, open mic, storytime, story time, book club, lap babies,
    toddler, yarn, knit, coloring, meeting, support group, workshop, lesson, practice, league,
    run club, happy hour, hoppy hour, wine down, game night, tutor, homeschool, lego club,
    bible study, worship, church service, devotion, prayer, networking, mixer, after hours,
    yoga, pilates, zumba, tai chi, cardio, krav maga, bootcamp, meditation, grief, recovery,
    homework, coffee & conversation, coffee and conversation, office hours, bike ride,
    group ride, group run`,
  whole: `
    feud, class, mass, chess club, craft club, garden club, knitting club, writers club,
    writers' club, teen club, kids club, kids' club`,
});

/**
 * A day counts in the plural or after "every"; "monday" alone may name a single date. These are
 * looked for in the whole text, not just the title.
 */
export const RECURRENCE_WORDS = words({
  anywhere: `
    weekly, every monday, every tuesday, every wednesday, every thursday, every friday,
    every saturday, every sunday`,
  end: 'mondays, tuesdays, wednesdays, thursdays, fridays, saturdays, sundays',
});

/** The coast's large theaters, casino resorts and squares, by a part of their names. */
const LANDMARKS = `
  saenger, beau rivage, hard rock, ip casino, golden nugget, palace casino, treasure bay,
  island view, scarlet pearl, silver slipper, hollywood casino, harrah,
  jones park, biloxi town green`;

/**
 * The inserted names follow a comma and a space, so they split like the other entries. "Amphithea"
 * covers both spellings of the ending.
 */
export const LANDMARK_VENUE_WORDS = words({
  anywhere: `
    coliseum, amphithea, arena, stadium, civic center, performing arts, fairgrounds,
    convention center, ${LANDMARKS.trim()}`,
});
