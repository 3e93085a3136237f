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
  ['a few seasons are shown at once', 3, [164], false],
  ['more open by half and are pulled up to the last', 10, [320, 500], false],
  ['what would nearly fill the screen fills it', 12, [320, 640], true],
])('%s', (_name, rowCount, snapPoints, isFullScreen) => {
  expect(sheet(rowCount)).toMatchObject({ snapPoints, isFullScreen, openAt: 0, firstRow: 0 });
});

test('a selected season below the fold opens the whole sheet on it', () => {
  expect(sheet(12, 6)).toMatchObject({ openAt: 0, firstRow: 0 });
  expect(sheet(12, 7)).toMatchObject({ openAt: 1, firstRow: 7 });
  expect(sheet(12, -1)).toMatchObject({ openAt: 0, firstRow: 0 });
});
