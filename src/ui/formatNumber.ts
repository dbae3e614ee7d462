/** 1500 as "1,500". */
export const formatNumber = (value: number) => Math.round(value).toLocaleString('en-US');
