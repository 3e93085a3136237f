interface SheetSpace {
  screenHeight: number;
  bottomInset: number;
  rowHeight: number;
  rowCount: number;
  /** -1 if no row is selected. */
  selectedIndex: number;
  /** The space below the last row on screens without a bottom inset. */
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
    /** Whether the sheet can cover the whole screen. It then has a header of its own. */
    isFullScreen,
    openAt: isSelectedBelow ? snapPoints.length - 1 : 0,
    firstRow: isSelectedBelow ? selectedIndex : 0,
  };
}
