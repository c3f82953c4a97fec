/*
 * Covers the making of provenance records and the joining of them. The tables pair loose input
 * with the exact record expected, or null where the input must be refused. The later tests build a
 * source through `createEventSource`, then check how evidence finds its source and picture and in
 * which order pictures come.
 */
import {
  createEventSource,
  createSourceAsset,
  createSourceEvidence,
  createSourceRegion,
  danglingEvidence,
  type EventProvenance,
  evidenceForField,
  orderedAssets,
} from '@/data/events/provenance';

// In the first row the left edge moves from -0.0005 to 0, which costs the width 0.0005, and the
// bottom edge at 0.6 + 0.4005 = 1.0005 moves back to 1, which leaves a height of 0.4.
it.each([
  [
    'cuts what stands over an edge',
    { x: -0.0005, y: 0.6, width: 0.5, height: 0.4005 },
    [0, 0.6, 0.4995, 0.4],
  ],
  ['refuses what is outside', { x: -0.002, y: 0, width: 0.5, height: 0.5 }, null],
  ['refuses what has no height', { x: 0, y: 0, width: 0.5, height: 0 }, null],
  ['refuses what is left over at the edge', { x: 1, y: 0, width: 0.001, height: 1 }, null],
  ['refuses what lacks a side', { x: 0, y: 0, width: 0.5 }, null],
])('%s', (_, input, sides) => {
  const region = createSourceRegion(input);
  if (!sides) return expect(region).toBeNull();
  const { x, y, width, height } = region!;
  // Subtractions such as 1 - 0.6 are not exact in floating point, so the sides are compared to
  // nine decimals.
  [x, y, width, height].forEach((side, index) => expect(side).toBeCloseTo(sides[index]!, 9));
});

/**
 * The blanks around the id are needed: they are trimmed away, so a second picture with the id `a`
 * counts as a duplicate of this one.
 */
const picture = { id: ' a ', kind: 'image', url: 'https://a' };
const post = { id: 's', kind: 'social-post', capturedAt: '2026-03-05T10:00:00-06:00' };
const title = { sourceId: 's', field: 'title' };

// A strict comparison tells a key that holds undefined from one that is absent, so blank optional
// texts must leave no key behind.
it.each([
  [createSourceAsset(picture), { id: 'a', kind: 'image', url: 'https://a' }],
  [createSourceAsset({ ...picture, index: 1.5 }), null],
  [createSourceAsset({ ...picture, id: ' ' }), null],
  [
    createEventSource({ ...post, publishedAt: ' ', text: ' x ' }),
    { ...post, assets: [], text: 'x' },
  ],
  [createEventSource({ ...post, publishedAt: 'today' }), null],
  [createEventSource({ ...post, capturedAt: undefined }), null],
  [createEventSource({ ...post, assets: [picture, { ...picture, id: 'a' }] }), null],
  [createEventSource({ ...post, assets: [{ ...picture, url: '' }] }), null],
  [createSourceEvidence({ ...title, excerpt: ' ', confidence: 0 }), { ...title, confidence: 0 }],
  [createSourceEvidence({ ...title, confidence: 1.2 }), null],
  [createSourceEvidence({ ...title, confidence: NaN }), null],
  [createSourceEvidence({ ...title, visual: { assetId: ' ' } }), null],
  [createSourceEvidence({ ...title, field: 'id' }), null],
])('%#: makes a sound record or none', (made, record) => expect(made).toStrictEqual(record));

it('joins evidence with its source and picture, and finds what is broken', () => {
  const source = createEventSource({ ...post, assets: [picture] })!;
  const whole = { sourceId: 's', field: 'title', visual: { assetId: 'a' } } as const;
  // `lost` has a source but names a picture that is not in it, while `orphan` names a source that
  // is not there at all.
  const lost = { ...whole, visual: { assetId: 'gone' } };
  const orphan = { ...whole, sourceId: 'gone' };
  const provenance: EventProvenance = {
    eventId: 'e',
    sources: [source],
    evidence: [whole, lost, orphan, { sourceId: 's', field: 'tags' }],
  };
  // `lost` still speaks for the title, only without a picture; `orphan` is dropped, having no
  // source to be joined with.
  expect(evidenceForField(provenance, 'title')).toEqual([
    { evidence: whole, source, asset: source.assets[0] },
    { evidence: lost, source, asset: null },
  ]);
  expect(danglingEvidence(provenance)).toEqual([lost, orphan]);
});

it('orders pictures by their place in the post', () => {
  // The plain `picture` has no index, so it moves from the middle to the end.
  const assets = [{ ...picture, id: '2', index: 2 }, picture, { ...picture, id: '0', index: 0 }];
  const source = createEventSource({ ...post, assets })!;
  expect(orderedAssets(source).map(({ id }) => id)).toEqual(['0', '2', 'a']);
});
