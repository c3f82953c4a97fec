/*
 * Seeds a state with its Facebook Pages. Every planned Page first gets an imports row that is
 * switched off and has no manager; then three Pages are connected for one member, two of them with
 * their posts read. The imports rows must come first, because importsOfPage looks them up by Page
 * and its result is used unchecked.
 */
import { type ImportItemStatus } from '@/data/business/imports-records';

import { type Feature, type State } from '../../feature';
import { ids } from '../../ids';
import { OWNERS } from '../../program/businesses';
import { FACEBOOK_PAGES } from '../../program/facebook-pages';
import { businesses } from '../business/business-rows';
import { finishCheck, readPost } from './checking';
import { connect } from './connecting';
import { importsOfPage, items, itemsOfPage, pageImports } from './page-rows';
import { venueOfPage } from './posts';

const OWEN = ids.member(OWNERS.owen.email);

/** What became of Live Oak Social’s posts, where a check alone would not tell. */
const STANDINGS: Record<string, ImportItemStatus> = {
  picnic: 'dismissed',
  rained: 'withdrawn',
  hiring: 'dismissed',
  private: 'suppressed',
};

/** Connected, tied to the business of the same slug, and importing. */
function importing(state: State, page: string) {
  const connection = connect(state, OWEN, page);
  // A business whose slug equals the Page’s key must already be seeded, or this assignment throws.
  state.rows(businesses).find(({ slug }) => slug === page)!.connection_id = connection.id;
  // Object.assign changes the stored row and returns it, so the reading below works with these
  // settings.
  const imports = Object.assign(importsOfPage(state, page), {
    enabled: true,
    place_kind: 'place',
    venue_id: venueOfPage(state, page)!.id,
  });
  for (const post of FACEBOOK_PAGES[page]!.posts) {
    const item = readPost(state, imports, post);
    // STANDINGS wins over the status that reading gave; a post without an entry there keeps its
    // own.
    state.rows(items).push({ ...item, status: STANDINGS[post.key] ?? item.status });
  }
  finishCheck(state, imports);
  return connection;
}

export const firstPages: Feature = {
  seed(state) {
    for (const [page, { catalog = 'production' }] of Object.entries(FACEBOOK_PAGES)) {
      state.rows(pageImports).push({
        page,
        catalog,
        manager_id: null,
        enabled: false,
        paused: false,
        flyer_reading: false,
        failing: false,
        place_kind: null,
        venue_id: null,
        review_ends: null,
        check_ends: null,
        last_checked: null,
        last_success: null,
        first_read: state.now().getTime(),
      });
    }

    importing(state, 'live-oak-social');
    // As if it had come in since that check.
    itemsOfPage(state, 'live-oak-social').find(({ post }) => post === 'picnic')!.status = 'ready';
    // Set after importing, so the items stay while the connection asks to be renewed.
    importing(state, 'captain-elbys').status = 'needs_reconnect';
    connect(state, OWEN, 'oak-cart').status = 'disconnected';
  },
};
