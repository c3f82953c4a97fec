/*
 * Checks that findKeptPhoto moves a kept photo's address into the present document folder, and
 * leaves other addresses alone.
 */
import { findKeptPhoto } from '@/platform/photos/kept-photo';

jest.mock('expo-file-system', () => ({
  Paths: { document: 'file:///app/2/Documents' },
  File: jest.fn((folder: string, name: string) => ({ uri: `${folder}/${name}` })),
}));

const NAME = 'draft-1a2b3c4d-0000-4000-8000-00000000abcd.jpg';

// The second name starts with "draft-" too, but lacks the 36 hex digits and dashes of a key.
test.each([
  [`file:///app/1/Documents/${NAME}`, `file:///app/2/Documents/${NAME}`],
  ['file:///app/1/Caches/draft-of-mine.jpg', 'file:///app/1/Caches/draft-of-mine.jpg'],
])('after an update of the app, the photo kept at %s is found at %s', (uri, found) => {
  expect(findKeptPhoto({ uri, mimeType: 'image/jpeg' })).toEqual({
    uri: found,
    mimeType: 'image/jpeg',
  });
});
