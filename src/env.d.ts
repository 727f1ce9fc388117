/** True in the builds that `npm start` and the tests use; a release build drops every branch behind it. */
declare const __SANDBOX__: boolean;
