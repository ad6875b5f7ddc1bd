import type { Fields } from '../http/fields';
import { day, instant } from './dates';

/** Applications for the top rank by scout; sections as the application wrote them. */
export const applicationSeed = (): Record<string, Fields> => ({
  203: {
    applicantInformation: {
      fullName: 'Avery Reed', userAddress: '14 Orchard Road', userCity: 'Fernhill', userState: 'CA', userZip: '90001', userPhone: '5550110203',
      emailAddress: 'avery.reed@example.org', unitNumber: 'Troop 45', unitCity: 'Fernhill', unitState: 'CA', unitZip: '90001', wasASprigScout: true, signature: '',
      scoutTRVStartDate: day(-2200), keystoneScoutBoardReviewDate: day(-500), beaconScoutBoardReviewDate: day(-1100), firstRungScoutBoardReviewDate: day(-1700),
    },
    scoutSpirit: {
      parent: [{ fullName: 'Morgan Reed', addressLine1: '14 Orchard Road', city: 'Fernhill', state: 'CA', zip5: '90001', phone: '5550110102', email: 'morgan.reed@example.org', completed: true }],
      religious: [{}], educational: [{}], employer: [{}], other: [{}, {}],
    },
    lifeStatement: { title: '', content: '', draft: false, completed: false, artifacts: [] },
    scoutService: { projectName: '', totalHours: '', startDateTime: null, endDateTime: null },
    leaderConference: { conferenceDate: instant(-30, '18:00:00') },
    leadershipPositionsAfterKeystoneBoardReview: [
      { positionId: 3, position: 'Senior Patrol leader', startDate: day(-300), endDate: '', positionImageUrl200: '', userInput: false, hiddenByUser: false },
    ],
  },
});
