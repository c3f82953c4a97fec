// Jest gives a worker that has nothing left to do half a second to end. Node takes longer to clean up
// after hundreds of test files, the system does not. What a test left running still holds it up.
process.on('beforeExit', () => process.exit());

module.exports = require('@react-native/jest-preset/jest/react-native-env');
