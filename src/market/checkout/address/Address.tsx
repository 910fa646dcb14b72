/*
 * Lets a member enter a delivery address, either as the first step of paying for a cart or simply
 * to save it. One editor from useAddressForm holds the form, and its three sources write to it:
 * the position found by LocationCard, a choice in SavedAddresses and typing in AddressFields. The
 * button at the bottom calls the editor's onNext in both cases, and the editor was given the cart,
 * or its absence, at the start.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomBar } from '@/market/checkout/BottomBar';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BigButton } from '@/ui/buttons/BigButton';
import { CheckoutHeader } from '@/ui/checkout/CheckoutHeader';
import { cs } from '@/ui/checkout/cs';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { CheckOutProductHeader } from '@/ui/older/CheckOutProductHeader';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { AddressFields } from './AddressFields';
import { addressStrings } from './addressStrings';
import { LocationCard } from './LocationCard';
import { SavedAddresses } from './SavedAddresses';
import { useAddressForm } from './useAddressForm';

export function Address() {
  // Present when the screen is opened from a checkout. It decides the header, the button's text
  // and icon, and what the editor works with.
  const { data: cart } = useRouteParams(screens.address);
  const strings = usePackWithoutArabic(addressStrings);
  // Used for the header without a cart, which is wrapped in a view with this padding;
  // CheckoutHeader is given no inset from here.
  const { top } = useSafeAreaInsets();
  const editor = useAddressForm(cart);

  // Only the loading of countries holds back the form. After a failure it still shows, because
  // AddressFields offers the retry in place of the country list. The error stands in the bottom
  // bar, outside the scroll view, so it stays in sight wherever the form is scrolled to.
  return (
    <Form sending={editor.sending} title={strings.title}>
      <View style={cs.screen}>
        {cart ? (
          <CheckoutHeader title={strings.title} step={1} />
        ) : (
          <View style={{ paddingTop: top }}>
            <CheckOutProductHeader title={strings.title} />
          </View>
        )}
        {editor.countries.status === 'loading' ? (
          <LoadingState />
        ) : (
          <FormScrollView contentContainerStyle={[cs.pad, styles.content]}>
            <LocationCard onFound={editor.fillFromPosition} />
            <SavedAddresses chosenId={editor.form.savedId} onChoose={editor.chooseSaved} />
            <SectionTitle title={strings.details} />
            <FieldProblems value={editor.fields.shown}>
              <AddressFields editor={editor} />
            </FieldProblems>
          </FormScrollView>
        )}
        <BottomBar>
          {editor.error && <Notice tone="danger" message={editor.error} />}
          <BigButton
            title={cart ? strings.toPayment : strings.save}
            icon={cart ? 'arrow-right' : 'check'}
            loading={editor.sending.busy}
            onPress={editor.onNext}
          />
        </BottomBar>
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 4, paddingBottom: 24 } });
