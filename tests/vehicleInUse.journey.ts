import { expect, test } from './app';

test('the home follows the vehicle that a sign-in midway, or another screen, made the active one', async ({
  app,
  sandbox,
}) => {
  const title = app.screen.locator('summary');
  const expectFor = async (vehicle: string) => {
    await expect(title).toHaveText(vehicle);
    const asked = () => sandbox.calls.findLast(({ name }) => name === 'list-products-main.php')?.fields.service_arr;
    await expect.poll(asked).toContain(vehicle.split(' ')[0]);
  };
  await app.open('/vehicleservice', { service_nguoilienhe: '[]' });
  await expect(title).toHaveText('Không có phương tiện nào được chọn');
  await app.screen.locator('button.tile').first().click();
  await app.expectAt(/productdetail2/);
  await app.goTo('/registerbuyer', { linknavigate: 'productdetail2?id=1011' });
  await app.signIn('0901234567');
  await app.expectAt('/productdetail2?id=1011');
  await app.goTo('/vehicleservice?segmentName=producTab');
  await expectFor('Vios 2021');

  await app.goTo('/vehicleservicefreeshopping');
  await app.expectAt('/vehicleservicefreeshopping');
  await title.getByText(/20/).click();
  await app.button('Vision 2020').click();
  await expect(title).toHaveText('Vision 2020');
  await app.page.goBack();
  await app.expectAt('/vehicleservice?segmentName=producTab');
  await expectFor('Vision 2020');
  await title.getByText(/20/).click();
  await expect(app.screen.getByRole('button', { pressed: true, name: 'Vision 2020' })).toBeVisible();
});
