// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * Sorted by name, which is not the order of the ids. Mo-elective-images assigns those by place in
 * its own list: awards comes first here but has id 14, and leadership has id 1. A new picture
 * added here has no id until it is listed there too, and a key that disappears leaves its id with
 * undefined while the other ids stay as they are.
 */
export const moElectivePictures: PictureTable = {
  awards: require('shared/assets/images-webp/mo-electives/awards.webp'),
  boatingSquadrons: require('shared/assets/images-webp/mo-electives/boating-squadrons.webp'),
  coastAuxiliary: require('shared/assets/images-webp/mo-electives/coast-auxiliary.webp'),
  dutyToFaith: require('shared/assets/images-webp/mo-electives/duty-to-faith.webp'),
  engines: require('shared/assets/images-webp/mo-electives/engines.webp'),
  leadership: require('shared/assets/images-webp/mo-electives/leadership.webp'),
  maritimeTradition: require('shared/assets/images-webp/mo-electives/maritime-tradition.webp'),
  ornamentalRopework: require('shared/assets/images-webp/mo-electives/ornamental-ropework.webp'),
  paddlecraft: require('shared/assets/images-webp/mo-electives/paddlecraft.webp'),
  racing: require('shared/assets/images-webp/mo-electives/racing.webp'),
  sailing: require('shared/assets/images-webp/mo-electives/sailing.webp'),
  scuba: require('shared/assets/images-webp/mo-electives/scuba.webp'),
  specialtyProficiency: require('shared/assets/images-webp/mo-electives/specialty-proficiency.webp'),
  vesselMaintenance: require('shared/assets/images-webp/mo-electives/vessel-maintenance.webp'),
  vessels: require('shared/assets/images-webp/mo-electives/vessels.webp'),
};
