/** Converts a record to a query: `{ ids: [3, 4] }` becomes "ids[0]=3&ids[1]=4". Empty values are left out. */
function toQuery(record: object): string {
  return Object.entries(record)
    .flatMap(([name, value]) => pairs(encodeURIComponent(name), value))
    .join('&');
}

/** Appends a record to the query of an address. */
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
