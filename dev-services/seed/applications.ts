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
  213: {
    applicantInformation: {
      fullName: 'Nell Ferrer', userAddress: '14 Orchard Road', userCity: 'Fernhill', userState: 'CA', userZip: '90001', userPhone: '5550110213',
      emailAddress: 'nell.ferrer@example.org', unitNumber: 'Troop 7', unitCity: 'Lakeside', unitState: 'CA', unitZip: '90001', wasASprigScout: false, signature: 'Nell Ferrer',
      scoutTRVStartDate: day(-2400), keystoneScoutBoardReviewDate: day(-700), beaconScoutBoardReviewDate: day(-1300), firstRungScoutBoardReviewDate: day(-1900),
    },
    scoutSpirit: {
      parent: [{ fullName: 'Ana Ferrer', addressLine1: '14 Orchard Road', city: 'Fernhill', state: 'CA', zip5: '90001', phone: '5550110300', email: 'ana.ferrer@example.org', completed: true }],
      religious: [{}], educational: [{}], employer: [{}], other: [{}, {}],
    },
    lifeStatement: { title: 'What the lake taught me', content: '<p>Patience, mostly.</p>', draft: false, completed: true, artifacts: [] },
    scoutService: {},
    leaderConference: { conferenceDate: instant(-75, '18:00:00') },
    leadershipPositionsAfterKeystoneBoardReview: [
      { positionId: 3, position: 'Senior Patrol leader', startDate: day(-690), endDate: day(-400), positionImageUrl200: '', userInput: false, hiddenByUser: false },
    ],
  },
});
