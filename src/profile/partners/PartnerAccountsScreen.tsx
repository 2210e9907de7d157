import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {BIG_DATE, dayjs} from '../../core/dates';
import type {LinkedPartner} from '../../api/userApi';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkRedButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Header1, ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {usePartnerAccounts} from './usePartnerAccounts';

const SCREEN_NAME = 'PartnerAccountsScreen';

export function PartnerAccountsScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {accounts, fetch, askToUnlink} = usePartnerAccounts();
  return (
    <Page
      title={t('PartnerAccts-AppHeader')}
      screenName={SCREEN_NAME}
      request={fetch}
      empty={{
        show: accounts.length === 0,
        icon: <Image source={AppAssets.images.icons.emptyMessages} />,
        title: t('PartnerAccts-Empty-Title'),
        description: t('PartnerAccts-Empty-Desc'),
        screenName: `${SCREEN_NAME}-EmptyView`,
      }}
    >
      <Header1 weight={FontWeight.ExtraBold} text={t('PartnerAccts-Title')} />
      <NudgeCard
        behaviour={{status: InfoType.Default}}
        backgroundColor={ColorName.White}
        icon={<WarningIcon />}
        title={t('PartnerAccts-NudgeCard-Title')}
        description={t('PartnerAccts-NudgeCard-Desc')}
        appAnalyticsId={`${SCREEN_NAME}-NudgeCard`}
      />
      {accounts.map((account, index) => (
        <PartnerAccountItem
          key={`${account.partnerId}${index}`}
          account={account}
          onUnlink={() => askToUnlink(account)}
        />
      ))}
    </Page>
  );
}

function PartnerAccountItem({account, onUnlink}: {account: LinkedPartner; onUnlink: () => void}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const linked = dayjs(account.linkedDate ?? NaN);
  return (
    <View style={styles.item}>
      <View style={styles.texts}>
        <ParaMed weight={FontWeight.SemiBold} text={account.partnerName} />
        {linked.isValid() ? (
          <ParaSmallest
            weight={FontWeight.Regular}
            text={t('PartnerAccts-ListItem-Desc', {linkedDate: linked.format(BIG_DATE)})}
          />
        ) : null}
      </View>
      <LinkRedButton
        text={t('PartnerAccts-CTA-DelinkPartner')}
        layout={styles.unlink}
        appAnalyticsId="Users-PartnerAccount-DeLinkPartner"
        onPress={onUnlink}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  item: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  texts: {flex: 1},
  unlink: {maxWidth: '50%'},
});
