import type { Messages } from './messageCatalog';

export const FRENCH_CATALOG: Messages = {
  // The tabs, and what lies over them
  'Retry schedule update': 'Relancer la mise à jour des échéanciers',
  'Transaction deleted': 'Opération supprimée',
  'Restoring…': 'Rétablissement…',
  Undo: 'Annuler',
  'Could not restore this entry. Try Undo again.':
    'Impossible de rétablir cette opération. Appuyez de nouveau sur Annuler.',
  'The transaction could not be changed.': 'Impossible de modifier l’opération.',
  'Could not confirm this entry. Try again.': 'Impossible de confirmer cette opération. Réessayez.',
  'A transaction update is already in progress.': 'Une modification de cette opération est déjà en cours.',
  'Dismiss introduction': 'Masquer la présentation',
  'Use Add transaction in the sidebar to add an entry for this day.':
    'Utilisez « Ajouter une opération », dans la barre latérale, pour noter une opération à cette date.',
  'Use + below to add an entry for this day.': 'Touchez + ci-dessous pour noter une opération à cette date.',
  'Add transaction': 'Ajouter une opération',
  Wallet: 'Portefeuille',
  Insights: 'Bilan',
  Calendar: 'Calendrier',
  Settings: 'Réglages',
  'Main navigation': 'Navigation principale',
  Quonda: 'Quonda',
  'Private wallet': 'Portefeuille privé',

  // The calendar, colours, menus and fields that many pages use
  '{count} words, in order': '{count} mots, dans l’ordre',
  'Paste it into your password manager. The clipboard clears in {seconds} seconds if this tab stays open.':
    'Collez-la dans votre gestionnaire de mots de passe. Le presse-papiers s’efface dans {seconds} secondes si cet onglet reste ouvert.',
  'Paste it into your password manager. The clipboard clears in {seconds} seconds.':
    'Collez-la dans votre gestionnaire de mots de passe. Le presse-papiers s’efface dans {seconds} secondes.',
  'Phrase copied': 'Phrase copiée',
  'Copy phrase': 'Copier la phrase',
  Copied: 'Copié',
  Copy: 'Copier',
  '12 recovery words…': '12 mots de récupération…',
  'Clear search': 'Effacer la recherche',
  'Hide passphrase': 'Masquer la phrase de passe',
  'Show passphrase': 'Afficher la phrase de passe',
  'Use passphrase': 'Utiliser la phrase de passe',
  'Forgot passphrase?': 'Phrase de passe oubliée ?',
  'Close calendar': 'Fermer le calendrier',
  Days: 'Jours',
  Month: 'Mois',
  'Date view': 'Affichage des dates',
  'Show days': 'Afficher les jours',
  'Choose month and year': 'Choisir le mois et l’année',
  'Next year': 'Année suivante',
  'Previous year': 'Année précédente',
  'Next month': 'Mois suivant',
  'Previous month': 'Mois précédent',
  'Dismiss notice': 'Masquer le message',
  'About {subject}': 'À propos : {subject}',
  'Close help': 'Fermer l’aide',
  'Decrease {field}': 'Diminuer {field}',
  'Increase {field}': 'Augmenter {field}',
  'Category color': 'Couleur de la catégorie',
  'Custom category color in hexadecimal': 'Couleur personnalisée de la catégorie, en hexadécimal',
  'Pick any color': 'Choisir une autre couleur',
  'Slide across the bar or enter a color code.': 'Glissez sur la barre ou saisissez un code couleur.',
  'Category color {color}': 'Couleur de catégorie {color}',
  'Choose currency': 'Choisir une devise',
  'Repeating interval': 'Intervalle de répétition',
  'Repeat every': 'Répéter à intervalles de',
  'Number of intervals': 'Nombre d’intervalles',
  'Interval unit': 'Unité de l’intervalle',
  Search: 'Chercher',
  'Show more choices': 'Afficher d’autres choix',
  'No matches': 'Aucun résultat',
  'Switching wallet…': 'Changement de portefeuille…',
  'Use a decimal amount without thousands separators.': 'Utilisez un montant décimal sans séparateur de milliers.',
  Fortnightly: 'Tous les quinze jours',
  Quarterly: 'Chaque trimestre',
  days: 'jours',
  weeks: 'semaines',
  months: 'mois',
  years: 'ans',
  'Every {count} days': { one: 'Chaque jour', other: 'Tous les {count} jours' },
  'Every {count} weeks': { one: 'Chaque semaine', other: 'Toutes les {count} semaines' },
  'Every {count} months': { one: 'Chaque mois', other: 'Tous les {count} mois' },
  'Every {count} years': { one: 'Chaque année', other: 'Tous les {count} ans' },
  'Checking passphrase…': 'Vérification de la phrase de passe…',
  'Back to Settings': 'Retour aux réglages',
  Close: 'Fermer',
  'Could not save this change. Try again.': 'Impossible d’enregistrer cette modification. Réessayez.',

  // The first pages: what a new person sees, and unlocking
  Biometrics: 'Biométrie',
  'Biometric unlock is temporarily unavailable.': 'Le déverrouillage biométrique est momentanément indisponible.',
  'Could not create the vault.': 'Impossible de créer le coffre. Réessayez.',
  'Enter the starting balance. Enter 0 only when the balance is zero.':
    'Saisissez le solde de départ. N’indiquez 0 que si le solde est nul.',
  'Could not finish setup. Keep your saved recovery phrase and try again.':
    'Impossible de terminer la configuration. Gardez la phrase de récupération que vous avez notée et réessayez.',
  'Could not open this backup. Check the file and its passphrase or recovery phrase, then try again. Your wallet has not changed.':
    'Impossible d’ouvrir cette sauvegarde. Vérifiez le fichier et sa phrase de passe ou de récupération, puis réessayez. Votre portefeuille n’a pas changé.',
  'The wallet is hidden, but storage could not close cleanly. Restart Quonda before unlocking.':
    'Le portefeuille est masqué, mais le stockage n’a pas pu se fermer correctement. Redémarrez Quonda avant de déverrouiller.',
  'Quonda cannot check what you typed: the record it needs for that is damaged or comes from a newer version. Update Quonda and try again. Keep it installed to preserve its local files.':
    'Quonda ne peut pas vérifier votre saisie : les données nécessaires sont endommagées ou viennent d’une version plus récente. Mettez Quonda à jour et réessayez. Ne désinstallez pas l’application, pour préserver ses fichiers.',
  'Quonda locked before you confirmed the new recovery phrase. Your current passphrase and recovery phrase still work.':
    'Quonda s’est verrouillé avant que vous confirmiez la nouvelle phrase de récupération. Vos phrases de passe et de récupération actuelles restent valables.',
  'Could not unlock. Check the passphrase or recovery phrase.':
    'Impossible de déverrouiller. Vérifiez la phrase de passe ou de récupération.',
  'Your credentials were accepted, but Quonda could not open or update the wallet. Try unlocking again. If this continues, restart your device. Keep Quonda installed to preserve its local files.':
    'Votre phrase est correcte, mais Quonda n’a pas pu ouvrir ou mettre à jour le portefeuille. Essayez de nouveau de déverrouiller. Si le problème persiste, redémarrez votre appareil. Ne désinstallez pas Quonda, pour préserver ses fichiers.',
  'Biometric unlock is no longer available. Use your passphrase and enable it again.':
    'Le déverrouillage biométrique n’est plus disponible. Utilisez votre phrase de passe, puis réactivez-le.',
  'Biometric unlock was not completed.': 'Le déverrouillage biométrique n’a pas abouti.',
  'Quonda could not open or update the wallet after biometric authentication. Try your passphrase. If this continues, restart your device. Keep Quonda installed to preserve its local files.':
    'Quonda n’a pas pu ouvrir ou mettre à jour le portefeuille après l’authentification biométrique. Essayez votre phrase de passe. Si le problème persiste, redémarrez votre appareil. Ne désinstallez pas Quonda, pour préserver ses fichiers.',
  'Restart Quonda before unlocking.': 'Redémarrez Quonda avant de déverrouiller.',
  'This browser cannot open the vault with a passphrase. The recovery phrase still opens it.':
    'Ce navigateur ne peut pas ouvrir le coffre avec une phrase de passe. La phrase de récupération l’ouvre toujours.',
  'This browser cannot create a vault. Try another browser.':
    'Ce navigateur ne peut pas créer de coffre. Essayez un autre navigateur.',
  'The vault on this device is damaged: some of its records are missing. Keep Quonda installed to preserve what is left.':
    'Le coffre de cet appareil est endommagé : il manque une partie de ses données. Ne désinstallez pas Quonda, pour préserver ce qui reste.',
  'The encrypted wallet has no data.': 'Le portefeuille chiffré ne contient aucune donnée.',
  'Quonda is open in another tab': 'Quonda est ouvert dans un autre onglet',
  'Close the other Quonda tab or app window, then try again here. One window at a time keeps your changes from overwriting each other.':
    'Fermez l’autre onglet ou l’autre fenêtre de Quonda, puis réessayez ici. Une seule fenêtre à la fois : ainsi, vos modifications ne s’écrasent pas.',
  'Browser support required': 'Navigateur non pris en charge',
  'This browser cannot safely coordinate wallet access. Update this browser and open Quonda over HTTPS, or use the native app.':
    'Ce navigateur ne peut pas protéger l’accès simultané au portefeuille. Mettez-le à jour et ouvrez Quonda en HTTPS, ou utilisez l’application mobile.',
  'This device is out of storage': 'Cet appareil n’a plus d’espace de stockage',
  'Quonda needs some free space to finish a change that was interrupted. Free up space on this device, then try again.':
    'Quonda a besoin d’un peu d’espace pour terminer une modification interrompue. Libérez de l’espace sur cet appareil, puis réessayez.',
  'Do not remove Quonda or its data to make room: your wallet is stored there.':
    'Pour faire de la place, ne supprimez ni Quonda ni ses données : votre portefeuille s’y trouve.',
  'Could not show your wallet': 'Impossible d’afficher votre portefeuille',
  'Your wallet is safe, but the part of Quonda that shows it did not load. Check your connection and try again. If that does not help, reload this page.':
    'Votre portefeuille est en sécurité, mais la partie de Quonda qui l’affiche ne s’est pas chargée. Vérifiez votre connexion et réessayez. Si cela ne suffit pas, rechargez cette page.',
  'Could not open local storage': 'Impossible d’ouvrir le stockage local',
  'Quonda could not safely open local storage or finish a previous restore or deletion. Try again to check storage and resume recovery.':
    'Quonda n’a pas pu ouvrir le stockage local ou terminer une restauration ou une suppression en toute sécurité. Réessayez pour vérifier le stockage et reprendre la récupération.',
  'If this continues, restart your device and reopen Quonda. Keep the app installed so its local recovery files remain available.':
    'Si le problème persiste, redémarrez votre appareil et rouvrez Quonda. Ne désinstallez pas l’application, pour garder ses fichiers de récupération.',
  'Retry recovery': 'Relancer la récupération',
  'Privacy policy': 'Politique de confidentialité',
  'Contact support': 'Contacter l’assistance',
  'Could not open this link. Email {email} for help.':
    'Impossible d’ouvrir ce lien. Écrivez à {email} pour obtenir de l’aide.',
  'Import a backup instead': 'Importer plutôt une sauvegarde',
  'Unlock Quonda': 'Déverrouiller Quonda',
  'Vault passphrase': 'Phrase de passe du coffre',
  'Enter your passphrase': 'Votre phrase de passe',
  'Opening…': 'Ouverture…',
  'Unlock wallet': 'Déverrouiller le portefeuille',
  'Your money stays yours.': 'Votre argent ne regarde que vous.',
  Private: 'Privé',
  Secure: 'Protégé',
  Yours: 'À vous',
  'Restore my wallet': 'Restaurer mon portefeuille',
  'No account required.': 'Aucun compte nécessaire.',
  'Protected on this device': 'Protégé sur cet appareil',
  'Keep a backup of your wallet': 'Gardez une sauvegarde de votre portefeuille',
  'Your wallet is ready. Save an encrypted backup now, or set this up later in Settings.':
    'Votre portefeuille est prêt. Enregistrez une sauvegarde chiffrée maintenant, ou plus tard dans les réglages.',
  'Preparing backup…': 'Préparation de la sauvegarde…',
  'Save backup file': 'Enregistrer une sauvegarde',
  'You can save a backup in a folder inside “Downloads”, but not directly in “Downloads”.':
    'Vous pouvez enregistrer une sauvegarde dans un sous-dossier de « Téléchargements », mais pas directement dans « Téléchargements ».',
  'Open wallet': 'Ouvrir le portefeuille',
  'Set up later': 'Configurer plus tard',
  'Cloud backup is optional. Connecting does not turn on automatic sync.':
    'La sauvegarde dans le cloud est facultative. La connexion n’active pas la synchronisation automatique.',
  'No changes since a confirmed backup of all wallets.':
    'Rien n’a changé depuis une sauvegarde confirmée de tous les portefeuilles.',
  'Biometric authentication was not completed.': 'L’authentification biométrique n’a pas abouti.',
  'A quicker way to unlock': 'Déverrouillez plus vite',
  'Use your face or fingerprint to open Quonda without typing your passphrase each time.':
    'Ouvrez Quonda avec votre visage ou votre empreinte, sans saisir chaque fois votre phrase de passe.',
  'Enable {method} for Quonda': 'Activer pour Quonda : {method}',
  'Your passphrase still works': 'Votre phrase de passe reste valable',
  'Keep your passphrase and recovery phrase safe. You can manage biometric unlock in Settings.':
    'Gardez en lieu sûr vos phrases de passe et de récupération. Le déverrouillage biométrique se gère dans les réglages.',
  'Checking device security…': 'Vérification de la sécurité de l’appareil…',
  'Back up to Google Drive': 'Sauvegarder dans Google Drive',
  'Choose where your encrypted backup is saved.': 'Indiquez où se trouve votre sauvegarde chiffrée.',
  'Restore from iCloud Drive': 'Restaurer depuis iCloud Drive',
  'Restore from Google Drive': 'Restaurer depuis Google Drive',
  'Choose a backup file': 'Choisir un fichier de sauvegarde',
  'Cloud access finds your backup. Its passphrase or recovery phrase unlocks it on this device.':
    'L’accès au cloud sert à trouver votre sauvegarde. Sa phrase de passe ou de récupération la déverrouille sur cet appareil.',
  'Choose your backup account.': 'Choisissez le compte de votre sauvegarde.',
  'Choose an encrypted backup from this device’s iCloud account.':
    'Choisissez une sauvegarde chiffrée du compte iCloud de cet appareil.',
  'Everyday settings': 'Réglages courants',
  'Choose your language and main currency.': 'Votre langue et votre devise principale.',
  'Previous step': 'Étape précédente',
  Continue: 'Continuer',
  'Opens the currency list': 'Ouvre la liste des devises',
  'Enter an amount': 'Saisissez un montant',
  'Money already in this wallet, not income.': 'L’argent déjà présent dans ce portefeuille, pas un revenu.',
  'Enter a valid starting balance in this currency.': 'Saisissez un solde de départ valide dans cette devise.',
  'Name your wallet': 'Nommez votre portefeuille',
  'You can rename it later.': 'Vous pourrez changer ce nom plus tard.',
  Back: 'Retour',
  'e.g. Everyday Wallet': 'p. ex. Portefeuille du quotidien',
  'Keep it private': 'Gardez-le privé',
  'Choose a passphrase you can remember and do not use elsewhere.':
    'Choisissez une phrase de passe facile à retenir, que vous n’utilisez nulle part ailleurs.',
  'Creating wallet…': 'Création du portefeuille…',
  'Create my wallet': 'Créer mon portefeuille',
  'At least 12 strong characters': 'Au moins 12 caractères bien choisis',
  'Confirm passphrase': 'Confirmer la phrase de passe',
  'Passphrases do not match.': 'Les phrases de passe sont différentes.',
  'Only you can unlock it': 'Personne d’autre ne peut l’ouvrir',
  'Your passphrase protects this wallet on this device. We cannot see it or reset it.':
    'Votre phrase de passe protège ce portefeuille sur cet appareil. Nous ne pouvons ni la voir ni la réinitialiser.',
  'Save your recovery phrase': 'Conservez votre phrase de récupération',
  'Write these {count} words down or save them in a password manager. They can unlock an imported backup if you forget your passphrase.':
    'Notez ces {count} mots sur papier ou dans un gestionnaire de mots de passe. Ils peuvent ouvrir une sauvegarde importée si vous oubliez votre phrase de passe.',
  'Finishing setup…': 'Dernières étapes…',
  'I saved it securely': 'Elle est en lieu sûr',
  'Quonda cannot recover this phrase or your passphrase. Keep it offline or in a password manager, and never share it.':
    'Quonda ne peut retrouver ni cette phrase ni votre phrase de passe. Gardez-la hors ligne ou dans un gestionnaire de mots de passe, et ne la communiquez à personne.',
  'Confirm words {indices}': 'Confirmez les mots {indices}',
  Word: 'Mot',
  'Step {current} of {total}': 'Étape {current} sur {total}',
  'Setup progress: {current} of {total}': 'Avancement de la configuration : {current} sur {total}',
  'Passphrase strength': 'Solidité de la phrase de passe',
  'Ready to protect your wallet': 'Prête à protéger votre portefeuille',
  'My Wallet': 'Mon portefeuille',
  Strong: 'Solide',
  'Needs improvement': 'À améliorer',
  Weak: 'Faible',
  'Use at least 12 characters': 'Utilisez au moins 12 caractères',
  'Use no more than 128 characters': 'Ne dépassez pas 128 caractères',
  'Use several unrelated words or a password manager':
    'Utilisez plusieurs mots sans rapport ou un gestionnaire de mots de passe',

  // The wallet: balance, entries, calendar, what needs attention
  Today: 'Aujourd’hui',
  'This week': 'Cette semaine',
  'Last week': 'Semaine passée',
  'This month': 'Ce mois-ci',
  'All time': 'Depuis le début',
  'Activity query cancelled.': 'Recherche des opérations annulée.',
  'Activity row is outside the result.': 'Cette ligne ne fait pas partie du résultat.',
  Other: 'Autres',
  'View {date} in Calendar': 'Voir le {date} dans le calendrier',
  'Filter Activity by {category}': 'Filtrer les opérations par {category}',
  'Opens transaction details': 'Ouvre les détails de l’opération',
  'Transfer in': 'Virement reçu',
  'Transfer out': 'Virement émis',
  Scheduled: 'Programmé',
  Originally: 'À l’origine',
  'rate frozen': 'taux figé',
  'Find a transaction': 'Trouver une opération',
  'Search transactions': 'Chercher dans les opérations',
  'Loading activity': 'Chargement des opérations',
  'Lowest amounts': 'Montants les plus bas',
  'Highest amounts': 'Montants les plus élevés',
  Yesterday: 'Hier',
  Tomorrow: 'Demain',
  'No matching entries': 'Aucune opération trouvée',
  'No entries match this search and date range with the selected filters. Show all entries to start again.':
    'Aucune opération ne correspond à cette recherche et à cette période avec les filtres choisis. Affichez toutes les opérations pour recommencer.',
  'Show all entries': 'Afficher toutes les opérations',
  'Your activity is empty': 'Aucune opération pour l’instant',
  'Start with your first income or expense.': 'Commencez par votre premier revenu ou votre première dépense.',
  '{count} planned': { one: '{count} opération prévue', other: '{count} opérations prévues' },
  'Hides entries still to come': 'Masque les opérations à venir',
  'Shows entries still to come': 'Affiche les opérations à venir',
  'Could not load activity.': 'Impossible de charger les opérations.',
  'Choose an entry to review.': 'Choisissez une opération à vérifier.',
  'You’re all caught up': 'Tout est à jour',
  'Review due entries and future plans': 'Affiche les opérations à confirmer et celles à venir',
  'No entries due today. Your future plans are below.':
    'Rien à confirmer aujourd’hui. Vos opérations prévues sont ci-dessous.',
  'No entries to review or planned for later.': 'Aucune opération à vérifier ni prévue pour plus tard.',
  'Past due': 'En retard',
  'Check your balance': 'Vérifiez votre solde',
  'Any difference adds a dated balance correction.':
    'Tout écart est enregistré comme correction du solde, à la date choisie.',
  'Check recorded balance': 'Vérifier le solde enregistré',
  'Balance check saved.': 'Vérification du solde enregistrée.',
  'No balance check recorded yet.': 'Aucune vérification du solde pour l’instant.',
  'Last checked: {date}, {amount}': 'Dernière vérification : {date}, {amount}',
  'Entries or starting funds covered by this check have changed. Review that period and check the balance again.':
    'Des opérations ou le solde de départ couverts par cette vérification ont changé. Vérifiez cette période, puis de nouveau le solde.',
  'This earlier check did not track later changes. Check the balance again to verify the current records.':
    'Cette ancienne vérification n’a pas suivi les changements ultérieurs. Vérifiez de nouveau le solde pour contrôler les données actuelles.',
  'The balance check could not be saved. Try again.': 'Impossible d’enregistrer la vérification du solde. Réessayez.',
  'Balance you verified ({currency})': 'Solde que vous avez constaté ({currency})',
  'Verified balance': 'Solde constaté',
  'Confirm balance matches': 'Confirmer que le solde concorde',
  'Save balance correction': 'Enregistrer la correction du solde',
  'Check the amount and date.': 'Vérifiez le montant et la date.',
  'Recorded through this date: {amount}': 'Enregistré jusqu’à cette date : {amount}',
  'The balances match. No correction will be added.': 'Les soldes concordent. Aucune correction ne sera ajoutée.',
  'Correction: {amount}. Starting balance and existing entries stay unchanged.':
    'Correction : {amount}. Le solde de départ et les opérations existantes ne changent pas.',
  'Balance details': 'Détails du solde',
  'Close balance details': 'Fermer les détails du solde',
  'Wallet balance': 'Solde du portefeuille',
  'How it adds up': 'D’où vient ce solde',
  'Adjust your starting funds': 'Ajustez votre solde de départ',
  'Edit starting balance': 'Modifier le solde de départ',
  'Recorded money in': 'Entrées enregistrées',
  'Recorded money out': 'Sorties enregistrées',
  'Could not save your starting balance. Try again.': 'Impossible d’enregistrer votre solde de départ. Réessayez.',
  'Save starting balance': 'Enregistrer le solde de départ',
  In: 'Entrées',
  Out: 'Sorties',
  'What happened': 'Que s’est-il passé ?',
  'Total: {count}': 'Total : {count}',
  'No transactions logged for this day.': 'Aucune opération notée ce jour-là.',
  'Scheduled previews are unavailable. Your recorded entries are still shown. Review your recurring schedules.':
    'Les aperçus des opérations programmées sont indisponibles. Vos opérations enregistrées restent affichées. Vérifiez vos échéanciers.',
  '{month} in': 'Entrées en {month}',
  '{month} out': 'Sorties en {month}',
  Activity: 'Opérations',
  'Sort activity, {order}': 'Trier les opérations, {order}',
  Reset: 'Réinitialiser',
  'Reset activity filters': 'Réinitialiser les filtres des opérations',
  'Show results': 'Afficher',
  'Activity filters': 'Filtres des opérations',
  'Close activity filters': 'Fermer les filtres des opérations',
  'Time range': 'Période',
  Notes: 'Notes',
  'Sort by': 'Trier par',
  Earned: 'Revenus',
  Entries: 'Opérations',
  Total: 'Total',
  All: 'Tout',
  'Remove {label} filter': 'Retirer le filtre {label}',
  'Clear all': 'Effacer',
  'Newest first': 'Plus récentes d’abord',
  'Oldest first': 'Plus anciennes d’abord',
  'Highest amount': 'Montant le plus élevé',
  'Lowest amount': 'Montant le plus bas',
  Pending: 'En attente',
  'Due for confirmation': 'À confirmer maintenant',
  Any: 'Peu importe',
  'With note': 'Avec note',
  'No note': 'Sans note',
  'Income only': 'Revenus seulement',
  'Expenses only': 'Dépenses seulement',
  'With notes': 'Avec notes',
  'Without notes': 'Sans notes',
  '{count} categories': { one: '{count} catégorie', other: '{count} catégories' },
  'Save a backup of your latest changes.': 'Sauvegardez vos dernières modifications.',
  'Show balance': 'Afficher le solde',
  'Hide balance': 'Masquer le solde',
  'Only the balance and forecast are hidden. Other amounts remain visible.':
    'Seuls le solde et la prévision sont masqués. Les autres montants restent visibles.',
  'Open balance details': 'Ouvrir les détails du solde',
  'This month’s activity': 'Mouvements du mois',
  'Net spending': 'Dépenses nettes',
  'Review schedules': 'Vérifier les échéanciers',
  'Through month-end': 'D’ici la fin du mois',
  'Based on planned entries; excludes unplanned spending.':
    'D’après les opérations prévues ; sans les dépenses imprévues.',
  'Includes overdue planned entries.': 'Comprend des opérations prévues en retard.',
  'Expected income': 'Revenus attendus',
  'Scheduled outflows': 'Dépenses prévues',
  'Other money in': 'Autres entrées',
  'Other money out': 'Autres sorties',
  'Projected balance': 'Solde prévisionnel',
  '{label}, {amount}, this month': '{label}, {amount}, ce mois-ci',
  'QUICK START': 'PREMIERS PAS',
  'Set up your wallet': 'Préparez votre portefeuille',
  'Step {step} of 3': 'Étape {step} sur 3',
  'Dismiss quick start': 'Masquer les premiers pas',
  'I do not have recurring bills': 'Je n’ai pas de factures récurrentes',
  'Wallet setup, step {step} of 3': 'Préparation du portefeuille, étape {step} sur 3',
  '{task}, complete': '{task}, terminé',
  '{task}, upcoming': '{task}, à venir',
  'Opens this setup item again': 'Rouvre cette étape',
  'Opens this upcoming setup item': 'Ouvre cette étape à venir',
  Later: 'Plus tard',
  '{task}, current step': '{task}, étape en cours',
  'Opens the current setup item': 'Ouvre l’étape en cours',
  'Budgets to watch': 'Budgets à surveiller',
  "Shows this budget's spending in Activity": 'Affiche les dépenses de ce budget dans les opérations',
  'The forecast exceeds the supported range. Your saved records are unchanged. Review your recurring schedules.':
    'La prévision dépasse les limites prises en charge. Vos données enregistrées n’ont pas changé. Vérifiez vos échéanciers.',
  'Set your starting balance': 'Indiquez votre solde de départ',
  'Give your wallet an accurate place to begin. Zero is fine too.':
    'Donnez à votre portefeuille un point de départ exact. Zéro convient aussi.',
  'Set balance': 'Indiquer le solde',
  'Log your first expense': 'Notez votre première dépense',
  'Add one real purchase to start seeing useful patterns.':
    'Ajoutez un achat réel pour commencer à voir vos habitudes.',
  'Log expense': 'Noter une dépense',
  'Add a recurring bill': 'Ajoutez une facture récurrente',
  'Put regular payments on the calendar before they surprise you.':
    'Placez les paiements réguliers dans le calendrier avant qu’ils ne vous surprennent.',
  'Add recurring bill': 'Ajouter une facture récurrente',
  'Filter activity, {count} additional filters active': {
    one: 'Filtrer les opérations, {count} filtre supplémentaire actif',
    other: 'Filtrer les opérations, {count} filtres supplémentaires actifs',
  },
  'Needs attention: {count}': 'À vérifier : {count}',

  // An entry: its editor and its details
  'Save Transaction': 'Enregistrer l’opération',
  'Save planned entry': 'Enregistrer l’opération prévue',
  'Edit transaction': 'Modifier l’opération',
  'New transaction': 'Nouvelle opération',
  'Saving…': 'Enregistrement…',
  'Confirm the exchange rate for this scheduled payment. The previous rate choice does not cover it.':
    'Confirmez le taux de change de ce paiement programmé. Le taux choisi précédemment ne le couvre pas.',
  'Already paid? Edit the entry and set the day it happened.':
    'Déjà payé ? Modifiez l’opération et indiquez le jour du paiement.',
  'Did the money move?': 'L’opération a-t-elle eu lieu ?',
  'This records the whole transfer with its fee.': 'Le virement entier est enregistré, avec ses frais.',
  'Review conversion': 'Vérifier la conversion',
  'Date money moved': 'Jour de l’opération',
  'Confirm amount and record': 'Confirmer le montant et enregistrer',
  'Choose date': 'Choisir une date',
  'Choose the date it happened': 'Indiquez le jour',
  'Transaction details': 'Détails de l’opération',
  'Close transaction details': 'Fermer les détails de l’opération',
  'Edit Transaction': 'Modifier l’opération',
  'View {category} activity': 'Voir les opérations de la catégorie {category}',
  'View this date in Calendar': 'Voir cette date dans le calendrier',
  Repeats: 'Répétition',
  Type: 'Type',
  Receipts: 'Justificatifs',
  'Add photo': 'Ajouter une photo',
  'Add file': 'Ajouter un fichier',
  'Could not download this receipt. Check your connection and try again.':
    'Impossible de télécharger ce justificatif. Vérifiez votre connexion et réessayez.',
  'Downloading…': 'Téléchargement…',
  'Preview receipt': 'Aperçu du justificatif',
  'Remove receipt {name}': 'Supprimer le justificatif {name}',
  'PDF retained in encrypted backups. In-app PDF preview is unavailable.':
    'Le PDF est conservé dans les sauvegardes chiffrées. Il ne peut pas être affiché dans l’application.',
  'Receipt image': 'Image du justificatif',
  'Delete transaction?': 'Supprimer l’opération ?',
  'Edit repeating transaction': 'Modifier l’opération récurrente',
  'Undo is only for your latest deletion in this session. It is lost when you lock or close Quonda.':
    'Seule la dernière suppression de cette session peut être annulée, et seulement jusqu’au verrouillage ou à la fermeture de Quonda.',
  'Only this fee will be deleted. The transfer stays.': 'Seuls ces frais seront supprimés. Le virement reste.',
  'Both sides of this transfer and its linked fee will be deleted together.':
    'Les deux côtés de ce virement et ses frais seront supprimés ensemble.',
  'Try again or cancel.': 'Réessayez ou annulez.',
  'Delete this and future entries': 'Supprimer cette opération et les suivantes',
  'Edit this and future entries': 'Modifier cette opération et les suivantes',
  'Remove this entry from your wallet. You can undo after deletion.':
    'Cette opération sera retirée de votre portefeuille. Vous pourrez annuler la suppression.',
  'Choose whether to edit only this entry or also change later planned entries and the repeating amount.':
    'Choisissez de ne modifier que cette opération, ou de changer aussi les opérations prévues suivantes et le montant récurrent.',
  'Deleting this and future entries also removes later planned entries and stops the repeat. Other recorded entries stay unchanged.':
    'Supprimer cette opération et les suivantes retire aussi les opérations prévues plus tard et arrête la répétition. Les autres opérations enregistrées ne changent pas.',
  'Other recorded entries and schedule dates stay unchanged.':
    'Les autres opérations enregistrées et les dates de l’échéancier ne changent pas.',
  'Edit only this entry': 'Modifier seulement cette opération',
  'Delete only this entry': 'Supprimer seulement cette opération',
  'Delete transaction': 'Supprimer l’opération',
  'Edit {category}': 'Modifier {category}',
  'Back to transaction details': 'Retour aux détails de l’opération',
  'Save category color': 'Enregistrer la couleur de la catégorie',
  'This updates every {category} label.': 'La couleur change partout où figure la catégorie {category}.',
  'Try again or close these details.': 'Réessayez ou fermez ces détails.',
  'Edit category color': 'Modifier la couleur de la catégorie',
  'Delete Transaction': 'Supprimer l’opération',
  'Enter a valid amount.': 'Saisissez un montant valide.',
  'Choose a currency from the list.': 'Choisissez une devise de la liste.',
  'Enter the wallet amount or exchange rate.': 'Saisissez le montant converti ou le taux de change.',
  'Choose the wallet receiving this money.': 'Choisissez le portefeuille qui reçoit cet argent.',
  'Enter the amount received in the other wallet.': 'Saisissez le montant reçu dans l’autre portefeuille.',
  'Choose the other wallet.': 'Choisissez l’autre portefeuille.',
  'Check the transfer amounts.': 'Vérifiez les montants du virement.',
  'Enter a positive amount in the other wallet.': 'Saisissez un montant positif dans l’autre portefeuille.',
  'The fee cannot be negative.': 'Les frais ne peuvent pas être négatifs.',
  'This fee is below the smallest unit in your wallet currency.':
    'Ces frais sont inférieurs à la plus petite unité de la devise du portefeuille.',
  'Choose a category.': 'Choisissez une catégorie.',
  'That category already exists. Choose it from the list instead.':
    'Cette catégorie existe déjà. Choisissez-la plutôt dans la liste.',
  'Another category used to have this name. Choose a different one.':
    'Une autre catégorie a déjà porté ce nom. Choisissez-en un autre.',
  'Review the conversion.': 'Vérifiez la conversion.',
  'Calculated from amounts (rounded)': 'Calculé d’après les montants (arrondi)',
  'Calculated from amounts': 'Calculé d’après les montants',
  'Saved rate': 'Taux enregistré',
  'Recorded rate': 'Taux de l’opération',
  'Previous rate': 'Taux précédent',
  'Reference estimate': 'Estimation de référence',
  'Entered rate': 'Taux saisi',
  'Transfer fee': 'Frais de virement',
  'The other wallet is no longer linked. This changes only the entry in this wallet.':
    'L’autre portefeuille n’est plus lié. Seule l’opération de ce portefeuille est modifiée.',
  'Transaction amount': 'Montant de l’opération',
  'Change currency, currently {currency}': 'Changer de devise, actuellement {currency}',
  'Transaction currency': 'Devise de l’opération',
  'Search code or currency': 'Chercher un code ou une devise',
  'ENTER YOUR ACTUAL BALANCE ON THE SELECTED DATE': 'INDIQUEZ VOTRE SOLDE RÉEL À LA DATE CHOISIE',
  'HOW MUCH DID YOU MOVE?': 'COMBIEN AVEZ-VOUS VIRÉ ?',
  'HOW MUCH DID YOU SPEND?': 'COMBIEN AVEZ-VOUS DÉPENSÉ ?',
  'HOW MUCH DID YOU RECEIVE?': 'COMBIEN AVEZ-VOUS REÇU ?',
  'New category': 'Nouvelle catégorie',
  '{name}, new category': '{name}, nouvelle catégorie',
  'All categories': 'Toutes les catégories',
  'All categories, {category}': 'Toutes les catégories, {category}',
  Conversion: 'Conversion',
  'Conversion input': 'Saisie de la conversion',
  'Enter wallet amount': 'Saisir le montant converti',
  'Enter exchange rate': 'Saisir le taux de change',
  'Wallet amount ({currency})': 'Montant converti ({currency})',
  Change: 'Modifier',
  'Use previous rate': 'Utiliser le taux précédent',
  'What was it for?': 'Pour quel achat ?',
  'Where did it come from?': 'D’où vient cet argent ?',
  'What is the transfer for?': 'À quoi sert ce virement ?',
  'What was refunded?': 'Qu’est-ce qui a été remboursé ?',
  'Why does the balance need correcting?': 'Pourquoi le solde doit-il être corrigé ?',
  Name: 'Nom',
  'Transaction name': 'Nom de l’opération',
  Done: 'Terminé',
  'New category name': 'Nom de la nouvelle catégorie',
  'Name your category': 'Nommez votre catégorie',
  'An available color is selected for you.': 'Une couleur disponible a été choisie pour vous.',
  'The preset palette is in use. A new custom color was selected for you.':
    'Toutes les couleurs proposées sont prises. Une nouvelle couleur a été choisie pour vous.',
  '(optional)': '(facultatif)',
  'Transaction note': 'Note de l’opération',
  'Optional details': 'Détails facultatifs',
  Planned: 'Prévu',
  'Planned (entries)': 'Prévues',
  'Excluded from your balance until confirmed.': 'Ne compte pas dans votre solde avant confirmation.',
  'Already received': 'Déjà reçu',
  'Already paid': 'Déjà payé',
  'Included in your balance and spending.': 'Compte dans votre solde et vos dépenses.',
  'Included in your balance.': 'Compte dans votre solde.',
  'Make this repeat': 'Répéter cette opération',
  'For future entries': 'Pour les opérations à venir',
  'Auto-log on due date': 'Enregistrer automatiquement à l’échéance',
  'Ask me to confirm': 'Me demander de confirmer',
  'Other wallet': 'Autre portefeuille',
  'Move to': 'Virer vers',
  'A transfer needs two wallets': 'Un virement demande deux portefeuilles',
  'Choose another wallet to receive this money.': 'Choisissez un autre portefeuille pour recevoir cet argent.',
  'Manage Wallets in Settings': 'Gérer les portefeuilles dans les réglages',
  Amount: 'Montant',
  'Amount received after fees': 'Montant reçu après frais',
  'in {wallet} ({currency})': 'dans {wallet} ({currency})',
  'Amount received in destination wallet': 'Montant reçu dans le portefeuille de destination',
  Refund: 'Remboursement',
  'Adjust balance': 'Corriger le solde',
  More: 'Autres',
  'More types, {type}': 'Autres types, {type}',
  'More types': 'Autres types',
  'Choose a service name (optional)': 'Choisir un nom de service (facultatif)',
  'Service names': 'Noms de services',
  'Suggestions fill only the name. They do not connect accounts, find subscriptions or group payments. Enter your own amount and billing dates. You can always type a different name.':
    'Les suggestions ne remplissent que le nom. Elles ne connectent aucun compte, ne cherchent pas d’abonnements et ne regroupent pas les paiements. Saisissez votre montant et vos dates de facturation. Vous pouvez toujours écrire un autre nom.',
  'Type in the Name field to search, or keep your own name.':
    'Écrivez dans le champ Nom pour chercher, ou gardez votre propre nom.',
  'No suggested name. Your own name works too.': 'Aucun nom à proposer. Le vôtre convient aussi.',
  'Use {name}': 'Utiliser {name}',
  'Previous suggestions': 'Suggestions précédentes',
  'More suggestions': 'Autres suggestions',
  'Could not save this entry. Check the amount and try again.':
    'Impossible d’enregistrer cette opération. Vérifiez le montant et réessayez.',

  // Exchange rates, wherever one is chosen
  'Reuse this rate': 'Réutiliser ce taux',
  'Use this rate for': 'Utiliser ce taux pendant',
  'Replaces the saved rate for this pair. Earlier entries keep their amounts; the previous rate will not resume after this period.':
    'Remplace le taux enregistré pour ces deux devises. Les opérations antérieures gardent leur montant ; le taux précédent ne reprendra pas après cette période.',
  'Applies to new entries in this period. Earlier entries keep their amounts.':
    'S’applique aux nouvelles opérations de cette période. Les opérations antérieures gardent leur montant.',
  'Stays fixed until you change it, even if market rates change.':
    'Reste fixe jusqu’à ce que vous le changiez, même si les taux du marché évoluent.',
  'Review reuse': 'Valider la réutilisation',
  'Change reuse': 'Modifier la réutilisation',
  'This entry only': 'Cette opération seulement',
  Daily: 'Chaque jour',
  'Review reminder': 'Rappel de vérification',
  'Review interval in days': 'Intervalle de vérification en jours',
  'ECB: free reference estimate': 'BCE : estimation de référence gratuite',
  'ECB data is available free, through Frankfurter. Quonda calculates and rounds this estimate from euro reference rates.':
    'Les données de la BCE sont disponibles gratuitement, par l’intermédiaire de Frankfurter. Quonda calcule et arrondit cette estimation à partir des taux de référence de l’euro.',
  'View the ECB source': 'Voir la source de la BCE',
  'InforEuro: free monthly accounting estimate': 'InforEuro : estimation comptable mensuelle gratuite',
  'European Commission InforEuro monthly accounting rate, available free through Frankfurter. Quonda calculates and rounds this estimate; it is not a daily market rate.':
    'Taux comptable mensuel InforEuro de la Commission européenne, disponible gratuitement par l’intermédiaire de Frankfurter. Quonda calcule et arrondit cette estimation ; ce n’est pas un taux du marché du jour.',
  'View the monthly InforEuro source': 'Voir la source mensuelle InforEuro',
  'Reference estimate dated {date}': 'Estimation de référence du {date}',
  'Not a bank quote. Use your actual amount when known.':
    'Ce n’est pas le cours d’une banque. Utilisez votre montant réel si vous le connaissez.',
  'Earlier publication; no estimate for the requested date.':
    'Publication antérieure ; aucune estimation pour la date demandée.',
  'Estimate details': 'Détails de l’estimation',
  'No estimate for this pair. Enter the wallet amount or rate.':
    'Aucune estimation pour ces deux devises. Saisissez le montant converti ou le taux.',
  'For a future payment, enter an estimated amount or rate.':
    'Pour un paiement futur, saisissez un montant ou un taux estimé.',
  'Find an estimate': 'Chercher une estimation',
  'Frankfurter receives the currencies, date and your IP address. Your wallet contents are not sent.':
    'Frankfurter reçoit les devises, la date et votre adresse IP. Le contenu de votre portefeuille n’est pas envoyé.',
  'Monthly accounting estimate, not a daily market rate.':
    'Estimation comptable mensuelle, pas un taux du marché du jour.',
  'Load dated estimate': 'Charger l’estimation de cette date',
  'Loading estimate…': 'Chargement de l’estimation…',
  'Cancel lookup': 'Annuler la recherche',
  'Use this estimate': 'Utiliser cette estimation',
  '{one} {from} ≈ {rate} {to}': '{one} {from} ≈ {rate} {to}',
  '{one} {from} = {rate} {to}': '{one} {from} = {rate} {to}',
  'One day': 'Un jour',
  'One week': 'Une semaine',
  'One month': 'Un mois',
  'One year': 'Un an',
  'Until I change it': 'Jusqu’à ce que je le change',
  'From {start} until you change it': 'À partir du {start}, jusqu’à ce que vous le changiez',
  'From {start} through {end}': 'Du {start} au {end}',
  'Choose a reminder interval from 0 to 366 days.': 'Choisissez un intervalle de rappel de 0 à 366 jours.',

  // Insights and budgets
  'Shows this budget in the large dial': 'Affiche ce budget dans le grand cadran',
  weekly: 'par semaine',
  monthly: 'par mois',
  yearly: 'par an',
  '{amount} a week for {count} weeks': { one: '{count} semaine à {amount}', other: '{count} semaines à {amount}' },
  '{amount} a day for {count} days': { one: '{count} jour à {amount}', other: '{count} jours à {amount}' },
  '{count} weeks left': { one: 'encore {count} semaine', other: 'encore {count} semaines' },
  '{count} days left': { one: 'encore {count} jour', other: 'encore {count} jours' },
  'Carried into this period: {amount}': 'Reporté sur cette période : {amount}',
  'No positive allowance this period': 'Rien à dépenser sur cette période',
  'left of {amount}': 'restants sur {amount}',
  '{amount} over': 'dépassé de {amount}',
  'of {amount}': 'sur {amount}',
  '{spent} of {limit}': '{spent} sur {limit}',
  'Search categories': 'Chercher une catégorie',
  'No matching categories': 'Aucune catégorie trouvée',
  'Show more categories': 'Afficher d’autres catégories',
  'Could not save budgets. Try again.': 'Impossible d’enregistrer les budgets. Réessayez.',
  'Budget periods': 'Périodes des budgets',
  'Weekly (tab)': 'Semaine',
  'Monthly (tab)': 'Mois',
  'Yearly (tab)': 'Année',
  'Budget totals are unavailable. Your saved records are unchanged. Review your limits and rollover history.':
    'Les totaux des budgets sont indisponibles. Vos données enregistrées n’ont pas changé. Vérifiez vos plafonds et l’historique des reports.',
  'Add a budget': 'Ajouter un budget',
  'Remove budget': 'Supprimer le budget',
  'Save budget': 'Enregistrer le budget',
  'Limit in {currency}': 'Plafond en {currency}',
  'Budget limit for {category} in {currency}': 'Plafond du budget {category} en {currency}',
  'Removing this limit keeps its transactions. This change has no Undo.':
    'Supprimer ce plafond conserve les opérations. Ce changement ne peut pas être annulé.',
  'Weekly, monthly and yearly limits are separate. Changing a limit does not change any transaction.':
    'Les plafonds par semaine, par mois et par an sont indépendants. Changer un plafond ne modifie aucune opération.',
  'Weeks run Monday to Sunday; months and years follow the calendar. Rollover starts in the current period. Unused allowance carries forward, overspending reduces the next allowance, and refunds reduce spending in their recorded period. Only recorded entries through today count. Changing a limit affects this period and later periods; past allocations stay unchanged. Reset starts fresh in this period and keeps its recorded spending. Turning rollover off returns to independent period limits.':
    'Les semaines vont du lundi au dimanche ; les mois et les années suivent le calendrier. Le report commence avec la période en cours. Ce qui n’est pas dépensé s’ajoute au montant suivant, un dépassement le réduit, et un remboursement réduit les dépenses de la période où il est enregistré. Seules les opérations enregistrées jusqu’à aujourd’hui comptent. Un nouveau plafond s’applique à cette période et aux suivantes ; les périodes passées ne changent pas. La remise à zéro repart de cette période et garde ses dépenses enregistrées. Sans report, chaque période retrouve son propre plafond.',
  'How budgets work': 'Fonctionnement des budgets',
  'Carry balance forward': 'Reporter le solde',
  'Rollover for {category}, {period}': 'Report pour {category}, {period}',
  'Reset rollover this period': 'Remettre le report à zéro',
  'Rollover will reset when you save. Current-period spending still counts.':
    'Le report sera remis à zéro à l’enregistrement. Les dépenses de la période en cours comptent toujours.',
  'Rollover since {date}': 'Report depuis le {date}',
  'Earlier periods are excluded; spending in this period still counts.':
    'Les périodes antérieures ne comptent pas ; les dépenses de cette période comptent toujours.',
  'Spending by category': 'Dépenses par catégorie',
  'No spending in either period.': 'Aucune dépense sur ces deux périodes.',
  'Change between periods': 'Évolution',
  'Negative spending means refunds exceeded purchases.':
    'Une dépense négative signifie que les remboursements ont dépassé les achats.',
  'Change comparison dates': 'Changer les dates comparées',
  'From date': 'Date de début',
  'To date': 'Date de fin',
  Compare: 'Comparer',
  Net: 'Net',
  'Spending after refunds': 'Dépenses après remboursements',
  'Income minus spending': 'Revenus moins dépenses',
  'Compare periods': 'Comparer des périodes',
  'Back to Insights': 'Retour au bilan',
  'Comparison dates': 'Dates comparées',
  'Last month': 'Mois passé',
  Custom: 'Autre',
  'Report details': 'Détails du calcul',
  'Only posted entries through today are included. Transfers and balance corrections are excluded. Negative spending means refunds exceeded purchases. Change is current minus previous.':
    'Seules les opérations enregistrées jusqu’à aujourd’hui comptent. Les virements et les corrections du solde sont exclus. Une dépense négative signifie que les remboursements ont dépassé les achats. L’évolution est la période actuelle moins la précédente.',
  'Current period': 'Période actuelle',
  'Previous period': 'Période précédente',
  'Could not compare these periods.': 'Impossible de comparer ces périodes.',
  'Show more budgets': 'Afficher d’autres budgets',
  'Touch and hold, then slide to step through the days': 'Maintenez le doigt, puis glissez pour parcourir les jours',
  'View all': 'Tout voir',
  'Calculating budgets…': 'Calcul des budgets…',
  'Budget {page} of {count}': 'Budget {page} sur {count}',
  'Shows this category’s entries in Wallet': 'Affiche les opérations de cette catégorie dans le portefeuille',
  'Next entry': 'Opération suivante',
  'Previous entry': 'Opération précédente',
  'even pace {amount}': 'rythme régulier {amount}',
  'Spending period, {period}': 'Période des dépenses, {period}',
  'All of this month’s spending is in your budgets.': 'Toutes les dépenses de ce mois figurent dans vos budgets.',
  'Record an expense to see the breakdown.': 'Notez une dépense pour voir sa répartition.',
  'Negative amounts mean refunds exceeded spending in that category.':
    'Un montant négatif signifie que les remboursements ont dépassé les dépenses de la catégorie.',
  'Spending overview': 'Aperçu des dépenses',
  'Compare with {month}': 'Comparer avec {month}',
  'Spending by month': 'Dépenses par mois',
  'Spending by day': 'Dépenses par jour',
  'Since {month}': 'Depuis {month}',
  'Nothing spent yet': 'Aucune dépense pour l’instant',
  'Nothing spent in {month} yet': 'Aucune dépense en {month} pour l’instant',
  'Nothing spent in {month}': 'Aucune dépense en {month}',
  'All in {month} so far': 'Tout en {month} jusqu’ici',
  'About {amount} a month since {month}': 'Environ {amount} par mois depuis {month}',
  'Same as {month} by this day': 'Comme en {month} à ce stade',
  'Same as {month}': 'Comme en {month}',
  '{amount} less than {month} by this day': '{amount} de moins qu’en {month} à ce stade',
  '{amount} less than {month}': '{amount} de moins qu’en {month}',
  '{amount} more than {month} by this day': '{amount} de plus qu’en {month} à ce stade',
  '{amount} more than {month}': '{amount} de plus qu’en {month}',
  '{date}: {amount}': '{date} : {amount}',
  '{amount} so far': '{amount} jusqu’ici',
  '{month} had {amount}': '{amount} en {month}',
  'new': 'nouveau',
  same: 'stable',
  '{percent}%': '{percent} %',
  '{date}: even pace {expected}': '{date} : rythme régulier {expected}',
  '{date}: spent {spent}, even pace {expected}': '{date} : {spent} dépensés, rythme régulier {expected}',

  // Debts and savings goals
  'Edit debt': 'Modifier la dette',
  'Link an existing repayment': 'Lier un remboursement existant',
  'Links the full entry to this debt. Editing that entry updates the repayment.':
    'Lie l’opération entière à cette dette. Si vous modifiez l’opération, le remboursement suit.',
  'No eligible repayments. Record a posted entry in Activity with the repayment’s money direction.':
    'Aucun remboursement à lier. Notez d’abord, dans les opérations, un paiement qui va dans le sens du remboursement.',
  'Archiving keeps the links; it does not settle the debt.':
    'L’archivage conserve les liens ; il ne solde pas la dette.',
  'Reopen debt': 'Rouvrir la dette',
  'Archive debt': 'Archiver la dette',
  'Original amount: {principal}. Repaid: {repaid}. Still owed: {outstanding}.':
    'Montant initial : {principal}. Remboursé : {repaid}. Reste dû : {outstanding}.',
  'Opened on {date}': 'Commencée le {date}',
  'Due on {date}': 'Échéance le {date}',
  'The initial loan entry was removed or changed. Review or remove its link.':
    'L’opération du prêt initial a été supprimée ou modifiée. Vérifiez ou retirez son lien.',
  'Linked repayments exceed the original amount by {amount}. Review the links or edit the original amount.':
    'Les remboursements liés dépassent le montant initial de {amount}. Vérifiez les liens ou modifiez le montant initial.',
  'Some repayment entries were removed or changed. Unavailable links contribute zero; remove or replace them after reviewing Activity.':
    'Certaines opérations de remboursement ont été supprimées ou modifiées. Les liens indisponibles comptent pour zéro ; vérifiez les opérations, puis retirez ou remplacez ces liens.',
  'Create debt': 'Ajouter une dette',
  'Save debt': 'Enregistrer la dette',
  'Person or business': 'Personne ou entreprise',
  'Debt direction': 'Sens de la dette',
  'Original amount owed': 'Montant initial dû',
  'Debt opening date': 'Date de début de la dette',
  'Debt due date': 'Échéance de la dette',
  'Add due date': 'Ajouter une échéance',
  'Remove due date': 'Retirer l’échéance',
  'Debt note': 'Note de la dette',
  'Show more debts': 'Afficher d’autres dettes',
  'Show archived debts': 'Afficher les dettes archivées',
  'Hide archived debts': 'Masquer les dettes archivées',
  'Track money owed; record payments in Activity.': 'Suivez l’argent dû ; notez les paiements dans les opérations.',
  'Previous entries': 'Opérations précédentes',
  'Next entries': 'Opérations suivantes',
  'Linked repayments': 'Remboursements liés',
  'Linked entry is unavailable': 'L’opération liée n’est pas disponible',
  'Remove repayment link': 'Retirer le lien du remboursement',
  'Show more entries': 'Afficher d’autres opérations',
  'Money lent or borrowed (optional)': 'Argent prêté ou emprunté (facultatif)',
  'The original loan is not a repayment.': 'Le prêt d’origine n’est pas un remboursement.',
  'Unlink the initial loan entry': 'Retirer le lien avec le prêt initial',
  'Review linked entries': 'Vérifier les opérations liées',
  Repaid: 'Remboursé',
  'Allocation amount in {currency}': 'Somme à mettre de côté en {currency}',
  'Allocate existing funds': 'Mettre de côté',
  'Release allocated funds': 'Libérer la somme',
  'Undo latest allocation change': 'Annuler le dernier changement',
  'Reopen savings goal': 'Rouvrir l’objectif d’épargne',
  'Edit savings goal': 'Modifier l’objectif d’épargne',
  'Archive and release allocation': 'Archiver et libérer la somme',
  'Archiving releases this goal’s allocation and keeps its history. It does not spend or move money.':
    'L’archivage libère la somme mise de côté pour cet objectif et garde son historique. Il ne dépense et ne déplace pas d’argent.',
  'Allocation history': 'Historique des sommes mises de côté',
  'Create savings goal': 'Créer un objectif d’épargne',
  'Save savings goal': 'Enregistrer l’objectif d’épargne',
  'Goal name': 'Nom de l’objectif',
  'Goal target in {currency}': 'Montant à atteindre en {currency}',
  'Show more goals': 'Afficher d’autres objectifs',
  'Show archived goals': 'Afficher les objectifs archivés',
  'Hide archived goals': 'Masquer les objectifs archivés',
  'Create a goal, then allocate part of your recorded balance.':
    'Créez un objectif, puis mettez de côté une partie de votre solde enregistré.',
  'Unallocated balance: {amount}': 'Solde encore disponible : {amount}',
  'Allocated money stays in your wallet.': 'L’argent mis de côté reste dans votre portefeuille.',
  'How goals work': 'Fonctionnement des objectifs',
  'For example, allocating {amount} to a holiday goal reserves that amount in your plan. Releasing it makes it available for other goals; neither action moves money.':
    'Par exemple, mettre de côté {amount} pour les vacances réserve cette somme dans vos projets. La libérer la rend disponible pour d’autres objectifs ; aucune de ces actions ne déplace d’argent.',
  'Goal allocations exceed the current recorded balance by {amount}. Release allocations or record funds that actually arrived.':
    'Les sommes mises de côté dépassent le solde enregistré de {amount}. Libérez-en une partie ou notez l’argent réellement reçu.',
  'Goal reached': 'Objectif atteint',
  '{allocated} of {target}': '{allocated} sur {target}',

  // What repeats
  'Calculation details': 'Détails du calcul',
  'Uses each expense’s next scheduled price. Daily bills use 365 payments per year, weekly bills 52, and fortnightly bills 26. Custom intervals divide the corresponding average; monthly and yearly bills use calendar periods. This is an average, not this month’s bill total.':
    'Prend le prochain prix prévu de chaque dépense. Les dépenses de chaque jour comptent 365 paiements par an, celles de chaque semaine 52, celles de chaque quinzaine 26. Les intervalles personnalisés divisent la moyenne correspondante ; les dépenses par mois et par an suivent le calendrier. C’est une moyenne, pas le total des factures de ce mois.',
  'Average monthly cost': 'Coût moyen par mois',
  'per month': 'par mois',
  'Active schedules: {count}': 'Échéanciers en cours : {count}',
  'Next due: {date}': 'Prochaine échéance : {date}',
  'Reminder settings': 'Réglages des rappels',
  'Some deadlines have reached or passed their reminder time. Review your schedules now.':
    'Certaines échéances ont atteint ou dépassé l’heure de leur rappel. Vérifiez vos échéanciers maintenant.',
  'More dates are waiting. Open Quonda after earlier reminders to schedule the next dates.':
    'D’autres dates attendent. Ouvrez Quonda après les premiers rappels pour programmer les suivants.',
  'Retry reminders': 'Relancer les rappels',
  'Updating reminders…': 'Mise à jour des rappels…',
  'This device only. Private reminders cover trial and cancellation dates in all wallets. Service names and amounts stay hidden.':
    'Sur cet appareil seulement. Les rappels concernent les fins d’essai et les dates de résiliation de tous les portefeuilles. Les noms des services et les montants restent masqués.',
  'Reminders are scheduled at {time} the day before. No later alert is added if that time has passed. Open Quonda regularly to refresh dates. Check provider cutoffs and cancel services separately.':
    'Les rappels sont programmés la veille à {time}. Si cette heure est passée, aucun autre rappel n’est ajouté. Ouvrez Quonda régulièrement pour actualiser les dates. Vérifiez les délais des fournisseurs et résiliez les services séparément.',
  'Subscription deadline reminders': 'Rappels des échéances d’abonnement',
  'Remind me the day before at {time}': 'Me le rappeler la veille à {time}',
  'This browser cannot deliver reminders.': 'Ce navigateur ne peut pas afficher de rappels.',
  'Reminder details': 'Détails des rappels',
  'Test reminder': 'Tester le rappel',
  'Scheduling test…': 'Programmation du test…',
  'Test scheduled. Keep Quonda open for five seconds, then tap the notification to review deadlines.':
    'Test programmé. Gardez Quonda ouvert cinq secondes, puis touchez la notification pour vérifier les échéances.',
  'Could not schedule the test. Check notification permission and try again.':
    'Impossible de programmer le test. Vérifiez l’autorisation des notifications et réessayez.',
  'Review subscription deadlines': 'Vérifier les échéances d’abonnement',
  'Dismiss deadline review': 'Masquer la vérification des échéances',
  'Choose a wallet to review its trial and cancellation dates.':
    'Choisissez un portefeuille pour vérifier ses fins d’essai et ses dates de résiliation.',
  'No saved trial or cancellation dates remain.': 'Il ne reste aucune fin d’essai ni date de résiliation enregistrée.',
  'Review deadlines in {wallet}': 'Vérifier les échéances dans {wallet}',
  'Opening wallet…': 'Ouverture du portefeuille…',
  'Could not open this wallet. Tap it to retry.': 'Impossible d’ouvrir ce portefeuille. Touchez-le pour réessayer.',
  'Asks you to confirm': 'Vous demande de confirmer',
  'Auto-logs on due date': 'Enregistre automatiquement',
  'Change logging mode. Currently: {mode}': 'Changer le mode d’enregistrement. Actuellement : {mode}',
  'Repeating transactions': 'Opérations récurrentes',
  'Save changes': 'Enregistrer les modifications',
  'Add repeating transaction': 'Ajouter une opération récurrente',
  'No repeating transactions': 'Aucune opération récurrente',
  'Add a bill or income and turn on “Make this repeat”.': 'Ajoutez une facture ou un revenu et activez sa répétition.',
  'Load more entries': 'Afficher d’autres opérations',
  'Close repeating transactions': 'Fermer les opérations récurrentes',
  'Edit schedule': 'Modifier l’échéancier',
  Remove: 'Supprimer',
  'Pause {name}': 'Suspendre {name}',
  'Resume {name}': 'Reprendre {name}',
  'Last charge date': 'Date de la dernière échéance',
  'Add last charge date': 'Ajouter une dernière échéance',
  'Remove last charge date': 'Retirer la dernière échéance',
  'Add trial end': 'Ajouter une fin d’essai',
  'Remove trial end': 'Retirer la fin d’essai',
  'Add cancellation deadline': 'Ajouter une date limite de résiliation',
  'Remove cancellation deadline': 'Retirer la date limite de résiliation',
  'Ending a schedule stops new entries. Cancel the service with its provider separately.':
    'Mettre fin à un échéancier arrête les nouvelles opérations. Résiliez le service séparément, auprès de son fournisseur.',
  'Applies from the selected date. Existing entries keep their amounts.':
    'S’applique à partir de la date choisie. Les opérations existantes gardent leur montant.',
  'The saved conversion rate to {currency} stays unchanged.':
    'Le taux de conversion enregistré vers {currency} ne change pas.',
  'Recurring amount ({currency})': 'Montant récurrent ({currency})',
  'Amount for {name} in {currency}': 'Montant pour {name} en {currency}',
  'Price starts on': 'Prix valable à partir du',
  'Remove scheduled price change': 'Retirer le changement de prix prévu',
  'Show more price changes': 'Afficher d’autres changements de prix',
  'Remove this scheduled price change?': 'Retirer ce changement de prix prévu ?',
  'Remove this repeating schedule?': 'Supprimer cet échéancier ?',
  'This removal has no Undo.': 'Cette suppression ne peut pas être annulée.',
  'Keep it': 'Garder',
  'Remove price change': 'Retirer le changement de prix',
  'Remove schedule': 'Supprimer l’échéancier',
  'Removing…': 'Suppression…',
  'The price change starting {date} will be removed. The preceding scheduled price will apply until the next price change. Existing entries stay unchanged.':
    'Le changement de prix du {date} sera retiré. Le prix prévu précédent s’appliquera jusqu’au prochain changement. Les opérations existantes ne changent pas.',
  'Quonda will stop generating new entries for this schedule. Existing recorded and pending entries stay in Activity. This does not cancel the service with its provider.':
    'Quonda ne créera plus d’opérations pour cet échéancier. Les opérations enregistrées ou en attente sont conservées. Le service n’est pas résilié auprès de son fournisseur.',
  'Ended {date}': 'Terminé le {date}',
  'Next {date}': 'Échéance le {date}',
  'Paused. Missed dates will be skipped when resumed.': 'En pause. Les dates manquées seront ignorées à la reprise.',
  'Missed dates will be skipped when resumed.': 'Les dates manquées seront ignorées à la reprise.',
  'Entries in another currency wait for you to confirm them, unless you add them with a saved exchange rate.':
    'Les opérations dans une autre devise attendent votre confirmation, sauf si vous les ajoutez avec un taux enregistré.',
  'Trial ends {date}': 'Fin de l’essai le {date}',
  'Cancel with provider by {date}': 'À résilier au plus tard le {date}',
  'Deadline passed': 'Délai dépassé',
  'Last charge on or before {date}': 'Dernière échéance au plus tard le {date}',

  // The settings
  'Language and formatting': 'Langue et formats',
  'Appearance & language': 'Apparence et langue',
  Appearance: 'Apparence',
  System: 'Système',
  Light: 'Clair',
  Dark: 'Sombre',
  Wallets: 'Portefeuilles',
  'Rename wallet': 'Renommer le portefeuille',
  'Fixed after setup': 'Fixée à la création',
  'Manage categories': 'Gérer les catégories',
  'Saved exchange rates': 'Taux de change enregistrés',
  'Share this wallet': 'Partager ce portefeuille',
  'Active wallet': 'Portefeuille actif',
  'Create wallet': 'Créer un portefeuille',
  'Delete this wallet': 'Supprimer ce portefeuille',
  'Review rates': 'Vérifier les taux',
  'Time to review your saved exchange rates.': 'Il est temps de vérifier vos taux de change enregistrés.',
  'Changes since backup': 'Modifications depuis la sauvegarde',
  'Cloud sync paused': 'Synchronisation en pause',
  Planning: 'Planification',
  'For this wallet': 'Pour ce portefeuille',
  'Needs attention': 'À vérifier',
  'Backup and security': 'Sauvegarde et sécurité',
  Preferences: 'Préférences',
  'Lock now': 'Verrouiller maintenant',
  'Data deletion': 'Suppression des données',
  '{count} limits': { one: '{count} plafond', other: '{count} plafonds' },
  'Backup & restore': 'Sauvegarde et restauration',
  'Saving backup…': 'Enregistrement de la sauvegarde…',
  Security: 'Sécurité',
  'Privacy & help': 'Confidentialité et aide',
  'What leaves this device?': 'Qu’est-ce qui quitte cet appareil ?',
  'Delete all wallets on this device': 'Supprimer tous les portefeuilles',
  'Auto-lock: {time}': 'Verrouillage automatique : {time}',
  '{name} enabled': 'déverrouillage : {name}',
  'Every 25 entries': 'Toutes les 25 opérations',
  'Could not save the reminder choice. Try again.': 'Impossible d’enregistrer le choix du rappel. Réessayez.',
  Reminders: 'Rappels',
  'All wallets on this device': 'Tous les portefeuilles de cet appareil',
  'Remind me to back up changes': 'Me rappeler de sauvegarder les modifications',
  'Reminds you when saved information changes. Nothing is uploaded.':
    'Vous prévient quand des informations enregistrées changent. Rien n’est envoyé.',
  'Includes edits, deletions, budgets, settings, credentials and changes in any wallet. Dismissing acknowledges only the current content; it does not confirm a backup or enable uploads.':
    'Comprend les modifications, les suppressions, les budgets, les réglages, les codes d’accès et tout changement dans un portefeuille. Masquer le rappel ne vaut que pour le contenu actuel ; cela ne confirme pas de sauvegarde et n’active aucun envoi.',
  'Updating reminder…': 'Mise à jour du rappel…',
  'Your encrypted backup reminder is due.': 'Il est temps de faire votre sauvegarde chiffrée.',
  'Open device notification settings': 'Ouvrir les réglages des notifications de l’appareil',
  'Notification status unavailable': 'État des notifications indisponible',
  'Notifications allowed': 'Notifications autorisées',
  'Notifications blocked in device Settings': 'Notifications bloquées dans les réglages de l’appareil',
  'Next reminder: after 25 new entries across all wallets':
    'Prochain rappel : après 25 nouvelles opérations, tous portefeuilles confondus',
  'Next scheduled reminder: {date}': 'Prochain rappel programmé : {date}',
  'Reminder scheduled; next time unavailable': 'Rappel programmé ; prochaine heure indisponible',
  'No reminder is scheduled': 'Aucun rappel n’est programmé',
  'Changes since your last confirmed backup. Save a fresh copy of all wallets.':
    'Vos données ont changé depuis. Enregistrez une copie de vos portefeuilles.',
  'An earlier backup was recorded, but its contents were not tracked. Save a fresh copy.':
    'Une sauvegarde a été faite, mais son contenu n’a pas été suivi. Enregistrez une nouvelle copie.',
  'No backup save has been confirmed yet.': 'Aucune sauvegarde n’a encore été confirmée.',
  'Optional cloud backup and sync': 'Sauvegarde et synchronisation facultatives par le cloud',
  'Encrypted backup': 'Sauvegarde chiffrée',
  'Backup details': 'Détails de la sauvegarde',
  'Backups stay encrypted. They are saved copies, not live sync; without cloud sync, later changes reach another device only when you import a newer copy.':
    'Les sauvegardes restent chiffrées. Ce sont des copies, pas une synchronisation ; sans synchronisation par le cloud, vos modifications n’arrivent sur un autre appareil que si vous y importez une copie plus récente.',
  Import: 'Importer',
  'Last confirmed file backup: none': 'Dernière sauvegarde confirmée dans un fichier : aucune',
  '{count} days ago': { one: 'il y a {count} jour', other: 'il y a {count} jours' },
  'Last confirmed file backup: {date}': 'Dernière sauvegarde confirmée dans un fichier : {date}',
  'Could not delete the wallet. Try again.': 'Impossible de supprimer le portefeuille. Réessayez.',
  'This permanently removes all wallets from this device. Export a backup first if you may need the data again. Copies you saved elsewhere are not deleted.':
    'Tous les portefeuilles de cet appareil seront supprimés définitivement. Exportez d’abord une sauvegarde si ces données peuvent encore vous servir. Les copies enregistrées ailleurs ne sont pas supprimées.',
  'Current passphrase': 'Phrase de passe actuelle',
  'Type {word} to confirm': 'Saisissez {word} pour confirmer',
  'Permanently delete all local wallets': 'Supprimer définitivement tous les portefeuilles de l’appareil',
  'Deleting local wallets…': 'Suppression des portefeuilles de l’appareil…',
  DELETE: 'SUPPRIMER',
  'Changing app language also updates scheduled reminders and restarts their interval.':
    'Changer la langue de l’application met aussi à jour les rappels programmés et relance leur intervalle.',
  'This wallet has its own language choice. You can change it in Customize formats.':
    'Ce portefeuille a sa propre langue. Vous pouvez la changer dans « Personnaliser les formats ».',
  Preview: 'Aperçu',
  'App language': 'Langue de l’application',
  'Customize formats': 'Personnaliser les formats',
  'Device formatting defaults': 'Formats par défaut de l’appareil',
  'Used by new wallets and wallets that follow device defaults':
    'Pour les nouveaux portefeuilles et ceux qui suivent les formats de l’appareil',
  'This device': 'Cet appareil',
  'These choices apply to this wallet. App language applies to this device.':
    'Ces choix concernent ce portefeuille. La langue de l’application concerne cet appareil.',
  'This wallet': 'Ce portefeuille',
  'Follow device region: {region}': 'Suivre la région de l’appareil : {region}',
  'Encrypted and local by default': 'Chiffré et local par défaut',
  'Your wallets stay encrypted on this device. Cloud backup, sync and online rate lookup are optional.':
    'Vos portefeuilles restent chiffrés sur cet appareil. La sauvegarde dans le cloud, la synchronisation et la recherche de taux en ligne sont facultatives.',
  'Quonda cannot reset your passphrase. Keep your recovery phrase and an independent backup safe.':
    'Quonda ne peut pas réinitialiser votre phrase de passe. Gardez en lieu sûr votre phrase de récupération et une sauvegarde indépendante.',
  'Backup formats supported: {count}. If a file needs an update, Quonda explains this when you choose it. App version alone does not identify backup compatibility.':
    'Formats de sauvegarde pris en charge : {count}. Si un fichier demande une mise à jour, Quonda l’indique quand vous le choisissez. La version de l’application ne suffit pas à connaître la compatibilité d’une sauvegarde.',
  'App version: {version}': 'Version de l’application : {version}',
  'Could not open this page. Check your connection and try again.':
    'Impossible d’ouvrir cette page. Vérifiez votre connexion et réessayez.',
  'Quonda keeps your wallet encrypted on your device. It has no bank connection, advertising SDK or wallet analytics. Wallet content, passphrases and recovery phrases are not sent to Mervex’s Google authorization service.':
    'Quonda garde votre portefeuille chiffré sur votre appareil. L’application n’a ni connexion bancaire, ni module publicitaire, ni analyse de votre portefeuille. Le contenu du portefeuille et les phrases de passe et de récupération ne sont pas envoyés au service d’autorisation Google de Mervex.',
  'Manual and frozen rates work offline. Downloads never replace your saved choices. Review reminders do not contact rate providers.':
    'Les taux saisis et figés fonctionnent hors ligne. Les téléchargements ne remplacent jamais vos choix enregistrés. Les rappels de vérification ne contactent aucune source de taux.',
  'Name suggestions work offline. They do not read your accounts or detect your subscriptions.':
    'Les suggestions de noms fonctionnent hors ligne. Elles ne lisent pas vos comptes et ne détectent pas vos abonnements.',
  'Cloud backup and sharing': 'Sauvegarde dans le cloud et partage',
  'Optional Google Drive backup and synchronization use encrypted files in Quonda’s hidden app-data folder; Quonda does not ask Google for your name or email address. Native apps keep authorization in the encrypted vault. On the web, Mervex’s service keeps an encrypted Google grant and Drive’s account identifier to renew access; it never receives your wallet decryption key.':
    'La sauvegarde et la synchronisation facultatives avec Google Drive placent des fichiers chiffrés dans le dossier de données masqué de Quonda ; Quonda ne demande à Google ni votre nom ni votre adresse e-mail. Les applications mobiles gardent l’autorisation dans le coffre chiffré. Sur le web, le service de Mervex conserve une autorisation Google chiffrée et l’identifiant de compte de Drive pour renouveler l’accès ; il ne reçoit jamais la clé qui déchiffre votre portefeuille.',
  'Direct iCloud uses your Apple device’s iCloud account. File exports go to the destination you choose. Providers may see file sizes and modification times. Disconnecting does not erase copies already saved elsewhere.':
    'iCloud passe directement par le compte iCloud de votre appareil Apple. Les fichiers exportés vont là où vous le décidez. Les fournisseurs peuvent voir la taille des fichiers et l’heure des modifications. La déconnexion n’efface pas les copies déjà enregistrées ailleurs.',
  'Sharing one wallet creates a separate encrypted copy with a passphrase you choose. Your other wallets and current credentials are not included. Copies already shared cannot be recalled.':
    'Partager un portefeuille crée une copie chiffrée séparée, avec une phrase de passe que vous choisissez. Vos autres portefeuilles et vos codes d’accès actuels n’en font pas partie. Une copie déjà partagée ne peut pas être reprise.',
  'Online rates': 'Taux en ligne',
  'Online rate lookup runs only when you ask. Frankfurter receives currencies and a date to provide ECB reference rates or European Commission InforEuro monthly accounting rates. The service and its network providers can see connection details such as your IP address. Your amounts, entries and wallet names are not sent.':
    'La recherche de taux en ligne n’a lieu qu’à votre demande. Frankfurter reçoit les devises et une date, et fournit les taux de référence de la BCE ou les taux comptables mensuels InforEuro de la Commission européenne. Le service et ses fournisseurs de réseau peuvent voir des détails de connexion comme votre adresse IP. Vos montants, vos opérations et les noms de vos portefeuilles ne sont pas envoyés.',
  'Protecting access': 'Protection de l’accès',
  'Encryption cannot protect an unlocked compromised device, screenshots, shoulder surfing, a weak passphrase or a malicious app update. Keep independent backups and your recovery information safe.':
    'Le chiffrement ne protège pas contre un appareil compromis et déverrouillé, les captures d’écran, les regards indiscrets, une phrase de passe faible ou une mise à jour malveillante. Gardez en lieu sûr des sauvegardes indépendantes et vos informations de récupération.',
  'Downloaded estimates': 'Estimations téléchargées',
  'Stored reference estimates': 'Estimations de référence conservées',
  'Downloaded public estimates are cached separately for up to a year, with a 256-item limit. Recent dates are checked daily when you request them. No background download is promised. Saved entries keep their own rate and source details; new rates never rewrite them.':
    'Les estimations publiques téléchargées sont conservées à part pendant un an au plus, dans la limite de 256 éléments. Les dates récentes sont vérifiées chaque jour quand vous les demandez. Aucun téléchargement en arrière-plan n’est prévu. Les opérations enregistrées gardent leur taux et sa source ; les nouveaux taux ne les réécrivent jamais.',
  'Clear downloaded estimates': 'Effacer les estimations téléchargées',
  'Saved reference estimates cleared. Your entries have not changed.':
    'Les estimations de référence conservées sont effacées. Vos opérations n’ont pas changé.',
  'The reference cache could not be cleared. Your entries have not changed.':
    'Les estimations conservées n’ont pas pu être effacées. Vos opérations n’ont pas changé.',
  'Save this rate choice': 'Enregistrer ce choix de taux',
  'Starts on': 'Commence le',
  'Checked, keep this rate': 'Vérifié, garder ce taux',
  'Stops reuse for new entries. Recorded entries keep their rates.':
    'Met fin à la réutilisation pour les nouvelles opérations. Les opérations enregistrées gardent leur taux.',
  'Confirm removal': 'Confirmer la suppression',
  'Stop using this saved rate': 'Ne plus utiliser ce taux enregistré',
  'Rate review notifications': 'Notifications de vérification des taux',
  'This device only. Reminders contain no currencies, amounts or wallet names. They never download or change rates.':
    'Sur cet appareil seulement. Les rappels ne contiennent ni devise, ni montant, ni nom de portefeuille. Ils ne téléchargent et ne modifient jamais de taux.',
  'More dates are waiting. Open Quonda regularly to refresh reminders.':
    'D’autres dates attendent. Ouvrez Quonda régulièrement pour actualiser les rappels.',
  'Add an exchange rate': 'Ajouter un taux de change',
  'Save a rate to reuse it for entries in another currency.':
    'Enregistrez un taux pour le réutiliser dans vos opérations en d’autres devises.',
  Expired: 'Expiré',
  'Review due': 'À vérifier',
  'Choose immediate locking when you leave Quonda, or a period of inactivity. Restarting the app always locks it.':
    'Choisissez le verrouillage immédiat à la sortie de Quonda, ou après un temps d’inactivité. Redémarrer l’application la verrouille toujours.',
  'Open Settings': 'Ouvrir les réglages',
  'Passphrase changed. Your recovery phrase still works.':
    'La phrase de passe est changée. Votre phrase de récupération reste valable.',
  'Change passphrase': 'Changer la phrase de passe',
  'Changing the passphrase keeps your recovery phrase and encryption key. Older backups keep their original credentials.':
    'Changer la phrase de passe conserve votre phrase de récupération et la clé de chiffrement. Les anciennes sauvegardes gardent leurs codes d’accès d’origine.',
  'Your current recovery phrase keeps working until you confirm this replacement. Save these {count} words offline in order.':
    'Votre phrase de récupération actuelle reste valable jusqu’à ce que vous confirmiez la nouvelle. Conservez ces {count} mots hors ligne, dans l’ordre.',
  'Activate saved phrase': 'Activer la phrase conservée',
  'Keep current phrase': 'Garder la phrase actuelle',
  'Save these {count} words offline in order. Confirming will re-encrypt every local wallet and lock Quonda. Your new passphrase and this phrase will then unlock it.':
    'Conservez ces {count} mots hors ligne, dans l’ordre. La confirmation chiffre de nouveau tous les portefeuilles de l’appareil et verrouille Quonda. Votre nouvelle phrase de passe et cette phrase l’ouvriront ensuite.',
  'Re-encrypt all wallets and lock': 'Chiffrer de nouveau tous les portefeuilles et verrouiller',
  'Keep current encryption': 'Garder le chiffrement actuel',
  'New recovery phrase': 'Nouvelle phrase de récupération',
  'Quonda cannot restore this phrase. Write it down offline in order. Losing it and your passphrase permanently loses access.':
    'Quonda ne peut pas retrouver cette phrase. Notez-la hors ligne, dans l’ordre. Si vous la perdez avec votre phrase de passe, l’accès est perdu définitivement.',
  'Recovery word {position}': 'Mot de récupération {position}',
  'Saving replacement…': 'Enregistrement de la nouvelle phrase…',
  'Recovery phrase replaced. Export a new encrypted backup. Older backups still use their original credentials.':
    'La phrase de récupération est remplacée. Exportez une nouvelle sauvegarde chiffrée. Les anciennes sauvegardes gardent leurs codes d’accès d’origine.',
  'New passphrase': 'Nouvelle phrase de passe',
  'Confirm new passphrase': 'Confirmer la nouvelle phrase de passe',
  'Old backups still use their old credentials. Copies held elsewhere cannot be revoked.':
    'Les anciennes sauvegardes gardent leurs anciens codes d’accès. Les copies détenues ailleurs ne peuvent pas être révoquées.',
  'Biometric unlock and cloud connections are cleared. Backup history and cleanup choices are kept.':
    'Le déverrouillage biométrique et les connexions au cloud sont effacés. L’historique des sauvegardes et les choix de nettoyage sont conservés.',
  'This device starts a new sync history, which your other devices do not join by themselves.':
    'Cet appareil commence un nouvel historique de synchronisation, que vos autres appareils ne rejoignent pas d’eux-mêmes.',
  'Save and check a new backup after unlocking.':
    'Après le déverrouillage, enregistrez et vérifiez une nouvelle sauvegarde.',
  'Use a trusted device. Replacing credentials cannot protect a compromised device.':
    'Utilisez un appareil de confiance. Changer les codes d’accès ne protège pas un appareil compromis.',
  'Replace encryption key': 'Remplacer la clé de chiffrement',
  'Use this if a passphrase, recovery phrase or older backup may have been exposed. Quonda will encrypt every local wallet with a fresh key and new credentials. Your records stay intact.':
    'Utile si une phrase de passe, une phrase de récupération ou une ancienne sauvegarde a pu être vue par d’autres. Quonda chiffre tous les portefeuilles de l’appareil avec une nouvelle clé et de nouveaux codes d’accès. Vos données restent intactes.',
  'Generate new key and recovery phrase': 'Générer une nouvelle clé et une phrase de récupération',
  'After this change': 'Après ce changement',
  'Replace recovery phrase': 'Remplacer la phrase de récupération',
  'Save and confirm a replacement before it becomes active. Older backups keep their original credentials. Replacing this phrase does not revoke access through an exposed older backup.':
    'Conservez et confirmez la nouvelle phrase avant qu’elle devienne active. Les anciennes sauvegardes gardent leurs codes d’accès d’origine. Remplacer cette phrase ne bloque pas l’accès par une ancienne sauvegarde que d’autres auraient vue.',
  'Generate replacement recovery phrase': 'Générer une nouvelle phrase de récupération',
  Credentials: 'Codes d’accès',
  'When leaving the app': 'À la sortie de l’application',
  '1 minute': '1 minute',
  '5 minutes': '5 minutes',
  '15 minutes': '15 minutes',
  'This action did not finish. Try again.': 'Cette action ne s’est pas terminée. Réessayez.',
  'Save category': 'Enregistrer la catégorie',
  '{count} repeating transactions': { one: '{count} opération récurrente', other: '{count} opérations récurrentes' },
  'Category name': 'Nom de la catégorie',
  'Merge into another category': 'Fusionner avec une autre catégorie',
  'Remove unused category': 'Supprimer la catégorie inutilisée',
  'Category type': 'Type de catégorie',
  Expenses: 'Dépenses',
  'Choose the destination category. Entries and schedules keep their amounts. Budget limits for the same period are added together.':
    'Choisissez la catégorie de destination. Les opérations et les échéanciers gardent leur montant. Les plafonds de budget d’une même période s’additionnent.',
  'Confirm category merge': 'Confirmer la fusion des catégories',
  'Remove this unused category? No financial records will be deleted.':
    'Supprimer cette catégorie inutilisée ? Aucune donnée financière ne sera supprimée.',
  'Confirm category removal': 'Confirmer la suppression de la catégorie',
  'This permanently deletes this wallet from this device. Other wallets and copies saved elsewhere stay. There is no Undo.':
    'Ce portefeuille sera supprimé définitivement de cet appareil. Les autres portefeuilles et les copies enregistrées ailleurs restent. Cette suppression ne peut pas être annulée.',
  'Transfers in other wallets keep their recorded amounts, but their link to this wallet is removed. They will no longer edit together.':
    'Les virements des autres portefeuilles gardent leur montant, mais leur lien avec ce portefeuille est retiré. Leurs deux côtés ne se modifieront plus ensemble.',
  'Save a backup first': 'Enregistrer d’abord une sauvegarde',
  'I understand this wallet will be permanently deleted from this device.':
    'Je comprends que ce portefeuille sera supprimé définitivement de cet appareil.',
  'Permanently delete this wallet': 'Supprimer définitivement ce portefeuille',
  'This wallet’s currency is fixed because it has financial history.':
    'La devise de ce portefeuille ne peut plus changer, car il a un historique financier.',
  'Why is the currency fixed?': 'Pourquoi la devise ne peut-elle plus changer ?',
  'A zero balance does not erase financial history. Create a separate wallet to use another currency.':
    'Un solde nul n’efface pas l’historique financier. Créez un portefeuille séparé pour utiliser une autre devise.',
  'Create a wallet in another currency': 'Créer un portefeuille dans une autre devise',
  'New wallet name': 'Nom du nouveau portefeuille',
  'Reuse category names and colors': 'Réutiliser les noms et couleurs des catégories',
  'Only category names, colors and display preferences are reused.':
    'Seuls les noms et les couleurs des catégories et les préférences d’affichage sont réutilisés.',
  'A clean wallet with default categories will be created.':
    'Un portefeuille vide sera créé, avec les catégories par défaut.',
  'Your existing wallet and history will stay unchanged.':
    'Votre portefeuille actuel et son historique ne changeront pas.',
  'This creates an encrypted, independent copy of this wallet. The recipient can keep it. You cannot revoke it after sharing.':
    'Cette action crée une copie chiffrée et indépendante de ce portefeuille. Le destinataire peut la garder. Vous ne pourrez pas la révoquer après le partage.',
  'Only this wallet is included. Transfers keep their recorded amounts but are no longer linked to your other wallets.':
    'Seul ce portefeuille est inclus. Les virements gardent leur montant, mais ne sont plus liés à vos autres portefeuilles.',
  'Choose a separate passphrase for this copy. Your current passphrase and recovery phrase are not shared.':
    'Choisissez une phrase de passe propre à cette copie. Vos phrases de passe et de récupération actuelles ne sont pas partagées.',
  'Passphrase for this copy': 'Phrase de passe de cette copie',
  'Repeat the passphrase': 'Répéter la phrase de passe',
  'Send this passphrase separately. Without it, the recipient cannot open this copy.':
    'Envoyez cette phrase de passe séparément. Sans elle, le destinataire ne peut pas ouvrir cette copie.',
  'Share encrypted copy': 'Partager la copie chiffrée',
  'Change currency': 'Changer de devise',
  'This wallet has no financial history. You can choose its currency.':
    'Ce portefeuille n’a pas d’historique financier. Vous pouvez choisir sa devise.',
  'Share a wallet copy': 'Partager une copie du portefeuille',
  'This is your last wallet. Deleting it removes all wallets from this device.':
    'C’est votre dernier portefeuille. Le supprimer retire tous les portefeuilles de cet appareil.',
  'Save wallet name': 'Enregistrer le nom du portefeuille',
  'Switch wallet': 'Changer de portefeuille',
  'Choose a wallet, then confirm the switch. Your records stay in their own wallets.':
    'Choisissez un portefeuille, puis confirmez le changement. Vos données restent dans leurs portefeuilles respectifs.',
  'Switch to {wallet}': 'Passer à {wallet}',
  'Category names could not be reused safely. Create a clean wallet instead.':
    'Les noms des catégories n’ont pas pu être réutilisés. Créez plutôt un portefeuille vide.',

  // Backups and their restore
  'Import encrypted backup': 'Importer une sauvegarde chiffrée',
  'Encrypted backup saved.': 'Sauvegarde chiffrée enregistrée.',
  'Download started. Find the encrypted backup in your browser’s downloads.':
    'Le téléchargement a commencé. La sauvegarde chiffrée se trouve dans les téléchargements de votre navigateur.',
  'Could not save the backup. Try again.': 'Impossible d’enregistrer la sauvegarde. Réessayez.',
  'This backup needs a newer version of Quonda. Update the app and choose the file again.':
    'Cette sauvegarde demande une version plus récente de Quonda. Mettez l’application à jour, puis choisissez de nouveau le fichier.',
  'The selected file exceeds the supported import size.':
    'Le fichier choisi dépasse la taille maximale pour un import.',
  'This backup exceeds the supported file size. Choose a smaller backup.':
    'Cette sauvegarde dépasse la taille maximale. Choisissez une sauvegarde moins volumineuse.',
  'Could not unlock this backup. Check its original passphrase or recovery phrase. If those are correct, the file may be damaged. Try again or choose another file.':
    'Impossible de déverrouiller cette sauvegarde. Vérifiez sa phrase de passe ou de récupération d’origine. Si elle est correcte, le fichier est peut-être endommagé. Réessayez ou choisissez un autre fichier.',
  'This file could not be read. Check that it is still there and fully downloaded, then try again.':
    'Impossible de lire ce fichier. Vérifiez qu’il est toujours là et entièrement téléchargé, puis réessayez.',
  'This backup is incomplete or damaged.': 'Cette sauvegarde est incomplète ou endommagée.',
  'This is not a supported Quonda backup.': 'Ce fichier n’est pas une sauvegarde Quonda prise en charge.',
  iCloud: 'iCloud',
  'Google Drive': 'Google Drive',
  File: 'Fichier',
  'No backup yet': 'Aucune sauvegarde pour l’instant',
  '{place}: last backup today': '{place} : sauvegardé aujourd’hui',
  '{place}: last backup yesterday': '{place} : sauvegardé hier',
  '{place}: last backup {count} days ago': {
    one: '{place} : sauvegardé il y a {count} jour',
    other: '{place} : sauvegardé il y a {count} jours',
  },
  'The encrypted file was saved, but Quonda could not update its backup status.':
    'Le fichier chiffré est enregistré, mais Quonda n’a pas pu mettre à jour l’état de la sauvegarde.',
  'Quonda backup': 'Sauvegarde Quonda',
  'Could not remove the temporary import copy. Restart Quonda and try again. Your original file is unchanged.':
    'Impossible de supprimer la copie temporaire créée pour l’import. Redémarrez Quonda et réessayez. Votre fichier d’origine est intact.',
  'A receipt is missing from the cloud. Sync the device that added it, or restore another backup version.':
    'Un justificatif manque dans le cloud. Synchronisez l’appareil qui l’a ajouté, ou restaurez une autre version de la sauvegarde.',
  'Encrypted Quonda backup': 'Sauvegarde Quonda chiffrée',
  'Share encrypted wallet copy': 'Partager une copie chiffrée du portefeuille',
  'Import backup': 'Importer une sauvegarde',
  'Changes since then are not backed up.': 'Les modifications faites depuis ne sont pas sauvegardées.',
  'Review backup': 'Vérifier la sauvegarde',
  'Preview before restoring. Your wallets stay unchanged.':
    'Un aperçu précède la restauration. Vos portefeuilles ne changent pas.',
  'Selected file: {name}': 'Fichier choisi : {name}',
  'Backup saved: {date}': 'Sauvegarde enregistrée : {date}',
  'Use the passphrase or recovery phrase from when this backup was saved.':
    'Utilisez la phrase de passe ou de récupération valable quand cette sauvegarde a été enregistrée.',
  'Unlock this backup': 'Déverrouiller cette sauvegarde',
  Passphrase: 'Phrase de passe',
  'Recovery phrase': 'Phrase de récupération',
  'Backup recovery phrase': 'Phrase de récupération de la sauvegarde',
  'Backup passphrase': 'Phrase de passe de la sauvegarde',
  'Opening backup…': 'Ouverture de la sauvegarde…',
  'Choose backup file': 'Choisir un fichier de sauvegarde',
  'Choose another file': 'Choisir un autre fichier',
  'Saved {date}': 'Enregistrée le {date}',
  'Backup authenticated': 'Sauvegarde authentifiée',
  'Wallets included': 'Portefeuilles inclus',
  Transactions: 'Opérations',
  Budgets: 'Budgets',
  'Savings goals': 'Objectifs d’épargne',
  'Recurring schedules': 'Échéanciers',
  'Recorded balance': 'Solde enregistré',
  'Main currency': 'Devise principale',
  'Hide wallet details': 'Masquer les détails du portefeuille',
  'Show wallet details': 'Afficher les détails du portefeuille',
  'Choose what to do': 'Choisissez la suite',
  'Retry this action or cancel to close the preview.': 'Réessayez cette action, ou annulez pour fermer l’aperçu.',
  'Add separate wallets': 'Ajouter des portefeuilles séparés',
  'Your current wallets stay as they are.': 'Vos portefeuilles actuels ne changent pas.',
  'Merge with {wallet}': 'Fusionner avec {wallet}',
  'Merge with this wallet': 'Fusionner avec ce portefeuille',
  'Adds its entries and keeps this wallet’s settings. You choose when entries differ.':
    'Ajoute ses opérations et garde les réglages de ce portefeuille. En cas de différence, c’est vous qui choisissez.',
  'Replaces “{current}” with “{imported}”. Your passphrase stays the same.':
    'Remplace « {current} » par « {imported} ». Votre phrase de passe reste la même.',
  'Replace {wallet}': 'Remplacer {wallet}',
  'Replace current wallet': 'Remplacer le portefeuille actuel',
  'Replace all local wallets': 'Remplacer tous les portefeuilles de l’appareil',
  'Restore backup': 'Restaurer la sauvegarde',
  'Removes every wallet on this device. Afterwards, use this backup’s passphrase.':
    'Supprime tous les portefeuilles de cet appareil. Utilisez ensuite la phrase de passe de cette sauvegarde.',
  'To keep existing wallets, cancel and unlock first. Then import this backup as separate wallets.':
    'Pour garder les portefeuilles existants, annulez et déverrouillez d’abord. Importez ensuite cette sauvegarde comme portefeuilles séparés.',
  'Afterwards, use this backup’s passphrase.': 'Utilisez ensuite la phrase de passe de cette sauvegarde.',
  'Merge entries into current wallet': 'Fusionner les opérations dans le portefeuille actuel',
  'Merge entries into {wallet}': 'Fusionner les opérations dans {wallet}',
  'If a transfer is taken from the backup, the other wallet keeps its own version.':
    'Quand la version d’un virement vient de la sauvegarde, l’autre portefeuille garde la sienne.',
  'The category “{name}” is called “{other}” in the backup. Give it that name here before merging, or choose “Add separate wallets”.':
    'La catégorie « {name} » s’appelle « {other} » dans la sauvegarde. Donnez-lui ce nom ici avant de fusionner, ou choisissez « Ajouter des portefeuilles séparés ».',
  'The backup has transfers to or from a wallet that is not on this device. Choose “Add separate wallets” instead.':
    'La sauvegarde contient des virements avec un portefeuille qui n’est pas sur cet appareil. Choisissez plutôt « Ajouter des portefeuilles séparés ».',
  'Savings goals from the backup are not merged.': 'Les objectifs d’épargne de la sauvegarde ne sont pas fusionnés.',
  'Debts from the backup are not merged.': 'Les dettes de la sauvegarde ne sont pas fusionnées.',
  'Choose a version for each difference': 'Choisissez une version pour chaque différence',
  'Importing…': 'Import en cours…',
  'Add as a separate wallet': 'Ajouter comme portefeuille séparé',
  'Add all {count} as separate wallets': 'Ajouter les {count} comme portefeuilles séparés',
  'Review replacement': 'Vérifier le remplacement',
  'Replace this wallet?': 'Remplacer ce portefeuille ?',
  'Replace all local wallets?': 'Remplacer tous les portefeuilles de l’appareil ?',
  'This can’t be undone. Save a backup first if you might need your current data.':
    'Cette action est définitive. Enregistrez d’abord une sauvegarde si vos données actuelles peuvent encore vous servir.',
  'Backup preview': 'Aperçu de la sauvegarde',
  'How restore works': 'Fonctionnement de la restauration',
  'This restores a copy. To share later changes across devices, cancel and choose “{lock}” in Settings, then “{restore}”. Restore a backup of the other device there. It replaces every wallet on this one. Then connect both devices to the same cloud provider and enable sync.':
    'La restauration crée une copie. Pour partager les modifications suivantes entre vos appareils, annulez et choisissez « {lock} » dans les réglages, puis « {restore} ». Restaurez-y une sauvegarde de l’autre appareil, qui remplace tous les portefeuilles de celui-ci. Connectez ensuite les deux appareils au même cloud et activez la synchronisation.',
  'To share changes with a device that already has wallets, choose “{lock}” in Settings there, then “{restore}”, and restore a new backup from this device. It replaces those wallets. Then connect both devices to the same cloud provider and enable sync.':
    'Pour partager les modifications avec un appareil qui a déjà des portefeuilles, choisissez « {lock} » dans ses réglages, puis « {restore} », et restaurez une nouvelle sauvegarde faite sur cet appareil-ci. Elle remplace ses portefeuilles. Connectez ensuite les deux appareils au même cloud et activez la synchronisation.',
  'This restores a copy. To share later changes across devices, connect the same cloud provider and enable sync.':
    'La restauration crée une copie. Pour partager les modifications suivantes entre vos appareils, connectez-les au même cloud et activez la synchronisation.',
  Cancel: 'Annuler',
  Transaction: 'Opération',
  Budget: 'Budget',
  'Recurring schedule': 'Échéancier',
  'Reviewed {done} of {count}': { one: '{done} sur {count} vérifié', other: '{done} sur {count} vérifiés' },
  'No conflicting records. New entries will be added; identical entries stay unchanged.':
    'Aucun conflit. Les nouvelles opérations seront ajoutées ; les opérations identiques ne changent pas.',
  'Review merge': 'Vérifier la fusion',
  'Load more conflicts': 'Afficher d’autres conflits',
  'Recorded balance after merge:': 'Solde enregistré après la fusion :',
  'Current balance:': 'Solde actuel :',
  'Planned entries remain separate.': 'Les opérations prévues restent à part.',
  'On this device': 'Sur cet appareil',
  'Choose this device’s version': 'Choisir la version de cet appareil',
  'Selected: this device’s version': 'Choisie : la version de cet appareil',
  'In the backup': 'Dans la sauvegarde',
  'Choose the backup’s version': 'Choisir la version de la sauvegarde',
  'Selected: the backup’s version': 'Choisie : la version de la sauvegarde',
  'Could not calculate this merge. Review your choices.': 'Impossible de calculer cette fusion. Vérifiez vos choix.',
  Spent: 'Dépense',
  'Spent (total)': 'Dépenses',
  Received: 'Reçu',
  Moved: 'Viré',
  Refunded: 'Remboursé',
  Adjusted: 'Corrigé',
  Weekly: 'Chaque semaine',
  Monthly: 'Chaque mois',
  Yearly: 'Chaque année',
  Income: 'Revenus',
  'Income (entry)': 'Revenu',
  Expense: 'Dépense',
  'Original amount': 'Montant d’origine',
  Category: 'Catégorie',
  'Deleted on {date}': 'Supprimé le {date}',
  'Needs confirmation': 'À confirmer',
  Projected: 'Prévisionnel',
  Recorded: 'Enregistré',
  Date: 'Date',
  Status: 'Statut',
  Action: 'Action',
  'Ask for confirmation': 'Demander une confirmation',
  'Record automatically': 'Enregistrer automatiquement',
  'First date': 'Première date',
  'Last charge': 'Dernière échéance',
  'Trial ends': 'Fin de l’essai',
  'Cancel with provider by': 'Date limite de résiliation',
  '{amount} from {date}': '{amount} à partir du {date}',
  Active: 'En cours',
  Paused: 'En pause',
  'Next date': 'Prochaine date',
  Posting: 'Enregistrement',
  'Saved exchange rate': 'Taux de change enregistré',
  Note: 'Note',

  // Cloud backups and sync
  'When Quonda opens, it backs up to each connected account if the last backup there is more than a day old and something changed.':
    'Quand Quonda s’ouvre, une sauvegarde part vers chaque compte connecté si la dernière a plus d’un jour et que quelque chose a changé.',
  'The last automatic backup did not finish: {reason}': 'La dernière sauvegarde automatique n’a pas abouti : {reason}',
  'Automatic backups': 'Sauvegardes automatiques',
  'Backing up automatically…': 'Sauvegarde automatique en cours…',
  'Backup & sync': 'Sauvegarde et synchronisation',
  'Restore a backup': 'Restaurer une sauvegarde',
  Advanced: 'Avancé',
  'Cloud sync': 'Synchronisation par le cloud',
  'The cloud operation could not be completed.': 'L’opération dans le cloud n’a pas abouti.',
  'Cloud provider': 'Cloud utilisé',
  'Connect Google Drive': 'Connecter Google Drive',
  'Connecting…': 'Connexion…',
  'Preview selected backup': 'Voir l’aperçu de la sauvegarde',
  'Connection settings': 'Réglages de la connexion',
  'Working…': 'Un instant…',
  'Backup compatibility': 'Compatibilité des sauvegardes',
  'Keep Quonda updated on devices where you restore backups. Save and test an independent copy before replacing a backup you rely on.':
    'Gardez Quonda à jour sur les appareils où vous restaurez des sauvegardes. Enregistrez et essayez une copie indépendante avant de remplacer une sauvegarde importante.',
  'Connect iCloud Drive': 'Connecter iCloud Drive',
  'Back up now': 'Sauvegarder maintenant',
  'How backup and sync work': 'Comment ça fonctionne',
  'Each backup creates an independent encrypted recovery point. Sync merges changes while the app is open and unlocked. Your passphrase stays on this device.':
    'Chaque sauvegarde est une copie chiffrée indépendante, que vous pouvez restaurer. La synchronisation réunit les modifications tant que l’application est ouverte et déverrouillée. Votre phrase de passe reste sur cet appareil.',
  'Choose another backup': 'Choisir une autre sauvegarde',
  'Choose a backup version': 'Choisir une version de la sauvegarde',
  'Private app backup in Google Drive': 'Sauvegarde privée dans Google Drive',
  'Encrypted Google Drive backup completed.': 'Sauvegarde chiffrée dans Google Drive terminée.',
  'Disconnect Google': 'Déconnecter Google',
  'Enable Google Drive sync': 'Synchroniser avec Google Drive',
  'iCloud Drive': 'iCloud Drive',
  'Uses this device’s iCloud account.': 'Utilise le compte iCloud de cet appareil.',
  'Encrypted iCloud backup completed.': 'Sauvegarde chiffrée dans iCloud terminée.',
  'Disconnect iCloud': 'Déconnecter iCloud',
  'Enable iCloud sync': 'Synchroniser avec iCloud',
  'Never backed up to this provider': 'Jamais sauvegardé dans ce cloud',
  'Previous account upload': 'Envoi vers le compte précédent le',
  'Last upload confirmed': 'Dernier envoi confirmé le',
  'No changes since this backup.': 'Rien n’a changé depuis cette sauvegarde.',
  'Changes are waiting for a new backup.': 'Des modifications attendent une nouvelle sauvegarde.',
  'Check saved versions before relying on this backup.':
    'Vérifiez les versions enregistrées avant de compter sur cette sauvegarde.',
  'Upload date unavailable': 'Date d’envoi indisponible',
  'Google restore failed.': 'La restauration depuis Google a échoué. Réessayez.',
  'This device’s wallets': 'Les portefeuilles de cet appareil',
  'Latest backup': 'Dernière sauvegarde',
  'No backups found. Check that you connected the Google account used for backup, or restore a saved .quonda file.':
    'Aucune sauvegarde trouvée. Vérifiez que vous avez connecté le compte Google utilisé pour la sauvegarde, ou restaurez un fichier .quonda enregistré.',
  'Google grants Quonda access only to its hidden app-data folder. Choose the same Google account used for backup.':
    'Google ne donne à Quonda accès qu’à son dossier de données masqué. Choisissez le compte Google utilisé pour la sauvegarde.',
  'Refresh versions': 'Actualiser les versions',
  'Load backup versions': 'Charger les versions de la sauvegarde',
  'Loading versions…': 'Chargement des versions…',
  'Choose another Google account': 'Choisir un autre compte Google',
  'Create a new wallet': 'Créer un nouveau portefeuille',
  'Try again': 'Réessayer',
  'Load iCloud backups': 'Charger les sauvegardes iCloud',
  'No backups found in this account.': 'Aucune sauvegarde trouvée dans ce compte.',
  'Check the iCloud account in device settings, or choose another backup source.':
    'Vérifiez le compte iCloud dans les réglages de l’appareil, ou choisissez une autre source.',
  'Uses this device’s iCloud account. Backups are encrypted.':
    'Utilise le compte iCloud de cet appareil. Les sauvegardes sont chiffrées.',
  'Older versions may require an older passphrase or recovery phrase.':
    'Les versions plus anciennes peuvent demander une phrase de passe ou de récupération antérieure.',
  'Review sync conflicts': 'Vérifier les conflits',
  'Automatic while open and unlocked': 'Automatique tant que l’application est ouverte et déverrouillée',
  'Manual sync': 'Synchronisation manuelle',
  'Last synced: {date}': 'Dernière synchronisation : {date}',
  'Not synced yet': 'Pas encore synchronisé',
  'Offline. Sync resumes when you’re connected.': 'Hors ligne. La synchronisation reprendra avec la connexion.',
  'Sync now': 'Synchroniser maintenant',
  'Syncing…': 'Synchronisation…',
  'Sync completed.': 'Synchronisation terminée.',
  'Turn off sync': 'Désactiver la synchronisation',
  'Sync is off. Enable it to share changes while Quonda is open and unlocked.':
    'La synchronisation est désactivée. Activez-la pour partager les modifications tant que Quonda est ouvert et déverrouillé.',
  'No conflicts to review.': 'Aucun conflit à vérifier.',
  'Choose a version for each difference. Changes apply only after confirmation.':
    'Choisissez une version pour chaque différence. Rien ne change avant votre confirmation.',
  'Confirm sync choices': 'Confirmer les choix',
  'Refresh conflict review': 'Actualiser les conflits',
  'Linked entry references': 'Références des opérations liées',
  'This choice keeps one complete goal collection and its allocation history.':
    'Ce choix garde un seul ensemble complet d’objectifs, avec l’historique des sommes mises de côté.',
  'This choice keeps one complete debt collection and its entry links. Repayment amounts come from the transactions kept after review; review linked entries afterward.':
    'Ce choix garde un seul ensemble complet de dettes, avec ses opérations liées. Les remboursements viennent des opérations gardées après la vérification ; vérifiez ensuite les opérations liées.',
  Profile: 'Profil',
  'Wallet currency': 'Devise du portefeuille',
  'Starting balance': 'Solde de départ',
  'Category colors': 'Couleurs des catégories',
  Debts: 'Dettes',
  'Wallet name': 'Nom du portefeuille',
  Language: 'Langue',
  'Date format': 'Format de la date',
  'Auto-lock': 'Verrouillage automatique',
  'Backup reminder': 'Rappel de sauvegarde',
  'Wallet categories': 'Catégories du portefeuille',
  'Wallet settings': 'Réglages du portefeuille',
  'Keep this device’s version': 'Garder la version de cet appareil',
  'Keep cloud copy {number}': 'Garder la copie {number} du cloud',
  'Keep the cloud version': 'Garder la version du cloud',
  'Keeping this deletion removes this {item}.': 'Garder cette suppression retire cet élément : {item}.',
  On: 'Activé',
  Off: 'Désactivé',
  '{name}: {direction}, original amount {amount}, {count} repayment links': {
    one: '{name} : {direction}, montant initial {amount}, {count} remboursement lié',
    other: '{name} : {direction}, montant initial {amount}, {count} remboursements liés',
  },
  'They owe me': 'On me doit',
  'I owe them': 'Je dois',
  Archived: 'Dans les archives',
  '{name}: {allocated} of {target}': '{name} : {allocated} sur {target}',
  'Allocation changes: {count}': 'Changements de la somme mise de côté : {count}',
  'Exchange rate': 'Taux de change',
  '{count} entries': { one: '{count} opération', other: '{count} opérations' },
  'Number and date region': 'Région des formats',
  'Language for this wallet': 'Langue de ce portefeuille',
  'Number style': 'Style des chiffres',
  'Clock style': 'Style de l’heure',
  'Date order': 'Ordre de la date',
  'Formatting for this wallet': 'Formats de ce portefeuille',
  'Customize this wallet': 'Personnaliser ce portefeuille',
  'Follow device defaults': 'Suivre l’appareil',
  'Selected region': 'Région choisie',
  'Follow device region': 'Suivre la région de l’appareil',
  Automatic: 'Automatique',
  '12-hour clock': 'Sur 12 heures',
  '24-hour clock': 'Sur 24 heures',
  'Follow the region': 'Selon la région',
  'Day, Month, Year': 'Jour, Mois, Année',
  'Month, Day, Year': 'Mois, Jour, Année',
  'Year, Month, Day': 'Année, Mois, Jour',
  'Same as app': 'Comme l’application',
  'Backup retention': 'Conservation des sauvegardes',
  'Old versions are removed only after a new backup is confirmed, and the 3 newest are always kept. Sync history is kept separately.':
    'Les anciennes versions ne sont supprimées qu’après une nouvelle sauvegarde confirmée, et les 3 plus récentes sont toujours conservées. L’historique de synchronisation est conservé à part.',
  'Versions to keep': 'Versions à conserver',
  'Standard schedule': 'Conservation habituelle',
  'Keep {count} versions': 'Conserver {count} versions',
  'Save retention': 'Enregistrer la conservation',
  'Review retention policy': 'Vérifier la conservation',
  'After each successful backup, keep every version from the last 7 days, one a week for the 4 weeks before, and one a month for the 12 months before. Older versions for that vault are removed.':
    'Après chaque sauvegarde réussie, toutes les versions des 7 derniers jours sont conservées, puis une par semaine pour les 4 semaines précédentes et une par mois pour les 12 mois précédents. Les versions plus anciennes de ce coffre sont supprimées.',
  'After each successful backup, keep {count} versions and remove older versions for that vault.':
    'Après chaque sauvegarde réussie, {count} versions sont conservées et les plus anciennes de ce coffre sont supprimées.',
  'Review old versions to remove': 'Vérifier les versions à supprimer',
  'Remove {count} older backup versions? The newest versions for each vault will be kept.': {
    one: 'Supprimer {count} ancienne version de la sauvegarde ? Les plus récentes de chaque coffre sont conservées.',
    other:
      'Supprimer {count} anciennes versions de la sauvegarde ? Les plus récentes de chaque coffre sont conservées.',
  },
  'Show more versions to remove': 'Afficher d’autres versions à supprimer',
  'Confirm cleanup': 'Confirmer le nettoyage',
  'Kept for recovery: {date}': 'Conservée pour la restauration : {date}',
  'Backup history': 'Historique des sauvegardes',
  'Kept for recovery': 'Conservée pour la restauration',
  'Remove this version': 'Supprimer cette version',
  'Permanently remove this backup version? This cannot be undone.':
    'Supprimer définitivement cette version de la sauvegarde ? Cette action ne peut pas être annulée.',
  'Confirm version removal': 'Confirmer la suppression de la version',
  'Load more versions': 'Afficher d’autres versions',
  'Could not load backups. Try again.': 'Impossible de charger les sauvegardes. Réessayez.',
  'File size unavailable': 'Taille du fichier indisponible',
  '{size} MB': '{size} Mo',
  '{count} versions, {size} MB': { one: '{count} version, {size} Mo', other: '{count} versions, {size} Mo' },
  'Some file sizes are unavailable.': 'Certaines tailles de fichier sont indisponibles.',

  // Notifications, and what can go wrong with them
  'Enable deadline reminders first.': 'Activez d’abord les rappels d’échéance.',
  'Backup reminders cannot be delivered. Check notification permission in device Settings.':
    'Les rappels de sauvegarde ne peuvent pas s’afficher. Vérifiez l’autorisation des notifications dans les réglages de l’appareil.',
  'Could not finish backup reminder cleanup. Check notification settings and retry your reminder choice.':
    'Impossible de terminer le nettoyage des rappels de sauvegarde. Vérifiez les réglages des notifications et choisissez de nouveau votre rappel.',
  'Could not read notification navigation. It will retry when Quonda returns to the foreground.':
    'Impossible d’ouvrir la page de cette notification. Quonda réessaiera à son retour au premier plan.',
  'Could not read rate-review permission. Retry.': 'Impossible de lire l’autorisation des rappels de taux. Réessayez.',
  'Could not update rate reminders. Check notification permission and retry.':
    'Impossible de mettre à jour les rappels de taux. Vérifiez l’autorisation des notifications et réessayez.',
  'Could not change rate reminders. Check notification permission and retry.':
    'Impossible de modifier les rappels de taux. Vérifiez l’autorisation des notifications et réessayez.',
  'Could not update deadline reminders. Check notification permission in device Settings, then retry.':
    'Impossible de mettre à jour les rappels d’échéance. Vérifiez l’autorisation des notifications dans les réglages de l’appareil, puis réessayez.',
  'Could not change deadline reminders. Check notification permission in device Settings, then retry.':
    'Impossible de modifier les rappels d’échéance. Vérifiez l’autorisation des notifications dans les réglages de l’appareil, puis réessayez.',
  'This device does not answer about notifications. Try again in a minute.':
    'Cet appareil ne répond pas au sujet des notifications. Réessayez dans une minute.',
  'Encrypted backup reminders': 'Rappels de sauvegarde chiffrée',
  'Notification permission is required for scheduled backup reminders.':
    'L’autorisation des notifications est nécessaire pour programmer les rappels de sauvegarde.',
  'Back up your private wallet': 'Sauvegardez votre portefeuille privé',
  'Open Quonda and save a fresh encrypted backup. Wallet contents are never included in this notification.':
    'Ouvrez Quonda et enregistrez une nouvelle sauvegarde chiffrée. Cette notification ne montre jamais le contenu du portefeuille.',
  '25 new transactions recorded': '25 nouvelles opérations enregistrées',
  'Your encrypted wallet is due for a new backup.':
    'Il est temps de sauvegarder de nouveau votre portefeuille chiffré.',
  'Private subscription deadlines': 'Échéances d’abonnement, sans détails',
  'Review your subscription deadlines': 'Vérifiez les échéances de vos abonnements',
  'Open Quonda to check upcoming trial or cancellation dates. Cancel services with their providers separately.':
    'Ouvrez Quonda pour voir les fins d’essai et les dates de résiliation à venir. Résiliez les services séparément, auprès de leurs fournisseurs.',
  'Exchange-rate reviews': 'Vérification des taux de change',
  'Review your exchange rates': 'Vérifiez vos taux de change',
  'Open Quonda to check your saved rates. Nothing is downloaded or changed by this reminder.':
    'Ouvrez Quonda pour vérifier vos taux enregistrés. Ce rappel ne télécharge et ne modifie rien.',
  'Deadline reminders need notification permission. Check device Settings and retry.':
    'Les rappels d’échéance demandent l’autorisation des notifications. Vérifiez les réglages de l’appareil et réessayez.',
  'Rate reviews need notification permission. Check device Settings and retry.':
    'Les rappels de taux demandent l’autorisation des notifications. Vérifiez les réglages de l’appareil et réessayez.',
  'Notification permission is required.': 'L’autorisation des notifications est nécessaire.',
  'Allow notifications in device Settings to enable deadline reminders.':
    'Autorisez les notifications dans les réglages de l’appareil pour activer les rappels d’échéance.',
  'Allow notifications in device Settings to enable rate reviews.':
    'Autorisez les notifications dans les réglages de l’appareil pour activer les rappels de taux.',
  'Could not remove old deadline reminders. Retry to finish updating them.':
    'Impossible de supprimer d’anciens rappels d’échéance. Réessayez pour terminer leur mise à jour.',
  'Some deadline reminders could not be scheduled. Retry to finish updating them.':
    'Certains rappels d’échéance n’ont pas pu être programmés. Réessayez pour terminer leur mise à jour.',
  'A deadline reminder may remain scheduled. Open Quonda to review reminders.':
    'Un rappel d’échéance est peut-être encore programmé. Ouvrez Quonda pour vérifier les rappels.',
  'The reminder change was not saved and its temporary notification could not be removed. Retry after checking notification settings.':
    'Le changement de rappel n’a pas été enregistré et sa notification temporaire n’a pas pu être supprimée. Vérifiez les réglages des notifications, puis réessayez.',
  'Your reminder choice was saved, but an earlier notification could not be removed. Retry or reopen Quonda to finish cleanup.':
    'Votre choix de rappel est enregistré, mais une notification précédente n’a pas pu être supprimée. Réessayez ou rouvrez Quonda pour terminer le nettoyage.',
  'Could not finish changing reminders. More than one reminder may be scheduled. Check notification settings before trying again.':
    'Impossible de terminer le changement des rappels. Il se peut que plusieurs rappels soient programmés. Vérifiez les réglages des notifications avant de réessayer.',

  // The cloud and online rates
  'The automatic backup could not be completed.': 'La sauvegarde automatique n’a pas abouti.',
  'The iCloud account changed. Reconnect iCloud.': 'Le compte iCloud a changé. Reconnectez iCloud.',
  'Google saved the encrypted backup, but Quonda could not save its local backup status. Check backup versions before uploading again.':
    'Google a enregistré la sauvegarde chiffrée, mais Quonda n’a pas pu mettre à jour l’état de la sauvegarde sur cet appareil. Vérifiez les versions de la sauvegarde avant un nouvel envoi.',
  'The backup completed, but old versions could not be removed. Refresh versions before retrying cleanup.':
    'La sauvegarde est terminée, mais d’anciennes versions n’ont pas pu être supprimées. Actualisez les versions avant de relancer le nettoyage.',
  'Rate lookup cancelled.': 'Recherche du taux annulée.',
  'The rate source did not respond in time. Your saved entries have not changed.':
    'La source des taux n’a pas répondu à temps. Vos opérations enregistrées n’ont pas changé.',
  'A reference rate could not be loaded. Keep your rate or enter one manually.':
    'Impossible de charger un taux de référence. Gardez votre taux ou saisissez-en un.',
  'Choose today or an earlier date for a reference rate.':
    'Pour un taux de référence, choisissez aujourd’hui ou une date passée.',
  'The rate source returned an invalid estimate. Enter your own rate.':
    'La source des taux a renvoyé une estimation incorrecte. Saisissez votre propre taux.',
  'A matching dated estimate is unavailable. Enter your own rate.':
    'Aucune estimation n’est disponible pour cette date. Saisissez votre propre taux.',
  'This backup version is no longer available. Refresh versions.':
    'Cette version de la sauvegarde n’est plus disponible. Actualisez les versions.',
  'The newest backup for each vault is kept for recovery.':
    'La sauvegarde la plus récente de chaque coffre est conservée, pour pouvoir la restaurer.',
  'Keep between 3 and 100 backup versions.': 'Conservez de 3 à 100 versions de la sauvegarde.',
  'Cloud operation cancelled.': 'Opération dans le cloud annulée.',
  'The cloud file exceeds the supported size.': 'Le fichier dans le cloud dépasse la taille maximale.',
  'Connect iCloud first.': 'Connectez d’abord iCloud.',
  'Connect Google first.': 'Connectez d’abord Google.',
  'Reconnect Google to confirm the backup account.': 'Reconnectez Google pour confirmer le compte des sauvegardes.',
  'No encrypted Google Drive backup exists for this vault.':
    'Aucune sauvegarde chiffrée de ce coffre n’existe dans Google Drive.',
  'Google did not confirm the backup file. Reload backup versions to check whether it was saved.':
    'Google n’a pas confirmé le fichier de sauvegarde. Rechargez les versions pour voir s’il a été enregistré.',
  'Google sign-in could not finish. Close this window and try again in Quonda.':
    'La connexion à Google n’a pas abouti. Fermez cette fenêtre et réessayez dans Quonda.',
  'Google did not return a Drive access token.': 'Google n’a pas renvoyé de jeton d’accès à Drive.',
  'Google did not confirm the account. Reconnect Google.': 'Google n’a pas confirmé le compte. Reconnectez Google.',
  'Google returned an invalid backup list.': 'Google a renvoyé une liste de sauvegardes incorrecte.',
  'Google returned an incomplete backup list. Try loading it again.':
    'Google a renvoyé une liste de sauvegardes incomplète. Essayez de la recharger.',
  'Too many backup versions to list safely. Use a saved encrypted file instead.':
    'Trop de versions de la sauvegarde pour les afficher toutes. Utilisez plutôt un fichier chiffré enregistré.',
  'Google did not confirm the upload. Refresh before trying again.':
    'Google n’a pas confirmé l’envoi. Actualisez avant de réessayer.',
  'Choose a backup version before downloading.': 'Choisissez une version de la sauvegarde avant de télécharger.',
  'Google Drive backup is unavailable in this build.':
    'La sauvegarde dans Google Drive n’est pas disponible dans cette version.',
  'Google authorization failed.': 'L’autorisation de Google a échoué.',
  'Google authorization expired. Reconnect Google and try again.':
    'L’autorisation Google a expiré. Reconnectez Google et réessayez.',
  'The Google account changed. Reconnect Google.': 'Le compte Google a changé. Reconnectez Google.',
  'Google did not return a valid authorization response. Try again.':
    'Google n’a pas renvoyé d’autorisation valide. Réessayez.',
  'Google authorization could not be renewed. Check the app configuration and try again.':
    'Impossible de renouveler l’autorisation Google. Vérifiez la configuration de l’application et réessayez.',
  'Google authorization is being renewed. Try again shortly.':
    'L’autorisation de Google est en cours de renouvellement. Réessayez dans un instant.',
  'Direct iCloud requires an Apple build with iCloud enabled.':
    'L’accès direct à iCloud demande une version pour Apple où iCloud est activé.',
  'Cloud operation cancelled. Check versions before retrying an upload.':
    'Opération dans le cloud annulée. Vérifiez les versions avant de relancer un envoi.',
  'Only backup versions can be removed this way.':
    'Seules les versions de la sauvegarde peuvent être supprimées ainsi.',
  'Only sync revisions can be removed this way.':
    'Seules les révisions de la synchronisation peuvent être supprimées ainsi.',
  'Only receipt objects can be removed this way.': 'Seuls les justificatifs peuvent être supprimés ainsi.',
  'A receipt in the cloud could not be read. Sync the device that added it, then try again.':
    'Un justificatif du cloud n’a pas pu être lu. Synchronisez l’appareil qui l’a ajouté, puis réessayez.',
  'Cloud operation cancelled. An upload may already exist; check backup versions before retrying.':
    'Opération dans le cloud annulée. L’envoi a peut-être déjà abouti ; vérifiez les versions de la sauvegarde avant de réessayer.',
  'Cloud connection was interrupted. Check your connection and retry. Before uploading again, check backup versions: the upload may already exist.':
    'La connexion au cloud a été interrompue. Vérifiez votre connexion et réessayez. Avant un nouvel envoi, regardez les versions de la sauvegarde : le précédent a peut-être abouti.',
  'Google Drive did not respond in time. Check backup versions before retrying an upload.':
    'Google Drive n’a pas répondu à temps. Vérifiez les versions de la sauvegarde avant de relancer un envoi.',
  'The cloud response could not be read safely. Try again.': 'La réponse du cloud n’a pas pu être lue. Réessayez.',
  'Google Drive denied this operation. Check authorization and available storage.':
    'Google Drive a refusé cette opération. Vérifiez l’autorisation et l’espace disponible.',
  'Google Drive could not carry this out. Try again later.':
    'Google Drive n’a pas pu effectuer cette opération. Réessayez plus tard.',
  'Google Drive is limiting requests. Try again later.': 'Google Drive limite les demandes. Réessayez plus tard.',
  'This receipt is stored in the cloud. Turn sync on to download it.':
    'Ce justificatif se trouve dans le cloud. Activez la synchronisation pour le télécharger.',
  'The cloud branches are too large to reconcile in one session. Review encrypted backups.':
    'Les branches du cloud sont trop volumineuses pour être réunies en une fois. Vérifiez les sauvegardes chiffrées.',
  'Sync cannot remove your last wallet. Review the cloud copies.':
    'La synchronisation ne peut pas supprimer votre dernier portefeuille. Vérifiez les copies du cloud.',
  'Cloud sync could not be completed.': 'La synchronisation par le cloud n’a pas abouti.',
  'This device changed during sync. Sync again to include the new edits.':
    'Cet appareil a changé pendant la synchronisation. Synchronisez de nouveau pour inclure les dernières modifications.',
  'Enable cloud sync first.': 'Activez d’abord la synchronisation par le cloud.',
  'The cloud account changed. Enable sync again.': 'Le compte du cloud a changé. Réactivez la synchronisation.',
  'The cloud sync history is incomplete or damaged.':
    'L’historique de synchronisation dans le cloud est incomplet ou endommagé.',
  'This cloud sync history was written by an earlier Quonda test build and cannot be read.':
    'Cet historique de synchronisation vient d’une ancienne version d’essai de Quonda et ne peut pas être lu.',
  'The cloud sync history is still arriving or has missing files. Try again later.':
    'L’historique de synchronisation du cloud n’est pas encore arrivé en entier, ou il y manque des fichiers. Réessayez plus tard.',
  'The cloud sync history could not be authenticated. Restore a current encrypted backup or review your cloud account.':
    'L’historique de synchronisation du cloud n’a pas pu être authentifié. Restaurez une sauvegarde chiffrée récente ou vérifiez votre compte du cloud.',
  'The cloud copy belongs to a different vault. Restore its encrypted backup first.':
    'La copie du cloud appartient à un autre coffre. Restaurez d’abord sa sauvegarde chiffrée.',
  'This cloud sync history needs a newer version of Quonda. Update Quonda and try again.':
    'Cet historique de synchronisation demande une version plus récente de Quonda. Mettez l’application à jour et réessayez.',
  'The cloud encryption key changed. Restore a current backup before enabling sync again.':
    'La clé de chiffrement du cloud a changé. Restaurez une sauvegarde récente avant de réactiver la synchronisation.',
  'The cloud sync history needs maintenance. Save an independent encrypted backup before continuing.':
    'L’historique de synchronisation du cloud demande un entretien. Enregistrez une sauvegarde chiffrée indépendante avant de continuer.',
  'The cloud sync history contains duplicate revisions.':
    'L’historique de synchronisation du cloud contient des révisions en double.',
  'Too many devices changed this vault independently. Review your cloud copies before syncing.':
    'Trop d’appareils ont modifié ce coffre chacun de leur côté. Vérifiez vos copies du cloud avant de synchroniser.',
  'The sync review changed. Review every conflict again.':
    'La vérification de la synchronisation a changé. Vérifiez de nouveau chaque conflit.',
  'The sync review changed. Check your choices and confirm them again.':
    'La vérification de la synchronisation a changé. Vérifiez vos choix et confirmez-les de nouveau.',
  'Choose a version for every conflict.': 'Choisissez une version pour chaque conflit.',
  'The sync choices introduced another conflict. Refresh the review.':
    'Vos choix ont créé un autre conflit. Actualisez la vérification.',
  'Another device changed the cloud copy during sync. Sync again to reconcile it.':
    'Un autre appareil a modifié la copie du cloud pendant la synchronisation. Synchronisez de nouveau pour réunir les modifications.',

  // What a change can be refused for
  'Unlock the wallet first.': 'Déverrouillez d’abord le portefeuille.',
  'The wallet changed. Review the latest backup reminder.':
    'Le portefeuille a changé. Consultez le dernier rappel de sauvegarde.',
  'Keep between 1 and 100 backup versions.': 'Conservez de 1 à 100 versions de la sauvegarde.',
  'The passphrase is incorrect.': 'La phrase de passe est incorrecte.',
  'Encryption key changed. Unlock with your new passphrase, then save and check a new backup.':
    'La clé de chiffrement a changé. Déverrouillez avec votre nouvelle phrase de passe, puis enregistrez et vérifiez une nouvelle sauvegarde.',
  'Unlock your private wallet first.': 'Déverrouillez d’abord votre portefeuille privé.',
  'The wallet credentials changed. Start the encryption change again.':
    'Les codes d’accès du portefeuille ont changé. Recommencez le changement de clé.',
  'Could not import that backup.': 'Impossible d’importer cette sauvegarde.',
  'Could not import a new wallet.': 'Impossible d’importer un nouveau portefeuille.',
  'Could not merge that backup.': 'Impossible de fusionner cette sauvegarde.',
  'The budgets changed. Review them and try again.': 'Les budgets ont changé. Vérifiez-les et réessayez.',
  'The schedules changed. Review them and try again.': 'Les échéanciers ont changé. Vérifiez-les et réessayez.',
  'Unlock the wallet and generate a new phrase.': 'Déverrouillez le portefeuille et générez une nouvelle phrase.',
  'The wallet changed. Review the shared copy again.':
    'Le portefeuille a changé. Vérifiez de nouveau la copie à partager.',
  'Review and confirm this deletion.': 'Vérifiez et confirmez cette suppression.',
  'The wallet credentials changed. Try again.': 'Les codes d’accès du portefeuille ont changé. Réessayez.',
  'Review and confirm this shared copy.': 'Vérifiez et confirmez cette copie à partager.',
  'This wallet is no longer available.': 'Ce portefeuille n’est plus disponible.',
  'Unlock the wallet before saving changes.': 'Déverrouillez le portefeuille avant d’enregistrer des modifications.',
  'Could not save this change. Try it again.': 'Impossible d’enregistrer cette modification. Réessayez.',
  'Saved records are available. Automatic schedule update failed; no new scheduled entries were saved. Review your schedules or retry.':
    'Vos données sont disponibles. La mise à jour automatique des échéanciers a échoué ; aucune nouvelle opération programmée n’a été enregistrée. Vérifiez vos échéanciers ou réessayez.',
  'Cloud sync needs your review. Open Backup & sync in Settings to choose which changes to keep.':
    'La synchronisation demande votre avis. Ouvrez « Sauvegarde et synchronisation » dans les réglages pour choisir les modifications à garder.',
  'Cloud sync paused. Open Backup & sync in Settings to reconnect or try again.':
    'La synchronisation est en pause. Ouvrez « Sauvegarde et synchronisation » dans les réglages pour vous reconnecter ou réessayer.',
  'Created when checking the recorded balance.': 'Créée lors de la vérification du solde enregistré.',
  'Choose today or an earlier valid date.': 'Choisissez aujourd’hui ou une date passée valide.',
  'This balance is outside the supported range.': 'Ce solde dépasse les limites prises en charge.',
  'This wallet’s totals exceed the supported amount range. Reduce the amount or import these records into separate wallets. No changes were saved.':
    'Les totaux de ce portefeuille dépassent les montants pris en charge. Réduisez le montant ou importez ces données dans des portefeuilles séparés. Aucune modification n’a été enregistrée.',
  'Enter zero or a positive limit. Leave blank to remove it.':
    'Saisissez un plafond nul ou positif. Laissez le champ vide pour le supprimer.',
  'Check this limit.': 'Vérifiez ce plafond.',
  'Choose a valid calendar date.': 'Choisissez une date valide du calendrier.',
  'The backup contains an invalid budget.': 'La sauvegarde contient un budget incorrect.',
  'Budget calculation cancelled.': 'Calcul des budgets annulé.',
  'The wallet changed. Review the category again.': 'Le portefeuille a changé. Vérifiez de nouveau la catégorie.',
  'Choose a category color.': 'Choisissez une couleur pour la catégorie.',
  'That category already exists.': 'Cette catégorie existe déjà.',
  'Choose a color that is easier to tell apart.': 'Choisissez une couleur plus facile à distinguer.',
  'Choose a different category.': 'Choisissez une autre catégorie.',
  'Choose a different category of the same type.': 'Choisissez une autre catégorie du même type.',
  'This category is no longer available.': 'Cette catégorie n’est plus disponible.',
  'This category is in use. Merge it into another category to preserve its records.':
    'Cette catégorie est utilisée. Fusionnez-la avec une autre pour conserver ses opérations.',
  'Enter a color code such as #2878D0.': 'Saisissez un code couleur comme #2878D0.',
  'The saved category list is invalid. No changes were saved.':
    'Impossible de lire les catégories enregistrées. Rien n’a été modifié.',
  'This entry refers to a different category. No changes were saved.':
    'Cette opération renvoie à une autre catégorie. Aucune modification n’a été enregistrée.',
  'A shared category has different names. Match its name before merging, or import a separate wallet.':
    'Une catégorie partagée porte des noms différents. Donnez-lui le même nom avant de fusionner, ou importez un portefeuille séparé.',
  'Some category names or references conflict. No changes were saved.':
    'Certaines catégories sont en conflit. Aucune modification n’a été enregistrée.',
  'The wallet exceeds its supported collection capacity. No changes were saved.':
    'Le portefeuille dépasse sa capacité. Aucune modification n’a été enregistrée.',
  'Choose a repeating interval from 1 to 366.': 'Choisissez un intervalle de répétition de 1 à 366.',
  'A schedule cannot advance beyond its supported date range. Review its end date.':
    'Un échéancier ne peut pas dépasser les dates prises en charge. Vérifiez sa date de fin.',
  'The saved debts are invalid. No changes were saved.':
    'Les dettes enregistrées sont incorrectes. Aucune modification n’a été enregistrée.',
  'Debt limit reached. Edit or reuse an existing debt.':
    'Le nombre maximal de dettes est atteint. Modifiez ou réutilisez une dette existante.',
  'This debt changed. Reopen it before saving.': 'Cette dette a changé. Rouvrez-la avant d’enregistrer.',
  'This repayment link changed. Reopen the debt.': 'Le lien de ce remboursement a changé. Rouvrez la dette.',
  'Remove linked repayments before changing who owes this debt.':
    'Retirez les remboursements liés avant de changer qui doit l’argent.',
  'The principal cannot be lower than its linked repayments.':
    'Le montant initial ne peut pas être inférieur aux remboursements liés.',
  'Reopen this archived debt before adding repayments.':
    'Rouvrez cette dette archivée avant d’y ajouter des remboursements.',
  'This debt has reached its repayment-link limit.': 'Cette dette a atteint son nombre maximal de remboursements liés.',
  'This repayment entry changed. Choose a posted entry again.':
    'Cette opération de remboursement a changé. Choisissez de nouveau une opération enregistrée.',
  'This entry is already linked. Each repayment entry can pay one debt.':
    'Cette opération est déjà liée. Chaque opération ne peut rembourser qu’une seule dette.',
  'This entry exceeds the outstanding debt. Choose another entry or edit the principal.':
    'Cette opération dépasse le reste à rembourser. Choisissez une autre opération ou modifiez le montant initial.',
  'Enter a counterparty name of 1 to 80 characters.':
    'Saisissez un nom de 1 à 80 caractères pour la personne ou l’entreprise.',
  'Choose who owes the debt.': 'Choisissez qui doit l’argent.',
  'Choose valid debt dates. The due date cannot precede the opening date.':
    'Choisissez des dates valides pour la dette. L’échéance ne peut pas précéder la date de début.',
  'Enter an amount greater than zero.': 'Saisissez un montant supérieur à zéro.',
  'Choose a posted originating entry with the opposite money direction.':
    'Choisissez une opération d’origine enregistrée où l’argent va dans l’autre sens.',
  'Enter amounts greater than zero.': 'Saisissez des montants supérieurs à zéro.',
  'This transaction is no longer available.': 'Cette opération n’est plus disponible.',
  'A wallet needed for undo is no longer available.': 'Un portefeuille nécessaire pour annuler n’est plus disponible.',
  'This transaction is planned for a future date. To record an early payment, edit its date to the day it happened.':
    'Cette opération est prévue pour une date future. Pour noter un paiement anticipé, indiquez le jour où il a eu lieu.',
  'Choose the day the money moved, on or before today.': 'Choisissez le jour de l’opération, aujourd’hui au plus tard.',
  'Open this entry and confirm its exchange rate before recording it.':
    'Ouvrez cette opération et confirmez son taux de change avant de l’enregistrer.',
  'Both sides of the transfer must have a date on or before today. Edit the transfer date first.':
    'Les deux côtés du virement doivent être datés d’aujourd’hui au plus tard. Modifiez d’abord la date du virement.',
  'Reopen this wallet to refresh the scheduled transaction before confirming it.':
    'Rouvrez ce portefeuille pour actualiser l’opération programmée avant de la confirmer.',
  'The other side of this transfer is missing. Restore that wallet before confirming.':
    'Il manque l’autre côté de ce virement. Restaurez le portefeuille concerné avant de confirmer.',
  'This entry changed. Close its details and open it again.':
    'Cette opération a changé. Fermez ses détails et rouvrez-la.',
  'Keep this entry as a transfer. Delete it before replacing it with another kind of entry.':
    'Cette opération doit rester un virement. Supprimez-la avant de la remplacer par une opération d’un autre type.',
  'Delete this entry and add a new transfer instead.':
    'Supprimez cette opération et ajoutez plutôt un nouveau virement.',
  'Undo is no longer available.': 'L’annulation n’est plus possible.',
  Transfer: 'Virement',
  'Balance correction': 'Correction du solde',
  'A balance correction cannot be dated in the future. Choose today or an earlier date.':
    'Une correction du solde ne peut pas être datée dans le futur. Choisissez aujourd’hui ou une date passée.',
  'Choose a currency available for new entries.': 'Choisissez une devise proposée pour les nouvelles opérations.',
  'Review each split amount when changing the transaction total, currency or rate.':
    'Vérifiez chaque part de la répartition quand vous changez le total, la devise ou le taux.',
  'This amount is below the smallest unit in your wallet currency.':
    'Ce montant est inférieur à la plus petite unité de la devise du portefeuille.',
  'Enter your actual amounts without a reference estimate.':
    'Saisissez vos montants réels sans estimation de référence.',
  'Review the rate again.': 'Vérifiez de nouveau le taux.',
  'The balance correction is outside the supported range.':
    'La correction du solde dépasse les limites prises en charge.',
  'This correction would have no effect. Delete the existing correction instead.':
    'Cette correction n’aurait aucun effet. Supprimez plutôt la correction existante.',
  'Confirm the rate and where it will be used.': 'Confirmez le taux et l’usage que vous en ferez.',
  'Review the rate and its source again.': 'Vérifiez de nouveau le taux et sa source.',
  'Review a reference estimate or enter the rate manually.':
    'Vérifiez une estimation de référence ou saisissez le taux vous-même.',
  'The reference estimate no longer matches this entry. Review the currencies, date and rate again.':
    'L’estimation de référence ne correspond plus à cette opération. Vérifiez de nouveau les devises, la date et le taux.',
  'This estimate is from another date. Confirm using it as a saved rate or enter your own rate.':
    'Cette estimation date d’un autre jour. Confirmez-la comme taux enregistré ou saisissez votre propre taux.',
  'Use JPEG, PNG, WebP or PDF receipts, up to 2 MB each and three per entry.':
    'Les justificatifs doivent être en JPEG, PNG, WebP ou PDF, de 2 Mo au plus chacun, trois par opération.',
  'Some receipts are still in the cloud. Connect to the internet so they can download, then try again.':
    'Certains justificatifs sont encore dans le cloud. Connectez-vous à Internet pour les télécharger, puis réessayez.',
  'Some receipts are still in the cloud. Turn sync on so they can download, then try again.':
    'Certains justificatifs sont encore dans le cloud. Activez la synchronisation pour les télécharger, puis réessayez.',
  'The copy was made, but some receipts are missing: {count}. Reconnect Google and try again.':
    'La copie est faite, mais il y manque des justificatifs : {count}. Reconnectez Google et réessayez.',
  'The copy was made, but some receipts are missing: {count}. Turn sync on and try again.':
    'La copie est faite, mais il y manque des justificatifs : {count}. Activez la synchronisation et réessayez.',
  Fees: 'Frais',
  'Choose a different wallet and enter the amount received.':
    'Choisissez un autre portefeuille et saisissez le montant reçu.',
  'Keep this as a transfer. Delete both sides before replacing it with a different kind of transaction.':
    'Cette opération doit rester un virement. Supprimez ses deux côtés avant de la remplacer par une opération d’un autre type.',
  'The other side of this transfer is missing. Restore its wallet before editing the transfer.':
    'Il manque l’autre côté de ce virement. Restaurez son portefeuille avant de modifier le virement.',
  'To move this transfer to another wallet, delete it and create a new transfer.':
    'Pour déplacer ce virement vers un autre portefeuille, supprimez-le et créez-en un nouveau.',
  'Enter the amount in the other wallet.': 'Saisissez le montant dans l’autre portefeuille.',
  'Enter a valid transfer amount.': 'Saisissez un montant de virement valide.',
  'The backup has no wallets.': 'La sauvegarde ne contient aucun portefeuille.',
  'A vault can contain at most 100 wallets. No changes were saved.':
    'Un coffre peut contenir 100 portefeuilles au plus. Aucune modification n’a été enregistrée.',
  'The backup contains an invalid wallet.': 'La sauvegarde contient un portefeuille incorrect.',
  'The vault exceeds its supported record capacity. No changes were saved.':
    'Le coffre dépasse sa capacité. Aucune modification n’a été enregistrée.',
  'This backup is larger than Quonda supports.': 'Cette sauvegarde est trop volumineuse pour Quonda.',
  'Invalid monetary amount.': 'Montant incorrect.',
  'Enter a wallet name.': 'Saisissez un nom de portefeuille.',
  'Enter a transaction name.': 'Saisissez un nom d’opération.',
  'Enter a category name.': 'Saisissez un nom de catégorie.',
  'Enter your name.': 'Saisissez votre nom.',
  'Keep the wallet name to 100 characters or fewer.': 'Le nom du portefeuille ne doit pas dépasser 100 caractères.',
  'Keep the transaction name to 500 characters or fewer.': 'Le nom de l’opération ne doit pas dépasser 500 caractères.',
  'Keep the category name to 100 characters or fewer.': 'Le nom de la catégorie ne doit pas dépasser 100 caractères.',
  'Keep the name to 80 characters or fewer.': 'Le nom ne doit pas dépasser 80 caractères.',
  'Remove invisible controls or unsupported characters from this name.':
    'Retirez de ce nom les caractères invisibles ou non pris en charge.',
  'This text is too long or contains unsupported characters.':
    'Ce texte est trop long ou contient des caractères non pris en charge.',
  'Choose a valid date range.': 'Choisissez une période valide.',
  'Period comparison cancelled.': 'Comparaison des périodes annulée.',
  'Invalid money amount.': 'Montant incorrect.',
  'Rate numerator must be an integer in minor units.':
    'Le numérateur du taux doit être un nombre entier d’unités mineures.',
  'Rate denominator must be an integer in minor units.':
    'Le dénominateur du taux doit être un nombre entier d’unités mineures.',
  'Exchange rate must be positive.': 'Le taux de change doit être positif.',
  'Amount must be an integer in minor units.': 'Le montant doit être un nombre entier d’unités mineures.',
  'Converted amount is outside the supported range.': 'Le montant converti dépasse les limites prises en charge.',
  'A ledger entry needs at least two postings.': 'Une écriture comptable demande au moins deux lignes.',
  'Movement amounts must be greater than zero.': 'Les montants déplacés doivent être supérieurs à zéro.',
  'Base amount must be an integer in minor units.': 'Le montant de base doit être un nombre entier d’unités mineures.',
  'The saved decimal settings disagree with these records. No amounts were changed.':
    'Le nombre de décimales enregistré ne correspond pas à ces données. Aucun montant n’a été modifié.',
  'These wallets use different decimal settings. Add the backup as a separate wallet instead.':
    'Ces portefeuilles n’utilisent pas le même nombre de décimales. Ajoutez plutôt la sauvegarde comme portefeuille séparé.',
  'The backup has an inconsistent active wallet.': 'Le portefeuille actif de la sauvegarde est incohérent.',
  'Review the amounts in this older backup before importing.':
    'Vérifiez les montants de cette ancienne sauvegarde avant de l’importer.',
  'Enter a rate greater than zero.': 'Saisissez un taux supérieur à zéro.',
  'This rate is outside the supported range.': 'Ce taux dépasse les limites prises en charge.',
  'Invalid rate response.': 'La source des taux a renvoyé une estimation illisible.',
  'The amount is outside the supported range.': 'Le montant dépasse les limites prises en charge.',
  'The saved amount needs its original decimal settings.':
    'Le format d’origine du montant est nécessaire pour le lire correctement. Aucun montant n’a changé.',
  'The saved rate does not match its exact value.':
    'Les détails du taux enregistré se contredisent. Aucun montant n’a changé.',
  'This backup needs the complete amount settings.':
    'Il manque à cette sauvegarde des détails nécessaires pour lire ses montants. Gardez le fichier d’origine.',
  'This backup needs the complete rate history.':
    'Il manque à cette sauvegarde l’historique des taux. Gardez le fichier d’origine.',
  'Automatic estimates are not available for this pair. Enter the rate you used.':
    'Aucune estimation automatique n’est disponible pour ces deux devises. Saisissez le taux que vous avez utilisé.',
  'Your saved rate changed. Review it again.': 'Votre taux enregistré a changé. Vérifiez-le de nouveau.',
  'Choose an earlier start date.': 'Choisissez une date de début plus proche.',
  'Review and confirm where this rate will be used.': 'Vérifiez et confirmez où ce taux sera utilisé.',
  'Review the rate dates and reminder interval.': 'Vérifiez les dates du taux et l’intervalle des rappels.',
  'Too many saved rates. Remove an unused rate first.':
    'Trop de taux enregistrés. Supprimez d’abord un taux inutilisé.',
  'This pair has a saved rate. Use it, or review a change to the saved rate first.':
    'Ces deux devises ont un taux enregistré. Utilisez-le, ou vérifiez d’abord une modification de ce taux.',
  'Your saved rate expired or changed. Review the rate again.':
    'Votre taux enregistré a expiré ou changé. Vérifiez de nouveau le taux.',
  'Too many scheduled occurrences to update at once. Review the schedule dates and retry.':
    'Trop d’échéances à mettre à jour en une fois. Vérifiez les dates de l’échéancier et réessayez.',
  'The transaction capacity has been reached. No scheduled entries were saved.':
    'Le nombre maximal d’opérations est atteint. Aucune opération programmée n’a été enregistrée.',
  'Invalid recurring amount.': 'Montant récurrent incorrect.',
  'Too many scheduled occurrences to calculate safely. Review the schedule dates.':
    'Trop d’échéances à calculer. Vérifiez les dates de l’échéancier.',
  'Repeats are available for expenses and income.': 'Seuls les dépenses et les revenus peuvent se répéter.',
  'Use a valid date as YYYY-MM-DD, or leave the date blank.':
    'Utilisez une date valide au format YYYY-MM-DD, ou laissez la date vide.',
  'The last charge cannot be before this schedule starts.':
    'La dernière échéance ne peut pas précéder le début de cet échéancier.',
  'Choose a valid price start date.': 'Choisissez une date valide pour le nouveau prix.',
  'Choose a price start date within the remaining schedule.':
    'Choisissez pour le nouveau prix une date comprise dans la suite de l’échéancier.',
  'This amount is below the smallest unit in the wallet currency.':
    'Ce montant est inférieur à la plus petite unité de la devise du portefeuille.',
  'Recurring changes support expenses or income. Apply this change to this entry only.':
    'Les modifications récurrentes concernent les dépenses et les revenus. Appliquez celle-ci à cette seule opération.',
  'The budget has a later limit change. Check the device date before editing.':
    'Le plafond de ce budget change à une date ultérieure. Vérifiez la date de l’appareil avant de le modifier.',
  'These categories have different rollover starts. Turn off rollover for both budgets before merging them.':
    'Le report de ces catégories n’a pas commencé à la même date. Désactivez-le pour les deux budgets avant de les fusionner.',
  'This budget has too many limit changes. Reset rollover before editing it.':
    'Le plafond de ce budget a changé trop souvent. Remettez le report à zéro avant de le modifier.',
  'The saved savings goals are invalid. No changes were saved.':
    'Les objectifs d’épargne enregistrés sont incorrects. Aucune modification n’a été enregistrée.',
  'Goal limit reached. Edit or reuse an existing goal.':
    'Le nombre maximal d’objectifs est atteint. Modifiez ou réutilisez un objectif existant.',
  'This goal changed. Reopen it before saving.': 'Cet objectif a changé. Rouvrez-le avant d’enregistrer.',
  'Reopen this archived goal before changing its allocation.':
    'Rouvrez cet objectif archivé avant d’en changer la somme mise de côté.',
  'The target cannot be lower than the allocated amount.':
    'Le montant à atteindre ne peut pas être inférieur à la somme mise de côté.',
  'Not enough unallocated recorded balance. Release another allocation or record income first.':
    'Le solde enregistré encore disponible ne suffit pas. Libérez une autre somme ou notez d’abord un revenu.',
  'You cannot release more than this goal’s allocation.':
    'Vous ne pouvez pas libérer plus que la somme mise de côté pour cet objectif.',
  'Allocation exceeds the goal target. Edit the target first.':
    'La somme mise de côté dépasse le montant à atteindre. Modifiez-le d’abord.',
  'This goal’s history is full. Release all its funds, then create another goal.':
    'L’historique de cet objectif est plein. Libérez toute la somme, puis créez un autre objectif.',
  'Enter a goal name of 1 to 100 characters.': 'Saisissez un nom d’objectif de 1 à 100 caractères.',
  'The vault is too large for a recoverable backup. No changes were saved. Export or split existing records before adding more.':
    'Le coffre est trop volumineux pour une sauvegarde récupérable. Aucune modification n’a été enregistrée. Exportez ou répartissez des données existantes avant d’en ajouter.',
  'This backup needs the complete category references.':
    'Il manque à cette sauvegarde des liens entre catégories. Gardez le fichier d’origine.',
  'The backup has an inconsistent active wallet identity. Export a fresh backup from the source device.':
    'L’identité du portefeuille actif est incohérente dans la sauvegarde. Exportez une nouvelle sauvegarde depuis l’appareil d’origine.',
  'The backup has inconsistent active wallet contents. Export a fresh backup from the source device.':
    'Le contenu du portefeuille actif est incohérent dans la sauvegarde. Exportez une nouvelle sauvegarde depuis l’appareil d’origine.',
  'The external transfer has an invalid link.': 'Le lien de ce virement est incorrect. Aucun montant n’a changé.',
  'This transfer has an incomplete wallet link. Restore a backup containing both wallets.':
    'Le lien de ce virement entre portefeuilles est incomplet. Restaurez une sauvegarde qui contient les deux portefeuilles.',
  'An internal transfer needs both wallets and exactly two transfer entries. Import the complete wallet backup.':
    'Un virement interne demande les deux portefeuilles et exactement deux écritures. Importez la sauvegarde complète des portefeuilles.',
  'The transfer’s wallet links or directions do not match. Restore both wallets from the same backup.':
    'Les liens ou le sens du virement ne concordent pas entre les portefeuilles. Restaurez les deux depuis la même sauvegarde.',
  'Both transfer entries and their fee must have the same date and recording status. Edit the transfer to update them together.':
    'Les deux écritures du virement et leurs frais doivent avoir la même date et le même statut. Modifiez le virement pour les mettre à jour ensemble.',
  'A transfer fee must be an expense in the sending wallet. Check this transfer before importing.':
    'Les frais d’un virement doivent être une dépense du portefeuille émetteur. Vérifiez ce virement avant de l’importer.',
  'The backup is incomplete or damaged.': 'La sauvegarde est incomplète ou endommagée.',
  'The backup contains duplicate wallet identities.':
    'La sauvegarde contient plusieurs fois la même identité de portefeuille.',
  'The backup has too many records or identities shared across wallets.':
    'La sauvegarde contient trop de données, ou des identités communes à plusieurs portefeuilles.',
  'Invalid saved exchange-rate choices.': 'Impossible de lire vos choix de taux enregistrés.',
  'The backup contains an invalid balance check.': 'La sauvegarde contient une vérification du solde incorrecte.',
  'The backup contains an invalid or duplicate transaction.':
    'La sauvegarde contient une opération incorrecte ou en double.',
  'Receipt storage is full for this wallet. Remove an attachment before adding more.':
    'L’espace réservé aux justificatifs est plein pour ce portefeuille. Supprimez une pièce jointe avant d’en ajouter.',
  'The backup contains an invalid or duplicate recurring entry.':
    'La sauvegarde contient une opération récurrente incorrecte ou en double.',
  'The backup contains invalid categories or colors.':
    'La sauvegarde contient des catégories ou des couleurs incorrectes.',
  'The backup contains invalid deletion records.': 'La sauvegarde contient des suppressions incorrectes.',
  'The backup contains invalid saved exchange rates.':
    'La sauvegarde contient des taux de change enregistrés incorrects.',
  'The backup contains invalid wallet settings.': 'La sauvegarde contient des réglages de portefeuille incorrects.',
  'Enter 2 to 20 different categories with positive amounts that add up to the transaction total.':
    'Saisissez de 2 à 20 catégories différentes, avec des montants positifs dont la somme est le total de l’opération.',
  'Transfers, balance corrections and repeating entries cannot be split.':
    'Les virements, les corrections du solde et les opérations récurrentes ne peuvent pas être répartis.',
  'The wallets changed. Review the deletion again.':
    'Les portefeuilles ont changé. Vérifiez de nouveau la suppression.',
  'Use Delete all wallets on this device to remove the last wallet.':
    'Utilisez « Supprimer tous les portefeuilles » pour supprimer le dernier portefeuille.',
  Salary: 'Salaire',
  Stocks: 'Actions',
  Groceries: 'Courses',
  'Online shopping': 'Achats en ligne',
  'Eating out': 'Restaurants',
  Bills: 'Factures',
  Subscriptions: 'Abonnements',
  'Choose another currency or create a new wallet.': 'Choisissez une autre devise ou créez un nouveau portefeuille.',
  'Please reopen the new wallet preview.': 'Rouvrez l’aperçu du nouveau portefeuille.',
  'The wallet changed. Review the new wallet preview again.':
    'Le portefeuille a changé. Vérifiez de nouveau l’aperçu du nouveau portefeuille.',
  'Please reopen the backup preview.': 'Rouvrez l’aperçu de la sauvegarde.',
  'This wallet has financial history. Start a wallet in another currency instead.':
    'Ce portefeuille a déjà un historique financier. Créez plutôt un portefeuille dans une autre devise.',
  'Review the currency change before saving.': 'Vérifiez le changement de devise avant d’enregistrer.',
  'The saved decimal settings cannot be changed by an ordinary edit. No amounts were changed.':
    'Le nombre de décimales enregistré ne peut pas changer lors d’une simple modification. Aucun montant n’a été modifié.',
  'Only wallets with the same main currency can be merged.':
    'Seuls des portefeuilles de même devise principale peuvent être fusionnés.',
  'This wallet is a copy of the one in the backup. Merging would add its entries a second time.':
    'Ce portefeuille est une copie de celui de la sauvegarde. La fusion ajouterait ses opérations une seconde fois.',
  'Review every changed entry before merging. The preview may have changed.':
    'Vérifiez chaque opération modifiée avant de fusionner. L’aperçu a peut-être changé.',
  'This record cannot be merged because its revision is too large.':
    'Impossible de fusionner cet élément : son numéro de révision est trop grand.',
  'Use the reviewed wallet action to change financial settings.':
    'Pour changer des réglages financiers, passez par l’action du portefeuille prévue à cet effet.',
  'recurrence.posted': {
    one: '{count} opération récurrente enregistrée',
    other: '{count} opérations récurrentes enregistrées',
  },
  'recurrence.pending': { one: '{count} montant à confirmer', other: '{count} montants à confirmer' },
  'This wallet or its currency changed. Close this preview and start again.':
    'Ce portefeuille ou sa devise a changé. Fermez cet aperçu et recommencez.',
  'Choose a currency available for new wallets. Existing wallets stay unchanged.':
    'Choisissez une devise proposée pour les nouveaux portefeuilles. Les portefeuilles existants ne changent pas.',
  'The saved decimal settings need review. No amounts were changed.':
    'Le nombre de décimales enregistré est à vérifier. Aucun montant n’a été modifié.',
  'This currency is not supported. The wallet has not been changed.':
    'Cette devise n’est pas prise en charge. Le portefeuille n’a pas été modifié.',
  'The saved decimal settings are invalid. No amounts were changed.':
    'Le nombre de décimales enregistré est incorrect. Aucun montant n’a été modifié.',
  'Enter a valid decimal number.': 'Saisissez un nombre décimal valide.',
  'Currency formatting is unavailable on this device.': 'Cet appareil ne permet pas la mise en forme des devises.',
  'The number is too long.': 'Le nombre est trop long.',
  'The number is outside the supported range.': 'Le nombre dépasse les limites prises en charge.',
  'Invalid transaction field: {field}.': 'Champ d’opération incorrect : {field}.',
  '{currency} supports {digits} decimal places.': 'Nombre de décimales prises en charge pour {currency} : {digits}.',
  '{label}: {value}': '{label} : {value}',

  // What can go wrong with the vault and the device
  'Copying needs the latest Quonda build. Write the words down instead.':
    'La copie demande la dernière version de Quonda. Notez plutôt les mots sur papier.',
  'Could not copy. Write the words down instead.': 'Impossible de copier. Notez plutôt les mots sur papier.',
  'The encrypted data envelope is malformed.': 'L’enveloppe des données chiffrées est mal formée.',
  'Quonda could not load all of its files. Check your connection and try again. If that does not help, reload this page.':
    'Quonda n’a pas pu charger tous ses fichiers. Vérifiez votre connexion et réessayez. Si cela ne suffit pas, rechargez cette page.',
  'This device has no supported biometric hardware.': 'Cet appareil n’a pas de capteur biométrique pris en charge.',
  'Browser vault write was aborted.': 'L’écriture dans le coffre du navigateur a été interrompue.',
  'Could not remove temporary wallet exports. Retry local recovery.':
    'Impossible de supprimer les exports temporaires du portefeuille. Relancez la récupération locale.',
  'This device is out of storage. Your wallet is safe; free up space to keep syncing.':
    'Cet appareil n’a plus d’espace de stockage. Votre portefeuille est en sécurité ; libérez de l’espace pour continuer la synchronisation.',
  'Google Drive storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.':
    'L’espace Google Drive est plein. Votre portefeuille reste sur cet appareil ; libérez de l’espace pour continuer la synchronisation et les sauvegardes.',
  'iCloud storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.':
    'L’espace iCloud est plein. Votre portefeuille reste sur cet appareil ; libérez de l’espace pour continuer la synchronisation et les sauvegardes.',
  'Too many attempts. Unlock your device with its passcode, PIN or pattern, then try again.':
    'Trop de tentatives. Déverrouillez votre appareil avec son code, son PIN ou son schéma, puis réessayez.',
  'Face ID': 'Face ID',
  'Touch ID': 'Touch ID',
  Fingerprint: 'Empreinte digitale',
  'Face unlock': 'Reconnaissance faciale',
  'Allow {method} for Quonda in Settings, then come back and turn this on.':
    'Autorisez {method} pour Quonda dans les réglages, puis revenez l’activer ici.',
  'Set up {method} in device Settings first.':
    'Configurez d’abord le déverrouillage dans les réglages de l’appareil : {method}.',
  'Quonda needs strong biometric authentication. Enroll a supported fingerprint or strong face unlock in device Settings, or keep using your passphrase.':
    'Quonda demande une authentification biométrique forte. Enregistrez une empreinte ou une reconnaissance faciale forte dans les réglages de l’appareil, ou continuez avec votre phrase de passe.',
  'Biometric setup did not finish, and cleanup failed. Use your passphrase. Restart Quonda and check biometric settings before trying again.':
    'La configuration biométrique n’a pas abouti et son nettoyage a échoué. Utilisez votre phrase de passe. Redémarrez Quonda et vérifiez les réglages biométriques avant de réessayer.',
  'Unlock your encrypted Quonda wallet': 'Déverrouillez votre portefeuille Quonda chiffré',
  'Could not fully remove biometric unlock. Use your passphrase. Restart Quonda and check biometric settings before trying again.':
    'Impossible de retirer entièrement le déverrouillage biométrique. Utilisez votre phrase de passe. Redémarrez Quonda et vérifiez les réglages biométriques avant de réessayer.',
  'The vault has two records with the same id. No changes were saved.':
    'Le coffre contient deux éléments de même identifiant. Aucune modification n’a été enregistrée.',
  'Browser vault contains an invalid encrypted record.':
    'Le coffre du navigateur contient un élément chiffré incorrect.',
  'Browser rollback journal is invalid.': 'Le journal de restauration du navigateur est incorrect.',
  'Browser vault storage could not be opened.': 'Impossible d’ouvrir le stockage du coffre dans le navigateur.',
  'Quonda is open in another tab.': 'Quonda est ouvert dans un autre onglet.',
  'This browser cannot coordinate safe wallet access.':
    'Ce navigateur ne peut pas protéger l’accès simultané au portefeuille.',
  'The browser vault is incomplete or damaged.': 'Le coffre du navigateur est incomplet ou endommagé.',
  'The stored vault has vanished.': 'Le coffre enregistré a disparu.',
  'Browser rollback was aborted.': 'Le retour en arrière du navigateur a été interrompu.',
  'Browser vault deletion was aborted.': 'La suppression du coffre du navigateur a été interrompue.',
  'The local deletion marker is invalid.': 'La marque de suppression locale est incorrecte.',
  'The device security settings could not be read. Restart Quonda before unlocking.':
    'Impossible de lire les réglages de sécurité de l’appareil. Redémarrez Quonda avant de déverrouiller.',
  'The vault header is too large.':
    'Les détails de protection sont trop volumineux. Aucune sauvegarde n’a été créée. Gardez votre fichier actuel.',
  'Enter your 12-word recovery phrase.': 'Saisissez votre phrase de récupération de 12 mots.',
  'The vault header is not supported.': 'L’en-tête du coffre n’est pas pris en charge.',
  'The vault uses unsupported key-derivation parameters.':
    'Le coffre utilise des paramètres de dérivation de clé non pris en charge.',
  'The passphrase length is not valid.': 'La longueur de la phrase de passe n’est pas valide.',
  'Enter the passphrase.': 'Saisissez la phrase de passe.',
  'The new passphrase is the same as the current one.': 'La nouvelle phrase de passe est identique à l’actuelle.',
  'The current passphrase is incorrect.': 'La phrase de passe actuelle est incorrecte.',
  'The recovery phrase is incorrect.': 'La phrase de récupération est incorrecte.',
  'This replacement is no longer available. Generate a new phrase.':
    'Cette nouvelle phrase n’est plus disponible. Générez-en une autre.',
  'Choose a new passphrase for the new encryption key.':
    'Choisissez une nouvelle phrase de passe pour la nouvelle clé de chiffrement.',
  'This replacement is no longer available. Start again.': 'Ce remplacement n’est plus disponible. Recommencez.',
  'Check the requested words against the phrase you saved.':
    'Comparez les mots demandés avec la phrase que vous avez notée.',
  'The encryption change needs storage recovery. Restart Quonda before making more changes.':
    'Le changement de clé demande une récupération du stockage. Redémarrez Quonda avant toute autre modification.',
  'The wallet was locked. Unlock it and try again.': 'Le portefeuille a été verrouillé. Déverrouillez-le et réessayez.',
  'The backup was cancelled.': 'La sauvegarde a été annulée.',
  'Database configuration failed and its connection could not close.':
    'La configuration de la base de données a échoué et sa connexion n’a pas pu se fermer.',
  'The replaced vault could not be verified.': 'Impossible de vérifier le coffre remplacé.',
  'The staged vault could not be verified.': 'Impossible de vérifier le coffre en préparation.',
  'The recurring storage schema is not supported.':
    'Le format de stockage des opérations récurrentes n’est pas pris en charge.',
  'Duplicate wallet identity. Import an independent copy instead.':
    'Cette identité de portefeuille existe déjà. Importez plutôt une copie indépendante.',
  'Duplicate record identity. Import an independent copy instead.':
    'Cette identité existe déjà. Importez plutôt une copie indépendante.',
};
