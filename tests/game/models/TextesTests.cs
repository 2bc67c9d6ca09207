/*
 * Checks the texts and country names that the game looks up by number or code. ModelTexte holds
 * tables of text ids, LocaleParser loads the texts of a language, and GetTexte joins the two. The
 * loaded texts and the country list are static, so the order of loading, clearing and reading
 * within a test matters.
 */
using Pellomar.Game;
using Xunit;
using static Pellomar.Game.ModelTexte;

namespace Pellomar.Tests.Game;

public class TextesTests : Modeles
{
    [Theory]
    [InlineData("fr")]
    [InlineData("en")]
    public void Every_text_that_the_tables_name_exists(string langue)
    {
        LocaleParser.LoadLocale(langue);

        int[][] tables =
        [
            NAVIGATION_HOME_TITRES, RARETE_CARTE, FICHE_INFOS_FRUIT_RARETE_CARTE, DECK_TRIS, FICHE_INFOS_FRUIT_TYPE_INFO, FICHE_INFOS_FRUIT_VITESSES,
            FICHE_INFOS_FRUIT_PORTEE, FICHE_INFOS_FRUIT_ZONE_DEGAT, FICHE_INFOS_FRUIT_ATTAQUE_TYPE, ClubTexte_Etat, Clube_Etat_rejoindre_bouton,
            ClubTexte_Rangs, Store_GemsOffers, Store_FlowersOffers, NOMS_POTS, NOMS_POTS_Pluriel, NOMS_POTS_CHAMPIONS, CHAMPION_NOM_Paliers,
            NOMS_ARENE, NOMS_FRUITS, DESCRIPTIONS_FRUITS, NOMS_CHAMPIGNONS, DESCRIPTIONS_CHAMPIGNONS, NOMS_POUVOIR, DESCRIPTIONS_POUVOIR,
            DESCRIPTIONS_POUVOIR_CHAMPIS, [NOM_GAME_SERVICE],
        ];
        // Ids of zero or less stand for no text and are skipped. GetTexte answers an unknown id
        // with a marker that begins with two exclamation marks, so that prefix reveals a missing
        // text.
        Assert.DoesNotContain(tables.SelectMany(ids => ids).Where(id => id > 0).Select(GetTexte), t => t.Length == 0 || t.StartsWith("!!", StringComparison.Ordinal));
    }

    /// <summary>
    /// Attributes take only constants, so the table is named here and found by reflection. Index 68
    /// of NOMS_FRUITS, for example, must hold text id 290.
    /// </summary>
    [Theory]
    [InlineData(nameof(NOMS_FRUITS), 68, 290)]
    [InlineData(nameof(NOMS_FRUITS), 69, 1017)]
    [InlineData(nameof(DESCRIPTIONS_FRUITS), 68, 83)]
    [InlineData(nameof(NOMS_ARENE), 3, 536)]
    [InlineData(nameof(NOMS_ARENE), 14, 546)]
    [InlineData(nameof(DESCRIPTIONS_POUVOIR), 32, 527)]
    [InlineData(nameof(DESCRIPTIONS_POUVOIR_CHAMPIS), 16, 858)]
    [InlineData(nameof(DESCRIPTIONS_POUVOIR_CHAMPIS), 32, 527)]
    [InlineData(nameof(FICHE_INFOS_FRUIT_TYPE_INFO), 34, 134)]
    [InlineData(nameof(NOMS_POTS_Pluriel), 11, 1020)]
    public void The_tables_are_indexed_by_what_they_name(string table, int index, int id) =>
        Assert.Equal(id, ((int[])typeof(ModelTexte).GetField(table)!.GetValue(null)!)[index]);

    [Fact]
    public void A_short_document_is_refused_and_the_texts_stay()
    {
        // Nothing is loaded yet, so even a valid id gives an empty text. Afterwards 101 texts are
        // accepted and 100 refused, and text 101, which only the first document has, shows that
        // the refusal replaced nothing.
        Assert.Equal("", GetTexte(1));
        Assert.True(LocaleParser.FromJSON(Document(101)));
        Assert.False(LocaleParser.FromJSON(Document(100)));
        Assert.Equal(("t101", "!!NOT DEFINED 9999", ""), (GetTexte(101), GetTexte(9999), GetTexte(-1)));

        static string Document(int textes) => Json.Write(Enumerable.Range(1, textes).ToDictionary(i => $"{i}", i => $"t{i}"));
    }

    [Fact]
    public void Countries_are_kept_for_their_language_and_version()
    {
        ModelJoueur.Langue = "en";
        ModelPays.FromList(3, (JsonList)Json.Parse("""[{"iso2": "FR", "nom": "France"}]""")!);
        ModelPays.Reinitialiser();
        ModelJoueur.Langue = "fr";

        // The list was stored under English, version 3, and comes back as such although the
        // player's language is now French. The kept language and version let a caller see that it
        // does not fit.
        ModelPays.FromDisk();
        Assert.Equal(("France", "en", 3), (ModelPays.GetByIso2("FR")!.NomPays, ModelPays.current_lang, ModelPays.current_version));
    }
}
