import React from 'react';
import type {AccessibilityRole} from 'react-native';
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
  behaviour: CardBehaviour;
  accessibilityRole?: AccessibilityRole;
}

/** Picks the card that the behaviour asks for. */
export function CardWrapper({behaviour, ...props}: CardWrapperProps) {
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
  return (
    <InfoCard
      {...common}
      static
      borderColor={status && statusBorders[status]}
      borderRadius={borderRadius}
      accessibilityRole={accessibilityRole}
    />
  );
}
