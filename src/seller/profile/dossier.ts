import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf } from '~/core/backend/reply';
import type { Place } from '~/marketplace/places/placeSearch';

type Id = number | string;

/** What of a shop's account its dossier needs. */
export interface ShopAccount {
  sdt?: string;
  /** 1 while the dossier is incomplete, 2 once it is. */
  status?: Id;
}

export const loadShopAccount = async (sellerID: string | null) =>
  dataOf(await get<ShopAccount[]>({ func: 'gInfoSellerbyid', sellerID }));

/** What a shop tells of itself. Photos are data URLs. */
export interface SellerDossier {
  kind: Id;
  country: Id;
  shopName: string;
  fullname: string;
  companyName: string;
  place: Pick<Place, 'address' | 'lat' | 'lng'>;
  taxCode: string;
  bankAccount: string;
  bank: Id;
  identity: string[];
  licence: string[];
  nameAccount: string;
  /** 1 asks to be listed as a genuine shop. */
  genuine: 0 | 1;
}

/** Sends all of it, also what only companies tell. */
export const fileDossier = async (dossier: SellerDossier, sellerID: string) =>
  accepted(
    await requestUrl('UpdateRecordSeller.php', 'post', {
      businessType: dossier.kind,
      countrySelect: dossier.country,
      shopName: dossier.shopName,
      fullname: dossier.fullname,
      companyName: dossier.companyName,
      addressBusiness: dossier.place.address,
      taxCode: dossier.taxCode,
      bankAccount: dossier.bankAccount,
      selectBankId: dossier.bank,
      ImgCMND: JSON.stringify(dossier.identity),
      ImgBusiness: JSON.stringify(dossier.licence),
      sellerID,
      nameAccount: dossier.nameAccount,
      lat: dossier.place.lat,
      lng: dossier.place.lng,
      dangki_chinhhang: dossier.genuine,
    }),
  );
