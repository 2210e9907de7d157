// What tests run in: a phone in Singapore, wherever the machine is, that can be taken abroad.
const {testEnvironment} = require('jest-expo/android/jest-preset');
const {ahead, moveClock} = require('./firstMoment');

const HOME = 'Asia/Singapore';

module.exports = class Phone extends require(testEnvironment) {
  constructor(...setup) {
    super(...setup);
    // A test's own `process.env` is a copy, which no clock goes by.
    this.global.takePhoneTo = (timeZone = HOME) => void (process.env.TZ = timeZone);
    this.global.takePhoneTo();
    moveClock(this.global, ahead);
  }
};
