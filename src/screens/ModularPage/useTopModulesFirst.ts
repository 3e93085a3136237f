import { useEffect, useState } from 'react';
import { isGallery } from 'src/components/gallery/isGallery';
import type { AppModuleConfig } from 'src/config/types';

/** A gallery and the row below it fill a screen. */
const TOP_MODULES = 2;
const REST_AFTER_MS = 400;

/** The modules to show. Under a gallery the rows out of sight come a moment later, so that its pictures are there sooner. */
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
  // The next row moves up into the place of one without items.
  const firstOutOfSight = modules.filter(({ id }) => !isRowEmpty(id))[TOP_MODULES];
  return firstOutOfSight ? modules.slice(0, modules.indexOf(firstOutOfSight)) : modules;
}
