/*
 * Feeds hand-written server replies to the island's parser and checks the state that
 * ModelIleAuxChampis holds afterwards. Read wraps a fragment of JSON in the expected envelope and
 * returns the parser's verdict. Replies add up within a test, so the order of the calls matters.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Tests.Game.Screens.Island;

public sealed class IslandRepliesTests : FreshModels
{
    public IslandRepliesTests() => LogIn();

    [Theory]
    [InlineData(""" "service_demande": 0 """)]
    [InlineData(""" "service_demande": 8 """)]
    [InlineData(""" "service_demande": 3, "action": 3 """)]
    public void A_reply_that_makes_no_sense_is_refused_with_its_boosts(string content)
    {
        // The boosts are well formed and would count in a valid reply; here they must be dropped
        // along with the rest.
        Assert.Equal(RetourServeur.ACTION_NON_VALIDE, Read(content + """, "boostsmaj": [{"multiplicateur": 2}] """));
        Assert.Empty(Boosts);
    }

    [Fact]
    public void Short_lists_are_completed_and_absent_parts_stay()
    {
        Read("""
            "service_demande": 0, "ile_au_champis": {"nb_piment": "900", "chateau": {"niv_actu": 4},
                "production": {"champs": [7, {"travailleurs": [2]}]},
                "ferme_aux_champignons": {"liste_pots": [null, {"nb_used": 0, "echeance": 5}]}, "entrainement": {}}
            """);
        // An island without any parts must leave what the first reply set, such as the castle's
        // level 4.
        Read(""" "service_demande": 0, "ile_au_champis": {} """);
        Read(""" "service_demande": 4, "action": 1, "status": "OK", "zone": 1, "num": 1, "niv": 1, "cout_piment": 500 """);

        // 900 arrived as a string and the third reply costs 500, which leaves 400. That reply also
        // adds level 1 at position 1 of zone 1, turning [2] into [2, 1].
        Assert.Equal((400, 4), (NBPiments, IACChateau.NivActu));
        Assert.Equal([[], [2, 1], []], GetNivProduction());
        // The null pot reads as CASSE and the one already due as OUVRABLE. Places 2 and 3 were
        // missing from the list and become PAYANT; index 4 reads as CASSE.
        Assert.Equal(
            [EtatPotChampi.CASSE, EtatPotChampi.OUVRABLE, EtatPotChampi.PAYANT, EtatPotChampi.PAYANT, EtatPotChampi.CASSE],
            Enumerable.Range(0, 5).Select(IACFermeAuxChampis.GetEtatPot));
        Assert.Equal([EtatSlotEntrainement.COMMANDABLE, EtatSlotEntrainement.PAYANT], Enumerable.Range(0, 2)
            .Select(IACCampEntrainement.GetEtatSlot));
    }

    /// <summary>
    /// With two dollar signs only double braces insert the content, so the single ones stay as
    /// JSON.
    /// </summary>
    private static RetourServeur Read(string content) => FromServicesIAC.PaseDatas(Map($$"""{"CLIENT__services_iac": { {{content}} } }"""));
}
