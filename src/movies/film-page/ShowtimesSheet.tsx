/*
 * Shows a bottom sheet of theaters whose rows open the theater's own schedule page, followed by a
 * ticket search for the film. The theaters come from a hook and are picked and labelled by
 * helpers, so this code decides layout and where presses go. Outside links share one opener, whose
 * failure text appears at the foot of the sheet. Visibility belongs to the parent: the close
 * button and the sheet itself report through onClose, and the component stays mounted while
 * hidden.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { SEARCH_ICON } from '@/design/form/SearchField';
import { BottomSheet } from '@/design/modals/BottomSheet';
import { FailureNote } from '@/design/notices/FailureNote';
import { RowList, useRowRule } from '@/design/RowList';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { BadgeRow } from '@/movies/film-page/BadgeRow';
import { sheetTheatersLabel, SHOWTIMES_SHEET_NOTE } from '@/movies/film-page/film-page-words';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { RoundButton } from '@/movies/RoundButton';
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import { fandangoLink } from '@/movies/theaters/theater-links';
import { sheetTheaters } from '@/movies/theaters/theater-order';
import { SHOWTIMES_LINK_LABEL, theaterWhereOrTown } from '@/movies/theaters/theater-words';
import { useTheaters } from '@/movies/theaters/useTheaters';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

/**
 * Partly see-through, so the film page still shows behind the sheet; the label names what pressing
 * it does.
 */
const SCRIM = {
  label: 'Close showtimes',
  color: 'rgba(3, 14, 26, 0.55)',
  testID: 'showtimes-sheet-scrim',
};

/**
 * `filmTitle` serves both as the line under the heading and as the search term. `onOpenTheater`
 * leads to a page within the app, unlike the links, and may be absent.
 */
interface ShowtimesSheetProps {
  filmTitle: string;
  visible: boolean;
  onClose: () => void;
  onOpenTheater?: (theaterId: string) => void;
}

/** The app holds no showtimes: this leads to the pages that do. */
export function ShowtimesSheet({
  filmTitle,
  visible,
  onClose,
  onOpenTheater,
}: ShowtimesSheetProps) {
  // `from` goes into the words on where a theater is, and `placeName` into the heading above the
  // list.
  const { ordered, from, placeName } = useTheaters();
  // The list is a selection made from the ordered theaters. `nearby` is passed on to the label, so
  // that the heading matches what was selected.
  const { entries, nearby } = sheetTheaters(ordered);
  const colors = useSaltmereColors();
  // One opener for all links means one failure at a time: opening another link clears the old
  // note. As the state lives here and not in a row, it also survives closing the sheet.
  const { open, failure } = useOutsideOpening();
  // The words become part of the failure text, as in "Couldn't open that link." The promise is
  // dropped with `void` because the outcome is read from `failure`.
  const openLink = (url: string) => void open('that link', url);
  // Can be empty, in which case the heading "OR SEARCH" and its list are both left out.
  const search = fandangoLink(filmTitle);
  return (
    <BottomSheet
      foot={failure && <FailureNote testID="showtimes-sheet-failed" text={failure} />}
      head={<SheetHead filmTitle={filmTitle} onClose={onClose} />}
      label={SHOWTIMES_LINK_LABEL}
      name="showtimes"
      onClose={onClose}
      scrim={SCRIM}
      style={[styles.sheet, { backgroundColor: colors.workspace }]}
      tallest={0.86}
      visible={visible}
    >
      <Text color="textMuted" testID="showtimes-sheet-note" type="meta">
        {SHOWTIMES_SHEET_NOTE}
      </Text>
      <GroupHeading
        label={sheetTheatersLabel(placeName, nearby)}
        style={styles.heading}
        testID="showtimes-sheet-theaters-label"
      />
      <RowList>
        {entries.map((entry, turn) => (
          <CinemaRow
            first={turn === 0}
            key={entry.theater.id}
            onOpenSite={openLink}
            onOpenTheater={onOpenTheater}
            theater={entry.theater}
            where={theaterWhereOrTown(entry, from)}
          />
        ))}
      </RowList>
      {search && (
        <>
          <GroupHeading label="OR SEARCH" style={styles.heading} />
          <RowList>
            <BadgeRow
              accessibilityHint={search.accessibilityHint}
              accessibilityLabel={search.accessibilityLabel}
              accessibilityRole="link"
              icon={SEARCH_ICON}
              onPress={() => openLink(search.url)}
              testID="showtimes-fandango-search"
              title={search.label}
            >
              <Text color="workspaceLink" style={styles.leadsTo} type="caption">
                Fandango search results ↗
              </Text>
            </BadgeRow>
          </RowList>
        </>
      )}
    </BottomSheet>
  );
}

/**
 * Passed to the sheet as its head, apart from the scrolling theaters and search below. The column
 * of words takes the free width, so a long film title is cut to one line and does not push the
 * close button off the edge. The bar on top is decoration and handles no touch itself.
 */
function SheetHead({ filmTitle, onClose }: Pick<ShowtimesSheetProps, 'filmTitle' | 'onClose'>) {
  const colors = useSaltmereColors();
  return (
    <>
      <View style={[styles.grabBar, { backgroundColor: colors.border }]} />
      <View style={styles.head}>
        <View style={styles.main}>
          <Text accessibilityRole="header" style={styles.title} type="heading">
            {SHOWTIMES_LINK_LABEL}
          </Text>
          <Text color="textMuted" lines={1} type="body">
            {filmTitle}
          </Text>
        </View>
        <RoundButton
          accessibilityLabel="Close"
          fill={colors.surface}
          icon={MOVIE_ICONS.close}
          ink={colors.text}
          onPress={onClose}
          testID="showtimes-sheet-close"
        />
      </View>
    </>
  );
}

/**
 * `where` arrives as finished words, since working it out needs the starting point that the sheet
 * holds. It is both shown and spoken.
 */
interface CinemaRowProps extends Pick<ShowtimesSheetProps, 'onOpenTheater'> {
  theater: MovieTheater;
  where: string;
  first: boolean;
  onOpenSite: (url: string) => void;
}

/**
 * Two buttons side by side, not one inside the other: the wide one leaves for the theater's site,
 * the narrow one opens its details in the app. Each therefore has its own label and can be reached
 * on its own by a screen reader. The rule is set on the outer view, so that it runs across both.
 */
function CinemaRow({ theater, where, first, onOpenSite, onOpenTheater }: CinemaRowProps) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.row, useRowRule(first)]}>
      <BadgeRow
        accessibilityHint="Opens the theater's site"
        accessibilityLabel={`${theater.name}, ${where}: its own showtimes and tickets page`}
        accessibilityRole="link"
        icon={MOVIE_ICONS.ticketOutline}
        onPress={() => onOpenSite(theater.showtimesUrl)}
        style={styles.main}
        testID={`showtimes-theater-${theater.id}`}
        title={theater.name}
      >
        <Text color="textMuted" lines={1} type="caption">
          {where}
        </Text>
        <Text color="workspaceLink" style={styles.leadsTo} type="caption">
          Theater general schedule ↗
        </Text>
      </BadgeRow>
      {onOpenTheater && (
        <ButtonFrame
          accessibilityHint="Shows the theater's address, directions and showtimes page, with this film"
          accessibilityLabel={`${theater.name} in Saltmere`}
          onPress={() => onOpenTheater(theater.id)}
          style={[styles.details, { borderLeftColor: colors.border }]}
          testID={`showtimes-theater-details-${theater.id}`}
        >
          <SymbolIcon color={colors.textMuted} names={MOVIE_ICONS.info} size={20} />
        </ButtonFrame>
      )}
    </View>
  );
}

/**
 * `main` lets the words in the head and the link in a row take the width left by the button beside
 * them; the details button keeps a fixed 52. The negative margin on `heading` draws a list closer
 * to its heading than the sheet's other parts are to one another. The corner radius of the grab
 * bar is half its height, which rounds its ends fully.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  grabBar: { width: 40, height: 4, alignSelf: 'center', borderRadius: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  title: { fontSize: 20, lineHeight: 25, fontWeight: '800' },
  heading: { marginBottom: -Spacing.two },
  row: { flexDirection: 'row' },
  main: { flex: 1 },
  leadsTo: { fontWeight: '700' },
  details: {
    width: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
  },
});
