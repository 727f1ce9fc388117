// Addresses that screens lead to while their own screens are still to come. A room's own list takes the place of an entry
// here; take it out then.
const names = {
  signin: `
    registercustomer otpstart1 otpentercode1 selectrole1`,
  buyer: `
    selectothervehicle1 selectvehicle showposition1 vehicleservice1 vehicleservice2 vehicleservice3 tab21
    categoryproductlist listproduct1 shopdetailinfo1 productdetail1 productdetail3 addnewplace1 listplace1
    selectvoucher1 servicedetail waitconfirmorderdetailservice servicedetailhelp servicedetailhelpsteptwo
    servicedetailhelpstepthree useraccountchangeinfo editemail editphone editusername changepassword contentupdate
    referrallink tab5 tab51 tab31 notificationdetail1 useraccountchangeinfo1 editusername1 editphone1 editemail1
    setting policy checkoutservice registerbuyerservice questionanswersupport`,
  seller: `
    homesellereng sellerorderlist1 sellerorderlist2 sellerorderreport
    sellerstoremanager1 sellerneworderdetail1 sellerneworderdetail2
    sellerchat addnewproduct addnewproduct2
    editproduct sellerlistproduct addnewpromotion addnewvoucher addnewvoucher1 editvoucher editvoucher1
    editpromotion sellercreatevoucher sellercreatevoucher1 sellerpromotionlist sellershowcustomerrate sellersponsor
    selleroverallreview changebgbannershop sellerinfo editselleraddresswarehouse editsellercompanyaddress
    editsellercompanycode editsellercompanypassword editsellercompanyperson editsellercompanyname editselleremail
    editsellerloginname editsellerphonenumber editsellerstorename editsellerworkinghour registerseller
    registerseller2 registersellereng bankinfomanage bankaccountedit addnewbankaccount registerseller1 sellerinfo1
    editsellerstorename1 editsellerloginname1 editsellerphonenumber1 editselleremail1 editsellercompanyname1
    editsellercompanycode1 editsellercompanyperson1 editselleraddresswarehouse1 editsellerworkinghour1 settingseller
    addnewproduct1 addnewproduct3 editproduct1 sellerlistproduct1 sellerlistproduct2`,
  shipper: `
    shipperneworder shipperprofileregister shipperpersoninfo
    shipperprofilechecklist editemailshipper
    editusernameshipper shippersupport shippernotification shipperrate settingshipper`,
  worker: `
    repairworkerprofilecompany repairworkerinfo editservicestorename editserviceemail editservicecompanyaddress
    bankinfomanageservice repairworkerprofilecompanydetail editserviceworkinghour
    manageworker repairworkerinfodetail editservicecompanycode editservicecompanyname bankaccountserviceedit
    addnewbankaccountservice settingservice repairworkerinfoperson
    repairworkerchat repairworkerorderlistperson
    repairworkerchatperson repairworkerneworderdetailperson repairworkershippedorderdetailperson
    repairworkercancelorderdetailperson repairworkerdeliveringorderdetailperson
    repairworkershipper shipperorderdetailworker shipperorderconfirmdetailworker shipperordershippingworker
    repairworkershippedorderdetailservice addnewservice repairworkerlistproduct repairworkershowcustomerrate
    editservice repairworkerpromotionlist addnewpromotionservice repairworkersponsor repairworkercreatevoucher
    addnewvoucherservice editvoucherservice repairworkeroverallreview repairworkershowcustomerrateperson
    repairworkeroverallreviewperson editpromotionservice`,
  design: `
    shopdetailinfo listproduct listproducteng listproductdeal listproductdealeng listcategoryshop productdetail
    productdetaillist productdetaillist2 productdetaileng productdetaileng2 showallcomment productdetaildeal
    productdetaildeal2 addnewplacenotlogin addnewplacemapnotlogin tab3 tab4 cart checkout addnewplace selectvoucher
    selectvouchercart orderdetail orderdetailcancel ordertracking orderdelivering orderlatest paymentmethod
    notificationdetail vehicleserviceeng waitconfirmorderdetail pendingorderdetail cartservice otpstart
    otpstartedit2 otpstartedit3 otpstartedit4 otpstartedit5 otpstart_v2 otpentercode homestart homestart3d
    homestart3dv2 homestart3dv3 showposition otpconfirm loginaccount shoppingstepselectyear selectshoppinginfo
    loginsellereng selectsupply shoppingstep1 shoppingstep2 shoppingstep3 shoppingstep4 shoppingstep5 shoppingstep6
    selectmotorvehicle selectcarvehicle selectboatvehicle selectothervehicle selectrole selectrolestart3
    selectrolestart4 selectrolestart5 selectrole3d selectrolev3 selectvehicletype selectvehicletypeeng
    addyournewvehicle selectrolestart2`,
};

export const plannedPaths: string[] = Object.values(names).flatMap((list) =>
  list
    .trim()
    .split(/\s+/)
    .map((name) => `/${name}`),
);
