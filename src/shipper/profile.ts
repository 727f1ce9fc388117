import { get } from '~/core/backend/client';
import { rowsOf } from '~/core/backend/reply';

/** A courier's own profile. Numbers may arrive as text, and what is missing as "null". */
export interface ShipperProfile {
  /** 0 while the dossier is incomplete. */
  role?: string | number;
  hoten?: string;
  email?: string;
  gioitinh?: string | number;
  ngaysinh?: string;
  sdt?: string;
  avatar?: string;
  /** 1 while orders may be offered. */
  is_online?: string | number;
}

export const loadShipperProfile = async (ShipID: string | null): Promise<ShipperProfile | undefined> =>
  rowsOf(await get<ShipperProfile[]>({ func: 'ginfoshipbyid', ShipID }))[0];
