/*
 * Adds to the home's base what tests of the battle page share: arriving, becoming a VIP, tapping
 * through a pot and checking that the page responds again.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Battle;

/// <summary>Margaux's battle page.</summary>
public abstract class AuCombat : AlAccueil
{
    /// <summary>Enters, and waits until Play and the arena listen.</summary>
    protected Stage Arriver(Action<Player>? joueur = null) => Entrer(joueur: joueur).Advance(1);

    protected void DevenirVip()
    {
        // The order carries the change outwards: the server holds it, Refresh fetches it into the
        // models, and UpdateView redraws from them.
        Serveur.Change(joueur => joueur.VipUntil = ModelPrincipal.GetTimeStamp() + 86400);
        Serveur.Refresh();
        GameController.UpdateView();
        Assert.True(ModelJoueur.IsVIP);
    }

    /// <summary>Taps through the opening that has begun.</summary>
    protected void Recolter()
    {
        Assert.True(AnimationOuverturePot.EnCours);
        // Capped, so that an opening that does not end cannot hang the test.
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) CliquerACote();
        Stage.Advance(2);
    }

    protected static void ToutRepond() =>
        Assert.Equal((true, 0, false), (MyClickRaycaster.Ouvert, Abs_Fiche.NbPopUps, HomeNavigation.CantCLickonItem));
}
