import type { ReactElement } from 'react';

export interface ModalSettings {
  /** The component stands alone in the middle, not in a white panel that scrolls. */
  disableScrolling?: boolean;
  /** What shows when the panel is pulled beyond its content. */
  topRubberBandColor?: string;
  bottomRubberBandColor?: string;
  closeButtonTheme?: 'default' | 'gray' | 'dark' | 'light';
}

/**
 * What a component says about itself for when it is shown in the modal window, as properties of the
 * component: `PrizeModal.modal_type = 'prize_modal'`. `connect` copies them to its container.
 */
interface ModalComponent {
  /** Without a type the window draws the button that closes it. */
  modal_type?: string;
  getModalSettings?(): ModalSettings;
}

export const modalTypeOf = (view: ReactElement) =>
  (view.props as ModalComponent).modal_type ?? componentOf(view).modal_type ?? 'default';

export const modalSettingsOf = (view: ReactElement) => componentOf(view).getModalSettings?.() ?? {};

const componentOf = ({ type }: ReactElement) =>
  (typeof type === 'string' ? {} : type) as ModalComponent;
