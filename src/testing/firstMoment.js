// All tests, journeys and pictures begin at this moment in Singapore, wherever and whenever they run.
// `CLOCK='2027-02-28 23:50' npm test` begins at another one.
const USUAL = '2026-12-23 10:00';

const {CLOCK = USUAL} = process.env;
const firstMoment = Date.parse(`${CLOCK.replace(' ', 'T')}+08:00`);
if (Number.isNaN(firstMoment)) throw new Error(`CLOCK is "${CLOCK}", and should look like "${USUAL}".`);

exports.firstMoment = firstMoment;

/** Of the machine's clock; in milliseconds. */
exports.ahead = firstMoment - Date.now();

/** Moves the clock of this program, of a test or of a page. Browsers are handed its text, so it uses nothing from outside. */
exports.moveClock = (world, ahead) => {
  const {Date} = world;
  const machineNow = Date.now;
  Date.now = () => machineNow() + ahead;
  world.Date = new Proxy(Date, {
    construct: (date, inputs, made) => Reflect.construct(date, inputs.length ? inputs : [date.now()], made),
  });
};
