/*
 * Plays both sides of an exchange: it hands out the link to a survey, and serves the page behind
 * that link. The page asks no questions but thanks at once and leads back to the app, and nothing
 * is stored on the way.
 */
import { refuse } from '../request';
import type { Routes } from '../routes';
import { simplePage } from '../simplePage';
import { edition } from './configuration';

/** An outside exchange whose surveys run on its own web pages. */
export function register(routes: Routes): void {
  routes.get('/api/v2/supply/getAllocatedSurveysBySurveyId/:id', (call) => {
    if (!call.header('x-access-token')) {
      refuse(401, { apiStatus: 'failure' });
    }
    // The placeholder for the pid goes out as it stands; nothing here fills it in.
    const link = `${call.origin}/survey_exchange/${call.path.id}?pid=[%%pid%%]`;
    return {
      apiStatus: 'success',
      result: [{ entryLink: link, testEntryLink: `${link}&test=1` }],
    };
  });

  routes.get('/survey_exchange/:id', () => {
    // The home page receives this link to the app as a parameter.
    const link = `${edition().build.url_scheme}://innovate_completion`;
    return simplePage(
      'Thank you!',
      `Your answers have arrived. <a href="/?link=${link}">Go back to the app</a> for your points.`,
    );
  });

  routes.get('/ads/ad_choices', () =>
    simplePage('Why this ad?', 'Ads are chosen by what you do in apps, unless you say no to it.'),
  );
}
