// The pages after a finished task: no way back into it, one way on.
import React, {useState, type ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {SERIES_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {NormalPrimaryButton} from '../ui/buttons/buttons';
import {useCloseOnBackPressEffect} from '../ui/page/backButtonEffects';
import {BackgroundType, ScreenContainer} from '../ui/page/ScreenContainer';
import {defaultSpacing, SpacingType} from '../ui/theme/theme';
import {PlayGOCModal} from './gameOfChance/PlayGOCModal';
import {useBackToProgress} from './useBackToProgress';

/** To the bonus play, if the task has earned one, and back to "My Progress". */
export function useWayOn(gocAward: string | undefined) {
  const backToProgress = useBackToProgress();
  // Goes from false to true only: closing the play leaves the page, so nothing has to set it back.
  const [isPlaying, setIsPlaying] = useState(false);
  return {
    gocAward,
    isPlaying,
    // With an award the button opens the play on the same page; without one, or with an empty id,
    // it leaves directly.
    goOn: () => (gocAward ? setIsPlaying(true) : backToProgress()),
    backToProgress,
  };
}
type WayOn = ReturnType<typeof useWayOn>;

/**
 * The page and its WayOnButton must share the result of one useWayOn call. With two calls the
 * button would set an isPlaying that the page never sees, and the play would not open.
 */
interface ClosingPageProps {
  wayOn: WayOn;
  screenName: string;
  /** Another sheet than that of the play. */
  sheet?: ReactNode;
  children: ReactNode;
}

export function ClosingPage({wayOn, screenName, sheet, children}: ClosingPageProps) {
  const {gocAward, isPlaying, backToProgress} = wayOn;
  // A play that is open has its own ways out.
  useCloseOnBackPressEffect(!isPlaying, backToProgress);
  // The play is mounted as soon as there is an award and merely hidden until isPlaying is true.
  // Its closeModal is backToProgress, so ending the play also ends this page.
  return (
    <ScreenContainer backgroundType={BackgroundType.light}>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      {sheet}
      {gocAward ? (
        <PlayGOCModal
          show={isPlaying}
          closeModal={backToProgress}
          screenName={screenName}
          awardId={gocAward}
        />
      ) : null}
    </ScreenContainer>
  );
}

export function WayOnButton({wayOn, appAnalyticsId}: {wayOn: WayOn; appAnalyticsId: string}) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <NormalPrimaryButton
      text={t(wayOn.gocAward ? 'Global-CTA-Next' : 'Global-CTA-BackToMyProgress')}
      onPress={wayOn.goOn}
      layout={styles.button}
      appAnalyticsId={appAnalyticsId}
    />
  );
}

/**
 * flexGrow lets short content fill the height and sit in the middle, while longer content can
 * still grow and scroll.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Medium),
    padding: defaultSpacing(SpacingType.Large),
  },
  button: {alignSelf: 'stretch', marginTop: defaultSpacing(SpacingType.Medium)},
});
