import { createContext } from 'react';
import type { Transaction } from '../../ledger/types';

export type TransactionActionHandler = (entry: Transaction, action: 'edit' | 'delete') => void;

/** Carries what the menus of rows can do to every row of the shell. Outside it they offer neither. */
export const TransactionActionsContext = createContext<TransactionActionHandler | undefined>(undefined);
