// What the user has agreed to since the app started: lists that began earlier still ask for it.
import {onLoginEnd} from '../../api/personalData';

const agreedTo = new Set<string>();
onLoginEnd(() => agreedTo.clear());

export const noteConsent = (challengeId: string): void => void agreedTo.add(challengeId);
export const hasConsented = (challengeId: string): boolean => agreedTo.has(challengeId);
