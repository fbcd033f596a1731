import type { Messages } from './messageCatalog';

export const SPANISH_CATALOG: Messages = {
  // The tabs, and what lies over them
  'Retry schedule update': 'Reintentar la actualización de los calendarios',
  'Transaction deleted': 'Transacción eliminada',
  'Restoring…': 'Restaurando…',
  Undo: 'Deshacer',
  'Could not restore this entry. Try Undo again.':
    'No se ha podido restaurar este movimiento. Prueba otra vez con Deshacer.',
  'The transaction could not be changed.': 'No se ha podido cambiar la transacción.',
  'Could not confirm this entry. Try again.': 'No se ha podido confirmar este movimiento. Inténtalo de nuevo.',
  'A transaction update is already in progress.': 'Ya se está actualizando una transacción.',
  'Dismiss introduction': 'Cerrar la introducción',
  'Use Add transaction in the sidebar to add an entry for this day.':
    'Usa «Añadir transacción» en la barra lateral para añadir un movimiento en este día.',
  'Use + below to add an entry for this day.': 'Usa + abajo para añadir un movimiento en este día.',
  'Add transaction': 'Añadir transacción',
  Wallet: 'Cartera',
  Insights: 'Análisis',
  Calendar: 'Calendario',
  Settings: 'Ajustes',
  'Main navigation': 'Navegación principal',
  Quonda: 'Quonda',
  'Private wallet': 'Cartera privada',

  // The calendar, colours, menus and fields that many pages use
  '{count} words, in order': '{count} palabras, en orden',
  'Paste it into your password manager. The clipboard clears in {seconds} seconds if this tab stays open.':
    'Pégala en tu gestor de contraseñas. El portapapeles se borra en {seconds} segundos si esta pestaña sigue abierta.',
  'Paste it into your password manager. The clipboard clears in {seconds} seconds.':
    'Pégala en tu gestor de contraseñas. El portapapeles se borra en {seconds} segundos.',
  'Phrase copied': 'Frase copiada',
  'Copy phrase': 'Copiar frase',
  Copied: 'Copiado',
  Copy: 'Copiar',
  '12 recovery words…': '12 palabras de recuperación…',
  'Clear search': 'Borrar búsqueda',
  'Hide passphrase': 'Ocultar frase de contraseña',
  'Show passphrase': 'Mostrar frase de contraseña',
  'Use passphrase': 'Usar frase de contraseña',
  'Forgot passphrase?': '¿Has olvidado la frase de contraseña?',
  'Close calendar': 'Cerrar calendario',
  Days: 'Días',
  Month: 'Mes',
  'Date view': 'Vista de fechas',
  'Show days': 'Mostrar días',
  'Choose month and year': 'Elegir mes y año',
  'Next year': 'Año siguiente',
  'Previous year': 'Año anterior',
  'Next month': 'Mes siguiente',
  'Previous month': 'Mes anterior',
  'Dismiss notice': 'Cerrar aviso',
  'About {subject}': 'Acerca de {subject}',
  'Close help': 'Cerrar ayuda',
  'Decrease {field}': 'Reducir {field}',
  'Increase {field}': 'Aumentar {field}',
  'Category color': 'Color de la categoría',
  'Custom category color in hexadecimal': 'Color propio de la categoría en hexadecimal',
  'Pick any color': 'Elegir cualquier color',
  'Slide across the bar or enter a color code.': 'Desliza por la barra o introduce un código de color.',
  'Category color {color}': 'Color de categoría {color}',
  'Choose currency': 'Elegir moneda',
  'Repeating interval': 'Intervalo de repetición',
  'Repeat every': 'Repetir cada',
  'Number of intervals': 'Número de intervalos',
  'Interval unit': 'Unidad del intervalo',
  Search: 'Buscar',
  'Show more choices': 'Mostrar más opciones',
  'No matches': 'Sin resultados',
  'Switching wallet…': 'Cambiando de cartera…',
  'Use a decimal amount without thousands separators.': 'Usa un importe decimal sin separadores de miles.',
  Fortnightly: 'Cada quince días',
  Quarterly: 'Cada trimestre',
  days: 'días',
  weeks: 'semanas',
  months: 'meses',
  years: 'años',
  'Every {count} days': { one: 'Cada día', other: 'Cada {count} días' },
  'Every {count} weeks': { one: 'Cada semana', other: 'Cada {count} semanas' },
  'Every {count} months': { one: 'Cada mes', other: 'Cada {count} meses' },
  'Every {count} years': { one: 'Cada año', other: 'Cada {count} años' },
  'Checking passphrase…': 'Comprobando frase de contraseña…',
  'Back to Settings': 'Volver a Ajustes',
  Close: 'Cerrar',
  'Could not save this change. Try again.': 'No se ha podido guardar este cambio. Inténtalo de nuevo.',

  // The first pages: what a new person sees, and unlocking
  Biometrics: 'Biometría',
  'Biometric unlock is temporarily unavailable.': 'El desbloqueo biométrico no está disponible por el momento.',
  'Could not create the vault.': 'No se ha podido crear la bóveda.',
  'Enter the starting balance. Enter 0 only when the balance is zero.':
    'Introduce el saldo inicial. Pon 0 solo si el saldo es cero.',
  'Could not finish setup. Keep your saved recovery phrase and try again.':
    'No se ha podido terminar la configuración. Conserva la frase de recuperación que has guardado e inténtalo de nuevo.',
  'Could not open this backup. Check the file and its passphrase or recovery phrase, then try again. Your wallet has not changed.':
    'No se ha podido abrir esta copia de seguridad. Comprueba el archivo y su frase de contraseña o de recuperación, e inténtalo de nuevo. Tu cartera no ha cambiado.',
  'The wallet is hidden, but storage could not close cleanly. Restart Quonda before unlocking.':
    'La cartera está oculta, pero el almacenamiento no se ha cerrado bien. Reinicia Quonda antes de desbloquear.',
  'Quonda cannot check what you typed: the record it needs for that is damaged or comes from a newer version. Update Quonda and try again. Keep it installed to preserve its local files.':
    'Quonda no puede comprobar lo que has escrito: los datos que necesita están dañados o son de una versión más reciente. Actualiza Quonda e inténtalo de nuevo. No la desinstales, para conservar sus archivos.',
  'Quonda locked before you confirmed the new recovery phrase. Your current passphrase and recovery phrase still work.':
    'Quonda se bloqueó antes de que confirmaras la nueva frase de recuperación. Tus frases de contraseña y de recuperación actuales siguen funcionando.',
  'Could not unlock. Check the passphrase or recovery phrase.':
    'No se ha podido desbloquear. Comprueba la frase de contraseña o de recuperación.',
  'Your credentials were accepted, but Quonda could not open or update the wallet. Try unlocking again. If this continues, restart your device. Keep Quonda installed to preserve its local files.':
    'Tu frase es correcta, pero Quonda no ha podido abrir o actualizar la cartera. Intenta desbloquear de nuevo. Si sigue pasando, reinicia el dispositivo. No desinstales Quonda, para conservar sus archivos.',
  'Biometric unlock is no longer available. Use your passphrase and enable it again.':
    'El desbloqueo biométrico ya no está disponible. Usa tu frase de contraseña y actívalo de nuevo.',
  'Biometric unlock was not completed.': 'El desbloqueo biométrico no se ha completado.',
  'Quonda could not open or update the wallet after biometric authentication. Try your passphrase. If this continues, restart your device. Keep Quonda installed to preserve its local files.':
    'Quonda no ha podido abrir o actualizar la cartera después de la autenticación biométrica. Prueba con tu frase de contraseña. Si sigue pasando, reinicia el dispositivo. No desinstales Quonda, para conservar sus archivos.',
  'Restart Quonda before unlocking.': 'Reinicia Quonda antes de desbloquear.',
  'This browser cannot open the vault with a passphrase. The recovery phrase still opens it.':
    'Este navegador no puede abrir la bóveda con una frase de contraseña. La frase de recuperación la sigue abriendo.',
  'This browser cannot create a vault. Try another browser.':
    'Este navegador no puede crear una bóveda. Prueba con otro navegador.',
  'The vault on this device is damaged: some of its records are missing. Keep Quonda installed to preserve what is left.':
    'La bóveda de este dispositivo está dañada: faltan algunos de sus datos. No desinstales Quonda, para conservar lo que queda.',
  'The encrypted wallet has no data.': 'La cartera cifrada no contiene datos.',
  'Working…': 'Un momento…',
  'Quonda is open in another tab': 'Quonda está abierta en otra pestaña',
  'Close the other Quonda tab or app window, then try again here. One window at a time keeps your changes from overwriting each other.':
    'Cierra la otra pestaña o ventana de Quonda e inténtalo aquí de nuevo. Con una sola ventana a la vez, tus cambios no se pisan.',
  'Browser support required': 'Navegador no compatible',
  'This browser cannot safely coordinate wallet access. Update this browser and open Quonda over HTTPS, or use the native app.':
    'Este navegador no puede coordinar con seguridad el acceso a la cartera. Actualízalo y abre Quonda por HTTPS, o usa la app nativa.',
  'This device is out of storage': 'Este dispositivo no tiene espacio',
  'Quonda needs some free space to finish a change that was interrupted. Free up space on this device, then try again.':
    'Quonda necesita algo de espacio para terminar un cambio interrumpido. Libera espacio en este dispositivo e inténtalo de nuevo.',
  'Do not remove Quonda or its data to make room: your wallet is stored there.':
    'No elimines Quonda ni sus datos para hacer sitio: tu cartera está guardada ahí.',
  'Could not show your wallet': 'No se ha podido mostrar tu cartera',
  'Your wallet is safe, but the part of Quonda that shows it did not load. Check your connection and try again. If that does not help, reload this page.':
    'Tu cartera está a salvo, pero la parte de Quonda que la muestra no se ha cargado. Comprueba tu conexión e inténtalo de nuevo. Si no ayuda, recarga esta página.',
  'Could not open local storage': 'No se ha podido abrir el almacenamiento local',
  'Quonda could not safely open local storage or finish a previous restore or deletion. Try again to check storage and resume recovery.':
    'Quonda no ha podido abrir con seguridad el almacenamiento local o terminar una restauración o eliminación anterior. Inténtalo de nuevo para comprobar el almacenamiento y continuar la recuperación.',
  'If this continues, restart your device and reopen Quonda. Keep the app installed so its local recovery files remain available.':
    'Si sigue pasando, reinicia el dispositivo y vuelve a abrir Quonda. No desinstales la app, para conservar sus archivos de recuperación.',
  'Retry recovery': 'Reintentar la recuperación',
  'Privacy policy': 'Política de privacidad',
  'Contact support': 'Contactar con soporte',
  'Could not open this link. Email {email} for help.':
    'No se ha podido abrir este enlace. Escribe a {email} si necesitas ayuda.',
  'Import a backup instead': 'Importar una copia de seguridad',
  'Unlock Quonda': 'Desbloquear Quonda',
  'Vault passphrase': 'Frase de contraseña de la bóveda',
  'Enter your passphrase': 'Introduce tu frase de contraseña',
  'Opening…': 'Abriendo…',
  'Unlock wallet': 'Desbloquear cartera',
  'Your money stays yours.': 'Tu dinero sigue siendo tuyo.',
  Private: 'Privada',
  Secure: 'Segura',
  Yours: 'Tuya',
  'Restore my wallet': 'Restaurar mi cartera',
  'No account required.': 'No hace falta ninguna cuenta.',
  'Protected on this device': 'Protegida en este dispositivo',
  'Keep a backup of your wallet': 'Guarda una copia de seguridad de tu cartera',
  'Your wallet is ready. Save an encrypted backup now, or set this up later in Settings.':
    'Tu cartera está lista. Guarda ahora una copia de seguridad cifrada o configúrala más tarde en Ajustes.',
  'Preparing backup…': 'Preparando copia de seguridad…',
  'Save backup file': 'Guardar archivo de copia de seguridad',
  'You can save a backup in a folder inside “Downloads”, but not directly in “Downloads”.':
    'Puedes guardar una copia de seguridad en una carpeta dentro de «Descargas», pero no directamente en «Descargas».',
  'Open wallet': 'Abrir cartera',
  'Set up later': 'Configurar más tarde',
  'Cloud backup is optional. Connecting does not turn on automatic sync.':
    'La copia de seguridad en la nube es opcional. Al conectar no se activa la sincronización automática.',
  'No changes since a confirmed backup of all wallets.':
    'No hay cambios desde una copia de seguridad confirmada de todas las carteras.',
  'Biometric authentication was not completed.': 'La autenticación biométrica no se ha completado.',
  'A quicker way to unlock': 'Una forma más rápida de desbloquear',
  'Use your face or fingerprint to open Quonda without typing your passphrase each time.':
    'Usa tu cara o tu huella para abrir Quonda sin escribir cada vez la frase de contraseña.',
  'Enable {method} for Quonda': 'Activar {method} para Quonda',
  'Your passphrase still works': 'Tu frase de contraseña sigue funcionando',
  'Keep your passphrase and recovery phrase safe. You can manage biometric unlock in Settings.':
    'Guarda bien tu frase de contraseña y tu frase de recuperación. Puedes gestionar el desbloqueo biométrico en Ajustes.',
  'Checking device security…': 'Comprobando la seguridad del dispositivo…',
  'Back up to Google Drive': 'Guardar copia de seguridad en Google Drive',
  'Choose where your encrypted backup is saved.': 'Elige dónde está guardada tu copia de seguridad cifrada.',
  'Restore from iCloud Drive': 'Restaurar desde iCloud Drive',
  'Restore from Google Drive': 'Restaurar desde Google Drive',
  'Choose a backup file': 'Elegir un archivo de copia de seguridad',
  'Cloud access finds your backup. Its passphrase or recovery phrase unlocks it on this device.':
    'El acceso a la nube encuentra tu copia de seguridad. Su frase de contraseña o de recuperación la desbloquea en este dispositivo.',
  'Choose your backup account.': 'Elige la cuenta de tu copia de seguridad.',
  'Choose an encrypted backup from this device’s iCloud account.':
    'Elige una copia de seguridad cifrada de la cuenta de iCloud de este dispositivo.',
  'Everyday settings': 'Ajustes básicos',
  'Choose your language and main currency.': 'Elige tu idioma y tu moneda principal.',
  'Previous step': 'Paso anterior',
  Continue: 'Continuar',
  'Opens the currency list': 'Abre la lista de monedas',
  'Enter an amount': 'Introduce un importe',
  'Money already in this wallet, not income.': 'El dinero que ya hay en esta cartera, no un ingreso.',
  'Enter a valid starting balance in this currency.': 'Introduce un saldo inicial válido en esta moneda.',
  'Name your wallet': 'Pon nombre a tu cartera',
  'You can rename it later.': 'Puedes cambiarlo más tarde.',
  Back: 'Atrás',
  'e.g. Everyday Wallet': 'p. ej., Cartera de cada día',
  'Keep it private': 'Mantenla privada',
  'Choose a passphrase you can remember and do not use elsewhere.':
    'Elige una frase de contraseña que puedas recordar y que no uses en otro sitio.',
  'Creating wallet…': 'Creando cartera…',
  'Create my wallet': 'Crear mi cartera',
  'At least 12 strong characters': 'Al menos 12 caracteres seguros',
  'Confirm passphrase': 'Confirmar frase de contraseña',
  'Passphrases do not match.': 'Las frases de contraseña no coinciden.',
  'Only you can unlock it': 'Solo tú puedes desbloquearla',
  'Your passphrase protects this wallet on this device. We cannot see it or reset it.':
    'Tu frase de contraseña protege esta cartera en este dispositivo. No podemos verla ni restablecerla.',
  'Save your recovery phrase': 'Guarda tu frase de recuperación',
  'Write these {count} words down or save them in a password manager. They can unlock an imported backup if you forget your passphrase.':
    'Escribe estas {count} palabras en papel o guárdalas en un gestor de contraseñas. Pueden desbloquear una copia de seguridad importada si olvidas tu frase de contraseña.',
  'Finishing setup…': 'Terminando la configuración…',
  'I saved it securely': 'La he guardado bien',
  'Quonda cannot recover this phrase or your passphrase. Keep it offline or in a password manager, and never share it.':
    'Quonda no puede recuperar esta frase ni tu frase de contraseña. Guárdala sin conexión o en un gestor de contraseñas y no la compartas nunca.',
  'Confirm words {indices}': 'Confirma las palabras {indices}',
  Word: 'Palabra',
  'Step {current} of {total}': 'Paso {current} de {total}',
  'Setup progress: {current} of {total}': 'Progreso de la configuración: {current} de {total}',
  'Passphrase strength': 'Seguridad de la frase de contraseña',
  'Ready to protect your wallet': 'Lista para proteger tu cartera',
  'My Wallet': 'Mi cartera',
  Strong: 'Fuerte',
  'Needs improvement': 'Mejorable',
  Weak: 'Débil',
  'Use at least 12 characters': 'Usa al menos 12 caracteres',
  'Use no more than 128 characters': 'Usa 128 caracteres como máximo',
  'Use several unrelated words or a password manager': 'Usa varias palabras sin relación o un gestor de contraseñas',

  // The wallet: balance, entries, calendar, what needs attention
  Today: 'Hoy',
  'This week': 'Esta semana',
  'Last week': 'La semana pasada',
  'This month': 'Este mes',
  'All time': 'Desde el principio',
  'Activity query cancelled.': 'Búsqueda de movimientos cancelada.',
  'Activity row is outside the result.': 'La fila está fuera del resultado.',
  Other: 'Otras',
  'View {date} in Calendar': 'Ver el {date} en el calendario',
  'Filter Activity by {category}': 'Filtrar movimientos por {category}',
  'Opens transaction details': 'Abre los detalles de la transacción',
  'Transfer in': 'Transferencia recibida',
  'Transfer out': 'Transferencia enviada',
  Scheduled: 'Programado',
  Originally: 'Originalmente',
  'rate frozen': 'tipo fijo',
  'Find a transaction': 'Buscar una transacción',
  'Search transactions': 'Buscar en las transacciones',
  'Loading activity': 'Cargando movimientos',
  'Lowest amounts': 'Importes más bajos',
  'Highest amounts': 'Importes más altos',
  Yesterday: 'Ayer',
  Tomorrow: 'Mañana',
  'No matching entries': 'Ningún movimiento coincide',
  'No entries match this search and date range with the selected filters. Show all entries to start again.':
    'Ningún movimiento coincide con esta búsqueda y este período con los filtros elegidos. Muestra todos los movimientos para empezar de nuevo.',
  'Show all entries': 'Mostrar todos los movimientos',
  'Your activity is empty': 'Aún no hay movimientos',
  'Start with your first income or expense.': 'Empieza con tu primer ingreso o gasto.',
  '{count} planned': { one: '{count} previsto', other: '{count} previstos' },
  'Hides entries still to come': 'Oculta los movimientos por venir',
  'Shows entries still to come': 'Muestra los movimientos por venir',
  'Could not load activity.': 'No se han podido cargar los movimientos.',
  'Choose an entry to review.': 'Elige un movimiento para revisarlo.',
  'You’re all caught up': 'Estás al día',
  'Review due entries and future plans': 'Muestra los movimientos que vencen y los planes futuros',
  'No entries due today. Your future plans are below.':
    'Hoy no vence ningún movimiento. Tus planes futuros están abajo.',
  'No entries to review or planned for later.': 'No hay movimientos por revisar ni previstos para más adelante.',
  'Past due': 'Atrasados',
  'Check your balance': 'Comprueba tu saldo',
  'Any difference adds a dated balance correction.': 'Cualquier diferencia añade una corrección del saldo con fecha.',
  'Check recorded balance': 'Comprobar saldo registrado',
  'Balance check saved.': 'Comprobación del saldo guardada.',
  'No balance check recorded yet.': 'Aún no hay ninguna comprobación del saldo.',
  'Last checked: {date}, {amount}': 'Última comprobación: {date}, {amount}',
  'Entries or starting funds covered by this check have changed. Review that period and check the balance again.':
    'Han cambiado movimientos o el saldo inicial que cubre esta comprobación. Revisa ese período y comprueba el saldo de nuevo.',
  'This earlier check did not track later changes. Check the balance again to verify the current records.':
    'Esta comprobación antigua no siguió los cambios posteriores. Comprueba el saldo de nuevo para verificar los datos actuales.',
  'The balance check could not be saved. Try again.':
    'No se ha podido guardar la comprobación del saldo. Inténtalo de nuevo.',
  'Balance you verified ({currency})': 'Saldo que has comprobado ({currency})',
  'Verified balance': 'Saldo comprobado',
  'Confirm balance matches': 'Confirmar que el saldo coincide',
  'Save balance correction': 'Guardar corrección del saldo',
  'Check the amount and date.': 'Comprueba el importe y la fecha.',
  'Recorded through this date: {amount}': 'Registrado hasta esta fecha: {amount}',
  'The balances match. No correction will be added.': 'Los saldos coinciden. No se añadirá ninguna corrección.',
  'Correction: {amount}. Starting balance and existing entries stay unchanged.':
    'Corrección: {amount}. El saldo inicial y los movimientos existentes no cambian.',
  'Balance details': 'Detalles del saldo',
  'Close balance details': 'Cerrar detalles del saldo',
  'Wallet balance': 'Saldo de la cartera',
  'How it adds up': 'Cómo se suma',
  'Adjust your starting funds': 'Ajusta tu saldo inicial',
  'Edit starting balance': 'Editar saldo inicial',
  'Recorded money in': 'Entradas registradas',
  'Recorded money out': 'Salidas registradas',
  'Could not save your starting balance. Try again.': 'No se ha podido guardar tu saldo inicial. Inténtalo de nuevo.',
  'Save starting balance': 'Guardar saldo inicial',
  In: 'Entradas',
  Out: 'Salidas',
  'What happened': 'Qué ha pasado',
  'Total: {count}': 'Total: {count}',
  'No transactions logged for this day.': 'No hay transacciones registradas en este día.',
  'Scheduled previews are unavailable. Your recorded entries are still shown. Review your recurring schedules.':
    'Las previsiones programadas no están disponibles. Tus movimientos registrados se siguen mostrando. Revisa tus calendarios de pagos.',
  '{month} in': 'Entradas de {month}',
  '{month} out': 'Salidas de {month}',
  Activity: 'Movimientos',
  'Sort activity, {order}': 'Ordenar movimientos, {order}',
  Reset: 'Restablecer',
  'Reset activity filters': 'Restablecer filtros de movimientos',
  'Show results': 'Mostrar resultados',
  'Activity filters': 'Filtros de movimientos',
  'Close activity filters': 'Cerrar filtros de movimientos',
  'Time range': 'Período',
  Notes: 'Notas',
  'Sort by': 'Ordenar por',
  Earned: 'Ganado',
  Entries: 'Movimientos',
  Total: 'Total',
  All: 'Todo',
  'Remove {label} filter': 'Quitar filtro {label}',
  'Clear all': 'Borrar todo',
  'Newest first': 'Más recientes primero',
  'Oldest first': 'Más antiguos primero',
  'Highest amount': 'Importe más alto',
  'Lowest amount': 'Importe más bajo',
  Pending: 'Pendiente',
  'Due for confirmation': 'Para confirmar ahora',
  Any: 'Cualquiera',
  'With note': 'Con nota',
  'No note': 'Sin nota',
  'Income only': 'Solo ingresos',
  'Expenses only': 'Solo gastos',
  'With notes': 'Con notas',
  'Without notes': 'Sin notas',
  '{count} categories': { one: '{count} categoría', other: '{count} categorías' },
  'Save a backup of your latest changes.': 'Guarda una copia de seguridad de tus últimos cambios.',
  'Show balance': 'Mostrar saldo',
  'Hide balance': 'Ocultar saldo',
  'Only the balance and forecast are hidden. Other amounts remain visible.':
    'Solo se ocultan el saldo y la previsión. Los demás importes siguen visibles.',
  'Open balance details': 'Abrir detalles del saldo',
  'This month’s activity': 'Movimientos de este mes',
  'Net spending': 'Gasto neto',
  'Review schedules': 'Revisar calendarios de pagos',
  'Through month-end': 'Hasta fin de mes',
  'Based on planned entries; excludes unplanned spending.':
    'Según los movimientos previstos; no incluye gastos imprevistos.',
  'Includes overdue planned entries.': 'Incluye movimientos previstos atrasados.',
  'Expected income': 'Ingresos esperados',
  'Scheduled outflows': 'Salidas previstas',
  'Other money in': 'Otras entradas',
  'Other money out': 'Otras salidas',
  'Projected balance': 'Saldo previsto',
  '{label}, {amount}, this month': '{label}, {amount}, este mes',
  'QUICK START': 'PRIMEROS PASOS',
  'Set up your wallet': 'Prepara tu cartera',
  'Step {step} of 3': 'Paso {step} de 3',
  'Dismiss quick start': 'Cerrar los primeros pasos',
  'I do not have recurring bills': 'No tengo facturas periódicas',
  'Wallet setup, step {step} of 3': 'Preparación de la cartera, paso {step} de 3',
  '{task}, complete': '{task}, completado',
  '{task}, upcoming': '{task}, por venir',
  'Opens this setup item again': 'Abre de nuevo este paso',
  'Opens this upcoming setup item': 'Abre este paso por venir',
  Later: 'Más tarde',
  '{task}, current step': '{task}, paso actual',
  'Opens the current setup item': 'Abre el paso actual',
  'Budgets to watch': 'Presupuestos que vigilar',
  "Shows this budget's spending in Activity": 'Muestra los gastos de este presupuesto en Movimientos',
  'The forecast exceeds the supported range. Your saved records are unchanged. Review your recurring schedules.':
    'La previsión supera el rango admitido. Tus datos guardados no han cambiado. Revisa tus calendarios de pagos.',
  'Set your starting balance': 'Pon tu saldo inicial',
  'Give your wallet an accurate place to begin. Zero is fine too.':
    'Dale a tu cartera un punto de partida exacto. Cero también vale.',
  'Set balance': 'Poner saldo',
  'Log your first expense': 'Registra tu primer gasto',
  'Add one real purchase to start seeing useful patterns.': 'Añade una compra real para empezar a ver patrones útiles.',
  'Log expense': 'Registrar gasto',
  'Add a recurring bill': 'Añade una factura periódica',
  'Put regular payments on the calendar before they surprise you.':
    'Pon los pagos habituales en el calendario antes de que te sorprendan.',
  'Add recurring bill': 'Añadir factura periódica',
  'Filter activity, {count} additional filters active': {
    one: 'Filtrar movimientos, {count} filtro adicional activo',
    other: 'Filtrar movimientos, {count} filtros adicionales activos',
  },
  'Needs attention: {count}': 'Necesita atención: {count}',

  // An entry: its editor and its details
  'Save Transaction': 'Guardar transacción',
  'Save planned entry': 'Guardar movimiento previsto',
  'Edit transaction': 'Editar transacción',
  'New transaction': 'Nueva transacción',
  'Saving…': 'Guardando…',
  'Confirm the exchange rate for this scheduled payment. The previous rate choice does not cover it.':
    'Confirma el tipo de cambio de este pago programado. El tipo elegido antes no lo cubre.',
  'Already paid? Edit the entry and set the day it happened.':
    '¿Ya está pagado? Edita el movimiento y pon el día en que ocurrió.',
  'Did the money move?': '¿Se movió el dinero?',
  'This records the whole transfer with its fee.': 'Esto registra la transferencia entera con su comisión.',
  'Review conversion': 'Revisar conversión',
  'Date money moved': 'Fecha en que se movió el dinero',
  'Confirm amount and record': 'Confirmar importe y registrar',
  'Choose date': 'Elegir fecha',
  'Choose the date it happened': 'Elige la fecha en que ocurrió',
  'Transaction details': 'Detalles de la transacción',
  'Close transaction details': 'Cerrar detalles de la transacción',
  'Edit Transaction': 'Editar la transacción',
  'View {category} activity': 'Ver movimientos de {category}',
  'View this date in Calendar': 'Ver esta fecha en el calendario',
  Repeats: 'Repetición',
  Type: 'Tipo',
  Receipts: 'Recibos',
  'Add photo': 'Añadir foto',
  'Add file': 'Añadir archivo',
  'Could not download this receipt. Check your connection and try again.':
    'No se ha podido descargar este recibo. Comprueba tu conexión e inténtalo de nuevo.',
  'Downloading…': 'Descargando…',
  'Preview receipt': 'Vista previa del recibo',
  'Remove receipt {name}': 'Quitar recibo {name}',
  'PDF retained in encrypted backups. In-app PDF preview is unavailable.':
    'El PDF se conserva en las copias de seguridad cifradas. No se puede ver dentro de la app.',
  'Receipt image': 'Imagen del recibo',
  'Delete transaction?': '¿Eliminar la transacción?',
  'Edit repeating transaction': 'Editar transacción periódica',
  'Undo is only for your latest deletion in this session. It is lost when you lock or close Quonda.':
    'Solo puedes deshacer la última eliminación de esta sesión. La opción se pierde al bloquear o cerrar Quonda.',
  'Only this fee will be deleted. The transfer stays.': 'Solo se eliminará esta comisión. La transferencia se queda.',
  'Both sides of this transfer and its linked fee will be deleted together.':
    'Los dos lados de esta transferencia y su comisión se eliminarán juntos.',
  'Try again or cancel.': 'Inténtalo de nuevo o cancela.',
  'Delete this and future entries': 'Eliminar este movimiento y los siguientes',
  'Edit this and future entries': 'Editar este movimiento y los siguientes',
  'Remove this entry from your wallet. You can undo after deletion.':
    'Quita este movimiento de tu cartera. Podrás deshacerlo después.',
  'Choose whether to edit only this entry or also change later planned entries and the repeating amount.':
    'Elige si editas solo este movimiento o también los previstos más adelante y el importe periódico.',
  'Deleting this and future entries also removes later planned entries and stops the repeat. Other recorded entries stay unchanged.':
    'Al eliminar este movimiento y los siguientes, también se quitan los previstos más adelante y se detiene la repetición. Los demás movimientos registrados no cambian.',
  'Other recorded entries and schedule dates stay unchanged.':
    'Los demás movimientos registrados y las fechas del calendario de pagos no cambian.',
  'Edit only this entry': 'Editar solo este movimiento',
  'Delete only this entry': 'Eliminar solo este movimiento',
  'Delete transaction': 'Eliminar transacción',
  'Edit {category}': 'Editar {category}',
  'Back to transaction details': 'Volver a los detalles de la transacción',
  'Save category color': 'Guardar color de la categoría',
  'This updates every {category} label.': 'Esto actualiza todas las etiquetas de {category}.',
  'Try again or close these details.': 'Inténtalo de nuevo o cierra estos detalles.',
  'Edit category color': 'Editar color de la categoría',
  'Delete Transaction': 'Eliminar la transacción',
  'Enter a valid amount.': 'Introduce un importe válido.',
  'Choose a currency from the list.': 'Elige una moneda de la lista.',
  'Enter the wallet amount or exchange rate.': 'Introduce el importe en la cartera o el tipo de cambio.',
  'Choose the wallet receiving this money.': 'Elige la cartera que recibe este dinero.',
  'Enter the amount received in the other wallet.': 'Introduce el importe recibido en la otra cartera.',
  'Choose the other wallet.': 'Elige la otra cartera.',
  'Check the transfer amounts.': 'Comprueba los importes de la transferencia.',
  'Enter a positive amount in the other wallet.': 'Introduce un importe positivo en la otra cartera.',
  'The fee cannot be negative.': 'La comisión no puede ser negativa.',
  'This fee is below the smallest unit in your wallet currency.':
    'Esta comisión es menor que la unidad más pequeña de la moneda de tu cartera.',
  'Choose a category.': 'Elige una categoría.',
  'That category already exists. Choose it from the list instead.': 'Esa categoría ya existe. Elígela en la lista.',
  'Another category used to have this name. Choose a different one.':
    'Otra categoría se llamaba así antes. Elige otro nombre.',
  'Review the conversion.': 'Revisa la conversión.',
  'Calculated from amounts (rounded)': 'Calculado a partir de los importes (redondeado)',
  'Calculated from amounts': 'Calculado a partir de los importes',
  'Saved rate': 'Tipo guardado',
  'Recorded rate': 'Tipo registrado',
  'Previous rate': 'Tipo anterior',
  'Reference estimate': 'Estimación de referencia',
  'Entered rate': 'Tipo introducido',
  'Transfer fee': 'Comisión de transferencia',
  'The other wallet is no longer linked. This changes only the entry in this wallet.':
    'La otra cartera ya no está enlazada. Esto cambia solo el movimiento de esta cartera.',
  'Transaction amount': 'Importe de la transacción',
  'Change currency, currently {currency}': 'Cambiar moneda, ahora {currency}',
  'Transaction currency': 'Moneda de la transacción',
  'Search code or currency': 'Buscar código o moneda',
  'ENTER YOUR ACTUAL BALANCE ON THE SELECTED DATE': 'INTRODUCE TU SALDO REAL EN LA FECHA ELEGIDA',
  'HOW MUCH DID YOU MOVE?': '¿CUÁNTO HAS MOVIDO?',
  'HOW MUCH DID YOU SPEND?': '¿CUÁNTO HAS GASTADO?',
  'HOW MUCH DID YOU RECEIVE?': '¿CUÁNTO HAS RECIBIDO?',
  'New category': 'Nueva categoría',
  '{name}, new category': '{name}, categoría nueva',
  'All categories': 'Todas las categorías',
  'All categories, {category}': 'Todas las categorías, {category}',
  Conversion: 'Conversión',
  'Conversion input': 'Datos de la conversión',
  'Enter wallet amount': 'Introducir importe en la cartera',
  'Enter exchange rate': 'Introducir tipo de cambio',
  'Wallet amount ({currency})': 'Importe en la cartera ({currency})',
  Change: 'Cambiar',
  'Use previous rate': 'Usar tipo anterior',
  'What was it for?': '¿Para qué fue?',
  'Where did it come from?': '¿De dónde vino?',
  'What is the transfer for?': '¿Para qué es la transferencia?',
  'What was refunded?': '¿Qué se reembolsó?',
  'Why does the balance need correcting?': '¿Por qué hay que corregir el saldo?',
  Name: 'Nombre',
  'Transaction name': 'Nombre de la transacción',
  Done: 'Listo',
  'New category name': 'Nombre de la categoría nueva',
  'Name your category': 'Pon nombre a tu categoría',
  'An available color is selected for you.': 'Hemos elegido un color disponible para ti.',
  'The preset palette is in use. A new custom color was selected for you.':
    'Los colores de la paleta están en uso. Hemos elegido un color nuevo para ti.',
  '(optional)': '(opcional)',
  'Transaction note': 'Nota de la transacción',
  'Optional details': 'Detalles opcionales',
  Planned: 'Previsto',
  'Planned (entries)': 'Previstos',
  'Excluded from your balance until confirmed.': 'No cuenta en tu saldo hasta que lo confirmes.',
  'Already received': 'Ya recibido',
  'Already paid': 'Ya pagado',
  'Included in your balance and spending.': 'Cuenta en tu saldo y en tus gastos.',
  'Included in your balance.': 'Cuenta en tu saldo.',
  'Make this repeat': 'Repetir esta transacción',
  'For future entries': 'Para movimientos futuros',
  'Auto-log on due date': 'Registrar en la fecha de pago',
  'Ask me to confirm': 'Pedirme confirmación',
  'Other wallet': 'Otra cartera',
  'Move to': 'Mover a',
  'A transfer needs two wallets': 'Una transferencia necesita dos carteras',
  'Choose another wallet to receive this money.': 'Elige otra cartera que reciba este dinero.',
  'Manage Wallets in Settings': 'Gestionar carteras en Ajustes',
  Amount: 'Importe',
  'Amount received after fees': 'Importe recibido tras las comisiones',
  'in {wallet} ({currency})': 'en {wallet} ({currency})',
  'Amount received in destination wallet': 'Importe recibido en la cartera de destino',
  Refund: 'Reembolso',
  'Adjust balance': 'Ajustar saldo',
  More: 'Más',
  'More types, {type}': 'Más tipos, {type}',
  'More types': 'Más tipos',
  'Choose a service name (optional)': 'Elegir un nombre de servicio (opcional)',
  'Service names': 'Nombres de servicios',
  'Suggestions fill only the name. They do not connect accounts, find subscriptions or group payments. Enter your own amount and billing dates. You can always type a different name.':
    'Las sugerencias solo rellenan el nombre. No conectan cuentas, no buscan suscripciones ni agrupan pagos. Introduce tu importe y tus fechas de cobro. Siempre puedes escribir otro nombre.',
  'Type in the Name field to search, or keep your own name.':
    'Escribe en el campo Nombre para buscar, o mantén tu propio nombre.',
  'No suggested name. Your own name works too.': 'No hay sugerencias. Tu propio nombre también vale.',
  'Use {name}': 'Usar {name}',
  'Previous suggestions': 'Sugerencias anteriores',
  'More suggestions': 'Más sugerencias',
  'Could not save this entry. Check the amount and try again.':
    'No se ha podido guardar este movimiento. Comprueba el importe e inténtalo de nuevo.',

  // Exchange rates, wherever one is chosen
  'Reuse this rate': 'Reutilizar este tipo',
  'Use this rate for': 'Usar este tipo durante',
  'Replaces the saved rate for this pair. Earlier entries keep their amounts; the previous rate will not resume after this period.':
    'Sustituye el tipo guardado de estas dos monedas. Los movimientos anteriores conservan sus importes; el tipo anterior no se retomará después de este período.',
  'Applies to new entries in this period. Earlier entries keep their amounts.':
    'Se aplica a los movimientos nuevos de este período. Los anteriores conservan sus importes.',
  'Stays fixed until you change it, even if market rates change.':
    'Sigue fijo hasta que lo cambies, aunque cambien los tipos del mercado.',
  'Review reuse': 'Revisar la reutilización',
  'Change reuse': 'Cambiar la reutilización',
  'This entry only': 'Solo este movimiento',
  Daily: 'Cada día',
  'Review reminder': 'Recordatorio de revisión',
  'Review interval in days': 'Intervalo de revisión en días',
  'ECB: free reference estimate': 'BCE: estimación de referencia gratuita',
  'ECB data is available free, through Frankfurter. Quonda calculates and rounds this estimate from euro reference rates.':
    'Los datos del BCE están disponibles gratis a través de Frankfurter. Quonda calcula y redondea esta estimación a partir de los tipos de referencia del euro.',
  'View the ECB source': 'Ver la fuente del BCE',
  'InforEuro: free monthly accounting estimate': 'InforEuro: estimación contable mensual gratuita',
  'European Commission InforEuro monthly accounting rate, available free through Frankfurter. Quonda calculates and rounds this estimate; it is not a daily market rate.':
    'Tipo contable mensual InforEuro de la Comisión Europea, disponible gratis a través de Frankfurter. Quonda calcula y redondea esta estimación; no es un tipo diario del mercado.',
  'View the monthly InforEuro source': 'Ver la fuente mensual de InforEuro',
  'Reference estimate dated {date}': 'Estimación de referencia del {date}',
  'Not a bank quote. Use your actual amount when known.':
    'No es una cotización bancaria. Usa tu importe real cuando lo sepas.',
  'Earlier publication; no estimate for the requested date.':
    'Publicación anterior; no hay estimación para la fecha pedida.',
  'Estimate details': 'Detalles de la estimación',
  'No estimate for this pair. Enter the wallet amount or rate.':
    'No hay estimación para estas dos monedas. Introduce el importe en la cartera o el tipo.',
  'For a future payment, enter an estimated amount or rate.':
    'Para un pago futuro, introduce un importe o un tipo estimado.',
  'Find an estimate': 'Buscar una estimación',
  'Frankfurter receives the currencies, date and your IP address. Your wallet contents are not sent.':
    'Frankfurter recibe las monedas, la fecha y tu dirección IP. El contenido de tu cartera no se envía.',
  'Monthly accounting estimate, not a daily market rate.':
    'Estimación contable mensual, no un tipo diario del mercado.',
  'Load dated estimate': 'Cargar la estimación de esta fecha',
  'Loading estimate…': 'Cargando estimación…',
  'Cancel lookup': 'Cancelar búsqueda',
  'Use this estimate': 'Usar esta estimación',
  '{one} {from} ≈ {rate} {to}': '{one} {from} ≈ {rate} {to}',
  '{one} {from} = {rate} {to}': '{one} {from} = {rate} {to}',
  'One day': 'Un día',
  'One week': 'Una semana',
  'One month': 'Un mes',
  'One year': 'Un año',
  'Until I change it': 'Hasta que lo cambie',
  'From {start} until you change it': 'Desde el {start} hasta que lo cambies',
  'From {start} through {end}': 'Del {start} al {end}',
  'Choose a reminder interval from 0 to 366 days.': 'Elige un intervalo de recordatorio de 0 a 366 días.',

  // Insights and budgets
  'Shows this budget in the large dial': 'Muestra este presupuesto en el dial grande',
  weekly: 'semanal',
  monthly: 'mensual',
  yearly: 'anual',
  '{amount} a week for {count} weeks': {
    one: '{amount} por semana durante {count} semana',
    other: '{amount} por semana durante {count} semanas',
  },
  '{amount} a day for {count} days': {
    one: '{amount} por día durante {count} día',
    other: '{amount} por día durante {count} días',
  },
  '{count} weeks left': { one: 'Queda {count} semana', other: 'Quedan {count} semanas' },
  '{count} days left': { one: 'Queda {count} día', other: 'Quedan {count} días' },
  'Carried into this period: {amount}': 'Trasladado a este período: {amount}',
  'No positive allowance this period': 'No hay nada para gastar en este período',
  'left of {amount}': 'restantes de {amount}',
  '{amount} over': '{amount} de más',
  'of {amount}': 'de {amount}',
  '{spent} of {limit}': '{spent} de {limit}',
  'Search categories': 'Buscar categorías',
  'No matching categories': 'Ninguna categoría coincide',
  'Show more categories': 'Mostrar más categorías',
  'Could not save budgets. Try again.': 'No se han podido guardar los presupuestos. Inténtalo de nuevo.',
  'Budget periods': 'Períodos de los presupuestos',
  'Weekly (tab)': 'Semana',
  'Monthly (tab)': 'Mes',
  'Yearly (tab)': 'Año',
  'Budget totals are unavailable. Your saved records are unchanged. Review your limits and rollover history.':
    'Los totales de los presupuestos no están disponibles. Tus datos guardados no han cambiado. Revisa tus límites y el historial de traslados.',
  'Add a budget': 'Añadir un presupuesto',
  'Remove budget': 'Quitar presupuesto',
  'Save budget': 'Guardar presupuesto',
  'Limit in {currency}': 'Límite en {currency}',
  'Budget limit for {category} in {currency}': 'Límite del presupuesto de {category} en {currency}',
  'Removing this limit keeps its transactions. This change has no Undo.':
    'Al quitar este límite se conservan sus transacciones. Este cambio no se puede deshacer.',
  'Weekly, monthly and yearly limits are separate. Changing a limit does not change any transaction.':
    'Los límites semanales, mensuales y anuales son independientes. Cambiar un límite no cambia ninguna transacción.',
  'Weeks run Monday to Sunday; months and years follow the calendar. Rollover starts in the current period. Unused allowance carries forward, overspending reduces the next allowance, and refunds reduce spending in their recorded period. Only recorded entries through today count. Changing a limit affects this period and later periods; past allocations stay unchanged. Reset starts fresh in this period and keeps its recorded spending. Turning rollover off returns to independent period limits.':
    'Las semanas van de lunes a domingo; los meses y los años siguen el calendario. El traslado empieza en el período actual. Lo que no gastas pasa al siguiente, lo que gastas de más lo reduce y los reembolsos reducen los gastos del período en que se registran. Solo cuentan los movimientos registrados hasta hoy. Cambiar un límite afecta a este período y a los siguientes; los anteriores no cambian. Al ponerlo a cero, este período empieza de nuevo y conserva sus gastos registrados. Sin traslado, cada período vuelve a tener su propio límite.',
  'How budgets work': 'Cómo funcionan los presupuestos',
  'Carry balance forward': 'Trasladar el saldo',
  'Rollover for {category}, {period}': 'Traslado de {category}, {period}',
  'Reset rollover this period': 'Poner el traslado a cero en este período',
  'Rollover will reset when you save. Current-period spending still counts.':
    'El traslado se pondrá a cero al guardar. Los gastos de este período siguen contando.',
  'Rollover since {date}': 'Traslado desde el {date}',
  'Earlier periods are excluded; spending in this period still counts.':
    'Los períodos anteriores no cuentan; los gastos de este período sí.',
  'Spending by category': 'Gastos por categoría',
  'No spending in either period.': 'No hay gastos en ninguno de los dos períodos.',
  'Change between periods': 'Cambio',
  'Negative spending means refunds exceeded purchases.':
    'Un gasto negativo significa que los reembolsos superaron las compras.',
  'Change comparison dates': 'Cambiar fechas de la comparación',
  'From date': 'Fecha de inicio',
  'To date': 'Fecha final',
  Compare: 'Comparar',
  Net: 'Neto',
  'Spending after refunds': 'Gastos después de reembolsos',
  'Income minus spending': 'Ingresos menos gastos',
  'Compare periods': 'Comparar períodos',
  'Back to Insights': 'Volver a Análisis',
  'Comparison dates': 'Fechas de la comparación',
  'Last month': 'El mes pasado',
  Custom: 'Otro',
  'Report details': 'Detalles del informe',
  'Only posted entries through today are included. Transfers and balance corrections are excluded. Negative spending means refunds exceeded purchases. Change is current minus previous.':
    'Solo se incluyen los movimientos registrados hasta hoy. No se cuentan las transferencias ni las correcciones del saldo. Un gasto negativo significa que los reembolsos superaron las compras. El cambio es el período actual menos el anterior.',
  'Current period': 'Período actual',
  'Previous period': 'Período anterior',
  'Could not compare these periods.': 'No se han podido comparar estos períodos.',
  'Show more budgets': 'Mostrar más presupuestos',
  'Touch and hold, then slide to step through the days': 'Mantén pulsado y desliza para recorrer los días',
  'View all': 'Ver todo',
  'Calculating budgets…': 'Calculando presupuestos…',
  'Budget {page} of {count}': 'Presupuesto {page} de {count}',
  'Shows this category’s entries in Wallet': 'Muestra los movimientos de esta categoría en Cartera',
  'Next entry': 'Movimiento siguiente',
  'Previous entry': 'Movimiento anterior',
  'even pace {amount}': 'ritmo constante {amount}',
  'Spending period, {period}': 'Período de los gastos, {period}',
  'All of this month’s spending is in your budgets.': 'Todos los gastos de este mes están en tus presupuestos.',
  'Record an expense to see the breakdown.': 'Registra un gasto para ver el desglose.',
  'Negative amounts mean refunds exceeded spending in that category.':
    'Un importe negativo significa que los reembolsos superaron los gastos de esa categoría.',
  'Spending overview': 'Resumen de gastos',
  'Compare with {month}': 'Comparar con {month}',
  'Spending by month': 'Gastos por mes',
  'Spending by day': 'Gastos por día',
  'Since {month}': 'Desde {month}',
  'Nothing spent yet': 'Aún no hay gastos',
  'Nothing spent in {month} yet': 'Aún no hay gastos en {month}',
  'Nothing spent in {month}': 'No hay gastos en {month}',
  'All in {month} so far': 'Todo en {month} hasta ahora',
  'About {amount} a month since {month}': 'Unos {amount} al mes desde {month}',
  'Same as {month} by this day': 'Igual que en {month} a estas alturas',
  'Same as {month}': 'Igual que en {month}',
  '{amount} less than {month} by this day': '{amount} menos que en {month} a estas alturas',
  '{amount} less than {month}': '{amount} menos que en {month}',
  '{amount} more than {month} by this day': '{amount} más que en {month} a estas alturas',
  '{amount} more than {month}': '{amount} más que en {month}',
  '{date}: {amount}': '{date}: {amount}',
  '{amount} so far': '{amount} hasta ahora',
  '{month} had {amount}': 'En {month}, {amount}',
  'new': 'nuevo',
  same: 'igual',
  '{percent}%': '{percent} %',
  '{date}: even pace {expected}': '{date}: ritmo constante {expected}',
  '{date}: spent {spent}, even pace {expected}': '{date}: gastado {spent}, ritmo constante {expected}',

  // Debts and savings goals
  'Edit debt': 'Editar deuda',
  'Link an existing repayment': 'Enlazar un pago existente',
  'Links the full entry to this debt. Editing that entry updates the repayment.':
    'Enlaza el movimiento entero con esta deuda. Si editas el movimiento, el pago se actualiza.',
  'No eligible repayments. Record a posted entry in Activity with the repayment’s money direction.':
    'No hay pagos que enlazar. Registra en Movimientos un pago en el sentido que corresponda a la deuda.',
  'Archiving keeps the links; it does not settle the debt.': 'Archivar conserva los enlaces; no salda la deuda.',
  'Reopen debt': 'Reabrir deuda',
  'Archive debt': 'Archivar deuda',
  'Original amount: {principal}. Repaid: {repaid}. Still owed: {outstanding}.':
    'Importe original: {principal}. Pagado: {repaid}. Pendiente: {outstanding}.',
  'Opened on {date}': 'Abierta el {date}',
  'Due on {date}': 'Vence el {date}',
  'The initial loan entry was removed or changed. Review or remove its link.':
    'El movimiento del préstamo inicial se eliminó o cambió. Revisa o quita su enlace.',
  'Linked repayments exceed the original amount by {amount}. Review the links or edit the original amount.':
    'Los pagos enlazados superan el importe original en {amount}. Revisa los enlaces o edita el importe original.',
  'Some repayment entries were removed or changed. Unavailable links contribute zero; remove or replace them after reviewing Activity.':
    'Algunos pagos de la deuda se eliminaron o cambiaron. Los enlaces no disponibles cuentan como cero; revisa Movimientos y después quítalos o sustitúyelos.',
  'Create debt': 'Crear deuda',
  'Save debt': 'Guardar deuda',
  'Person or business': 'Persona o empresa',
  'Debt direction': 'Sentido de la deuda',
  'Original amount owed': 'Importe original de la deuda',
  'Debt opening date': 'Fecha de inicio de la deuda',
  'Debt due date': 'Vencimiento de la deuda',
  'Add due date': 'Añadir vencimiento',
  'Remove due date': 'Quitar vencimiento',
  'Debt note': 'Nota de la deuda',
  'Show more debts': 'Mostrar más deudas',
  'Show archived debts': 'Mostrar deudas archivadas',
  'Hide archived debts': 'Ocultar deudas archivadas',
  'Track money owed; record payments in Activity.': 'Sigue el dinero que se debe; registra los pagos en Movimientos.',
  'Previous entries': 'Movimientos anteriores',
  'Next entries': 'Movimientos siguientes',
  'Linked repayments': 'Pagos enlazados',
  'Linked entry is unavailable': 'El movimiento enlazado no está disponible',
  'Remove repayment link': 'Quitar enlace del pago',
  'Show more entries': 'Mostrar más movimientos',
  'Money lent or borrowed (optional)': 'Dinero prestado o recibido en préstamo (opcional)',
  'The original loan is not a repayment.': 'El préstamo original no es un pago de la deuda.',
  'Unlink the initial loan entry': 'Quitar enlace con el préstamo inicial',
  'Review linked entries': 'Revisar movimientos enlazados',
  Repaid: 'Pagado',
  'Allocation amount in {currency}': 'Cantidad que apartar en {currency}',
  'Allocate existing funds': 'Apartar dinero disponible',
  'Release allocated funds': 'Liberar dinero apartado',
  'Undo latest allocation change': 'Deshacer el último cambio',
  'Reopen savings goal': 'Reabrir objetivo de ahorro',
  'Edit savings goal': 'Editar objetivo de ahorro',
  'Archive and release allocation': 'Archivar y liberar lo apartado',
  'Archiving releases this goal’s allocation and keeps its history. It does not spend or move money.':
    'Archivar libera lo apartado para este objetivo y conserva su historial. No gasta ni mueve dinero.',
  'Allocation history': 'Historial de lo apartado',
  'Create savings goal': 'Crear objetivo de ahorro',
  'Save savings goal': 'Guardar objetivo de ahorro',
  'Goal name': 'Nombre del objetivo',
  'Goal target in {currency}': 'Meta del objetivo en {currency}',
  'Show more goals': 'Mostrar más objetivos',
  'Show archived goals': 'Mostrar objetivos archivados',
  'Hide archived goals': 'Ocultar objetivos archivados',
  'Create a goal, then allocate part of your recorded balance.':
    'Crea un objetivo y aparta una parte de tu saldo registrado.',
  'Unallocated balance: {amount}': 'Saldo sin apartar: {amount}',
  'Allocated money stays in your wallet.': 'El dinero apartado sigue en tu cartera.',
  'How goals work': 'Cómo funcionan los objetivos',
  'For example, allocating {amount} to a holiday goal reserves that amount in your plan. Releasing it makes it available for other goals; neither action moves money.':
    'Por ejemplo, apartar {amount} para unas vacaciones reserva esa cantidad en tu plan. Al liberarla queda disponible para otros objetivos; ninguna de las dos acciones mueve dinero.',
  'Goal allocations exceed the current recorded balance by {amount}. Release allocations or record funds that actually arrived.':
    'Lo apartado supera el saldo registrado en {amount}. Libera una parte o registra el dinero que de verdad ha llegado.',
  'Goal reached': 'Objetivo alcanzado',
  '{allocated} of {target}': '{allocated} de {target}',

  // What repeats
  'Calculation details': 'Detalles del cálculo',
  'Uses each expense’s next scheduled price. Daily bills use 365 payments per year, weekly bills 52, and fortnightly bills 26. Custom intervals divide the corresponding average; monthly and yearly bills use calendar periods. This is an average, not this month’s bill total.':
    'Usa el próximo precio previsto de cada gasto. Los gastos diarios cuentan 365 pagos al año, los semanales 52 y los quincenales 26. Los intervalos personalizados dividen la media correspondiente; los mensuales y anuales siguen el calendario. Es una media, no el total de las facturas de este mes.',
  'Average monthly cost': 'Coste medio mensual',
  'per month': 'al mes',
  'Active schedules: {count}': 'Calendarios en curso: {count}',
  'Next due: {date}': 'Próximo pago: {date}',
  'Reminder settings': 'Ajustes de recordatorios',
  'Some deadlines have reached or passed their reminder time. Review your schedules now.':
    'Algunos vencimientos han llegado a la hora de su recordatorio o la han pasado. Revisa ahora tus calendarios de pagos.',
  'More dates are waiting. Open Quonda after earlier reminders to schedule the next dates.':
    'Hay más fechas en espera. Abre Quonda después de los primeros recordatorios para programar las siguientes.',
  'Retry reminders': 'Reintentar recordatorios',
  'Updating reminders…': 'Actualizando recordatorios…',
  'This device only. Private reminders cover trial and cancellation dates in all wallets. Service names and amounts stay hidden.':
    'Solo en este dispositivo. Los recordatorios privados cubren las fechas de prueba y de cancelación de todas las carteras. Los nombres de los servicios y los importes quedan ocultos.',
  'Reminders are scheduled at {time} the day before. No later alert is added if that time has passed. Open Quonda regularly to refresh dates. Check provider cutoffs and cancel services separately.':
    'Los recordatorios se programan a las {time} del día anterior. Si esa hora ya ha pasado, no se añade otro aviso. Abre Quonda con regularidad para actualizar las fechas. Comprueba los plazos de los proveedores y cancela los servicios por separado.',
  'Subscription deadline reminders': 'Recordatorios de vencimientos de suscripciones',
  'Remind me the day before at {time}': 'Recordármelo el día anterior a las {time}',
  'This browser cannot deliver reminders.': 'Este navegador no puede mostrar recordatorios.',
  'Reminder details': 'Detalles de los recordatorios',
  'Test reminder': 'Probar recordatorio',
  'Scheduling test…': 'Programando la prueba…',
  'Test scheduled. Keep Quonda open for five seconds, then tap the notification to review deadlines.':
    'Prueba programada. Mantén Quonda abierta cinco segundos y toca la notificación para revisar los vencimientos.',
  'Could not schedule the test. Check notification permission and try again.':
    'No se ha podido programar la prueba. Comprueba el permiso de notificaciones e inténtalo de nuevo.',
  'Review subscription deadlines': 'Revisar vencimientos de suscripciones',
  'Dismiss deadline review': 'Cerrar la revisión de vencimientos',
  'Choose a wallet to review its trial and cancellation dates.':
    'Elige una cartera para revisar sus fechas de prueba y de cancelación.',
  'No saved trial or cancellation dates remain.': 'No quedan fechas de prueba ni de cancelación guardadas.',
  'Review deadlines in {wallet}': 'Revisar vencimientos en {wallet}',
  'Opening wallet…': 'Abriendo cartera…',
  'Could not open this wallet. Tap it to retry.': 'No se ha podido abrir esta cartera. Tócala para reintentar.',
  'Asks you to confirm': 'Te pide confirmación',
  'Auto-logs on due date': 'Registra en la fecha de pago',
  'Change logging mode. Currently: {mode}': 'Cambiar el modo de registro. Ahora: {mode}',
  'Repeating transactions': 'Transacciones periódicas',
  'Save changes': 'Guardar cambios',
  'Add repeating transaction': 'Añadir transacción periódica',
  'No repeating transactions': 'No hay transacciones periódicas',
  'Add a bill or income and turn on “Make this repeat”.':
    'Añade una factura o un ingreso y activa «Repetir esta transacción».',
  'Load more entries': 'Cargar más movimientos',
  'Close repeating transactions': 'Cerrar transacciones periódicas',
  'Edit schedule': 'Editar calendario de pagos',
  Remove: 'Quitar',
  'Pause {name}': 'Pausar {name}',
  'Resume {name}': 'Reanudar {name}',
  'Last charge date': 'Fecha del último cargo',
  'Add last charge date': 'Añadir fecha del último cargo',
  'Remove last charge date': 'Quitar fecha del último cargo',
  'Add trial end': 'Añadir fin de la prueba',
  'Remove trial end': 'Quitar fin de la prueba',
  'Add cancellation deadline': 'Añadir fecha límite para cancelar',
  'Remove cancellation deadline': 'Quitar fecha límite para cancelar',
  'Ending a schedule stops new entries. Cancel the service with its provider separately.':
    'Al terminar un calendario de pagos dejan de crearse movimientos. Cancela el servicio por separado con su proveedor.',
  'Applies from the selected date. Existing entries keep their amounts.':
    'Se aplica desde la fecha elegida. Los movimientos existentes conservan sus importes.',
  'The saved conversion rate to {currency} stays unchanged.': 'El tipo de conversión guardado a {currency} no cambia.',
  'Recurring amount ({currency})': 'Importe periódico ({currency})',
  'Amount for {name} in {currency}': 'Importe de {name} en {currency}',
  'Price starts on': 'El precio empieza el',
  'Remove scheduled price change': 'Quitar cambio de precio previsto',
  'Show more price changes': 'Mostrar más cambios de precio',
  'Remove this scheduled price change?': '¿Quitar este cambio de precio previsto?',
  'Remove this repeating schedule?': '¿Quitar este calendario de pagos?',
  'This removal has no Undo.': 'Esta eliminación no se puede deshacer.',
  'Keep it': 'Conservarlo',
  'Remove price change': 'Quitar cambio de precio',
  'Remove schedule': 'Quitar calendario de pagos',
  'Removing…': 'Quitando…',
  'The price change starting {date} will be removed. The preceding scheduled price will apply until the next price change. Existing entries stay unchanged.':
    'Se quitará el cambio de precio del {date}. El precio previsto anterior se aplicará hasta el próximo cambio. Los movimientos existentes no cambian.',
  'Quonda will stop generating new entries for this schedule. Existing recorded and pending entries stay in Activity. This does not cancel the service with its provider.':
    'Quonda dejará de crear movimientos para este calendario de pagos. Los movimientos registrados y pendientes siguen en Movimientos. Esto no cancela el servicio con su proveedor.',
  'Ended {date}': 'Terminó el {date}',
  'Next {date}': 'Próximo: {date}',
  'Paused. Missed dates will be skipped when resumed.': 'En pausa. Las fechas perdidas se saltarán al reanudar.',
  'Missed dates will be skipped when resumed.': 'Las fechas perdidas se saltarán al reanudar.',
  'Entries in another currency wait for you to confirm them, unless you add them with a saved exchange rate.':
    'Los movimientos en otra moneda esperan tu confirmación, salvo que los añadas con un tipo de cambio guardado.',
  'Trial ends {date}': 'La prueba termina el {date}',
  'Cancel with provider by {date}': 'Cancelar con el proveedor antes del {date}',
  'Deadline passed': 'Plazo vencido',
  'Last charge on or before {date}': 'Último cargo el {date} o antes',

  // The settings
  'Language and formatting': 'Idioma y formatos',
  'Appearance & language': 'Apariencia e idioma',
  Appearance: 'Apariencia',
  System: 'Sistema',
  Light: 'Claro',
  Dark: 'Oscuro',
  Wallets: 'Carteras',
  'Rename wallet': 'Cambiar nombre de la cartera',
  'Fixed after setup': 'Fija después de la configuración',
  'Manage categories': 'Gestionar categorías',
  'Saved exchange rates': 'Tipos de cambio guardados',
  'Share this wallet': 'Compartir esta cartera',
  'Active wallet': 'Cartera activa',
  'Create wallet': 'Crear cartera',
  'Delete this wallet': 'Eliminar esta cartera',
  'Review rates': 'Revisar tipos',
  'Time to review your saved exchange rates.': 'Es hora de revisar tus tipos de cambio guardados.',
  'Changes since backup': 'Cambios desde la copia de seguridad',
  'Cloud sync paused': 'Sincronización en pausa',
  Planning: 'Planificación',
  'For this wallet': 'Para esta cartera',
  'Needs attention': 'Necesita atención',
  'Backup and security': 'Copia de seguridad y protección',
  Preferences: 'Preferencias',
  'Lock now': 'Bloquear ahora',
  'Data deletion': 'Eliminación de datos',
  '{count} limits': { one: '{count} límite', other: '{count} límites' },
  'Backup & restore': 'Copia de seguridad y restauración',
  'Saving backup…': 'Guardando copia de seguridad…',
  Security: 'Seguridad',
  'Privacy & help': 'Privacidad y ayuda',
  'What leaves this device?': '¿Qué sale de este dispositivo?',
  'Delete all wallets on this device': 'Eliminar todas las carteras de este dispositivo',
  'Auto-lock: {time}': 'Bloqueo automático: {time}',
  '{name} enabled': '{name}: activado',
  'Every 25 entries': 'Cada 25 movimientos',
  'Could not save the reminder choice. Try again.':
    'No se ha podido guardar el recordatorio elegido. Inténtalo de nuevo.',
  Reminders: 'Recordatorios',
  'All wallets on this device': 'Todas las carteras de este dispositivo',
  'Remind me to back up changes': 'Recordarme guardar una copia de los cambios',
  'Reminds you when saved information changes. Nothing is uploaded.':
    'Te avisa cuando cambia información guardada. No se sube nada.',
  'Includes edits, deletions, budgets, settings, credentials and changes in any wallet. Dismissing acknowledges only the current content; it does not confirm a backup or enable uploads.':
    'Incluye ediciones, eliminaciones, presupuestos, ajustes, accesos y cambios en cualquier cartera. Al cerrar el aviso solo reconoces el contenido actual; no confirma una copia de seguridad ni activa subidas.',
  'Updating reminder…': 'Actualizando recordatorio…',
  'Your encrypted backup reminder is due.': 'Toca hacer tu copia de seguridad cifrada.',
  'Open device notification settings': 'Abrir ajustes de notificaciones del dispositivo',
  'Notification status unavailable': 'Estado de las notificaciones no disponible',
  'Notifications allowed': 'Notificaciones permitidas',
  'Notifications blocked in device Settings': 'Notificaciones bloqueadas en los ajustes del dispositivo',
  'Next reminder: after 25 new entries across all wallets':
    'Próximo recordatorio: después de 25 movimientos nuevos en todas las carteras',
  'Next scheduled reminder: {date}': 'Próximo recordatorio programado: {date}',
  'Reminder scheduled; next time unavailable': 'Recordatorio programado; próxima hora no disponible',
  'No reminder is scheduled': 'No hay ningún recordatorio programado',
  'Changes since your last confirmed backup. Save a fresh copy of all wallets.':
    'Hay cambios desde tu última copia de seguridad confirmada. Guarda una copia nueva de todas las carteras.',
  'An earlier backup was recorded, but its contents were not tracked. Save a fresh copy.':
    'Consta una copia de seguridad anterior, pero no se siguió su contenido. Guarda una copia nueva.',
  'No backup save has been confirmed yet.': 'Aún no se ha confirmado ninguna copia de seguridad.',
  'Optional cloud backup and sync': 'Copia de seguridad y sincronización opcionales en la nube',
  'Encrypted backup': 'Copia de seguridad cifrada',
  'Backup details': 'Detalles de la copia de seguridad',
  'Backups stay encrypted. They are saved copies, not live sync; without cloud sync, later changes reach another device only when you import a newer copy.':
    'Las copias de seguridad siguen cifradas. Son copias guardadas, no una sincronización; sin sincronización en la nube, los cambios posteriores llegan a otro dispositivo solo cuando importas una copia más reciente.',
  Import: 'Importar',
  'Last confirmed file backup: none': 'Última copia de seguridad confirmada en archivo: ninguna',
  '{count} days ago': { one: 'hace {count} día', other: 'hace {count} días' },
  'Last confirmed file backup: {date}': 'Última copia de seguridad confirmada en archivo: {date}',
  'Could not delete the wallet. Try again.': 'No se ha podido eliminar la cartera. Inténtalo de nuevo.',
  'This permanently removes all wallets from this device. Export a backup first if you may need the data again. Copies you saved elsewhere are not deleted.':
    'Esto elimina para siempre todas las carteras de este dispositivo. Exporta antes una copia de seguridad si puedes necesitar los datos. Las copias que guardaste en otro sitio no se eliminan.',
  'Current passphrase': 'Frase de contraseña actual',
  'Type {word} to confirm': 'Escribe {word} para confirmar',
  'Permanently delete all local wallets': 'Eliminar para siempre todas las carteras locales',
  'Deleting local wallets…': 'Eliminando carteras locales…',
  DELETE: 'ELIMINAR',
  'Changing app language also updates scheduled reminders and restarts their interval.':
    'Cambiar el idioma de la app también actualiza los recordatorios programados y reinicia su intervalo.',
  'This wallet has its own language choice. You can change it in Customize formats.':
    'Esta cartera tiene su propio idioma. Puedes cambiarlo en «Personalizar formatos».',
  Preview: 'Vista previa',
  'App language': 'Idioma de la app',
  'Customize formats': 'Personalizar formatos',
  'Device formatting defaults': 'Formatos predeterminados del dispositivo',
  'Used by new wallets and wallets that follow device defaults':
    'Los usan las carteras nuevas y las que siguen al dispositivo',
  'This device': 'Este dispositivo',
  'These choices apply to this wallet. App language applies to this device.':
    'Estas opciones se aplican a esta cartera. El idioma de la app se aplica a este dispositivo.',
  'This wallet': 'Esta cartera',
  'Follow device region: {region}': 'Seguir la región del dispositivo: {region}',
  'Encrypted and local by default': 'Cifrado y local de serie',
  'Your wallets stay encrypted on this device. Cloud backup, sync and online rate lookup are optional.':
    'Tus carteras siguen cifradas en este dispositivo. La copia en la nube, la sincronización y la búsqueda de tipos en línea son opcionales.',
  'Quonda cannot reset your passphrase. Keep your recovery phrase and an independent backup safe.':
    'Quonda no puede restablecer tu frase de contraseña. Guarda bien tu frase de recuperación y una copia de seguridad independiente.',
  'Backup formats supported: {count}. If a file needs an update, Quonda explains this when you choose it. App version alone does not identify backup compatibility.':
    'Formatos de copia de seguridad admitidos: {count}. Si un archivo necesita una actualización, Quonda lo explica cuando lo eliges. La versión de la app no basta para saber si una copia es compatible.',
  'App version: {version}': 'Versión de la app: {version}',
  'Could not open this page. Check your connection and try again.':
    'No se ha podido abrir esta página. Comprueba tu conexión e inténtalo de nuevo.',
  'Quonda keeps your wallet encrypted on your device. It has no bank connection, advertising SDK or wallet analytics. Wallet content, passphrases and recovery phrases are not sent to Mervex’s Google authorization service.':
    'Quonda mantiene tu cartera cifrada en tu dispositivo. No tiene conexión bancaria, SDK de publicidad ni análisis de la cartera. El contenido de la cartera y las frases de contraseña y de recuperación no se envían al servicio de autorización de Google de Mervex.',
  'Manual and frozen rates work offline. Downloads never replace your saved choices. Review reminders do not contact rate providers.':
    'Los tipos manuales y fijos funcionan sin conexión. Las descargas nunca sustituyen lo que has guardado. Los recordatorios de revisión no contactan con proveedores de tipos.',
  'Name suggestions work offline. They do not read your accounts or detect your subscriptions.':
    'Las sugerencias de nombres funcionan sin conexión. No leen tus cuentas ni detectan tus suscripciones.',
  'Cloud backup and sharing': 'Copia en la nube y uso compartido',
  'Optional Google Drive backup and synchronization use encrypted files in Quonda’s hidden app-data folder; Quonda does not ask Google for your name or email address. Native apps keep authorization in the encrypted vault. On the web, Mervex’s service keeps an encrypted Google grant and Drive’s account identifier to renew access; it never receives your wallet decryption key.':
    'La copia de seguridad y la sincronización opcionales con Google Drive usan archivos cifrados en la carpeta oculta de datos de Quonda; Quonda no pide a Google tu nombre ni tu correo electrónico. Las apps nativas guardan la autorización en la bóveda cifrada. En la web, el servicio de Mervex guarda una autorización cifrada de Google y el identificador de cuenta de Drive para renovar el acceso; nunca recibe la clave que descifra tu cartera.',
  'Direct iCloud uses your Apple device’s iCloud account. File exports go to the destination you choose. Providers may see file sizes and modification times. Disconnecting does not erase copies already saved elsewhere.':
    'iCloud directo usa la cuenta de iCloud de tu dispositivo Apple. Los archivos exportados van al destino que eliges. Los proveedores pueden ver el tamaño y la hora de modificación de los archivos. Al desconectar no se borran las copias ya guardadas en otro sitio.',
  'Sharing one wallet creates a separate encrypted copy with a passphrase you choose. Your other wallets and current credentials are not included. Copies already shared cannot be recalled.':
    'Compartir una cartera crea una copia cifrada aparte con una frase de contraseña que eliges. Tus otras carteras y tus accesos actuales no se incluyen. Las copias ya compartidas no se pueden retirar.',
  'Online rates': 'Tipos en línea',
  'Online rate lookup runs only when you ask. Frankfurter receives currencies and a date to provide ECB reference rates or European Commission InforEuro monthly accounting rates. The service and its network providers can see connection details such as your IP address. Your amounts, entries and wallet names are not sent.':
    'La búsqueda de tipos en línea solo se hace cuando la pides. Frankfurter recibe las monedas y una fecha para dar tipos de referencia del BCE o tipos contables mensuales InforEuro de la Comisión Europea. El servicio y sus proveedores de red pueden ver detalles de conexión como tu dirección IP. Tus importes, movimientos y nombres de cartera no se envían.',
  'Protecting access': 'Proteger el acceso',
  'Encryption cannot protect an unlocked compromised device, screenshots, shoulder surfing, a weak passphrase or a malicious app update. Keep independent backups and your recovery information safe.':
    'El cifrado no protege de un dispositivo comprometido y desbloqueado, de capturas de pantalla, de miradas ajenas, de una frase de contraseña débil o de una actualización maliciosa. Guarda copias de seguridad independientes y protege tu información de recuperación.',
  'Downloaded estimates': 'Estimaciones descargadas',
  'Stored reference estimates': 'Estimaciones de referencia guardadas',
  'Downloaded public estimates are cached separately for up to a year, with a 256-item limit. Recent dates are checked daily when you request them. No background download is promised. Saved entries keep their own rate and source details; new rates never rewrite them.':
    'Las estimaciones públicas descargadas se guardan aparte hasta un año, con un máximo de 256. Las fechas recientes se comprueban a diario cuando las pides. No se promete ninguna descarga en segundo plano. Los movimientos guardados conservan su tipo y su fuente; los tipos nuevos nunca los reescriben.',
  'Clear downloaded estimates': 'Borrar estimaciones descargadas',
  'Saved reference estimates cleared. Your entries have not changed.':
    'Estimaciones de referencia borradas. Tus movimientos no han cambiado.',
  'The reference cache could not be cleared. Your entries have not changed.':
    'No se han podido borrar las estimaciones de referencia. Tus movimientos no han cambiado.',
  'Save this rate choice': 'Guardar este tipo',
  'Starts on': 'Empieza el',
  'Checked, keep this rate': 'Comprobado, mantener este tipo',
  'Stops reuse for new entries. Recorded entries keep their rates.':
    'Deja de reutilizarse en movimientos nuevos. Los registrados conservan sus tipos.',
  'Confirm removal': 'Confirmar eliminación',
  'Stop using this saved rate': 'Dejar de usar este tipo guardado',
  'Rate review notifications': 'Notificaciones de revisión de tipos',
  'This device only. Reminders contain no currencies, amounts or wallet names. They never download or change rates.':
    'Solo en este dispositivo. Los recordatorios no contienen monedas, importes ni nombres de cartera. Nunca descargan ni cambian tipos.',
  'More dates are waiting. Open Quonda regularly to refresh reminders.':
    'Hay más fechas en espera. Abre Quonda con regularidad para actualizar los recordatorios.',
  'Add an exchange rate': 'Añadir un tipo de cambio',
  'Save a rate to reuse it for entries in another currency.':
    'Guarda un tipo para reutilizarlo en movimientos en otra moneda.',
  Expired: 'Caducado',
  'Review due': 'Por revisar',
  'Choose immediate locking when you leave Quonda, or a period of inactivity. Restarting the app always locks it.':
    'Elige el bloqueo inmediato al salir de Quonda o un tiempo de inactividad. Al reiniciar la app siempre se bloquea.',
  'Open Settings': 'Abrir Ajustes',
  'Passphrase changed. Your recovery phrase still works.':
    'Frase de contraseña cambiada. Tu frase de recuperación sigue funcionando.',
  'Change passphrase': 'Cambiar frase de contraseña',
  'Changing the passphrase keeps your recovery phrase and encryption key. Older backups keep their original credentials.':
    'Al cambiar la frase de contraseña se conservan tu frase de recuperación y la clave de cifrado. Las copias de seguridad antiguas conservan sus accesos originales.',
  'Your current recovery phrase keeps working until you confirm this replacement. Save these {count} words offline in order.':
    'Tu frase de recuperación actual sigue funcionando hasta que confirmes la nueva. Guarda estas {count} palabras sin conexión y en orden.',
  'Activate saved phrase': 'Activar la frase guardada',
  'Keep current phrase': 'Mantener la frase actual',
  'Save these {count} words offline in order. Confirming will re-encrypt every local wallet and lock Quonda. Your new passphrase and this phrase will then unlock it.':
    'Guarda estas {count} palabras sin conexión y en orden. Al confirmar se volverán a cifrar todas las carteras locales y se bloqueará Quonda. Después la desbloquearán tu nueva frase de contraseña y esta frase.',
  'Re-encrypt all wallets and lock': 'Volver a cifrar todas las carteras y bloquear',
  'Keep current encryption': 'Mantener el cifrado actual',
  'New recovery phrase': 'Nueva frase de recuperación',
  'Quonda cannot restore this phrase. Write it down offline in order. Losing it and your passphrase permanently loses access.':
    'Quonda no puede restaurar esta frase. Escríbela en papel y en orden. Si la pierdes junto con tu frase de contraseña, pierdes el acceso para siempre.',
  'Recovery word {position}': 'Palabra de recuperación {position}',
  'Saving replacement…': 'Guardando la nueva frase…',
  'Recovery phrase replaced. Export a new encrypted backup. Older backups still use their original credentials.':
    'Frase de recuperación sustituida. Exporta una nueva copia de seguridad cifrada. Las copias antiguas siguen usando sus accesos originales.',
  'New passphrase': 'Nueva frase de contraseña',
  'Confirm new passphrase': 'Confirmar nueva frase de contraseña',
  'Old backups still use their old credentials. Copies held elsewhere cannot be revoked.':
    'Las copias de seguridad antiguas siguen usando sus accesos anteriores. Las copias guardadas en otro sitio no se pueden revocar.',
  'Biometric unlock and cloud connections are cleared. Backup history and cleanup choices are kept.':
    'Se borran el desbloqueo biométrico y las conexiones con la nube. Se conservan el historial de copias de seguridad y las opciones de limpieza.',
  'This device starts a new sync history, which your other devices do not join by themselves.':
    'Este dispositivo empieza un historial de sincronización nuevo, al que tus otros dispositivos no se unen por sí solos.',
  'Save and check a new backup after unlocking.':
    'Guarda y comprueba una nueva copia de seguridad después de desbloquear.',
  'Use a trusted device. Replacing credentials cannot protect a compromised device.':
    'Usa un dispositivo de confianza. Cambiar los accesos no protege un dispositivo comprometido.',
  'Replace encryption key': 'Sustituir clave de cifrado',
  'Use this if a passphrase, recovery phrase or older backup may have been exposed. Quonda will encrypt every local wallet with a fresh key and new credentials. Your records stay intact.':
    'Úsalo si alguien ha podido ver una frase de contraseña, una frase de recuperación o una copia de seguridad antigua. Quonda cifrará todas las carteras locales con una clave y unos accesos nuevos. Tus datos siguen intactos.',
  'Generate new key and recovery phrase': 'Generar clave y frase de recuperación nuevas',
  'After this change': 'Después de este cambio',
  'Replace recovery phrase': 'Sustituir frase de recuperación',
  'Save and confirm a replacement before it becomes active. Older backups keep their original credentials. Replacing this phrase does not revoke access through an exposed older backup.':
    'Guarda y confirma la nueva frase antes de que se active. Las copias de seguridad antiguas conservan sus accesos originales. Sustituir esta frase no revoca el acceso a través de una copia antigua que otros hayan visto.',
  'Generate replacement recovery phrase': 'Generar nueva frase de recuperación',
  Credentials: 'Accesos',
  'When leaving the app': 'Al salir de la app',
  '1 minute': '1 minuto',
  '5 minutes': '5 minutos',
  '15 minutes': '15 minutos',
  'This action did not finish. Try again.': 'Esta acción no ha terminado. Inténtalo de nuevo.',
  'Save category': 'Guardar categoría',
  '{count} repeating transactions': { one: '{count} transacción periódica', other: '{count} transacciones periódicas' },
  'Category name': 'Nombre de la categoría',
  'Merge into another category': 'Combinar con otra categoría',
  'Remove unused category': 'Quitar categoría sin usar',
  'Category type': 'Tipo de categoría',
  Expenses: 'Gastos',
  'Choose the destination category. Entries and schedules keep their amounts. Budget limits for the same period are added together.':
    'Elige la categoría de destino. Los movimientos y los calendarios de pagos conservan sus importes. Los límites de presupuesto del mismo período se suman.',
  'Confirm category merge': 'Confirmar combinación de categorías',
  'Remove this unused category? No financial records will be deleted.':
    '¿Quitar esta categoría sin usar? No se eliminará ningún dato financiero.',
  'Confirm category removal': 'Confirmar eliminación de la categoría',
  'This permanently deletes this wallet from this device. Other wallets and copies saved elsewhere stay. There is no Undo.':
    'Esto elimina para siempre esta cartera de este dispositivo. Las demás carteras y las copias guardadas en otro sitio se quedan. No se puede deshacer.',
  'Transfers in other wallets keep their recorded amounts, but their link to this wallet is removed. They will no longer edit together.':
    'Las transferencias de otras carteras conservan sus importes, pero se quita su enlace con esta cartera. Ya no se editarán juntas.',
  'Save a backup first': 'Guardar antes una copia de seguridad',
  'I understand this wallet will be permanently deleted from this device.':
    'Entiendo que esta cartera se eliminará para siempre de este dispositivo.',
  'Permanently delete this wallet': 'Eliminar para siempre esta cartera',
  'This wallet’s currency is fixed because it has financial history.':
    'La moneda de esta cartera es fija porque tiene historial financiero.',
  'Why is the currency fixed?': '¿Por qué la moneda es fija?',
  'A zero balance does not erase financial history. Create a separate wallet to use another currency.':
    'Un saldo de cero no borra el historial financiero. Crea una cartera separada para usar otra moneda.',
  'Create a wallet in another currency': 'Crear una cartera en otra moneda',
  'New wallet name': 'Nombre de la cartera nueva',
  'Reuse category names and colors': 'Reutilizar nombres y colores de categorías',
  'Only category names, colors and display preferences are reused.':
    'Solo se reutilizan los nombres y colores de las categorías y las preferencias de presentación.',
  'A clean wallet with default categories will be created.':
    'Se creará una cartera vacía con las categorías predeterminadas.',
  'Your existing wallet and history will stay unchanged.': 'Tu cartera actual y su historial no cambiarán.',
  'This creates an encrypted, independent copy of this wallet. The recipient can keep it. You cannot revoke it after sharing.':
    'Esto crea una copia cifrada e independiente de esta cartera. Quien la reciba puede conservarla. No puedes revocarla después de compartirla.',
  'Only this wallet is included. Transfers keep their recorded amounts but are no longer linked to your other wallets.':
    'Solo se incluye esta cartera. Las transferencias conservan sus importes, pero dejan de estar enlazadas con tus otras carteras.',
  'Choose a separate passphrase for this copy. Your current passphrase and recovery phrase are not shared.':
    'Elige una frase de contraseña distinta para esta copia. Tus frases actuales de contraseña y de recuperación no se comparten.',
  'Passphrase for this copy': 'Frase de contraseña de esta copia',
  'Repeat the passphrase': 'Repite la frase de contraseña',
  'Send this passphrase separately. Without it, the recipient cannot open this copy.':
    'Envía esta frase de contraseña por separado. Sin ella, quien reciba la copia no puede abrirla.',
  'Share encrypted copy': 'Compartir copia cifrada',
  'Change currency': 'Cambiar moneda',
  'This wallet has no financial history. You can choose its currency.':
    'Esta cartera no tiene historial financiero. Puedes elegir su moneda.',
  'Share a wallet copy': 'Compartir una copia de la cartera',
  'This is your last wallet. Deleting it removes all wallets from this device.':
    'Esta es tu última cartera. Al eliminarla se quitan todas las carteras de este dispositivo.',
  'Save wallet name': 'Guardar nombre de la cartera',
  'Switch wallet': 'Cambiar de cartera',
  'Choose a wallet, then confirm the switch. Your records stay in their own wallets.':
    'Elige una cartera y confirma el cambio. Tus datos siguen en sus propias carteras.',
  'Switch to {wallet}': 'Cambiar a {wallet}',
  'Category names could not be reused safely. Create a clean wallet instead.':
    'No se han podido reutilizar los nombres de las categorías de forma segura. Crea una cartera vacía.',

  // Backups and their restore
  'Import encrypted backup': 'Importar una copia de seguridad cifrada',
  'Encrypted backup saved.': 'Copia de seguridad cifrada guardada.',
  'Download started. Find the encrypted backup in your browser’s downloads.':
    'La descarga ha empezado. Encontrarás la copia de seguridad cifrada en las descargas de tu navegador.',
  'Could not save the backup. Try again.': 'No se ha podido guardar la copia de seguridad. Inténtalo de nuevo.',
  'This backup needs a newer version of Quonda. Update the app and choose the file again.':
    'Esta copia de seguridad necesita una versión más reciente de Quonda. Actualiza la app y elige el archivo de nuevo.',
  'The selected file exceeds the supported import size.': 'El archivo elegido supera el tamaño que se puede importar.',
  'This backup exceeds the supported file size. Choose a smaller backup.':
    'Esta copia de seguridad supera el tamaño admitido. Elige una más pequeña.',
  'Could not unlock this backup. Check its original passphrase or recovery phrase. If those are correct, the file may be damaged. Try again or choose another file.':
    'No se ha podido desbloquear esta copia de seguridad. Comprueba su frase de contraseña o de recuperación original. Si es correcta, el archivo puede estar dañado. Inténtalo de nuevo o elige otro archivo.',
  'This file could not be read. Check that it is still there and fully downloaded, then try again.':
    'No se ha podido leer este archivo. Comprueba que sigue ahí y que se ha descargado por completo, e inténtalo de nuevo.',
  'This backup is incomplete or damaged.': 'Esta copia de seguridad está incompleta o dañada.',
  'This is not a supported Quonda backup.': 'Este archivo no es una copia de seguridad de Quonda compatible.',
  iCloud: 'iCloud',
  'Google Drive': 'Google Drive',
  File: 'Archivo',
  'No backup yet': 'Aún no hay copia de seguridad',
  '{place}: last backup today': '{place}: última copia de seguridad hoy',
  '{place}: last backup yesterday': '{place}: última copia de seguridad ayer',
  '{place}: last backup {count} days ago': {
    one: '{place}: última copia de seguridad hace {count} día',
    other: '{place}: última copia de seguridad hace {count} días',
  },
  'The encrypted file was saved, but Quonda could not update its backup status.':
    'El archivo cifrado se ha guardado, pero Quonda no ha podido actualizar el estado de la copia de seguridad.',
  'Quonda backup': 'Copia de seguridad de Quonda',
  'Could not remove the temporary import copy. Restart Quonda and try again. Your original file is unchanged.':
    'No se ha podido eliminar la copia temporal de la importación. Reinicia Quonda e inténtalo de nuevo. Tu archivo original no ha cambiado.',
  'A receipt is missing from the cloud. Sync the device that added it, or restore another backup version.':
    'Falta un recibo en la nube. Sincroniza el dispositivo que lo añadió o restaura otra versión de la copia de seguridad.',
  'Encrypted Quonda backup': 'Copia de seguridad cifrada de Quonda',
  'Share encrypted wallet copy': 'Compartir una copia cifrada de la cartera',
  'Import backup': 'Importar copia de seguridad',
  'Changes since then are not backed up.': 'Los cambios posteriores no están en la copia.',
  'Review backup': 'Revisar copia de seguridad',
  'Preview before restoring. Your wallets stay unchanged.':
    'Mira la vista previa antes de restaurar. Tus carteras no cambian.',
  'Selected file: {name}': 'Archivo elegido: {name}',
  'Backup saved: {date}': 'Copia de seguridad guardada: {date}',
  'Use the passphrase or recovery phrase from when this backup was saved.':
    'Usa la frase de contraseña o de recuperación de cuando se guardó esta copia de seguridad.',
  'Unlock this backup': 'Desbloquear esta copia de seguridad',
  Passphrase: 'Frase de contraseña',
  'Recovery phrase': 'Frase de recuperación',
  'Backup recovery phrase': 'Frase de recuperación de la copia de seguridad',
  'Backup passphrase': 'Frase de contraseña de la copia de seguridad',
  'Opening backup…': 'Abriendo copia de seguridad…',
  'Choose backup file': 'Elegir archivo de copia de seguridad',
  'Choose another file': 'Elegir otro archivo',
  'Saved {date}': 'Guardada el {date}',
  'Backup authenticated': 'Copia de seguridad autenticada',
  'Wallets included': 'Carteras incluidas',
  Transactions: 'Transacciones',
  Budgets: 'Presupuestos',
  'Savings goals': 'Objetivos de ahorro',
  'Recurring schedules': 'Calendarios de pagos',
  'Recorded balance': 'Saldo registrado',
  'Main currency': 'Moneda principal',
  'Hide wallet details': 'Ocultar detalles de la cartera',
  'Show wallet details': 'Mostrar detalles de la cartera',
  'Choose what to do': 'Elige qué hacer',
  'Retry this action or cancel to close the preview.': 'Reintenta esta acción o cancela para cerrar la vista previa.',
  'Add separate wallets': 'Añadir carteras separadas',
  'Your current wallets stay as they are.': 'Tus carteras actuales se quedan como están.',
  'Merge with {wallet}': 'Combinar con {wallet}',
  'Merge with this wallet': 'Combinar con esta cartera',
  'Adds its entries and keeps this wallet’s settings. You choose when entries differ.':
    'Añade sus movimientos y conserva los ajustes de esta cartera. Tú eliges cuando hay diferencias.',
  'Replaces “{current}” with “{imported}”. Your passphrase stays the same.':
    'Sustituye «{current}» por «{imported}». Tu frase de contraseña sigue igual.',
  'Replace {wallet}': 'Sustituir {wallet}',
  'Replace current wallet': 'Sustituir la cartera actual',
  'Replace all local wallets': 'Sustituir todas las carteras locales',
  'Restore backup': 'Restaurar copia de seguridad',
  'Removes every wallet on this device. Afterwards, use this backup’s passphrase.':
    'Elimina todas las carteras de este dispositivo. Después, usa la frase de contraseña de esta copia de seguridad.',
  'To keep existing wallets, cancel and unlock first. Then import this backup as separate wallets.':
    'Para conservar las carteras existentes, cancela y desbloquea primero. Después importa esta copia de seguridad como carteras separadas.',
  'Afterwards, use this backup’s passphrase.': 'Después, usa la frase de contraseña de esta copia de seguridad.',
  'Merge entries into current wallet': 'Combinar movimientos con la cartera actual',
  'Merge entries into {wallet}': 'Combinar movimientos con {wallet}',
  'If a transfer is taken from the backup, the other wallet keeps its own version.':
    'Cuando se toma la versión de una transferencia de la copia de seguridad, la otra cartera conserva la suya.',
  'The category “{name}” is called “{other}” in the backup. Give it that name here before merging, or choose “Add separate wallets”.':
    'La categoría «{name}» se llama «{other}» en la copia de seguridad. Dale ese nombre aquí antes de combinar, o elige «Añadir carteras separadas».',
  'The backup has transfers to or from a wallet that is not on this device. Choose “Add separate wallets” instead.':
    'La copia de seguridad tiene transferencias con una cartera que no está en este dispositivo. Elige «Añadir carteras separadas» en su lugar.',
  'Savings goals from the backup are not merged.': 'Los objetivos de ahorro de la copia de seguridad no se combinan.',
  'Debts from the backup are not merged.': 'Las deudas de la copia de seguridad no se combinan.',
  'Choose a version for each difference': 'Elige una versión para cada diferencia',
  'Importing…': 'Importando…',
  'Add as a separate wallet': 'Añadir como cartera separada',
  'Add all {count} as separate wallets': 'Añadir las {count} como carteras separadas',
  'Review replacement': 'Revisar la sustitución',
  'Replace this wallet?': '¿Sustituir esta cartera?',
  'Replace all local wallets?': '¿Sustituir todas las carteras locales?',
  'This can’t be undone. Save a backup first if you might need your current data.':
    'Esto no se puede deshacer. Guarda antes una copia de seguridad si puedes necesitar tus datos actuales.',
  'Backup preview': 'Vista previa de la copia de seguridad',
  'How restore works': 'Cómo funciona la restauración',
  'This restores a copy. To share later changes across devices, cancel and choose “{lock}” in Settings, then “{restore}”. Restore a backup of the other device there. It replaces every wallet on this one. Then connect both devices to the same cloud provider and enable sync.':
    'Esto restaura una copia. Para compartir cambios posteriores entre dispositivos, cancela y elige «{lock}» en Ajustes y después «{restore}». Restaura allí una copia de seguridad del otro dispositivo, que sustituye todas las carteras de este. Después conecta ambos dispositivos al mismo proveedor de nube y activa la sincronización.',
  'To share changes with a device that already has wallets, choose “{lock}” in Settings there, then “{restore}”, and restore a new backup from this device. It replaces those wallets. Then connect both devices to the same cloud provider and enable sync.':
    'Para compartir cambios con un dispositivo que ya tiene carteras, elige allí «{lock}» en Ajustes y después «{restore}», y restaura una copia de seguridad nueva de este dispositivo. Sustituye esas carteras. Después conecta ambos dispositivos al mismo proveedor de nube y activa la sincronización.',
  'This restores a copy. To share later changes across devices, connect the same cloud provider and enable sync.':
    'Esto restaura una copia. Para compartir cambios posteriores entre dispositivos, conecta el mismo proveedor de nube y activa la sincronización.',
  Cancel: 'Cancelar',
  Transaction: 'Transacción',
  Budget: 'Presupuesto',
  'Recurring schedule': 'Calendario de pagos',
  'Reviewed {done} of {count}': 'Revisado: {done} de {count}',
  'No conflicting records. New entries will be added; identical entries stay unchanged.':
    'No hay datos en conflicto. Los movimientos nuevos se añadirán; los idénticos no cambian.',
  'Review merge': 'Revisar la combinación',
  'Load more conflicts': 'Cargar más conflictos',
  'Recorded balance after merge:': 'Saldo registrado después de combinar:',
  'Current balance:': 'Saldo actual:',
  'Planned entries remain separate.': 'Los movimientos previstos siguen aparte.',
  'On this device': 'En este dispositivo',
  'Choose this device’s version': 'Elegir la versión de este dispositivo',
  'Selected: this device’s version': 'Elegida: la versión de este dispositivo',
  'In the backup': 'En la copia de seguridad',
  'Choose the backup’s version': 'Elegir la versión de la copia de seguridad',
  'Selected: the backup’s version': 'Elegida: la versión de la copia de seguridad',
  'Could not calculate this merge. Review your choices.':
    'No se ha podido calcular esta combinación. Revisa lo que has elegido.',
  Spent: 'Gastado',
  'Spent (total)': 'Gastado',
  Received: 'Recibido',
  Moved: 'Movido',
  Refunded: 'Reembolsado',
  Adjusted: 'Ajustado',
  Weekly: 'Cada semana',
  Monthly: 'Cada mes',
  Yearly: 'Cada año',
  Income: 'Ingresos',
  'Income (entry)': 'Ingreso',
  Expense: 'Gasto',
  'Original amount': 'Importe original',
  Category: 'Categoría',
  'Deleted on {date}': 'Eliminado el {date}',
  'Needs confirmation': 'Por confirmar',
  Projected: 'Proyectado',
  Recorded: 'Registrado',
  Date: 'Fecha',
  Status: 'Estado',
  Action: 'Acción',
  'Ask for confirmation': 'Pedir confirmación',
  'Record automatically': 'Registrar automáticamente',
  'First date': 'Primera fecha',
  'Last charge': 'Último cargo',
  'Trial ends': 'Fin de la prueba',
  'Cancel with provider by': 'Fecha límite para cancelar',
  '{amount} from {date}': '{amount} desde el {date}',
  Active: 'En curso',
  Paused: 'En pausa',
  'Next date': 'Próxima fecha',
  Posting: 'Registro',
  'Saved exchange rate': 'Tipo de cambio guardado',
  Note: 'Nota',

  // Cloud backups and sync
  'When Quonda opens, it backs up to each connected account if the last backup there is more than a day old and something changed.':
    'Cuando Quonda se abre, guarda una copia de seguridad en cada cuenta conectada si la última tiene más de un día y algo ha cambiado.',
  'The last automatic backup did not finish: {reason}':
    'La última copia de seguridad automática no ha terminado: {reason}',
  'Automatic backups': 'Copias de seguridad automáticas',
  'Backing up automatically…': 'Guardando copia de seguridad automática…',
  'Backup & sync': 'Copia de seguridad y sincronización',
  'Restore a backup': 'Restaurar una copia de seguridad',
  Advanced: 'Avanzado',
  'Cloud sync': 'Sincronización en la nube',
  'The cloud operation could not be completed.': 'La operación en la nube no se ha podido completar.',
  'Cloud provider': 'Proveedor de nube',
  'Connect Google Drive': 'Conectar Google Drive',
  'Connecting…': 'Conectando…',
  'Preview selected backup': 'Ver la copia de seguridad elegida',
  'Connection settings': 'Ajustes de conexión',
  'Backup compatibility': 'Compatibilidad de las copias de seguridad',
  'Keep Quonda updated on devices where you restore backups. Save and test an independent copy before replacing a backup you rely on.':
    'Mantén Quonda al día en los dispositivos donde restaures copias de seguridad. Guarda y prueba una copia independiente antes de sustituir una de la que dependas.',
  'Connect iCloud Drive': 'Conectar iCloud Drive',
  'Back up now': 'Guardar copia de seguridad ahora',
  'How backup and sync work': 'Cómo funcionan las copias y la sincronización',
  'Each backup creates an independent encrypted recovery point. Sync merges changes while the app is open and unlocked. Your passphrase stays on this device.':
    'Cada copia de seguridad crea un punto de recuperación cifrado e independiente. La sincronización une los cambios mientras la app está abierta y desbloqueada. Tu frase de contraseña no sale de este dispositivo.',
  'Choose another backup': 'Elegir otra copia de seguridad',
  'Choose a backup version': 'Elegir una versión de la copia de seguridad',
  'Private app backup in Google Drive': 'Copia privada de la app en Google Drive',
  'Encrypted Google Drive backup completed.': 'Copia de seguridad cifrada en Google Drive completada.',
  'Disconnect Google': 'Desconectar Google',
  'Enable Google Drive sync': 'Activar sincronización con Google Drive',
  'iCloud Drive': 'iCloud Drive',
  'Uses this device’s iCloud account.': 'Usa la cuenta de iCloud de este dispositivo.',
  'Encrypted iCloud backup completed.': 'Copia de seguridad cifrada en iCloud completada.',
  'Disconnect iCloud': 'Desconectar iCloud',
  'Enable iCloud sync': 'Activar sincronización con iCloud',
  'Never backed up to this provider': 'Nunca se ha guardado una copia en este proveedor',
  'Previous account upload': 'Subida de la cuenta anterior',
  'Last upload confirmed': 'Última subida confirmada',
  'No changes since this backup.': 'No hay cambios desde esta copia de seguridad.',
  'Changes are waiting for a new backup.': 'Hay cambios que esperan una nueva copia de seguridad.',
  'Check saved versions before relying on this backup.':
    'Comprueba las versiones guardadas antes de confiar en esta copia de seguridad.',
  'Upload date unavailable': 'Fecha de subida no disponible',
  'Google restore failed.': 'La restauración desde Google ha fallado.',
  'Loading versions…': 'Cargando versiones…',
  'This device’s wallets': 'Las carteras de este dispositivo',
  'Latest backup': 'Última copia de seguridad',
  'No backups found. Check that you connected the Google account used for backup, or restore a saved .quonda file.':
    'No se han encontrado copias de seguridad. Comprueba que has conectado la cuenta de Google que usas para ellas, o restaura un archivo .quonda guardado.',
  'Google grants Quonda access only to its hidden app-data folder. Choose the same Google account used for backup.':
    'Google da a Quonda acceso solo a su carpeta oculta de datos. Elige la misma cuenta de Google que usas para las copias de seguridad.',
  'Choose another Google account': 'Elegir otra cuenta de Google',
  'Create a new wallet': 'Crear una cartera nueva',
  'Refresh versions': 'Actualizar versiones',
  'Try again': 'Intentar de nuevo',
  'Load iCloud backups': 'Cargar copias de seguridad de iCloud',
  'No backups found in this account.': 'No se han encontrado copias de seguridad en esta cuenta.',
  'Check the iCloud account in device settings, or choose another backup source.':
    'Comprueba la cuenta de iCloud en los ajustes del dispositivo o elige otro origen.',
  'Uses this device’s iCloud account. Backups are encrypted.':
    'Usa la cuenta de iCloud de este dispositivo. Las copias de seguridad están cifradas.',
  'Older versions may require an older passphrase or recovery phrase.':
    'Las versiones antiguas pueden necesitar una frase de contraseña o de recuperación anterior.',
  'Review sync conflicts': 'Revisar conflictos de sincronización',
  'Automatic while open and unlocked': 'Automática mientras está abierta y desbloqueada',
  'Manual sync': 'Sincronización manual',
  'Last synced: {date}': 'Última sincronización: {date}',
  'Not synced yet': 'Aún sin sincronizar',
  'Offline. Sync resumes when you’re connected.': 'Sin conexión. La sincronización seguirá cuando te conectes.',
  'Sync now': 'Sincronizar ahora',
  'Syncing…': 'Sincronizando…',
  'Sync completed.': 'Sincronización completada.',
  'Turn off sync': 'Desactivar sincronización',
  'Sync is off. Enable it to share changes while Quonda is open and unlocked.':
    'La sincronización está desactivada. Actívala para compartir cambios mientras Quonda está abierta y desbloqueada.',
  'No conflicts to review.': 'No hay conflictos que revisar.',
  'Choose a version for each difference. Changes apply only after confirmation.':
    'Elige una versión para cada diferencia. Los cambios se aplican solo después de confirmar.',
  'Confirm sync choices': 'Confirmar lo elegido',
  'Refresh conflict review': 'Actualizar la revisión de conflictos',
  'Linked entry references': 'Referencias de movimientos enlazados',
  'This choice keeps one complete goal collection and its allocation history.':
    'Esta opción conserva un conjunto completo de objetivos con el historial de lo apartado.',
  'This choice keeps one complete debt collection and its entry links. Repayment amounts come from the transactions kept after review; review linked entries afterward.':
    'Esta opción conserva un conjunto completo de deudas con sus movimientos enlazados. Los importes de los pagos salen de las transacciones que queden tras la revisión; revisa después los movimientos enlazados.',
  Profile: 'Perfil',
  'Wallet currency': 'Moneda de la cartera',
  'Starting balance': 'Saldo inicial',
  'Category colors': 'Colores de las categorías',
  Debts: 'Deudas',
  'Wallet name': 'Nombre de la cartera',
  Language: 'Idioma',
  'Date format': 'Formato de fecha',
  'Auto-lock': 'Bloqueo automático',
  'Backup reminder': 'Recordatorio de copia de seguridad',
  'Wallet categories': 'Categorías de la cartera',
  'Wallet settings': 'Ajustes de la cartera',
  'Keep this device’s version': 'Conservar la versión de este dispositivo',
  'Keep cloud copy {number}': 'Conservar la copia {number} de la nube',
  'Keep the cloud version': 'Conservar la versión de la nube',
  'Keeping this deletion removes this {item}.': 'Conservar esta eliminación quita este elemento: {item}.',
  On: 'Activado',
  Off: 'Desactivado',
  '{name}: {direction}, original amount {amount}, {count} repayment links': {
    one: '{name}: {direction}, importe original {amount}, {count} pago enlazado',
    other: '{name}: {direction}, importe original {amount}, {count} pagos enlazados',
  },
  'They owe me': 'Me deben',
  'I owe them': 'Debo',
  Archived: 'Archivado',
  '{name}: {allocated} of {target}': '{name}: {allocated} de {target}',
  'Allocation changes: {count}': 'Cambios de lo apartado: {count}',
  'Exchange rate': 'Tipo de cambio',
  '{count} entries': { one: '{count} movimiento', other: '{count} movimientos' },
  'Number and date region': 'Región de números y fechas',
  'Language for this wallet': 'Idioma de esta cartera',
  'Number style': 'Estilo de los números',
  'Clock style': 'Estilo de la hora',
  'Date order': 'Orden de la fecha',
  'Formatting for this wallet': 'Formatos de esta cartera',
  'Customize this wallet': 'Personalizar esta cartera',
  'Follow device defaults': 'Seguir al dispositivo',
  'Selected region': 'Región elegida',
  'Follow device region': 'Seguir la región del dispositivo',
  Automatic: 'Automático',
  '12-hour clock': 'Reloj de 12 horas',
  '24-hour clock': 'Reloj de 24 horas',
  'Follow the region': 'Según la región',
  'Day, Month, Year': 'Día, Mes, Año',
  'Month, Day, Year': 'Mes, Día, Año',
  'Year, Month, Day': 'Año, Mes, Día',
  'Same as app': 'Igual que la app',
  'Load backup versions': 'Cargar versiones de la copia de seguridad',
  'Backup retention': 'Conservación de las copias de seguridad',
  'Old versions are removed only after a new backup is confirmed, and the 3 newest are always kept. Sync history is kept separately.':
    'Las versiones antiguas se eliminan solo después de confirmar una copia de seguridad nueva, y siempre se conservan las 3 más recientes. El historial de sincronización se guarda aparte.',
  'Versions to keep': 'Versiones que conservar',
  'Standard schedule': 'Plan habitual',
  'Keep {count} versions': 'Conservar {count} versiones',
  'Save retention': 'Guardar conservación',
  'Review retention policy': 'Revisar la conservación',
  'After each successful backup, keep every version from the last 7 days, one a week for the 4 weeks before, and one a month for the 12 months before. Older versions for that vault are removed.':
    'Después de cada copia de seguridad correcta, conserva todas las versiones de los últimos 7 días, una por semana de las 4 semanas anteriores y una por mes de los 12 meses anteriores. Se eliminan las versiones más antiguas de esa bóveda.',
  'After each successful backup, keep {count} versions and remove older versions for that vault.':
    'Después de cada copia de seguridad correcta, conserva {count} versiones y elimina las más antiguas de esa bóveda.',
  'Review old versions to remove': 'Revisar las versiones antiguas que eliminar',
  'Remove {count} older backup versions? The newest versions for each vault will be kept.': {
    one: '¿Eliminar {count} versión antigua de la copia de seguridad? Se conservan las más recientes de cada bóveda.',
    other:
      '¿Eliminar {count} versiones antiguas de la copia de seguridad? Se conservan las más recientes de cada bóveda.',
  },
  'Show more versions to remove': 'Mostrar más versiones que eliminar',
  'Confirm cleanup': 'Confirmar limpieza',
  'Kept for recovery: {date}': 'Conservada para recuperación: {date}',
  'Backup history': 'Historial de copias de seguridad',
  'Kept for recovery': 'Conservada para recuperación',
  'Remove this version': 'Eliminar esta versión',
  'Permanently remove this backup version? This cannot be undone.':
    '¿Eliminar para siempre esta versión de la copia de seguridad? No se puede deshacer.',
  'Confirm version removal': 'Confirmar eliminación de la versión',
  'Load more versions': 'Cargar más versiones',
  'Could not load backups. Try again.': 'No se han podido cargar las copias de seguridad. Inténtalo de nuevo.',
  'File size unavailable': 'Tamaño del archivo no disponible',
  '{size} MB': '{size} MB',
  '{count} versions, {size} MB': { one: '{count} versión, {size} MB', other: '{count} versiones, {size} MB' },
  'Some file sizes are unavailable.': 'El tamaño de algunos archivos no está disponible.',

  // Notifications, and what can go wrong with them
  'Enable deadline reminders first.': 'Activa primero los recordatorios de vencimientos.',
  'Backup reminders cannot be delivered. Check notification permission in device Settings.':
    'Los recordatorios de copia de seguridad no se pueden mostrar. Comprueba el permiso de notificaciones en los ajustes del dispositivo.',
  'Could not finish backup reminder cleanup. Check notification settings and retry your reminder choice.':
    'No se ha podido terminar la limpieza de los recordatorios de copia de seguridad. Comprueba los ajustes de notificaciones y elige de nuevo tu recordatorio.',
  'Could not read notification navigation. It will retry when Quonda returns to the foreground.':
    'No se ha podido abrir la página de esta notificación. Quonda lo intentará de nuevo cuando vuelva al primer plano.',
  'Could not read rate-review permission. Retry.':
    'No se ha podido leer el permiso de los recordatorios de tipos. Inténtalo de nuevo.',
  'Could not update rate reminders. Check notification permission and retry.':
    'No se han podido actualizar los recordatorios de tipos. Comprueba el permiso de notificaciones e inténtalo de nuevo.',
  'Could not change rate reminders. Check notification permission and retry.':
    'No se han podido cambiar los recordatorios de tipos. Comprueba el permiso de notificaciones e inténtalo de nuevo.',
  'Could not update deadline reminders. Check notification permission in device Settings, then retry.':
    'No se han podido actualizar los recordatorios de vencimientos. Comprueba el permiso de notificaciones en los ajustes del dispositivo e inténtalo de nuevo.',
  'Could not change deadline reminders. Check notification permission in device Settings, then retry.':
    'No se han podido cambiar los recordatorios de vencimientos. Comprueba el permiso de notificaciones en los ajustes del dispositivo e inténtalo de nuevo.',
  'This device does not answer about notifications. Try again in a minute.':
    'Este dispositivo no responde sobre las notificaciones. Inténtalo de nuevo en un minuto.',
  'Encrypted backup reminders': 'Recordatorios de copia de seguridad cifrada',
  'Notification permission is required for scheduled backup reminders.':
    'Hace falta el permiso de notificaciones para programar recordatorios de copia de seguridad.',
  'Back up your private wallet': 'Haz una copia de seguridad de tu cartera privada',
  'Open Quonda and save a fresh encrypted backup. Wallet contents are never included in this notification.':
    'Abre Quonda y guarda una copia de seguridad cifrada nueva. Esta notificación nunca incluye el contenido de la cartera.',
  '25 new transactions recorded': '25 transacciones nuevas registradas',
  'Your encrypted wallet is due for a new backup.': 'Tu cartera cifrada necesita una nueva copia de seguridad.',
  'Private subscription deadlines': 'Vencimientos de suscripciones, sin detalles',
  'Review your subscription deadlines': 'Revisa los vencimientos de tus suscripciones',
  'Open Quonda to check upcoming trial or cancellation dates. Cancel services with their providers separately.':
    'Abre Quonda para ver los próximos finales de prueba y fechas de cancelación. Cancela los servicios por separado con sus proveedores.',
  'Exchange-rate reviews': 'Revisión de tipos de cambio',
  'Review your exchange rates': 'Revisa tus tipos de cambio',
  'Open Quonda to check your saved rates. Nothing is downloaded or changed by this reminder.':
    'Abre Quonda para comprobar tus tipos guardados. Este recordatorio no descarga ni cambia nada.',
  'Deadline reminders need notification permission. Check device Settings and retry.':
    'Los recordatorios de vencimientos necesitan el permiso de notificaciones. Comprueba los ajustes del dispositivo e inténtalo de nuevo.',
  'Rate reviews need notification permission. Check device Settings and retry.':
    'Las revisiones de tipos necesitan el permiso de notificaciones. Comprueba los ajustes del dispositivo e inténtalo de nuevo.',
  'Notification permission is required.': 'Hace falta el permiso de notificaciones.',
  'Allow notifications in device Settings to enable deadline reminders.':
    'Permite las notificaciones en los ajustes del dispositivo para activar los recordatorios de vencimientos.',
  'Allow notifications in device Settings to enable rate reviews.':
    'Permite las notificaciones en los ajustes del dispositivo para activar las revisiones de tipos.',
  'Could not remove old deadline reminders. Retry to finish updating them.':
    'No se han podido eliminar los recordatorios de vencimientos antiguos. Reinténtalo para terminar de actualizarlos.',
  'Some deadline reminders could not be scheduled. Retry to finish updating them.':
    'Algunos recordatorios de vencimientos no se han podido programar. Reinténtalo para terminar de actualizarlos.',
  'A deadline reminder may remain scheduled. Open Quonda to review reminders.':
    'Puede que siga programado un recordatorio de vencimiento. Abre Quonda para revisar los recordatorios.',
  'The reminder change was not saved and its temporary notification could not be removed. Retry after checking notification settings.':
    'El cambio del recordatorio no se ha guardado y su notificación temporal no se ha podido eliminar. Comprueba los ajustes de notificaciones y reinténtalo.',
  'Your reminder choice was saved, but an earlier notification could not be removed. Retry or reopen Quonda to finish cleanup.':
    'Tu recordatorio se ha guardado, pero una notificación anterior no se ha podido eliminar. Reinténtalo o vuelve a abrir Quonda para terminar la limpieza.',
  'Could not finish changing reminders. More than one reminder may be scheduled. Check notification settings before trying again.':
    'No se ha podido terminar el cambio de los recordatorios. Puede que haya más de uno programado. Comprueba los ajustes de notificaciones antes de intentarlo de nuevo.',

  // The cloud and online rates
  'The automatic backup could not be completed.': 'La copia de seguridad automática no se ha podido completar.',
  'The iCloud account changed. Reconnect iCloud.': 'La cuenta de iCloud ha cambiado. Vuelve a conectar iCloud.',
  'Google saved the encrypted backup, but Quonda could not save its local backup status. Check backup versions before uploading again.':
    'Google ha guardado la copia de seguridad cifrada, pero Quonda no ha podido guardar su estado en este dispositivo. Comprueba las versiones antes de subir otra.',
  'The backup completed, but old versions could not be removed. Refresh versions before retrying cleanup.':
    'La copia de seguridad ha terminado, pero no se han podido eliminar versiones antiguas. Actualiza las versiones antes de reintentar la limpieza.',
  'Rate lookup cancelled.': 'Búsqueda del tipo cancelada.',
  'The rate source did not respond in time. Your saved entries have not changed.':
    'La fuente de tipos no ha respondido a tiempo. Tus movimientos guardados no han cambiado.',
  'A reference rate could not be loaded. Keep your rate or enter one manually.':
    'No se ha podido cargar un tipo de referencia. Mantén tu tipo o introduce uno.',
  'Choose today or an earlier date for a reference rate.': 'Elige hoy o una fecha anterior para un tipo de referencia.',
  'The rate source returned an invalid estimate. Enter your own rate.':
    'La fuente de tipos ha devuelto una estimación no válida. Introduce tu propio tipo.',
  'A matching dated estimate is unavailable. Enter your own rate.':
    'No hay una estimación para esa fecha. Introduce tu propio tipo.',
  'This backup version is no longer available. Refresh versions.':
    'Esta versión de la copia de seguridad ya no está disponible. Actualiza las versiones.',
  'The newest backup for each vault is kept for recovery.':
    'Se conserva la copia de seguridad más reciente de cada bóveda para poder recuperarla.',
  'Keep between 3 and 100 backup versions.': 'Conserva de 3 a 100 versiones de la copia de seguridad.',
  'Cloud operation cancelled.': 'Operación en la nube cancelada.',
  'The cloud file exceeds the supported size.': 'El archivo de la nube supera el tamaño admitido.',
  'Connect iCloud first.': 'Conecta primero iCloud.',
  'Connect Google first.': 'Conecta primero Google.',
  'Reconnect Google to confirm the backup account.':
    'Vuelve a conectar Google para confirmar la cuenta de las copias de seguridad.',
  'No encrypted Google Drive backup exists for this vault.':
    'No hay ninguna copia de seguridad cifrada de esta bóveda en Google Drive.',
  'Google did not confirm the backup file. Reload backup versions to check whether it was saved.':
    'Google no ha confirmado el archivo de la copia de seguridad. Vuelve a cargar las versiones para ver si se guardó.',
  'Google sign-in could not finish. Close this window and try again in Quonda.':
    'El inicio de sesión en Google no ha podido terminar. Cierra esta ventana e inténtalo de nuevo en Quonda.',
  'Google did not return a Drive access token.': 'Google no ha devuelto un código de acceso a Drive.',
  'Google did not confirm the account. Reconnect Google.':
    'Google no ha confirmado la cuenta. Vuelve a conectar Google.',
  'Google returned an invalid backup list.': 'Google ha devuelto una lista de copias de seguridad no válida.',
  'Google returned an incomplete backup list. Try loading it again.':
    'Google ha devuelto una lista de copias de seguridad incompleta. Intenta cargarla de nuevo.',
  'Too many backup versions to list safely. Use a saved encrypted file instead.':
    'Hay demasiadas versiones de la copia de seguridad para mostrarlas con seguridad. Usa un archivo cifrado guardado.',
  'Google did not confirm the upload. Refresh before trying again.':
    'Google no ha confirmado la subida. Actualiza antes de intentarlo de nuevo.',
  'Choose a backup version before downloading.': 'Elige una versión de la copia de seguridad antes de descargar.',
  'Google Drive backup is unavailable in this build.':
    'La copia de seguridad en Google Drive no está disponible en esta versión.',
  'Google authorization failed.': 'La autorización de Google ha fallado.',
  'Google authorization expired. Reconnect Google and try again.':
    'La autorización de Google ha caducado. Vuelve a conectar Google e inténtalo de nuevo.',
  'The Google account changed. Reconnect Google.': 'La cuenta de Google ha cambiado. Vuelve a conectar Google.',
  'Google did not return a valid authorization response. Try again.':
    'Google no ha devuelto una autorización válida. Inténtalo de nuevo.',
  'Google authorization could not be renewed. Check the app configuration and try again.':
    'No se ha podido renovar la autorización de Google. Comprueba la configuración de la app e inténtalo de nuevo.',
  'Google authorization is being renewed. Try again shortly.':
    'La autorización de Google se está renovando. Inténtalo de nuevo en un momento.',
  'Direct iCloud requires an Apple build with iCloud enabled.':
    'iCloud directo necesita una versión para Apple con iCloud activado.',
  'Cloud operation cancelled. Check versions before retrying an upload.':
    'Operación en la nube cancelada. Comprueba las versiones antes de reintentar una subida.',
  'Only backup versions can be removed this way.':
    'Solo las versiones de la copia de seguridad se pueden eliminar así.',
  'Only sync revisions can be removed this way.': 'Solo las revisiones de la sincronización se pueden eliminar así.',
  'Only receipt objects can be removed this way.': 'Solo los recibos se pueden eliminar así.',
  'A receipt in the cloud could not be read. Sync the device that added it, then try again.':
    'No se ha podido leer un recibo de la nube. Sincroniza el dispositivo que lo añadió e inténtalo de nuevo.',
  'Cloud operation cancelled. An upload may already exist; check backup versions before retrying.':
    'Operación en la nube cancelada. Puede que ya exista una subida; comprueba las versiones de la copia de seguridad antes de reintentar.',
  'Cloud connection was interrupted. Check your connection and retry. Before uploading again, check backup versions: the upload may already exist.':
    'La conexión con la nube se ha interrumpido. Comprueba tu conexión e inténtalo de nuevo. Antes de volver a subir, comprueba las versiones de la copia de seguridad: puede que la subida ya exista.',
  'Google Drive did not respond in time. Check backup versions before retrying an upload.':
    'Google Drive no ha respondido a tiempo. Comprueba las versiones de la copia de seguridad antes de reintentar una subida.',
  'The cloud response could not be read safely. Try again.':
    'La respuesta de la nube no se ha podido leer de forma segura. Inténtalo de nuevo.',
  'Google Drive denied this operation. Check authorization and available storage.':
    'Google Drive ha denegado esta operación. Comprueba la autorización y el espacio disponible.',
  'Google Drive could not carry this out. Try again later.':
    'Google Drive no ha podido completar esta operación. Inténtalo más tarde.',
  'Google Drive is limiting requests. Try again later.':
    'Google Drive está limitando las solicitudes. Inténtalo más tarde.',
  'This receipt is stored in the cloud. Turn sync on to download it.':
    'Este recibo está en la nube. Activa la sincronización para descargarlo.',
  'The cloud branches are too large to reconcile in one session. Review encrypted backups.':
    'Las ramas de la nube son demasiado grandes para unirlas en una sesión. Revisa las copias de seguridad cifradas.',
  'Sync cannot remove your last wallet. Review the cloud copies.':
    'La sincronización no puede eliminar tu última cartera. Revisa las copias de la nube.',
  'Cloud sync could not be completed.': 'La sincronización en la nube no se ha podido completar.',
  'This device changed during sync. Sync again to include the new edits.':
    'Este dispositivo ha cambiado durante la sincronización. Sincroniza de nuevo para incluir los últimos cambios.',
  'Enable cloud sync first.': 'Activa primero la sincronización en la nube.',
  'The cloud account changed. Enable sync again.':
    'La cuenta de la nube ha cambiado. Activa la sincronización de nuevo.',
  'The cloud sync history is incomplete or damaged.':
    'El historial de sincronización en la nube está incompleto o dañado.',
  'This cloud sync history was written by an earlier Quonda test build and cannot be read.':
    'Este historial de sincronización es de una versión de prueba anterior de Quonda y no se puede leer.',
  'The cloud sync history is still arriving or has missing files. Try again later.':
    'El historial de sincronización de la nube aún está llegando o le faltan archivos. Inténtalo más tarde.',
  'The cloud sync history could not be authenticated. Restore a current encrypted backup or review your cloud account.':
    'El historial de sincronización de la nube no se ha podido autenticar. Restaura una copia de seguridad cifrada actual o revisa tu cuenta de la nube.',
  'The cloud copy belongs to a different vault. Restore its encrypted backup first.':
    'La copia de la nube es de otra bóveda. Restaura primero su copia de seguridad cifrada.',
  'This cloud sync history needs a newer version of Quonda. Update Quonda and try again.':
    'Este historial de sincronización necesita una versión más reciente de Quonda. Actualiza Quonda e inténtalo de nuevo.',
  'The cloud encryption key changed. Restore a current backup before enabling sync again.':
    'La clave de cifrado de la nube ha cambiado. Restaura una copia de seguridad actual antes de volver a activar la sincronización.',
  'The cloud sync history needs maintenance. Save an independent encrypted backup before continuing.':
    'El historial de sincronización de la nube necesita mantenimiento. Guarda una copia de seguridad cifrada independiente antes de continuar.',
  'The cloud sync history contains duplicate revisions.':
    'El historial de sincronización de la nube contiene revisiones repetidas.',
  'Too many devices changed this vault independently. Review your cloud copies before syncing.':
    'Demasiados dispositivos han cambiado esta bóveda por separado. Revisa tus copias de la nube antes de sincronizar.',
  'The sync review changed. Review every conflict again.':
    'La revisión de la sincronización ha cambiado. Revisa de nuevo cada conflicto.',
  'The sync review changed. Check your choices and confirm them again.':
    'La revisión de la sincronización ha cambiado. Comprueba lo que has elegido y confírmalo de nuevo.',
  'Choose a version for every conflict.': 'Elige una versión para cada conflicto.',
  'The sync choices introduced another conflict. Refresh the review.':
    'Lo que has elegido ha creado otro conflicto. Actualiza la revisión.',
  'Another device changed the cloud copy during sync. Sync again to reconcile it.':
    'Otro dispositivo ha cambiado la copia de la nube durante la sincronización. Sincroniza de nuevo para unir los cambios.',

  // What a change can be refused for
  'Unlock the wallet first.': 'Desbloquea primero la cartera.',
  'The wallet changed. Review the latest backup reminder.':
    'La cartera ha cambiado. Revisa el último recordatorio de copia de seguridad.',
  'Keep between 1 and 100 backup versions.': 'Conserva de 1 a 100 versiones de la copia de seguridad.',
  'The passphrase is incorrect.': 'La frase de contraseña es incorrecta.',
  'Encryption key changed. Unlock with your new passphrase, then save and check a new backup.':
    'La clave de cifrado ha cambiado. Desbloquea con tu nueva frase de contraseña y después guarda y comprueba una nueva copia de seguridad.',
  'Unlock your private wallet first.': 'Desbloquea primero tu cartera privada.',
  'The wallet credentials changed. Start the encryption change again.':
    'Los accesos a la cartera han cambiado. Empieza de nuevo el cambio de clave.',
  'Could not import that backup.': 'No se ha podido importar esa copia de seguridad.',
  'Could not import a new wallet.': 'No se ha podido importar una cartera nueva.',
  'Could not merge that backup.': 'No se ha podido combinar esa copia de seguridad.',
  'The budgets changed. Review them and try again.': 'Los presupuestos han cambiado. Revísalos e inténtalo de nuevo.',
  'The schedules changed. Review them and try again.':
    'Los calendarios de pagos han cambiado. Revísalos e inténtalo de nuevo.',
  'Unlock the wallet and generate a new phrase.': 'Desbloquea la cartera y genera una frase nueva.',
  'The wallet changed. Review the shared copy again.':
    'La cartera ha cambiado. Revisa de nuevo la copia que quieres compartir.',
  'Review and confirm this deletion.': 'Revisa y confirma esta eliminación.',
  'The wallet credentials changed. Try again.': 'Los accesos a la cartera han cambiado. Inténtalo de nuevo.',
  'Review and confirm this shared copy.': 'Revisa y confirma esta copia para compartir.',
  'This wallet is no longer available.': 'Esta cartera ya no está disponible.',
  'Unlock the wallet before saving changes.': 'Desbloquea la cartera antes de guardar cambios.',
  'Could not save this change. Try it again.': 'No se ha podido guardar este cambio. Inténtalo otra vez.',
  'Saved records are available. Automatic schedule update failed; no new scheduled entries were saved. Review your schedules or retry.':
    'Tus datos guardados están disponibles. La actualización automática de los calendarios de pagos ha fallado y no se ha guardado ningún movimiento programado nuevo. Revisa tus calendarios o inténtalo de nuevo.',
  'Cloud sync needs your review. Open Backup & sync in Settings to choose which changes to keep.':
    'La sincronización necesita tu revisión. Abre «Copia de seguridad y sincronización» en Ajustes para elegir qué cambios conservar.',
  'Cloud sync paused. Open Backup & sync in Settings to reconnect or try again.':
    'La sincronización está en pausa. Abre «Copia de seguridad y sincronización» en Ajustes para volver a conectar o intentarlo de nuevo.',
  'Created when checking the recorded balance.': 'Creada al comprobar el saldo registrado.',
  'Choose today or an earlier valid date.': 'Elige hoy o una fecha anterior válida.',
  'This balance is outside the supported range.': 'Este saldo está fuera del rango admitido.',
  'This wallet’s totals exceed the supported amount range. Reduce the amount or import these records into separate wallets. No changes were saved.':
    'Los totales de esta cartera superan los importes admitidos. Reduce el importe o importa estos datos en carteras separadas. No se ha guardado ningún cambio.',
  'Enter zero or a positive limit. Leave blank to remove it.':
    'Introduce un límite de cero o positivo. Déjalo en blanco para quitarlo.',
  'Check this limit.': 'Comprueba este límite.',
  'Choose a valid calendar date.': 'Elige una fecha válida del calendario.',
  'The backup contains an invalid budget.': 'La copia de seguridad contiene un presupuesto no válido.',
  'Budget calculation cancelled.': 'Cálculo de presupuestos cancelado.',
  'The wallet changed. Review the category again.': 'La cartera ha cambiado. Revisa la categoría de nuevo.',
  'Choose a category color.': 'Elige un color para la categoría.',
  'That category already exists.': 'Esa categoría ya existe.',
  'Choose a color that is easier to tell apart.': 'Elige un color más fácil de distinguir.',
  'Choose a different category.': 'Elige una categoría diferente.',
  'Choose a different category of the same type.': 'Elige otra categoría del mismo tipo.',
  'This category is no longer available.': 'Esta categoría ya no está disponible.',
  'This category is in use. Merge it into another category to preserve its records.':
    'Esta categoría está en uso. Combínala con otra para conservar sus datos.',
  'Enter a color code such as #2878D0.': 'Introduce un código de color como #2878D0.',
  'The saved category list is invalid. No changes were saved.':
    'No se han podido leer las categorías guardadas. No se ha cambiado nada.',
  'This entry refers to a different category. No changes were saved.':
    'Este movimiento se refiere a otra categoría. No se ha guardado ningún cambio.',
  'A shared category has different names. Match its name before merging, or import a separate wallet.':
    'Una categoría compartida tiene nombres distintos. Ponle el mismo nombre antes de combinar, o importa una cartera separada.',
  'Some category names or references conflict. No changes were saved.':
    'Algunas categorías están en conflicto. No se ha guardado ningún cambio.',
  'The wallet exceeds its supported collection capacity. No changes were saved.':
    'La cartera supera su capacidad. No se ha guardado ningún cambio.',
  'Choose a repeating interval from 1 to 366.': 'Elige un intervalo de repetición de 1 a 366.',
  'A schedule cannot advance beyond its supported date range. Review its end date.':
    'Un calendario de pagos no puede pasar de las fechas admitidas. Revisa su fecha final.',
  'The saved debts are invalid. No changes were saved.':
    'Las deudas guardadas no son válidas. No se ha guardado ningún cambio.',
  'Debt limit reached. Edit or reuse an existing debt.':
    'Has llegado al máximo de deudas. Edita o reutiliza una que ya exista.',
  'This debt changed. Reopen it before saving.': 'Esta deuda ha cambiado. Vuelve a abrirla antes de guardar.',
  'This repayment link changed. Reopen the debt.': 'El enlace de este pago ha cambiado. Vuelve a abrir la deuda.',
  'Remove linked repayments before changing who owes this debt.':
    'Quita los pagos enlazados antes de cambiar quién debe esta deuda.',
  'The principal cannot be lower than its linked repayments.':
    'El importe original no puede ser menor que los pagos enlazados.',
  'Reopen this archived debt before adding repayments.': 'Vuelve a abrir esta deuda archivada antes de añadir pagos.',
  'This debt has reached its repayment-link limit.': 'Esta deuda ha llegado a su máximo de pagos enlazados.',
  'This repayment entry changed. Choose a posted entry again.':
    'Este pago de la deuda ha cambiado. Elige de nuevo un movimiento registrado.',
  'This entry is already linked. Each repayment entry can pay one debt.':
    'Este movimiento ya está enlazado. Cada uno puede pagar una sola deuda.',
  'This entry exceeds the outstanding debt. Choose another entry or edit the principal.':
    'Este movimiento supera lo que queda por pagar. Elige otro o edita el importe original.',
  'Enter a counterparty name of 1 to 80 characters.': 'Introduce un nombre de 1 a 80 caracteres para la otra parte.',
  'Choose who owes the debt.': 'Elige quién debe esta deuda.',
  'Choose valid debt dates. The due date cannot precede the opening date.':
    'Elige fechas válidas para la deuda. El vencimiento no puede ser anterior a la fecha de inicio.',
  'Enter an amount greater than zero.': 'Introduce un importe mayor que cero.',
  'Choose a posted originating entry with the opposite money direction.':
    'Elige un movimiento de origen registrado en el que el dinero vaya en sentido contrario.',
  'Enter amounts greater than zero.': 'Introduce importes mayores que cero.',
  'This transaction is no longer available.': 'Esta transacción ya no está disponible.',
  'A wallet needed for undo is no longer available.': 'Una cartera necesaria para deshacer ya no está disponible.',
  'This transaction is planned for a future date. To record an early payment, edit its date to the day it happened.':
    'Esta transacción está prevista para una fecha futura. Para registrar un pago anticipado, pon la fecha del día en que ocurrió.',
  'Choose the day the money moved, on or before today.': 'Elige el día en que se movió el dinero, hoy o antes.',
  'Open this entry and confirm its exchange rate before recording it.':
    'Abre este movimiento y confirma su tipo de cambio antes de registrarlo.',
  'Both sides of the transfer must have a date on or before today. Edit the transfer date first.':
    'Los dos lados de la transferencia deben tener fecha de hoy o anterior. Edita primero la fecha de la transferencia.',
  'Reopen this wallet to refresh the scheduled transaction before confirming it.':
    'Vuelve a abrir esta cartera para actualizar la transacción programada antes de confirmarla.',
  'The other side of this transfer is missing. Restore that wallet before confirming.':
    'Falta el otro lado de esta transferencia. Restaura esa cartera antes de confirmar.',
  'This entry changed. Close its details and open it again.':
    'Este movimiento ha cambiado. Cierra sus detalles y ábrelo de nuevo.',
  'Keep this entry as a transfer. Delete it before replacing it with another kind of entry.':
    'Mantén este movimiento como transferencia. Elimínalo antes de sustituirlo por otra clase de movimiento.',
  'Delete this entry and add a new transfer instead.': 'Elimina este movimiento y añade una transferencia nueva.',
  'Undo is no longer available.': 'Ya no se puede deshacer.',
  Transfer: 'Transferencia',
  'Balance correction': 'Corrección del saldo',
  'A balance correction cannot be dated in the future. Choose today or an earlier date.':
    'Una corrección del saldo no puede tener fecha futura. Elige hoy o una fecha anterior.',
  'Choose a currency available for new entries.': 'Elige una moneda disponible para movimientos nuevos.',
  'Review each split amount when changing the transaction total, currency or rate.':
    'Revisa cada parte del reparto cuando cambies el total, la moneda o el tipo.',
  'This amount is below the smallest unit in your wallet currency.':
    'Este importe es menor que la unidad más pequeña de la moneda de tu cartera.',
  'Enter your actual amounts without a reference estimate.':
    'Introduce tus importes reales sin una estimación de referencia.',
  'Review the rate again.': 'Revisa el tipo de nuevo.',
  'The balance correction is outside the supported range.': 'La corrección del saldo está fuera del rango admitido.',
  'This correction would have no effect. Delete the existing correction instead.':
    'Esta corrección no tendría efecto. Elimina la corrección existente.',
  'Confirm the rate and where it will be used.': 'Confirma el tipo y dónde se usará.',
  'Review the rate and its source again.': 'Revisa de nuevo el tipo y su fuente.',
  'Review a reference estimate or enter the rate manually.':
    'Revisa una estimación de referencia o introduce el tipo a mano.',
  'The reference estimate no longer matches this entry. Review the currencies, date and rate again.':
    'La estimación de referencia ya no corresponde a este movimiento. Revisa de nuevo las monedas, la fecha y el tipo.',
  'This estimate is from another date. Confirm using it as a saved rate or enter your own rate.':
    'Esta estimación es de otra fecha. Confírmala como tipo guardado o introduce tu propio tipo.',
  'Use JPEG, PNG, WebP or PDF receipts, up to 2 MB each and three per entry.':
    'Usa recibos en JPEG, PNG, WebP o PDF, de hasta 2 MB cada uno y tres por movimiento.',
  'Some receipts are still in the cloud. Connect to the internet so they can download, then try again.':
    'Algunos recibos siguen en la nube. Conéctate a internet para que se descarguen e inténtalo de nuevo.',
  'Some receipts are still in the cloud. Turn sync on so they can download, then try again.':
    'Algunos recibos siguen en la nube. Activa la sincronización para que se descarguen e inténtalo de nuevo.',
  'The copy was made, but some receipts are missing: {count}. Reconnect Google and try again.':
    'La copia está hecha, pero le faltan recibos: {count}. Vuelve a conectar Google e inténtalo de nuevo.',
  'The copy was made, but some receipts are missing: {count}. Turn sync on and try again.':
    'La copia está hecha, pero le faltan recibos: {count}. Activa la sincronización e inténtalo de nuevo.',
  Fees: 'Comisiones',
  'Choose a different wallet and enter the amount received.':
    'Elige una cartera diferente e introduce el importe recibido.',
  'Keep this as a transfer. Delete both sides before replacing it with a different kind of transaction.':
    'Mantén esta transacción como transferencia. Elimina los dos lados antes de sustituirla por otra clase de transacción.',
  'The other side of this transfer is missing. Restore its wallet before editing the transfer.':
    'Falta el otro lado de esta transferencia. Restaura su cartera antes de editarla.',
  'To move this transfer to another wallet, delete it and create a new transfer.':
    'Para llevar esta transferencia a otra cartera, elimínala y crea una nueva.',
  'Enter the amount in the other wallet.': 'Introduce el importe en la otra cartera.',
  'Enter a valid transfer amount.': 'Introduce un importe de transferencia válido.',
  'The backup has no wallets.': 'La copia de seguridad no contiene carteras.',
  'A vault can contain at most 100 wallets. No changes were saved.':
    'Una bóveda puede contener 100 carteras como máximo. No se ha guardado ningún cambio.',
  'The backup contains an invalid wallet.': 'La copia de seguridad contiene una cartera no válida.',
  'The vault exceeds its supported record capacity. No changes were saved.':
    'La bóveda supera su capacidad. No se ha guardado ningún cambio.',
  'This backup is larger than Quonda supports.': 'Esta copia de seguridad es demasiado grande para Quonda.',
  'Invalid monetary amount.': 'Importe no válido.',
  'Enter a wallet name.': 'Introduce un nombre de cartera.',
  'Enter a transaction name.': 'Introduce un nombre de transacción.',
  'Enter a category name.': 'Introduce un nombre de categoría.',
  'Enter your name.': 'Introduce tu nombre.',
  'Keep the wallet name to 100 characters or fewer.': 'El nombre de la cartera puede tener 100 caracteres como máximo.',
  'Keep the transaction name to 500 characters or fewer.':
    'El nombre de la transacción puede tener 500 caracteres como máximo.',
  'Keep the category name to 100 characters or fewer.':
    'El nombre de la categoría puede tener 100 caracteres como máximo.',
  'Keep the name to 80 characters or fewer.': 'El nombre puede tener 80 caracteres como máximo.',
  'Remove invisible controls or unsupported characters from this name.':
    'Quita de este nombre los caracteres invisibles o no admitidos.',
  'This text is too long or contains unsupported characters.':
    'Este texto es demasiado largo o contiene caracteres no admitidos.',
  'Choose a valid date range.': 'Elige un período válido.',
  'Period comparison cancelled.': 'Comparación de períodos cancelada.',
  'Invalid money amount.': 'Importe de dinero no válido.',
  'Rate numerator must be an integer in minor units.':
    'El numerador del tipo debe ser un número entero de unidades menores.',
  'Rate denominator must be an integer in minor units.':
    'El denominador del tipo debe ser un número entero de unidades menores.',
  'Exchange rate must be positive.': 'El tipo de cambio debe ser positivo.',
  'Amount must be an integer in minor units.': 'El importe debe ser un número entero de unidades menores.',
  'Converted amount is outside the supported range.': 'El importe convertido está fuera del rango admitido.',
  'A ledger entry needs at least two postings.': 'Un asiento necesita al menos dos apuntes.',
  'Movement amounts must be greater than zero.': 'Los importes que se mueven deben ser mayores que cero.',
  'Base amount must be an integer in minor units.': 'El importe base debe ser un número entero de unidades menores.',
  'The saved decimal settings disagree with these records. No amounts were changed.':
    'Los decimales guardados no concuerdan con estos datos. No se ha cambiado ningún importe.',
  'These wallets use different decimal settings. Add the backup as a separate wallet instead.':
    'Estas carteras usan decimales distintos. Añade la copia de seguridad como cartera separada.',
  'The backup has an inconsistent active wallet.': 'La cartera activa de la copia de seguridad no es coherente.',
  'Review the amounts in this older backup before importing.':
    'Revisa los importes de esta copia de seguridad antigua antes de importarla.',
  'Enter a rate greater than zero.': 'Introduce un tipo mayor que cero.',
  'This rate is outside the supported range.': 'Este tipo está fuera del rango admitido.',
  'Invalid rate response.': 'La fuente de tipos ha devuelto una estimación ilegible.',
  'The amount is outside the supported range.': 'El importe está fuera del rango admitido.',
  'The saved amount needs its original decimal settings.':
    'Hace falta el formato original del importe para leerlo bien. No ha cambiado ningún importe.',
  'The saved rate does not match its exact value.':
    'Los detalles del tipo guardado se contradicen. No ha cambiado ningún importe.',
  'This backup needs the complete amount settings.':
    'A esta copia de seguridad le faltan detalles para leer sus importes. Conserva el archivo original.',
  'This backup needs the complete rate history.':
    'A esta copia de seguridad le falta el historial de tipos. Conserva el archivo original.',
  'Automatic estimates are not available for this pair. Enter the rate you used.':
    'No hay estimaciones automáticas para estas dos monedas. Introduce el tipo que usaste.',
  'Your saved rate changed. Review it again.': 'Tu tipo guardado ha cambiado. Revísalo de nuevo.',
  'Choose an earlier start date.': 'Elige una fecha de inicio anterior.',
  'Review and confirm where this rate will be used.': 'Revisa y confirma dónde se usará este tipo.',
  'Review the rate dates and reminder interval.': 'Revisa las fechas del tipo y el intervalo de los recordatorios.',
  'Too many saved rates. Remove an unused rate first.':
    'Hay demasiados tipos guardados. Quita primero uno que no uses.',
  'This pair has a saved rate. Use it, or review a change to the saved rate first.':
    'Estas dos monedas tienen un tipo guardado. Úsalo, o revisa antes un cambio del tipo guardado.',
  'Your saved rate expired or changed. Review the rate again.':
    'Tu tipo guardado ha caducado o cambiado. Revisa el tipo de nuevo.',
  'Too many scheduled occurrences to update at once. Review the schedule dates and retry.':
    'Hay demasiados vencimientos para actualizarlos a la vez. Revisa las fechas del calendario de pagos e inténtalo de nuevo.',
  'The transaction capacity has been reached. No scheduled entries were saved.':
    'Se ha alcanzado el máximo de transacciones. No se ha guardado ningún movimiento programado.',
  'Invalid recurring amount.': 'Importe periódico no válido.',
  'Too many scheduled occurrences to calculate safely. Review the schedule dates.':
    'Hay demasiados vencimientos para calcularlos con seguridad. Revisa las fechas del calendario de pagos.',
  'Repeats are available for expenses and income.': 'Solo se pueden repetir gastos e ingresos.',
  'Use a valid date as YYYY-MM-DD, or leave the date blank.':
    'Usa una fecha válida con el formato YYYY-MM-DD o deja la fecha en blanco.',
  'The last charge cannot be before this schedule starts.':
    'El último cargo no puede ser anterior al inicio de este calendario de pagos.',
  'Choose a valid price start date.': 'Elige una fecha de inicio válida para el precio.',
  'Choose a price start date within the remaining schedule.':
    'Elige para el precio una fecha dentro de lo que queda del calendario de pagos.',
  'This amount is below the smallest unit in the wallet currency.':
    'Este importe es menor que la unidad más pequeña de la moneda de la cartera.',
  'Recurring changes support expenses or income. Apply this change to this entry only.':
    'Los cambios periódicos valen para gastos o ingresos. Aplica este cambio solo a este movimiento.',
  'The budget has a later limit change. Check the device date before editing.':
    'El límite de este presupuesto cambia más adelante. Comprueba la fecha del dispositivo antes de editarlo.',
  'These categories have different rollover starts. Turn off rollover for both budgets before merging them.':
    'El saldo de estas categorías se empezó a trasladar en fechas distintas. Desactiva el traslado en los dos presupuestos antes de combinarlos.',
  'This budget has too many limit changes. Reset rollover before editing it.':
    'Este presupuesto tiene demasiados cambios de límite. Pon el traslado a cero antes de editarlo.',
  'The saved savings goals are invalid. No changes were saved.':
    'Los objetivos de ahorro guardados no son válidos. No se ha guardado ningún cambio.',
  'Goal limit reached. Edit or reuse an existing goal.':
    'Has llegado al máximo de objetivos. Edita o reutiliza uno que ya exista.',
  'This goal changed. Reopen it before saving.': 'Este objetivo ha cambiado. Vuelve a abrirlo antes de guardar.',
  'Reopen this archived goal before changing its allocation.':
    'Vuelve a abrir este objetivo archivado antes de cambiar lo que has apartado.',
  'The target cannot be lower than the allocated amount.': 'La meta no puede ser menor que lo apartado.',
  'Not enough unallocated recorded balance. Release another allocation or record income first.':
    'No queda saldo registrado suficiente sin apartar. Libera otra cantidad o registra antes un ingreso.',
  'You cannot release more than this goal’s allocation.': 'No puedes liberar más de lo apartado para este objetivo.',
  'Allocation exceeds the goal target. Edit the target first.':
    'Lo apartado supera la meta del objetivo. Edita primero la meta.',
  'This goal’s history is full. Release all its funds, then create another goal.':
    'El historial de este objetivo está lleno. Libera todo su dinero y crea otro objetivo.',
  'Enter a goal name of 1 to 100 characters.': 'Introduce un nombre de objetivo de 1 a 100 caracteres.',
  'The vault is too large for a recoverable backup. No changes were saved. Export or split existing records before adding more.':
    'La bóveda es demasiado grande para una copia de seguridad recuperable. No se ha guardado ningún cambio. Exporta o reparte datos existentes antes de añadir más.',
  'This backup needs the complete category references.':
    'A esta copia de seguridad le faltan enlaces de categorías. Conserva el archivo original.',
  'The backup has an inconsistent active wallet identity. Export a fresh backup from the source device.':
    'La identidad de la cartera activa no es coherente en la copia de seguridad. Exporta una copia nueva desde el dispositivo de origen.',
  'The backup has inconsistent active wallet contents. Export a fresh backup from the source device.':
    'El contenido de la cartera activa no es coherente en la copia de seguridad. Exporta una copia nueva desde el dispositivo de origen.',
  'The external transfer has an invalid link.':
    'Esta transferencia tiene un enlace no válido. No ha cambiado ningún importe.',
  'This transfer has an incomplete wallet link. Restore a backup containing both wallets.':
    'A esta transferencia le falta una parte del enlace entre carteras. Restaura una copia de seguridad que contenga las dos.',
  'An internal transfer needs both wallets and exactly two transfer entries. Import the complete wallet backup.':
    'Una transferencia interna necesita las dos carteras y exactamente dos movimientos. Importa la copia de seguridad completa.',
  'The transfer’s wallet links or directions do not match. Restore both wallets from the same backup.':
    'Los enlaces o el sentido de la transferencia no coinciden entre las carteras. Restaura las dos desde la misma copia de seguridad.',
  'Both transfer entries and their fee must have the same date and recording status. Edit the transfer to update them together.':
    'Los dos movimientos de la transferencia y su comisión deben tener la misma fecha y el mismo estado. Edita la transferencia para actualizarlos juntos.',
  'A transfer fee must be an expense in the sending wallet. Check this transfer before importing.':
    'La comisión de una transferencia debe ser un gasto de la cartera que envía. Comprueba esta transferencia antes de importarla.',
  'The backup is incomplete or damaged.': 'La copia de seguridad está incompleta o dañada.',
  'The backup contains duplicate wallet identities.':
    'La copia de seguridad contiene identidades de cartera repetidas.',
  'The backup has too many records or identities shared across wallets.':
    'La copia de seguridad tiene demasiados datos, o identidades compartidas entre carteras.',
  'Invalid saved exchange-rate choices.': 'No se han podido leer tus tipos guardados.',
  'The backup contains an invalid balance check.':
    'La copia de seguridad contiene una comprobación de saldo no válida.',
  'The backup contains an invalid or duplicate transaction.':
    'La copia de seguridad contiene una transacción no válida o repetida.',
  'Receipt storage is full for this wallet. Remove an attachment before adding more.':
    'El espacio para recibos de esta cartera está lleno. Quita un adjunto antes de añadir más.',
  'The backup contains an invalid or duplicate recurring entry.':
    'La copia de seguridad contiene un movimiento periódico no válido o repetido.',
  'The backup contains invalid categories or colors.':
    'La copia de seguridad contiene categorías o colores no válidos.',
  'The backup contains invalid deletion records.':
    'La copia de seguridad contiene registros de eliminación no válidos.',
  'The backup contains invalid saved exchange rates.':
    'La copia de seguridad contiene tipos de cambio guardados no válidos.',
  'The backup contains invalid wallet settings.': 'La copia de seguridad contiene ajustes de cartera no válidos.',
  'Enter 2 to 20 different categories with positive amounts that add up to the transaction total.':
    'Introduce de 2 a 20 categorías diferentes con importes positivos que sumen el total de la transacción.',
  'Transfers, balance corrections and repeating entries cannot be split.':
    'Las transferencias, las correcciones del saldo y los movimientos periódicos no se pueden repartir.',
  'The wallets changed. Review the deletion again.': 'Las carteras han cambiado. Revisa la eliminación de nuevo.',
  'Use Delete all wallets on this device to remove the last wallet.':
    'Usa «Eliminar todas las carteras de este dispositivo» para eliminar la última cartera.',
  Salary: 'Sueldo',
  Stocks: 'Acciones',
  Groceries: 'Compra',
  'Online shopping': 'Compras en línea',
  'Eating out': 'Restaurantes',
  Bills: 'Facturas',
  Subscriptions: 'Suscripciones',
  'Choose another currency or create a new wallet.': 'Elige otra moneda o crea una cartera nueva.',
  'Please reopen the new wallet preview.': 'Vuelve a abrir la vista previa de la cartera nueva.',
  'The wallet changed. Review the new wallet preview again.':
    'La cartera ha cambiado. Revisa de nuevo la vista previa de la cartera nueva.',
  'Please reopen the backup preview.': 'Vuelve a abrir la vista previa de la copia de seguridad.',
  'This wallet has financial history. Start a wallet in another currency instead.':
    'Esta cartera tiene historial financiero. Empieza una cartera en otra moneda.',
  'Review the currency change before saving.': 'Revisa el cambio de moneda antes de guardar.',
  'The saved decimal settings cannot be changed by an ordinary edit. No amounts were changed.':
    'Los decimales guardados no se pueden cambiar con una edición normal. No se ha cambiado ningún importe.',
  'Only wallets with the same main currency can be merged.':
    'Solo se pueden combinar carteras con la misma moneda principal.',
  'This wallet is a copy of the one in the backup. Merging would add its entries a second time.':
    'Esta cartera es una copia de la que está en la copia de seguridad. Al combinarlas, sus movimientos se añadirían por segunda vez.',
  'Review every changed entry before merging. The preview may have changed.':
    'Revisa cada movimiento cambiado antes de combinar. Puede que la vista previa haya cambiado.',
  'This record cannot be merged because its revision is too large.':
    'Este elemento no se puede combinar porque su revisión es demasiado grande.',
  'Use the reviewed wallet action to change financial settings.':
    'Usa la acción revisada de la cartera para cambiar ajustes financieros.',
  'recurrence.posted': {
    one: '{count} transacción periódica registrada',
    other: '{count} transacciones periódicas registradas',
  },
  'recurrence.pending': { one: '{count} importe por confirmar', other: '{count} importes por confirmar' },
  'This wallet or its currency changed. Close this preview and start again.':
    'Esta cartera o su moneda ha cambiado. Cierra esta vista previa y empieza de nuevo.',
  'Choose a currency available for new wallets. Existing wallets stay unchanged.':
    'Elige una moneda disponible para carteras nuevas. Las carteras existentes no cambian.',
  'The saved decimal settings need review. No amounts were changed.':
    'Los decimales guardados necesitan una revisión. No se ha cambiado ningún importe.',
  'This currency is not supported. The wallet has not been changed.':
    'Esta moneda no está admitida. La cartera no ha cambiado.',
  'The saved decimal settings are invalid. No amounts were changed.':
    'Los decimales guardados no son válidos. No se ha cambiado ningún importe.',
  'Enter a valid decimal number.': 'Introduce un número decimal válido.',
  'Currency formatting is unavailable on this device.': 'Este dispositivo no puede dar formato a las monedas.',
  'The number is too long.': 'El número es demasiado largo.',
  'The number is outside the supported range.': 'El número está fuera del rango admitido.',
  'Invalid transaction field: {field}.': 'Campo de transacción no válido: {field}.',
  '{currency} supports {digits} decimal places.': '{currency} admite {digits} decimales.',
  '{label}: {value}': '{label}: {value}',

  // What can go wrong with the vault and the device
  'Copying needs the latest Quonda build. Write the words down instead.':
    'Para copiar hace falta la última versión de Quonda. Escribe las palabras en papel.',
  'Could not copy. Write the words down instead.': 'No se ha podido copiar. Escribe las palabras en papel.',
  'The encrypted data envelope is malformed.': 'El envoltorio de los datos cifrados está mal formado.',
  'Quonda could not load all of its files. Check your connection and try again. If that does not help, reload this page.':
    'Quonda no ha podido cargar todos sus archivos. Comprueba tu conexión e inténtalo de nuevo. Si no ayuda, recarga esta página.',
  'This device has no supported biometric hardware.': 'Este dispositivo no tiene hardware biométrico compatible.',
  'Browser vault write was aborted.': 'La escritura en la bóveda del navegador se ha interrumpido.',
  'Could not remove temporary wallet exports. Retry local recovery.':
    'No se han podido eliminar las exportaciones temporales de la cartera. Reintenta la recuperación local.',
  'This device is out of storage. Your wallet is safe; free up space to keep syncing.':
    'Este dispositivo no tiene espacio. Tu cartera está a salvo; libera espacio para seguir sincronizando.',
  'Google Drive storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.':
    'El espacio de Google Drive está lleno. Tu cartera sigue en este dispositivo; libera espacio para seguir sincronizando y haciendo copias de seguridad.',
  'iCloud storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.':
    'El espacio de iCloud está lleno. Tu cartera sigue en este dispositivo; libera espacio para seguir sincronizando y haciendo copias de seguridad.',
  'Too many attempts. Unlock your device with its passcode, PIN or pattern, then try again.':
    'Demasiados intentos. Desbloquea tu dispositivo con su código, PIN o patrón e inténtalo de nuevo.',
  'Face ID': 'Face ID',
  'Touch ID': 'Touch ID',
  Fingerprint: 'Huella digital',
  'Face unlock': 'Desbloqueo facial',
  'Allow {method} for Quonda in Settings, then come back and turn this on.':
    'Permite {method} para Quonda en Ajustes y vuelve para activarlo.',
  'Set up {method} in device Settings first.': 'Configura primero {method} en los ajustes del dispositivo.',
  'Quonda needs strong biometric authentication. Enroll a supported fingerprint or strong face unlock in device Settings, or keep using your passphrase.':
    'Quonda necesita una autenticación biométrica fuerte. Registra una huella compatible o un desbloqueo facial fuerte en los ajustes del dispositivo, o sigue usando tu frase de contraseña.',
  'Biometric setup did not finish, and cleanup failed. Use your passphrase. Restart Quonda and check biometric settings before trying again.':
    'La configuración biométrica no ha terminado y su limpieza ha fallado. Usa tu frase de contraseña. Reinicia Quonda y comprueba los ajustes biométricos antes de intentarlo de nuevo.',
  'Unlock your encrypted Quonda wallet': 'Desbloquea tu cartera cifrada de Quonda',
  'Could not fully remove biometric unlock. Use your passphrase. Restart Quonda and check biometric settings before trying again.':
    'No se ha podido quitar del todo el desbloqueo biométrico. Usa tu frase de contraseña. Reinicia Quonda y comprueba los ajustes biométricos antes de intentarlo de nuevo.',
  'The vault has two records with the same id. No changes were saved.':
    'La bóveda tiene dos elementos con el mismo identificador. No se ha guardado ningún cambio.',
  'Browser vault contains an invalid encrypted record.':
    'La bóveda del navegador contiene un elemento cifrado no válido.',
  'Browser rollback journal is invalid.': 'El registro de reversión del navegador no es válido.',
  'Browser vault storage could not be opened.': 'No se ha podido abrir el almacenamiento de la bóveda del navegador.',
  'Quonda is open in another tab.': 'Quonda está abierta en otra pestaña.',
  'This browser cannot coordinate safe wallet access.':
    'Este navegador no puede coordinar un acceso seguro a la cartera.',
  'The browser vault is incomplete or damaged.': 'La bóveda del navegador está incompleta o dañada.',
  'The stored vault has vanished.': 'La bóveda guardada ha desaparecido.',
  'Browser rollback was aborted.': 'La reversión del navegador se ha interrumpido.',
  'Browser vault deletion was aborted.': 'La eliminación de la bóveda del navegador se ha interrumpido.',
  'The local deletion marker is invalid.': 'La marca de eliminación local no es válida.',
  'The device security settings could not be read. Restart Quonda before unlocking.':
    'No se han podido leer los ajustes de seguridad del dispositivo. Reinicia Quonda antes de desbloquear.',
  'The vault header is too large.':
    'Los detalles de protección son demasiado grandes. No se ha creado ninguna copia de seguridad nueva.',
  'Enter your 12-word recovery phrase.': 'Introduce tu frase de recuperación de 12 palabras.',
  'The vault header is not supported.': 'La cabecera de la bóveda no es compatible.',
  'The vault uses unsupported key-derivation parameters.':
    'La bóveda usa parámetros de derivación de clave no compatibles.',
  'The passphrase length is not valid.': 'La longitud de la frase de contraseña no es válida.',
  'Enter the passphrase.': 'Introduce la frase de contraseña.',
  'The new passphrase is the same as the current one.': 'La frase de contraseña nueva es igual que la actual.',
  'The current passphrase is incorrect.': 'La frase de contraseña actual es incorrecta.',
  'The recovery phrase is incorrect.': 'La frase de recuperación es incorrecta.',
  'This replacement is no longer available. Generate a new phrase.':
    'Esta sustitución ya no está disponible. Genera una frase nueva.',
  'Choose a new passphrase for the new encryption key.':
    'Elige una nueva frase de contraseña para la nueva clave de cifrado.',
  'This replacement is no longer available. Start again.': 'Esta sustitución ya no está disponible. Empieza de nuevo.',
  'Check the requested words against the phrase you saved.': 'Compara las palabras pedidas con la frase que guardaste.',
  'The encryption change needs storage recovery. Restart Quonda before making more changes.':
    'El cambio de clave necesita recuperar el almacenamiento. Reinicia Quonda antes de hacer más cambios.',
  'The wallet was locked. Unlock it and try again.': 'La cartera se ha bloqueado. Desbloquéala e inténtalo de nuevo.',
  'The backup was cancelled.': 'La copia de seguridad se ha cancelado.',
  'Database configuration failed and its connection could not close.':
    'La configuración de la base de datos ha fallado y su conexión no se ha podido cerrar.',
  'The replaced vault could not be verified.': 'No se ha podido verificar la bóveda sustituida.',
  'The staged vault could not be verified.': 'No se ha podido verificar la bóveda en preparación.',
  'The recurring storage schema is not supported.':
    'El formato de almacenamiento de los pagos periódicos no es compatible.',
  'Duplicate wallet identity. Import an independent copy instead.':
    'Identidad de cartera repetida. Importa una copia independiente.',
  'Duplicate record identity. Import an independent copy instead.':
    'Identidad repetida. Importa una copia independiente.',
};
