/*
 * Exercises the sheet on which a player chooses a name, both as the unavoidable first naming and
 * as a change made from the settings. Most tests go through Validate, which fills the field and
 * confirms; one types with keys instead. The result is checked on the server, in ModelJoueur or by
 * counting rename requests.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class NameTests : AmongOthers
{
    [Theory]
    [InlineData("ab", 725)]
    [InlineData("Gros merde", 796)]
    public void A_name_that_is_too_short_or_rude_is_not_sent(string name, int text)
    {
        EnterHome();
        Open(GestionFicheChangementPseudo.AfficherFicheCreerPseudo);
        Validate(name);

        Assert.Contains(ModelTexte.GetTexte(text), Stage.ReadTexts());
        // No request may leave, so the client itself has to refuse the name and show the matching
        // text, 725 for "ab".
        Assert.Equal(0, Server.Network.Count(Service.Menu, MenuRequest.Rename));
        Assert.True(GestionFicheChangementPseudo.isOpened);
    }

    [Fact]
    public void The_first_name_cannot_be_dodged()
    {
        EnterHome();
        Open(GestionFicheChangementPseudo.AfficherFicheCreerPseudo);

        ClickBeside();
        Assert.True(GestionFicheChangementPseudo.isOpened);
        // FindVisible throws when nothing matches, so the exception is the proof that no close
        // button is offered.
        Assert.Throws<InvalidOperationException>(() => Stage.FindVisible("close"));

        Validate("Zoé");
        Assert.Equal("Zoé", Server.Read(player => player.Name));
        Assert.False(GestionFicheChangementPseudo.isOpened);
        Assert.False(GestionFicheSettings.isOpened);
    }

    [Fact]
    public void What_is_typed_while_the_sheet_slides_in_is_the_name()
    {
        EnterHome();
        // Called without Open, so that typing starts while the sheet is still moving.
        GestionFicheChangementPseudo.AfficherFicheCreerPseudo();
        Stage.Type("Zoé").Advance(0.6f).Press(Key.Enter).Advance(0.9f);

        // EndsWith accepts characters before the typed ones, but none of the typed letters may be
        // lost or followed by others.
        Assert.EndsWith("Zoé", Server.Read(player => player.Name), StringComparison.Ordinal);
    }

    [Fact]
    public void A_change_of_name_returns_to_the_settings()
    {
        EnterHome();
        Open(GestionFicheSettings.AfficherFicheSettings).Click(Texts.ChangeName, thenWait: 1);
        Validate("Zoé");

        Assert.Equal("Zoé", ModelJoueur._nom);
        Assert.True(GestionFicheSettings.isOpened);
        // One popup left means that the name sheet is gone and the settings were not opened a
        // second time.
        Assert.Equal(1, Abs_Fiche.NbPopUps);
    }

    /// <summary>
    /// Sets the text directly, without key events, then waits 0.9 seconds for the reply and the
    /// closing sheet.
    /// </summary>
    private void Validate(string name)
    {
        ((Field)Stage.FindVisible("field")).Text = name;
        Stage.Click(Texts.Confirm, thenWait: 0.9f);
    }
}
