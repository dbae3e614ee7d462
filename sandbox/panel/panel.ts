/**
 * Drives a page that watches and steers the sandbox through its JSON paths. A refresh every two
 * seconds redraws the members, the figures of the chosen one and the latest requests. The forms
 * for the controls are built once, from a list that the server sends, and post their values
 * together with the chosen member. Faults are loaded at the start and again after a change made
 * here. The choice of member is shared: the menu or the first refresh sets it, and the figures and
 * control forms read it.
 */
interface MemberLine {
  player_id: number;
  device_id: string;
  name: string | null;
  points: number;
  points_today: number;
  /** The message during maintenance, otherwise empty. */
  maintenance: string;
  time: number;
}

interface ControlLine {
  name: string;
  title: string;
  section: string;
  /**
   * A string becomes a text input with that value, a list becomes a menu of choices. Without
   * fields, the control is a single button.
   */
  fields?: Record<string, string | string[]>;
}

interface RequestLine {
  method: string;
  path: string;
  params: { name?: unknown };
  /**
   * Missing as long as the request has no answer, which the table shows as "waits".
   */
  status?: number;
}

const SHOWN = 60;

const members = element<HTMLSelectElement>('member');
const faultForm = element<HTMLFormElement>('fault');

/** Preselects the member who uses the app in this browser. */
const here: string | undefined = JSON.parse(localStorage.getItem('phone') ?? '{}').deviceId;
let chosen: number | undefined;

members.onchange = () => {
  chosen = Number(members.value);
  refresh();
};

faultForm.onsubmit = async (event) => {
  event.preventDefault();
  // Takes out the inputs that need converting; the others are sent under their own names. With the
  // kind "status" and the value "503", the fault gets `status: 503` and the body. An empty `times`
  // is left out.
  const { kind, value, times, body, ...fault } = Object.fromEntries(new FormData(faultForm));
  const amount = kind === 'never' || kind === 'drop' ? true : Number(value);
  await ask('POST', '/sandbox/faults', {
    ...fault,
    [String(kind)]: amount,
    ...(kind === 'status' && { body }),
    ...(times && { times: Number(times) }),
  });
  showFaults();
};

element('forget').onclick = async () => {
  await ask('DELETE', '/sandbox/requests');
  refresh();
};

// These calls start before `shown` and `brief` below have their values. That works because they
// are used only after an `await`, when the script has run to its end.
showControls();
showFaults();
refresh();
setInterval(refresh, 2000);

async function refresh(): Promise<void> {
  const known: MemberLine[] = await ask('GET', '/sandbox/members');
  // Set once, then kept through later refreshes: the member of this browser, or else the first one
  // listed. Without any members it stays undefined, and the next refresh tries again.
  chosen ??= known.find(({ device_id }) => device_id === here)?.player_id ?? known[0]?.player_id;
  members.replaceChildren(
    ...known.map(({ player_id, name, device_id }) => {
      const mark = device_id === here ? ' (this browser)' : '';
      const option = new Option(`${name ?? 'New member'} ${player_id}${mark}`, String(player_id));
      // The options are new at each refresh, so the selection has to be restored.
      option.selected = player_id === chosen;
      return option;
    }),
  );
  const member = known.find(({ player_id }) => player_id === chosen);
  element('points').textContent = (member?.points ?? 0).toLocaleString();
  element('today').textContent = (member?.points_today ?? 0).toLocaleString();
  element('time').textContent = new Date(member?.time ?? Date.now()).toLocaleString([], {
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
  element('outage').textContent = member?.maintenance ? 'Down for maintenance' : '';
  showRequests(await ask('GET', `/sandbox/requests?last=${SHOWN}`));
}

async function showControls(): Promise<void> {
  const controls: ControlLine[] = await ask('GET', '/sandbox/controls');
  for (const section of new Set(controls.map(({ section }) => section))) {
    const card = make('div', { className: 'card' });
    const inSection = controls.filter((control) => control.section === section);
    const buttons = make('div', { className: 'plain line' });
    buttons.append(...inSection.filter(({ fields }) => !fields).map(controlForm));
    card.append(make('h2', { textContent: section }));
    if (buttons.hasChildNodes()) card.append(buttons);
    for (const control of inSection.filter(({ fields }) => fields)) {
      const form = controlForm(control);
      form.className = 'line';
      card.append(form);
    }
    element('sections').append(card);
  }
}

function controlForm({ name, title, fields = {} }: ControlLine): HTMLFormElement {
  const form = make('form');
  for (const [field, value] of Object.entries(fields)) {
    const label = make('label');
    // Wrapping and flattening treats a string like a list with one choice. A longest choice of 7
    // characters gives a width of 13ch, and anything up to 3 characters gets the minimum of 9ch.
    const longest = Math.max(...[value].flat().map(({ length }) => length));
    label.style.flexBasis = `${Math.max(9, longest + 6)}ch`;
    label.append(field, fieldFor(field, value));
    form.append(label);
  }
  form.append(make('button', { textContent: title }));
  form.onsubmit = async (event) => {
    event.preventDefault();
    const values = Object.fromEntries(new FormData(form));
    // The member comes last, so a form field called `player_id` can't replace it. Form values go
    // out as strings.
    tell(title, await ask('POST', `/sandbox/${name}`, { ...values, player_id: chosen }));
    refresh();
  };
  return form;
}

function fieldFor(name: string, value: string | string[]): HTMLElement {
  if (typeof value === 'string') return make('input', { name, value });
  const select = make('select', { name });
  select.append(...value.map((choice) => new Option(choice)));
  return select;
}

let fading: ReturnType<typeof setTimeout>;

/** Shows the result for a moment. */
function tell(title: string, answer: Record<string, unknown>): void {
  // Leaves out nested objects and empty values, zero included. One to three facts are listed, as
  // in "status: success, balance: 250"; with none or more than three, the text falls back to the
  // title and "done".
  const facts = Object.entries(answer).filter(([, value]) => value && typeof value !== 'object');
  const result = element('result');
  result.className = answer.error ? 'refused' : '';
  result.textContent = facts.length < 4 ? facts.map((fact) => fact.join(': ')).join(', ') : '';
  result.textContent ||= `${title}: done`;
  // Otherwise the timer of an earlier result would clear this one too soon.
  clearTimeout(fading);
  fading = setTimeout(() => result.replaceChildren(), 5000);
}

async function showFaults(): Promise<void> {
  const faults: Record<string, unknown>[] = await ask('GET', '/sandbox/faults');
  const table = element<HTMLTableElement>('faults');
  table.replaceChildren();
  for (const { method, path, ...fault } of faults) {
    addRow(table, String(method), String(path), brief(fault));
  }
  if (!faults.length) return;
  const button = make('button', {
    textContent: 'Remove all faults',
    onclick: async () => {
      await ask('DELETE', '/sandbox/faults');
      showFaults();
    },
  });
  addRow(table, '', button, '');
}

/** Only changes the list after new requests, so that an open entry stays open. */
let shown = '';

function showRequests(requests: RequestLine[]): void {
  const latest = requests.toReversed();
  // The text includes the status, so a request that gets its answer also redraws the list. An
  // emptied list gives "[]", which differs from the initial value and clears the table.
  const content = JSON.stringify(latest);
  if (content === shown) return;
  shown = content;
  const table = element<HTMLTableElement>('requests');
  table.replaceChildren();
  for (const { method, path, params, status } of latest) {
    const details = make('details');
    const summary = make('summary', { textContent: `${path} ` });
    summary.append(make('b', { textContent: String(params.name ?? '') }));
    details.append(summary, make('pre', { textContent: JSON.stringify(params, null, 2) }));
    const row = addRow(table, method, details, String(status ?? 'waits'));
    row.className = status && status >= 400 ? 'bad' : '';
  }
}

function addRow(table: HTMLTableElement, ...cells: (string | Node)[]): HTMLTableRowElement {
  const row = table.insertRow();
  // A string is appended as text, so markup in a path or method is shown and not parsed.
  for (const cell of cells) row.insertCell().append(cell);
  return row;
}

async function ask(method: string, path: string, body?: object) {
  // An error status doesn't reject here: a refusal comes back as JSON like any other answer, and
  // `tell` shows its `error`. An answer that isn't JSON does reject.
  const response = await fetch(path, { method, body: body && JSON.stringify(body) });
  return response.json();
}

const brief = (value: unknown) => JSON.stringify(value).slice(0, 160);

function element<Kind extends HTMLElement = HTMLElement>(id: string): Kind {
  // The cast hides a null, so each ID used here must exist in the page.
  return document.getElementById(id) as Kind;
}

function make<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
): HTMLElementTagNameMap[Tag] {
  return Object.assign(document.createElement(tag), properties);
}
