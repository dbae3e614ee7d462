/**
 * The record as the query of an address: `{ ids: [3, 4] }` is "ids[0]=3&ids[1]=4". What JSON would
 * write as null is left out.
 */
function toQuery(record: object): string {
  return Object.entries(record)
    .flatMap(([name, value]) => pairs(encodeURIComponent(name), value))
    .join('&');
}

/** The address with the record in its query, behind what the query already holds. */
export function addQuery(url: string, record: object): string {
  const query = toQuery(record);
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
}

function pairs(name: string, value: unknown): string[] {
  if (value == null || Number.isNaN(value)) return [];
  if (typeof value !== 'object') return [`${name}=${encodeURIComponent(String(value))}`];
  return Object.entries(value).flatMap(([key, inner]) =>
    pairs(`${name}[${encodeURIComponent(key)}]`, inner),
  );
}
