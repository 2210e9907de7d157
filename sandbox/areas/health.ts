// The health declaration and its questionnaire.
import {isHealthAnswer} from '../../src/activity/health/healthDeclaration';
import {signedIn, type Handlers} from '../calls/calls';
import {ok, refuse, textField} from '../calls/http';
import {pageAddress} from '../calls/pages';
import {declarationHistory, declarationOf, declare} from '../state/declarations';
import type {Slots} from '../state/types';

/**
 * Checks the form and not the calendar: a month 13 passes. The default lets a missing parameter
 * fail like a wrong one.
 */
const isDay = (text = '') => /^\d{4}-\d\d-\d\d$/.test(text);

export const slots: Slots = {
  pages: {
    'Get-active-questionnaire': `<p>Answer for yourself; nothing on this page is sent.</p><ol>
<li>Has a doctor ever said that you have a heart condition?</li>
<li>Do you feel pain in your chest when you are active?</li>
<li>Do you lose your balance because of dizziness?</li>
<li>Do you have a bone or joint problem that activity could make worse?</li></ol>
<p>If you answered “yes” to any of them, talk to a doctor before you become more active.</p>`,
  },
};

export const healthHandlers: Handlers = {
  'GET /users/health-declaration': signedIn(call => ok(declarationOf(call))),
  'POST /users/health-declaration': signedIn(call => {
    const status = textField(call.request.body, 'status');
    // Comes first, so an unknown answer is refused with this message even when the person has
    // already declared today.
    if (!isHealthAnswer(status)) return refuse({message: 'This is no answer to the questionnaire'});
    // Must stand before `declare`: it is what keeps a second declaration of the day from being
    // recorded.
    if (declarationOf(call).hasDeclaredToday) return refuse({message: 'You can declare once a day'});
    declare(call, status);
    return ok({});
  }),
  'GET /users/health-declaration/gaq': pageAddress('Get-active-questionnaire'),
  'GET /users/health-declaration/daily-history': signedIn(call => {
    const {startDate, endDate} = call.request.query;
    if (!isDay(startDate) || !isDay(endDate)) return refuse({message: 'Two dates are needed'});
    // Both dates are surely present, since isDay has refused undefined. Their order isn't checked
    // here, so declarationHistory gets them as they came, even with the end before the start.
    return ok(declarationHistory(call, startDate!, endDate!));
  }),
};
