/*
 * Seeds the planned conversations as notes with their answers and votes, through the same row
 * helpers for each. Events and members are referred to by derived ids, and the event ids depend on
 * today's date.
 */
import { zonedDateKey, zonedDateOf } from '@/common/zoned-time';

import { type Feature } from '../../feature';
import { ids } from '../../ids';
import { CONVERSATIONS } from '../../program/conversations';
import { PROFILES } from '../../program/profiles';
import { addNote, castVote, type NoteRow } from './note-rows';

const idOf = (who: keyof typeof PROFILES) => ids.member(PROFILES[who].email);

export const firstNotes: Feature = {
  seed(state) {
    const today = zonedDateKey(zonedDateOf(state.now()));
    // Keeps the notes made so far by key, so an answer must come after the note it answers. A note
    // that answers nothing finds no parent.
    const written = new Map<string | undefined, NoteRow>();
    for (const [listing, planned] of Object.entries(CONVERSATIONS)) {
      for (const { key, by, nameless, minutesAgo, body, answers, up = [], down = [] } of planned) {
        // With minutesAgo 90, the note is dated an hour and a half before now.
        const at = new Date(state.now().getTime() - minutesAgo * 60_000);
        const given = {
          id: ids.comment(key),
          event_id: ids.event(listing, today),
          member_id: idOf(by),
          body,
          show_name: !nameless,
          created_at: at.toISOString(),
        };
        const note = addNote(state, given, written.get(answers));
        written.set(key, note);
        // Votes carry the time of the note itself.
        for (const who of up) castVote(state, note, idOf(who), 1, at);
        for (const who of down) castVote(state, note, idOf(who), -1, at);
      }
    }
  },
};
