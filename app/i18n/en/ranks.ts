/**
 * Supplies the English texts for ranks: list titles, reasons why a rank can't be started, errors,
 * reminders and progress notes. Values come in by placeholder name, so renaming one needs a change
 * in the callers and in other languages: `rank` "B" and `prevRank` "A" give "To start with B rank
 * you need to complete A rank". The "requirements.error" keys end in a number and hold friendly
 * reminders instead of failure messages; 611 and 1508 share their wording, while 603 names another
 * rank. The welcome notes differ by the last part of their key, and the "myAdvancements." prefix
 * is also used by other tables, so it doesn't tell where a text is kept.
 */
export const ranks = {
  'ranks.title': 'ranks',
  'ranks.listTitle': 'rank advancement',
  'ranks.eligibleRanks': 'Eligible Ranks',
  'ranks.ineligibleRanks': 'Ineligible Ranks',
  'ranks.detailsTitle': 'rank requirements',
  'ranks.rankNotInDen': 'This rank is not available to be started in your current den',
  'ranks.requiredPreviousRankNotEarned': 'To start with {rank} rank you need to complete {prevRank} rank',
  'ranks.submittingRequirements': 'Submitting Requirements',
  'ranks.error.timeOut': 'We cannot complete that task right now.',
  'ranks.error.getRanksFailed': 'Unable to fetch your ranks. Please try again later.',
  'ranks.error.rankAlreadyAdded': 'Pre-requisite user already has or processed this rank',
  'ranks.error.startRankFailed': 'Unable to add rank to record before submitting requirements',
  'ranks.error.notLoadedFromRecord':
    'Ranks and requirements have not been loaded from your record. You will not be able to submit requirements until ranks data is refreshed',
  'ranks.error.getRequirementsFailed': 'Unable to fetch rank requirements. Displayed requirements might not be updated.',
  'ranks.error.setRequirementsFailed': 'Unable to update rank requirements. Please try again later.',
  'ranks.error.setUserRankRequirementsFailed': 'Unable to update rank requirements. Please try again later.',
  'requirements.error603':
    'Just wanted to remind you that your scout has been a Beacon Scout for less than six months. Keep up the great work!',
  'requirements.error611':
    'Just wanted to remind you that your scout has been a Keystone Scout for less than six months. Keep up the great work!',
  'requirements.error1508':
    'Just wanted to remind you that your scout has been a Keystone Scout for less than six months. Keep up the great work!',
  'advancements.ranks': 'ranks',
  'myAdvancements.updateStatus': 'Update status',
  'myAdvancements.lastApproved': 'last approved',
  'myAdvancements.ranks.title': 'Trevana rank',
  'myAdvancements.ranks.sprigTitle': 'sprig rank',
  'myAdvancements.ranks.note.firstRank': 'Great job on making progress towards earning your first Rank.',
  'myAdvancements.ranks.note.earnedWorking': 'Congratulations! You have earned {name} and now working towards {next}.',
  'myAdvancements.ranks.note.welcome.sprigTrevana':
    'Welcome to Sprig Scouts. You can begin your adventure by clicking one of the Ranks below.',
  'myAdvancements.ranks.note.welcome.scoutsTRV': 'Welcome to Scouts TRV. You can begin your adventure by clicking one of the Ranks below.',
  'myAdvancements.ranks.note.zenithRank':
    'Congratulations! You have earned Zenith Scout rank. Now, you will be entitled to receive a Zenith Palm.',
};
