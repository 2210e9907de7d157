// The bonus play that some tasks earn. What it wins is decided by the back end, once.
import React, {useState} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {refreshDashboard} from '../../core/refreshFlags';
import {joinWithDelimiter} from '../../core/text';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {GAME_OF_CHANCE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {SheetMessage} from '../../ui/overlays/SheetMessage';
import {useCloseOnBackPressEffect} from '../../ui/page/backButtonEffects';
import {gameOfChanceApi} from './gameOfChanceApi';
import {GachaponReveal} from './GachaponReveal';

/**
 * The parent decides when the sheet shows; the sheet asks to be closed through closeModal and
 * keeps only the state of the play.
 */
interface PlayGOCModalProps {
  show: boolean;
  /** The play has been used or given up, or can wait. */
  closeModal: () => void;
  /** The caller's. */
  screenName: string;
  /**
   * Also the key of the sheet: another id mounts a new one, and the result of the last award can't
   * show under the next.
   */
  awardId: string;
}

/** Each award starts afresh. */
export const PlayGOCModal = (props: PlayGOCModalProps) => <PlaySheet key={props.awardId} {...props} />;

/**
 * Only a won play has coins, so the reveal can't be rendered before there is an answer. "Won"
 * covers a play that earned nothing, with 0 coins.
 */
type Play = {status: 'ready'} | {status: 'failed'} | {status: 'won'; zestCoins: number};
/**
 * Typed as the whole union, so that useState accepts the other two states as well.
 */
const READY: Play = {status: 'ready'};

function PlaySheet({show, closeModal, screenName, awardId}: PlayGOCModalProps) {
  const {t} = useTranslation(GAME_OF_CHANCE_MANAGEMENT);
  const appState = useAppStateSetters();
  const [state, setState] = useState(READY);
  const [play, {isLoading: isPlaying}] = usePostApiEffect(gameOfChanceApi.playGOC, {
    showsLoader: true,
    // An answer without a reward counts as 0 coins. The refresh is asked for at once, not at the
    // end of the reveal, so it doesn't depend on how long the animation takes.
    didReceiveDataHandler({reward}) {
      setState({status: 'won', zestCoins: reward?.value ?? 0});
      refreshDashboard(appState);
    },
    didReceiveErrorHandler: () => setState({status: 'failed'}),
  });
  // The sheet closes only when the back end has taken the discard. After a business error it stays
  // as it was, and the user can play or try to leave again.
  const [discard] = usePostApiEffect(gameOfChanceApi.discardGOC, {
    showsLoader: true,
    didReceiveDataHandler: closeModal,
    didReceiveBusinessErrorHandler: ({message}) => BannerNotification.genericError(message),
  });

  // Nothing is sent until the user chooses to exit. Resume needs no handler, since the sheet is
  // still open behind the alert.
  const confirmDiscard = () =>
    Alert.alert(
      t('GameOfChance-Discard-Alert-Title'),
      t('GameOfChance-Discard-Alert-SubTitle'),
      [
        {text: t('Global-CTA-Exit'), style: 'destructive', onPress: () => void discard(awardId)},
        {text: t('GameOfChance-CTA-Resume'), style: 'cancel'},
      ],
      {cancelable: false},
    );
  // Back does what the visible buttons allow. A ready play asks first, a failed one closes without
  // discarding the award, and while a play is running or its reveal is on, back does nothing here.
  useCloseOnBackPressEffect(show, () => {
    if (state.status === 'ready' && !isPlaying) confirmDiscard();
    if (state.status === 'failed') closeModal();
  });

  // Serves the first play and "Try again" alike, with the same award id.
  const playNow = () => void play(awardId);
  const id = joinWithDelimiter([screenName, 'PlayGOCModal']);
  // The state goes back to ready only when the sheet has finished hiding; done earlier, the
  // invitation to play would flash up while it slides away.
  return (
    <BottomModal
      show={show}
      showCancelButton={state.status === 'ready' && !isPlaying}
      onCancel={confirmDiscard}
      onHideComplete={() => setState(READY)}
      appAnalyticsId={id}
    >
      {state.status === 'ready' ? (
        <SheetMessage
          picture={AppAssets.images.series.gachapon}
          title={t('GameOfChance-PlayModal-Title')}
          text={t('GameOfChance-PlayModal-SubTitle')}
          buttons={[{text: t('GameOfChance-CTA-Play-now'), onPress: playNow}]}
          screenName={id}
        />
      ) : null}
      {state.status === 'failed' ? (
        <SheetMessage
          picture={AppAssets.images.icons.techError}
          title={t('Global-Label-SthWentWrong')}
          text={`${t('Global-Error-Occured')} ${t('Global-CTA-PleaseTryAgain')}`}
          buttons={[
            {text: t('Global-CTA-TryAgain'), onPress: playNow},
            {text: t('Global-CTA-BackToMyProgress'), onPress: closeModal},
          ]}
          screenName="PlayGOCErrorView"
        />
      ) : null}
      {state.status === 'won' ? (
        <GachaponReveal zestCoins={state.zestCoins} closeModal={closeModal} screenName={id} />
      ) : null}
    </BottomModal>
  );
}
