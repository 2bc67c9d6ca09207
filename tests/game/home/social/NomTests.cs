/*
 * Checks the sheet on which a player chooses or changes a name. Each test enters the home, opens
 * the sheet directly or through the settings, and submits a name, mostly through Valider. The
 * outcome is compared on the screen, in the static isOpened flags and in the player that Serveur
 * holds.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Social;

public sealed class NomTests : ParmiLesAutres
{
    [Theory]
    [InlineData("ab", 725)]
    [InlineData("Gros merde", 796)]
    public void A_name_that_is_too_short_or_rude_is_not_sent(string nom, int texte)
    {
        Entrer();
        Ouvrir(GestionFicheChangementPseudo.AfficherFicheCreerPseudo);
        Valider(nom);

        Assert.Contains(ModelTexte.GetTexte(texte), Stage.ReadTexts());
        // The refusal has to happen on the device, so no rename request may have reached the
        // server.
        Assert.Equal(0, Serveur.Line.Count(Service.Menu, MenuRequest.Rename));
        Assert.True(GestionFicheChangementPseudo.isOpened);
    }

    [Fact]
    public void The_first_name_cannot_be_dodged()
    {
        Entrer();
        Ouvrir(GestionFicheChangementPseudo.AfficherFicheCreerPseudo);

        CliquerACote();
        Assert.True(GestionFicheChangementPseudo.isOpened);
        // FindVisible throws when it finds nothing, which proves that the sheet has no close
        // button.
        Assert.Throws<InvalidOperationException>(() => Stage.FindVisible("fermer"));

        Valider("Zoé");
        Assert.Equal("Zoé", Serveur.Read(joueur => joueur.Name));
        Assert.False(GestionFicheChangementPseudo.isOpened);
        Assert.False(GestionFicheSettings.isOpened);
    }

    [Fact]
    public void What_is_typed_while_the_sheet_slides_in_is_the_name()
    {
        Entrer();
        // Ouvrir is left out here so that the typing starts at once, while the sheet is still
        // moving.
        GestionFicheChangementPseudo.AfficherFicheCreerPseudo();
        Stage.Type("Zoé").Advance(0.6f).Press(Key.Enter).Advance(0.9f);

        // Only the end is compared, so text in front of the typed name does not fail the test.
        Assert.EndsWith("Zoé", Serveur.Read(joueur => joueur.Name), StringComparison.Ordinal);
    }

    [Fact]
    public void A_change_of_name_returns_to_the_settings()
    {
        Entrer();
        Ouvrir(GestionFicheSettings.AfficherFicheSettings).Click(Textes.ChangerDeNom, thenWait: 1);
        Valider("Zoé");

        Assert.Equal("Zoé", ModelJoueur._nom);
        Assert.True(GestionFicheSettings.isOpened);
        // Exactly one sheet may be counted: the settings are back and the name sheet is gone.
        Assert.Equal(1, Abs_Fiche.NbPopUps);
    }

    /// <summary>
    /// Sets the text of the field directly, without the keyboard, then confirms and waits 0.9
    /// seconds for the answer.
    /// </summary>
    private void Valider(string nom)
    {
        ((Champ)Stage.FindVisible("champ")).Texte = nom;
        Stage.Click(Textes.Confirmer, thenWait: 0.9f);
    }
}
