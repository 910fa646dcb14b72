/*
 * Supplies the places, cities and distances that the invented map and its searches are built on.
 * Fixed rows and lists of streets are turned into one list of `Place` records, held as state. Any
 * coordinates can be matched to a city, because the nearest centre is taken however far it is;
 * postal addresses and the country of a street come from that match. Distances are measured along
 * the globe, in metres. The terrain reads the same city centres, so moving one also moves the land
 * and the built-up area around it.
 */
import { createState } from '../../kit/state.ts';

/**
 * A point of interest or a plain street address. Both kinds share this shape, and a street address
 * has neither `id` nor `category`.
 */
export interface Place {
  /** Only a place that somebody has picked has one. */
  id?: string;
  /**
   * Set on both kinds, unlike `id`: "node/forno-solferino" for a row of the tables, "way/Milan/0"
   * for the first street of Milan.
   */
  providerId: string;
  name: string;
  /**
   * Empty for a street address, whose `name` already holds the street and number.
   */
  address: string;
  category?: string;
  city: string;
  countryCode: string;
  /**
   * In decimal degrees, north and east positive, so Lisbon and New York have a negative `lng`.
   */
  lat: number;
  lng: number;
}

/**
 * The order matters: `placeOf` takes the values apart by position, and swapping `lat` and `lng`
 * would still pass the type check.
 */
type Row = [
  id: string,
  name: string,
  category: string | undefined,
  address: string,
  lat: number,
  lng: number,
];

/**
 * The ids share one namespace with the tables below, since `findPlace` searches them all together
 * and stops at the first match.
 */
const MILAN: Row[] = [
  ['market', 'Canal street market', 'marketplace', 'Navigli, Milan', 45.451904, 9.174631],
  ['forno-solferino', 'Forno Solferino', 'bakery', 'Via Solferino 9', 45.474913, 9.187214],
  ['trattoria-brera', 'Trattoria del Cortile', 'restaurant', 'Via Fiori Chiari 14', 45.472431, 9.186922],
  ['pizza-isola', 'Pizza Isola', 'pizza', 'Via Borsieri 21', 45.487203, 9.189145],
  ['kiosk-burger', 'Kiosk Burger', 'fast_food', 'Corso Buenos Aires 30', 45.478214, 9.209871],
  ['bar-ponte', 'Bar del Ponte', 'bar', 'Alzaia Naviglio Grande 8', 45.452637, 9.175362],
  ['gelato-luna', 'Gelato Luna', 'ice_cream', 'Corso di Porta Ticinese 40', 45.457118, 9.181206],
  ['hotel-aria', 'Hotel Aria', 'hotel', 'Via Vittor Pisani 18', 45.482409, 9.201553],
  ['ostello-lambrate', 'Ostello Lambrate', 'hostel', 'Via Conte Rosso 12', 45.484316, 9.240712],
  ['museo-forma', 'Museo della Forma', 'museum', 'Viale Alemagna 4', 45.472018, 9.173655],
  ['castle-gardens', 'Castle Gardens', 'park', 'Piazza Castello 3', 45.472904, 9.177391],
  ['campo-lido', 'Campo Lido', 'sports_centre', 'Piazzale Lotto 15', 45.479122, 9.144083],
  ['cinema-aurora', 'Cinema Aurora', 'cinema', 'Via Torino 64', 45.460271, 9.182847],
  ['biblioteca-sud', 'Biblioteca Sud', 'library', 'Corso di Porta Vigentina 15', 45.454412, 9.195316],
  ['farmacia-duomo', 'Farmacia della Piazza', 'pharmacy', 'Via Mazzini 2', 45.463017, 9.188741],
  ['clinica-sempione', 'Clinica Sempione', 'clinic', 'Corso Sempione 41', 45.481816, 9.165207],
  ['stazione-nord', 'Stazione Nord', 'train_station', 'Piazza Luigi di Savoia 1', 45.486102, 9.204903],
  [
    'parking-repubblica',
    'Parcheggio Repubblica',
    'parking',
    'Piazza della Repubblica 10',
    45.480033,
    9.196874,
  ],
  ['libreria-carta', 'Libreria Carta', 'shop', 'Via Tadino 11', 45.475891, 9.206442],
  ['super-verde', 'Super Verde', 'supermarket', 'Viale Monza 27', 45.489704, 9.216835],
  ['officina-bici', 'Officina Bici', 'workshop', 'Via Savona 33', 45.452201, 9.164118],
];

const ROME: Row[] = [
  ['osteria-fiume', 'Osteria del Fiume', 'restaurant', 'Via della Lungaretta 22', 41.889017, 12.470834],
  ['caffe-monti', 'Caffè Monti', 'cafe', 'Via del Boschetto 51', 41.895902, 12.491603],
  ['pub-ostiense', 'Pub Ostiense', 'pub', 'Via Ostiense 108', 41.869214, 12.479035],
  ['hotel-colle', 'Hotel del Colle', 'hotel', 'Via Sistina 70', 41.904318, 12.486127],
  ['galleria-sette', 'Galleria Sette', 'gallery', 'Via Margutta 19', 41.908512, 12.479426],
  ['old-aqueduct', 'Old aqueduct', 'historic', 'Via Lemonia 256', 41.852906, 12.557218],
  ['giardino-aranci', 'Giardino degli Aranci', 'garden', 'Piazza Pietro d’Illiria 2', 41.884615, 12.479803],
  ['teatro-piccolo', 'Teatro Piccolo', 'theatre', 'Via Nazionale 183', 41.899706, 12.490248],
  ['scuola-prati', 'Scuola Prati', 'school', 'Via Cola di Rienzo 140', 41.907034, 12.463815],
  ['ospedale-isola', 'Ospedale dell’Isola', 'hospital', 'Via Tiburtina 12', 41.897219, 12.512604],
  ['terminal-bus', 'Terminal Bus', 'bus_station', 'Largo Guido Mazzoni 4', 41.910427, 12.529316],
  ['mercato-testaccio', 'Mercato del Monte', 'market', 'Via Galvani 40', 41.876613, 12.473108],
  ['boutique-corso', 'Boutique Corso', 'boutique', 'Via del Corso 98', 41.904806, 12.479911],
];

/**
 * City and country code come before the usual row, because they differ from line to line. `places`
 * splits them off and hands the rest to `placeOf`.
 */
const ELSEWHERE: [city: string, countryCode: string, ...Row][] = [
  ['Braies', 'IT', 'lake', 'Lago di Braies', 'attraction', 'Braies, South Tyrol', 46.694722, 12.085278],
  ['Turin', 'IT', 'roast', 'Daily Roast', 'cafe', 'Via Po 18, Turin', 45.068512, 7.690348],
  ['Lisbon', 'PT', 'lumen', 'Café Lumen', 'cafe', 'Rua da Rosa 12', 38.7122, -9.1447],
  ['Canazei', 'IT', 'sella', 'Passo Sella', 'park', 'Strada Statale 242', 46.508, 11.767],
  ['Paris', 'FR', 'atelier', 'Atelier Canal', 'arts_centre', 'Quai de Valmy 61', 48.8712, 2.3653],
  ['Berlin', 'DE', 'kiez', 'Kiez Kino', 'cinema', 'Oranienstrasse 40', 52.5018, 13.4189],
];

// Addresses, which a search finds and nobody has picked yet. They lie in a ring round each centre.
const STREETS = {
  Milan:
    'Via Solferino 12; Via Roma 1; Via Roma 3; Via Torino 10; Via Savona 7; Via Tortona 21; Corso Buenos Aires 5; Corso Sempione 18; Viale Monza 90; Piazza Castello 1; Via Brera 8',
  Rome: 'Via del Corso 12; Via Nazionale 20; Via Cavour 44; Via Ostiense 15; Via Appia Nuova 200; Via Merulana 63; Via Cola di Rienzo 8; Viale Trastevere 31; Via Tiburtina 101',
  Turin: 'Via Po 4; Corso Francia 30; Via Garibaldi 11',
  Paris: 'Rue de Rivoli 20; Boulevard Voltaire 61; Rue Oberkampf 9',
  Berlin: 'Torstraße 12; Kantstraße 40; Bergmannstraße 7',
  Madrid: 'Calle de Alcalá 15; Gran Vía 42; Calle de Fuencarral 8',
  Lisbon: 'Rua Augusta 24; Avenida da Liberdade 110; Rua da Bica 3',
  London: 'Baker Street 18; Brick Lane 55; Upper Street 101',
  'New York': 'Broadway 210; Bedford Avenue 88; West 4th Street 31',
  Mumbai: 'Linking Road 14; Marine Drive 70; Hill Road 5',
  Dubai: 'Al Wasl Road 33; Jumeirah Street 120; Al Rigga Road 9',
  Shanghai: 'Nanjing Road 300; Anfu Road 27; Yongkang Road 6',
};

/**
 * Each city that has an entry in `STREETS` needs one here with exactly the same name, or its
 * streets would be laid round the wrong centre. `street` and `postcode` are the one address that
 * `addressNear` gives for the whole city.
 */
export const CITIES = [
  {
    city: 'Milan',
    street: 'Via Brera 28',
    postcode: '20121',
    state: 'Lombardy',
    country: 'Italy',
    countryCode: 'IT',
    lat: 45.4642,
    lng: 9.19,
  },
  {
    city: 'Rome',
    street: 'Via Margutta 51',
    postcode: '00186',
    state: 'Lazio',
    country: 'Italy',
    countryCode: 'IT',
    lat: 41.8967,
    lng: 12.4822,
  },
  {
    city: 'Turin',
    street: 'Via Lagrange 7',
    postcode: '10123',
    state: 'Piedmont',
    country: 'Italy',
    countryCode: 'IT',
    lat: 45.0703,
    lng: 7.6869,
  },
  {
    city: 'Paris',
    street: 'Rue des Archives 18',
    postcode: '75004',
    state: 'Île-de-France',
    country: 'France',
    countryCode: 'FR',
    lat: 48.8566,
    lng: 2.3522,
  },
  {
    city: 'Berlin',
    street: 'Auguststraße 30',
    postcode: '10119',
    state: 'Berlin',
    country: 'Germany',
    countryCode: 'DE',
    lat: 52.52,
    lng: 13.405,
  },
  {
    city: 'Madrid',
    street: 'Calle del Pez 21',
    postcode: '28014',
    state: 'Madrid',
    country: 'Spain',
    countryCode: 'ES',
    lat: 40.4168,
    lng: -3.7038,
  },
  {
    city: 'Lisbon',
    street: 'Rua do Norte 14',
    postcode: '1100-053',
    state: 'Lisbon',
    country: 'Portugal',
    countryCode: 'PT',
    lat: 38.7223,
    lng: -9.1393,
  },
  {
    city: 'London',
    street: 'Lamb Street 9',
    postcode: 'NW1 6XE',
    state: 'England',
    country: 'United Kingdom',
    countryCode: 'GB',
    lat: 51.5072,
    lng: -0.1276,
  },
  {
    city: 'New York',
    street: 'Mercer Street 77',
    postcode: '10013',
    state: 'New York',
    country: 'United States',
    countryCode: 'US',
    lat: 40.7128,
    lng: -74.006,
  },
  {
    city: 'Mumbai',
    street: 'Carter Road 22',
    postcode: '400050',
    state: 'Maharashtra',
    country: 'India',
    countryCode: 'IN',
    lat: 19.076,
    lng: 72.8777,
  },
  {
    city: 'Dubai',
    street: 'Al Safa Street 16',
    postcode: '',
    state: 'Dubai',
    country: 'United Arab Emirates',
    countryCode: 'AE',
    lat: 25.2048,
    lng: 55.2708,
  },
  {
    city: 'Shanghai',
    street: 'Wukang Road 40',
    postcode: '200001',
    state: 'Shanghai',
    country: 'China',
    countryCode: 'CN',
    lat: 31.2304,
    lng: 121.4737,
  },
];

/**
 * Builds the provider's id from the row's own id, so the two stay in step.
 */
const placeOf = (city: string, countryCode: string, row: Row): Place => {
  const [id, name, category, address, lat, lng] = row;
  return { id, providerId: `node/${id}`, name, category, address, city, countryCode, lat, lng };
};

function streetsOf(city: keyof typeof STREETS): Place[] {
  // A centre is at distance 0 from itself, so `cityNear` gives back the very entry that was found.
  // The point 0, 0 only stands in for a name that `CITIES` lacks, and would pick the city nearest
  // to it.
  const centre = cityNear(CITIES.find((entry) => entry.city === city) ?? { lat: 0, lng: 0 });
  // Each street turns 2.4 radians, about 137 degrees, further round the centre and lies a little
  // further out, so that no two fall on one spot. The first of Milan has sine 0 and cosine 1 and
  // lies at 45.4642, 9.199; the second at about 45.4691, 9.1821. The reach in longitude is larger,
  // as a degree of it covers less ground away from the equator. The index is also part of
  // `providerId`, so inserting a street in the middle renumbers those after it.
  return STREETS[city].split('; ').map((name, index) => ({
    providerId: `way/${city}/${index}`,
    name,
    address: '',
    city,
    countryCode: centre.countryCode,
    lat: centre.lat + Math.sin(index * 2.4) * (0.006 + index * 0.0012),
    lng: centre.lng + Math.cos(index * 2.4) * (0.009 + index * 0.0017),
  }));
}

/** Every place that the map-data provider knows. */
export const places = createState((): Place[] => [
  ...MILAN.map((row) => placeOf('Milan', 'IT', row)),
  ...ROME.map((row) => placeOf('Rome', 'IT', row)),
  ...ELSEWHERE.map(([city, countryCode, ...row]) => placeOf(city, countryCode, row)),
  ...(Object.keys(STREETS) as (keyof typeof STREETS)[]).flatMap(streetsOf),
]);

/** Where somebody in that city stands, as a postal address. */
export function addressNear(point: Point) {
  // The street is the city's fixed one, not the one closest to the point: 45.47, 9.18 gives Via
  // Brera 28, 20121 Milan. `province` repeats the city, while `state` is the region.
  const { city, street, postcode, state, countryCode } = cityNear(point);
  return { line1: street, city, postcode, countryCode, state, province: city };
}

/**
 * Street addresses have no id, so without the first test a lookup of undefined would return one of
 * them. The id may be of any type; anything but an equal string finds nothing.
 */
export const findPlace = (id: unknown) => places().find((place) => place.id !== undefined && place.id === id);

interface Point {
  lat: number;
  lng: number;
}

/**
 * Twice the mean radius of 6,371 km, which takes in the factor 2 of the haversine formula.
 */
const EARTH_DIAMETER_M = 12_742_000;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/**
 * The haversine distance. One degree of latitude comes to about 111,195 m. Points on either side
 * of the date line come out close together, because the squared sine is the same for a difference
 * of 359 degrees as for 1.
 */
export function metresBetween(a: Point, b: Point): number {
  const half = (from: number, to: number) => Math.sin(toRadians(to - from) / 2) ** 2;
  const square =
    half(a.lat, b.lat) + Math.cos(toRadians(a.lat)) * Math.cos(toRadians(b.lat)) * half(a.lng, b.lng);
  return EARTH_DIAMETER_M * Math.asin(Math.sqrt(square));
}

/**
 * Sorts a copy, which matters because `cityNear` passes the shared `CITIES`. Items equally far
 * away keep their order. The seed of `places` gets here through `streetsOf` and `cityNear`, so it
 * must not run before this constant is set.
 */
export const nearestFirst = <T extends Point>(items: readonly T[], point: Point) =>
  items.toSorted((a, b) => metresBetween(a, point) - metresBetween(b, point));

export function cityNear(point: Point) {
  const [nearest] = nearestFirst(CITIES, point);
  // Happens only if `CITIES` is empty; it also lets the return type leave out undefined.
  if (!nearest) throw new Error('There is no city.');
  return nearest;
}
