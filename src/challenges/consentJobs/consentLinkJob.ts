import {notePlace} from '../../api/presence';
import type {LinkJob} from '../../core/areaSlots';
import {challengeService} from '../challengeService';
import {askForConsent} from './askForConsent';

/** A progress card asks for the consent at once, whatever was said before. */
export const runJob: LinkJob = async ({challengeId}, caller) => {
  if (!challengeId) return;
  const isStillHere = notePlace();
  const {data} = await challengeService.fetchChallengeDetails(String(challengeId));
  if (isStillHere()) void askForConsent(data, {successAction: () => caller?.refresh?.()});
};
