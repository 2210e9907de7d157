import React from 'react';
import {CustomerService, handleCallCustomerCareCentre} from '../../core/customerService';
import {joinWithDelimiter} from '../../core/text';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';

interface CustomerCareCardProps {
  /** Keys; the text has room for the hotline. */
  title: string;
  text: string;
  appAnalyticsId: string;
}

export const seekSupport = {
  title: 'Global-Error-SeekSupport-Title',
  text: 'Global-Error-InformCustomerCare-Desc',
};
export const contactCustomerCare = {
  title: 'Global-Label-SthWentWrong',
  text: 'Global-Error-ContactCustomerCare-Desc',
};

export function CustomerCareCard({title, text, appAnalyticsId}: CustomerCareCardProps) {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  return (
    <NudgeCard
      icon={<WarningIcon />}
      title={t(title)}
      description={t(text, {hotline: CustomerService.HOTLINE})}
      link={{
        text: t('Global-CTA-CallNow'),
        onPress: () => void handleCallCustomerCareCentre(),
        appAnalyticsId: joinWithDelimiter([appAnalyticsId, 'CallNowLink']),
      }}
      appAnalyticsId={appAnalyticsId}
    />
  );
}
