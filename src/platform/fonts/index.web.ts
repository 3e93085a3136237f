import { Asset } from 'expo-asset';

/** The browser itself tells when a font is there. Expo's loader finds out by measuring texts, while the first page draws. */
export async function loadFonts(files: Record<string, number>): Promise<void> {
  const loading = Object.entries(files).map(([family, file]) => {
    const font = new FontFace(family, `url(${Asset.fromModule(file).uri})`);
    document.fonts.add(font);
    return font.load();
  });
  await Promise.all(loading);
}
