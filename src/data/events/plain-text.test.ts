/*
 * Holds `plainText` to a table of inputs with their exact results, then to a running time that
 * grows about as fast as the text. The timing part repeats a short piece of markup 300 and 3000
 * times and compares the quickest runs of each.
 */
import { plainText } from '@/data/events/plain-text';

// The row with `&amp;lt;` pins the order of steps: references are decoded once and before tags are
// removed, so `&amp;lt;` stops at `&lt;`, while `&lt;b&gt;` turns into a tag and disappears.
it.each([
  ['Fish &amp; Chips&nbsp;tonight<br/>Live!', 'Fish & Chips tonight\nLive!'],
  ['<p>One</p><p>Two</p>', 'One\nTwo'],
  ['Tickets at the door <a href=x> READ more </a>', 'Tickets at the door'],
  ['<a href=x>Read more songs</a>', 'Read more songs'],
  ['<abbr>read more</abbr>', 'read more'],
  ['Doors at 7 <b', 'Doors at 7'],
  ['a <b c < 5', 'a'],
  ['&#0;&#1114112;&bogus;&constructor;', '&#0;&#1114112;&bogus;&constructor;'],
  ['&#x1F3B8; &#127928; &Eacute;', '🎸 🎸 é'],
  ['&#55356;&#57272; &#55356;', '🎸 \ufffd'],
  ['&amp;lt; &lt;b&gt;bold', '&lt; bold'],
  ['5 < 6', '5 < 6'],
  ['a<b and c>d', 'ad'],
  ['Book with Sam <sam@tidewrack.example>', 'Book with Sam <sam@tidewrack.example>'],
  [
    '<https://tidewrack.example/a?b=c> or &lt;www.tidewrack.example&gt;',
    '<https://tidewrack.example/a?b=c> or <www.tidewrack.example>',
  ],
  ['Write to <sam@tidewrack.example', 'Write to <sam@tidewrack.example'],
  [
    '<a href="https://tidewrack.example">Tickets</a> <a href="mailto:sam@tidewrack.example">Sam</a>',
    'Tickets Sam',
  ],
  ['<img/src="https://tidewrack.example/a.png"><ahref="https://tidewrack.example">x<o:p/>', 'x'],
  ['Tickets <a href="https://tidewrack.example', 'Tickets'],
  ['One\\r\\nTwo\\nThree\rFour \t\r\n\n\n\nFive', 'One\nTwo\nThree\nFour\n\nFive'],
  ['< / h2 >x< br / >y<br clear=all>z', 'x\nyz'],
  ['<p> <br> </p>', null],
])('%j reads %j', (text, plain) => expect(plainText(text)).toBe(plain));

/** The best of several tries: a busy machine makes any of them longer, and none shorter. */
function quickest(text: string): number {
  const tries = Array.from({ length: 20 }, () => {
    const started = process.hrtime.bigint();
    plainText(text);
    // The clock counts nanoseconds as a bigint; the difference is small enough to convert to a
    // number exactly.
    return Number(process.hrtime.bigint() - started);
  });
  return Math.min(...tries);
}

it.each([
  '<a',
  '<a ',
  '<',
  '< ',
  ' ',
  '\t \n ',
  '&',
  '&#x1',
  '<br ',
  '</p ',
  '<a> ',
  '\n',
  'a <b> ',
  '<a.',
  '<a:/',
  '<a@b> ',
])('takes no longer for each %j, however many there are', (piece) => {
  // With `5 > 4` the last closing bracket comes only after all the repetitions, which is where a
  // scan for the end of a tag may run longest.
  for (const end of ['', 'x', '5 > 4']) {
    // Ten times the pieces should take about ten times as long, so the limit of 40 leaves room for
    // noise.
    const [few, many] = [300, 3000].map((times) => quickest(piece.repeat(times) + end));
    // A step that tries the same stretch again from each place in it takes a hundred times as long.
    expect(many! / few!).toBeLessThan(40);
  }
});
