import { useEffect, useState } from 'react';
import { isGallery } from 'src/components/gallery/isGallery';
import type { AppModuleConfig } from 'src/config/types';

/** How many modules are rendered first. A gallery and the row below it fill a screen. */
const TOP_MODULES = 2;
const REST_AFTER_MS = 400;

/**
 * Returns the modules to render. If the page has a gallery, the rows below the visible part are rendered a moment
 * later, so that the pictures of the gallery load sooner.
 */
export function useTopModulesFirst(
  modules: readonly AppModuleConfig[],
  isRowEmpty: (moduleId: string) => boolean,
): readonly AppModuleConfig[] {
  const [showsAll, setShowsAll] = useState(!modules.some(isGallery));
  useEffect(() => {
    if (showsAll) return;
    const timer = setTimeout(() => setShowsAll(true), REST_AFTER_MS);
    return () => clearTimeout(timer);
  }, [showsAll]);
  if (showsAll) return modules;
  // A row without items takes no space, so the next row is visible instead.
  const firstOutOfSight = modules.filter(({ id }) => !isRowEmpty(id))[TOP_MODULES];
  return firstOutOfSight ? modules.slice(0, modules.indexOf(firstOutOfSight)) : modules;
}
