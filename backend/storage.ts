/*
 * Answers uploads, downloads and deletions of files, kept as rows of `storedFiles`. A file's
 * `place` joins bucket and path, and `findBucket` splits it again, because the rights are asked of
 * the bucket with the path alone. Reading goes through `download`, while writing and deleting
 * share their checks in `answerStorage`. Refusals are thrown and get their final form in the
 * server.
 */
import {
  type Bucket,
  type MemberCall,
  type RouteAnswer,
  type RouteRequest,
  type Table,
} from './feature';
import { Refusal } from './refusal';

interface StoredFile {
  /** The bucket's name, a slash and the path inside it. */
  place: string;
  type: string;
  /** The pictures of the first rows are drawn when somebody asks for them. */
  bytes: Buffer | (() => Promise<Buffer>);
}

export const storedFiles: Table<StoredFile> = {
  name: 'stored_files',
  columns: { place: 'text', type: 'text', bytes: 'json' },
  key: ['place'],
};

/**
 * A function, so that every refusal is a new error with its own stack.
 */
const UNAUTHORIZED = () =>
  new Refusal(403, 'Unauthorized', 'new row violates row-level security policy');
const NOT_FOUND = () => new Refusal(404, 'not_found', 'Object not found');

/**
 * `photos/a/b.jpg` gives the bucket `photos` and the path `a/b.jpg`. A place that ends at its
 * first slash names no file and is refused like an unknown bucket.
 */
function findBucket(buckets: ReadonlyMap<string, Bucket>, place: string): [Bucket, string] {
  const slash = place.indexOf('/');
  const bucket = buckets.get(place.slice(0, slash));
  if (!bucket || slash === place.length - 1) {
    throw new Refusal(404, 'Bucket not found', 'Bucket not found');
  }
  return [bucket, place.slice(slash + 1)];
}

/**
 * The check makes the cast true: after it `member` is set, as `MemberCall` demands.
 */
function needMember(request: RouteRequest): MemberCall {
  if (!request.member) throw new Refusal(401, 'Unauthorized', 'headers must have authorization');
  return request as MemberCall;
}

async function download(
  buckets: ReadonlyMap<string, Bucket>,
  request: RouteRequest,
  how: string,
  place: string,
): Promise<RouteAnswer> {
  const [bucket, path] = findBucket(buckets, place);
  // A public address works without signing in, but only for a bucket marked public. Otherwise a
  // missing member is refused with 401 before the bucket is asked.
  const mayRead =
    how === 'public' ? bucket.public === true : bucket.reads(path, needMember(request));
  const file = request.rows(storedFiles).find((stored) => stored.place === place);
  // One answer for both cases, so a client without the right can't tell whether the file exists.
  if (!mayRead || !file) throw NOT_FOUND();
  // A drawn picture is not stored back, so it is drawn anew for each request.
  const body = typeof file.bytes === 'function' ? await file.bytes() : file.bytes;
  return { headers: { 'Content-Type': file.type }, body };
}

/** `/storage/v1/object/…`: files in buckets. */
export function answerStorage(
  request: RouteRequest,
  buckets: ReadonlyMap<string, Bucket>,
): RouteAnswer | Promise<RouteAnswer> {
  const place = request.rest;
  if (request.method === 'GET') {
    // Only reads have this word in front: `public/photos/a.jpg` is split into `public` and
    // `photos/a.jpg`. For writes the rest is the place itself.
    const [, how, rest] = /^(public|authenticated)\/(.+)$/s.exec(place) ?? [];
    if (!how || !rest) throw NOT_FOUND();
    return download(buckets, request, how, rest);
  }

  const [bucket, path] = findBucket(buckets, place);
  const call = needMember(request);
  if (!bucket.writes(path, call)) throw UNAUTHORIZED();
  const files = request.rows(storedFiles);
  const known = files.findIndex((stored) => stored.place === place);
  if (request.method === 'DELETE') {
    if (known < 0) throw NOT_FOUND();
    files.splice(known, 1);
    return { body: { message: 'Successfully deleted' } };
  }

  // Drops parameters, so `Image/JPEG; q=1` is compared as `image/jpeg`.
  const type = String(request.headers['content-type'] ?? '')
    .split(';')[0]!
    .trim()
    .toLowerCase();
  if (!bucket.types.includes(type)) {
    throw new Refusal(415, 'invalid_mime_type', `mime type ${type} is not supported`);
  }
  if (request.body.length > bucket.maxBytes) {
    throw new Refusal(413, 'Payload too large', 'The object exceeded the maximum allowed size');
  }
  if (known >= 0 && request.headers['x-upsert'] !== 'true') {
    throw new Refusal(409, 'Duplicate', 'The resource already exists');
  }
  // The old row goes first, which keeps one row per place. All checks are done by now, so a
  // refused upload leaves the old file as it was.
  if (known >= 0) files.splice(known, 1);
  files.push({ place, type, bytes: request.body });
  return { body: { Key: place } };
}
