/*
 * Supplies the calendar: events with their invitees, terms of leadership, and the meeting plans
 * that some events point to. The event helper turns short rows into full events, with dates
 * counted from today and defaults for whatever a row leaves out. An event finds its plan through
 * wordPressMeetingId, which is a key of meetingPlanSeed. The small markup helpers at the end write
 * the plans' content as WordPress blocks.
 */
import { day, moment } from './dates';

export interface Invitee {
  userId: number;
  /** null until attendance has been taken. */
  attended: boolean | null;
  /**
   * Follows from rsvpCode: true for accepted, false for rejected, and null for both "maybe" and no
   * answer. Only rsvpCode tells those last two apart.
   */
  rsvp: boolean | null;
  /**
   * Empty until the person has answered.
   */
  rsvpCode: 'accepted' | 'rejected' | 'maybe' | '';
  isAdvancementUpdated: boolean;
}

export interface Event {
  id: number;
  name: string;
  eventType: string;
  /**
   * Local date and time without a zone, as moment writes it; the same holds for endDate.
   */
  startDate: string;
  endDate: string;
  location: string;
  mapUrl: string;
  description: string;
  organizerUserId: number;
  asksForAnswer: boolean;
  organizationGuid: string;
  dens: number[];
  den: string;
  denNumber: string;
  /**
   * Key of the plan in meetingPlanSeed, or empty for an event without a plan.
   */
  wordPressMeetingId: string;
  linkedAdvancements: { advancementId: number; advancementType: 'Rank' | 'Award' | 'Adventure' }[];
  invitees: Invitee[];
}

/**
 * Later places can be left out: [201] is somebody invited who hasn't answered, and [201,
 * 'accepted'] has answered but has no attendance yet. To record attendance without an answer, the
 * code is given as an empty text.
 */
type Answer = readonly [userId: number, rsvpCode?: Invitee['rsvpCode'], attended?: boolean];
/**
 * Four event fields have no default and must be given. `on` is the day counted from today,
 * negative for the past, and the other event fields may be given to replace a default.
 */
type Given = Pick<Event, 'id' | 'name' | 'eventType' | 'organizationGuid'> &
  Partial<Event> & { on: number; from?: string; until?: string; answers: readonly Answer[] };

/**
 * The short forms on, from, until and answers are taken out here, so they don't end up in the
 * event. The remaining fields are spread last and win over the defaults: "Winter cabin" gives its
 * own endDate, which replaces the one on the starting day and lets the event last until two days
 * later.
 */
const event = ({ on, from = '19:00:00', until = '20:30:00', answers, ...given }: Given): Event => ({
  startDate: moment(on, from),
  endDate: moment(on, until),
  location: 'Orchard Hall',
  mapUrl: `https://maps.example.org/${given.id}`,
  description: '<p>Bring a pencil and something to drink.</p>',
  organizerUserId: 100,
  asksForAnswer: true,
  dens: [],
  den: '',
  denNumber: '',
  wordPressMeetingId: '',
  linkedAdvancements: [],
  invitees: answers.map(([userId, rsvpCode = '', attended]) => ({
    userId,
    rsvpCode,
    rsvp: rsvpCode === 'accepted' ? true : rsvpCode === 'rejected' ? false : null,
    attended: attended ?? null,
    isAdvancementUpdated: false,
  })),
  ...given,
});

/**
 * User ids invited to the events of the whole pack; TROOP does the same for the troop. Both
 * include leaders as well as youths.
 */
const PACK: readonly number[] = [201, 211, 100, 101];
const TROOP: readonly number[] = [202, 203, 204, 212, 100, 101, 102];
/**
 * Invites everybody without an answer: [201, 211] becomes [[201], [211]], which event turns into
 * an empty code with null for rsvp and attendance.
 */
const open = (ids: readonly number[]): Answer[] => ids.map((id) => [id]);
/**
 * Shared by the two den meetings. It also supplies the event type and the organization, which
 * event requires.
 */
const heron = { dens: [31], den: 'Heron', denNumber: '1', eventType: 'Den Meeting', organizationGuid: 'ORG-12' };

/**
 * The days are relative, so there is always a meeting today, a past one with attendance taken, and
 * several to come. Answer and attendance may disagree on purpose of the data: at event 7005 user
 * 212 came without answering, and at 7001 user 201 accepted but stayed away. The list isn't in
 * order of date.
 */
export const eventSeed = (): Event[] => [
  event({
    id: 7001,
    name: 'Bird watch',
    ...heron,
    on: -9,
    from: '17:00:00',
    until: '18:00:00',
    wordPressMeetingId: '501',
    linkedAdvancements: [{ advancementId: 133, advancementType: 'Adventure' }],
    answers: [
      [201, 'accepted', false],
      [100, 'accepted', true],
    ],
  }),
  event({
    id: 7002,
    name: 'Knots and games',
    ...heron,
    on: 5,
    from: '17:00:00',
    until: '18:00:00',
    wordPressMeetingId: '502',
    linkedAdvancements: [{ advancementId: 134, advancementType: 'Adventure' }],
    answers: [[201], [100, 'accepted']],
  }),
  event({ id: 7003, name: 'Pack evening', eventType: 'Pack Meeting', organizationGuid: 'ORG-12', on: 2, answers: open(PACK) }),
  event({
    id: 7004,
    name: 'Troop meeting',
    eventType: 'Troop Meeting',
    organizationGuid: 'ORG-45',
    on: 0,
    answers: [[202, 'accepted'], [203, 'accepted'], [204, 'maybe'], [212], [100, 'accepted'], [101], [102, 'rejected']],
  }),
  event({
    id: 7005,
    name: 'Troop meeting',
    eventType: 'Troop Meeting',
    organizationGuid: 'ORG-45',
    on: -7,
    answers: [
      [202, 'accepted', true],
      [203, 'accepted', true],
      [204, 'rejected', false],
      [212, '', true],
      [100, 'accepted', true],
    ],
  }),
  event({ id: 7006, name: 'Troop meeting', eventType: 'Troop Meeting', organizationGuid: 'ORG-45', on: 7, answers: open(TROOP) }),
  event({
    id: 7007,
    name: 'Winter cabin',
    eventType: 'Camping',
    organizationGuid: 'ORG-45',
    on: 16,
    from: '15:00:00',
    endDate: moment(18, '12:00:00'),
    location: 'Aldermoor',
    answers: [[202, 'accepted'], [203, 'maybe'], [204], [212], [100], [101]],
  }),
  event({
    id: 7008,
    name: 'Court of honour',
    eventType: 'Ceremony',
    organizationGuid: 'ORG-45',
    on: 24,
    location: 'Location TBD',
    asksForAnswer: false,
    answers: open(TROOP),
  }),
  event({
    id: 7009,
    name: 'Crew planning',
    eventType: 'Crew Meeting',
    organizationGuid: 'ORG-8',
    on: 3,
    organizerUserId: 106,
    answers: [[205], [106, 'accepted']],
  }),
  event({
    id: 7010,
    name: 'Harbour sail',
    eventType: 'Activity',
    organizationGuid: 'ORG-3',
    on: 4,
    from: '09:00:00',
    until: '13:00:00',
    organizerUserId: 107,
    location: 'Harbour Walk',
    answers: [[206, 'accepted'], [107, 'accepted'], [102]],
  }),
  event({
    id: 7011,
    name: 'Workshop night',
    eventType: 'Post Meeting',
    organizationGuid: 'ORG-21',
    on: 6,
    organizerUserId: 110,
    answers: [[207], [110, 'accepted']],
  }),
  event({
    id: 7012,
    name: 'Visit to the clinic',
    eventType: 'Club Meeting',
    organizationGuid: 'ORG-22',
    on: 8,
    from: '16:00:00',
    until: '17:30:00',
    organizerUserId: 110,
    location: 'Fernhill Clinic',
    answers: [
      [208, 'accepted'],
      [110, 'accepted'],
    ],
  }),
  event({
    id: 7013,
    name: 'Robot race',
    eventType: 'Lab Meeting',
    organizationGuid: 'ORG-23',
    on: 9,
    organizerUserId: 110,
    answers: [[209], [110, 'accepted']],
  }),
  event({
    id: 7014,
    name: 'Lake hike',
    eventType: 'Troop Meeting',
    organizationGuid: 'ORG-7',
    on: 10,
    from: '09:00:00',
    until: '15:00:00',
    organizerUserId: 106,
    location: 'Lakeside',
    answers: [[204], [213, 'accepted'], [106, 'accepted'], [102]],
  }),
];

export interface LeadershipTerm {
  id: number;
  userId: number;
  positionId: number;
  position: string;
  startDate: string;
  /**
   * null while the term is still running.
   */
  endDate: string | null;
  /** Ranks held during the term, each with its first day. */
  ranks: { rankId: number; from: string }[];
}

/**
 * In each term the first rank starts on the first day of the term, and a rank gained later adds an
 * entry. Term 62 began 620 days ago at rank 3 and continues at rank 4 from 430 days ago, the day
 * on which the advancement seed completes rank 4 for scout 202. If those dates move, these have to
 * move with them.
 */
export const leadershipSeed = (): LeadershipTerm[] => [
  {
    id: 61,
    userId: 202,
    positionId: 5,
    position: 'Patrol Leader',
    startDate: day(-200),
    endDate: null,
    ranks: [{ rankId: 4, from: day(-200) }],
  },
  {
    id: 62,
    userId: 202,
    positionId: 15,
    position: 'Scribe',
    startDate: day(-620),
    endDate: day(-260),
    ranks: [
      { rankId: 3, from: day(-620) },
      { rankId: 4, from: day(-430) },
    ],
  },
  {
    id: 63,
    userId: 203,
    positionId: 3,
    position: 'Senior Patrol Leader',
    startDate: day(-300),
    endDate: null,
    ranks: [{ rankId: 6, from: day(-300) }],
  },
  {
    id: 64,
    userId: 203,
    positionId: 9,
    position: 'Quartermaster',
    startDate: day(-900),
    endDate: day(-600),
    ranks: [{ rankId: 5, from: day(-900) }],
  },
  {
    id: 66,
    userId: 213,
    positionId: 3,
    position: 'Senior Patrol Leader',
    startDate: day(-690),
    endDate: day(-400),
    ranks: [{ rankId: 6, from: day(-690) }],
  },
  {
    id: 65,
    userId: 206,
    positionId: 69,
    position: 'Yeoman',
    startDate: day(-150),
    endDate: null,
    ranks: [{ rankId: 15, from: day(-150) }],
  },
];

/**
 * The comments around the element are the marks by which WordPress separates blocks, so the
 * opening and closing names must agree. The text is inserted as it is and may itself contain
 * markup.
 */
const paragraph = (text: string): string => `<!-- wp:paragraph --><p>${text}</p><!-- /wp:paragraph -->`;
/**
 * Takes any number of items and puts each in its own list element, in the order given.
 */
const list = (...items: string[]): string =>
  `<!-- wp:list --><ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul><!-- /wp:list -->`;
/**
 * The address is written twice, in the JSON of the block mark and in the link, and both must stay
 * the same. A double quote in it would break both places.
 */
const file = (address: string, name: string): string =>
  `<!-- wp:file {"href":"${address}"} --><div class="wp-block-file"><a href="${address}">${name}</a></div><!-- /wp:file -->`;
/**
 * The name becomes the alternative text, not a visible caption.
 */
const image = (address: string, name: string): string =>
  `<!-- wp:image --><figure class="wp-block-image"><img src="${address}" alt="${name}"/></figure><!-- /wp:image -->`;
/**
 * One block holds all the pictures, each in a figure of its own inside the list. Their alternative
 * text is empty, unlike that of a single image.
 */
const gallery = (...addresses: string[]): string =>
  `<!-- wp:gallery --><figure class="wp-block-gallery"><ul class="blocks-gallery-grid">${addresses.map((address) => `<li class="blocks-gallery-item"><figure><img src="${address}" alt=""/></figure></li>`).join('')}</ul></figure><!-- /wp:gallery -->`;
/**
 * Leaves the address as plain text inside the wrapper, without a player, so whoever shows the plan
 * has to turn it into a link or a video.
 */
const video = (address: string): string =>
  `<!-- wp:core-embed/youtube {"url":"${address}"} --><figure class="wp-block-embed-youtube"><div class="wp-block-embed__wrapper">${address}</div></figure><!-- /wp:core-embed/youtube -->`;

/** "{pictures}" is replaced by the URL of the picture host. */
export const meetingPlanSeed = (): Record<string, unknown> => ({
  501: {
    name: 'Den Meeting: Bird watch 2 of 3',
    details: { meeting_number: 2 },
    adventure: [{ name: 'Feathers', description: 'Get to know the birds of your street.' }],
    agenda: [
      {
        name: 'Before Meeting',
        details: [
          {
            id: 1,
            name: 'Requirements',
            content: paragraph('Look up which birds live near you.') + list('Pencil', 'Notebook', 'Field glasses, if you have some'),
          },
          {
            id: 2,
            name: 'Make-Up Work',
            content:
              paragraph('Watch birds for ten minutes and draw one.') +
              file('https://files.example.org/bird-list', 'Bird list') +
              image('{pictures}/images/adventures/133_300.png', 'A bird') +
              gallery('{pictures}/images/adventures/134_200.png', '{pictures}/images/adventures/135_200.png') +
              video('https://video.example.org/watch?v=abc123'),
          },
        ],
      },
    ],
  },
  502: {
    name: 'Den Meeting: Knots and games',
    details: { meeting_number: 1 },
    adventure: [{ name: 'Leap and Run', description: 'Move, play and keep fair.' }],
    agenda: [
      {
        name: 'Before Meeting',
        details: [
          { id: 1, name: 'Requirements', content: paragraph('Bring two shoe laces and shoes to run in.') },
          { id: 2, name: 'Make-Up Work', content: paragraph('Teach somebody at home a knot, then invent a game for two.') },
        ],
      },
    ],
  },
  // This plan has no catch-up work, so the application can't show it. No event uses it.
  503: {
    name: 'Den Meeting: Map and compass',
    details: { meeting_number: 1 },
    adventure: [],
    agenda: [{ name: 'Before Meeting', details: [{ id: 1, name: 'Requirements', content: paragraph('Bring two shoe laces.') }] }],
  },
});
