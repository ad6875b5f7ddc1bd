import { spawn } from 'redux-saga/effects';
import { saga_search_scout } from './add-parent-connection/sagas';
import { sessionRenewalWatcher } from './authentication/sagas';
import { cardReaderWatcher } from './kiv/card-reader-sagas';
import {
  saga_fetch_fundraiser_products,
  saga_fetch_scout_fundraisers,
  saga_load_kiv_user_data,
  saga_save_kiv_user_data,
} from './kiv/sagas';
import { saleRegistrationWatcher } from './kiv/registration-sagas';
import { endedSubscriptionsWatcher, shownMessagesWatcher } from './notifications/departure-watcher';
import { onNotificationSaga } from './notifications/tap-handler';
import { saga_fetch_organization_profiles } from './organizations/sagas';
import { postPaymentLogWatcher, saga_fetch_payment_logs } from './payments/sagas';
import { saga_update_profile } from './profiles/update-profile';
import { sentLogsWatcher } from './scout-logs/sagas';

/**
 * Watcher tasks, started in this order. Each is detached, so that a failure only ends that one task.
 * A watcher takes every action of its type, and its worker catches its own failures.
 */
const watchers: readonly (() => Generator)[] = [
  onNotificationSaga,
  endedSubscriptionsWatcher,
  shownMessagesWatcher,
  sessionRenewalWatcher,
  saga_search_scout,
  saga_update_profile,
  saga_fetch_organization_profiles,
  postPaymentLogWatcher,
  saga_fetch_payment_logs,
  sentLogsWatcher,
  saleRegistrationWatcher,
  saga_fetch_scout_fundraisers,
  saga_fetch_fundraiser_products,
  saga_load_kiv_user_data,
  saga_save_kiv_user_data,
  cardReaderWatcher,
];

export function* sagas() {
  for (const watcher of watchers) {
    yield spawn(watcher);
  }
}
