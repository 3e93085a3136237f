import type { Locator } from '@playwright/test';

/** A tile of a row. Its test id starts with the row's position on the page, which tests don't need to know. */
export const card = (row: Locator, index: number) => row.getByTestId(new RegExp(`card_${index}$`));
