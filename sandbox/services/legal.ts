import type { Routes } from '../routes';
import { perMember } from '../world';
import { edition } from './configuration';

const agreed = perMember(() => ({ versions: [] as number[] }));

const TERMS = {
  id: 7,
  major_version: 2,
  minor_version: 1,
  updated_at: '2026-05-04T09:00:00.000Z',
  body: `Terms of Use
These terms are an agreement between you and the makers of this app. By earning or spending points you accept them, so please take the few minutes to read them.

Who may take part
You must be at least 18 years old and live in the United States. One person may have one account, on one phone number of their own. We may ask you to confirm that number again before we send a reward.

Points
You earn points for using apps, answering surveys, playing games and reading. Points have no value in money, belong to your account and cannot be sold, given away or moved to another account.
We credit points when our partners confirm what you did. This mostly takes minutes, sometimes up to a day.
Points that were credited by mistake, or for something that did not happen, may be taken back.

Rewards
You can spend points on gift cards, gear and entries to drawings, as long as they are in stock. The price in points is the one you see when you confirm your order.
Gift cards are checked by a person before they are sent. Please allow 7 to 14 days. Gear ships to addresses in the United States and may take 15 days to leave our partner's warehouse.
You can cancel an order until it is being processed. Your points are then refunded in full.

Fair play
Use one device, without emulators, virtual private networks or software that taps for you. Do not install an app only to remove it again. Accounts that break these rules are closed and lose their points.

Other companies
Apps, surveys and offers come from other companies with terms of their own. We are not responsible for what you buy from them. The makers of your phone and of its store are neither sponsors of the drawings nor involved in them.

Your data
Our privacy policy tells what we keep, why we keep it, and how to have it deleted. We never sell your phone number.

Changes
When these terms change in a way that matters to you, we ask for your agreement again before your next order.

Contact
Write to us from "Support" in the app. A person will answer.`,
};

/** The terms of use, to which members agree before an order, and the legal pages. */
export function register(routes: Routes): void {
  const terms = routes.under('/api/v1');
  terms.get('/terms_of_use_versions/latest', () => TERMS);
  terms.get('/terms_of_use_agreements/needed', ({ member, params }) => {
    params.number('player_id');
    return { needed: !agreed(member).versions.includes(TERMS.id) };
  });
  terms.post('/terms_of_use_agreements', ({ member, params }) => {
    const version = params.record('terms_of_use_agreement').number('terms_of_use_version_id');
    agreed(member).versions.push(version);
  });

  routes.get('/license', () =>
    page('License', 'This app is built with the work of many open projects. We thank them all.'),
  );
  routes.get('/:slug/rules', ({ path: { slug = '' } }) =>
    page(
      `${edition(slug).build.app_name} Rules`,
      'No purchase is needed to enter or win.',
      'Drawings are open to members who are at least 18 years old and live in the United States.',
      'Every entry has the same chance. Winners are drawn at the end of each contest and told in the app.',
      'The maker of your phone is not a sponsor of these drawings and is not involved in them.',
    ),
  );
  routes.get('/:slug/privacy', ({ path: { slug = '' } }) =>
    page(
      `${edition(slug).build.app_name} Privacy`,
      'We keep what you tell us about yourself, which apps you use through us and for how long.',
      'We use it to credit your points, to send your rewards and to choose offers that fit you.',
      'Write to support to see your data or to have it deleted.',
    ),
  );
}

/** The app looks for exactly this padding, which is meant for desktops, and makes it smaller. */
function page(title: string, ...paragraphs: string[]): Response {
  const text = paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('\n');
  const html = `<div style="padding: 100px 100px 40px 80px">\n<h2>${title}</h2>\n${text}\n</div>`;
  return new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
}
