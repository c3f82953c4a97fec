/*
 * Serves the sample flyers: a page to save them from, and each one drawn as a PNG on request. The
 * name in the path must be a known flyer.
 */
import { parseZonedDateKey, zonedDateKey, zonedDateOf } from '@/common/zoned-time';

import { type Feature } from '../../feature';
import { page, pageAnswer } from '../../page';
import { drawSampleFlyer } from '../../pictures/sample-flyer';
import { isSampleFlyer, SAMPLE_FLYERS } from '../../program/sample-flyers';
import { Refusal } from '../../refusal';

export const sampleFlyers: Feature = {
  routes: {
    'GET /flyers': () =>
      pageAnswer(
        page('Sample flyers', [
          '<p>Save one, then choose it on the Diru Durevi tab. The local backend reads no pictures: it knows these files, and of any other it says that details are needed.</p>',
          ...Object.keys(SAMPLE_FLYERS).map(
            (name) =>
              `<h2>${name}</h2><a href="/flyers/${name}.png" download><img src="/flyers/${name}.png" width="240" alt="Save ${name}"></a>`,
          ),
        ]),
      ),

    'GET /flyers/*': async (request) => {
      const name = request.rest.replace(/\.png$/, '');
      if (!isSampleFlyer(name)) throw new Refusal(404, 'not_found', 'There is no such flyer.');
      // Without a usable `day` in the query, the flyer is drawn for the current day of the
      // backend's clock, so its dates keep pace when a test moves the time.
      const day = parseZonedDateKey(request.query.get('day')) ?? zonedDateOf(request.now());
      return {
        headers: { 'Content-Type': 'image/png' },
        body: await drawSampleFlyer({ name, day: zonedDateKey(day) }),
      };
    },
  },
};
