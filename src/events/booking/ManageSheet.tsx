/*
 * Lets the user change which children come along on an existing booking. The form starts from the
 * children registered now, collects changes in its own state through ChildrenStep, and sends the
 * complete new list on saving. After the request the sheet closes and the detail is loaded again,
 * since the form itself doesn't work out what the server made of it.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {FullScreenHolder} from '../../ui/overlays/FullScreenHolder';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {eventsApi, type EventSessionDetailInfo} from '../eventsService';
import {ChildrenStep} from './ChildrenStep';

interface ManageSheetProps {
  eventId: string;
  session: EventSessionDetailInfo;
  show: boolean;
  close: () => void;
  /** After every try, also one that failed: only a fresh detail tells who is on the booking now. */
  reload: () => void;
  /**
   * Called when the save brings an answer with content, unlike reload, which doesn't look at the
   * answer.
   */
  noteChange: () => void;
}

/** Who comes along on a booking that stands. */
export const ManageSheet = ({show, close, ...form}: ManageSheetProps) => (
  <BottomModal show={show} showCancelButton onCancel={close} appAnalyticsId="EventSessionDetailScreenPopup">
    <ManageForm {...form} close={close} />
  </BottomModal>
);

/**
 * Kept apart from the sheet so that the choice belongs to the form and goes when the form is
 * unmounted.
 */
function ManageForm({eventId, session, close, reload, noteChange}: Omit<ManageSheetProps, 'show'>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {eventSessionDetail: detail, dependentRegistrations = [], userDependents} = session;
  // A missing list of clashes counts as nobody being busy.
  const {programme, isSessionFull, dependentsWithConflictExcludingRegistered: busy = []} = detail;
  const registered = dependentRegistrations.map(({dependentId}) => dependentId);
  // The registered ids are read on the first render alone; a session that arrives later doesn't
  // overwrite what the user has ticked. The declaration starts unticked, which keeps Save disabled
  // until it is given anew.
  const [choice, setChoice] = useState({children: registered, isVerified: false});

  const [save, {isLoading}] = usePostApiEffect(eventsApi.manageBookOnBehalfSessionBooking, {
    didReceiveDataHandler(answer) {
      BannerNotification.success(t('EventDetails-Banner-BookingUpdated'));
      if (answer) noteChange();
    },
    didReceiveBusinessErrorHandler: ({message}) => BannerNotification.genericError(message),
  });

  const saveAndClose = () =>
    FullScreenHolder.whileRunning(async () => {
      // The whole list goes out, not the difference: with kit registered and jay added, both ids
      // are sent.
      await save({eventId, sessionId: detail.id, dependentIds: choice.children});
      // Both steps wait for the save to finish. Loading the detail earlier could bring back the
      // children from before the change.
      close();
      reload();
    });

  // In a full session the ceiling is the number already registered, so children can be swapped but
  // not added: with two registered, one has to be unticked before another can be ticked. A missing
  // maxDependents counts as 0. Save also needs at least one child, so the list can't be emptied
  // here.
  return (
    <View style={styles.form}>
      <ChildrenStep
        userDependents={userDependents}
        limits={{
          most: isSessionFull ? registered.length : (programme.maxDependents ?? 0),
          ageLimit: programme.ageLimit ?? 0,
          busy,
        }}
        isSessionFull={isSessionFull}
        chosen={choice.children}
        isVerified={choice.isVerified}
        onChange={change => setChoice(before => ({...before, ...change}))}
        screenName="EventSession-ManageBottonModal"
      />
      <NormalPrimaryButton
        text={t('Global-CTA-Save')}
        disabled={isLoading || !choice.isVerified || !choice.children.length}
        onPress={() => void saveAndClose()}
        appAnalyticsId="EventSessionDetailScreen-Sessions-Save"
        layout={styles.save}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: {paddingHorizontal: defaultSpacing(SpacingType.Medium)},
  save: {marginBottom: defaultSpacing(SpacingType.Large)},
});
