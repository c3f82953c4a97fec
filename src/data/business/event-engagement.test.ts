/*
 * Checks how `readEngagement` treats a refused count, a withheld one and the member's token, using
 * a fake client that answers by function name.
 */
import { readEngagement } from '@/data/business/event-engagement';
import { FAKE_CONFIG } from '@test/fake-backend';

test('a refused count is none, and only the comments are asked for as the member', async () => {
  const asMember: string[] = [];
  const http = async (url: string, init?: RequestInit) => {
    const name = url.split('/').at(-1)!;
    if ('Authorization' in init!.headers!) asMember.push(name);
    if (name === 'event_thumbs_up_counts') return new Response('{}', { status: 500 });
    // One row serves both other functions. As a count, the text '4' in `total` goes before `going`
    // and becomes the number 4.
    return new Response(JSON.stringify([{ total: '4', going: 9, comment_id: 'c', body: 'Hi' }]));
  };
  const engagement = await readEngagement(FAKE_CONFIG, 'quiz', async () => 'ann', http);
  expect(engagement).toMatchObject({
    going: 4,
    likes: 0,
    comments: [{ body: 'Hi', parentId: null }],
  });
  // The two counts were sent without an Authorization header although a token was at hand.
  expect(asMember).toEqual(['event_comments_of']);
});

test('a withheld going count is not nobody', async () => {
  const http = async () => new Response(JSON.stringify([{ going: null }]));
  expect((await readEngagement(FAKE_CONFIG, 'quiz', undefined, http)).going).toBeNull();
});
