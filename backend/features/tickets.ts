/*
 * Tells whether tickets for an event are on sale, judged from its `sale` value and the present
 * time.
 */
import { type Feature, forEveryone } from '../feature';
import { findEvent } from './events';

export const tickets: Feature = {
  functions: {
    event_ticket_status: forEveryone({ event: 'uuid' }, (given, call) => {
      // No event and no sale value both become null, which ends as on-sale without a start.
      const sale = findEvent(call, given.event)?.sale ?? null;
      if (sale === 'over') return { state: 'off-sale', saleStart: null };
      // A start exactly now counts as begun. A past start is still given back as saleStart.
      const isAhead = sale !== null && Date.parse(sale) > call.now().getTime();
      return { state: isAhead ? 'not-yet' : 'on-sale', saleStart: sale };
    }),
  },
};
