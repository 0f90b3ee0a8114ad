/** How days and times are written between the date fields and the pickers. */
export const momentForms = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DDTHH:mm' };
