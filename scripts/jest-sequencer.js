const { default: TestSequencer } = require('@jest/test-sequencer');

/** By far the longest ones first. On a new machine, nobody has timed them yet. */
module.exports = class LongestFirst extends TestSequencer {
  sort(tests) {
    const isLong = ({ path }) => path.includes('phones');
    const sorted = super.sort(tests);
    return [...sorted.filter(isLong), ...sorted.filter((test) => !isLong(test))];
  }
};
