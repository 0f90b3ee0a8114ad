/*
 * Builds directory entries from a plain list of names; everything else in an entry is derived from
 * the name or from its place in the list, so the entries are the same on every start. A name put
 * in the middle shifts the ids, numbers and jobs of all that follow.
 */
import type { DirectoryEntry } from '@/features/workplace/types';

/** People whom the directory of Marenholt lists beside those who can sign in: forty, so that it has several pages. */
const names = `
  Ada Brennecke, Alvaro Montalbo, Anneke Terhorst, Bartosz Wielgus, Beatrix Oldenkamp, Cedric Lamoureux, Chioma Adebayo,
  Dagny Solheim, Dario Benvenuti, Edda Rautenberg, Emeka Obiora, Farida Rahmani, Femke Dijkhuis, Gesine Albrechtsen,
  Giulia Marchetti, Hanno Petersdorf, Imani Wekesa, Iskander Yusupov, Jarmila Kovarik, Joaquim Teixeira, Katarina Dobrev,
  Lasse Grønvold, Leonie Achterfeld, Lucjan Mazurek, Malin Sjöstrand, Marisol Echeverry, Nadim Khouri, Oda Wintersteen,
  Oskar Finkenwerder, Paloma Iturbe, Quentin Marsault, Rania Haddadi, Ruben Castellanos, Saskia Vollmering, Sibusiso Dlamini,
  Thekla Ostrander, Umberto Salvini, Wanda Krzeminska, Yannick Delacroix, Zeynep Arslanoglu`
  .split(',')
  .map((name) => name.trim());

const jobs = [
  ['Forklift Driver', 'Logistics'],
  ['Buyer', 'Purchasing'],
  ['Bookkeeper', 'Accounts'],
  ['Crane Operator', 'Operations'],
  ['Recruiter', 'Human Resources'],
];

export const colleagues: DirectoryEntry[] = names.map((EmpName, i) => {
  const [EmployeeDesignation, OrganizationUnit] = jobs[i % jobs.length];
  // NFD splits "ö" into "o" and a mark, which the pattern then strips; "ø" has no such parts and
  // would vanish whole, so it is replaced before. Only the first blank becomes a dot, which suits
  // names of two words.
  const address = EmpName.toLowerCase()
    .normalize('NFD')
    .replace('ø', 'o')
    .replace(/[^a-z ]/g, '')
    .replace(' ', '.');
  // The ids run from 2001 to 2040, and every fourth entry, beginning with the first, sits at the
  // depot.
  return {
    Employeeid: 2001 + i,
    EmpName,
    EmployeeDesignation,
    OrganizationUnit,
    In_Out: ['OUT', 'in', null][i % 3],
    employmentnumber: `MH-${2001 + i}`,
    EmailID: `${address}@marenholt.example`,
    ExtensionNumber: String(5001 + i),
    WorkMobileNo: `+44 7700 902${String(i).padStart(3, '0')}`,
    BaseLocation: i % 4 ? 'Marenholt House, Aarhaven' : 'Depot Nord, Aarhaven',
  };
});
