interface SheetSpace {
  screenHeight: number;
  bottomInset: number;
  rowHeight: number;
  rowCount: number;
  /** -1 if no row is selected. */
  selectedIndex: number;
  /** Used instead of the bottom inset on screens without one. */
  listPadding: number;
}

/** Returns how far the sheet opens, and the row at which its list begins. */
export function seasonSheetGeometry({
  screenHeight,
  bottomInset,
  rowHeight,
  rowCount,
  selectedIndex,
  listPadding,
}: SheetSpace) {
  const half = screenHeight / 2;
  const content = bottomInset + rowCount * rowHeight;
  const isFullScreen = content >= half && content >= screenHeight - rowHeight;
  const snapPoints = content < half ? [content] : [half, isFullScreen ? screenHeight : content];
  const isSelectedBelow = bottomInset + selectedIndex * rowHeight > half + (bottomInset || listPadding);
  return {
    snapPoints,
    /** The sheet can cover the whole screen, and has a header of its own then. */
    isFullScreen,
    openAt: isSelectedBelow ? snapPoints.length - 1 : 0,
    firstRow: isSelectedBelow ? selectedIndex : 0,
  };
}
