import React from 'react';
import {View, type LayoutChangeEvent} from 'react-native';
import {userService} from '../../api/userService';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {Html} from '../../ui/text/Html';
import {openLink} from '../../ui/web/openLink';

interface TermsPageProps {
  address: string;
  /** The place of the page itself; its loader has none. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A terms page of the back end, drawn with the app's own texts. */
export function TermsPage({address, onLayout}: TermsPageProps) {
  const [html, fetch] = useGetApiEffect(userService.fetchTermsAndConditionsHtml, address);
  return html ? (
    <View onLayout={onLayout}>
      <Html html={html} onLinkPress={url => void openLink(url)} />
    </View>
  ) : (
    <FetchHandlerScreen fetch={fetch} />
  );
}
