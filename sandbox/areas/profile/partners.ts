// Accounts at partners that people have linked.
import type {LinkedPartner} from '../../../src/api/userApi';
import {signedIn, type Handlers} from '../../calls/calls';
import {ok, textField} from '../../calls/http';
import {DAY_MS} from '../../state/calendar';
import {perPerson} from '../../state/perPerson';

/**
 * The list sits inside an object so that unlinking can put a new list in its place while perPerson
 * goes on holding the same object.
 */
interface Links {
  partners: LinkedPartner[];
}

export const linkedPartnersOf = perPerson<Links>((world, {id, hasHistory}) => {
  // For the person "mei", the greengrocer link gets the user id "greengrocer-mei" and a date 40
  // days before the world's clock.
  const link = (keyName: string, partnerName: string, days: number): LinkedPartner => ({
    partnerId: `partner-${keyName}`,
    partnerName,
    keyName,
    partnerUserId: `${keyName}-${id}`,
    linkedDate: new Date(world.now() - days * DAY_MS).toISOString(),
  });
  return {
    partners: hasHistory ? [link('greengrocer', 'Green Grocer', 40), link('swimclub', 'Swim Club', 9)] : [],
  };
});

export const partnerHandlers: Handlers = {
  'GET /partners/user-linked': signedIn(call => ok(linkedPartnersOf(call).partners)),
  'POST /partners/user-unlink': signedIn(call => {
    const links = linkedPartnersOf(call);
    const rest = links.partners.filter(
      ({partnerUserId}) => partnerUserId !== textField(call.request.body, 'partnerUserId'),
    );
    // Tells whether anything was unlinked. It has to be worked out before the list is replaced, or
    // both lengths would be equal. An unknown id is therefore answered normally, with status
    // false.
    const status = rest.length < links.partners.length;
    links.partners = rest;
    return ok({status});
  }),
};
