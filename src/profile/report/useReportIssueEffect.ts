import {useState} from 'react';
import {Keyboard} from 'react-native';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {handleCallCustomerCareCentre} from '../../core/customerService';
import {KTLRNLogger} from '../../core/logger';
import {maskSensitive} from '../../core/masking';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {deviceInfoService} from '../../api/deviceInfoService';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {readActiveTracker} from '../../tracker/activeTracker';
import {BannerNotification} from '../../ui/overlays/banners';
import {LONGEST_DESCRIPTION, reportText} from './reportText';
import {createSupportIssue, LIMIT_REACHED} from './supportIssueApi';

async function sendReport(description: string) {
  const device = await deviceInfoService.getDeviceInfoAsText();
  const tracker = await readActiveTracker();
  const logFile = await KTLRNLogger.zipLogs();
  await createSupportIssue({description: reportText({description, device, tracker}), logFile});
  return {data: undefined};
}

function logFailure(failure: unknown): void {
  const text = `Received error while creating a support issue. ${maskSensitive(failure)}`;
  KTLRNLogger.error('Brisko', text);
  logAnalyticsEvent({name: AnalyticsEvents.TrackerError, params: {description: `Brisko: ${text}`}});
}

type Complaint = 'DiagnosticReport-InputError-Max150Char' | 'DiagnosticReport-InputError-InsertDescription';

/** What the user writes, and the way of the report. Maintenance and an ended login lead to their pages. */
export function useReportIssueEffect() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [description, setDescription] = useState('');
  const [complaint, setComplaint] = useState<Complaint>();

  const goOn = useGoOnEffect();
  const [send] = usePostApiEffect(sendReport, {
    showsLoader: true,
    didReceiveErrorHandler: logFailure,
    didReceiveDataHandler: () => goOn(() => navigation.navigate(Navigation.ReportIssueSuccess)),
    overrideGenericInternalErrorHandler: ({message}) =>
      BannerNotification.genericError(
        message === LIMIT_REACHED ? t('DiagnosticReport-InputError-Max5Reports') : undefined,
      ),
  });

  return {
    description,
    descriptionErrors: complaint && [t(complaint)],
    descriptionChanged(text: string) {
      const isTooLong = text.length > LONGEST_DESCRIPTION;
      setComplaint(isTooLong ? 'DiagnosticReport-InputError-Max150Char' : undefined);
      // A long text that is pasted keeps its beginning; a full field stays as it is.
      if (!isTooLong || description.length < LONGEST_DESCRIPTION)
        setDescription(text.slice(0, LONGEST_DESCRIPTION));
    },
    submitBtnHandler() {
      Keyboard.dismiss();
      if (description) void send(description);
      else setComplaint('DiagnosticReport-InputError-InsertDescription');
    },
    handleCallNow: () => void handleCallCustomerCareCentre(),
  };
}
