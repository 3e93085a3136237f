interface TextWithLink {
  plainText: string;
  /** As it stands in the text. */
  link?: string;
  address?: string;
}

/** A statement may end in a web address, and not every one is written with its scheme. */
export function findLink(text: string): TextWithLink {
  const start = text.search(/http|www\./);
  if (start < 0) return { plainText: text };
  const link = text.slice(start).split(/\s|(?!^)http/)[0] ?? '';
  return { plainText: text.slice(0, start), link, address: link.startsWith('http') ? link : `https://${link}` };
}
