type Names = Readonly<Record<string, readonly [en: string, fr: string, ...aliases: string[]]>>;

export const relationships: Names = {
  SPOUSE: ['Spouse', 'Conjoint(e)', 'Mari', 'Femme'],
  CHILD: ['Child', 'Enfant', 'Fils', 'Fille'],
  PARENT: ['Parent', 'Parent', 'Père', 'Mère'],
  SIBLING: ['Brother or sister', 'Frère ou sœur'],
  GRANDPARENT: ['Grandparent', 'Grand-parent'],
  UNCLE_AUNT: ['Uncle or aunt', 'Oncle ou tante'],
  NIECE_NEPHEW: ['Niece or nephew', 'Neveu ou nièce'],
  COUSIN: ['Cousin', 'Cousin(e)'],
  GUARDIAN: ['Guardian', 'Tuteur ou tutrice'],
  EMPLOYEE: ['Employee', 'Employé(e)'],
  FRIEND: ['Friend', 'Ami(e)'],
};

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

export const occupations: Readonly<Record<string, Names>> = {
  PUBLIC_SERVICE: {
    TEACHER: ['Teacher', 'Enseignant(e)', 'Professeur', 'Maître'],
    CIVIL_SERVANT: ['Civil servant', 'Fonctionnaire'],
    POLICE_OFFICER: ['Police officer', 'Policier(ère)'],
    SOLDIER: ['Soldier', 'Militaire'],
    MAGISTRATE: ['Magistrate', 'Magistrat(e)'],
  },
  HEALTH: {
    DOCTOR: ['Doctor', 'Médecin', 'Docteur'],
    NURSE: ['Nurse', 'Infirmier(ère)'],
    PHARMACIST: ['Pharmacist', 'Pharmacien(ne)'],
    MIDWIFE: ['Midwife', 'Sage-femme'],
  },
  TRADE: {
    SHOPKEEPER: ['Shopkeeper', 'Commerçant(e)', 'Boutiquier'],
    MARKET_TRADER: ['Market trader', 'Vendeur(se) au marché', 'Bayam-sellam'],
    CALL_BOXER: ['Call-box keeper', 'Tenancier(ère) de call-box', 'Agent mobile money'],
    SALES_REPRESENTATIVE: ['Sales representative', 'Représentant(e) commercial(e)'],
  },
  TRANSPORT: {
    TAXI_DRIVER: ['Taxi driver', 'Chauffeur de taxi', 'Taximan'],
    MOTO_TAXI_DRIVER: ['Motorcycle taxi rider', 'Conducteur de moto-taxi', 'Bendskineur', 'Okada'],
    TRUCK_DRIVER: ['Truck driver', 'Chauffeur routier', 'Camionneur'],
    BUS_DRIVER: ['Bus driver', 'Conducteur de car'],
  },
  CRAFTS: {
    MASON: ['Mason', 'Maçon(ne)'],
    CARPENTER: ['Carpenter', 'Menuisier(ère)', 'Charpentier'],
    ELECTRICIAN: ['Electrician', 'Électricien(ne)'],
    MECHANIC: ['Mechanic', 'Mécanicien(ne)', 'Garagiste'],
    PLUMBER: ['Plumber', 'Plombier(ère)'],
    TAILOR: ['Tailor', 'Couturier(ère)', 'Tailleur'],
    HAIRDRESSER: ['Hairdresser', 'Coiffeur(se)'],
    WELDER: ['Welder', 'Soudeur(se)'],
  },
  FARMING: {
    FARMER: ['Farmer', 'Agriculteur(trice)', 'Planteur', 'Cultivateur'],
    LIVESTOCK_FARMER: ['Livestock farmer', 'Éleveur(se)'],
    FISHER: ['Fisher', 'Pêcheur(se)'],
  },
  OFFICE: {
    ACCOUNTANT: ['Accountant', 'Comptable'],
    BANKER: ['Bank employee', 'Employé(e) de banque'],
    DEVELOPER: ['Software developer', 'Développeur(se)', 'Informaticien'],
    ENGINEER: ['Engineer', 'Ingénieur(e)'],
    LAWYER: ['Lawyer', 'Avocat(e)'],
    SECRETARY: ['Secretary', 'Secrétaire'],
    JOURNALIST: ['Journalist', 'Journaliste'],
  },
  HOSPITALITY: {
    COOK: ['Cook', 'Cuisinier(ère)'],
    RESTAURATEUR: ['Restaurant owner', 'Restaurateur(trice)'],
    BARKEEPER: ['Bar keeper', 'Tenancier(ère) de bar'],
    HOTEL_EMPLOYEE: ['Hotel employee', "Employé(e) d'hôtel"],
  },
  NO_SECTOR: {
    STUDENT: ['Student', 'Étudiant(e)', 'Élève'],
    RETIRED: ['Retired', 'Retraité(e)'],
    HOMEMAKER: ['Homemaker', 'Femme ou homme au foyer', 'Ménagère'],
    JOB_SEEKER: ['Looking for work', "En recherche d'emploi", 'Chômeur'],
  },
};
