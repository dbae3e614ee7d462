/*
 * Describes an app by its id, from the first of three sources that knows it: the advertised
 * offers, the builds of our editions, or a record made up from the id. The last one accepts any
 * id, so the phone gets a page for unknown apps too.
 */
import { editions } from '../../editions/readEdition';
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { findOfferOf } from '../catalog/offers';
import type { Routes } from '../routes';
import { edition } from './configuration';

/** The app store of the simulated phone. */
export function register(routes: Routes): void {
  routes.get(
    '/phone/apps/:id',
    ({ path: { id = '' } }) => advertisedApp(id) ?? ourApp(id) ?? otherApp(id),
  );
}

function advertisedApp(id: string) {
  const offer = findOfferOf(id);
  return (
    offer && {
      name: offer.display_title,
      publisher: offer.publisher_name,
      category: offer.app.category,
      description: offer.display_description,
      icon: offer.icon,
      screenshots: offer.app.screenshots,
    }
  );
}

/**
 * Read once when this module loads, and not again for each request.
 */
const builds = editions.map((slug) => edition(slug).build);

function ourApp(id: string) {
  // Either id will do, the package name or the id in the App Store.
  const build = builds.find(({ package_name, app_store_id }) =>
    [package_name, app_store_id].includes(id),
  );
  return (
    build && {
      name: build.app_name,
      publisher: 'Your own app',
      category: 'Rewards',
      description: 'Play apps and games, answer surveys, and turn your points into rewards.',
      icon: `${SAMPLE_PICTURES}/downloads/mobile-app/program/icons/${build.program_id}-store-icon.png`,
    }
  );
}

/** Makes up a record for an unknown app: "com.example.wordharbor" is called "Wordharbor". */
function otherApp(id: string) {
  // The first part is dropped, the second is the publisher, and the last of the rest is the name.
  // With fewer than three parts, the id itself serves as the name.
  const [, publisher = '', ...rest] = id.split('.').map(capitalized);
  return {
    name: rest.at(-1) ?? id,
    publisher,
    category: 'Tools',
    description: 'None of our offers advertises this app, so there is no more to tell about it.',
    icon: `${SAMPLE_PICTURES}/phone/icons/${id}.png`,
  };
}

/**
 * Changes the first letter only: "wordHarbor" keeps its inner capital.
 */
const capitalized = (word: string) => word.replace(/^./, (first) => first.toUpperCase());
