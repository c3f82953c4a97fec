/*
 * Gathers the scenes into one table keyed by name. The satisfies check holds each entry to Scene
 * yet keeps the exact keys.
 */
import { type Scene } from './scene';
import { guitar, microphone, mirrorBall, record } from './scenes-music';
import { crab, cup, oysters, pints, pot, vases } from './scenes-table';
import { ball, cutOuts, heron, liveOak, mountains, question, tents } from './scenes-town';
import { lighthouse, pier, sails, shrimpBoat } from './scenes-water';

export const SCENES = {
  ball,
  crab,
  cup,
  cutOuts,
  guitar,
  heron,
  lighthouse,
  liveOak,
  microphone,
  mirrorBall,
  mountains,
  oysters,
  pier,
  pints,
  pot,
  question,
  record,
  sails,
  shrimpBoat,
  tents,
  vases,
} satisfies Record<string, Scene>;

/**
 * Follows the table's keys, so a scene added there becomes a valid name here.
 */
export type SceneName = keyof typeof SCENES;
