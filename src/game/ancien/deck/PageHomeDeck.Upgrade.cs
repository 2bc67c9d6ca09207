/*
 * Spends copies and droplets to raise a card by one level, then shows the experience gained.
 * Ameliorer checks the price, changes the local models and sends the action; UpgradeCarteComplete
 * runs on the answer and passes the outcome to the sheet. LancerGainXpUpgrade is called
 * separately, and its particles count GainXPRestant down as they land in the header.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Ancien;

// The older way to make a card stronger: missing flowers are not offered for gems.
public sealed partial class PageHomeDeck
{
    private const int particulesMax = 50;

    /// <summary>
    /// Experience still in flight: the header shows ModelJoueur.xp less this, so the figure climbs
    /// as particles land.
    /// </summary>
    private int GainXPRestant;

    /// <returns>Whether it goes ahead; if not, the player has been told why.</returns>
    public static bool UpgradeCarteFruit(int id) => Instance?.Ameliorer(id, isChampi: false) ?? false;

    /// <inheritdoc cref="UpgradeCarteFruit"/>
    public static bool UpgradeCarteChampi(int id) => Instance?.Ameliorer(id, isChampi: true) ?? false;

    /// <summary>The last upgrade's experience flies from there into the header.</summary>
    public static void LanceFXGainXP(Element depart) => Instance?.LancerGainXpUpgrade(FromUpgradeCarte.LastXPUpgrade, depart);

    public bool Ameliorer(int id, bool isChampi)
    {
        if (ModelFruitsJoueur.GetCarteJoueur(id, isChampi) is not { a_decouvrir: false } carte)
        {
            throw new MyException(isChampi
                ? $"[PageHomeDeck] UpgradeCarteChampi({id}) chamipgnon non disponible pour ce joueur"
                : $"[PageHomeDeck] UpgradeCarteFruit({id}) fruit non disponible pour ce joueur");
        }

        // Taken before niv goes up, since the same price serves for the check and for the payment
        // below.
        var suite = Amelioration.De(carte);
        if (Refus(carte, suite) is { } raison)
        {
            AffichageInfos.AfficheMessage(raison, couleur: Palette.RougePur);
            return false;
        }

        carte.niv++;
        carte.carte -= suite.Copies;
        ModelJoueur.droplets -= suite.Palier.droplets;
        zone_fruits_champis.ReinitCarteID(id, isChampi);
        UpgradeCarte(id, isChampi);
        return true;
    }

    public void LancerGainXpUpgrade(int nb, Element depart)
    {
        // With nb = 120, 50 particles carry 120 / 50 = 2 each, so 100 are counted on landing and
        // 20 are left to the delayed update. With nb = 0 no particle is made, so Arrivee does not
        // run and nothing is divided by zero.
        var particules = Math.Clamp(nb, 0, particulesMax);
        GainXPRestant = nb;
        MenuView.Header.XpUpgrade(ModelJoueur.xp - nb);
        for (var i = 0; i < particules; i++)
        {
            FXGainXP.Creer(Icones.Xp, depart, MenuView.ParentFxXP)
                .Init(default, i, MenuView.IcoXP, Arrivee, amplitude: 50, delaiDepartMin: 0.0015f, delaiDepartMax: 0.015f);
        }

        // This also brings what the division has left over.
        After(5, GameController.UpdateView);

        void Arrivee() => AnimXpComplete(nb / particules);
    }

    /// <summary>
    /// Gives the first obstacle as a text, or null when the upgrade can go ahead: level limit, then
    /// copies, then droplets.
    /// </summary>
    private static string? Refus(ModelFruitJoueur carte, Amelioration suite)
    {
        var isChampi = carte.isChampi();
        if (carte.niv >= ParamsJeu.niv_max_fruit) return isChampi ? Textes.ChampiNiveauMax : Textes.FruitNiveauMax;
        if (carte.carte < suite.Copies) return isChampi ? Textes.CopiesChampiManquantes : Textes.CopiesFruitManquantes;
        if (suite.FleursManquantes == 0) return null;

        return (isChampi ? Textes.FleursChampiManquantes : Textes.FleursFruitManquantes)
            .Avec("cout", suite.Palier.droplets).Avec("soleil", ModelJoueur.droplets).Avec("manque", suite.FleursManquantes);
    }

    private void UpgradeCarte(int id, bool isChampi)
    {
        ControllerExternalData.SendAction(
            new PHP_Menu_UpgradeCarte { fruit_to_upgrade = id, type_fruit = Genre(isChampi), callback_empty = UpgradeCarteComplete });
        RemontrerLeDeck();
        GameController.UpdateView();
    }

    private void UpgradeCarteComplete()
    {
        // The answer can come after the page has been destroyed, when there is no deck left to
        // redraw.
        if (IsDestroyed) return;

        RemontrerLeDeck();

        // The sheet has begun to celebrate, which a refusal cuts short.
        if (FromUpgradeCarte.LastStatus == StatusUpgradeCarte.OK) MenuView.FicheInfosFruit?.UpgradeServerOK();
        else MenuView.FicheInfosFruit?.RemoveInfos();
    }

    private void AnimXpComplete(int GainXpParTic)
    {
        // Held at zero so that the header cannot pass ModelJoueur.xp; reaching zero refreshes the
        // view without waiting for the delayed update.
        GainXPRestant = Math.Max(0, GainXPRestant - GainXpParTic);
        MenuView.Header.XpUpgrade(ModelJoueur.xp - GainXPRestant);
        if (GainXPRestant == 0) GameController.UpdateView();
    }
}
