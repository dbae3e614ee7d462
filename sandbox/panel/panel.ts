interface MemberLine {
  player_id: number;
  device_id: string;
  name: string | null;
  points: number;
  points_today: number;
  time: number;
}

interface ControlLine {
  name: string;
  title: string;
  fields?: Record<string, string>;
}

interface RequestLine {
  method: string;
  path: string;
  params: object;
  status?: number;
}

const SHOWN = 60;

const members = element<HTMLSelectElement>('member');
const faultForm = element<HTMLFormElement>('fault');

/** The member who uses the app in this browser is the first choice. */
const here: string | undefined = JSON.parse(localStorage.getItem('phone') ?? '{}').deviceId;
let chosen: number | undefined;

members.onchange = () => {
  chosen = Number(members.value);
  refresh();
};

faultForm.onsubmit = async (event) => {
  event.preventDefault();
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

showControls();
showFaults();
refresh();
setInterval(refresh, 2000);

async function refresh(): Promise<void> {
  const known: MemberLine[] = await ask('GET', '/sandbox/members');
  chosen ??= known.find(({ device_id }) => device_id === here)?.player_id ?? known[0]?.player_id;
  members.replaceChildren(
    ...known.map(({ player_id, name, device_id }) => {
      const mark = device_id === here ? ' (this browser)' : '';
      const option = new Option(`${name ?? 'New member'} ${player_id}${mark}`, String(player_id));
      option.selected = player_id === chosen;
      return option;
    }),
  );
  const member = known.find(({ player_id }) => player_id === chosen);
  element('points').textContent = (member?.points ?? 0).toLocaleString();
  element('today').textContent = (member?.points_today ?? 0).toLocaleString();
  element('time').textContent = new Date(member?.time ?? Date.now()).toLocaleString([], {
    weekday: 'short',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
  showRequests(await ask('GET', '/sandbox/requests'));
}

async function showControls(): Promise<void> {
  const controls: ControlLine[] = await ask('GET', '/sandbox/controls');
  for (const control of controls) {
    element(control.fields ? 'forms' : 'plain').append(controlForm(control));
  }
}

function controlForm({ name, title, fields = {} }: ControlLine): HTMLFormElement {
  const form = document.createElement('form');
  for (const [field, value] of Object.entries(fields)) {
    const label = document.createElement('label');
    label.append(field, Object.assign(document.createElement('input'), { name: field, value }));
    form.append(label);
  }
  form.append(Object.assign(document.createElement('button'), { textContent: title }));
  form.onsubmit = async (event) => {
    event.preventDefault();
    const values = Object.fromEntries(new FormData(form));
    tell(await ask('POST', `/sandbox/${name}`, { ...values, player_id: chosen }));
    refresh();
  };
  return form;
}

let fading: ReturnType<typeof setTimeout>;

/** Shows for a moment what came of it. */
function tell(answer: { error?: string } | null): void {
  const result = element('result');
  result.className = answer?.error ? 'refused' : '';
  result.textContent = answer?.error ?? brief(answer);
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
  const button = Object.assign(document.createElement('button'), {
    textContent: 'All is well again',
    onclick: async () => {
      await ask('DELETE', '/sandbox/faults');
      showFaults();
    },
  });
  addRow(table, '', button, '');
}

/** The list stays as it is while nothing came in, so that an open entry can be read. */
let shown = '';

function showRequests(requests: RequestLine[]): void {
  const latest = requests.slice(-SHOWN).reverse();
  const content = JSON.stringify(latest);
  if (content === shown) return;
  shown = content;
  const table = element<HTMLTableElement>('requests');
  table.replaceChildren();
  for (const { method, path, params, status } of latest) {
    const details = document.createElement('details');
    const summary = Object.assign(document.createElement('summary'), { textContent: path });
    const text = JSON.stringify(params, null, 2);
    details.append(summary, Object.assign(document.createElement('pre'), { textContent: text }));
    const row = addRow(table, method, details, String(status ?? 'waits'));
    row.className = status && status >= 400 ? 'bad' : '';
  }
}

function addRow(table: HTMLTableElement, ...cells: (string | Node)[]): HTMLTableRowElement {
  const row = table.insertRow();
  for (const cell of cells) row.insertCell().append(cell);
  return row;
}

async function ask(method: string, path: string, body?: object) {
  const response = await fetch(path, { method, body: body && JSON.stringify(body) });
  return response.json();
}

const brief = (value: unknown) => JSON.stringify(value ?? 'done').slice(0, 160);

function element<Kind extends HTMLElement = HTMLElement>(id: string): Kind {
  return document.getElementById(id) as Kind;
}
