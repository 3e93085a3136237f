import type { ShowToast } from './types';

const SHOWN_MS = 3500;
const STYLE =
  'position:fixed;z-index:10000;bottom:80px;left:50%;transform:translateX(-50%);max-width:80%;padding:12px 20px;' +
  'border-radius:24px;background:#e8ecf2;color:#111;font:14px sans-serif;pointer-events:none';

export const showToast: ShowToast = (message) => {
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.style.cssText = STYLE;
  document.body.append(toast);
  // Screen readers only announce changes inside a status element, so the text is added after the element itself.
  toast.textContent = message;
  setTimeout(() => toast.remove(), SHOWN_MS);
};
