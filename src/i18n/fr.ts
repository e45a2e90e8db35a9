import type { CopyKey } from './en';

export const fr: Partial<Record<CopyKey, string>> = {
  // br
  brInviteShareMessage: "Votre code d'invitation Velmora pour le personnel du cabinet : {code}",

  // cf
  cfShareMessage: "Contrat Velmora {number} : {product} chez {carrier}. Vérifiable à tout moment dans l'application Velmora.",

  // doc
  docShareMessage: 'Document Velmora : {label}\nRéférence de vérification : {reference}',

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

  // pm
  pmShareMessage: 'Paiement Velmora {reference}\nMontant : {amount}\nDate : {date}\nStatut : {status}',

  // qt
  qtNotReleased: "Cette proposition n'est pas encore ouverte au paiement. Terminez d'abord la déclaration, les justificatifs et la souscription.",

  // rc
  rcShareMessage: 'Reçu Velmora {number}\nMontant : {amount}\nÉmis le : {date}',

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
