import { createContext } from 'react';

/** Whether the components inside stand in a dialog or a sheet, above the page. */
export const RaisedSurface = createContext(false);
