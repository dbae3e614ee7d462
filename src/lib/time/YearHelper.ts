const youngest = 18;
const oldest = 99;

export const YearHelper = {
  /** The options of a birth year picker: an empty one, then the years for ages from 18 to 99. */
  getYearRange(thisYear: number) {
    const years = Array.from({ length: oldest - youngest + 1 }, (_, index) =>
      String(thisYear - youngest - index),
    );
    return ['', ...years].map((year) => ({ label: year, value: year }));
  },
};
