/*
 * Draws sample flyers as PNGs and knows them again when they come back as photos. The sample's
 * name and day travel in a text chunk that `drawSampleFlyer` writes and `recognizeSample` reads,
 * so the two must agree on its wording and place. A sample without facts becomes a blurred sheet
 * that carries the chunk all the same.
 */
import { crc32 } from 'node:zlib';

import { parseZonedDateKey } from '@/common/zoned-time';

import {
  type DrawnSample,
  isSampleFlyer,
  SAMPLE_FLYERS,
  sampleFacts,
  type SampleFlyer,
} from '../program/sample-flyers';
import { drawFlyer } from './flyer';
import { letter } from './lettering';
import { renderPng } from './render';
import { group, rect, tag } from './svg';

const [WIDTH, HEIGHT] = [600, 800];
const MARK = /Saltmere sample\0([a-z-]+) (\d{4}-\d{2}-\d{2})/;
/**
 * The closing IEND chunk has no data: four bytes each for length, type and checksum.
 */
const END_CHUNK_BYTES = 12;
const INK = '#0B2D4B';

function sheet(...inside: string[]): string {
  const size = { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${WIDTH} ${HEIGHT}` };
  return tag('svg', size, rect(0, 0, WIDTH, HEIGHT, '#FBF3E2'), ...inside);
}

const line = (words: string, y: number, height: number) =>
  letter(words, 'plain', { x: 30, y, width: WIDTH - 60, height }, INK).svg;

function drawShaken(): string {
  const blur = tag('filter', { id: 'shaken' }, tag('feGaussianBlur', { stdDeviation: '26 14' }));
  const words = [line('Something on somewhere', 90, 380), line('Some day at some time', 560, 120)];
  return sheet(blur, group({ filter: 'url(#shaken)' }, ...words));
}

function drawSample(sample: DrawnSample): string {
  const { category, art }: SampleFlyer = SAMPLE_FLYERS[sample.name];
  const facts = sampleFacts(sample);
  if (!facts) return drawShaken();
  const height = facts.schedule ? 520 : HEIGHT;
  const poster = drawFlyer({
    title: facts.event,
    category,
    art,
    when: [facts.date_text ?? facts.recurrence_text, facts.time_text].filter(Boolean).join(' · '),
    where: `${facts.place} · ${facts.city}`,
    price: facts.price,
    aspect: WIDTH / height,
  });
  if (!facts.schedule) return poster;
  // The rows start 22 below the poster and stand 50 apart, so with a poster of 520 the fifth ends
  // at 772 and a sixth would run past the sheet's 800.
  const dates = facts.schedule.map(({ title, date_text }, turn) =>
    line(`${date_text} · ${title}`, height + 22 + turn * 50, 30),
  );
  // Without a size of its own the nested poster would fill the whole sheet. `replace` with a
  // string changes the first match alone, so the picture's inner `svg` keeps its own size.
  return sheet(poster.replace('<svg', `<svg width="${WIDTH}" height="${height}"`), ...dates);
}

/** A PNG with a tEXt chunk that names it, so that it is known again even after a restart. */
export async function drawSampleFlyer(sample: DrawnSample): Promise<Buffer> {
  const png = await renderPng(drawSample(sample), 960);
  const chunk = Buffer.from(`tEXtSaltmere sample\0${sample.name} ${sample.day}`, 'latin1');
  const [length, checksum] = [Buffer.alloc(4), Buffer.alloc(4)];
  // PNG counts only the data in the length, while the checksum covers the type as well.
  length.writeUInt32BE(chunk.length - 'tEXt'.length);
  checksum.writeUInt32BE(crc32(chunk));
  const [image, end] = [png.subarray(0, -END_CHUNK_BYTES), png.subarray(-END_CHUNK_BYTES)];
  return Buffer.concat([image, length, chunk, checksum, end]);
}

export function recognizeSample(photo: Buffer): DrawnSample | null {
  // The chunk sits right before the end, so the last 200 bytes hold it. Latin-1 turns each byte
  // into one character, which lets a pattern search binary data.
  const [, name = '', day = ''] = MARK.exec(photo.subarray(-200).toString('latin1')) ?? [];
  return isSampleFlyer(name) && parseZonedDateKey(day) ? { name, day } : null;
}
