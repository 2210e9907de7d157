/*
 * Leads the user through the consent to a challenge as one promise. The sheet can be left for the
 * terms or for the health declaration, and coming back from either without having agreed shows it
 * again. Each way out is first only remembered; the sheet is then hidden, and what follows starts
 * when it has unmounted. The variables inside the promise are shared by all showings of the sheet,
 * and the promise resolves once, with how it ended.
 */
import React, {useEffect, useEffectEvent, useState} from 'react';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {notePlace} from '../../api/presence';
import {translate} from '../../i18n/i18n';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {useCloseOnBackPressEffect} from '../../ui/page/backButtonEffects';
import {isGaqNotRequired, SchemaVersion, type ChallengeInfo} from '../challenge';
import {getMasterTermsAndConditionsUrl} from '../challengeTerms';
import {ChallengeConsentModalView} from '../consent/ChallengeConsentModalView';
import {hasConsented} from '../consent/givenConsents';
import {useChallengeAddUserConsentEffect} from '../consent/useChallengeAddUserConsentEffect';
import {progressPageOf} from '../detail/viewChallengeProgress';

/** "gone": something else took the sheet's place. */
type End = 'agreed' | 'closed' | 'never again' | 'gone';
/**
 * The two extra ways don't end the asking: they open a page, from which the user may return to the
 * sheet.
 */
type Way = End | 'terms' | 'declaration';

interface ConsentOptions {
  trigger?: string;
  /** In place of the challenge's progress. */
  successAction?: () => void;
}

/** Shows the sheet, and the pages that it leads to; resolves when the user is through with all of them. */
export const askForConsent = (
  challenge: ChallengeInfo,
  {trigger, successAction}: ConsentOptions = {},
): Promise<End> =>
  new Promise(resolve => {
    // Remembers where the user is at the start; each later showing is measured against this place.
    const isStillHere = notePlace();
    let isUp = false;
    const show = () => {
      // The page that led back here may have closed for a link, or because the login has ended.
      if (!isStillHere()) return resolve('gone');
      isUp = true;
      BottomModalBox.setupModal({
        showModal: true,
        appAnalyticsId: 'UserConsentPopup',
        onCancel: () => leave('closed'),
        children: <ConsentSheet challenge={challenge} trigger={trigger} leave={leave} onGone={goOn} />,
      });
    };

    // Stays "gone" unless leave sets it, so a sheet that unmounts without leave having been called
    // counts as pushed aside.
    let way: Way = 'gone';
    const leave = (next: Way) => {
      // By now the app's one sheet may show something else.
      if (!isUp) return;
      way = next;
      BottomModalBox.hideModal();
    };
    // Runs when the sheet has unmounted. Resetting the way matters for the next showing: after a
    // visit to the terms, a sheet that gets replaced would otherwise open the terms again instead
    // of ending as "gone".
    const goOn = () => {
      isUp = false;
      const taken = way;
      way = 'gone';
      if (taken === 'terms') void openTerms(challenge, {isStillHere, showAgain: show});
      else if (taken === 'declaration') openDeclaration();
      else {
        if (taken === 'agreed') succeed();
        resolve(taken);
      }
    };
    const succeed = () => {
      if (successAction) successAction();
      else {
        // The challenge was read before the user agreed, so the copy handed on has the consent
        // filled in.
        const {route, params} = progressPageOf({...challenge, userConsent: true});
        NavigationService.navigate(route, params);
      }
      const isPassport = challenge.schemaVersion === SchemaVersion.VERSION1;
      BannerNotification.success(
        translate(
          isPassport ? 'Global-Notification-CollectStamps' : 'Global-Notification-JoinedTheChallenge',
        ),
      );
    };
    // Two ways lead back from this page: success ends the asking, while the back button ends it
    // only if the consent has been noted by then.
    const openDeclaration = () =>
      NavigationService.navigate(Navigation.ChallengeHealthDeclaration, {
        challengeData: challenge,
        onSuccess() {
          // The declaration page goes first, so that it doesn't lie beneath the page that succeed
          // opens.
          NavigationService.pop();
          succeed();
          resolve('agreed');
        },
        // Whoever comes back without having agreed finds the sheet again.
        backButtonAction: () => (hasConsented(challenge.id) ? resolve('agreed') : show()),
      });
    show();
  });

async function openTerms(
  {termsAndConditionsUrl = ''}: ChallengeInfo,
  {isStillHere, showAgain}: {isStillHere: () => boolean; showAgain: () => void},
) {
  const address = await whileLoading(() => getMasterTermsAndConditionsUrl(termsAndConditionsUrl));
  // Also covers a user who has left while the address was loading: showAgain finds that out and
  // resolves with "gone", so the promise doesn't hang.
  if (!address || !isStillHere()) return showAgain();
  NavigationService.navigate(Navigation.ChallengeTerms, {
    termsAndConditionsUrl: address,
    backButtonAction: showAgain,
  });
}

interface ConsentSheetProps {
  challenge: ChallengeInfo;
  trigger?: string;
  leave: (way: Way) => void;
  /** The sheet has closed, or shows something else. */
  onGone: () => void;
}

function ConsentSheet({challenge, trigger, leave, onGone}: ConsentSheetProps) {
  const [isAccepted, setIsAccepted] = useState(false);
  // Decides both the button's text and its effect. Without a declaration the consent is sent from
  // the open sheet, which closes after success; a failure leaves it up for another try. Otherwise
  // the sheet closes first and the declaration page takes over.
  const gaqNotRequired = isGaqNotRequired(challenge);
  const {addUserConsent, isLoading} = useChallengeAddUserConsentEffect(NavigationService.navigate, () =>
    leave('agreed'),
  );
  useCloseOnBackPressEffect(true, () => leave('closed'));
  const tell = useEffectEvent(onGone);
  // The empty list ties the cleanup to the unmounting of the sheet. With onGone as a dependency, a
  // new function would already report the sheet as gone while it is still up.
  useEffect(() => () => tell(), []);
  return (
    <ChallengeConsentModalView
      challengeName={challenge.name ?? ''}
      isLoading={isLoading}
      isTermsAndConditionsAccepted={isAccepted}
      setIsTermsAndConditionsAccepted={setIsAccepted}
      gaqNotRequired={gaqNotRequired}
      trigger={trigger}
      gotoTNC={() => leave('terms')}
      gotoDetail={() => (gaqNotRequired ? void addUserConsent(challenge.id) : leave('declaration'))}
      doNotShowAgain={() => leave('never again')}
    />
  );
}
