/*
 * Holds the French texts of the app as one flat table from copy key to text, with no logic of its
 * own. copyText looks here first when the language is French, takes the English text for a key
 * that is not here, and then fills the places in braces by name. The keys come from the English
 * table as a type only, so a key that English lacks does not compile, and nothing of that table is
 * loaded through this import.
 */
import type { CopyKey } from './en';

/**
 * copy.test.ts holds each text to its English one: the same placeholders in the same order, each
 * once, as many lines, and no no-break space. Placeholder names are looked up as written, so a
 * translated name would stay on the screen in its braces. Nothing puts French into the singular
 * afterwards as happens for English: a text either marks its plural with {s} after the number, or
 * is worded to suit any number, as "Offres : {count}" suits 1 and 20. A value given as null shows
 * as a dash.
 */
export const fr: Partial<Record<CopyKey, string>> = {
  // ad
  adTitle: 'Accès non disponible',
  adRoleBody: "Votre rôle {role} chez {tenant} n'est pas encore disponible dans l'application mobile. Utilisez la console web Velmora ou choisissez un autre espace.",
  adNoneBody: "Cet espace n'est pas attribué à votre compte. Aucune information protégée n'a été chargée.",
  adMistake: "Vous pensez qu'il s'agit d'une erreur ? Contactez le service client :",
  adChooseWorkspace: 'Choisir un autre espace',
  adSignOut: 'Se déconnecter',
  adGoSignIn: 'Aller à la connexion',

  // audience
  audienceIndividuals: 'Particuliers et familles',
  audienceIndividualsCaption: 'PLUS DE SÉCURITÉ',
  audienceBusinesses: 'Entreprises et organisations',
  audienceBusinessesCaption: 'PLUS DE SOLIDITÉ',
  audienceIntermediaries: 'Courtiers et agents',
  audienceIntermediariesCaption: "PLUS D'OPPORTUNITÉS",
  audienceInsurers: "Compagnies d'assurances",
  audienceInsurersCaption: 'UNE AFRIQUE PLUS FORTE',
  audienceCaption: "Un même lieu pour tous les acteurs de l'assurance",

  // biometric
  biometricOn: 'Protection biométrique activée',
  biometricOff: 'Protection biométrique désactivée',
  biometricBody: "Une fois activée, l'application demande votre empreinte, votre visage ou le code de l'appareil à l'ouverture et à chaque retour.",
  biometricEnable: 'Activer la protection biométrique',
  biometricDisable: 'Désactiver la protection biométrique',
  biometricEnablePrompt: 'Activer la protection biométrique de Velmora',
  biometricSetupFirst: "Configurez d'abord le verrouillage d'écran et la biométrie de l'appareil.",

  // br
  brInviteShareMessage: "Votre code d'invitation Velmora pour le personnel du cabinet : {code}",

  // browse
  browseInsurers: 'Explorer sans se connecter',
  browseBrokers: 'Parcourir les courtiers',
  browseAuthorizedBrokers: 'Parcourir les courtiers agréés',

  // cat
  catMotor: 'Auto',
  catMotorCaption: 'Voiture, moto ou flotte',
  catHealth: 'Santé',
  catHealthCaption: 'Vous, votre famille ou vos salariés',
  catTravel: 'Voyage',
  catTravelCaption: "Assistance médicale à l'étranger",
  catHome: 'Habitation',
  catHomeCaption: 'Bâtiment et contenu',
  catBusiness: 'Entreprise',
  catBusinessCaption: 'Locaux, stocks, responsabilité',
  catLife: 'Vie',
  catLifeCaption: 'Protection de la famille, épargne',
  catAccident: 'Accident',
  catAccidentCaption: 'Individuelle accidents',
  catMore: 'Plus',
  catMoreCaption: 'Tous les produits et assureurs',

  // cf
  cfShareMessage: "Contrat Velmora {number} : {product} chez {carrier}. Vérifiable à tout moment dans l'application Velmora.",

  // doc
  docShareMessage: 'Document Velmora : {label}\nRéférence de vérification : {reference}',

  // email
  emailOptional: 'Adresse e-mail (facultatif)',
  emailRecommendedHint: 'pour récupérer votre compte et recevoir vos documents.',
  emailInvalidOptional: 'Saisissez une adresse e-mail valide ou laissez le champ vide.',
  emailVerify: 'Vérifier votre e-mail',
  emailVerifySent: 'E-mail de vérification envoyé. Consultez votre messagerie.',
  emailVerifyError: 'Envoi impossible. Touchez pour réessayer.',
  email: 'E-mail',
  emailInvalid: 'Saisissez une adresse e-mail valide.',

  // err
  errStaleRecord: 'Cet élément a été modifié entre-temps. Rechargez-le pour voir la dernière version, puis réessayez.',
  errDuplicateSubmission: 'Cette demande a déjà été reçue. Vérifiez son statut au lieu de la renvoyer.',
  errAuthorityExceeded: "Ce montant dépasse votre délégation de pouvoir. Transmettez-le à un collègue disposant d'une limite supérieure.",
  errPaymentOkIssuanceFailed: "Votre paiement a bien été reçu, mais le contrat n'a pas encore pu être émis. Ne payez pas à nouveau : notre équipe est alertée et finalisera l'émission.",
  errIntegrationUnavailable: 'Un service partenaire est momentanément indisponible. Réessayez dans quelques minutes.',
  errStepUpRequired: 'Vérifiez cette action sensible avant de continuer.',
  errNetworkUnavailable: "Aucune connexion sécurisée n'a pu être établie. Vérifiez votre connexion et réessayez.",
  errOfflineQueueFull: "Trop d'actions attendent la synchronisation. Reconnectez-vous et synchronisez-les avant d'en ajouter.",
  errNotFound: "Cet élément est introuvable ou n'est pas lié à votre compte.",
  errKycReviewInProgress: 'Une vérification est déjà en cours d’examen. Son statut a été actualisé — inutile de soumettre à nouveau.',
  errPremiumInconsistent: 'Le total doit être égal à prime + taxes + frais.',
  errBreakdownInconsistent: 'Les lignes de décomposition doivent totaliser le montant.',
  errValidityInPast: 'La date de validité doit être future.',

  // form
  formFileLater: 'vous pourrez envoyer ce fichier après cette étape.',
  formBetween: 'Entre {min} et {max}',
  formAtLeast: 'Au moins {min}',
  formAtMost: 'Au plus {max}',
  formCharsLeft: 'Caractères restants : {count}',
  formLoadFailed: "Le formulaire n'a pas pu être chargé.",
  formFixErrors: 'Vérifiez les champs signalés.',

  // fresh
  freshUpdated: 'Mis à jour : {time}',
  freshStale: 'Peut-être périmé · mis à jour : {time}',
  freshOffline: 'Hors ligne · données du {time}',

  // gate
  gateMaintenanceTitle: 'Maintenance programmée',
  gateUpdateTitle: 'Mise à jour nécessaire',
  gateConfigTitle: 'Configuration sécurisée requise',
  gateMaintenanceBody: "Velmora est momentanément indisponible. Aucune opération n'a été perdue.",
  gateUpdateBody: "Installez la dernière version approuvée pour accéder aux services d'assurance et de paiement.",
  gateConfigBody: "Cette version n'est pas configurée pour une utilisation réelle sécurisée.",
  gateOpenUpdate: 'Ouvrir la mise à jour',
  gateCheckAgain: 'Vérifier à nouveau',

  // greeting
  greeting: 'Bonjour',
  greetingMorning: 'Bonjour',
  greetingAfternoon: 'Bonjour',
  greetingEvening: 'Bonsoir',

  // home
  home: 'Accueil',
  homeGreeting: 'Bienvenue',
  homeGreetingName: 'Bienvenue, {name}',
  homeTitle: 'Accueil',
  homeGreetingTime: '{part},',
  homeTagline: 'Votre protection. Notre priorité.',
  homeSearchPlaceholder: 'Quelle assurance cherchez-vous ?',
  homeCtaTitle: 'Comparez les assurances en toute confiance',
  homeCtaBody: 'Plusieurs assureurs, une seule demande, de meilleurs prix.',
  homeQuickActions: 'Accès rapide',
  homeGetSupport: 'Aide',
  homeOfflineNotice: 'Vous êtes hors ligne. Voici ce qui est enregistré sur cet appareil.',
  homeActivePolicies: 'Contrats en cours',
  homeNoPolicies: 'Aucun contrat en cours.',
  homeRenewals: 'À renouveler',
  homeNoRenewals: 'Rien à renouveler dans les 30 prochains jours.',
  homeQuotesInProgress: 'Devis en cours',
  homeNoQuotes: 'Aucun devis en cours.',
  homeActiveClaims: 'Sinistres en cours',
  homeNoClaims: 'Aucun sinistre en cours.',
  homeNoUnread: 'Vous êtes à jour.',
  homeHelp: 'Aide',
  homeHelpBody: 'Des réponses aux questions courantes, ou notre équipe à votre écoute.',
  homePayments: 'Paiements',
  homeFindBroker: 'Trouver un courtier',
  homeFindBrokerBody: "Tous les courtiers agréés par l'autorité de contrôle. Contactez-les directement.",

  // inv
  invTitle: 'Les partenaires entrent sur invitation',
  invSubtitle: 'Assureurs, courtiers et agents',
  invHow: 'Comment devenir partenaire',
  invBody1: "Les partenaires sont agréés et vérifiés avant de pouvoir vendre ou gérer des contrats. Un administrateur de votre institution ou l'équipe partenariats de Velmora envoie l'invitation à votre numéro de mobile ou à votre adresse e-mail.",
  invSteps: "1. Saisissez le code d'invitation ci-dessous.\n2. Connectez-vous avec le numéro qui a reçu l'invitation.\n3. Votre espace partenaire s'ouvre automatiquement.",
  invCode: "Code d'invitation",
  invCodePlaceholder: "Collez le code reçu avec l'invitation",
  invCodeInvalid: "Saisissez les 64 caractères du code reçu dans votre message d'invitation.",
  invAcceptFailed: "L'invitation n'a pas pu être acceptée.",
  invAccept: "Accepter l'invitation",
  invContinue: 'Continuer vers la connexion',
  invNoInvite: "Pas encore d'invitation ? Contactez l'équipe partenariats de Velmora pour faire vérifier votre agrément. Les clients peuvent créer un compte directement.",
  invCustomerInstead: 'Créer plutôt un compte client',

  // kyc
  kycWelcomeTitle: 'Votre compte est prêt',
  kycWelcomeSubtitle: 'Deux minutes pour vérifier votre identité, maintenant ou plus tard',
  kycSubtitle: 'Protège votre compte et la propriété de vos contrats',
  kycIntro: 'Vérifiez votre identité une fois pour souscrire, renouveler et être indemnisé.',
  kycLockedBody: "Votre vérification est en cours d'examen. Vous ne pourrez la modifier que si l'on vous demande un complément.",
  kycSubmittedOn: 'Envoyée le {date}',
  kycStep1: "1. Numéro de votre pièce d'identité",
  kycIdNumber: 'Numéro de la pièce',
  kycSaveIdentifier: 'Enregistrer le numéro',
  kycIdentifierSaved: 'Numéro enregistré.',
  kycStep2: '2. Photo de la pièce',
  kycDocumentBody: 'Posez la pièce à plat, entière et bien éclairée. Chaque mot doit être lisible.',
  kycTakePhoto: 'Photographier la pièce',
  kycDocumentAdded: 'Pièce ajoutée.',
  kycStep3: '3. Profil et envoi',
  kycProfileBody: 'Vérifiez que vos informations personnelles correspondent à votre pièce, puis envoyez.',
  kycSubmit: 'Envoyer pour vérification',
  kycSubmitHint: "Ajoutez d'abord un numéro de pièce et une photo.",
  kycSubmitted: 'Vérification envoyée.',
  kycDone: 'Continuer vers mon compte',
  kycSkip: 'Plus tard',
  kycLaterNote: "Vous pourrez terminer à tout moment depuis Profil › Vérification d'identité.",
  kycSaveDocument: 'Envoyer la pièce',
  kycChooseTypeFirst: 'Choisissez le type de pièce, puis prenez ou choisissez une photo.',
  kycPhotoReady: 'Photo prête à être envoyée.',
  kycLevel: 'Niveau de vérification : {level}',
  kycExpiresOn: "Valable jusqu'au {date}",
  kycExpiresSoon: 'Expire dans {days} j : renouvelez-la bientôt.',
  kycExpiredOn: 'Expirée le {date}',
  kycReviewerNote: 'Note du vérificateur : {note}',
  kycRequirementsTitle: 'Pièces à fournir',
  kycReqSatisfied: 'Reçue',
  kycReqMissing: 'Manquante',
  kycReqOptional: 'Facultative',
  kycPurposeLabel: 'Type de pièce',
  kycSuggested: 'Il manque encore : {list}',
  kycResubmit: 'Renvoyer pour examen',
  kycRenew: 'Commencer une nouvelle vérification',
  kycStatusLabel: 'Statut de la vérification',
  kycReqProgress: '{done} sur {total} pièces fournies',
  kycComplete: 'Complet',
  kycWhyTitle: 'Pourquoi cette vérification ?',
  kycWhyBody: "L'assureur doit savoir qui il assure. C'est aussi une protection contre la fraude pour vos contrats et vos paiements.",

  // lang
  langPageTitle: 'Langue et communication',
  langPageSubtitle: 'Choisissez votre langue et comment nous vous tenons informé.',
  langChannelsBody: 'Notifications, SMS, e-mail et sujets qui vous intéressent.',
  langNotifPrefs: 'Préférences de notification',

  // load
  loadErrorShort: 'Chargement impossible. Vérifiez votre connexion.',
  loadErrorTitle: "Ces informations n'ont pas pu être chargées",
  loadErrorBody: 'Vos informations sont en sécurité. Vérifiez votre connexion et réessayez.',
  loadMore: 'Afficher plus',
  loadMoreRetry: "Réessayer d'afficher la suite",
  loadMoreFailed: "La suite n'a pas pu être chargée.",

  // loading
  loading: 'Chargement…',
  loadingInsurers: 'Chargement des assureurs agréés…',
  loadingBrokers: 'Chargement des courtiers agréés…',

  // loc
  locDetected: 'Lieu détecté : {place}',
  locDetecting: 'Recherche de votre position…',
  locUnavailable: 'Position indisponible. Remplissez le champ vous-même.',
  locUseMine: 'Utiliser ma position',
  locClear: 'Effacer',
  locOptOut: 'Ne pas utiliser ma position dans ce formulaire',
  locOptIn: 'Utiliser à nouveau ma position dans ce formulaire',
  locGps: 'GPS {coords}',
  locExplainTitle: 'Utiliser votre position ?',
  locExplainBody: "Velmora peut préremplir votre ville et votre région (et le lieu d'un sinistre) grâce à la position de votre téléphone. Elle n'est lue que pendant que vous remplissez un formulaire, et vous pouvez tout modifier avant l'envoi.",
  locAllow: 'Autoriser',
  locNotNow: 'Pas maintenant',
  locSettingTitle: 'Préremplir les formulaires avec ma position',
  locSettingBody: "La ville, la région et le lieu d'un sinistre sont proposés d'après la position du téléphone. Elle reste sur cet appareil.",

  // locked
  lockedTitle: 'Trop de tentatives',
  lockedBody: 'Par sécurité, la connexion est suspendue. Réessayez dans {time}.',
  lockedHint: 'Si vous avez oublié votre mot de passe, utilisez « Mot de passe oublié ? » à la fin du délai ou contactez le service client.',
  lockedAppTitle: 'Velmora est verrouillé',
  lockedAppBody: "Déverrouillez l'application pour voir vos contrats, vos paiements et vos sinistres.",

  // new
  newPassword: 'Nouveau mot de passe (8 caractères min.)',
  newVersionAvailable: 'Velmora {version} est disponible · touchez pour télécharger',
  newClaim: 'Nouveau sinistre',

  // no
  noEmail: 'Aucun e-mail renseigné',
  noPlatformProducts: "Aucun produit sur Velmora pour l'instant",
  noPlatformProductsBody: "Cette compagnie n'a pas encore publié de produit sur Velmora.",
  noInsurersFound: 'Aucun assureur ne correspond à votre recherche',
  noBrokersFound: 'Aucun courtier ne correspond à votre recherche',
  no: 'Non',

  // open
  openRelated: "Ouvrir l'élément lié",
  openWebsite: 'Ouvrir le site officiel',
  openLinkFailed: "Ce lien n'a pas pu être ouvert.",

  // otp
  otpRequestFailed: "Le code de sécurité n'a pas pu être envoyé.",
  otpSentEmail: 'Saisissez le code à 6 chiffres envoyé {via}',
  otpSentPhone: 'Saisissez le code à 6 chiffres envoyé {via} à ce numéro : {phone}',
  otpExpiresIn: 'Le code expire dans {time}',
  otpExpired: 'Ce code a expiré. Demandez-en un nouveau.',
  otpResend: 'Envoyer un autre code',
  otpResendIn: 'Envoyer un autre code dans {time}',
  otpResent: 'Un nouveau code vous a été envoyé.',
  otpResendFailed: "Le nouveau code n'a pas pu être envoyé.",
  otpIncomplete: 'Cette demande de connexion est incomplète. Recommencez.',
  otpVerifyFailed: "Le code n'a pas pu être vérifié.",
  otpWarning: "Chaque code ne sert qu'une fois. Velmora ne vous demandera jamais ce code par téléphone ou par message.",

  // partners
  partnersJoin: 'Partenaires : accès sur invitation',
  partnersByInvitation: 'Les partenaires entrent sur invitation',
  partnersInvitationInsurers: "Les compagnies d'assurances sont agréées et vérifiées avant de vendre sur Velmora : leurs comptes sont créés sur invitation de votre institution ou de l'équipe partenariats de Velmora. Si vous avez un code d'invitation, saisissez-le pour ouvrir votre espace.",
  partnersInvitationBrokers: "Les courtiers sont agréés et vérifiés avant de vendre sur Velmora : leurs comptes sont créés sur invitation de votre institution ou de l'équipe partenariats de Velmora. Si vous avez un code d'invitation, saisissez-le pour ouvrir votre espace.",
  partnersInvitationAgents: "Les agents sont agréés et vérifiés avant de vendre sur Velmora : leurs comptes sont créés sur invitation de votre institution ou de l'équipe partenariats de Velmora. Si vous avez un code d'invitation, saisissez-le pour ouvrir votre espace.",

  // password
  password: 'Mot de passe',
  passwordRequired: 'Saisissez votre mot de passe.',
  passwordMinPlaceholder: 'Mot de passe (8 caractères min.)',
  passwordMin: 'Utilisez au moins 8 caractères.',
  passwordMismatch: 'Les mots de passe ne correspondent pas.',

  // phone
  phoneHint: 'Indicatif +237 · ex. : 6 70 00 00 00',
  phoneInvalid: 'Saisissez un numéro de mobile camerounais valide.',
  phoneChangeNote: 'Votre numéro vérifié ne peut être changé que par la procédure sécurisée de changement de numéro.',

  // pm
  pmShareMessage: 'Paiement Velmora {reference}\nMontant : {amount}\nDate : {date}\nStatut : {status}',

  // prio
  prioTitle: 'À traiter ({count})',
  prioPaymentFailed: 'Paiement échoué',
  prioPaymentFailedBody: "Le paiement de votre prime n'a pas abouti. Ouvrez-le pour réessayer.",
  prioPaymentAwaiting: 'Paiement à confirmer',
  prioPaymentAwaitingBody: 'Confirmez le paiement sur votre téléphone, ou ouvrez-le pour voir son statut.',
  prioClaimEvidence: 'Sinistre : justificatifs à fournir',
  prioClaimEvidenceBody: "L'assureur attend des justificatifs pour votre sinistre.",
  prioPolicyExpiring: 'Le contrat {number} arrive à échéance',
  prioPolicyExpiringBody: 'Fin dans {days} j ({date}). Renouvelez-le pour rester assuré.',
  prioKyc: 'Terminez la vérification de votre identité',
  prioKycBody: "Des informations d'identité manquent ou sont à mettre à jour.",

  // qt
  qtNotReleased: "Cette proposition n'est pas encore ouverte au paiement. Terminez d'abord la déclaration, les justificatifs et la souscription.",

  // rc
  rcShareMessage: 'Reçu Velmora {number}\nMontant : {amount}\nÉmis le : {date}',

  // rel
  relJustNow: "À l'instant",
  relMinutesAgo: 'Il y a {count} min',
  relHoursAgo: 'Il y a {count} h',
  relDaysAgo: 'Il y a {count} j',

  // reset
  resetTitle: 'Réinitialiser votre mot de passe',
  resetSubtitle: 'Nous enverrons un code à votre téléphone',
  resetEnterBody: 'Saisissez le code envoyé à ce numéro : {phone}. Puis choisissez un nouveau mot de passe.',
  resetRequestFirst: "Demandez d'abord un nouveau code.",
  resetEnterCode: 'Saisissez le code à 6 chiffres.',
  resetFailed: "Le mot de passe n'a pas pu être réinitialisé.",

  // role
  roleOpening: 'Ouverture de votre espace…',
  roleChoose: 'Choisissez votre espace',
  roleChooseSubtitle: 'Espaces attribués en toute sécurité par Velmora',
  roleNone: 'Aucun espace actif',
  roleNoneBody: 'Votre compte est vérifié, mais aucun accès client ou partenaire ne lui est attribué. Contactez le service client.',
  roleOpenFailed: "L'espace n'a pas pu être ouvert.",
  roleAuthorised: 'Espace autorisé',
  roleCurrent: 'actuel',

  // save
  saveLanguage: 'Enregistrer la langue',
  saveChanges: 'Enregistrer',
  saveAndSignIn: 'Enregistrer et se connecter',

  // se
  seTitle: 'Session expirée',
  seBody: "Reconnectez-vous pour protéger vos informations. Aucun paiement ni aucune opération d'assurance n'a été effectué depuis la session expirée.",
  seIdleNote: 'Par sécurité, vous êtes déconnecté après une période sans activité.',
  seSignIn: 'Se reconnecter',

  // send
  sendCodeBy: 'Recevoir mon code par',
  sendCode: 'Envoyer le code',
  sendVerificationBy: 'Recevoir mon code de vérification par',
  sendNewCode: 'Envoyer un nouveau code',
  sendEmail: 'Écrire à {email}',

  // sign
  signIn: 'Se connecter',
  signInSubheading: "Comparez, souscrivez et gérez vos assurances auprès d'assureurs, de courtiers et d'agents de confiance.",
  signInFailed: 'Connexion impossible.',
  signUpHeading: 'Créez votre compte',
  signUpSubheading: "Rejoignez la plateforme pour comparer, souscrire et gérer vos assurances auprès d'assureurs, de courtiers et d'agents de confiance.",
  signUpPhoneHint: 'Indicatif +237 · ex. : 6 70 00 00 00. Ce numéro sert à vous connecter.',
  signUpFailed: "Votre compte n'a pas pu être créé.",
  signOutSecurely: 'Se déconnecter',
  signOutAllTitle: 'Se déconnecter de tous les appareils',
  signOutAllBody: 'Ferme toutes les sessions Velmora, sur tous les téléphones, y compris celui-ci. À utiliser si un téléphone a été perdu ou partagé.',
  signOutAllConfirm: 'Vous serez déconnecté partout et devrez saisir votre mot de passe ou un code pour revenir.',
  signOutAll: 'Se déconnecter partout',
  signOutAllFailed: "Les sessions n'ont pas pu être fermées. Vous êtes toujours connecté ; réessayez.",
  signOut: 'Se déconnecter',

  // splash
  splashTagline: "L'ASSURANCE EN TOUTE CONFIANCE",
  splashOfflineTitle: 'Velmora est injoignable',
  splashOfflineBody: 'Vous êtes toujours connecté à votre compte. Vérifiez le réseau et réessayez.',

  // su
  suTitle: "Vérifier l'action sensible",
  suSubtitle: 'Cette autorisation est brève et ne vaut que pour une action',
  suHeading: 'Vérification supplémentaire requise',
  suPreparing: 'Préparation de la vérification…',
  suCode: 'Code de vérification',
  suVerify: 'Vérifier et revenir',
  suStartFailed: "La vérification n'a pas pu commencer.",
  suFailed: 'La vérification a échoué.',

  // sync
  syncCentre: 'Centre de synchronisation',
  syncSubtitle: "Vérifiez les brouillons et les opérations en attente d'envoi.",
  syncNow: 'Synchroniser',
  syncQueuePendingBody: 'Actions enregistrées hors ligne. Synchronisez-les dès que vous avez du réseau.',
  syncQueueNearCap: "La file d'attente est presque pleine. Synchronisez avant d'ajouter autre chose.",
  syncQueueTitle: "En attente d'envoi",
  syncSavedLocally: "Enregistré sur l'appareil",
  syncWaiting: 'À synchroniser',
  syncSyncing: 'Synchronisation',
  syncSynced: 'Synchronisé',
  syncConflict: 'Conflit',
  syncFailedAction: 'Échec : action requise',

  // terms
  termsAndPrivacy: 'Conditions et politique de confidentialité',
  termsOfUse: "Conditions d'utilisation",
  termsTitle: 'Conditions et confidentialité',
  termsVersion: 'Version {version}',
  termsDraft: 'PROJET — EN ATTENTE DE VALIDATION JURIDIQUE',

  // timezone
  timezoneTitle: 'Fuseau horaire',
  timezoneBody: "Les dates et les heures de l'application suivent ce fuseau.",
  timezoneDefault: "Fuseau de l'organisation ({tz})",
  timezoneSaved: 'Fuseau horaire mis à jour.',
  timezoneCurrent: 'Actuellement : {tz}',

  // unlock
  unlockPrompt: 'Déverrouiller Velmora',
  unlockFallback: "Utiliser le code de l'appareil",
  unlockSecurely: 'Déverrouiller',

  // update
  updateReadyTitle: 'Mise à jour prête',
  updateReadyBody: "Une nouvelle version de Velmora est téléchargée. Redémarrez pour l'utiliser.",
  updateReadyShort: 'Mise à jour prête · touchez pour redémarrer',
  updateRestart: 'Redémarrer',
  updateRestarting: 'Redémarrage…',
  updateLater: 'Plus tard',

  // verify
  verifyCertificate: 'Vérifier une attestation',
  verifyEmailTitle: 'Vérifiez votre e-mail',
  verifyNumberTitle: 'Vérifiez votre numéro',
  verifyContinue: 'Vérifier et continuer',

  // via
  viaWhatsapp: 'sur WhatsApp',
  viaSms: 'par SMS',
  viaEmail: 'par e-mail',

  // welcome
  welcome1Top: "Comparez l'assurance",
  welcome1Bottom: 'en toute confiance',
  welcome1Body: "Les garanties d'assureurs, de courtiers et d'agents de confiance, au même endroit.",
  welcome2Top: 'Souscrire, renouveler,',
  welcome2Bottom: 'déclarer, partout',
  welcome2Body: 'Gérez vos contrats dans une seule application, de la comparaison au suivi des sinistres.',
  welcome3Top: 'Une seule plateforme.',
  welcome3Bottom: "Toute l'assurance.",
  welcome3Body: 'Conçue pour les clients, les assureurs, les courtiers et les agents.',
  welcomeFooter: 'PROTÉGER CE QUI COMPTE POUR VOUS',
  welcomeFooter3: 'ENSEMBLE POUR UNE AFRIQUE MIEUX PROTÉGÉE',
  welcomeLicensed: 'Assureurs agréés',
  welcomeSecurePayments: 'Paiements sécurisés',
  welcomeVerifiedProducts: 'Produits vérifiés',
  welcomeCompare: 'Comparer',
  welcomeCompareCaption: 'Les offres\ncôte à côte',
  welcomeBuy: 'Souscrire',
  welcomeBuyCaption: 'Paiement par\nMobile Money',
  welcomeClaim: 'Déclarer',
  welcomeClaimCaption: 'Chaque étape\nsuivie',
  welcomeBack: 'Bon retour',
  welcomeSignInHint: 'Ouvre la connexion à un compte existant',
  welcomeExploreNoAccount: 'Explorer les assureurs sans compte',
  welcomeExploreHint: 'Ouvre le registre des assureurs agréés',
  welcomeVerifyHint: "Ouvre la vérification d'attestation, sans compte",
  welcomePartnerHint: "Ouvre la page d'invitation des partenaires",

  // ws
  wsNoRecords: "Aucun élément autorisé n'a été renvoyé.",
  wsScrollHint: 'Faites défiler sur le côté pour voir toutes les colonnes',
  wsLoadFailed: "L'espace n'a pas pu être chargé.",
  wsRestricted: 'Accès restreint',
  wsSwitch: "Changer d'espace",

  // accessibility
  accessibility: 'Accessibilité',
  accessibilityBody: "Velmora prend en charge les lecteurs d'écran, le texte agrandi, des libellés clairs et des zones tactiles d'au moins 44 points.",

  // account
  account: 'Compte',

  // action
  actionFailed: "L'action n'a pas abouti. Réessayez.",

  // add
  addBeneficiary: 'Ajouter un bénéficiaire',

  // address
  address: 'Adresse',
  addressLine1: 'Rue ou quartier',

  // agree
  agreeTo: "J'accepte les",

  // all
  allSynced: 'Tout est synchronisé',
  allSyncedBody: "Aucun brouillon ni fichier n'attend sur cet appareil.",

  // already
  alreadyHaveAccount: 'Vous avez déjà un compte ?',

  // auth
  authTrust: 'Connexion chiffrée, accès réservés selon votre rôle.',

  // authorized
  authorizedBrokers: 'Courtiers agréés ({count})',

  // back
  back: 'Retour',

  // beneficiaries
  beneficiaries: 'Bénéficiaires et personnes à charge',
  beneficiariesBody: 'Les personnes qui reçoivent les prestations de vos contrats.',

  // beneficiary
  beneficiaryN: 'Bénéficiaire {n}',

  // brand
  brandPromise: 'Votre protection. Notre priorité.',

  // brokers
  brokers: 'Courtiers',

  // call
  callCompany: 'Appeler la compagnie',
  callNumber: 'Appeler le {phone}',

  // camera
  cameraPermissionNeeded: "Autorisez l'appareil photo pour ajouter des justificatifs.",

  // cancel
  cancel: 'Annuler',

  // canonical
  canonicalId: 'N° au registre : {id}',

  // choose
  chooseOption: 'Choisir…',

  // clear
  clearSearch: 'Effacer la recherche',

  // close
  close: 'Fermer',

  // compress
  compressImages: "Compresser les photos avant l'envoi",
  compressImagesHint: 'Les justificatifs restent lisibles et consomment moins de données.',

  // confirm
  confirmPassword: 'Confirmer le mot de passe',
  confirmNewPassword: 'Confirmer le nouveau mot de passe',

  // conflict
  conflict: 'Conflit',

  // contact
  contactDetails: 'Coordonnées',
  contactSupport: 'Contacter le service client',

  // continue
  continue: 'Continuer',
  continueAsCustomer: 'Continuer en tant que client',

  // cover
  coverEnds: 'Fin de garantie le {date}',

  // crash
  crashTitle: 'Un problème est survenu',
  crashBody: "Aucun paiement ni aucune décision n'a été pris pour acquis. Relancez cet écran et vérifiez le dernier statut.",

  // create
  createAccount: 'Créer un compte',

  // creating
  creating: 'Création…',

  // customer
  customer: 'Client',

  // data
  dataUsage: 'Données et envois',

  // delete
  deleteAccount: 'Supprimer mon compte',
  deleteAccountBody: 'Ouvre la page de suppression du compte. Les données que la loi exige pour vos contrats ou sinistres en cours sont conservées pendant la durée légale.',

  // directory
  directorySources: 'Sources : {sources}',

  // discard
  discard: 'Abandonner',

  // earlier
  earlier: 'Reculer',

  // empty
  emptyDefaultTitle: 'Rien pour le moment',
  emptyDefaultBody: "Les nouveaux éléments apparaîtront ici dès qu'ils seront disponibles.",

  // env
  envBannerGeneric: 'Environnement {banner}',

  // failed
  failed: 'Échec',

  // forgot
  forgotPassword: 'Mot de passe oublié ?',

  // full
  fullName: 'Nom complet',
  fullNameRequired: 'Saisissez votre nom complet.',

  // get
  getStarted: 'Commencer',

  // global
  globalSearchPlaceholder: 'Nom, n° de contrat, immatriculation…',

  // go
  goHome: "Aller à l'accueil",

  // have
  haveAccountSignIn: "J'ai déjà un compte",
  haveInvitationCode: "J'ai un code d'invitation",

  // head
  headOffice: 'Siège social',

  // help
  helpComplaints: 'Aide et réclamations',

  // hour
  hourUnit: "d'une heure",

  // identity
  identityVerification: "Vérification d'identité",

  // insurers
  insurers: 'Assureurs',

  // language
  language: 'Langue',

  // last
  lastSync: 'Dernière synchronisation',

  // later
  later: 'Avancer',

  // legal
  legalTitle: 'Mentions légales',

  // licence
  licenceLabel: 'Agrément {number}',

  // lock
  lockPolicyBody: "L'application redemande votre identité après {seconds} s en arrière-plan et vous déconnecte après {minutes} min sans activité.",

  // low
  lowData: 'Mode économie de données',
  lowDataHint: 'Reçoit des réponses plus légères et reporte les images non essentielles.',

  // mark
  markAllRead: 'Tout marquer comme lu',

  // marketing
  marketingConsent: 'Actualités et offres',
  marketingConsentBody: "Recevez les actualités et les offres de Velmora. Vous pouvez changer d'avis à tout moment.",

  // min
  minChars: 'Au moins {count} caractères.',

  // minutes
  minutesUnit: 'de 5 minutes',

  // mobile
  mobileNumber: 'Numéro de mobile',

  // never
  never: 'Jamais',

  // next
  next: 'Suivant',
  nextDay: 'Jour suivant',

  // nf
  nfTitle: 'Page introuvable',
  nfBody: "Ce lien ne mène à aucun écran de l'application Velmora. Il est peut-être périmé ou destiné au site web.",

  // not
  notChosen: 'non renseigné',

  // occupation
  occupation: 'Profession',

  // offers
  offersCount: 'Offres : {count}',

  // offline
  offlineBanner: 'Hors ligne · vos brouillons restent disponibles.',
  offlinePendingCount: 'À synchroniser : {count}',

  // partner
  partnerJoinInvitation: 'Invitation partenaire',

  // pending
  pending: 'En attente',

  // po
  poBox: 'BP {box}',

  // pq
  pqTitle: 'Devis',

  // previous
  previousDay: 'Jour précédent',

  // product
  productAvailable: 'Disponible sur Velmora',

  // protect
  protect: 'Que souhaitez-vous protéger ?',

  // published
  publishedFamiliesUnverified: 'Familles de produits publiées (non vérifiées)',

  // recommended
  recommended: 'Recommandé',

  // refresh
  refresh: 'Actualiser',

  // region
  region: 'Région',
  regionHint: 'Ex. : Littoral, Centre, Ouest',

  // register
  registerSource: 'Source : registre officiel DGTCFM/MINFI 2026',
  registerEmptyBody: "Le registre officiel s'affichera ici une fois chargé.",

  // regulator
  regulatorNumber: 'Registre n° {number}',

  // relationship
  relationship: 'Lien de parenté',
  relationshipHint: 'Ex. : conjoint, enfant, parent',

  // remove
  remove: 'Retirer',

  // renewal
  renewalDueIn: 'Échéance dans {days} j',

  // required
  requiredToContinue: 'Obligatoire pour continuer.',

  // retry
  retry: 'Réessayer',

  // review
  reviewDevices: 'Vérifier les appareils connectés',

  // saved
  savedQuotes: 'Devis enregistrés',
  savedToAccount: 'Enregistré dans votre compte.',

  // secure
  secureDrafts: 'Brouillons hors ligne protégés',
  secureDraftsBody: "Vos brouillons restent chiffrés sur cet appareil jusqu'à leur envoi.",

  // security
  securityCode: 'Code de sécurité',
  securityDevices: 'Sécurité et appareils',

  // see
  seeAll: 'Tout voir',
  seeAllBrokers: 'Voir tous les courtiers',

  // sending
  sending: 'Envoi…',

  // service
  serviceStatus: 'État des services',

  // settings
  settingsSaved: 'Vos réglages sont enregistrés.',
  settingsSavedShort: 'Enregistré.',

  // share
  sharePercent: 'Part (%)',

  // shares
  sharesTotal: 'Total des parts : {total} %',

  // show
  showAll: 'Tout afficher',

  // signing
  signingIn: 'Connexion…',

  // six
  sixDigitCode: 'Code à 6 chiffres',

  // skip
  skip: 'Passer',

  // sort
  sortBestMatch: 'Plus pertinents',
  sortNameAZ: 'Nom A–Z',

  // start
  startQuote: 'Commencer un devis',

  // syncing
  syncing: 'Synchronisation…',

  // talk
  talkToUs: 'Nous parler',

  // time
  timeLabel: 'Heure',

  // today
  today: "Aujourd'hui",

  // transactions
  transactionsPaused: 'Les paiements et les décisions définitives exigent une connexion sécurisée.',

  // try
  tryAgain: 'Réessayer',

  // unread
  unread: 'non lues',
  unreadCount: 'non lues : {count}',

  // use
  useOtpInstead: 'Utiliser un code à usage unique',
  usePasswordInstead: 'Utiliser mon mot de passe',

  // verified
  verifiedOnline: 'Vérifié en ligne',

  // view
  viewSync: 'Voir la synchronisation',
  viewPolicy: 'Voir le contrat',

  // whatsapp
  whatsapp: 'WhatsApp',

  // wifi
  wifiOnly: 'Envoyer les gros justificatifs en Wi-Fi seulement',
  wifiOnlyHint: 'Les petits formulaires et les déclarations urgentes partent quand même.',

  // yes
  yes: 'Oui',

  // yesterday
  yesterday: 'Hier',

  // you
  you: 'Vous',

  // your
  yourPhone: 'votre téléphone',

  // portalTab_
  portalTab_Home: 'Accueil',
  portalTab_Leads: 'Prospects',
  portalTab_Customers: 'Clients',
  portalTab_Policies: 'Contrats',
  portalTab_Earnings: 'Revenus',
  portalTab_Claims: 'Sinistres',
  portalTab_Underwriting: 'Souscription',
  portalTab_Payments: 'Paiements',

  // portalPref_
  portalPref_push: 'Notifications push',
  portalPref_sms: 'Alertes SMS',
  portalPref_email: 'E-mail',
  portalPref_renewals: 'Rappels de renouvellement',
  portalPref_claims: 'Suivi des sinistres',
  portalPref_payments: 'Paiements et commissions',

  // refundReason_
  refundReason_COVER_NOT_NEEDED: "Je n'ai plus besoin de cette garantie",
  refundReason_DUPLICATE_PAYMENT: "J'ai payé deux fois",
  refundReason_WRONG_AMOUNT: 'Mauvais montant débité',
  refundReason_POLICY_NOT_ISSUED: "Le contrat n'a pas été émis",
  refundReason_OTHER: 'Autre motif',

  // agentSt_
  agentSt_Active: 'Actif',
  agentSt_Suspended: 'Suspendu',
  agentSt_Inactive: 'Inactif',
  agentSt_PendingVerification: 'Vérification en attente',
  agentSt_Accrued: 'Acquise',
  agentSt_Pending: 'En attente',
  agentSt_Available: 'Disponible',
  agentSt_Paid: 'Payée',
  agentSt_Reversed: 'Annulée',
  agentSt_Disputed: 'Contestée',
  agentSt_Current: 'Session actuelle',
  agentSt_Recognized: 'Reconnu',
  agentSt_NewDevice: 'Nouvel appareil',
  agentSt_Suspicious: 'Suspect',
  agentSt_Expired: 'Expirée',
  agentSt_SignedOut: 'Déconnectée',
  agentSt_Verified: 'Vérifié',
  agentSt_ActionRequired: 'Action requise',
  agentSt_Rejected: 'Rejeté',
  agentSt_Requested: 'Demandé',
  agentSt_UnderReview: 'En examen',
  agentSt_Processing: 'En traitement',
  agentSt_Failed: 'Échoué',
  agentSt_Cancelled: 'Annulé',
};
