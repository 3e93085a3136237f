interface TextWithLink {
  plainText: string;
  /** The link as it is written in the text. */
  link?: string;
  url?: string;
}

/**
 * Splits a statement into its text and the web address at its end, if there is one. Some addresses are written without
 * "https://", which is then added.
 */
export function findLink(text: string): TextWithLink {
  const start = text.search(/http|www\./);
  if (start < 0) return { plainText: text };
  const link = text.slice(start).split(/\s|(?!^)http/)[0] ?? '';
  return { plainText: text.slice(0, start), link, url: link.startsWith('http') ? link : `https://${link}` };
}
