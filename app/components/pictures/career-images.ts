/*
 * Finds the picture for an award id, with the careers' ids computed from their place in a list.
 */
import { awardImages } from './awards';
import { programPictures } from './programs';
import { achievementPictures as pictures } from './achievements';
import type { PictureTable } from './picture-table';

/**
 * Aviation, at place 1, gets 3623, and the last career gets 3633. Inserting a picture shifts every
 * id after it.
 */
const FIRST_CAREER = 3622;

/** Pictures by award id. The careers of a post have consecutive ids, in this order. */
export const careerImages: PictureTable = Object.fromEntries(
  [
    pictures.artsHumanities,
    pictures.aviation,
    pictures.business,
    pictures.communications,
    pictures.engineeringTechnology,
    pictures.fireEms,
    pictures.healthCare,
    pictures.lawEnforcement,
    pictures.lawGovernment,
    pictures.science,
    pictures.skilledTrades,
    pictures.socialServices,
  ].map((picture, place) => [FIRST_CAREER + place, picture as number]),
);

/**
 * Ids in neither table get the vocata picture.
 */
export const careerImageOf = (awardId: number) => careerImages[awardId] ?? awardImages[awardId] ?? programPictures.vocata;
