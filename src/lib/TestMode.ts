/** While `testing` is on, the app runs against the sample data of the developer tools. */
export const TestMode = { testing: false };
