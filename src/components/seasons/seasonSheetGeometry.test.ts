import { seasonSheetGeometry } from './seasonSheetGeometry';

const sheet = (rowCount: number, selectedIndex = 0) =>
  seasonSheetGeometry({
    screenHeight: 640,
    bottomInset: 20,
    rowHeight: 48,
    rowCount,
    selectedIndex,
    listPadding: 24,
  });

test.each([
  ['a few seasons are all visible at once', 3, [164], false],
  ['more seasons open on half of the screen, and can be pulled up to the last one', 10, [320, 500], false],
  ['a list that nearly fills the screen covers it completely', 12, [320, 640], true],
])('%s', (_name, rowCount, snapPoints, isFullScreen) => {
  expect(sheet(rowCount)).toMatchObject({ snapPoints, isFullScreen, openAt: 0, firstRow: 0 });
});

test('if the selected season is too far down, the sheet opens completely and scrolls to it', () => {
  expect(sheet(12, 6)).toMatchObject({ openAt: 0, firstRow: 0 });
  expect(sheet(12, 7)).toMatchObject({ openAt: 1, firstRow: 7 });
  expect(sheet(12, -1)).toMatchObject({ openAt: 0, firstRow: 0 });
});
