import {useState} from 'react';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userApi, type LinkedPartner} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';

/** The linked accounts, and the way to give one up. */
export function usePartnerAccounts() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const [accounts, fetch] = useGetApiEffect(userApi.getPartnerUserLinked);
  // Of the answer that is shown: a newer one brings new records.
  const [unlinked, setUnlinked] = useState<LinkedPartner[]>([]);

  const sayTryAgain = () => BannerNotification.genericError(t('PartnerAccts-Try-Again'));
  const unlink = async (account: LinkedPartner) => {
    const {partnerUserId, partnerId, keyName} = account;
    const {data} = await userApi.unlinkPartner({partnerUserId, partnerId, keyName});
    return {data: {account, isDone: data.status}};
  };
  const [send] = usePostApiEffect(unlink, {
    showsLoader: true,
    didReceiveNetworkErrorHandler: sayTryAgain,
    overrideGenericInternalErrorHandler: sayTryAgain,
    didReceiveDataHandler({account, isDone}) {
      if (!isDone) return sayTryAgain();
      BannerNotification.success(t('PartnerAccts-DeLink-Success'));
      // At once: the new list may not arrive.
      setUnlinked(before => [...before, account]);
      fetch.refresh();
    },
  });

  const askToUnlink = (account: LinkedPartner) =>
    Alert.alert(
      t('PartnerAccts-Alert-DelinkPartner-Title'),
      t('PartnerAccts-Alert-DelinkPartner-Desc'),
      [
        {text: t('Global-CTA-No'), style: 'cancel'},
        {
          text: t('PartnerAccts-Alert-CTA-YesDelink'),
          style: 'destructive',
          onPress: () => void send(account),
        },
      ],
      {cancelable: false},
    );

  const linked = accounts?.filter(account => !unlinked.includes(account)) ?? [];
  return {accounts: linked, fetch, askToUnlink};
}
