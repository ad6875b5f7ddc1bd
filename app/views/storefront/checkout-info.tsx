/*
 * Collects the buyer's details and starts the payment for the order in the store. The typed values
 * and their failures live in this component. A press on the button validates them, stores the
 * valid details, opens the loading modal and dispatches `checkout`, which gets the two callbacks
 * defined here. These turn the outcome into a dialog, and a sale that was paid but not registered
 * can be registered again from there without another payment.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { KeyboardTypeOptions } from 'react-native';
import { TvButton, TvHelperText, TvInputText, TvText } from 'kit';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { checkout, register_sale, update_order_details } from 'app/state/kiv/actions';
import { getOrderDetails } from 'app/state/kiv/selectors';
import type { PaidSale, ReceiptInfo } from 'app/state/kiv/types';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { KIVLayout } from './kiv-layout';
import { PaidSales } from './paid-sales';
import { RECEIPT_FIELDS, receiptInfoSchema } from './receipt-info';
import { useModal } from './use-modal';
import { useOwnStorefront } from './use-own-storefront';
import { fonts } from 'kit/theme/fonts';

/**
 * Fields without an entry get undefined, which leaves the default keyboard in place.
 */
const KEYBOARDS: Readonly<Partial<Record<keyof ReceiptInfo, KeyboardTypeOptions>>> = { email: 'email-address', phone: 'phone-pad' };
/**
 * Empty strings rather than missing values keep the inputs controlled from the first render. The
 * object is shared by every mount, so it must not be changed in place; the inputs replace it with
 * a copy.
 */
const NOTHING_TYPED: ReceiptInfo = { firstName: '', lastName: '', email: '', phone: '' };

/** The buyer's details for the receipt, and the payment. */
export const CheckoutInfo = () => {
  useOwnStorefront();
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { openLoading, showError, showConfirmation } = useModal();
  const { FONT_FAMILY_HEADING } = useAppTheme();
  const theme = useTvThemeMode();
  const orderDetails = useAppSelector(getOrderDetails);
  const [values, setValues] = useState(NOTHING_TYPED);
  // Holds a message for each field that failed the last check. Typing doesn't clear it, so a mark
  // stays until the next press on the button.
  const [failures, setFailures] = useState<Partial<Record<keyof ReceiptInfo, string>>>({});

  const onSuccess = () =>
    showConfirmation({
      title: translate('kiv.checkout.successTitle'),
      variant: 'confirmation',
      message: translate('kiv.checkout.successMessage'),
      actionLabel: translate('kiv.checkout.successCTA'),
      // Leaves the storefront only when the user presses the button of the confirmation.
      onAction: () => navigate('ScoutMain'),
    });

  // Whether a `paidSale` comes along decides what may be offered. Without one, the user stays on
  // the form with the typed values. With one, money has been paid, so neither branch below starts
  // `checkout` again.
  const onError = (error: unknown, paidSale?: PaidSale) => {
    // A missing error, or one without a message, gets the generic text. An empty message is kept,
    // because `??` replaces only null and undefined.
    const message = (error as { message?: string } | undefined)?.message ?? translate('kiv.checkout.errors.generic');
    const goToSales = () => navigate('StoreFront');
    if (!paidSale) showError(error, { message, actionLabel: translate('global.tryAgain') });
    else if (paidSale.status === 'refused') {
      // A refused sale gets no second attempt, just the way back to the storefront. The error's
      // own message moves to the subtitle to make room for the explanation.
      showError(error, {
        subtitle: message,
        message: translate('kiv.checkout.errors.refusedAfterPayment'),
        actionLabel: translate('global.ok'),
        onAction: goToSales,
      });
    } else {
      showError(error, {
        subtitle: message,
        message: translate('kiv.checkout.errors.unregistered'),
        actionLabel: translate('global.tryAgain'),
        // Repeats only the registration, with the same sale. Passing `onError` again means that a
        // failed attempt comes back to this function and can offer the next one.
        onAction: () => {
          openLoading();
          dispatch(register_sale({ paidSale, onSuccess, onError }));
        },
        secondaryActionLabel: translate('global.ok'),
        onSecondaryAction: goToSales,
      });
    }
  };

  const pay = () => {
    const checked = receiptInfoSchema(values);
    // Runs before the early return, so that a successful check also removes the messages of an
    // earlier one.
    setFailures(checked.failures);
    if (Object.keys(checked.failures).length > 0) return;
    // Read only after the check for failures, and used from here on instead of the raw `values`.
    const { receiptInfo } = checked;
    dispatch(update_order_details({ receiptInfo }));
    openLoading();
    // `orderDetails` is the value from the last render, so it doesn't reflect the update
    // dispatched just above. That is why `receiptInfo` is passed along separately.
    dispatch(checkout({ receiptInfo, orderDetails, onSuccess, onError }));
  };

  return (
    <KIVLayout title={translate('kiv.checkout.title')}>
      <ScrollView contentContainerStyle={[contentColumn, styles.content]} keyboardShouldPersistTaps="handled">
        <PaidSales />
        <TvText style={[styles.heading, { fontSize: theme.fontSizes.big, color: readableText(theme, theme.colors.primary) }]}>
          {translate('kiv.checkout.form.labels.receiptSection')}
        </TvText>
        {RECEIPT_FIELDS.map((name) => {
          const label = translate(`kiv.checkout.form.placeholders.${name}`);
          return (
            <View key={name}>
              <TvInputText
                hasError={failures[name] !== undefined}
                keyboardType={KEYBOARDS[name]}
                label={label}
                onChangeText={(text: string) => setValues((current) => ({ ...current, [name]: text }))}
                placeholder={label}
                showInlineValidation
                testID={`receipt-${name}`}
                value={values[name]}
              />
              {failures[name] ? <TvHelperText variant="error">{failures[name]}</TvHelperText> : null}
            </View>
          );
        })}
        <TvButton
          label={translate('kiv.checkout.form.payCTA').toUpperCase()}
          labelStyle={{ fontFamily: FONT_FAMILY_HEADING, fontWeight: 'bold' }}
          onPress={pay}
          size="large"
          style={styles.pay}
          testID="complete-purchase"
        />
      </ScrollView>
    </KIVLayout>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 8 },
  heading: { ...fonts.bold, fontWeight: 'bold', marginVertical: 8 },
  pay: { marginTop: 16 },
});
