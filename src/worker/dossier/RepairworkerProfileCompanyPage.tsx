import { useState } from 'react';
import { Refused } from '~/core/backend/reply';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { SYSTEM_FAILED } from '~/core/texts';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { loadBanks } from '~/marketplace/bank/banks';
import { BusinessFields } from '~/marketplace/dossier/BusinessFields';
import { COMPANY, loadBusinessTypes, loadCountries, loadProvinces } from '~/marketplace/dossier/options';
import { useDossierVisit } from '~/marketplace/dossier/useDossierVisit';
import { FormSection } from '~/marketplace/editor/FormSection';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import type { PlaceSearch } from '~/marketplace/places/placeSearch';
import { loadAccount } from './api';
import { KindForm, useCommon } from './KindForm';

/** What a repair company, or someone who works alone, hands in before offering services. */
export function RepairworkerProfileCompanyPage() {
  const { entry, search } = useDossierVisit('/repairworkerprofilecompany');
  return (
    <Screen title={<LogoTitle />} heading="Hồ sơ nhà cung cấp dịch vụ" back="/homerepairworker">
      {entry > 0 && <ProviderForm key={entry} search={search} />}
    </Screen>
  );
}

const loads = {
  kinds: loadBusinessTypes,
  countries: loadCountries,
  banks: loadBanks,
  account: () => loadAccount(signedInId('worker')),
  provinces: loadProvinces,
};

function ProviderForm({ search }: { search: PlaceSearch }) {
  const dialogs = useDialogs();
  const lists = useOptionLists(
    loads,
    (name, error) => {
      const isRefused = name === 'account' && error instanceof Refused;
      if (isRefused) void dialogs.message(SYSTEM_FAILED);
    },
    { goesOn: true },
  );
  const common = useCommon();
  const [chosenKind, chooseKind] = useState<string>();
  const kind = chosenKind ?? (lists.kinds.loaded ? String(COMPANY) : '');
  const phone = lists.account.options[0]?.sdt;

  return (
    <>
      <FormSection title="Thông tin chung">
        <BusinessFields
          kinds={lists.kinds}
          kind={kind}
          onKind={chooseKind}
          countries={lists.countries}
          country={common.country}
          onCountry={common.setCountry}
          phone={phone}
        />
      </FormSection>
      <KindForm
        key={kind}
        kind={kind}
        common={common}
        search={search}
        phone={phone}
        provinces={lists.provinces.options}
        banks={lists.banks.options}
      />
    </>
  );
}
