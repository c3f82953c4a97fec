/*
 * Turns the planned Pages into posts and profiles as a Facebook reader would get them. The plan
 * counts in days, and first_read of the Page’s imports row fixes those days to real times, so that
 * row must exist before a post is dated or worded. The same dating serves the list of posts and
 * the overview of imports.
 */
import { formatLongDay } from '@/common/date-words';
import { addZonedDays, DAY, type ZonedDate, zonedDateOf } from '@/common/zoned-time';
import {
  type Attachment,
  type PageProfile,
  type PostsPage,
  toAttachment,
} from '@/data/business/connection-records';

import { type State } from '../../feature';
import { ids } from '../../ids';
import { FACEBOOK_PAGES, type PlannedPost } from '../../program/facebook-pages';
import { venues } from '../places';
import { type ConnectionRow, importsOfPage, isoOf, postAddress, SERVICE_ORIGIN } from './page-rows';

const POSTS_A_PAGE = 4;

/**
 * Undefined for an unknown Page as well as for an unknown key.
 */
export function plannedPost(page: string, key: string): PlannedPost | undefined {
  return FACEBOOK_PAGES[page]?.posts.find((post) => post.key === key);
}

export function announcedDay(state: State, page: string, post: PlannedPost): ZonedDate | null {
  const on = post.announces?.on;
  const first = zonedDateOf(importsOfPage(state, page).first_read);
  // Compared with undefined because 0 is a valid count: it means the day of first_read itself.
  return on === undefined ? null : addZonedDays(first, on);
}

export function postedAt(state: State, page: string, post: PlannedPost): string | null {
  return isoOf(importsOfPage(state, page).first_read - post.daysAgo * DAY);
}

export function wordsOf(state: State, page: string, post: PlannedPost): string | null {
  const day = announcedDay(state, page, post);
  // A post that announces no day has its {day} replaced by nothing. Only the first {day} is
  // replaced.
  const named = day ? formatLongDay(day) : '';
  return post.words?.replace('{day}', named) ?? null;
}

function attachmentsOf({ pictures = [], link }: PlannedPost): Attachment[] {
  // A picture with a scheme is used as it stands; a bare name such as flyer becomes
  // /pictures/flyer.png at the service’s origin.
  const photos = pictures.map((picture) => ({
    mediaType: 'photo',
    imageSrc: picture.includes('://') ? picture : `${SERVICE_ORIGIN}/pictures/${picture}.png`,
  }));
  const links = link ? [{ mediaType: 'link', ...link }] : [];
  return [...photos, ...links].map((attachment) => toAttachment(attachment)!);
}

export function postsPage(
  state: State,
  connection: ConnectionRow,
  after: string | null,
): PostsPage {
  const { page } = connection;
  const { posts, catalog } = FACEBOOK_PAGES[page]!;
  // findIndex gives -1 for a null or unknown key, so both start at 0. A key at index 3 starts at
  // 4.
  const from = posts.findIndex(({ key }) => key === after) + 1;
  const shown = posts.slice(from, from + POSTS_A_PAGE);
  const observedAt = state.now().toISOString();
  // next is the last key shown while posts remain. Nine posts come as 4, 4 and 1: from 8, 12 is
  // not below 9, so next is null. Exactly four posts end with the first page.
  return {
    posts: shown.map((post) => ({
      provider: 'facebook',
      connectionId: connection.id,
      pageId: page,
      postId: `${page}_${post.key}`,
      permalinkUrl: postAddress(page, post.key),
      message: wordsOf(state, page, post),
      createdTime: postedAt(state, page, post),
      updatedTime: null,
      attachments: attachmentsOf(post),
      observedAt,
    })),
    next: from + POSTS_A_PAGE < posts.length ? shown.at(-1)!.key : null,
    observedAt,
    source: catalog === 'development' ? 'fixture' : 'facebook',
  };
}

export function venueOfPage(state: State, page: string) {
  const { venue } = FACEBOOK_PAGES[page]!;
  // A Page planned without a venue matches no row and yields undefined.
  return state.rows(venues).find(({ id }) => venue && id === ids.venue(venue));
}

export function profileOf(state: State, page: string): PageProfile {
  const { name, category, about } = FACEBOOK_PAGES[page]!;
  // Without a venue the contact fields are left out altogether, not set to null.
  const venue = venueOfPage(state, page);
  return {
    name,
    category,
    description: about,
    facebookUrl: `https://www.facebook.com/${page}.example`,
    ...(venue && {
      phone: '(228) 555-0163',
      website: venue.website,
      street: venue.address,
      city: venue.city,
      region: venue.state,
      country: 'United States',
      logoUrl: venue.logo_url,
      coverUrl: venue.photo_url,
      hours: { 'Tue–Sun': '4 PM–midnight' },
    }),
  };
}
