// What the organisers of a series do, on the device panel.
import {ProgrammeState, RegistrationStatus} from '../../../src/challenges/programmes/vocabulary';
import {escapeHtml} from '../../calls/pages';
import type {Owner, PanelPart, World} from '../../state/types';
import {seriesById} from './catalogue';
import {periodOf, stateOfPerson} from './participants';

const loggedIn = (world: World): Owner[] => {
  // A set, so that somebody with several sessions is listed once.
  const ids = new Set([...world.sessions.values()].map(({personId}) => personId));
  return [...world.people.values()].filter(({id}) => ids.has(id)).map(person => ({world, person}));
};

const row = (owner: Owner) =>
  [...stateOfPerson(owner).participations].map(([id, {finished, status}]) => {
    const series = seriesById(id);
    // For somebody withdrawn this goes by the time in which people can begin, not by their former
    // days.
    const hasEnded = series && periodOf(owner, series).state === ProgrammeState.ENDED;
    // The hidden fields tell `act` whose row was used. "ended" takes the place of the status once
    // the period is over.
    return `<form><input type="hidden" name="person" value="${escapeHtml(owner.person.id)}">
    <input type="hidden" name="series" value="${escapeHtml(id)}">
    <b>${escapeHtml(series?.name ?? id)}</b> ${escapeHtml(owner.person.userName)}, ${finished} done, ${hasEnded ? 'ended' : status.toLowerCase()}<br>
    <button name="act" value="withdraw">Withdraw</button> <button name="act" value="play">Give a bonus play</button></form>`;
  });

export const seriesPanel: PanelPart = {
  title: 'Series',
  show: world =>
    loggedIn(world).flatMap(row).join('') || '<p class="soft">Nobody who is logged in takes part.</p>',
  act(world, {act = '', person: personId = '', series = ''}) {
    const person = world.people.get(personId);
    if (!person) return;
    const {participations, plays} = stateOfPerson({world, person});
    const participation = participations.get(series);
    // Changes the status alone. Progress and results remain until the person joins again, which
    // puts a fresh participation in their place.
    if (act === 'withdraw' && participation) participation.status = RegistrationStatus.WITHDRAWN;
    // Goes to the person, whichever series the row is for. Plays stay in the list after use, so
    // its length gives each gift a new id.
    if (act === 'play') plays.push({id: `gift-${plays.length}`, isUsed: false, value: 30});
  },
};
