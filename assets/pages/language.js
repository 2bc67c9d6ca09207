// The language that the address asks for, else the one chosen last, else the browser's.
function speak(language) {
  document.documentElement.lang = sessionStorage.language = language;
}

const wishes = [location.hash.slice(1), new URLSearchParams(location.search).get("lang"), sessionStorage.language, navigator.language];
speak(wishes.map(wish => wish?.slice(0, 2)).find(wish => wish === "en" || wish === "fr") ?? "en");
