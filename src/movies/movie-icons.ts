/*
 * Pairs two symbol names under one key for each icon on the movie screens.
 */
import { icon } from '@/design/symbol-names';

/**
 * `cinema` and `film` differ only in their second name, `ticket` and `ticketOutline` only in their
 * first, so changing one name can make a pair identical.
 */
export const MOVIE_ICONS = {
  back: icon('chevron.left', 'chevron_left'),
  cinema: icon('film', 'theaters'),
  cinemas: icon('building.2', 'theater_comedy'),
  close: icon('xmark', 'close'),
  directions: icon('arrow.triangle.turn.up.right.diamond.fill', 'directions'),
  film: icon('film', 'movie'),
  fixture: icon('wrench.and.screwdriver', 'build'),
  info: icon('info.circle', 'info'),
  place: icon('mappin.and.ellipse', 'location_on'),
  play: icon('play.fill', 'play_arrow'),
  sparkles: icon('sparkles', 'auto_awesome'),
  ticket: icon('ticket.fill', 'confirmation_number'),
  ticketOutline: icon('ticket', 'confirmation_number'),
  website: icon('safari', 'open_in_new'),
};
