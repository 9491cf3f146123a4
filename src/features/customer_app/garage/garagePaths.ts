/*
 * Gives the addresses of the garage pages; a vehicle's id is a number, so `vehiclePath` never
 * yields `NEW_VEHICLE_PATH`.
 */
import { path } from '~/core/utils/path';

export const GARAGE_PATH = '/m/garaj';
export const NEW_VEHICLE_PATH = '/m/garaj/yeni';

export const vehiclePath = (id: number): string => path`/m/garaj/${id}`;
export const editVehiclePath = (id: number): string => path`/m/garaj/${id}/duzenle`;
export const costReportPath = (id: number): string => path`/m/garaj/${id}/masraf`;
