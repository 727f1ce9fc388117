import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, type Id, rowsOf } from '~/core/backend/reply';
import { SIDES } from '~/marketplace/dossier/bothSides';
import type { DossierCheck } from '~/marketplace/dossier/firstProblem';

/** What of a shop's account its dossier needs. */
export interface ShopAccount {
  sdt?: string;
  /** 1 while the dossier is incomplete, 2 while it is reviewed, 0 once the shop may sell. */
  status?: Id;
}

export const loadShopAccount = async (sellerID: string | null) =>
  rowsOf(await get<ShopAccount[]>({ func: 'gInfoSellerbyid', sellerID }));

export const hasDossier = async (sellerID: string) => equals((await loadShopAccount(sellerID))[0]?.status, 2);

/** What the forms of shops ask for, one after the other, and what they say when it is missing. */
const asked = {
  kind: 'Vui lòng chọn loại hình kinh doanh!',
  country: 'Vui lòng chọn quốc gia!',
  code: 'Vui lòng nhập mã xác nhận và mã xác nhận gồm 6 số',
  shopName: 'Vui lòng nhập tên gian hàng',
  fullname: 'Vui lòng nhập tên chủ gian hàng!',
  identityNumber: 'Vui lòng nhập số CMND/hộ chiếu!',
  identity: 'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau CMND/hộ chiếu !',
  companyName: 'Vui lòng nhập tên công ty!',
  address: 'Vui lòng nhập địa chỉ kinh doanh!',
  licence: 'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau giấy phép kinh doanh !',
  taxCode: 'Vui lòng nhập mã số thuế!',
  bank: 'Vui lòng chọn ngân hàng!',
  bankAccount: 'Vui lòng nhập số tài khoản ngân hàng!',
  nameAccount: 'Vui lòng nhập tên người thụ hưởng!',
};

type Told = Partial<Record<keyof typeof asked, Id | boolean | string[]>>;

/** Checks what a form names: texts and choices are there, and papers have both sides. */
export const checksOf = (told: Told): DossierCheck[] =>
  (Object.keys(asked) as (keyof Told)[])
    .filter((name) => name in told)
    .map((name) => {
      const value = told[name];
      return [Array.isArray(value) ? value.length !== SIDES : !value, asked[name]];
    });

/** What a shop tells of itself. Photos are data URLs. */
interface ToldShop {
  kind: Id;
  country: Id;
  shopName: string;
  fullname: string;
  companyName: string;
  address: string;
  taxCode: string;
  bankAccount: string;
  identity: string[];
  licence: string[];
}

export interface SellerDossier extends ToldShop {
  bank: Id;
  /** From here on, the shorter form doesn't ask. */
  nameAccount?: string;
  lat?: number;
  lng?: number;
  /** 1 asks to be listed as a genuine shop. */
  genuine?: 0 | 1;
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
      addressBusiness: dossier.address,
      taxCode: dossier.taxCode,
      bankAccount: dossier.bankAccount,
      selectBankId: dossier.bank,
      ImgCMND: JSON.stringify(dossier.identity),
      ImgBusiness: JSON.stringify(dossier.licence),
      sellerID,
      nameAccount: dossier.nameAccount,
      lat: dossier.lat,
      lng: dossier.lng,
      dangki_chinhhang: dossier.genuine,
    }),
  );

export interface NewShop extends ToldShop {
  phone: string;
  identityNumber: string;
}

/** Registers the shop of a number that `uid` has confirmed, or finds the one that it has. Gives the shop's id. */
export const registerShop = async (shop: NewShop, uid: string) =>
  dataOf(
    await requestUrl<Id>('RegisterSeller.php', 'post', {
      businessType: shop.kind,
      countrySelect: shop.country,
      phoneNumber: shop.phone,
      ShopName: shop.shopName,
      Fullname: shop.fullname,
      CMNDnum: shop.identityNumber,
      CompanyName: shop.companyName,
      AddressBusiness: shop.address,
      TaxCode: shop.taxCode,
      BankAcount: shop.bankAccount,
      ImgCMND: JSON.stringify(shop.identity),
      ImgBusiness: JSON.stringify(shop.licence),
      uid,
    }),
  );
