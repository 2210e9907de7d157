import type {ComponentType} from 'react';

export interface ModalEntryProps {
  /** Hands over to the next entry: when there is nothing to show, or no more. A second call does nothing. */
  nextModal: () => void;
}

export interface ModalEntry {
  order: number;
  component: ComponentType<ModalEntryProps>;
  /** While this switch is off, the entry is passed over. */
  enableRenderToggle?: string;
}
