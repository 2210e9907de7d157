import React, {type ReactNode} from 'react';
import {StyleSheet, type AccessibilityRole} from 'react-native';
import {Announced} from '../states/Announced';
import {useCameLater} from '../states/Opening';
import {ColorName, Radius} from '../theme/theme';
import {Card, InfoCard, SelectionCard, type SelectableBehaviour, type SelectionCardProps} from './Card';

/** A card's status, shown by its border. */
export enum InfoType {
  Default = 'Default',
  Success = 'Success',
  Warning = 'Warning',
  Error = 'Error',
  Highlight = 'Highlight',
}

const statusBorders: Record<InfoType, string> = {
  [InfoType.Default]: 'transparent',
  [InfoType.Success]: ColorName.DelightGreen,
  [InfoType.Warning]: ColorName.BrightSun,
  [InfoType.Error]: ColorName.HotCinnamon,
  [InfoType.Highlight]: ColorName.CuriousBlue,
};

export enum CardBehaviourKind {
  Clickable = 0,
  Selectable = 1,
  Inanimate = 2,
}

interface ClickableBehaviour {
  onPress: (() => void) | undefined;
}
interface InanimateBehaviour {
  status?: InfoType;
}
/** Which keys the record has decides how the card reacts. */
export type CardBehaviour = ClickableBehaviour | SelectableBehaviour | InanimateBehaviour;

function behaviourKind(behaviour: CardBehaviour): CardBehaviourKind {
  if ('onPress' in behaviour) return CardBehaviourKind.Clickable;
  return 'onStateChange' in behaviour ? CardBehaviourKind.Selectable : CardBehaviourKind.Inanimate;
}

export interface CardWrapperProps extends Omit<SelectionCardProps, 'behaviour'> {
  /** Without it, nothing can be pressed. */
  behaviour?: CardBehaviour;
  accessibilityRole?: AccessibilityRole;
  /** What the card says, in short: for whoever hears that it has come up. */
  message?: string;
}

/** Picks the card that the behaviour asks for. */
export function CardWrapper({behaviour = {}, message, ...props}: CardWrapperProps) {
  if (behaviourKind(behaviour) === CardBehaviourKind.Selectable) {
    return <SelectionCard {...props} behaviour={behaviour as SelectableBehaviour} />;
  }
  const {borderColor, borderRadius, accessibilityRole, disabled: _notPassedOn, ...common} = props;
  if ('onPress' in behaviour) {
    const {onPress} = behaviour;
    return borderColor ? (
      <InfoCard
        {...common}
        onPress={onPress}
        borderColor={borderColor}
        borderRadius={Radius.Small}
        accessibilityRole={accessibilityRole}
      />
    ) : (
      <Card {...common} onPress={onPress} borderRadius={borderRadius} />
    );
  }
  const {status} = behaviour as InanimateBehaviour;
  const card = (
    <InfoCard
      {...common}
      static
      borderColor={status && statusBorders[status]}
      borderRadius={borderRadius}
      accessibilityRole={accessibilityRole}
    />
  );
  return status === InfoType.Error || status === InfoType.Warning ? (
    <Refusal message={message}>{card}</Refusal>
  ) : (
    card
  );
}

/** Comes up because of what somebody has done, mostly far from the button that has the focus. */
const Refusal = (props: {message?: string; children: ReactNode}) => (
  <Announced {...props} isNews={useCameLater()} style={styles.wide} />
);

const styles = StyleSheet.create({wide: {alignSelf: 'stretch'}});
