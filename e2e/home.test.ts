import assert from 'node:assert/strict';
import {test} from 'node:test';
import {logIn, personNamed, visit} from './app';

test('yesterday’s page stands at once, and today’s replaces it quietly', () =>
  visit(async ({page, sandbox}) => {
    const amara = personNamed('amara');
    await logIn(page, amara);
    await page.getByText('1,250').waitFor();
    await page.getByText('Sleep Better Week').first().waitFor();

    sandbox.world.people.get(amara.id)!.zestCoins = 1300;
    sandbox.world.faults.push({kind: 'slow', path: '/dashboard'});
    const asked: string[] = [];
    page.on('request', request => {
      if (request.resourceType() === 'xhr') asked.push(`${request.method()} ${request.url()}`);
    });
    await page.reload();
    await page.getByText('1,250').waitFor();
    await page.getByRole('button', {name: 'Health tips'}).waitFor();
    assert.equal(await page.getByLabel('Loading').count(), 0);
    await page.getByText('1,300').waitFor();
    assert.deepEqual(asked, [...new Set(asked)], 'Each request is sent once');

    await page.getByRole('button', {name: 'Health tips'}).click();
    await page.frameLocator('iframe').getByRole('heading', {name: 'Health tips'}).waitFor();
    await page.getByTestId('page-back-button').click();
    await page.getByRole('button', {name: 'Notification Message'}).waitFor();
  }));

test('without a network the page says so, keeps the balance, and loads once the network is back', () =>
  visit(async ({page}) => {
    await logIn(page, personNamed('mei'));
    await page.getByText('48,200').waitFor();
    await page.getByRole('tab', {name: 'Explore'}).click();
    await page.getByText('Programmes').first().waitFor();
    await page.context().setOffline(true);
    await page.getByRole('tab', {name: 'Home'}).click();
    await page.getByText('Check your connection').waitFor();
    assert.equal(await page.getByText('48,200').isVisible(), true);
    await page.context().setOffline(false);
    await page.getByText('Please try again').click();
    await page.getByText('Sleep Better Week').first().waitFor();
  }));
