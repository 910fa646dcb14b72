import { definePack } from '@/i18n/definePack';

/** The texts of the shipping profiles, alike in every language. */
export const shippingTexts = definePack(
  {
    en: {
      profiles: 'Shipping profiles',
      profilesText:
        "Choose the countries you deliver to. Shipping costs are calculated automatically from your store address to the buyer's country, based on parcel weight and average courier rates.",
      noAreas: 'NO SHIPPING AREAS',
      noAreasText:
        "Buyers can't order from this store yet. Tap to add where you ship and your price (you can deliver by hand too).",
      dhlService: 'DHL service',
      products: '{count} products',

      title: 'Shipping & delivery',
      eyebrow: 'Seller · shipping',
      done: 'Done',
      cancel: 'Cancel',
      costsTitle: 'Automatic shipping costs',
      costsText:
        "Just pick the countries you deliver to. We calculate the cost for each order from your store address to the buyer's country and the parcel weight, using average courier rates (UPS, DHL, Chronopost).",
      seeTable: 'See rate table',
      hideTable: 'Hide rate table',
      zone: 'Zone',
      tableNote: 'USD per parcel. Over 30 kg a small extra per kg applies.',
      profileName: 'Profile name · only you see this',
      profileNameExample: 'e.g. Europe standard',
      stores: 'Stores',
      addStoreLink: '+ Add store',
      addFirstStore: 'Add the store this profile applies to',
      removeStore: 'Remove store from this profile',
      shipsFrom: 'Ships from',
      noOrigin: 'Add your store address — costs are calculated from it',
      deliversTo: 'Delivers to · {count} countries',
      deliversToOne: 'Delivers to · 1 country',
      addCountries: '+ Add countries',
      removeCountry: 'Remove {country}',
      estimate: '{zone} · from {from} · 1 kg {perKg1} · 5 kg {perKg5}',
      noCountries: "No countries yet: buyers can't order from this store until you add where you deliver.",
      stopTitle: 'Stop shipping here?',
      stopText: "{country} will be removed from your shipping areas. Buyers there won't be able to order.",
      remove: 'Remove',
      notLoaded: "Couldn't load the shipping areas",
      notSaved: "Couldn't save. Please try again.",
      noCountryChosen: 'Please select at least one country',
      added: 'Added: {countries}',
      alreadyAdded: 'This country is already in your shipping areas',
      notAdded: "Couldn't add the countries. Try again.",
      notRemoved: "Couldn't remove the country. Try again.",

      profileEyebrow: 'Shipping profile',
      addStore: 'Add store',
      noStores: "You don't have any stores yet.",
      save: 'Save',
      saveCount: 'Save ({count})',

      createArea: 'Create area',
      areaName: 'Area name (customers won’t see this)',
      areaNameExample: 'e.g. Europe, Italy…',
      countries: 'Countries',
      countSelected: '{count} selected',
      searchCountry: 'Search a country',
      noneFound: 'No countries found.',
      create: 'Create',
    },
  },
  { limited: true },
);
