const STYLE = 'font: 18px sans-serif; margin: 3em 1.5em; text-align: center; color: #2b3440';

/** A page that stands for the website of another company. */
export function simplePage(title: string, text: string): Response {
  const body = `<body style="${STYLE}"><h1>${title}</h1><p>${text}</p></body>`;
  return new Response(
    `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>${body}`,
    { headers: { 'Content-Type': 'text/html; charset=utf-8' } },
  );
}
