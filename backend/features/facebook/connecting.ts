/*
 * Connects a member to Facebook Pages through a hand-over that lasts ten minutes, with local pages
 * in place of Facebook's own. start stores the hand-over, the answer given on the local page
 * reaches leadBack, which marks it agreed, and pending and select then rely on that row; select
 * uses it up and makes the connections. The steps must come in this order, since pending refuses a
 * hand-over that is not agreed or has expired. disconnect ends a connection and stops the imports
 * its member managed.
 */
import { randomUUID } from 'node:crypto';

import { type Connection, type PendingPages } from '@/data/business/connection-records';

import {
  type Feature,
  type MemberCall,
  type RouteRequest,
  type State,
  type Table,
} from '../../feature';
import { ids } from '../../ids';
import { page as webPage, pageAnswer, text } from '../../page';
import { FACEBOOK_PAGES } from '../../program/facebook-pages';
import { takeDown } from './checking';
import {
  type ConnectionRow,
  connections,
  importsOfPage,
  itemsOfPage,
  refuse,
  toConnection,
} from './page-rows';
import { plannedPost, wordsOf } from './posts';

/**
 * Typed as unknown so that start can test whatever was sent without a cast. The first entry is the
 * fallback when leadBack finds no hand-over.
 */
const RETURN_SCHEMES: unknown[] = ['zoruderudavidu', 'dezevovavidaru-dev'];
const RETURN_PATH = 'business/facebook/done';
const LASTS_MS = 600_000;

interface HandOver {
  state: string;
  member_id: string;
  scheme: string;
  expires: number;
  /** The member is back, and may choose. */
  agreed: boolean;
}

const handOvers: Table<HandOver> = { name: 'facebook_hand_overs', columns: {}, key: ['member_id'] };

const OFFERED = Object.entries(FACEBOOK_PAGES).filter(([, { unlisted }]) => !unlisted);

export function forgetHandOver(call: MemberCall): void {
  call.remove(handOvers, ({ member_id }) => member_id === call.member.id);
}

export function start(call: MemberCall, scheme: unknown) {
  if (!RETURN_SCHEMES.includes(scheme)) throw refuse('bad_request');
  // Dropping the earlier hand-over keeps one per member, so an answer that still carries the older
  // state finds no row and is told expired.
  forgetHandOver(call);
  const state = randomUUID();
  const expires = call.now().getTime() + LASTS_MS;
  const member_id = call.member.id;
  call.rows(handOvers).push({ state, member_id, scheme: String(scheme), expires, agreed: false });
  return { authorizeUrl: `https://www.facebook.com/dialog/oauth?state=${state}` };
}

export function pending(call: MemberCall): PendingPages {
  const own = call.rows(handOvers).find(({ member_id }) => member_id === call.member.id);
  // A missing, an unanswered and an expired hand-over get the same not_found, so the caller has to
  // begin again with start or finish the answer.
  if (!own?.agreed || own.expires <= call.now().getTime()) throw refuse('not_found');
  return {
    pages: OFFERED.map(([pageId, { name, category, unreadable }]) => ({
      pageId,
      name,
      category,
      canRead: !unreadable,
    })),
    expiresAt: new Date(own.expires).toISOString(),
  };
}

/** The first to connect a Page manages its imports. */
export function connect(state: State, memberId: string, page: string): ConnectionRow {
  // The id is derived from member and Page, so connecting again finds the earlier row and updates
  // it in place. A business that refers to it by connection_id keeps its link.
  const id = ids.connection(memberId, page);
  const connected_at = state.now().toISOString();
  const row: ConnectionRow = { id, member_id: memberId, page, status: 'active', connected_at };
  const earlier = state.rows(connections).find((other) => other.id === id);
  if (!earlier) state.rows(connections).push(row);
  importsOfPage(state, page).manager_id ??= memberId;
  return Object.assign(earlier ?? row, row);
}

export function select(call: MemberCall, pageIds: unknown): Connection[] {
  const readable = pending(call).pages.flatMap(({ pageId, canRead }) => (canRead ? [pageId] : []));
  // The ids are checked before the hand-over is dropped, so a bad list can be corrected and sent
  // again. An empty list passes: it connects nothing and still uses the hand-over up.
  if (!Array.isArray(pageIds) || !pageIds.every((id) => readable.includes(id)))
    throw refuse('bad_request');
  forgetHandOver(call);
  return pageIds.map((page) => toConnection(call, connect(call, call.member.id, page)));
}

export function disconnect(state: State, connection: ConnectionRow, removeImported: boolean): void {
  const imports = importsOfPage(state, connection.page);
  const manages = imports.manager_id === connection.member_id;
  if (removeImported && !manages) throw refuse('forbidden');
  connection.status = 'disconnected';
  if (!manages) return;
  // With manager_id null, the next member to connect the Page takes over its imports; until then
  // isReadable is false and no check runs.
  Object.assign(imports, { manager_id: null, enabled: false, paused: false, check_ends: null });
  for (const item of itemsOfPage(state, connection.page)) {
    if (removeImported && item.status === 'published') takeDown(state, item, 'withdrawn');
  }
}

const ANSWERS = {
  choose: 'Continue, and choose among your Pages',
  no_pages: 'Continue as somebody who manages no Page',
  cancelled: 'Cancel',
};

function ask({ query }: RouteRequest) {
  const choices = Object.entries(ANSWERS).map(([result, words]) => {
    const address = `/local-facebook/answer?${query}&result=${result}`;
    return `<a class="choice" data-testid="facebook-${result}" href="${text(address)}">${words}</a>`;
  });
  const about =
    '<p>This page stands in for Facebook’s. Saltmere asks to read your Pages’ posts.</p>';
  return pageAnswer(webPage('Connect your Pages', [about, ...choices]));
}

/** A browser or Expo Go names its own way back: neither owns the app’s scheme. */
function leadBack({ query, rows, now }: RouteRequest) {
  const handOver = rows(handOvers).find(({ state }) => state === query.get('state'));
  const back = query.get('back') ?? `${handOver?.scheme ?? RETURN_SCHEMES[0]}://${RETURN_PATH}`;
  const asked = Object.keys(ANSWERS).find((result) => result === query.get('result')) ?? 'error';
  if (!/^[\x21-\x7e]+$/.test(back) || !back.endsWith(RETURN_PATH)) throw refuse('bad_request');
  const isOpen = handOver && handOver.expires > now().getTime();
  // Of the answers, choose alone opens the way to pending: no_pages, cancelled and an unknown
  // result, which becomes error, set agreed to false. Without an open hand-over the result is
  // expired, whatever was answered.
  if (isOpen) handOver.agreed = asked === 'choose';
  return { status: 302, headers: { Location: `${back}?result=${isOpen ? asked : 'expired'}` } };
}

function showPost(request: RouteRequest) {
  const [page = '', key = ''] = request.rest.split('/');
  // hasOwn keeps names that objects inherit, such as toString, from passing as Pages.
  const post = Object.hasOwn(FACEBOOK_PAGES, page) && plannedPost(page, key);
  if (!post) throw refuse('not_found');
  const words = wordsOf(request, page, post) ?? 'A picture without words.';
  return pageAnswer(webPage(FACEBOOK_PAGES[page]!.name, [`<p>${text(words)}</p>`]));
}

/** The pages that stand in for Facebook’s own. */
export const localFacebook: Feature = {
  tables: [handOvers],
  routes: {
    'GET /local-facebook': ask,
    'GET /local-facebook/answer': leadBack,
    'GET /local-facebook/posts/*': showPost,
  },
};
