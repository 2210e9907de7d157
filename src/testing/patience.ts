// Screen tests share the machine with one another: what takes a moment alone takes seconds then.
import {configure} from '@testing-library/react-native';

configure({asyncUtilTimeout: 20_000});
