import { escapeMarkup } from '../pictures/text';

const style = `
  :root { color-scheme: dark; font-family: "Open Sans", system-ui, sans-serif; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; color: #eee;
    background: radial-gradient(120% 80% at 50% 0, #22375c, #060e1d 70%); }
  main { width: min(26rem, calc(100% - 3rem)); padding: 2.5rem 0; }
  h1 { font-size: 1.6rem; margin: 0 0 .4rem; } p { color: #b9c2d0; line-height: 1.5; margin: 0 0 1.4rem; }
  a, button { display: block; box-sizing: border-box; width: 100%; margin: 0 0 .6rem; padding: .85rem 1rem; border: 0;
    border-radius: .5rem; font: inherit; text-align: left; text-decoration: none; color: #eee; background: #192234; cursor: pointer; }
  a:hover, a:focus-visible, button:hover { background: #26344f; } a small { display: block; color: #b9c2d0; }
  .main { background: #fd6100; color: #fff; text-align: center; font-weight: 700; } .main:hover { background: #ff7a26; }
  .quiet { background: none; text-align: center; } label { display: block; margin: 0 0 1rem; }
  input { box-sizing: border-box; width: 100%; margin-top: .3rem; padding: .8rem; border: 1px solid #3a4a66;
    border-radius: .5rem; font: inherit; color: #eee; background: #0d1729; }`;

/** Creates a web page. `content` is HTML, so the caller has to escape the texts in it. */
export const page = (title: string, content: string) =>
  `<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${escapeMarkup(title)}</title><style>${style}</style></head><body><main><h1>${escapeMarkup(title)}</h1>${content}</main></body></html>`;

export const link = (address: string, text: string, note = '', look = '') =>
  `<a class="${look}" href="${escapeMarkup(address)}">${escapeMarkup(text)}${note && `<small>${escapeMarkup(note)}</small>`}</a>`;

export const withQuery = (path: string, query: Record<string, string>) => `${path}?${new URLSearchParams(query)}`;
