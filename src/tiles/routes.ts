import type { Routes } from '../lib/routes';

const needs = ['content'] as const;
const loadUnseen = () => require('./UnseenContent').UnseenContent;

/** The cards of the content feed, by the name that the server uses. */
export const routes = {
  custom: { load: () => require('./Custom').Custom, needs },
  placeholder: { load: () => require('./Placeholder').Placeholder, needs },
  blue_button: { load: loadUnseen, needs },
  confidence_builders: { load: loadUnseen, needs },
  daily_prize: { load: loadUnseen, needs },
  quest: { load: loadUnseen, needs },
} as const satisfies Routes;
