/** Encodes a text as UTF-8 and then as Base64. */
export const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));
