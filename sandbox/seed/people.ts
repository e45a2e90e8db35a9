/**
 * Holds the choices for describing a person: relationships, sectors of work, and the occupations
 * within each sector. Each code leads to a tuple read by position: English label, French label,
 * then any number of further words for the same thing. TEACHER, for example, has 'Teacher',
 * 'Enseignant, enseignante' and the aliases 'Professeur' and 'Maître'. Occupations are reached in
 * two steps, first by a sector's code and then by their own, so sectors and occupations must use
 * the same sector codes.
 */
type Names = Readonly<Record<string, readonly [en: string, fr: string, ...aliases: string[]]>>;

/**
 * An entry without aliases, such as SIBLING, simply ends after the French label, so the rest of
 * its tuple is an empty list and not undefined. Two equal labels are no slip: PARENT reads the
 * same in both languages and still needs both places, or its first alias would be taken for the
 * French label.
 */
export const relationships: Names = {
  SPOUSE: ['Spouse', 'Conjoint ou conjointe', 'Mari', 'Femme'],
  CHILD: ['Child', 'Enfant', 'Fils', 'Fille'],
  PARENT: ['Parent', 'Parent', 'Père', 'Mère'],
  SIBLING: ['Brother or sister', 'Frère ou sœur'],
  GRANDPARENT: ['Grandparent', 'Grand-parent'],
  UNCLE_AUNT: ['Uncle or aunt', 'Oncle ou tante'],
  NIECE_NEPHEW: ['Niece or nephew', 'Neveu ou nièce'],
  COUSIN: ['Cousin', 'Cousin ou cousine'],
  GUARDIAN: ['Guardian', 'Tuteur ou tutrice'],
  EMPLOYEE: ['Employee', 'Employé ou employée'],
  FRIEND: ['Friend', 'Ami ou amie'],
};

/**
 * Every code here has a group of the same name in occupations. The keys are typed as plain
 * strings, so the compiler does not notice when one side is renamed or a sector is added without
 * its group; looking up such a group gives undefined at run time.
 */
export const sectors: Names = {
  PUBLIC_SERVICE: ['Public service', 'Fonction publique'],
  HEALTH: ['Health', 'Santé'],
  TRADE: ['Trade', 'Commerce'],
  TRANSPORT: ['Transport', 'Transport'],
  CRAFTS: ['Crafts and building', 'Artisanat et bâtiment'],
  FARMING: ['Farming and fishing', 'Agriculture et pêche'],
  OFFICE: ['Office and technology', 'Bureau et technologie'],
  HOSPITALITY: ['Food and hospitality', 'Restauration et hôtellerie'],
  NO_SECTOR: ['Without employment', 'Sans emploi'],
};

/**
 * NO_SECTOR is a group like the others, so students, retired people and job seekers are found by
 * the same two steps as someone with a trade. No occupation code appears in two groups, so a code
 * on its own still tells its sector. Keep new codes unique if that is to stay true.
 */
export const occupations: Readonly<Record<string, Names>> = {
  PUBLIC_SERVICE: {
    TEACHER: ['Teacher', 'Enseignant, enseignante', 'Professeur', 'Maître'],
    CIVIL_SERVANT: ['Civil servant', 'Fonctionnaire'],
    POLICE_OFFICER: ['Police officer', 'Policier, policière'],
    SOLDIER: ['Soldier', 'Militaire'],
    MAGISTRATE: ['Magistrate', 'Magistrat, magistrate'],
  },
  HEALTH: {
    DOCTOR: ['Doctor', 'Médecin', 'Docteur'],
    NURSE: ['Nurse', 'Infirmier, infirmière'],
    PHARMACIST: ['Pharmacist', 'Pharmacien, pharmacienne'],
    MIDWIFE: ['Midwife', 'Sage-femme'],
  },
  TRADE: {
    SHOPKEEPER: ['Shopkeeper', 'Commerçant, commerçante', 'Boutiquier'],
    MARKET_TRADER: ['Market trader', 'Vendeur(se) au marché', 'Bayam-sellam'],
    CALL_BOXER: ['Call-box keeper', 'Tenancier ou tenancière de call-box', 'Agent Mobile Money'],
    SALES_REPRESENTATIVE: ['Sales representative', 'Commercial, commerciale'],
  },
  TRANSPORT: {
    TAXI_DRIVER: ['Taxi driver', 'Chauffeur de taxi', 'Taximan'],
    MOTO_TAXI_DRIVER: ['Motorcycle taxi rider', 'Conducteur de moto-taxi', 'Bendskineur', 'Okada'],
    TRUCK_DRIVER: ['Truck driver', 'Chauffeur routier', 'Camionneur'],
    BUS_DRIVER: ['Bus driver', 'Conducteur de car'],
  },
  CRAFTS: {
    MASON: ['Mason', 'Maçon, maçonne'],
    CARPENTER: ['Carpenter', 'Menuisier, menuisière', 'Charpentier'],
    ELECTRICIAN: ['Electrician', 'Électricien, électricienne'],
    MECHANIC: ['Mechanic', 'Mécanicien, mécanicienne', 'Garagiste'],
    PLUMBER: ['Plumber', 'Plombier, plombière'],
    TAILOR: ['Tailor', 'Couturier, couturière', 'Tailleur'],
    HAIRDRESSER: ['Hairdresser', 'Coiffeur, coiffeuse'],
    WELDER: ['Welder', 'Soudeur, soudeuse'],
  },
  FARMING: {
    FARMER: ['Farmer', 'Agriculteur, agricultrice', 'Planteur', 'Cultivateur'],
    LIVESTOCK_FARMER: ['Livestock farmer', 'Éleveur, éleveuse'],
    FISHER: ['Fisher', 'Pêcheur, pêcheuse'],
  },
  OFFICE: {
    ACCOUNTANT: ['Accountant', 'Comptable'],
    BANKER: ['Bank employee', 'Employé ou employée de banque'],
    DEVELOPER: ['Software developer', 'Développeur, développeuse', 'Informaticien'],
    ENGINEER: ['Engineer', 'Ingénieur, ingénieure'],
    LAWYER: ['Lawyer', 'Avocat, avocate'],
    SECRETARY: ['Secretary', 'Secrétaire'],
    JOURNALIST: ['Journalist', 'Journaliste'],
  },
  HOSPITALITY: {
    COOK: ['Cook', 'Cuisinier, cuisinière'],
    RESTAURATEUR: ['Restaurant owner', 'Restaurateur, restauratrice'],
    BARKEEPER: ['Bar keeper', 'Tenancier ou tenancière de bar'],
    HOTEL_EMPLOYEE: ['Hotel employee', "Employé ou employée d'hôtel"],
  },
  NO_SECTOR: {
    STUDENT: ['Student', 'Étudiant, étudiante', 'Élève'],
    RETIRED: ['Retired', 'Retraité, retraitée'],
    HOMEMAKER: ['Homemaker', 'Femme ou homme au foyer', 'Ménagère'],
    JOB_SEEKER: ['Looking for work', "En recherche d'emploi", 'Chômeur'],
  },
};
