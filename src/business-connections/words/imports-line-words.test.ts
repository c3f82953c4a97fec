/*
 * Checks the built import sentences word for word, including an empty list, singular and plural,
 * and the order of the details in a button's label.
 */
import {
  addDetailsLabel,
  firstImportLine,
  missingLine,
} from '@/business-connections/words/imports-line-words';

// Every plain object inherits `constructor`, so a direct lookup of that word in the phrase table
// would find a function instead of nothing.
test.each([
  [missingLine([]), 'This announcement has what it needs.'],
  [missingLine(['start', 'title']), 'This announcement is missing the start time and its name.'],
  [addDetailsLabel(['place', 'start', 'title', 'start']), 'Add a name, a start time and a place'],
  [addDetailsLabel(['constructor']), 'Add the detail'],
  [firstImportLine(0, 0), 'Checked your last 30 days of posts: 0 events on Saltmere.'],
  [
    firstImportLine(1, 2),
    'Checked your last 30 days of posts: 1 event on Saltmere, 2 need a detail.',
  ],
])('says "%s"', (built, expected) => {
  expect(built).toBe(expected);
});
