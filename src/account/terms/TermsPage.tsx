import React, {useEffect} from 'react';
import {userService} from '../../api/userService';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {FetchHandlerScreen} from '../../ui/FetchHandlerScreen';
import {Html} from '../../ui/html/Html';
import {openLink} from '../../ui/web/openLink';

interface TermsPageProps {
  address: string;
  onShown?: () => void;
}

/** A terms page of the back end, drawn with the app's own texts. */
export function TermsPage({address, onShown}: TermsPageProps) {
  const [html, fetch] = useGetApiEffect(userService.fetchTermsAndConditionsHtml, address);
  const isShown = !!html;
  useEffect(() => {
    if (isShown) onShown?.();
  }, [isShown]); // eslint-disable-line react-hooks/exhaustive-deps -- told once per page
  return html ? (
    <Html html={html} onLinkPress={url => void openLink(url)} />
  ) : (
    <FetchHandlerScreen fetch={fetch} />
  );
}
