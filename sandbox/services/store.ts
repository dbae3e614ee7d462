import { SampleOffers } from '../../src/devtools/sampleOffers';
import type { Routes } from '../routes';

/** What the simulated phone's store tells about an app. */
export function register(routes: Routes): void {
  routes.get('/phone/apps/:id', ({ path: { id = '' } }) => {
    const offer = SampleOffers.result.find(
      ({ app }) => app.android_package_name === id || app.itunes_id === id,
    );
    if (!offer) return { name: nameOf(id) };
    return {
      name: offer.display_title,
      publisher: offer.publisher_name,
      category: offer.app.category,
      description: offer.display_description,
      icon: offer.icon,
      screenshots: offer.app.screenshots,
    };
  });
}

/** "com.example.wordharbor" is called "Wordharbor" when nobody tells more. */
const nameOf = (packageName: string) =>
  (packageName.split('.').at(-1) ?? '').replace(/^./, (first) => first.toUpperCase());
