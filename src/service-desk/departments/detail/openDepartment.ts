import { createContext, use } from 'react';
import type { ServiceDepartment } from '../../records';

export const OpenDepartmentContext = createContext<ServiceDepartment | undefined>(undefined);

/** For the tabs of a department: its record, as the server gave it for this address. */
export function useOpenDepartment(): ServiceDepartment {
  const department = use(OpenDepartmentContext);
  if (!department) throw new Error('This has to stand on the page of a department.');
  return department;
}
