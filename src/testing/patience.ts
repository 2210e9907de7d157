// Screen tests share the machine with one another: what takes a moment alone takes seconds then. Who runs
// a single file by hand learns of a failure at once.
import {configure} from '@testing-library/react-native';

configure({asyncUtilTimeout: process.env.CI ? 20_000 : 5000});
