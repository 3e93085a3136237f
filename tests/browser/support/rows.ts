import type { Locator } from 'playwright-core';

/** A tile of a row. Its identifier begins with the row's place on the page, which a test need not know. */
export const card = (row: Locator, index: number) => row.getByTestId(new RegExp(`card_${index}$`));
