import type { AlertButton, ShowAlert } from './types';

export type { AlertButton } from './types';

const DIALOG_STYLE =
  'max-width:320px;padding:24px;border:0;border-radius:8px;background:#1b2436;color:#fff;font:16px sans-serif';
const BUTTON_STYLE =
  'padding:8px 12px;border:0;background:none;color:#8ecbff;font:inherit;font-weight:bold;cursor:pointer';

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, text: string, style: string) {
  const created = document.createElement(name);
  created.textContent = text;
  created.style.cssText = style;
  return created;
}

export const showAlert: ShowAlert = (title, message, buttons) => {
  const dialog = element('dialog', '', DIALOG_STYLE);
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);

  const createButton = ({ text, onPress }: AlertButton) => {
    const button = element('button', text, BUTTON_STYLE);
    button.onclick = () => {
      dialog.remove();
      onPress?.();
    };
    return button;
  };
  const buttonRow = element('div', '', 'text-align:right');
  buttonRow.append(...buttons.map(createButton));
  dialog.append(element('strong', title, ''), element('p', message, 'white-space:pre-line'), buttonRow);

  // By default, Escape closes a dialog, but an alert must only close by its buttons. In browsers, Escape also acts as
  // the client's back key, so the event must not reach the screen behind the alert.
  dialog.onkeydown = (event) => {
    if (event.key === 'Escape') {
      event.preventDefault();
      event.stopPropagation();
    }
  };
  document.body.append(dialog);
  dialog.showModal();
};
