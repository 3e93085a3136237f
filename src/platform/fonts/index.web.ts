import { Asset } from 'expo-asset';

/**
 * Uses the browser's own font loading. Expo's loader measures texts to find out whether a font has loaded, which slows
 * down the first page.
 */
export async function loadFonts(files: Record<string, number>): Promise<void> {
  const loading = Object.entries(files).map(([family, file]) => {
    const font = new FontFace(family, `url(${Asset.fromModule(file).uri})`);
    document.fonts.add(font);
    return font.load();
  });
  await Promise.all(loading);
}
