import { type Routes, toCome } from '../lib/routes';

export const routes = {
  blue_button: toCome,
  custom: toCome,
  daily_prize: toCome,
  confidence_builders: toCome,
  quest: toCome,
  placeholder: toCome,
} satisfies Routes;
