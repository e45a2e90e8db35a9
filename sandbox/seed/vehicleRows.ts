/** The makes in the order in which they are offered: those that drive in Cameroon most come first. */
export const makeRows: readonly (readonly [name: string, country: string, ...aliases: string[]])[] = [
  ['Toyota', 'JP'],
  ['Mercedes-Benz', 'DE', 'Mercedes', 'Benz'],
  ['Hyundai', 'KR'],
  ['Nissan', 'JP'],
  ['Kia', 'KR'],
  ['Mitsubishi', 'JP'],
  ['Suzuki', 'JP', 'Maruti'],
  ['Peugeot', 'FR'],
  ['Renault', 'FR'],
  ['Ford', 'US'],
  ['Honda', 'JP'],
  ['Volkswagen', 'DE', 'VW'],
  ['BMW', 'DE', 'Bimmer'],
  ['Lexus', 'JP'],
  ['Land Rover', 'GB', 'Range Rover'],
  ['Isuzu', 'JP'],
  ['Dacia', 'RO'],
  ['Bajaj', 'IN', 'Boxer'],
  ['Haval', 'CN'],
  ['Great Wall', 'CN', 'GWM'],
  ['Chery', 'CN'],
  ['BYD', 'CN', 'Build Your Dreams'],
  ['Geely', 'CN'],
  ['Changan', 'CN'],
  ['JAC', 'CN'],
  ['Dongfeng', 'CN', 'DFM'],
  ['Foton', 'CN'],
  ['Sinotruk', 'CN', 'Howo'],
];

/**
 * One generation a line: make | model | body | generation | years built | its engines, each as
 * name/hp/cc/fuel/gearbox/driven wheels.
 */
export const generationRows = `
Toyota | Corolla | SEDAN | E120 | 2001-2007 | 1.4 VVT-i/97/1398/PETROL/MANUAL/FWD; 1.6 VVT-i/110/1598/PETROL/AUTOMATIC/FWD; 2.0 D-4D/90/1995/DIESEL/MANUAL/FWD
Toyota | Corolla | SEDAN | E140 | 2007-2013 | 1.6 Dual VVT-i/124/1598/PETROL/MANUAL/FWD; 1.4 D-4D/90/1364/DIESEL/MANUAL/FWD
Toyota | Corolla | SEDAN | E170 | 2013-2019 | 1.6 Dual VVT-i/132/1598/PETROL/CVT/FWD; 1.8 Dual VVT-i/140/1798/PETROL/CVT/FWD
Toyota | Corolla | SEDAN | E210 | 2019- | 1.6 VVT-i/132/1598/PETROL/CVT/FWD; 1.8 Hybrid/122/1798/HYBRID/CVT/FWD
Toyota | Yaris | HATCHBACK | XP90 | 2005-2011 | 1.0 VVT-i/69/998/PETROL/MANUAL/FWD; 1.3 VVT-i/87/1298/PETROL/MANUAL/FWD
Toyota | Yaris | HATCHBACK | XP130 | 2011-2020 | 1.3 Dual VVT-i/99/1329/PETROL/MANUAL/FWD; 1.5 Hybrid/100/1497/HYBRID/CVT/FWD
Toyota | Carina E | SEDAN | T190 | 1992-1997 | 1.6/107/1587/PETROL/MANUAL/FWD; 2.0 D/73/1975/DIESEL/MANUAL/FWD
Toyota | Avensis | SEDAN | T250 | 2003-2008 | 1.8 VVT-i/129/1794/PETROL/MANUAL/FWD; 2.0 D-4D/126/1998/DIESEL/MANUAL/FWD
Toyota | RAV4 | SUV | XA30 | 2006-2012 | 2.0 VVT-i/152/1998/PETROL/AUTOMATIC/AWD; 2.2 D-4D/136/2231/DIESEL/MANUAL/AWD
Toyota | RAV4 | SUV | XA40 | 2013-2018 | 2.0 Valvematic/151/1987/PETROL/CVT/AWD; 2.5 Dual VVT-i/180/2494/PETROL/AUTOMATIC/AWD
Toyota | RAV4 | SUV | XA50 | 2019- | 2.0/175/1987/PETROL/CVT/AWD; 2.5 Hybrid/222/2487/HYBRID/CVT/AWD
Toyota | Land Cruiser Prado | SUV | J120 | 2002-2009 | 3.0 D-4D/173/2982/DIESEL/AUTOMATIC/4WD; 4.0 V6/249/3956/PETROL/AUTOMATIC/4WD
Toyota | Land Cruiser Prado | SUV | J150 | 2009-2023 | 2.8 D-4D/177/2755/DIESEL/AUTOMATIC/4WD; 2.7 VVT-i/163/2694/PETROL/MANUAL/4WD
Toyota | Hilux | PICKUP | AN10 | 2005-2015 | 2.5 D-4D/144/2494/DIESEL/MANUAL/4WD; 3.0 D-4D/171/2982/DIESEL/MANUAL/4WD
Toyota | Hilux | PICKUP | AN120 | 2015- | 2.4 D-4D/150/2393/DIESEL/MANUAL/4WD; 2.8 D-4D/204/2755/DIESEL/AUTOMATIC/4WD
Toyota | Hiace | MINIBUS | H200 | 2004-2019 | 2.5 D-4D/102/2494/DIESEL/MANUAL/RWD; 2.7 VVT-i/151/2694/PETROL/MANUAL/RWD
Mercedes-Benz | C-Class | SEDAN | W203 | 2000-2007 | C 180/129/1998/PETROL/AUTOMATIC/RWD; C 220 CDI/143/2148/DIESEL/AUTOMATIC/RWD
Mercedes-Benz | C-Class | SEDAN | W204 | 2007-2014 | C 180/156/1597/PETROL/AUTOMATIC/RWD; C 220 CDI/170/2143/DIESEL/AUTOMATIC/RWD
Mercedes-Benz | E-Class | SEDAN | W211 | 2002-2009 | E 200 Kompressor/184/1796/PETROL/AUTOMATIC/RWD; E 220 CDI/150/2148/DIESEL/AUTOMATIC/RWD
Mercedes-Benz | GLK | SUV | X204 | 2008-2015 | GLK 220 CDI/170/2143/DIESEL/AUTOMATIC/AWD; GLK 350/306/3498/PETROL/AUTOMATIC/AWD
Mercedes-Benz | Sprinter | VAN | W906 | 2006-2018 | 313 CDI/129/2143/DIESEL/MANUAL/RWD
Mercedes-Benz | Actros | TRUCK | MP3 | 2008-2011 | 1841/408/11946/DIESEL/MANUAL/RWD
Hyundai | i10 | HATCHBACK | IA | 2013-2019 | 1.0 MPi/66/998/PETROL/MANUAL/FWD; 1.2 MPi/87/1248/PETROL/AUTOMATIC/FWD
Hyundai | Accent | SEDAN | RB | 2010-2017 | 1.4 MPi/107/1396/PETROL/MANUAL/FWD; 1.6 CRDi/128/1582/DIESEL/MANUAL/FWD
Hyundai | Elantra | SEDAN | MD | 2010-2015 | 1.6 MPi/132/1591/PETROL/AUTOMATIC/FWD
Hyundai | Tucson | SUV | LM | 2009-2015 | 2.0 MPi/166/1998/PETROL/AUTOMATIC/FWD; 2.0 CRDi/136/1995/DIESEL/MANUAL/AWD
Hyundai | Tucson | SUV | TL | 2015-2020 | 1.6 GDi/132/1591/PETROL/MANUAL/FWD; 2.0 CRDi/185/1995/DIESEL/AUTOMATIC/AWD
Hyundai | Santa Fe | SUV | DM | 2012-2018 | 2.2 CRDi/197/2199/DIESEL/AUTOMATIC/AWD
Nissan | Almera | SEDAN | N16 | 2000-2006 | 1.5/90/1498/PETROL/MANUAL/FWD
Nissan | X-Trail | SUV | T31 | 2007-2013 | 2.0/141/1997/PETROL/CVT/AWD; 2.0 dCi/150/1995/DIESEL/MANUAL/AWD
Nissan | Qashqai | SUV | J11 | 2013-2021 | 1.2 DIG-T/115/1197/PETROL/MANUAL/FWD; 1.5 dCi/110/1461/DIESEL/MANUAL/FWD
Nissan | Navara | PICKUP | D40 | 2005-2015 | 2.5 dCi/190/2488/DIESEL/MANUAL/4WD
Nissan | Patrol | SUV | Y61 | 1997-2013 | 3.0 DDTi/158/2953/DIESEL/MANUAL/4WD
Kia | Picanto | HATCHBACK | TA | 2011-2017 | 1.0 MPi/69/998/PETROL/MANUAL/FWD
Kia | Rio | HATCHBACK | UB | 2011-2017 | 1.4 CVVT/109/1396/PETROL/MANUAL/FWD
Kia | Sportage | SUV | SL | 2010-2015 | 2.0 CVVT/163/1998/PETROL/AUTOMATIC/FWD; 2.0 CRDi/136/1995/DIESEL/MANUAL/AWD
Kia | Sorento | SUV | XM | 2009-2014 | 2.2 CRDi/197/2199/DIESEL/AUTOMATIC/AWD
Mitsubishi | Pajero | SUV | V80 | 2006-2021 | 3.2 DI-D/200/3200/DIESEL/AUTOMATIC/4WD
Mitsubishi | L200 | PICKUP | KB4T | 2006-2015 | 2.5 DI-D/136/2477/DIESEL/MANUAL/4WD
Suzuki | Alto | HATCHBACK | K10 | 2014- | 1.0/68/998/PETROL/MANUAL/FWD
Suzuki | Swift | HATCHBACK | AZ | 2017- | 1.2 DualJet/90/1242/PETROL/MANUAL/FWD; 1.2 Mild Hybrid/83/1197/MILD_HYBRID/MANUAL/FWD
Suzuki | Grand Vitara | SUV | JT | 2005-2015 | 2.0/140/1995/PETROL/MANUAL/4WD
Peugeot | 206 | HATCHBACK | T1 | 1998-2010 | 1.4/75/1360/PETROL/MANUAL/FWD; 1.4 HDi/68/1398/DIESEL/MANUAL/FWD
Peugeot | 307 | HATCHBACK | T5 | 2001-2008 | 1.6 16V/110/1587/PETROL/MANUAL/FWD; 2.0 HDi/107/1997/DIESEL/MANUAL/FWD
Peugeot | 3008 | SUV | P84 | 2016- | 1.6 THP/165/1598/PETROL/AUTOMATIC/FWD; 1.5 BlueHDi/130/1499/DIESEL/AUTOMATIC/FWD
Peugeot | Partner | VAN | B9 | 2008-2018 | 1.6 HDi/90/1560/DIESEL/MANUAL/FWD
Renault | Clio | HATCHBACK | III | 2005-2014 | 1.2 16V/75/1149/PETROL/MANUAL/FWD; 1.5 dCi/85/1461/DIESEL/MANUAL/FWD
Renault | Mégane | HATCHBACK | II | 2002-2009 | 1.6 16V/113/1598/PETROL/MANUAL/FWD; 1.5 dCi/106/1461/DIESEL/MANUAL/FWD
Renault | Kangoo | VAN | II | 2008-2021 | 1.5 dCi/90/1461/DIESEL/MANUAL/FWD
Ford | Ranger | PICKUP | T6 | 2011-2022 | 2.2 TDCi/150/2198/DIESEL/MANUAL/4WD; 3.2 TDCi/200/3198/DIESEL/AUTOMATIC/4WD
Ford | Focus | HATCHBACK | Mk2 | 2004-2011 | 1.6 Ti-VCT/115/1596/PETROL/MANUAL/FWD; 1.6 TDCi/109/1560/DIESEL/MANUAL/FWD
Honda | Civic | SEDAN | FD | 2005-2011 | 1.8 i-VTEC/140/1799/PETROL/AUTOMATIC/FWD
Honda | CR-V | SUV | RE | 2006-2012 | 2.0 i-VTEC/150/1997/PETROL/AUTOMATIC/AWD; 2.2 i-CTDi/140/2204/DIESEL/MANUAL/AWD
Volkswagen | Golf | HATCHBACK | V | 2003-2008 | 1.6 FSI/115/1598/PETROL/MANUAL/FWD; 1.9 TDI/105/1896/DIESEL/MANUAL/FWD
Volkswagen | Golf | HATCHBACK | VI | 2008-2013 | 1.4 TSI/122/1390/PETROL/DUAL_CLUTCH/FWD; 2.0 TDI/140/1968/DIESEL/MANUAL/FWD
Volkswagen | Passat | SEDAN | B6 | 2005-2010 | 2.0 TDI/140/1968/DIESEL/DUAL_CLUTCH/FWD
Volkswagen | Tiguan | SUV | 5N | 2007-2016 | 2.0 TDI/140/1968/DIESEL/MANUAL/AWD
BMW | 3 Series | SEDAN | E90 | 2005-2012 | 318i/143/1995/PETROL/AUTOMATIC/RWD; 320d/177/1995/DIESEL/AUTOMATIC/RWD
BMW | X5 | SUV | E70 | 2006-2013 | 3.0d/235/2993/DIESEL/AUTOMATIC/AWD; 4.8i/355/4799/PETROL/AUTOMATIC/AWD
Lexus | RX | SUV | AL10 | 2009-2015 | RX 350/277/3456/PETROL/AUTOMATIC/AWD; RX 450h/299/3456/HYBRID/CVT/AWD
Land Rover | Range Rover Sport | SUV | L494 | 2013-2022 | SDV6/306/2993/DIESEL/AUTOMATIC/AWD; P400e/404/1997/PHEV/AUTOMATIC/AWD
Land Rover | Defender | SUV | L316 | 2007-2016 | 2.2 TD4/122/2198/DIESEL/MANUAL/4WD
Isuzu | D-Max | PICKUP | RT50 | 2012-2020 | 2.5 Ddi/136/2499/DIESEL/MANUAL/4WD
Dacia | Logan | SEDAN | L90 | 2004-2012 | 1.4 MPI/75/1390/PETROL/MANUAL/FWD
Dacia | Duster | SUV | HS | 2010-2017 | 1.6 16V/105/1598/PETROL/MANUAL/FWD; 1.5 dCi/110/1461/DIESEL/MANUAL/AWD
Bajaj | Boxer BM 100 | MOTORCYCLE | BM | 2010- | 100/8/99/PETROL/MANUAL/RWD
Bajaj | Boxer BM 150 | MOTORCYCLE | BM | 2012- | 150/12/145/PETROL/MANUAL/RWD
Haval | H6 | SUV | B01 | 2020- | 2.0T/204/1967/PETROL/DUAL_CLUTCH/FWD; 1.5 HEV/243/1497/HYBRID/DUAL_CLUTCH/FWD
Haval | Jolion | SUV | A01 | 2020- | 1.5T/143/1497/PETROL/DUAL_CLUTCH/FWD
Great Wall | Wingle 5 | PICKUP | W5 | 2010- | 2.0 TCI/140/1996/DIESEL/MANUAL/4WD
Chery | Tiggo 7 | SUV | T1E | 2020- | 1.5T/147/1498/PETROL/CVT/FWD
BYD | Atto 3 | SUV | EA1 | 2022- | 60 kWh/204//BEV/AUTOMATIC/FWD
BYD | Song Plus | SUV | SA3 | 2020- | DM-i/197/1498/PHEV/CVT/FWD
Geely | Coolray | SUV | SX11 | 2018- | 1.5T/177/1477/PETROL/DUAL_CLUTCH/FWD
Changan | CS35 Plus | SUV | S111 | 2018- | 1.4T/158/1392/PETROL/DUAL_CLUTCH/FWD
JAC | T6 | PICKUP | HFC | 2015- | 2.0 CTI/136/1999/DIESEL/MANUAL/4WD
Dongfeng | Rich 6 | PICKUP | ZG24 | 2018- | 2.5 dCi/190/2488/DIESEL/MANUAL/4WD
Foton | Tunland | PICKUP | P201 | 2012- | 2.8 ISF/163/2776/DIESEL/MANUAL/4WD
Sinotruk | Howo 371 | TRUCK | A7 | 2008- | WD615/371/9726/DIESEL/MANUAL/RWD
`;

/**
 * A pair of exactly two labels, English first. Unlike the rows of makes above, it has no room for
 * aliases: a third string would not compile. Both places are needed even where the languages
 * agree, as with 'Minibus'.
 */
type Labels = Readonly<Record<string, readonly [en: string, fr: string]>>;

/**
 * Leads from a list's name to a code and then to its labels. The codes in generationRows must
 * exist here: the body in body_types, and an engine's last three parts in powertrains,
 * transmissions and drive_types. So PETROL/MANUAL/FWD reads 'Essence', 'Manuelle', 'Traction' in
 * French. Those rows are plain text, so the compiler does not catch a misspelt code. A code is
 * unique only within its list: PASSENGER_TRANSPORT is 'Transport de personnes' as a usage but
 * 'Transport en commun' as a vehicle class. Some codes, such as ESTATE and LPG, occur in no row.
 */
export const referenceLists: Readonly<Record<string, Labels>> = {
  body_types: {
    SEDAN: ['Sedan', 'Berline'],
    HATCHBACK: ['Hatchback', 'Citadine / compacte'],
    ESTATE: ['Estate', 'Break'],
    SUV: ['SUV / 4x4', 'SUV / 4x4'],
    PICKUP: ['Pick-up', 'Pick-up'],
    COUPE: ['Coupé', 'Coupé'],
    VAN: ['Van', 'Fourgon'],
    MINIBUS: ['Minibus', 'Minibus'],
    BUS: ['Coach', 'Autocar'],
    TRUCK: ['Truck', 'Camion'],
    MOTORCYCLE: ['Motorcycle', 'Moto'],
    TRICYCLE: ['Tricycle', 'Tricycle'],
  },
  usage_types: {
    PRIVATE_PERSONAL: ['Private, for myself', 'Privé, pour moi-même'],
    PRIVATE_FAMILY: ['Private, for the family', 'Privé, pour la famille'],
    COMMERCIAL: ['For my business', 'Pour mon activité'],
    TAXI: ['Taxi', 'Taxi'],
    MOTO_TAXI: ['Motorcycle taxi', 'Moto-taxi'],
    PASSENGER_TRANSPORT: ['Passenger transport', 'Transport de personnes'],
    GOODS_TRANSPORT: ['Goods transport', 'Transport de marchandises'],
    DELIVERY: ['Delivery', 'Livraison'],
    COURIER: ['Courier', 'Coursier'],
    RENTAL: ['Rental', 'Location'],
    DRIVING_SCHOOL: ['Driving school', 'Auto-école'],
    CONSTRUCTION: ['Construction', 'Chantier'],
    MINING: ['Mining', 'Mine'],
    AGRICULTURE: ['Agriculture', 'Agriculture'],
  },
  powertrains: {
    PETROL: ['Petrol', 'Essence'],
    DIESEL: ['Diesel', 'Diesel'],
    HYBRID: ['Hybrid', 'Hybride'],
    MILD_HYBRID: ['Mild hybrid', 'Hybride léger'],
    PHEV: ['Plug-in hybrid', 'Hybride rechargeable'],
    BEV: ['Electric', 'Électrique'],
    LPG: ['Gas (LPG)', 'Gaz (GPL)'],
  },
  hybrid_subtypes: {
    SERIES: ['Series', 'Série'],
    PARALLEL: ['Parallel', 'Parallèle'],
    POWER_SPLIT: ['Power split', 'Série-parallèle'],
  },
  transmissions: {
    MANUAL: ['Manual', 'Manuelle'],
    AUTOMATIC: ['Automatic', 'Automatique'],
    CVT: ['CVT', 'CVT'],
    DUAL_CLUTCH: ['Dual clutch', 'Double embrayage'],
  },
  drive_types: {
    FWD: ['Front-wheel drive', 'Traction'],
    RWD: ['Rear-wheel drive', 'Propulsion'],
    AWD: ['All-wheel drive', 'Transmission intégrale'],
    '4WD': ['Four-wheel drive', 'Quatre roues motrices'],
  },
  vehicle_classes: {
    PASSENGER_CAR: ['Passenger car', 'Véhicule de tourisme'],
    LIGHT_COMMERCIAL: ['Light commercial vehicle', 'Utilitaire léger'],
    HEAVY_GOODS: ['Heavy goods vehicle', 'Poids lourd'],
    PASSENGER_TRANSPORT: ['Passenger transport', 'Transport en commun'],
    TWO_THREE_WHEELER: ['Two or three wheels', 'Deux ou trois roues'],
  },
  ownership_types: {
    OWNED: ['Owned', 'Propriété'],
    FINANCED: ['On credit', 'À crédit'],
    LEASED: ['Leased', 'En location'],
    COMPANY: ['Company vehicle', "Véhicule d'entreprise"],
  },
  conditions: {
    NEW: ['New', 'Neuf'],
    USED_IMPORTED: ['Used, imported', 'Occasion importée'],
    USED_LOCAL: ['Used, bought in Cameroon', 'Occasion achetée au Cameroun'],
  },
};
