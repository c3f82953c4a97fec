/*
 * Times threadsOf on 4,000 notes against 2,000. Work that grows in step with the notes takes about
 * twice as long, so the aim of 2.5 catches steeper growth.
 */
import { threadsOf } from '@/community/notes/threads';
import { sampleNote, sampleReply } from '@test/note-samples';

import { type Measurement } from './measure';

/** Threads of five, with all replies after all opening notes. */
function notes(count: number) {
  // Of 4,000 notes the first 800 open threads; note-800 then answers note-0, note-801 answers
  // note-1.
  const tops = count / 5;
  return Array.from({ length: count }, (_, at) =>
    at < tops ? sampleNote(`note-${at}`) : sampleReply(`note-${at}`, `note-${at % tops}`),
  );
}

const [many, half] = [notes(4000), notes(2000)];

export const measurement: Measurement = {
  name: 'Making threads of 4,000 notes',
  run: () => threadsOf(many),
  reference: { name: 'of 2,000', run: () => threadsOf(half) },
  aim: 2.5,
};
