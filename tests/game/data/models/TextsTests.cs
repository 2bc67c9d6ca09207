/*
 * Checks the tables of text ids, the loading of language documents, the choice of language and the
 * stored country list. Texts and countries are static state, so the order of loading, forgetting
 * and switching language within a test matters.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Tests.Game.Data.Models;

public class TextsTests : FreshModels
{
    /// <summary>
    /// The table is found by reflection, so it must stay a public static int[] field. Its index is
    /// the number of the card, arena or pot, and its value the id of the text.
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
        Assert.Equal("", GetTexte(1));
        Assert.True(LocaleParser.FromJSON(Document(101)));
        // With 101 texts the document is accepted, with 100 refused. Text 101 is still there
        // afterwards, so the refused document replaced nothing.
        Assert.False(LocaleParser.FromJSON(Document(100)));
        Assert.Equal(("t101", "!!NOT DEFINED 9999", ""), (GetTexte(101), GetTexte(9999), GetTexte(-1)));
    }

    [Fact]
    public void A_text_that_an_older_document_lacks_is_the_games_own()
    {
        ModelJoueur.Langue = "fr";
        // This document ends at 101 and says only "t1", "t2" and so on, so the French sentences
        // below cannot come from it; they follow the language set above.
        Assert.True(LocaleParser.FromJSON(Document(101)));

        Assert.StartsWith("Cette invitation", Texts.InvitationFromElsewhere, StringComparison.Ordinal);
        Assert.StartsWith("Le disque", Texts.DiskFull, StringComparison.Ordinal);
    }

    /// <summary>
    /// "EN" is brought to lower case, while "eo" falls back to "en". Text 1 shows that the matching
    /// document was loaded too, not just the code changed.
    /// </summary>
    [Theory]
    [InlineData("fr", "fr")]
    [InlineData("EN", "en")]
    [InlineData("eo", "en")]
    public void A_chosen_language_stays_and_an_unknown_one_is_english(string chosen, string spoken)
    {
        ControllerChargement.ChangeLangue(chosen, maj: true);

        Assert.Equal((spoken, spoken), (ModelJoueur.Langue, ControllerChargement.StartLanguage));
        Assert.Equal(spoken == "fr" ? "j" : "d", GetTexte(1));
    }

    [Fact]
    public void Countries_are_kept_for_their_language_and_version()
    {
        ModelJoueur.Langue = "en";
        ModelPays.FromList(3, (JsonList)Json.Parse("""[{"iso2": "FR", "nom": "France"}]""")!);
        ModelPays.Forget();
        // The player's language changes before the list is read back, which shows that "en" comes
        // from the stored list and not from the player.
        ModelJoueur.Langue = "fr";

        ModelPays.FromDisk();
        Assert.Equal(("France", "en", 3), (ModelPays.GetByIso2("FR")!.NomPays, ModelPays.current_lang, ModelPays.current_version));
    }

    private static string Document(int texts) => Json.Write(Enumerable.Range(1, texts).ToDictionary(i => $"{i}", i => $"t{i}"));
}
