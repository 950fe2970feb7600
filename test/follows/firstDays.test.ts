import { testFirstDays } from './share';

testFirstDays();
