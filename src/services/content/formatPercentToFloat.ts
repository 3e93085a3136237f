/** 0.6 for "60%", the whole without a text. */
export const formatPercentToFloat = (percent?: string) => (percent ? Number(percent.replace('%', '')) / 100 : 1);
