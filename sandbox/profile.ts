// The profile, its health declaration, the inbox and the pages that settings lead to.
import {ok} from './http';
import {signedIn, type Handlers} from './calls';

export const profileHandlers: Handlers = {
  'GET /users/get-profile': signedIn(({person}) =>
    ok({
      name: person.userName,
      nric: person.nric,
      mobileNumber: person.mobileNumber,
      email: person.email,
      gender: person.gender,
      dateOfBirth: person.dateOfBirth,
      ethnicity: person.ethnicity,
      maritalStatus: person.maritalStatus,
      isSingpassVerified: person.isSingpassVerified,
      postalCode: person.postalCode,
      addressLine: person.address,
      unitNumber: person.unitNo,
      dependents: [],
      showDependentsProfile: true,
    }),
  ),
};
