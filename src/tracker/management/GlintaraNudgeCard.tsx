/*
 * Shows a nudge card whose title, message and link are set by remote configuration. The JSON text
 * comes from the app state, or from `ExternalConfigs` when the state has none, and is parsed again
 * on each render. Text that isn't a JSON object leaves the card out.
 */
import React from 'react';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoIcon} from '../../ui/icons/marks';
import {openLink} from '../../ui/web/openLink';

/**
 * All optional, because the parsing checks only that there is an object, not what is in it.
 */
interface NudgeContent {
  title?: string;
  message?: string;
  url?: string;
}

/** The remote configuration holds the card as JSON text. */
function parseContent(text: string): NudgeContent | undefined {
  try {
    const content: unknown = JSON.parse(text);
    // `typeof null` is 'object' as well, so the `??` is what turns a JSON null into undefined.
    // '[1]' and '5' are refused, while '{}' passes and gives a card without texts.
    return typeof content === 'object' && !Array.isArray(content) ? (content ?? undefined) : undefined;
  } catch {
    return undefined;
  }
}

/** Invites to a partner's programme. */
export function GlintaraNudgeCard({screenName}: {screenName: string}) {
  const {TAVR_APP_GLINTARA_NUDGE_CONTENT: text = ExternalConfigs.TAVR_APP_GLINTARA_NUDGE_CONTENT} =
    useAppState('externalConfigs');
  const content = parseContent(text);
  if (!content) return null;
  const {title, message, url} = content;
  const appAnalyticsId = `${screenName}-GlintaraNudgeCard`;
  return (
    <NudgeCard
      behaviour={{status: InfoType.Default}}
      icon={<InfoIcon />}
      testID="glintara-nudge-card"
      title={title}
      description={message}
      appAnalyticsId={appAnalyticsId}
      link={{
        // In English in every language, as the card's own texts are.
        text: url ? 'Find out more' : '',
        appAnalyticsId: `${appAnalyticsId}-NavigateLink`,
        onPress: () => void openLink(url ?? ''),
      }}
    />
  );
}
