/** What the date picker answers: a date on iOS, its parts on Android (months count from 0). */
export type PickedDate = Date | { year: number; month: number; day: number };

const millisecondsInYear = 365.25 * 24 * 3_600_000;

export const DateHelper = {
  isAtleastThisAge: (birth: PickedDate, years: number) =>
    DateHelper.getAge(birthdayOf(birth)) >= years,

  getAge: (birthday: Date, now = new Date()) =>
    Math.floor((now.getTime() - birthday.getTime()) / millisecondsInYear),
};

function birthdayOf(birth: PickedDate) {
  return birth instanceof Date
    ? new Date(birth.getFullYear(), birth.getMonth(), birth.getDate())
    : new Date(birth.year, birth.month, birth.day);
}
