interface SheetSpace {
  screenHeight: number;
  bottomInset: number;
  rowHeight: number;
  rowCount: number;
  /** -1 without a selected row. */
  selectedIndex: number;
  /** Stands in for the bottom inset where there is none. */
  listPadding: number;
}

/** How far the sheet opens, and on which row its list begins. */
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
    /** Over the whole screen the sheet has a header of its own. */
    isFullScreen,
    openAt: isSelectedBelow ? snapPoints.length - 1 : 0,
    firstRow: isSelectedBelow ? selectedIndex : 0,
  };
}
